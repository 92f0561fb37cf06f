namespace Verdane.Game.Combat;

/// <summary>The damage factor of a body part.</summary>
public sealed class PartDamageModifier
{
    public SimplifiedBodyPart AffectedPart { get; init; }

    public float ModifierValue { get; init; } = 1;

    public bool IsWeakspot => ModifierValue > 1;
}
