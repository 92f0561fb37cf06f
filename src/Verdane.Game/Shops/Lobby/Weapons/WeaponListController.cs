/*
 * Runs the weapon side of the shop. A clicked entry passes through OnItemIconClicked to
 * SetItemOnIconClicked, which sets the current weapon, its save record and its skin controller;
 * the handlers for buying, equipping, rounds and skins then work on these. Payments wait in
 * PayInCurrencyWithSuccess, and goods are handed over only when it returns true. Changes end in
 * UpdateWeaponDisplay or one of its parts, which redraws from the same state. Initialize has to
 * run before a weapon is shown.
 */
namespace Verdane.Game.Shops;

/// <summary>The weapon side of the main menu's shop: shows a weapon, and sells it, its rounds and its skins.</summary>
public class WeaponListController : ShopItemsList
{
    [Wired] internal ItemsCollection weaponList;
    [Wired] internal ShopWeaponView weaponView;
    [Wired] internal SelectedItemUI selectedItemUI;
    internal List<(WeaponTypes Category, Sprite Icon)> categoryIcons = [];
    internal CurrencyType AmmoCurrency = CurrencyType.Basic;
    [Wired] internal SoundSource buySoundSource;
    [Wired] internal TutorialFromRemoteSetter tutorialFromRemoteSetter;

    private readonly Checkout checkout = new();
    /// <summary>
    /// Unset until a weapon is first shown. The skin handlers use it without a null test, so they
    /// need a weapon on display.
    /// </summary>
    private WeaponSkinsController currentSkinController = null!;

    public WeaponTypes SelectedShopCategory { get; private set; }

    /// <summary>
    /// Both numbers are -1 when the shown weapon is not owned.
    /// </summary>
    public (int Pointer, int Id) SelectedUsableItem => (CurrentUsableItem?.Pointer ?? -1, CurrentUsableItem?.Id ?? -1);

    protected Item? CurrentWeapon { get; private set; }

    /// <summary>None when the shown weapon is not owned.</summary>
    protected ItemSaveData? CurrentUsableItem { get; private set; }

    private static PlayerCharacterSave Save => PlayerSaveController.CurrentPlayerSave;

    private static MenuWeaponModelController Models => MenuModelsController.Instance.weaponModel;

    /// <summary>The loss on conversion is part of it.</summary>
    public static int GetCostInPremiumCurrency(int costInBasicCurrency)
    {
        var settings = ProjectPredefinedValuesController.Instance.projectSettingsData;
        // With a loss factor of 1.2 and 0.1 premium per basic, for example, a price of 250 comes
        // to 1.2 * 0.1 * 250 = 30 before rounding.
        return (settings.storeConversionLoss * settings.premiumCurrencyPerBasic * costInBasicCurrency).RoundToLogicalInt(roundUp: true);
    }

    /// <summary>
    /// Call it once: a second call would subscribe the handlers again, and one click would then buy
    /// twice. The models are assigned here because showing a weapon looks its model up by id.
    /// </summary>
    public void Initialize()
    {
        Models.AssignWeaponsModels(weaponList.CreateWeaponsObjectsWithId());
        weaponView.OnBuySkinButtonClick += OnBuySkinButtonClick;
        weaponView.OnBuyAmmoButtonClickEvent += OnAmmoButtonClick;
        weaponView.OnPreviouSkinButtonClick += OnPreviousSkinButtonClick;
        weaponView.OnNextSkinButtonClick += OnNextSkinButtonClick;
        weaponView.OnEquipSkinButtonClick += OnEquipSelectedSkinInSaveClick;
        weaponView.OnDismantleItem += AfterDismantleItem;
    }

    /// <summary>
    /// Opening hides the panels too, since no weapon is chosen yet, and AfterCategorySelected
    /// relies on that to blank an empty category. Closing also clears the models, and puts up with
    /// there being no models controller.
    /// </summary>
    public override void OnActivityChange(bool active)
    {
        selectedItemUI.HidePanel();
        weaponView.Object.SetActive(false);
        if (!active)
            MenuModelsController.Current?.weaponModel.DeactivateAllWeapons();
    }

