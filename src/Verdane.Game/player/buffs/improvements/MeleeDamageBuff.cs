namespace Verdane.Game.Player;

/// <summary>Strengthens whatever melee weapon the player holds.</summary>
public sealed class MeleeDamageBuff : IImprovementBuffLogic
{
    private InventoryController? inventory;
    private float total;

    public BuffType Type => BuffType.MeleeDamagePercent;

    public DisplayValueType DisplayValueType => DisplayValueType.Percent;

    public void Apply(float value, SceneObject target) => Change(value, target);

    public void Remove(float value, SceneObject target) => Change(-value, target);

    private void Change(float value, SceneObject target)
    {
        // The effect outlives the player, so it starts over with each new one.
        if (target.GetInChildren<InventoryController>() is { } hands && hands != inventory)
        {
            inventory?.OnItemChange -= ApplyEffect;
            inventory = hands;
            inventory.OnItemChange += ApplyEffect;
            total = 0;
        }
        total += value;
        ApplyEffect(inventory?.DominantHandItem);
    }

    // Set and not added: an item is announced again each time it is shown.
    private void ApplyEffect(ItemBehavior? item)
    {
        if (item is WeaponBehavior { AdditionalType: WeaponTypes.Melee } weapon)
            weapon.DamageController.buffMulitiplier = total;
    }
}
