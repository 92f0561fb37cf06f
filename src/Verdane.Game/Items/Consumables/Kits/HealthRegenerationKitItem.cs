namespace Verdane.Game.Items;

/// <summary>Speeds up the player's regeneration for a while.</summary>
public sealed class HealthRegenerationKitItem() : BonusKitItem(BonusType.HealthRegeneration)
{
    public override ConsumableType ItemConsumableType => ConsumableType.HealthRegenKit;
}
