/*
 * Switches one ability on at a tier above 0 and off again at tier 0.
 */
namespace Verdane.Game.Player;

/// <summary>Grants an ability.</summary>
public sealed class PlayerAbilitySkillEffectController : SkillEffect
{
    internal PlayerAbilityType abilityType;

    public override void ApplyEffect(int tier) => PlayerAbilitiesManager.Instance.SetAbility(abilityType, tier > 0);
}
