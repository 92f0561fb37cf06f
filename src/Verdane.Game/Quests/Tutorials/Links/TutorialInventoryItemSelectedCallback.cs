/*
 * Listens to a set of item lists while enabled, and raises its event when the selected id equals
 * that of the current quest step.
 */
namespace Verdane.Game.Quests;

/// <summary>Tells a lesson that the current story step's item was selected in a list.</summary>
public sealed class TutorialInventoryItemSelectedCallback : Component
{
    public readonly WiredEvent OnTutorialItemSelected = new();

    internal List<ISelectableItemContainer> itemSelectorsCallback = [];

    protected override void OnEnable()
    {
        foreach (var container in itemSelectorsCallback)
            container.OnSelectedItemChanged += SelectedItemChanged;
    }

    /// <summary>
    /// Mirrors OnEnable over the same list, so the list must not change while the component is
    /// enabled.
    /// </summary>
    protected override void OnDisable()
    {
        foreach (var container in itemSelectorsCallback)
            container.OnSelectedItemChanged -= SelectedItemChanged;
    }

    private void SelectedItemChanged(int itemId)
    {
        // Compares an item id with a step id, so it matches only where the two are equal.
        if (itemId == TutorialProgress.CurrentQuestStepId)
            OnTutorialItemSelected.Raise();
    }
}
