/*
 * Holds one item per hand and passes the events of those items on as its own, so listeners need
 * not follow each change of item. A derived class puts items in with SetHand and AttachEvents and
 * takes them out with SetHand and DetachEvents, or LetGo for both. The use trigger is apart from
 * this: the DominantHandItem setter moves it along by itself.
 */
namespace Verdane.Game.Player;

/// <summary>Two hands: what each holds, the using of it, and the events of what it does.</summary>
public abstract class PlayerHands : NetComponent
{
    public event Action<ItemBehavior>? OnItemStateUpdate;

    public event Action<float>? ReloadSpeedChange;

    public event Action<ItemBehavior>? OnUseItem;

    /// <summary>The held firearm reloads.</summary>
    public event Action? onItemSecialEvent;

    public event Action? OnWeaponHit;

    public event Action? OnWeaponUseTrigger;

    /// <summary>Only <see cref="UseItem"/> raises it, so not the weapons of the front-ends.</summary>
    public event Action<bool>? OnUseInputChanged;

    /// <summary>
    /// The old item loses the trigger handler before the new one gets it, so setting the same item
    /// again leaves one handler. Only this hand's item raises OnWeaponUseTrigger.
    /// </summary>
    public ItemBehavior? DominantHandItem
    {
        get;
        set
        {
            field?.onUse.Remove(RaiseUseTrigger);
            field = value;
            value?.onUse.Add(RaiseUseTrigger);
        }
    }

    public ItemBehavior? OffHandItem { get; set; }

    /// <summary>
    /// One flag for both hands: UseItem with true for one and then for the other raises
    /// OnUseInputChanged once.
    /// </summary>
    public bool IsUseInput { get; private set; }

    public void UseItem(Vector3 at, bool use, bool inDominantHand)
    {
        if (use != IsUseInput)
        {
            IsUseInput = use;
            OnUseInputChanged?.Invoke(use);
        }

        // The item hears of every call, also when the flag did not change, and after the listeners
        // have.
        ItemIn(inDominantHand)?.Use(at, use);
    }

    public void StartOnUseEvents(Vector3 usedAtPoint) => DominantHandItem?.RunUseEvents(usedAtPoint);

    public void StartOnItemSpecialEvent() => (DominantHandItem as FirearmBehavior)?.onReload.Raise();

    public ItemBehavior? ItemIn(bool dominantHand) => dominantHand ? DominantHandItem : OffHandItem;

    public abstract void TryUnequipItem(ItemBehavior? item, bool shouldBeVisable);

    /// <summary>
    /// Only empties the hand and detaches the events. The item is not reset, deactivated or
    /// announced as unequipped, so it can go straight into the other hand.
    /// </summary>
    protected ItemBehavior? LetGo(bool dominantHand)
    {
        var item = ItemIn(dominantHand);
        SetHand(dominantHand, null);
        if (item is not null)
            DetachEvents(item);
        return item;
    }

    protected void SetHand(bool dominantHand, ItemBehavior? item)
    {
        // Emptying a hand leaves this flag on the old item as it was.
        item?.inDominantHand = dominantHand;
        if (dominantHand)
            DominantHandItem = item;
        else
            OffHandItem = item;
    }

    protected void AttachEvents(ItemBehavior item)
    {
        // Detaching first makes repeated calls harmless: an item equipped or shown again still
        // reports each event once.
        DetachEvents(item);
        item.ItemActionChange += ItemStateChange;
        item.OnUseEvent += RaiseUse;
        (item as WeaponBehavior)?.OnHitDamagable += RaiseWeaponHit;
        (item as FirearmBehavior)?.onReload.Add(RaiseReload);
    }

    protected void DetachEvents(ItemBehavior item)
    {
        item.ItemActionChange -= ItemStateChange;
        item.OnUseEvent -= RaiseUse;
        (item as WeaponBehavior)?.OnHitDamagable -= RaiseWeaponHit;
        (item as FirearmBehavior)?.onReload.Remove(RaiseReload);
    }

    private void ItemStateChange(ItemBehavior item)
    {
        // An item that can no longer be used leaves its hand first, so OnItemStateUpdate listeners
        // may get an item that is no longer held.
        if (item.ActionType == ItemAction.CantUse)
            TryUnequipItem(item, false);
        if (item is FirearmBehavior firearm)
            ReloadSpeedChange?.Invoke(firearm.ReloadTime);
        OnItemStateUpdate?.Invoke(item);
    }

    private void RaiseUse(ItemBehavior item) => OnUseItem?.Invoke(item);

    private void RaiseUseTrigger() => OnWeaponUseTrigger?.Invoke();

    private void RaiseWeaponHit() => OnWeaponHit?.Invoke();

    private void RaiseReload() => onItemSecialEvent?.Invoke();
}
