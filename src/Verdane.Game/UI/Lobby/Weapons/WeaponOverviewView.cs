/*
 * Lists the owned weapons of a category and shows the chosen one's data, stats and model. A change
 * of category rebuilds the rows and reloads the list, whose callback selects the equipped weapon
 * or the first; SelectItem then fills the panels and the stage. Equipping takes two steps: the
 * equip button opens the slot selector, and the chosen slot brings the weapon into it. Cells,
 * clicks and the selection all refer to rows by their index in the current category's list.
 */
namespace Verdane.Game.UI;

/// <summary>The player's weapons by category, with the selected one's model and stats, to be put in equipment slots.</summary>
public sealed class WeaponOverviewView : MenuViewBase, IListSource, ISelectableItemContainer
{
    [Wired] internal ItemsCollection listOfItems;
    internal List<WeaponCategory> categories = [];
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList itemList;
    internal SceneObject? quitButton;
    [Wired] internal WeaponDataDisplayer weaponDataDisplayer;
    [Wired] internal WeaponEquippableWithSkinController weaponEquippableWithSkin;
    [Wired] internal WeaponStatsDisplayer weaponStatsDisplayer;
    [Wired] internal EquipmentSlotSelector equipmentSlotSelector;
    [Wired] internal SceneObject emptyText;
    [Wired] internal SceneObject sidePanelBackground;

    private List<(ItemSaveData Save, Item Item)> curentCategoryItems = [];
    /// <summary>
    /// An index into the current rows, or -1 for no selection. SetCell reads it to mark the right
    /// cell.
    /// </summary>
    private int currentSelectedIndex = -1;

    public event Action<int>? OnSelectedItemChanged;

    public override MenuViewType Type => MenuViewType.WeaponOverview;

    public (ItemSaveData Save, Item Item)? SelectedItem { get; private set; }

    public static void HideWeaponRender() => MenuModelsController.Current?.Weapon.DeactivateAllWeapons();

    public override void Setup()
    {
        // The tabs are set up before the view listens, so nothing raised meanwhile reaches it.
        categoriesController.SetupCategories(categories);
        categoriesController.OnCategoryChanged += SetItemsFromCategory;
    }

    /// <summary>
    /// Without data, or with data meant for another view, the default item's type decides the tab.
    /// </summary>
    public override void ShowView(IMenuViewData? data) =>
        SetCategoryWithMinWeaponTypes((data as WeaponOverviewData)?.ItemType ?? listOfItems.DefaultItem.AdditionalType);

    public int GetItemCount() => curentCategoryItems.Count;

    public void SetCell(IListCell cell, int index)
    {
        var (save, item) = curentCategoryItems[index];
        var itemCell = (ItemCell)cell;
        itemCell.SetData(new ItemCellData(index, item.GetImage(save), save.Rarity)
        {
            Item = item,
            IsEquipped = PlayerSaveController.IsItemInEquipmentSlot(save.Pointer),
        });
        // Cells are recycled, so the mark is set for every row, also to remove one left from an
        // earlier row.
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.ListenToClick(SelectItem);
    }

    /// <summary>Opens the narrowest tab that lists the type.</summary>
    public void SetCategoryWithMinWeaponTypes(WeaponTypes weaponType)
    {
        // A type found in a tab of one type and in a tab of four opens the former; between equally
        // narrow tabs the earlier one wins. If no tab lists the type, the selected tab stays as it
        // is.
        if (categories.Where(tab => tab.CategoryTypes.Contains(weaponType)).MinBy(tab => tab.CategoryTypes.Count) is { } narrowest)
            categoriesController.SelectCategory(narrowest);
    }

    public void SetItemsFromCategory(CategoryData? data)
    {
        // Null, or a category of another kind, leaves the rows as they are.
        if (data is WeaponCategory category)
            SetItemsToCategory(category.CategoryTypes);
    }

    public void SetItemsToCategory(List<WeaponTypes> categoryTypes)
    {
        var candidates = categoryTypes.SelectMany(listOfItems.GetItemsByAdditionalType).Where(item => item.Type == ItemType.Weapon);
        // One row for each owned save whose item is a candidate, so two copies of a weapon give
        // two rows, and saves of other items drop out. A candidate that occurred twice would
        // double its rows, so a category should not repeat a type. The sort is stable: weapons
        // with equal level requirements keep the order of the saves.
        curentCategoryItems = [.. PlayerSaveController.GetAllUsableItems()
            .Join(candidates, save => save.Id, item => item.Id, (save, item) => (Save: save, Item: item))
            .OrderBy(row => row.Item.GetLevelRequirement(row.Save.Rarity))];

        var hasRows = curentCategoryItems.Count > 0;
        emptyText.SetActive(!hasRows);
        sidePanelBackground.SetActive(hasRows);
        itemList.Object.SetActive(hasRows);
        // A selector left open belongs to the former selection, so it closes with the change of
        // category.
        equipmentSlotSelector.Object.SetActive(false);
        weaponDataDisplayer.Object.SetActive(hasRows);
        // The selection is passed as a callback to the reload, not made before it, since it marks
        // a cell of the new rows.
        if (hasRows)
            itemList.Reload(this, () => SelectCorrectItemFromCategory(categoryTypes));
    }

