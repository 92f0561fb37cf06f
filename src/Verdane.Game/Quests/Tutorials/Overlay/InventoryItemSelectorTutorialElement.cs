namespace Verdane.Game.Quests;

/// <summary>Points at the list cell that holds the current story step's item. It stays idle when no cell does.</summary>
public sealed class InventoryItemSelectorTutorialElement : TutorialElement
{
    [Wired] internal RecyclingList itemList;
    internal Sprite? panelShape;

    private ItemCell? cell;

    public override void StartElement()
    {
        if (IsStarted)
            return;

        // It is asked for in each frame until the list is filled, and a search left over would start it again once it is completed.
        StopRoutines();
        StartRoutine(FindCell());
    }

    /// <summary>Stops pointing at the cell once another tab has filled it with another item.</summary>
    protected override void OnFrame()
    {
        if (IsStarted && cell is not null && !IsWanted(cell))
            CancelElement();
    }

    private static bool IsWanted(ItemCell cell) => cell.IsLive && cell.Id == TutorialProgress.CurrentQuestStepId;

    private IEnumerator<Wait> FindCell()
    {
        yield return Wait.Until(() => itemList.Cells.Count > 0);
        cell = itemList.Cells.OfType<ItemCell>().FirstOrDefault(IsWanted);
        if (cell is null || IsStarted)
            yield break;

        HintPosition = cell.TutorialHint ?? UiRect.Of(cell.Object);
        HolePosition = cell.Icon.Rect;
        HoleShape = panelShape;
        base.StartElement();
    }
}
