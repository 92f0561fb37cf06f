namespace Verdane.Game.Combat;

/// <summary>Runs the effects on and below its object by their tags.</summary>
public sealed class EffectsCollector : Component
{
    private Dictionary<EffectTag, IEffect> effects = [];

    public void RunEffect(EffectTag type, Transform target) => effects.GetValueOrDefault(type)?.RunEffect(target);

    protected override void OnCreate()
    {
        effects = Object.GetAllInChildren<IEffect>(includeInactive: true).ToDictionary(effect => effect.Type);
    }
}
