namespace Verdane.Game.Items;

/// <summary>Raises the player's damage for a while.</summary>
public sealed class AdrenalineKitItem() : BonusKitItem(BonusType.Damage)
{
    public override ConsumableType ItemConsumableType => ConsumableType.AdrenalineKit;
}
