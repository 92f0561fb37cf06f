/*
 * Lets the player try on, buy, equip and take off outfits. A click on an icon dresses the
 * character without saving and shows the details; the shop's buttons then act on
 * lastSelectedOutfit. Buying and equipping both end in SetWorn, which saves the change and redraws
 * the panel and the list. Leaving an outfit that the save does not have equipped goes through
 * EquipAllOutfitsFromSave, which brings the saved clothes back.
 */
namespace Verdane.Game.Shops;

/// <summary>The outfit side of the main menu's shop. What is selected is tried on; only buying or equipping saves it.</summary>
public sealed class OutfitsListController : ShopItemsList
{
    [Wired] internal OutfitsListForModelsController outfitsListForModelsController;
    [Wired] internal PricesContainer pricesContainer;
    [Wired] internal SelectedItemUI outfitUI;
    [Wired] internal ItemDisplayPanel outfitDisplay;

    /// <summary>Takes the details' place until an outfit is picked.</summary>
    [Wired] internal SceneObject emptyNote;
    internal SceneObject? avatarPanel;
    internal List<CategoryIcon> iconCategories = [];

    private readonly Checkout checkout = new();
    /// <summary>
    /// The outfit that the shop's buttons act on. Null until one is clicked, and again once a trial
    /// is undone.
    /// </summary>
    private Outfit? lastSelectedOutfit;
    private OutfitType selectedOutfitType;

    public event Action<OutfitType>? OnShowOutfitsEvent;

    public event Action<bool>? OnActivityChanged;

    private static PlayerSaveSlot Slot => UserSaveManager.CurrentPlayerSaveSlot;

    private static MenuCharacterModelController Character => MenuModelsController.Instance.characterModel;

    private static OutfitEquipper Equipper => Character.playerModels.OutfitEquipper;

    private OutfitsList Catalogue => outfitsListForModelsController.GetCurrentOutfitList();

    public override void OnActivityChange(bool active)
    {
        HideDetails();
        // Has to follow HideDetails, which turns the note on: when the view closes, this turns it
        // off again.
        emptyNote.SetActive(active);
        avatarPanel?.SetActive(active);
        // Character and Equipper both go through MenuModelsController.Instance, so nothing below
        // may run without one. The event is not raised in that case either.
        if (!MenuModelsController.HasInstance)
            return;

        // Runs on opening and on closing, so an outfit that was merely tried on does not outlast
        // the view.
        Equipper.EquipAllOutfitsFromSave();
        Character.EnableCharacterModel(active);
        if (!active)
            Character.ResetModelsCameraMode();

        OnActivityChanged?.Invoke(active);
    }

    public override void OnShopButtonClick(ClickedButtonType button)
    {
        if (lastSelectedOutfit is not { } outfit)
            return;

        if (button == ClickedButtonType.buy)
            BuySelectedOutfit(outfit);
        else if (button == ClickedButtonType.equip)
            EquipSelectedOutfit(outfit);
        else if (button == ClickedButtonType.unequip)
            UnequipSelectedOutfit(outfit);
    }

    public override void DisplayItem(IListItemDisplayable item) => OnOutfitIconClicked(item.Id);

    /// <summary>A default outfit is not for sale, so wearing one selects nothing.</summary>
    public override IListItemDisplayable? GetItemToDisplayAfterCategoryOpen() =>
        itemsPanelController.ItemsData.Find(entry => entry.Id == Equipper.GetEquippedOutfitId(selectedOutfitType));

    public override List<IListItemDisplayable> GetWeaponsByCategory(int category) => Catalogue.GetItemsByCategory(category);

    public override bool IsCategoryEmpty(int category) => Catalogue.IsCategoryEmpty((OutfitType)category);

    public override List<(int Category, Sprite Icon)> GetCategoryIcons() =>
        iconCategories.ConvertAll(entry => ((int)entry.Category, entry.Icon));

    public override string GetCategoryName(int category) => (OutfitType)category == OutfitType.back ? "Backpack" : "Outfits";

