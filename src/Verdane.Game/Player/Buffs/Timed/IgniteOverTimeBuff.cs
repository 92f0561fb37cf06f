/*
 * Ticks through the base class as Ignite damage, without decals.
 */
namespace Verdane.Game.Player;

/// <summary>Being on fire.</summary>
public sealed class IgniteOverTimeBuff : DamageOverTimeBuff
{
    public override BuffType Type => BuffType.Ignite;

    public override DamageType DamageType => DamageType.Ignite;
}
