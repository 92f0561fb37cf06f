namespace Verdane.Game.Items;

/// <summary>Makes the player faster for a while.</summary>
public sealed class MovementKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.MovementKit;

    public override bool Use(SceneObject target, ItemEffectsData? effects) => StartBonus(BonusType.Movement, boostStrength);
}
