namespace Verdane.Game.Items;

/// <summary>Makes the player faster for a while.</summary>
public sealed class MovementKitItem() : BonusKitItem(BonusType.Movement)
{
    public override ConsumableType ItemConsumableType => ConsumableType.MovementKit;
}
