/*
 * Draws one slot from the character's save and equips its item on request. The item is not cached:
 * SavedItem and Definition look it up again at each use, through EquipmentSlotNr. SetItemIcon
 * chooses the icon, while MarkCategoryActive sets the counter, the tint and the bar for a state,
 * which is kept so that OnEnable can replay it. ChooseWeapon changes what the player holds, but
 * the chosen look is set separately through SetWeaponSelected.
 */
namespace Verdane.Game.Hud;

/// <summary>Shows one equipment slot of the character, and how much is left of its item, and equips that item when chosen.</summary>
public sealed class EquipmentSlotButton : UiComponent
{
    [Wired] internal ItemsCollection itemsList;
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal Image icon;
    [Wired] internal Label amount;
    [Wired] internal EquipmentSlotAnimator eqipmentSlotAnimator;
    internal Image? resourceIcon;
    internal Image? bar;
    internal RarityColorChanger? rarity;

    /// <summary>The slot follows from <see cref="weaponCategory"/>, and is never locked.</summary>
    internal bool fixedItemCategory;

    internal WeaponTypes weaponCategory = WeaponTypes.NotWeapon;
    internal int equipmentSlotNr;
    internal bool haveAmmoIcon = true;

    /// <summary>When false, the icon is a fixed symbol that is only tinted.</summary>
    internal bool useItemIcon;

    internal bool isShowingAmountCounter = true;
    internal Sprite? emptySlotItemIcon;
    internal Sprite? lockedSlotItemIcon;
    internal Sprite? outOfAmmoIcon;
    internal Color colorOfUnactiveCategory = Color.Gray;
    internal Color colorOfActiveCategory = Color.White;
    internal Color colorOfNoAmmoCategory = Color.Red;
    internal Color colorOfChoosenWeaponBar = Color.Yellow;
    internal Vector2 scaleOfLockIcon = Vector2.One;
    internal Vector2 scaleOfDefaultIcon = Vector2.One;

    /// <summary>
    /// Kept so that a later change of state can repaint the bar without losing the mark of the
    /// chosen weapon.
    /// </summary>
    private bool isChoosen;

    public WeaponTypes Category { get => weaponCategory; set => weaponCategory = value; }
    public int EquipmentSlotNr => fixedItemCategory ? ItemsCollection.GetEquipmentSlotsToType(weaponCategory) : equipmentSlotNr;
    public ItemButtonState CurrentButtonState { get; private set; }
    public bool IsSlotLocked => !fixedItemCategory && !PlayerSaveController.HasEquipmentSlot(EquipmentSlotNr);
    public float Width => Rect.Width;

    private ItemSaveData? SavedItem => PlayerSaveController.GetItemFromEquipmentSlot(EquipmentSlotNr);
    /// <summary>
    /// Null in two cases that SetItemIcon tells apart: nothing is saved in the slot, or the saved
    /// id has no definition in the collection.
    /// </summary>
    private Item? Definition => SavedItem is { } saved ? itemsList.GetItem(saved.Id) : null;

    /// <summary>
    /// Throwables are left out, so AmountText treats them like items that are not weapons.
    /// </summary>
    public static bool IsWieldedWeapon(Item item) => item.Type == ItemType.Weapon && item.AdditionalType != WeaponTypes.Throwable;

    /// <summary>What the slot holds and what it held last, each -1 when there is none.</summary>
    public (int CurrentItemPointer, int PreviousItemId) GetPointers() => (
        PlayerSaveController.GetPointerFromEquipmentSlot(EquipmentSlotNr),
        PlayerSaveController.GetIdFromPreviousItemInSlot(EquipmentSlotNr));

    /// <summary>
    /// Pointers of (-1, 12) give true; (-1, -1) and (5, 12) give false, since the slot must be
    /// empty now and have held something before.
    /// </summary>
    public bool DoesSlotHavePreviousItem() => GetPointers() is { CurrentItemPointer: < 0, PreviousItemId: >= 0 };

    /// <summary>
    /// Asks whether the remembered item is owned, even if the slot has been filled again since.
    /// </summary>
    public bool HasPreviousItem() => PlayerSaveController.HasUsableItem(GetPointers().PreviousItemId);

