/*
 * Each time the page is enabled, the ids of seen tutorials from the save are matched against the
 * catalogue, and either the list with its description or the empty text is shown. The reloaded
 * list then asks GetItemCount and SetCell for its rows. A click on a row reaches OnSelectCell,
 * which moves the selection and refreshes the description.
 */
namespace Verdane.Game.Quests;

/// <summary>Lists the popup tutorials that the character has been offered. The selection outlasts closing the menu.</summary>
public sealed class TutorialsCategoryController : Component, IListSource
{
    [Wired] internal TutorialDescription description;
    [Wired] internal TutorialsListContainer allTutorials;
    [Wired] internal RecyclingList tutorialsRect;
    [Wired] internal SceneObject emptyText;

    private List<BaseTutorialData> unlockedTutorials = [];
    private BaseTutorialData? selectedTutorial;
    private SimpleButtonSelectableCell? selectedCell;

    public int GetItemCount() => unlockedTutorials.Count;

    public void SetCell(IListCell cell, int index)
    {
        var row = (SimpleButtonSelectableCell)cell;
        var tutorial = unlockedTutorials[index];
        row.SetData(tutorial.TutorialWindowData!.TutorialTitle, () => OnSelectCell(tutorial, row));
        if (tutorial != selectedTutorial)
            return;

        // The selection is kept as a tutorial, not as a row, so whichever cell is filled with it
        // becomes the selected one.
        selectedCell = row;
        row.Button.ManualSelect();
    }

    protected override void OnEnable()
    {
        // Ids that the catalogue does not know give null and are dropped by OfType. SetCell reads
        // the title without a null check, which rests on the filter for pages.
        unlockedTutorials = PlayerSaveController.CurrentPlayerSave.GetSeenTutorials()
            .Select(allTutorials.GetTutorial)
            .OfType<BaseTutorialData>()
            .Where(tutorial => tutorial.TutorialWindowData is not null)
            .ToList();

        var hasAny = unlockedTutorials.Count > 0;
        description.Object.SetActive(hasAny);
        tutorialsRect.Object.SetActive(hasAny);
        emptyText.SetActive(!hasAny);
        if (!hasAny)
            return;

        description.ShowTutorialInfo(selectedTutorial ??= unlockedTutorials[0]);
        tutorialsRect.Reload(this);
    }

    protected override void OnDisable() => description.Object.SetActive(false);

    private void OnSelectCell(BaseTutorialData tutorial, SimpleButtonSelectableCell cell)
    {
        // A second click on the selected row must not deselect it.
        if (selectedCell != cell)
            selectedCell?.Deselect();
        (selectedTutorial, selectedCell) = (tutorial, cell);
        description.ShowTutorialInfo(tutorial);
    }
}
