namespace Verdane.Game.Player;

/// <summary>Scales the distance from which enemies notice the player.</summary>
public sealed class StealthBonusSkillEffectController : SkillEffect
{
    internal float[] valuesPerTier = [];

    public override void ApplyEffect(int tier) => PlayerCustomPropertiesController.GetLocalProperties().StealthBonus = GetValue(tier);

    public override float GetValue(int tier) => OfTier(valuesPerTier, tier, 1);
}