    /// <summary>
    /// A button that is neither of the two purchases nor equip counts as unequip. Purchases are not
    /// awaited, so the refresh at the end can run before the payment is settled;
    /// UnlockCurrentWeapon redraws once it is.
    /// </summary>
    public override void OnShopButtonClick(ClickedButtonType button)
    {
        if (CurrentWeapon is not { } weapon)
            return;

        if (button == ClickedButtonType.buy)
            BuySelectedItem(weapon, weapon.Price.currencyType, weapon.Price.value);
        else if (button == ClickedButtonType.buyForPremiumCurrency)
            BuySelectedItemForPremiumCurrency(weapon);
        else if (button == ClickedButtonType.equip)
            EquipSelectedItem(weapon);
        else
            UnequipSelectedItem(weapon);
        UpdateStatusDisplay(weapon);
        itemsPanelController.UpdateDisplay();
    }

    public override void DisplayItem(IListItemDisplayable item) => OnItemIconClicked(item);

    public override IListItemDisplayable? GetItemToDisplayAfterCategoryOpen()
    {
        var equipped = weaponList.GetFirstEquippedItemOfType(SelectedShopCategory);
        var entries = itemsPanelController.ItemsData;
        // Owned entries are matched by pointer, which tells apart two copies with the same id;
        // other entries have only the id. Without a match the first entry is taken, and an empty
        // list gives null.
        return entries.Find(entry => entry is IPointerableItem owned ? owned.Pointer == equipped.Pointer : entry.Id == equipped.Id)
            ?? entries.FirstOrDefault();
    }

    public override List<IListItemDisplayable> GetWeaponsByCategory(int category) =>
        [.. weaponList.GetItemsByAdditionalType((WeaponTypes)category)];

    public override List<(int Category, Sprite Icon)> GetCategoryIcons() =>
        categoryIcons.ConvertAll(entry => ((int)entry.Category, entry.Icon));

    public override bool IsCategoryEmpty(int category) => GetWeaponsByCategory(category).Count == 0;

    /// <summary>
    /// Null for a category that has no icon entry.
    /// </summary>
    public override string? GetCategoryName(int category) =>
        categoryIcons.Exists(entry => (int)entry.Category == category) ? $"{(WeaponTypes)category}" : null;

    /// <summary>Gives the default weapon to whoever has none, not even in the stash. A weapon that they chose instead stays equipped.</summary>
    public void TryToUnlockDefaultWeapon()
    {
        var weapon = weaponList.DefaultItem;
        if (PlayerSaveController.HasUsableItem(weapon.itemId) || Save.PlayerStash.usableItems.Exists(item => item.Id == weapon.itemId))
            return;

        // Always Common here, whereas a purchase uses the weapon's default rarity.
        var owned = UnlockWeapon(weapon, RarityType.Common);
        // An occupied slot is left alone, so the new weapon then only joins the inventory.
        if (PlayerSaveController.GetItemFromEquipmentSlot(ItemsCollection.GetEquipmentSlotsToType(weapon.additionalType)) is null)
            EquipWeapon(weapon, owned.Pointer, equip: true);
        tutorialFromRemoteSetter.TrySetSkipTutorial(weapon.itemId);
    }

    /// <summary>
    /// Redraws from CurrentWeapon and CurrentUsableItem, so change those before calling it. Does
    /// nothing until a weapon has been chosen.
    /// </summary>
    public void UpdateWeaponDisplay(IListItemDisplayable? entry)
    {
        if (CurrentWeapon is not { } weapon)
            return;

        weaponView.DisplayWeapon(weapon, CurrentUsableItem);
        UpdateSkinDisplayUI();
        UpdateStatusDisplay(weapon);
        itemsPanelController.UpdateDisplay(entry);
    }

    protected override void OnEnable() => PlayerSaveController.OnRemovedUsableItem += OnRemoveWeapon;

    protected override void OnDisable() => PlayerSaveController.OnRemovedUsableItem -= OnRemoveWeapon;

    protected override void HidePreviouslyDisplayedItem() => Models.DeactivateLastWeaponModel();

    protected override void AfterCategorySelected(int category)
    {
        // Set before the first entry is shown, so that code reached from there already sees the
        // new category.
        SelectedShopCategory = (WeaponTypes)category;
        if (itemsPanelController.ItemsData is [var first, ..])
            OnItemIconClicked(first);
        else
            OnActivityChange(true);
    }

