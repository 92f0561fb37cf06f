/*
 * Lists the outfits of one tab, tries the selected one on and lets the player buy, equip or take
 * it off. SetItemsFromCategory fills the list and passes ReselectItem to the reload, which selects
 * what the character wears. Each selection goes through Select, which dresses the character
 * without saving; buying and equipping go through EquipOutfitAndSave. Clearing the selection or
 * closing the view puts the saved clothes back on. A default outfit is handled apart: it is chosen
 * by taking off whatever is worn in its place.
 */
namespace Verdane.Game.Shops;

/// <summary>The in-game outfits view, as a shop or as the player's wardrobe. Everything here is paid in gold.</summary>
public sealed class OutfitsShopView : MenuViewBase, IListSource
{
    internal ViewType viewType;
    internal OutfitCategory[] categories = [];
    [Wired] internal OutfitView outfitView;
    [Wired] internal OutfitsListForModelsController outfitsListForModelsController;
    [Wired] internal PricesContainer pricesContainer;
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList itemList;
    [Wired] internal UiWindow baseWindow;
    [Wired] internal SceneObject emptyText;
    internal SceneObject? quitButton;

    private List<Outfit> outfits = [];
    private OutfitCategory? selectedCategory;
    /// <summary>
    /// An index into outfits, or -1 while nothing is selected. SelectedOutfit is null for -1, which
    /// is how the button handlers know to do nothing.
    /// </summary>
    private int currentSelectedIndex = -1;

    public enum ViewType
    {
        Shop = 0,
        Inventory = 1,
    }

    public override MenuViewType Type => MenuViewType.OutfitsOverview;

    private static PlayerSaveSlot Slot => UserSaveManager.CurrentPlayerSaveSlot;

    private static MenuCharacterModelController Character => MenuModelsController.Instance.characterModel;

    private static OutfitEquipper Equipper => Character.playerModels.OutfitEquipper;

    private OutfitsList Catalogue => outfitsListForModelsController.GetCurrentOutfitList();

    private OutfitCategory SelectedCategory => selectedCategory ?? categories[0];

    private Outfit? SelectedOutfit => outfits.ElementAtOrDefault(currentSelectedIndex);

    public override void ShowView(IMenuViewData? data)
    {
        // Data of another kind is ignored. If no tab has the wanted type, the current one is
        // opened again.
        if (data is OutfitOverviewData wanted)
            categoriesController.SelectCategory(Array.Find(categories, category => category.type == wanted.OutfitType) ?? SelectedCategory);
    }

