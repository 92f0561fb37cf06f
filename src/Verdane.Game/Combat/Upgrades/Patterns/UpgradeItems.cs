namespace Verdane.Game.Combat;

/// <summary>What one upgrade consumes.</summary>
public sealed class UpgradeItems
{
    internal List<AmountToAsset<Item>> requiredItems = [];
}
