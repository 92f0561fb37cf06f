/*
 * Remembers the slot of the last weapon in the preferences and in the inventory's default slot,
 * and equips from it again later. AfterPlayerLoaded subscribes to death, respawn and slot changes,
 * and TakeUpWeapon attaches Note once it has finished. A death detaches Note until the respawn
 * runs TakeUpWeapon again.
 */
namespace Verdane.Game.TopDown;

/// <summary>
/// Gives the local player the weapon last held, if its slot still holds one: on arrival, after a death, and after the last grenade or bandage.
/// </summary>
public sealed class LastWeaponKeeper : Component, IComponentAfterPlayerLoaded
{
    private const string SlotKey = "LastWeaponSlot";
    private const int FirstSlot = 0;

    [Wired] internal InventoryController inventory;

    public void AfterPlayerLoaded()
    {
        // Clears earlier subscriptions first, so that a repeated call does not leave any handler
        // attached twice.
        StopListening();
        TakeUpWeapon();
        PlayerDeathController.OnPlayerDeath += PauseNoting;
        PlayerDeathController.OnPlayerRespawn += TakeUpWeapon;
        PlayerSaveController.ChangedEquipmentSlot += ForgetEmptied;
    }

    protected override void OnDisable() => StopListening();

    private void Note(ItemBehavior item)
    {
        if (item is not { ItemType: ItemType.Weapon, AdditionalType: not WeaponTypes.Throwable, ItemSaveData: { } save })
            return;
        // A negative slot number is raised to 0 before it is stored.
        inventory.defaultEquipmentSlot = Math.Max(PlayerSaveController.GetEquipmentSlotNrOfItem(save.Pointer), FirstSlot);
        Preferences.SetInt(SlotKey, inventory.defaultEquipmentSlot);
    }

    private void ForgetEmptied(int slot, int pointer, int previousPointer)
    {
        // A negative pointer means the slot was emptied. Only the inventory's default goes back to
        // 0; the stored preference stays.
        if (slot == inventory.defaultEquipmentSlot && pointer < 0)
            inventory.defaultEquipmentSlot = FirstSlot;
    }

    private void TakeUpWeapon()
    {
        // Detached during the swap, so that this method's own equipping is not noted as a choice.
        inventory.OnItemChange -= Note;
        var slot = Preferences.GetInt(SlotKey);
        if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is { } saved
            && inventory.GetItemByPointer(saved.Pointer) is { ItemType: ItemType.Weapon } weapon)
        {
            inventory.defaultEquipmentSlot = slot;
            if (!inventory.IsItemEquipped(weapon))
            {
                inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
                inventory.SwapItem(saved, !weapon.ShouldEquipToOtherHand);
            }
        }

        inventory.OnItemChange += Note;
    }

    /// <summary>What a respawn puts in the hand was not the player's choice.</summary>
    private void PauseNoting(DamageInfo cause) => inventory.OnItemChange -= Note;

    private void StopListening()
    {
        inventory.OnItemChange -= Note;
        PlayerDeathController.OnPlayerDeath -= PauseNoting;
        PlayerDeathController.OnPlayerRespawn -= TakeUpWeapon;
        PlayerSaveController.ChangedEquipmentSlot -= ForgetEmptied;
    }
}
