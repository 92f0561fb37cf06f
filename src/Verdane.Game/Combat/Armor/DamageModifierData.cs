namespace Verdane.Game.Combat;

/// <summary>One factor on a hit box. Factors apply from the lowest priority to the highest.</summary>
public class DamageModifierData
{
    public PartDamageModifier DamageModifier { get; init; } = new();

    public int Priority { get; init; }

    public virtual void GetModifier(ref float modifier) => modifier *= DamageModifier.ModifierValue;
}
