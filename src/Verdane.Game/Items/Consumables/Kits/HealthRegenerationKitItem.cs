namespace Verdane.Game.Items;

/// <summary>Speeds up the player's regeneration for a while.</summary>
public sealed class HealthRegenerationKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.HealthRegenKit;

    public override bool Use(SceneObject target, ItemEffectsData? effects) => StartBonus(BonusType.HealthRegeneration, boostStrength);
}