    protected virtual void OnItemIconClicked(IListItemDisplayable clickedItem)
    {
        // An id that the collection does not know is ignored. The record is the first one with
        // that id; an override can pass a particular copy to SetItemOnIconClicked instead.
        if (weaponList.GetItem(clickedItem.Id) is { } weapon)
            SetItemOnIconClicked(clickedItem, weapon, PlayerSaveController.GetFirstItemSaveDataById(weapon.itemId));
    }

    protected virtual void OnRemoveWeapon(ItemSaveData removed)
    {
        // Without this the view would go on offering upgrades and skins for a weapon that is gone.
        // Removing some other weapon keeps the record but still redraws.
        if (CurrentUsableItem == removed)
            CurrentUsableItem = null;

        UpdateWeaponDisplay(null);
    }

    protected void RefreshSelectedCategory() => OnCategorySelection((int)SelectedShopCategory);

    protected void SetItemOnIconClicked(IListItemDisplayable entry, Item weapon, ItemSaveData? owned)
    {
        // The order matters: the skin step reads both the record and the skin controller, and the
        // redraw reads the skin that this step has put on the model.
        CurrentWeapon = weapon;
        CurrentUsableItem = owned;
        var turn = weapon.IconRenderData.modelShopRotateOffset;
        Models.EnableWeaponModel(weapon.itemId, turn);
        currentSkinController = Models.GetWeaponObject(weapon.itemId).Require<WeaponSkinsController>();
        EquipSelectedWeaponSkinFromSave();
        weaponView.Object.SetActive(true);
        UpdateWeaponDisplay(entry);
    }

    /// <summary>
    /// A missing record counts as skin 0, and an id below DefaultSkinId is raised to it.
    /// </summary>
    private void EquipSelectedWeaponSkinFromSave() =>
        currentSkinController.SkinsEquipper.EqiupSkin(Math.Max(CurrentUsableItem?.SkinId ?? 0, WeaponSkinsController.DefaultSkinId));

    private void AfterDismantleItem() => UpdateWeaponDisplay(null);

    private void UpdateStatusDisplay(Item weapon)
    {
        // Checked before ownership, so an owned weapon above the player's level shows the level
        // notice instead of its equipped state. A level equal to the requirement is enough.
        if (Save.Level < weapon.LevelRequirement)
        {
            selectedItemUI.DisplayItemLevelTooLow(weapon.LevelRequirement, isOwned: CurrentUsableItem is not null);
            return;
        }

        var status = CurrentUsableItem is not { } owned ? ItemStatus.NotOwned
            : PlayerSaveController.IsItemInEquipmentSlot(owned.Pointer) ? ItemStatus.Equipped
            : ItemStatus.NotEquipped;
        var price = weapon.Price;
        selectedItemUI.DisplayItem(status, price.currencyType, price.value, canUnequip: false, GetCostInPremiumCurrency(price.value));
    }

    private async Task<bool> PayInCurrencyWithSuccess(Item weapon, SpendingType spending, CurrencyType currency, int price)
    {
        // The condition reads CurrentWeapon when checkout calls it, not when the payment starts,
        // so it turns false if the player has moved on to another weapon.
        if (!await checkout.Pay(spending, currency, price, isStillPossible: () => CurrentWeapon == weapon))
            return false;

        // Reached only after a successful payment, so refused or abandoned ones are not counted.
        AccumulateAnalyticsController.CurrencyUsedOnWeapons(currency, (int)weapon.additionalType, price);
        return true;
    }

    private async void BuySelectedItem(Item weapon, CurrencyType currency, int price)
    {
        // An owned weapon stops here, before any payment. No caller can wait for this method, so
        // whatever must follow a purchase belongs in UnlockCurrentWeapon.
        if (CurrentUsableItem is null && await PayInCurrencyWithSuccess(weapon, SpendingType.weapon, currency, price))
            UnlockCurrentWeapon(weapon);
    }

    private void BuySelectedItemForPremiumCurrency(Item weapon) =>
        BuySelectedItem(weapon, CurrencyType.Premium, GetCostInPremiumCurrency(weapon.Price.value));

