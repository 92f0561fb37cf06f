namespace Verdane.Game.Items;

/// <summary>What a weapon's rank and level are worth.</summary>
public struct WeaponUpgradeData(float damageUpgrade, int accuracyUpgrade = 0)
{
    /// <summary>The whole damage multiplier.</summary>
    public float damageUpgrade = damageUpgrade;

    public int accuracyUpgrade = accuracyUpgrade;
}
