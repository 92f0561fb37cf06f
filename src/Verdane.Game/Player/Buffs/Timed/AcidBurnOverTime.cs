/*
 * Ticks through the base class as AcidBurn damage and places no decals.
 */
namespace Verdane.Game.Player;

/// <summary>Acid eating in.</summary>
public sealed class AcidBurnOverTime : DamageOverTimeBuff
{
    public override BuffType Type => BuffType.AcidBurn;

    public override DamageType DamageType => DamageType.AcidBurn;
}
