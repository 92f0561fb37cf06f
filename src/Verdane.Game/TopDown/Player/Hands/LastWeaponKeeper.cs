namespace Verdane.Game.TopDown;

/// <summary>Has the local player arrive and respawn with the weapon last held, if its slot still holds one.</summary>
public sealed class LastWeaponKeeper : Component, IComponentAfterPlayerLoaded
{
    private const string SlotKey = "LastWeaponSlot";

    [Wired] internal InventoryController inventory;

    public void AfterPlayerLoaded()
    {
        StopListening();
        TakeUpWeapon();
        PlayerDeathController.OnPlayerDeath += PauseNoting;
        PlayerDeathController.OnPlayerRespawn += TakeUpWeapon;
    }

    protected override void OnDisable() => StopListening();

    private static void Note(ItemBehavior item)
    {
        if (item is { ItemType: ItemType.Weapon, AdditionalType: not WeaponTypes.Throwable, ItemSaveData: { } save })
            Preferences.SetInt(SlotKey, PlayerSaveController.GetEquipmentSlotNrOfItem(save.Pointer));
    }

    private void TakeUpWeapon()
    {
        inventory.OnItemChange -= Note;
        if (PlayerSaveController.GetItemFromEquipmentSlot(Preferences.GetInt(SlotKey)) is { } saved
            && inventory.GetItemByPointer(saved.Pointer) is { ItemType: ItemType.Weapon } weapon && !inventory.IsItemEquipped(weapon))
        {
            inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
            inventory.SwapItem(saved, !weapon.ShouldEquipToOtherHand);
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
    }
}
