namespace Verdane.Game.Combat;

/// <summary>What a weapon's upgrades consume, for each rank it may be at.</summary>
public sealed class WeaponUpgradeRequiredItems : DataAsset
{
    internal List<UpgradeItems> itemsRequiredToUpgrade = [];

    public List<AmountToAsset<Item>>? GetRequiredItemsToUpgrade(int rank) => itemsRequiredToUpgrade.ElementAtOrDefault(rank)?.requiredItems;
}
