namespace Verdane.Game.Player;

/// <summary>Multiplies the ammunition that can be carried.</summary>
public sealed class AmmoCapacitySkillEffectController : SkillEffect
{
    /// <summary>Starts with tier 0.</summary>
    internal List<float> magazinesAmountMultiplier = [];

    internal BonusType bonusType = BonusType.AmmoCapacity;

    public override void ApplyEffect(int tier) => SkillsBonusesController.Instance.SetBonus(bonusType, GetValue(tier));

    public override float GetValue(int tier) => magazinesAmountMultiplier[tier];
}
