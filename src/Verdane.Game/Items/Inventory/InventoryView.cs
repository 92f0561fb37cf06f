/*
 * Shows the owned items of one tab at a time and keeps the list, description, actions and slot
 * wheel in step with the selected record. Setup wires the events once; after that, enabling, a tab
 * change or a backpack change leads to SelectCategory, which rebuilds the rows and ends in
 * SelectItem. Selection is remembered by record pointer, not by row, because rows move on each
 * rebuild. Equipping takes two steps: the action panel opens the wheel, and the wheel's answer
 * writes the slot. Records count as seen once hovered, selected or left behind with their tab.
 */
namespace Verdane.Game.Items;

/// <summary>The backpack's contents by category, with a description, the item's actions and the wheel that puts it in a slot.</summary>
public sealed class InventoryView : MenuViewBase, IListSource, ISelectableItemContainer
{
    [Wired] internal ItemsCollection listOfItems;
    internal ItemsCategoryData[] categories = [];
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList itemList;
    [Wired] internal ItemDescriptionView itemDescription;

    /// <summary>Holds the description and the actions, and gives way to the wheel.</summary>
    [Wired] internal SceneObject selectionPanel;

    [Wired] internal IItemInventoryViewSettable itemInteraction;
    [Wired] internal EquipmentSlotSelector equipmentSlotSelector;
    [Wired] internal SceneObject emptyText;

    private List<(ItemSaveData Record, Item Item)> items = [];
    private ItemsCategoryData? selectedCategory;
    /// <summary>
    /// Kept when the shown tab lacks the record, so returning to its tab selects it again.
    /// </summary>
    private int selectedItemPointer = -1;

    public event Action<int>? OnSelectedItemChanged;

    public override MenuViewType Type => MenuViewType.Inventory;

    public IItemInventoryViewSettable ItemInteraction => itemInteraction;

    /// <summary>
    /// Falls back to the first tab, so categories must hold at least one entry.
    /// </summary>
    public ItemsCategoryData SelectedCategory => selectedCategory ?? categories[0];

    /// <summary>
    /// Gives -1 when the selected record is not among the shown rows, which SelectItem takes as
    /// "nothing selected".
    /// </summary>
    private int SelectedRow => items.FindIndex(row => row.Record.Pointer == selectedItemPointer);

    public static void RedirectToWeaponsView() =>
        MainMenuManager.Instance.ShowView(MenuViewType.WeaponOverview, new WeaponOverviewData(WeaponTypes.EmptyHands));

    public override void Setup()
    {
        categoriesController.SetupCategories(categories);
        // Done before subscribing below, so this first choice does not run
        // SelectNotSelectedCategory. The rows are filled later, in OnEnable.
        SelectDefaultCategory();
        categoriesController.OnCategoryChanged += SelectNotSelectedCategory;
        itemInteraction.OnEquip += EquipItemToSlot;
        itemInteraction.OnConsumed += () => itemList.Reload(this);
        equipmentSlotSelector.OnSelectedEquipmentSlot += SetSelectedToEquipmentSlot;
        BackpackController.Instance.OnItemAdd += OnItemAdded;
        BackpackController.Instance.OnItemRemove += OnItemRemoved;
        UpdateBadges();
    }

    public override void ShowView(IMenuViewData? data)
    {
        if (data is InventoryInitViewData wanted)
        {
            // The tab comes first, since the row is then looked up in the items of that tab.
            categoriesController.SelectCategory(GetItemCategory(wanted.ItemPointer));
            // A record that is not found gives -1, which Math.Max turns into 0, the first row. If
            // the tab is empty, SelectItem finds row 0 out of range and clears the selection.
            SelectItem(Math.Max(0, items.FindIndex(row => row.Record.Pointer == wanted.ItemPointer)));
        }
        else if (data is not null)
        {
            Log.Error($"Inventory view was called with incorrect data: {data}");
        }
    }

