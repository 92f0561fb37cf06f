namespace Verdane.Game.Items;

/// <summary>Heals a share of the maximum at once. It is not wasted on a healthy player.</summary>
public sealed class MedicineKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.MedicineKit;

    public override bool IsOfUse(SceneObject consumer) => consumer.Get<PlayerHealth>() is { } health && health.Hp != health.MaxHp;

    public override void Apply(SceneObject consumer) => consumer.Get<PlayerHealth>()?.Change(boostStrength);
}
