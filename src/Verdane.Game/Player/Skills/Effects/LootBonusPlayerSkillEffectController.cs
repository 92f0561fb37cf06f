namespace Verdane.Game.Player;

/// <summary>Keeps the extra loot of the current tier, and of no other, in force.</summary>
public sealed class LootBonusPlayerSkillEffectController : SkillEffect
{
    internal List<ILootBonusController> lootBonusControllersPerTier = [];

    public override void ApplyEffect(int tier)
    {
        var inForce = BonusLootProvider.Instance.lootBonusControllers;
        inForce.RemoveAll(lootBonusControllersPerTier.Contains);
        if (tier >= 1)
            inForce.Add(lootBonusControllersPerTier[tier - 1]);
    }

    public override float GetValue(int tier) => tier >= 1 ? lootBonusControllersPerTier[tier - 1].GetValue() : 0;
}
