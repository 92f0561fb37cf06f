namespace Verdane.Game.Player;

/// <summary>The base of the skills' effects.</summary>
public abstract class SkillEffect : Component, IPlayerSkillEffectController
{
    internal PlayerSkillEffectType playerSkillEffectType;

    public PlayerSkillEffectType PlayerSkillEffectType => playerSkillEffectType;

    public abstract void ApplyEffect(int tier);

    public virtual float GetValue(int tier) => tier;

    /// <summary>Reads a list whose first entry is for tier 1.</summary>
    protected static T OfTier<T>(IReadOnlyList<T> perTier, int tier, T unlearnt) => tier >= 1 ? perTier[tier - 1] : unlearnt;
}
