/*
 * Ticks through the base class as Bleed damage, with a decal at the wound.
 */
namespace Verdane.Game.Player;

/// <summary>A wound that keeps bleeding.</summary>
public sealed class BleedOverTimeBuff : DamageOverTimeBuff
{
    public override BuffType Type => BuffType.Bleed;

    public override DamageType DamageType => DamageType.Bleed;

    public override bool HasVisualEffects => true;
}