    public void OnOutfitIconClicked(int id)
    {
        // Assigned before the test, so an id that yields no outfit also clears the former
        // selection and leaves the shop's buttons without effect.
        lastSelectedOutfit = Catalogue.GetOutfit(id);
        if (lastSelectedOutfit is not { } outfit)
            return;

        Equipper.EquipOutfitWithoutSave(id, true);
        DisplayOutfit(outfit);
        OnShowOutfitsEvent?.Invoke(outfit.type);
    }

    protected override void HidePreviouslyDisplayedItem() => UnequipSelectedIfNotSaved();

    protected override void AfterCategorySelected(int category)
    {
        selectedOutfitType = (OutfitType)category;
        // A category without an entry in iconCategories leaves the camera as it is.
        if (iconCategories.Find(entry => entry.Category == selectedOutfitType) is { } chosen)
            Character.SetModelsCameraMode(chosen.CamMode);

        HideDetails();
    }

    /// <summary>
    /// The outfit comes in as a parameter, so the one that was paid for is granted even if the
    /// player selects another while the payment is awaited.
    /// </summary>
    private async void BuySelectedOutfit(Outfit outfit)
    {
        var package = pricesContainer.GetCurrencyTypeWithPrice(outfit.tier);
        var spending = package.currencyType == CurrencyType.Premium ? SpendingType.clothesPremium : SpendingType.clothesBasic;
        // Ownership is tested first, so no payment is started for an outfit that the player
        // already has.
        if (Slot.IsOutfitPurchased(outfit.Id) || !await checkout.Pay(spending, package.currencyType, package.price))
            return;

        AccumulateAnalyticsController.CurrencyUsedOnOutfits(package.currencyType, (int)outfit.type, package.price);
        // Has to come before equipping, which redraws the panel from the save: until the purchase
        // is recorded, StatusOf still answers NotOwned.
        Slot.PurchaseOutfit(outfit.Id);
        EquipSelectedOutfit(outfit);
        ButtonSoundController.Current?.PlayClickSound(ButtonSoundController.ButtonType.Buy);
    }

    private void EquipSelectedOutfit(Outfit outfit) => SetWorn(outfit, equip: true);

    private void UnequipSelectedOutfit(Outfit outfit) => SetWorn(outfit, equip: false);

    /// <summary>
    /// Saves first and redraws after, because DisplayOutfit reads the status back from the save
    /// slot.
    /// </summary>
    private void SetWorn(Outfit outfit, bool equip)
    {
        Equipper.EquipOutfitAndSave(outfit.Id, equip);
        DisplayOutfit(outfit);
        itemsPanelController.UpdateDisplay();
    }

    private void UnequipSelectedIfNotSaved()
    {
        // Compares with the save and not with what the character wears, since an outfit on trial
        // is worn too. One that is equipped in the save stays selected.
        if (lastSelectedOutfit is { } outfit && !Slot.IsOutfitEquipped(outfit.Id))
            UnequipPreviouslySelected();
    }

    /// <summary>Takes the outfit off that was tried on. What it had replaced comes back.</summary>
    private void UnequipPreviouslySelected()
    {
        lastSelectedOutfit = null;
        Equipper.EquipAllOutfitsFromSave();
        HideDetails();
    }

    private void HideDetails()
    {
        outfitUI.HidePanel();
        outfitDisplay.Object.SetActive(false);
        emptyNote.SetActive(true);
    }

    /// <summary>
    /// Swaps the note for the details. The price and its currency come from the outfit's tier, and
    /// the status from the save slot.
    /// </summary>
    private void DisplayOutfit(Outfit outfit)
    {
        outfitDisplay.Object.SetActive(true);
        emptyNote.SetActive(false);
        outfitDisplay.Init(outfit, -1, outfit.Rarity);
        var package = pricesContainer.GetCurrencyTypeWithPrice(outfit.tier);
        outfitUI.DisplayItem(Slot.StatusOf(outfit), package.currencyType, package.price, canUnequip: true);
    }

    /// <summary>A category's button, and how the camera frames the character for it.</summary>
    public sealed record CategoryIcon(OutfitType Category, Sprite Icon, MenuModelCamMode CamMode);
}
