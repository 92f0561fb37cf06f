namespace Verdane.Game.Player;

/// <summary>Strengthens whatever melee weapon the player holds.</summary>
public sealed class MeleeDamageBuff : IImprovementBuffLogic
{
    /// <summary>The effect outlives the player, whose map must not stay in memory with it.</summary>
    private readonly WeakReference<InventoryController?> followed = new(null);

    private float total;

    public BuffType Type => BuffType.MeleeDamagePercent;

    public DisplayValueType DisplayValueType => DisplayValueType.Percent;

    public void Apply(float value, SceneObject target) => Change(value, target);

    public void Remove(float value, SceneObject target) => Change(-value, target);

    /// <summary>Starts over with each new player.</summary>
    private void Change(float value, SceneObject target)
    {
        var hands = target.GetInChildren<InventoryController>();
        followed.TryGetTarget(out var former);
        if (hands is not null && hands != former)
        {
            former?.OnItemChange -= ApplyEffect;
            followed.SetTarget(hands);
            hands.OnItemChange += ApplyEffect;
            total = 0;
        }

        total += value;
        ApplyEffect((hands ?? former)?.DominantHandItem);
    }

    // Set and not added: an item is announced again each time it is shown.
    private void ApplyEffect(ItemBehavior? item)
    {
        if (item is WeaponBehavior { AdditionalType: WeaponTypes.Melee } weapon)
            weapon.DamageController.buffMulitiplier = total;
    }
}
