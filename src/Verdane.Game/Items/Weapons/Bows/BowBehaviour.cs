/*
 * Gives access to the bow's draw settings and reports how many arrows are left. The count is not
 * stored: it is read from the backpack, whose add and remove events make the bow raise
 * OnAmmoChangedEvent. StartUse and StopUse only switch the action state, and leave drawing and
 * loosing to the caller.
 */
namespace Verdane.Game.Items;

/// <summary>A held bow. It has no magazine: its arrows are those of the backpack, and the front-end draws and looses them.</summary>
public sealed class BowBehaviour : WeaponBehavior
{
    [Wired] internal Transform nock;
    internal float fullPullTime = 1.5f;
    internal float minPullForce;

    /// <summary>From no draw to a full draw, like <see cref="arrowRange"/>.</summary>
    internal MinMax<float> arrowSpeed;

    internal MinMax<float> arrowRange;
    internal float targetDetectionRange;

    public event Action? OnReset;

    public event Action<float>? OnAmmoChangedEvent;

    public Transform Nock => nock;

    public float FullPullTime => fullPullTime;

    public float MinPullForce => minPullForce;

    public MinMax<float> ArrowSpeed => arrowSpeed;

    public MinMax<float> ArrowRange => arrowRange;

    public float TargetDetectionRange => targetDetectionRange;

    /// <summary>
    /// A weapon without custom ammo counts as having none.
    /// </summary>
    public float AmmoCount => WeaponStats.CustomAmmo is { } arrow ? BackpackController.Instance.GetAmountOfItem(arrow.Id) : 0;

    public override DamageType DamageType => DamageType.Arrow;

    public void StartUse() => ActionType = ItemAction.Use;

    public void StopUse() => ActionType = ItemAction.Idle;

    protected override void OnResetItem() => OnReset?.Invoke();

    protected override void OnEnable()
    {
        base.OnEnable();
        // Subscribed only while enabled, and skipped when there is no current backpack. Each
        // handler added here needs its counterpart in OnDisable, or a bow put away would go on
        // reporting.
        BackpackController.Current?.OnItemAdd += OnItemAdded;
        BackpackController.Current?.OnItemRemove += OnItemRemoved;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackpackController.Current?.OnItemAdd -= OnItemAdded;
        BackpackController.Current?.OnItemRemove -= OnItemRemoved;
    }

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers) => OnAmmoChange(item);

    private void OnItemRemoved((ItemSaveData itemSave, Item itemData) owned, int amount) => OnAmmoChange(owned.itemData);

    private void OnAmmoChange(Item item)
    {
        // Other items are ignored. The new total is read from the backpack, so the amount that the
        // event carries is not needed.
        if (item.Id == WeaponStats.CustomAmmo?.Id)
            OnAmmoChangedEvent?.Invoke(AmmoCount);
    }
}
