namespace Verdane.Game.Items;

/// <summary>A few slots that all the characters of a save slot share.</summary>
public sealed class PersistentStorageItemsController : SavedStorage, IItemsSetter
{
    public const int MaximumItemSlots = 5;
    public const int MaximumItemAmountInSlot = 5;
    public const int MaximumAmmoAmountInSlot = 100;

    public static event Action? OnStorageFullEvent;

    protected override List<ItemSaveData> Records => UserSaveManager.CurrentPlayerSaveSlot.PlayerPersistentStorage.usableItems;

    public int GetMaxItemSlots() => MaximumItemSlots;

    public int GetSlotsTaken() => Records.Count;

    /// <summary>A stack can be topped up even when every slot is taken; anything else needs a free one.</summary>
    public StorageCapacity GetFreeCapacity(int itemsThatDontTakeSpaceMaxCount, ItemSaveData itemToMove, int itemsToRemoveCount)
    {
        var freeSlots = Math.Max(0, MaximumItemSlots - Records.Count) - itemsToRemoveCount;
        var stack = FindStackFor(itemToMove);
        if (freeSlots <= 0 && stack is null)
            return default;

        var perSlot = listOfItems.GetItem(itemToMove.Id)?.Type == ItemType.Ammo ? MaximumAmmoAmountInSlot : MaximumItemAmountInSlot;
        return new StorageCapacity(
            freeSlots,
            StorageCapacity.Unlimited,
            itemsThatDontTakeSpaceMaxCount,
            Math.Max(0, perSlot - (stack?.Amount ?? 0)));
    }

    public void OnStorageFull() => OnStorageFullEvent?.Invoke();
}
