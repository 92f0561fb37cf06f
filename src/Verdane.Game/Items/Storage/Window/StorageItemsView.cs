/*
 * Lists the records of one bound container, filtered and sorted by category, and remembers which
 * one is selected. Binding a container goes through AssignStorageItemsSetter, after which its
 * change event redraws the view. Setup fetches the container's records into items,
 * SetupCategoryItemsList narrows them to itemsInCategory, and the cells, the selection and the
 * move buttons all work from that second list by index.
 */
namespace Verdane.Game.Items;

/// <summary>One side of the storage window: the items of a container, by category.</summary>
public sealed class StorageItemsView : ItemsContainerView<ItemType, StorageItemDisplayView>
{
    [Wired] internal ItemsCollection listOfItems;
    [Wired] internal Label title;
    [Wired] internal Label slotsText;
    [Wired] internal SceneObject slotIcon;
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal Label emptyReason;
    internal bool allowOnlyStashableItems;

    private List<ItemSaveData> items = [];
    private List<ItemSaveData> itemsInCategory = [];
    private ItemSaveData? selectedItemSaveData;

    public IItemsSetter? ItemsSetter { get; private set; }

    /// <summary>The selected record, or nothing.</summary>
    public IReadOnlyList<ItemSaveData> GetItemsToRemoveInSelectedItem() => selectedItemSaveData is null ? [] : [selectedItemSaveData];

    public IReadOnlyList<ItemSaveData> GetItemsToRemoveInSelectedCategory()
    {
        // A category with as many types as AllCategories has entries counts as the one for
        // everything. Only the counts are compared, and a selection that is not an ItemCategory
        // counts as one kind.
        var ofOneKind = (selectedCategory as ItemCategory)?.types.Count != AllCategories.Count;
        return itemsInCategory.FindAll(record => ItemsSetter?.KeepsBack(record, ofOneKind) != true);
    }

    public void AssignStorageItemsSetter(IItemsSetter? itemsSetter)
    {
        // The old container is released before the field is overwritten; otherwise its changes
        // would go on redrawing this view.
        ItemsSetter?.OnItemsChanged -= RefreshView;
        ItemsSetter = itemsSetter;
        ItemsSetter?.OnItemsChanged += RefreshView;
        // The selected record belonged to the previous container and must not be offered for a
        // move out of the new one.
        selectedItemSaveData = null;

        // A container that stands in the world is called what the panel above it says.
        if ((itemsSetter as Component)?.Object.Get<PointerTargetItemInfo>() is { } info)
            title.ShowKey(info.nameKey);
        // Slots and the empty text are filled in even while the view is not live; the redraw waits
        // until it is.
        Setup();
        if (IsLive)
            RefreshView();
    }

    public override int GetItemCount() => itemsInCategory.Count;

    public override void SetCell(IListCell cell, int index)
    {
        var record = itemsInCategory[index];
        if (!listOfItems.GetItem(record.Id, out var item))
        {
            Log.Error($"No item with id {record.Id}!", this);
            return;
        }

        var itemCell = (ItemCell)cell;
        // Stackable items show their amount, others the image and rarity of this very record.
        itemCell.SetData(item.Stackable
            ? new ItemCellData(item, index, record.Amount)
            : new ItemCellData(index, item.GetImage(record), record.Rarity));
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.OnClick = SelectedItem;
    }

    protected override void Setup()
    {
        // The filter below removes entries in place, so GetItems has to return a list of its own,
        // as SavedStorage does.
        items = ItemsSetter?.GetItems() ?? [];
        // A record missing from the catalogue yields null, not false, and passes here; the
        // category filter drops it later.
        if (allowOnlyStashableItems)
            items.RemoveAll(record => listOfItems.GetItem(record.Id)?.Has(ItemAttribute.Stashable) == false);
        // Without a container both numbers are -1, which ShowSlots treats as having no slots to
        // show.
        ShowSlots(ItemsSetter?.GetSlotsTaken() ?? -1, ItemsSetter?.GetMaxItemSlots() ?? -1);
        emptyReason.ShowWords(WhyEmpty);
    }

    protected override void SetupCategoryItemsList(ItemCategory? categoryData)
    {
        Setup();
        // A null category gives an empty list. Equal ids stand together, with the highest rarity
        // first.
        itemsInCategory =
        [
            .. items
                .Where(record => listOfItems.GetItem(record.Id, out var item) && categoryData?.types.Contains(item.Type) == true)
                .OrderBy(record => record.Id)
                .ThenByDescending(record => record.Rarity),
        ];
    }

    protected override bool IsCurrentCategoryEmpty()
    {
        // The button depends on what may leave, not on what is listed: a category whose records
        // are all kept back is not empty, yet hides it.
        itemDescription.moveAllButton.Object.SetActive(GetItemsToRemoveInSelectedCategory().Count > 0);
        return itemsInCategory.Count == 0;
    }

    protected override void ShowItem(int index)
    {
        // An index outside the list clears the selection, so nothing can be moved.
        selectedItemSaveData = itemsInCategory.ElementAtOrDefault(index);
        if (selectedItemSaveData is not null && listOfItems.GetItem(selectedItemSaveData.Id, out selectedItemData))
            itemDescription.ShowItem(selectedItemSaveData, selectedItemData);
    }

    /// <summary>Names the friend who was there first, if one was.</summary>
    private string WhyEmpty() => items.Count == 0 && ItemsSetter?.LastVisitor is { } friend
        ? LocalizationController.Text("Storage_EmptiedBy", Markup.Escape(friend))
        : LocalizationController.Text("Storage_Empty");

    private void ShowSlots(int taken, int slots)
    {
        slotIcon.SetActive(slots >= 0);
        slotsText.Text = slots >= 0 ? $"{taken}/{slots}" : "";
        slotsText.Color = taken == slots ? colorPalette.Red : colorPalette.White;
    }
}
