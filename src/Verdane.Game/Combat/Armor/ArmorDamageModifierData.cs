namespace Verdane.Game.Combat;

/// <summary>The factor of a piece of armour, which may replace the factors beneath it.</summary>
public sealed class ArmorDamageModifierData : DamageModifierData
{
    public bool OverrideBaseMultiplier { get; init; }

    public override void GetModifier(ref float modifier) =>
        modifier = (OverrideBaseMultiplier ? 1 : modifier) * DamageModifier.ModifierValue;
}
