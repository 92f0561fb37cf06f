/*
 * Binds the shared storage logic to the current character's stash and reports unlimited room, so a
 * move into it is bounded by the requested amount and the record's own.
 */
namespace Verdane.Game.Items;

/// <summary>The character's own stash, which is never full.</summary>
public sealed class StashStorageItemsController : SavedStorage, IItemsSetter
{
    protected override List<ItemSaveData> Records => PlayerSaveController.CurrentPlayerSave.PlayerStash.usableItems;

    public StorageCapacity GetFreeCapacity(int itemsThatDontTakeSpaceMaxCount, ItemSaveData itemToMove, int itemsToRemoveCount) =>
        new(StorageCapacity.Unlimited, StorageCapacity.Unlimited, itemsThatDontTakeSpaceMaxCount, StorageCapacity.Unlimited);

    public void OnStorageFull()
    {
    }
}
