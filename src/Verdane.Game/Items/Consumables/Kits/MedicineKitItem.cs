namespace Verdane.Game.Items;

/// <summary>Heals a share of the maximum at once. It is not wasted on a healthy player.</summary>
public sealed class MedicineKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.MedicineKit;

    public override bool Use(SceneObject target, ItemEffectsData? effects)
    {
        if (target.Get<PlayerHealth>() is not { } health || health.Hp == health.MaxHp)
            return false;
        health.Change(boostStrength);
        return true;
    }
}