    /// <summary>
    /// A throwable in the slot counts here through its definition's type, unlike in
    /// IsWieldedWeapon.
    /// </summary>
    public bool IsWeapon() =>
        Category is WeaponTypes.Pistol or WeaponTypes.Rifle or WeaponTypes.Shotgun or WeaponTypes.Melee or WeaponTypes.Bow
            or WeaponTypes.SniperRifle
        || Definition?.Type == ItemType.Weapon;

    public void SetItemIcon()
    {
        if (!useItemIcon)
            return;

        // The order of the cases below matters: a held item is shown even in a locked slot, and
        // the lock hides the item that was used up last.
        rarity?.Object.SetActive(Definition is not null);
        if (Definition is { } held)
        {
            ShowItem(held);
        }
        else if (SavedItem is not null)
        {
            // Something is saved but can't be resolved, so the slot is drawn as empty and IsWeapon
            // turns false.
            Category = WeaponTypes.NotWeapon;
            icon.Sprite = emptySlotItemIcon;
            SetDefaultIconColorAndScale();
            HideAmountCounter();
        }
        else if (IsSlotLocked)
        {
            icon.Sprite = lockedSlotItemIcon;
            SetIconColorAndScale(colorPalette.LockColor, scaleOfLockIcon);
        }
        else if (itemsList.GetItem(GetPointers().PreviousItemId) is { Type: not ItemType.Weapon } usedUp)
        {
            // A used-up item keeps its icon unless it is a weapon. SavedItem is null here, so
            // ShowItem falls back on the definition's own rarity.
            ShowItem(usedUp);
        }
        else
        {
            icon.Sprite = emptySlotItemIcon;
            SetIconColorAndScale(colorOfUnactiveCategory, scaleOfLockIcon);
        }
    }

    public void MarkCategoryActive(ItemButtonState state)
    {
        // Without an ammo icon, running out is shown as inactive, which hides the counter instead
        // of showing a red zero.
        if (state == ItemButtonState.outofammo && !haveAmmoIcon)
            state = ItemButtonState.inactive;
        UpdateAmountCounter(state);
        // Must come before the bar, which reads the CurrentButtonState that this call stores.
        ChangeIconColor(state);
        ChangeBarColor(isChoosen);
    }

    public void UpdateAmountCounter(ItemButtonState state)
    {
        if (isShowingAmountCounter && resourceIcon is null)
        {
            Log.Error("No ammoIcon, Check mobile project.", this);
            return;
        }

        HideAmountCounter();
        if (!isShowingAmountCounter || state == ItemButtonState.inactive)
            return;
        // Both ways of running out show a zero, but only missing ammo brings an icon with it.
        if (state != ItemButtonState.active)
            ShowAmount("0", colorOfNoAmmoCategory, state == ItemButtonState.outofammo ? outOfAmmoIcon : null);
        else if (SavedItem is { } saved && Definition is { } item && AmountText(item, saved) is { } text)
            ShowAmount(text, colorOfActiveCategory, IsWieldedWeapon(item) ? item.GetResourceIcon() : null);
    }

    public void HideAmountCounter() => ShowAmount("", colorOfActiveCategory, null);

    public void ChangeIconColor(ItemButtonState state)
    {
        CurrentButtonState = state;
        // The two states of running out leave the symbol's tint as it was; an item's own icon is
        // not tinted here at all.
        if (!useItemIcon && state is ItemButtonState.active or ItemButtonState.inactive)
            icon.Color = state == ItemButtonState.active ? colorOfActiveCategory : colorOfUnactiveCategory;
    }

    /// <summary>
    /// Being chosen outranks the state, so a chosen weapon without ammo still gets the chosen
    /// colour.
    /// </summary>
    public void ChangeBarColor(bool active) => bar?.Color = CurrentButtonState switch
    {
        _ when active => colorOfChoosenWeaponBar,
        ItemButtonState.inactive => colorOfUnactiveCategory,
        ItemButtonState.active => colorOfActiveCategory,
        _ => colorOfNoAmmoCategory,
    };

    public void SetWeaponSelected(bool isSelected)
    {
        isChoosen = isSelected;
        ChangeBarColor(isSelected);
    }

    public void HighlightButton() => eqipmentSlotAnimator.Highlight();

    public void UnhighlightButton() => eqipmentSlotAnimator.Unhighlight();