    /// <summary>Selects the weapon of these types that is equipped, or else the first.</summary>
    public void SelectCorrectItemFromCategory(List<WeaponTypes> categoryType)
    {
        var pointer = listOfItems.GetFirstEquippedItemOfType(categoryType).Pointer;
        // A negative pointer means none of these types is equipped, and the test then accepts the
        // first row. An equipped weapon missing from the rows gives -1, which SelectItem takes as
        // no selection.
        SelectItem(curentCategoryItems.FindIndex(row => pointer < 0 || row.Save.Pointer == pointer));
    }

    public void SelectItem(int index)
    {
        // Index and SelectedItem are set before the event and the panels below, so listeners see
        // the new selection. A negative index clears it, hides the data panel and stops there.
        currentSelectedIndex = index;
        itemList.MarkOnly(index);
        SelectedItem = index < 0 ? null : curentCategoryItems[index];
        equipmentSlotSelector.Object.SetActive(false);
        weaponDataDisplayer.Object.SetActive(index >= 0);
        if (SelectedItem is not var (save, item))
            return;

        OnSelectedItemChanged?.Invoke(item.Id);
        weaponDataDisplayer.ShowItem(save, item);
        weaponStatsDisplayer.DisplayStats((save, item));
        weaponEquippableWithSkin.SetupActionButtons(save);
        ShowModel(save, item);
    }

    public void EquipSelected(bool equip)
    {
        // Equipping only opens the slot selector here; SetSelectedToEquipmentSlot does the rest.
        // Taking a weapon off needs no choice, as its slot can be looked up.
        if (equip)
        {
            ShowSlotSelector(true);
        }
        else if (SelectedItem is var (save, _))
        {
            PlayerSaveController.ClearEquipmentSlot(PlayerSaveController.GetEquipmentSlotNrOfItem(save.Pointer));
            RefreshEquipped(save);
        }
    }

    public void SetSelectedToEquipmentSlot(int slotNr)
    {
        // A negative number, a slot the player lacks or a missing selection changes no equipment;
        // the selector closes in every case.
        if (slotNr >= 0 && PlayerSaveController.HasEquipmentSlot(slotNr) && SelectedItem is var (save, item))
        {
            PlayerSaveController.TrySetItemToEquipmentSlot(slotNr, save.Pointer);
            ButtonSoundController.Current?.PlayEquipSound(item.Type);
            OnSelectedItemChanged?.Invoke(item.Id);
            RefreshEquipped(save);
        }

        ShowSlotSelector(false);
    }

    public void OnBack()
    {
        MainMenuManager.Instance.ShowPreviusView();
        HideWeaponRender();
    }

    protected override void OnEnable()
    {
        // Most visits to the menu never come here, so the models wait for the first that does.
        if (MenuModelsController.Instance.Weapon is { HasModels: false } stage)
            stage.AssignWeaponsModels(listOfItems.CreateWeaponsObjectsWithId());

        quitButton?.SetActive(false);
        weaponEquippableWithSkin.OnEquip += EquipSelected;
        equipmentSlotSelector.OnSelectedEquipmentSlot += SetSelectedToEquipmentSlot;
        // Rebuilds the rows on each opening, so items gained or changed while the view was closed
        // appear.
        SetItemsFromCategory(categoriesController.Selected);
    }

    protected override void OnDisable()
    {
        quitButton?.SetActive(true);
        weaponEquippableWithSkin.OnEquip -= EquipSelected;
        equipmentSlotSelector.OnSelectedEquipmentSlot -= SetSelectedToEquipmentSlot;
        HideWeaponRender();
    }

    private void ShowModel(ItemSaveData save, Item item)
    {
        var stage = MenuModelsController.Instance.Weapon;
        stage.EnableWeaponModel(item.Id, item.IconRenderData.modelShopRotateOffset);
        // Assigned even when the weapon has no skins controller, so that the former weapon's
        // controller does not linger.
        var skins = weaponEquippableWithSkin.currentSkinController = stage.GetWeaponObject(item.Id).Get<WeaponSkinsController>();
        weaponEquippableWithSkin.skinButtonsContainer.SetActive(false);
        if (skins is null)
            return;

        // A saved skin id below the default one is raised to it.
        skins.SkinsEquipper.EqiupSkin(Math.Max(save.SkinId, WeaponSkinsController.DefaultSkinId));
        weaponEquippableWithSkin.ShowItemSkin(skins);
    }

    /// <summary>
    /// The slot selector and the data panel take turns: showing one hides the other.
    /// </summary>
    private void ShowSlotSelector(bool isShown)
    {
        equipmentSlotSelector.Object.SetActive(isShown);
        weaponDataDisplayer.Object.SetActive(!isShown);
    }

    private void RefreshEquipped(ItemSaveData save)
    {
        weaponEquippableWithSkin.SetupActionButtons(save);
        // Reloaded without the selecting callback, so the selection stays; SetCell works out the
        // equipped signs again.
        itemList.Reload(this);
    }

    /// <summary>
    /// A tab and the weapon types it lists. The number of types is also its breadth when the
    /// narrowest tab for a type is sought.
    /// </summary>
    public sealed class WeaponCategory(string categoryName, params List<WeaponTypes> categoryTypes) : CategoryData(categoryName)
    {
        public List<WeaponTypes> CategoryTypes => categoryTypes;
    }
}
