namespace Verdane.Game.TopDown;

/// <summary>
/// While the gun in hand has no rounds left, or somebody comes at a player who holds no weapon, shows one that can be used, on the control
/// that changes weapons.
/// </summary>
public sealed class ReadyWeaponHint : HeldItemFollower
{
    [Wired] internal Image icon;

    /// <summary>Makes room for the weapon's picture.</summary>
    internal Image? usualIcon;

    /// <summary>Takes the weapon in hand, on a screen that is touched.</summary>
    internal Button? button;

    /// <summary>The first of the equipment slots, which hold weapons.</summary>
    internal int weaponSlots;

    private ItemBehavior? held;
    private WeaponBehavior? ready;
    private bool wasNeeded;

    private bool IsNeeded => held is FirearmBehavior gun
        ? IsDry(gun)
        : held is not { ItemType: ItemType.Weapon or ItemType.Ammo } && CloseQuarters.IsThreatened;

    public void TakeInHand()
    {
        if (ready is not { ItemSaveData: { } saved } weapon || PlayerIdentity.LocalPlayerInstance?.Inventory is not { } inventory)
            return;

        // A bow leaves no hand for food.
        inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
        inventory.UnequipItem(inDominantHand: false, shouldBeVisable: false);
        inventory.SwapItem(saved, !weapon.ShouldEquipToOtherHand);
    }

    protected override void OnItemChange(ItemBehavior? item)
    {
        held = item;
        Refresh();
    }

    /// <summary>Rounds and enemies also come and go while the same thing stays in hand.</summary>
    protected override void OnFrame()
    {
        if (wasNeeded != IsNeeded)
            Refresh();
    }

    private static bool IsDry(FirearmBehavior gun) => gun.BulletsInMag < 1 && gun.IsOutOfAmmo();

    private void Refresh()
    {
        wasNeeded = IsNeeded;
        ready = wasNeeded ? FindReady() : null;
        icon.Sprite = ready?.ItemData.GetIcon();
        button?.Enabled = ready is not null;
        usualIcon?.Object.SetActive(ready is null);
    }

    /// <summary>
    /// Another weapon in a slot that can be used at once: a loaded gun if there is one, preferably the last in hand, or else whatever hits.
    /// </summary>
    private WeaponBehavior? FindReady()
    {
        var inventory = PlayerIdentity.LocalPlayerInstance!.Inventory;
        return Enumerable.Range(0, weaponSlots).OrderByDescending(slot => slot == inventory.defaultEquipmentSlot)
            .Select(slot => inventory.GetItemByPointer(PlayerSaveController.GetPointerFromEquipmentSlot(slot)))
            .OfType<WeaponBehavior>()
            .Where(weapon => weapon is FirearmBehavior other ? !IsDry(other) : weapon.ItemUsageCount > 0)
            .MaxBy(weapon => weapon is FirearmBehavior);
    }
}
