/*
 * Builds the base's buttons and categories from one list of entries, so that their positions
 * match. Each selection the base reports reaches RunEventsOnCategoryChanged, which raises the
 * events of the entry left and of the one entered. prevSelected remembers the current entry
 * between calls.
 */
namespace Verdane.Game.UI;

/// <summary>A bar of fixed tabs, each with events of its own.</summary>
public sealed class CategoryListWithEventsController : CategoryListController
{
    internal bool shouldSelectFirstOnAwake;
    internal List<SelectableButtonWithEvents> buttonsEvents = [];

    private SelectableButtonWithEvents? prevSelected;

    public void RunEventsOnCategoryChanged(CategoryData categoryData)
    {
        var entry = buttonsEvents.Find(candidate => candidate.CategoryData == categoryData);
        // The base reports a repeated choice of the same tab too; its events are not raised again.
        if (entry == prevSelected)
            return;

        prevSelected?.OnDeselected.Raise();
        entry?.OnSelected.Raise();
        prevSelected = entry;
    }

    protected override void OnCreate()
    {
        categoriesButtons = buttonsEvents.ConvertAll(entry => entry.SelectableButton);
        SetupCategories(buttonsEvents.Select(entry => entry.CategoryData));
        // Subscribed before the first selection, which would otherwise raise no entry's events.
        OnCategoryChanged += RunEventsOnCategoryChanged;
        if (shouldSelectFirstOnAwake)
            SelectCategory(buttonsEvents[0].CategoryData);
    }

    public sealed class SelectableButtonWithEvents(SelectableButton selectableButton, CategoryData categoryData)
    {
        public SelectableButton SelectableButton => selectableButton;

        public CategoryData CategoryData => categoryData;

        public WiredEvent OnSelected { get; } = new();

        public WiredEvent OnDeselected { get; } = new();
    }
}