    private void UnlockCurrentWeapon(Item weapon)
    {
        // Stored before the redraw, which would otherwise still show the weapon as not owned.
        var bought = CurrentUsableItem = UnlockWeapon(weapon, weapon.defaultRarity);
        EquipWeapon(weapon, bought.Pointer, equip: true);
        // Looks for the list entry of the new copy by its pointer; entries without a pointer never
        // match, and the redraw then gets null.
        UpdateWeaponDisplay(itemsPanelController.ItemsData.Find(entry => (entry as IPointerableItem)?.Pointer == bought.Pointer));
        buySoundSource.Play();
    }

    private ItemSaveData UnlockWeapon(Item weapon, RarityType rarity)
    {
        // The starting rounds are whole magazines: 30 per magazine and 3 magazines give 90.
        var rounds = weapon.WeaponData.BulletsPerMag * weapon.WeaponData.MagazinOnUnlock;

        // What the shop shows may be a copy, made for its rarity.
        BackpackController.Instance.AddItem(weaponList.GetItem(weapon.itemId), out var owned, 1, RewardModifiers.IgnoreLimit, rarity);
        // Rounds are kept by rarity, so they go to the rarity just unlocked, which need not be the
        // weapon's default.
        weapon.GiveRounds(rarity, rounds);
        return owned!;
    }

    private void EquipSelectedItem(Item weapon)
    {
        if (CurrentUsableItem is { } owned)
            EquipWeapon(weapon, owned.Pointer, equip: true);
    }

    private void UnequipSelectedItem(Item weapon)
    {
        if (CurrentUsableItem is { } owned)
            EquipWeapon(weapon, owned.Pointer, equip: false);
    }

    /// <summary>
    /// Equipping finds the slot from the weapon's type, unequipping from the pointer. A weapon of
    /// the default weapon's type is never taken off, only replaced, so a request to unequip it
    /// changes nothing.
    /// </summary>
    private void EquipWeapon(Item weapon, int pointer, bool equip)
    {
        if (equip)
            PlayerSaveController.SetItemToEquipmentSlot(ItemsCollection.GetEquipmentSlotsToType(weapon.additionalType), pointer);
        else if (weapon.additionalType != weaponList.DefaultItem.additionalType)
            PlayerSaveController.ClearEquipmentSlot(PlayerSaveController.GetEquipmentSlotNrOfItem(pointer));
    }

    private async void OnAmmoButtonClick()
    {
        // The ammo test comes first, so a weapon that takes no rounds never reaches the payment.
        // The local variable ties the rounds to the weapon that was paid for, even if the
        // selection changes meanwhile.
        if (CurrentWeapon is not { WeaponData.HasAmmo: true } weapon
            || !await PayInCurrencyWithSuccess(weapon, SpendingType.ammo, AmmoCurrency, weapon.WeaponData.AmmoCost))
        {
            return;
        }

        weapon.GiveRounds(weapon.defaultRarity, weapon.RoundsPerPurchase);
        UpdateWeaponDisplay(null);
    }

    private async void OnBuySkinButtonClick()
    {
        // Read before the wait, so that the skin unlocked is the one whose price was paid, even if
        // the player browses on.
        var skinId = currentSkinController.CurrentEquippedSkinId;
        var (price, currency) = currentSkinController.GetSkinPrice(skinId);
        if (CurrentWeapon is not { } weapon || !await PayInCurrencyWithSuccess(weapon, SpendingType.weaponSkin, currency, price))
            return;

        // Unlocked before the redraw that follows, which asks the save whether the skin is bought.
        Save.UnlockWeaponSkin(weapon.itemId, skinId);
        OnEquipSelectedSkinInSaveClick();
    }

    private void OnNextSkinButtonClick()
    {
        // Browsing changes only the model. The save changes when a skin is bought or equipped.
        currentSkinController.SkinsEquipper.EquipNextSkin();
        UpdateSkinDisplayUI();
    }

    private void OnPreviousSkinButtonClick()
    {
        currentSkinController.SkinsEquipper.EquipSkinBeforePresent();
        UpdateSkinDisplayUI();
    }

    private void OnEquipSelectedSkinInSaveClick()
    {
        // Without an owned weapon there is no record to store the skin in, so only the display is
        // refreshed.
        if (CurrentUsableItem is { } owned)
            Save.EquipWeaponSkin(owned.Pointer, currentSkinController.CurrentEquippedSkinId);

        UpdateSkinDisplayUI();
    }

    private void UpdateSkinDisplayUI() => weaponView.DisplaySkinUi(currentSkinController);
}
