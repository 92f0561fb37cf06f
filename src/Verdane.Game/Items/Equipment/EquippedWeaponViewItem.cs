namespace Verdane.Game.Items;

/// <summary>The weapon in an equipment slot, with its level, rank and rounds. It opens the weapon overview.</summary>
public sealed class EquippedWeaponViewItem : EquippedSlotViewItem
{
    internal WeaponTypes itemCategory;
    [Wired] internal Image itemRender;
    [Wired] internal SceneObject lvlContainer;
    [Wired] internal LocalizedLabelFormatted lvl;
    [Wired] internal RankIconController rankIcon;
    [Wired] internal SceneObject ammoContainer;
    [Wired] internal Label ammonCount;
    internal SceneObject? damagePanel;

    /// <summary>Where the picture is drawn anew after a change of skin.</summary>
    internal CameraTexture? renderTexture;

    private IEquippedItemViewSetter? inventoryView;
    private CharacterSubscription? character;

    protected override WeaponTypes? CategoryWhenEmpty => itemCategory;

    public override void Setup(IEquippedItemViewSetter owner)
    {
        base.Setup(owner);
        inventoryView = owner;
    }

    public bool CanBeEquipped() => !IsLocked;

    public bool HasCategoryPurchaseableItem() => listOfItems.GetItemsByAdditionalType(itemCategory).Exists(weapon => weapon.IsBuyable);

    public bool HaveItemToPurchaseInCategory() =>
        listOfItems.GetItemsByAdditionalType(itemCategory).Exists(weapon => weapon.IsBuyable
            && !PlayerSaveController.HasUsableItem(weapon.itemId));

    protected override void OnEnable()
    {
        UpdateViewItem();
        PlayerSaveController.ChangedEquipmentSlot += CheckChangedEquipmentSlot;
        PlayerSaveController.OnNewUsableItem += CheckForOwnedItem;
        PlayerSaveController.OnRemovedUsableItem += CheckForOwnedItem;
        character = new CharacterSubscription(Follow, Unfollow);
    }

    protected override void OnDisable()
    {
        PlayerSaveController.ChangedEquipmentSlot -= CheckChangedEquipmentSlot;
        PlayerSaveController.OnNewUsableItem -= CheckForOwnedItem;
        PlayerSaveController.OnRemovedUsableItem -= CheckForOwnedItem;
        character?.Dispose();
    }

    private void Follow(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent += CheckRequiredLvl;
        save.OnWeaponBuyAmmoEvent += ChangeAmmoCount;
        save.OnWeaponSkinEquip += CallItemRenderOnSkinChange;
    }

    private void Unfollow(PlayerCharacterSave save)
    {
        save.OnLevelUpEvent -= CheckRequiredLvl;
        save.OnWeaponBuyAmmoEvent -= ChangeAmmoCount;
        save.OnWeaponSkinEquip -= CallItemRenderOnSkinChange;
    }

    private void CheckChangedEquipmentSlot(int slot, int pointer, int previousPointer)
    {
        if (slot == equipmentSlotNumber)
            UpdateViewItem();
    }

    private void CheckForOwnedItem(ItemSaveData changed)
    {
        if (listOfItems.GetItemsByAdditionalType(itemCategory).Exists(weapon => weapon.itemId == changed.Id))
            UpdateViewItem();
    }

    private void CheckRequiredLvl()
    {
        if (PlayerSaveController.CurrentPlayerSave.Level >= MinLvlOfCategory())
            UpdateViewItem();
    }

    private int MinLvlOfCategory() =>
        listOfItems.GetItemsByAdditionalType(itemCategory).Select(weapon => weapon.LevelRequirement).DefaultIfEmpty(int.MaxValue).Min();

    private void UpdateViewItem()
    {
        var item = ShownItem;

        // The wheel lets any item into any slot.
        var weapon = item is { itemType: ItemType.Weapon } ? item : null;
        itemRender.Object.SetActive(item is not null);
        itemRender.Sprite = item?.GetImage(Record);
        lvlContainer.SetActive(weapon is not null);
        rankIcon.Object.SetActive(weapon is not null);
        damagePanel?.SetActive(weapon is not null);
        ammoContainer.SetActive(weapon is { WeaponData.HasAmmo: true });
        Show(item, IsLocked, Record?.Rarity);
        if (weapon is not null && Record is { } record)
            UpdateRankAndLevel(weapon, record);
    }

    private void UpdateRankAndLevel(Item weapon, ItemSaveData record)
    {
        lvl.SetInTextValues(record.Lvl);
        rankIcon.SetRank(record.Rank, weapon.PatternFor(record.Rarity).MaxRank);
        if (weapon.WeaponData.HasAmmo)
            ammonCount.Text = $"{WeaponDataDisplayer.GetAmmoValue(weapon, record.Rarity)}";
    }

    private void ChangeAmmoCount(int itemId) => UpdateViewItem();

    private void CallItemRenderOnSkinChange(int weaponId, int skinId)
    {
        if (Record?.Id == weaponId && renderTexture is not null)
            inventoryView?.RenderItemIconCall?.Invoke(weaponId, renderTexture);
    }
}
