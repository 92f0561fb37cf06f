namespace Verdane.Game.Items;

/// <summary>Takes a share off the damage that the player receives, for a while.</summary>
public sealed class ArmorKitItem() : BonusKitItem(BonusType.DamageReduction)
{
    public override ConsumableType ItemConsumableType => ConsumableType.ArmorKit;
}
