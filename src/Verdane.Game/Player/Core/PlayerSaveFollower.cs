/*
 * Start subscribes to the static events of PlayerSaveController and, through Follow, to those of
 * the current character's own save; Stop takes both sets away again. When the character is
 * replaced, Follow moves the second set to the new save and the health values are read anew. Slot
 * changes go the other way round: the inventory gets its instance first, then SlotChanged tells
 * the listeners.
 */
namespace Verdane.Game.Player;

/// <summary>Keeps the local player's health and items in step with the character's save.</summary>
internal sealed class PlayerSaveFollower(PlayerController player)
{
    /// <summary>
    /// The save that holds our handlers. It is remembered because CurrentPlayerSave may already be
    /// another one when they have to come off.
    /// </summary>
    private PlayerCharacterSave? followedSave;

    public event Action<int, int, int>? SlotChanged;

    private PlayerHealth Health => player.Health;

    private InventoryController Inventory => player.Inventory;

    public void Start()
    {
        Follow(PlayerSaveController.CurrentPlayerSave);
        PlayerSaveController.PlayerCharacterChanged += OnCharacterReplaced;
        PlayerSaveController.ChangedEquipmentSlot += OnItemInSlotChanged;
        PlayerSaveController.OnRemovedUsableItem += WeaponUnequipToLocalPlayer;
        PlayerSaveController.OnTrainingLevelIncrease += Health.UpdateMaxHpAfterTraining;
    }

    public void Stop()
    {
        Follow(null);
        PlayerSaveController.PlayerCharacterChanged -= OnCharacterReplaced;
        PlayerSaveController.ChangedEquipmentSlot -= OnItemInSlotChanged;
        PlayerSaveController.OnRemovedUsableItem -= WeaponUnequipToLocalPlayer;
        PlayerSaveController.OnTrainingLevelIncrease -= Health.UpdateMaxHpAfterTraining;
    }

    private void Follow(PlayerCharacterSave? save)
    {
        // The old save is released before the new one is hooked, so following the same save twice
        // still leaves one subscription of each kind.
        if (followedSave is not null)
        {
            followedSave.OnLevelUpEvent -= OnLevelUp;
            followedSave.OnWeaponBuyAmmoEvent -= Inventory.UpdateItemFromSave;
            followedSave.Skills.OnMaxHpPointsChanged -= Health.UpdateFromSaveMaxHp;
            followedSave.Skills.OnHpRegenPointsChanged -= Health.UpdateFromSaveHpRegen;
        }

        followedSave = save;
        if (save is null)
            return;
        save.OnLevelUpEvent += OnLevelUp;
        save.OnWeaponBuyAmmoEvent += Inventory.UpdateItemFromSave;
        save.Skills.OnMaxHpPointsChanged += Health.UpdateFromSaveMaxHp;
        save.Skills.OnHpRegenPointsChanged += Health.UpdateFromSaveHpRegen;
    }

    /// <summary>A death in PVP replaces the character while the player lives on.</summary>
    private void OnCharacterReplaced()
    {
        if (!PlayerSaveController.HasPlayerCharacterLoaded || !player.IsSpawned)
            return;
        Follow(PlayerSaveController.CurrentPlayerSave);
        player.PlayerNeedsController.SetNeedsAfterDeath();
        Health.UpdateFromSaveMaxHp();
        Health.UpdateFromSaveHpRegen();
    }

    private void OnItemInSlotChanged(int slotNr, int itemPointer, int previousPointer)
    {
        // A negative pointer brings nothing to carry but is still announced. Carry comes before
        // SlotChanged so that listeners can find the instance in the inventory.
        if (itemPointer >= 0 && PlayerSaveController.GetItemByPointer(itemPointer) is { } item)
            Inventory.Carry(item);
        SlotChanged?.Invoke(slotNr, itemPointer, previousPointer);
    }

    private void WeaponUnequipToLocalPlayer(ItemSaveData item)
    {
        // An item that still sits in some equipment slot stays in the hand.
        if (PlayerSaveController.IsItemInEquipmentSlot(item.Pointer))
            return;
        // The dominant hand goes back to the default slot's weapon, while the other hand is just
        // emptied.
        if (Inventory.IsItemEquipped(true, item.Id))
            Inventory.SwapItemToDefaultType();
        else if (Inventory.IsItemEquipped(false, item.Id))
            Inventory.UnequipItem(false, false);
    }

    private void OnLevelUp()
    {
        player.playerIdentity.RunEffectRPCCall(EffectTag.LevelUp);
        Health.Heal();
    }
}
