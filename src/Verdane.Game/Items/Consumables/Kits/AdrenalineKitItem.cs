namespace Verdane.Game.Items;

/// <summary>Raises the player's damage for a while.</summary>
public sealed class AdrenalineKitItem : ConsumableItem
{
    public override ConsumableType ItemConsumableType => ConsumableType.AdrenalineKit;

    public override bool Use(SceneObject target, ItemEffectsData? effects) => StartBonus(BonusType.Damage, boostStrength);
}