    public void ChooseWeapon()
    {
        if (PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (fixedItemCategory)
            player.Inventory.SwapItem(Category);
        else if (SavedItem is { } saved && Definition is { } item)
            Equip(player, saved, item);
    }

    /// <summary>Asks the item's own counter, which knows what it draws on in this kind of room.</summary>
    public int GetAmmoValue() =>
        SavedItem is { } saved && Definition is { } item ? item.Prefab.Get<ItemBehavior>().CurrentModeCounter.GetItemUsageCount(saved) : 0;

    protected override void OnCreate()
    {
        // Has to precede the first Unhighlight call, which would otherwise move the slot to an
        // unset rest position.
        eqipmentSlotAnimator.Init();
        isChoosen = Category == WeaponTypes.Melee;
    }

    protected override void OnEnable()
    {
        eqipmentSlotAnimator.UnhighlightWithoutAnimation();
        SetItemIcon();
        MarkCategoryActive(CurrentButtonState);
    }

    /// <summary>
    /// Uses are looked up by id and rarity, so records that agree in both share one count.
    /// </summary>
    private static int StoredUses(ItemSaveData saved) =>
        PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(saved.Id, saved.Rarity);

    private static void Equip(PlayerController player, ItemSaveData saved, Item item)
    {
        var inventory = player.Inventory;
        var isDominant = !item.Prefab.Get<ItemBehavior>().ShouldEquipToOtherHand;
        if (inventory.IsItemEquipped(saved.Pointer))
        {
            // It may have changed hands.
            inventory.UnhideItem(inventory.DominantHandItem?.ItemSaveData?.Pointer == saved.Pointer);
        }
        else
        {
            // Both hands are emptied first, whichever hand the new item goes to, so nothing stays
            // equipped beside it.
            inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
            inventory.UnequipItem(inDominantHand: false, shouldBeVisable: false);
            player.EquipItem(saved, isDominant);
        }

        ButtonSoundController.Current?.PlayEquipSound(item.Type);
    }

    /// <summary>Null for an item that has nothing to count.</summary>
    private string? AmountText(Item item, ItemSaveData saved)
    {
        if (IsWieldedWeapon(item) && !item.WeaponData.HasAmmo)
            return null;
        // Items that can't be refilled show how many the record holds, not how many uses are left.
        if (!IsWieldedWeapon(item) && !item.Has(ItemAttribute.Refillable))
            return item.UsageCountPerItem < 1 ? null : saved.Amount.ToString();

        var customAmmo = item.WeaponData.CustomAmmo;
        // Custom ammo is an item of its own, counted in the backpack over all rarities, and 0
        // while no backpack exists.
        var left = customAmmo is null ? StoredUses(saved) : BackpackController.Current?.GetAmountOfItem(customAmmo.Id) ?? 0;
        // Multiplying before the whole-number division keeps the fraction: 30 of 40 uses give 3000
        // / 40 = 75%, where 30 / 40 would give 0. The check on the count also prevents a division
        // by zero.
        if (item.HasUseQuantity)
            return item.UsageCountPerItem < 1 ? null : $"{left * 100 / item.UsageCountPerItem}%";
        return (customAmmo is null ? GetAmmoValue() : left).ToString();
    }

    private void ShowAmount(string text, Color color, Sprite? resource)
    {
        amount.Text = text;
        amount.Color = color;
        resourceIcon?.Sprite = resource;
        // A null sprite hides the whole icon object, which is how HideAmountCounter clears it.
        resourceIcon?.Object.SetActive(resource is not null);
    }

    private void ShowItem(Item item)
    {
        // A fixed slot keeps its category, because its slot number is derived from it.
        if (!fixedItemCategory)
            Category = item.AdditionalType;
        icon.Sprite = item.GetImage(SavedItem);
        rarity?.SetRarity(SavedItem?.Rarity ?? item.Rarity);
        SetDefaultIconColorAndScale();
    }

    private void SetDefaultIconColorAndScale() => SetIconColorAndScale(colorPalette.White, scaleOfDefaultIcon);

    private void SetIconColorAndScale(Color color, Vector2 scale)
    {
        icon.Color = color;
        icon.Transform.LocalScale = new Vector3(scale, 1);
    }
}
