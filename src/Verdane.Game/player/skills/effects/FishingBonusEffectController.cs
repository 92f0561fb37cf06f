/*
 * Sets the fishing spawn chances by skill tier, with the default table below tier 1.
 */
namespace Verdane.Game.Player;

/// <summary>Replaces the table of what bites.</summary>
public sealed class FishingBonusEffectController : SkillEffect
{
    internal List<List<FishingChance>> valuesPerTier = [];

    public override void ApplyEffect(int tier)
    {
        // Tiers start at 1, so tier 2 reads valuesPerTier[1].
        if (tier >= 1)
            FishingSpawnChanceController.Instance.SetSpawnChance(valuesPerTier[tier - 1]);
        else
            FishingSpawnChanceController.Instance.SetDefaultSpawnChance();
    }
}
