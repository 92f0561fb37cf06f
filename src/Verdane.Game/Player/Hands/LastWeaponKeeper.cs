namespace Verdane.Game.Player;

/// <summary>
/// Gives the local player the weapon last held, if its slot still holds one: on arrival, after a death, and after the last grenade or bandage.
/// </summary>
public sealed class LastWeaponKeeper : Component, IPlayerComponentSetupable, IComponentAfterPlayerLoaded
{
    private const int FirstSlot = 0;

    [Wired] internal InventoryController inventory;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    /// <summary>Has the first thing that the hand is given be the right one already. A headset's hand is slow to change it.</summary>
    public void AutorityChange(bool hasAutority)
    {
        if (hasAutority)
            inventory.defaultEquipmentSlot = Character.LastWeaponSlot is var slot && HasWeapon(slot) ? slot : FirstSlot;
    }

    public void AfterPlayerLoaded()
    {
        StopListening();
        TakeUpWeapon();
        PlayerDeathController.OnPlayerDeath += PauseNoting;
        PlayerDeathController.OnPlayerRespawn += TakeUpWeapon;
        PlayerSaveController.ChangedEquipmentSlot += FollowSlot;
    }

    protected override void OnDisable() => StopListening();

    private static bool HasWeapon(int slot) => PlayerSaveController.GetItemFromEquipmentSlot(slot) is { Id: var id }
        && ItemPrefabsCollection.Instance.GetItemData(id) is { Type: ItemType.Weapon };

    private void Note(ItemBehavior item)
    {
        if (item is not { ItemType: ItemType.Weapon, AdditionalType: not WeaponTypes.Throwable, ItemSaveData: { } save })
            return;
        inventory.defaultEquipmentSlot = Math.Max(PlayerSaveController.GetEquipmentSlotNrOfItem(save.Pointer), FirstSlot);
        Character.LastWeaponSlot = inventory.defaultEquipmentSlot;
    }

    /// <summary>What is in hand can be given another slot meanwhile.</summary>
    private void FollowSlot(int slot, int pointer, int previousPointer)
    {
        if (pointer >= 0 && inventory.IsItemEquipped(pointer))
            Note(inventory.GetItemByPointer(pointer)!);
        else if (slot == inventory.defaultEquipmentSlot && pointer < 0)
            inventory.defaultEquipmentSlot = FirstSlot;
    }

    private void TakeUpWeapon()
    {
        inventory.OnItemChange -= Note;
        var slot = Character.LastWeaponSlot;
        if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is { } saved
            && inventory.GetItemByPointer(saved.Pointer) is { ItemType: ItemType.Weapon } weapon)
        {
            inventory.defaultEquipmentSlot = slot;
            if (!inventory.IsItemEquipped(weapon))
                inventory.SwapItemToDefaultType();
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
        PlayerSaveController.ChangedEquipmentSlot -= FollowSlot;
    }
}
