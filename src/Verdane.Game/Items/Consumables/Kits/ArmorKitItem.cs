namespace Verdane.Game.Items;

/// <summary>Takes a share off the damage that the player receives, for a while.</summary>
public sealed class ArmorKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.ArmorKit;

    public override bool Use(SceneObject target, ItemEffectsData? effects) => StartBonus(BonusType.DamageReduction, boostStrength);
}
