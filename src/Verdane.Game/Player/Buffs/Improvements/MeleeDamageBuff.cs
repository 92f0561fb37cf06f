namespace Verdane.Game.Player;

/// <summary>Strengthens whatever melee weapon the player holds.</summary>
public sealed class MeleeDamageBuff : IImprovementBuffLogic
{
    private InventoryController? inventory;
    private float total;

    public BuffType Type => BuffType.MeleeDamagePercent;

    public DisplayValueType DisplayValueType => DisplayValueType.Percent;

    public void Apply(float value, SceneObject target)
    {
        Follow(target);
        total += value;
        ApplyEffect(inventory?.DominantHandItem);
    }

    public void Remove(float value, SceneObject target)
    {
        Follow(target);
        RemoveEffect(value);
    }

    // The effect outlives the player, so it starts over with each new one.
    private void Follow(SceneObject target)
    {
        if (target.GetInChildren<InventoryController>() is not { } hands || hands == inventory)
            return;

        inventory?.OnItemChange -= ApplyEffect;
        inventory = hands;
        inventory.OnItemChange += ApplyEffect;
        total = 0;
    }

    private void RemoveEffect(float value)
    {
        total -= value;
        ApplyEffect(inventory?.DominantHandItem);
    }

    // Set and not added: an item is announced again each time it is shown.
    private void ApplyEffect(ItemBehavior? item)
    {
        if (item is WeaponBehavior { AdditionalType: WeaponTypes.Melee } weapon)
            weapon.DamageController.buffMulitiplier = total;
    }
}