    public int GetItemCount() => items.Count;

    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var (record, item) = items[index];
        // A cell may have shown another record before, so it is reset before the badge, data and
        // selection are applied.
        itemCell.ResetCell();
        ItemsCategoryData.AddCellNotification(itemCell, record);
        itemCell.SetData(
            new ItemCellData(item, index, record.Amount)
            {
                IsCheckmarked = IsSolvedHint(item),
                HasUseQuantity = item.HasUseQuantity,
                IsEquipped = PlayerSaveController.IsItemInEquipmentSlot(record.Pointer),
            });
        itemCell.ManualSelect(record.Pointer == selectedItemPointer);
        itemCell.ListenToClick(SelectItem);
        itemCell.ListenToHover(ClaimNotification);
    }

    public void SelectItem(int row)
    {
        itemList.MarkOnly(row);
        // Picking any row puts the wheel away, so a slot choice cannot go on for an item that is
        // no longer selected.
        ShowWheel(false);
        if (row < 0 || row >= items.Count)
        {
            // Empties the panels but leaves selectedItemPointer alone.
            ClearItemSelection();
            return;
        }

        var (record, item) = items[row];
        selectedItemPointer = record.Pointer;
        ClaimNotification(row);
        OnSelectedItemChanged?.Invoke(item.itemId);
        itemDescription.ShowItem(item, record.Amount);
        itemInteraction.SetItem(item, record);
    }

    protected override void OnEnable()
    {
        UpdateBadges();
        // Rebuilds the rows even if the tab is unchanged, because RefreshView skips backpack
        // changes while the view is not live.
        SelectCategory(SelectedCategory);
    }

    protected override void OnDisable() => ClaimShownItems();

    protected override void OnDiscard()
    {
        // Undoes the subscriptions made in Setup; Current may be null if the controller went
        // first.
        BackpackController.Current?.OnItemAdd -= OnItemAdded;
        BackpackController.Current?.OnItemRemove -= OnItemRemoved;
    }

    private static bool IsSolvedHint(Item item) =>
        item.itemType == ItemType.TreasureHint && PlayerSaveController.CurrentPlayerSave.IsTreasureHuntCompleted(item.itemId);

    /// <summary>In list order; on the tab of treasure hints, the solved ones come last.</summary>
    private static List<(ItemSaveData Record, Item Item)> GetAllItemsByShopCategory(List<ItemType> types)
    {
        IEnumerable<(ItemSaveData Record, Item Item)> owned = types.SelectMany(type => BackpackController.Instance.GetOwnedItems(type));
        var rows = owned.OrderBy(row => row.Item, ListEntryOrder.Comparer);
        // OrderBy is stable and puts false before true, so list order survives within each group:
        // solved A, unsolved B, solved C become B, A, C. It applies only when treasure hints are
        // the tab's sole type.
        return [.. types is [ItemType.TreasureHint] ? rows.OrderBy(row => IsSolvedHint(row.Item)) : rows];
    }

    private void ClearItemSelection()
    {
        itemDescription.ShowItem(null);
        itemInteraction.SetItem(null, null);
    }

    private void SelectDefaultCategory() => categoriesController.SelectCategory(selectedCategory = categories[0]);

    /// <summary>The tab bar also reports a click on the tab that is shown.</summary>
    private void SelectNotSelectedCategory(CategoryData category)
    {
        if (category == selectedCategory)
            return;

        // Must run before SelectCategory, while items still holds the rows of the tab being left.
        ClaimShownItems();
        SelectCategory(category);
    }

    private void SelectCategory(CategoryData category)
    {
        selectedCategory = (ItemsCategoryData)category;
        items = GetAllItemsByShopCategory(selectedCategory.CategoryTypes);
        emptyText.SetActive(items.Count == 0);
        itemList.Object.SetActive(items.Count > 0);
        itemList.Reload(this);
        // Comes last, as SelectedRow searches the new items and the list must be reloaded before a
        // row is marked.
        SelectItem(SelectedRow);
    }

    /// <summary>An empty slot asks with no record, and opens the first tab.</summary>
    private ItemsCategoryData GetItemCategory(int itemPointer)
    {
        if (PlayerSaveController.GetItemByPointer(itemPointer) is not { } record)
            return categories[0];

        var item = listOfItems.GetItem(record.Id);
        var category = Array.Find(categories, tab => item is not null && tab.CategoryTypes.Contains(item.itemType));
        // Reached when the record exists but its item is unknown or has a type that no tab lists;
        // the first tab is then opened.
        if (category is null)
            Log.Error("item is not shown in inventory");

        return category ?? categories[0];
    }

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        foreach (var category in categories)
            category.AddCategoryNotifaction(item);

        RefreshView();
    }

    private void OnItemRemoved((ItemSaveData Record, Item Item) removed, int amount)
    {
        // The units that were seen are the first to go.
        var record = removed.Record;
        // With 4 new units and 3 left, 3 stay new; with none left, the count drops to 0 and the
        // next line clears IsNew. The &= can only clear the flag, never set it.
        record.AmountOfNewItems = Math.Min(record.AmountOfNewItems, record.Amount);
        record.IsNew &= record.AmountOfNewItems > 0;
        UpdateBadges();
        RefreshView();
    }

    private void RefreshView()
    {
        // The rebuild reselects the current record, which also closes an open wheel and marks that
        // record as seen.
        if (IsLive)
            SelectCategory(SelectedCategory);
    }

    private void ClaimNotification(int row)
    {
        // A row out of range yields a default tuple with a null record, so this one pattern covers
        // both bad rows and records already seen.
        if (items.ElementAtOrDefault(row).Record is not { IsNew: true } record)
            return;

        ItemsCategoryData.ClaimCellNotification(itemList.CellAt(row), record);
        UpdateBadges();
    }

    /// <summary>A tab that the player leaves has been seen, even by one who cannot hover over its cells.</summary>
    private void ClaimShownItems()
    {
        foreach (var (record, _) in items)
            ItemsCategoryData.ClaimCellNotification(null, record);

        // Counting the badges goes through BackpackController.Instance, so it is skipped when the
        // controller is gone, as can happen on disabling.
        if (BackpackController.Current is not null)
            UpdateBadges();
    }

    private void UpdateBadges()
    {
        foreach (var category in categories)
            category.SetupCategoryNotification();
    }

    private void EquipItemToSlot(bool equip)
    {
        // Equipping only opens the wheel here; the slot is written in SetSelectedToEquipmentSlot.
        // Unequipping needs no choice and clears the item's slot at once.
        if (equip)
            ShowWheel(true);
        else
            PlayerSaveController.ClearEquipmentSlot(PlayerSaveController.GetEquipmentSlotNrOfItem(selectedItemPointer));
    }

    private void SetSelectedToEquipmentSlot(int slotNr)
    {
        // A cancelled wheel sends -1, which fails the first test and only puts the wheel away.
        if (slotNr >= 0 && SelectedRow >= 0 && PlayerSaveController.HasEquipmentSlot(slotNr))
            UpdateSlotsOnEquip(slotNr, items[SelectedRow]);

        ShowWheel(false);
    }

    private void UpdateSlotsOnEquip(int slotNr, (ItemSaveData Record, Item Item) equipped)
    {
        PlayerSaveController.TrySetItemToEquipmentSlot(slotNr, equipped.Record.Pointer);
        ButtonSoundController.Current?.PlayEquipSound(equipped.Item.itemType);
        // Redraws the equipped marks in the visible cells, including that of an item the new one
        // may have displaced.
        itemList.Reload(this);
        itemInteraction.SetItem(equipped.Item, equipped.Record);
    }

    private void ShowWheel(bool show)
    {
        equipmentSlotSelector.Object.SetActive(show);
        // The panel also stays hidden for an empty tab, so items must be up to date before this is
        // called.
        selectionPanel.SetActive(!show && items.Count > 0);
    }
}