    public int GetItemCount() => outfits.Count;

    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var outfit = outfits[index];
        var status = Slot.StatusOf(outfit);
        // The checkmark appears in the shop alone, on what the player needn't buy: purchased
        // outfits and defaults. In the wardrobe every listed outfit is one of these, so it would
        // tell nothing.
        itemCell.SetData(new ItemCellData(index, outfit.GetIcon(), outfit.Rarity)
        {
            IsCheckmarked = viewType == ViewType.Shop && (status != ItemStatus.NotOwned || Catalogue.IsOutfitDefault(outfit)),
            IsEquipped = status == ItemStatus.Equipped,
        });
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.ListenToClick(OnSelectItem);
    }

    /// <summary>A second tap on a cell takes the outfit off again.</summary>
    public void OnSelectItem(int index) => Select(index == currentSelectedIndex ? -1 : index);

    public void OnBuyButton()
    {
        // Tests ownership again before payment, so a purchased outfit is not paid for twice.
        if (SelectedOutfit is not { } outfit || Slot.IsOutfitPurchased(outfit.Id))
            return;

        var price = GetOutfitPrice(outfit);
        if (!PlayerSaveController.CurrentPlayerSave.TryPayCurrencyBasic(price))
            return;

        AccumulateAnalyticsController.CurrencyUsedOnOutfits(CurrencyType.Basic, (int)outfit.type, price);
        Slot.PurchaseOutfit(outfit.Id);
        AnalyticsController.OutfitPurchase(Slot.ModelType, outfit.Id);
        // Equips after the purchase is recorded, since the details are redrawn from the save
        // slot's status.
        EquipOutfitAndSave(true);
    }

    public void OnEquipSelectedOutfitButton() => EquipOutfitAndSave(true);

    public void OnUnequipSelectedOutfitButton() => EquipOutfitAndSave(false);

    public void RefreshView() => SetItemsFromCategory(SelectedCategory);

    protected override void OnCreate()
    {
        categoriesController.SetupCategories(categories);
        categoriesController.OnCategoryChanged += SetItemsFromCategory;
        UiWindow.OnWindowActivityChange += OnMainMenuShow;
    }

    /// <summary>
    /// OnWindowActivityChange belongs to the class UiWindow and not to one window, so it would go
    /// on calling this view after its end if the handler stayed attached.
    /// </summary>
    protected override void OnDestroy() => UiWindow.OnWindowActivityChange -= OnMainMenuShow;

    protected override void OnEnable()
    {
        quitButton?.SetActive(false);
        StartRoutine(OpenCategory());
    }

    protected override void OnDisable()
    {
        quitButton?.SetActive(true);
        // The view may close when the menu's models are already gone, and Equipper can't be
        // reached without them.
        if (MenuModelsController.HasInstance)
            Equipper.EquipAllOutfitsFromSave();
    }

    // The menu character and the tab bar may wake in the same frame as this view.
    private IEnumerator<Wait> OpenCategory()
    {
        yield return Wait.EndOfFrame;
        Character.EnableCharacterModel(true);
        categoriesController.SelectCategory(SelectedCategory);
    }

    private void OnMainMenuShow(UiWindow window, bool isShown)
    {
        // The event reports other windows as well, and just baseWindow concerns this view.
        if (window != baseWindow || !MenuModelsController.HasInstance)
            return;

        Character.EnableCharacterModel(isShown);
        if (IsLive)
            RefreshView();
    }

    private void SetItemsFromCategory(CategoryData data)
    {
        var category = selectedCategory = (OutfitCategory)data;
        // Defaults come first, as true sorts above false in descending order. The sort is stable,
        // so the others keep the catalogue's order.
        outfits = [.. Catalogue.GetOutfitsByType(category.type).Where(IsListed).OrderByDescending(Catalogue.IsOutfitDefault)];
        emptyText.SetActive(outfits.Count == 0);
        itemList.Object.SetActive(outfits.Count > 0);
        Character.SetModelsCameraMode(category.cameraMode);
        // Clears the old index before the reload, or it would mark an unrelated row of the new
        // list. It also takes off a trial outfit, so that ReselectItem finds the saved one and not
        // the trial.
        UnselectItem();
        itemList.Reload(this, ReselectItem);
    }

    /// <summary>
    /// The wardrobe lists defaults and purchases. The shop adds outfits without a season and those
    /// of the current one, so a purchased seasonal outfit stays listed after its season while an
    /// unpurchased one drops out.
    /// </summary>
    private bool IsListed(Outfit outfit) =>
        Catalogue.IsOutfitDefault(outfit)
        || Slot.IsOutfitPurchased(outfit.Id)
        || (viewType == ViewType.Shop && (outfit.seasonType == SeasonEventType.None
            || outfit.seasonType == SeasonEventDetector.CurrentSeasonType));

    /// <summary>
    /// When no listed outfit is worn, FindIndex gives -1 and Select clears the selection.
    /// </summary>
    private void ReselectItem() => Select(outfits.FindIndex(outfit => outfit.Id == Equipper.GetEquippedOutfitId(outfit.type)));

    /// <summary>
    /// The old cell is unmarked while currentSelectedIndex still points to it. An index without an
    /// outfit, such as the -1 of a second tap, ends in UnselectItem, which hides the details and
    /// restores the saved clothes.
    /// </summary>
    private void Select(int index)
    {
        SetCellSelected(currentSelectedIndex, false);
        currentSelectedIndex = index;
        if (SelectedOutfit is not { } outfit)
        {
            UnselectItem();
            return;
        }

        SetCellSelected(index, true);
        Equipper.EquipOutfitWithoutSave(outfit.Id, true);
        ShowDetails(outfit);
    }

    /// <summary>
    /// A row may have no cell at the moment, in which case there is nothing to mark; SetCell sets
    /// the mark from currentSelectedIndex when it fills one.
    /// </summary>
    private void SetCellSelected(int index, bool isSelected) => itemList.CellAt(index)?.ManualSelect(isSelected);

    private void UnselectItem()
    {
        SetCellSelected(currentSelectedIndex, false);
        currentSelectedIndex = -1;
        outfitView.Disable();
        Equipper.EquipAllOutfitsFromSave();
    }

    private void EquipOutfitAndSave(bool equip)
    {
        if (SelectedOutfit is not { } outfit)
            return;

        // The equip argument has no effect for a default outfit: choosing it means taking off the
        // outfit that the save has in its place.
        if (Catalogue.IsOutfitDefault(outfit))
            TakeOffWorn();
        else
            Equipper.EquipOutfitAndSave(outfit.Id, equip);
        ShowDetails(outfit);
        // Reloads without ReselectItem, so the selection stays where it is while the cells pick up
        // their new status.
        itemList.Reload(this);
    }

    /// <summary>Takes the outfit off. The default is worn wherever nothing else is.</summary>
    private void TakeOffWorn()
    {
        // The character may have the default on trial here, so the saved clothes go back on before
        // the worn outfit is taken off and the change is saved.
        Equipper.EquipAllOutfitsFromSave();
        if (FindWorn() is { } worn)
            Equipper.EquipOutfitAndSave(worn.Id, false);
    }

    /// <summary>
    /// Looks in the open tab alone and asks the save, not the character. An equipped outfit that
    /// was purchased can't be missed there, since IsListed lets each purchase through.
    /// </summary>
    private Outfit? FindWorn() => outfits.Find(outfit => Slot.IsOutfitEquipped(outfit.Id));

    /// <summary>
    /// A default outfit gets no price. With another outfit worn it counts as NotEquipped, so the
    /// equip button appears; with none worn its status is null and no button is shown.
    /// </summary>
    private void ShowDetails(Outfit outfit) => outfitView.ShowOutfit(
        outfit,
        GetOutfitPrice(outfit),
        !Catalogue.IsOutfitDefault(outfit) ? Slot.StatusOf(outfit) : FindWorn() is null ? null : ItemStatus.NotEquipped);

    /// <summary>
    /// Takes just the amount from the tier's price. Its currency is left aside, as OnBuyButton
    /// charges the basic one.
    /// </summary>
    private int GetOutfitPrice(Outfit outfit) => pricesContainer.GetCurrencyTypeWithPrice(outfit.tier).price;
}
