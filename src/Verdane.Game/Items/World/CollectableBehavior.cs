namespace Verdane.Game.Items;

/// <summary>An item that can be collected into the backpack, held, and dropped again.</summary>
public class CollectableBehavior : GrabbableBehavior, ICollectable, IDroppableItem, ISafeGuardInteractable
{
    [Wired] internal ItemDestroyer destroyer;
    internal AudioEmiter? stashSound;

    private bool isInEquipmentSlot;

    public event Action? OnDrop;

    public event Action? OnEquip;

    public event Action? OnUnequip;

    /// <summary>Asked before a collect; false leaves the item where it is.</summary>
    public Func<bool>? OnCollect { get; set; }

    public bool WasCollected { get; private set; }

    /// <summary>Whether it is collected whatever else its player carries, as it would be lost otherwise.</summary>
    public bool FitsFullBackpack { get; private set; }

    /// <summary>An item that the room shares is collected only once its container has granted it to this player.</summary>
    public void Collect()
    {
        if (IsManagedByContainer && GetInParents<NetworkItemPickup>() is { IsSpawned: true } pickup)
            pickup.Request();
        else
            TryCollect();
    }

    /// <summary>Collects what would be lost otherwise, also into a full backpack.</summary>
    public void Keep()
    {
        FitsFullBackpack = true;
        Collect();
    }

    public bool TryCollect()
    {
        if (WasCollected || (isInEquipmentSlot && inDominantHand))
            return false;

        if (!IsEquipped && !ItemWornOut && OnCollect?.Invoke() == false)
            return false;

        WasCollected = true;
        stashSound?.Play();
        destroyer.DestroyItem();
        ActionType = ItemAction.CantUse;
        return true;
    }

    public bool CanBeDropped() => !WasCollected && !IsBeingHidden;

    public void OnItemDrop(bool fromInventory, int droppedAmount)
    {
        if (fromInventory)
        {
            var backpack = BackpackController.Instance;
            backpack.RemoveAcrossRecords(ItemData, droppedAmount);
            if (!backpack.HasItem(ItemId))
                PlayerIdentity.LocalPlayerInstance?.Inventory.UnequipItem(ItemData);
            isInEquipmentSlot = false;
        }

        ActionType = ItemAction.CantUse;
        OnDrop?.Invoke();
    }

    public override void Equip()
    {
        EquipForNonLocalPlayer();
        isInEquipmentSlot = HasItemSaveData && PlayerSaveController.IsItemInEquipmentSlot(ItemSaveData!.Pointer);
        OnEquip?.Invoke();
    }

    public void EquipForNonLocalPlayer()
    {
        base.Equip();
        var hold = ItemData.Has(ItemAttribute.Droppable) ? HandHoldType.StickUntilRegrab : HandHoldType.StayInHand;
        Get<IItemGrabbableProperties>()?.SetItemHold(Object, hold);
    }

    public override void Unequip()
    {
        base.Unequip();
        OnUnequip?.Invoke();
    }

    public void HandleSafeGuardCollision(Collider other) => destroyer.DestroyItem();

    protected override void OnResetItem()
    {
        if (isInEquipmentSlot && !IsEquipped)
            destroyer.DestroyItem();
        isInEquipmentSlot = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        WasCollected = FitsFullBackpack = false;
    }
}
