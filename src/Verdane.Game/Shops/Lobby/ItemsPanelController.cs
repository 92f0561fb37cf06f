namespace Verdane.Game.Shops;

/// <summary>
/// A scrolling list of <see cref="ItemDisplayPanel"/>s with one selected entry. Cells are recycled, so they never hold it.
/// </summary>
public class ItemsPanelController : Component, IListSource
{
    [Wired] internal RecyclingList scrollList;
    internal SceneObject? emptyText;

    public event Action<IListItemDisplayable>? OnItemPanelClick;

    public event Action? OnAllItemsDisplayed;

    public List<IListItemDisplayable> ItemsData { get; private set; } = [];

    public IListItemDisplayable? LastSelectedItemData { get; private set; }

    public IEnumerable<ItemDisplayPanel> LoadedItemPanels => scrollList.Cells.OfType<ItemDisplayPanel>();

    public int GetItemCount() => ItemsData.Count;

    public virtual void SetCell(IListCell cell, int index)
    {
        var panel = (ItemDisplayPanel)cell;
        panel.Init(ItemsData[index], index, ItemsData[index].Rarity);
        SubscribeDisplayPanels(panel);
        ShowSelection(panel);
    }

    public virtual void ShowItemIcons(List<IListItemDisplayable> items)
    {
        ItemsData = items;
        emptyText?.SetActive(items.Count == 0);
        scrollList.Reload(this, RevealSelection);
        OnAllItemsDisplayed?.Invoke();
    }

    /// <summary>An entry that this list does not hold takes the mark away.</summary>
    public void SetSelectionItemButton(IListItemDisplayable? entry)
    {
        LastSelectedItemData = entry;
        if (IsLive)
            StartRoutine(SetSelectedItemDelayed());
    }

    public void UpdateDisplay(IListItemDisplayable? entryToSelect = null)
    {
        foreach (var panel in LoadedItemPanels)
            panel.UpdateDisplay();

        if (entryToSelect is not null)
            SetSelectionItemButton(entryToSelect);
    }

    public ItemDisplayPanel? GetItemDisplayPanel(int id) => LoadedItemPanels.FirstOrDefault(panel => panel.ItemId == id);

    /// <summary>Cells are bound again and again, and must still report a click only once.</summary>
    private void SubscribeDisplayPanels(ItemDisplayPanel panel)
    {
        panel.OnItemButtonPressedEvent -= OnItemClicked;
        panel.OnItemButtonPressedEvent += OnItemClicked;
    }

    /// <summary>A list that was just reloaded has its cells a frame later.</summary>
    private IEnumerator<Wait> SetSelectedItemDelayed()
    {
        yield return Wait.Frame;
        foreach (var panel in LoadedItemPanels)
            ShowSelection(panel);
    }

    /// <summary>What was just bought would otherwise be out of sight in a short list.</summary>
    private void RevealSelection()
    {
        if (ItemsData.FindIndex(entry => Equals(entry, LastSelectedItemData)) is >= 0 and var index)
            scrollList.Reveal(index);
    }

    private void OnItemClicked(IListItemDisplayable entry)
    {
        SetSelectionItemButton(entry);
        OnItemPanelClick?.Invoke(entry);
    }

    private void ShowSelection(ItemDisplayPanel panel) => panel.SetSelected(Equals(panel.ItemData, LastSelectedItemData));
}
