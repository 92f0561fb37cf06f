namespace Verdane.Game.Quests;

/// <summary>Points at the list cell that holds the current story step's item. It stays idle when no cell does.</summary>
public sealed class InventoryItemSelectorTutorialElement : TutorialElement
{
    [Wired] internal RecyclingList itemList;
    internal Sprite? panelShape;

    public override void StartElement()
    {
        if (!IsStarted)
            StartRoutine(FindCell());
    }

    private IEnumerator<Wait> FindCell()
    {
        yield return Wait.Until(() => itemList.Cells.Count > 0);
        var cell = itemList.Cells.OfType<ItemCell>().FirstOrDefault(cell => cell.Id == TutorialProgress.CurrentQuestStepId);
        if (cell is null || IsStarted)
            yield break;

        HintPosition = cell.TutorialHint ?? UiRect.Of(cell.Object);
        HolePosition = cell.Icon.Rect;
        HoleShape = panelShape;
        base.StartElement();
    }
}
