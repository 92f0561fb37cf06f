/*
 * Advances the step whenever the filler reports an item that is full after the filling; a partial
 * filling is ignored and does not add up here.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts filling a canteen to the brim.</summary>
public sealed class FillItemQuestController : QuestStepController
{
    [Wired] internal IEdibleFiller iFiller;

    public bool IsAwaited => IsStepInProgress;

    protected override void OnEnable() => iFiller.OnFill += OnFill;

    protected override void OnDisable() => iFiller.OnFill -= OnFill;

    private void OnFill(EdibleItem item)
    {
        if (item.IsFull)
            UpdateQuestStep();
    }
}
