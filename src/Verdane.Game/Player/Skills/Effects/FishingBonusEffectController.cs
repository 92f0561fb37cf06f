/*
 * Sets the spawn chances from entry tier - 1 of the list, so tier 1 reads entry 0, and puts the
 * default chances back at tier 0.
 */
namespace Verdane.Game.Player;

/// <summary>Replaces the table of what bites.</summary>
public sealed class FishingBonusEffectController : SkillEffect
{
    internal List<ValuesPerTier> valuesPerTier = [];

    public override void ApplyEffect(int tier)
    {
        if (tier >= 1)
            FishingSpawnChanceController.Instance.SetSpawnChance(valuesPerTier[tier - 1].LootCatchValues);
        else
            FishingSpawnChanceController.Instance.SetDefaultSpawnChance();
    }

    public sealed record ValuesPerTier(List<FishingChance> LootCatchValues);
}
