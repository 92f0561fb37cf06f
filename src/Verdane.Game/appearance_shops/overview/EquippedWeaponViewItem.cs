/*
 * Redraws a weapon tile from the item and record that its base class supplies, and again when
 * rounds are bought. UpdateViewItem toggles the parts that make sense for a weapon, leaves name
 * and background to Show, and fills in level, rank and rounds if there is a record. While enabled,
 * the tile listens to the player's save; a change of skin takes another path and asks the owner to
 * render the picture again.
 */
namespace Verdane.Game.AppearanceShops;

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

    /// <summary>
    /// Kept so that OnDisable unsubscribes from the object that OnEnable subscribed to, even if
    /// CurrentPlayerSave returns another by then.
    /// </summary>
    private PlayerCharacterSave? followedSave;

    protected override WeaponTypes? CategoryWhenEmpty => itemCategory;

    public bool CanBeEquipped() => !IsLocked;

    public bool HasCategoryPurchaseableItem() => listOfItems.GetItemsByAdditionalType(itemCategory).Exists(weapon => weapon.IsBuyable);

    /// <summary>
    /// Narrower than HasCategoryPurchaseableItem: if the player has both of two buyable weapons,
    /// that one is true and this one false.
    /// </summary>
    public bool HaveItemToPurchaseInCategory() =>
        listOfItems.GetItemsByAdditionalType(itemCategory).Exists(weapon => weapon.IsBuyable
            && !PlayerSaveController.HasUsableItem(weapon.itemId));

    protected override void OnEnable()
    {
        base.OnEnable();
        followedSave = PlayerSaveController.CurrentPlayerSave;
        followedSave.OnWeaponBuyAmmoEvent += ChangeAmmoCount;
        followedSave.OnWeaponSkinEquip += CallItemRenderOnSkinChange;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        followedSave?.OnWeaponBuyAmmoEvent -= ChangeAmmoCount;
        followedSave?.OnWeaponSkinEquip -= CallItemRenderOnSkinChange;
    }

    protected override void UpdateViewItem()
    {
        var item = ShownItem;

        // The wheel lets any item into any slot.
        var weapon = item is { itemType: ItemType.Weapon } ? item : null;
        itemRender.Object.SetActive(item is not null);
        itemRender.Sprite = item?.GetImage();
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

    /// <summary>
    /// The id is ignored, as it need not be the weapon's: GiveRounds passes ammo.itemId when a
    /// weapon has custom rounds.
    /// </summary>
    private void ChangeAmmoCount(int itemId) => UpdateViewItem();

    private void CallItemRenderOnSkinChange(int weaponId, int skinId)
    {
        // A null Record equals no weapon id, so a tile without one asks for nothing.
        if (Record?.Id == weaponId && renderTexture is not null)
            Owner?.RenderItemIconCall?.Invoke(weaponId, renderTexture);
    }
}
