/*
 * Writes the tier's value into the shared bonuses under one bonus type; at tier 0 it writes 0,
 * which replaces an earlier value.
 */
namespace Verdane.Game.Player;

/// <summary>Sets one of the skill bonus values.</summary>
public sealed class PlayerBonusSkillEffectController : SkillEffect
{
    internal float[] valuesPerTier = [];
    internal BonusType bonusType;

    public override void ApplyEffect(int tier) => SkillsBonusesController.Instance.SetBonus(bonusType, GetValue(tier));

    public override float GetValue(int tier) => OfTier(valuesPerTier, tier, 0);
}
