namespace Verdane.Game.Combat;

/// <summary>Makes a weapon kill a player in a set number of hits.</summary>
public sealed class PVPHitCountDamageBalance : PvpDamageBalance
{
    protected override int DamageOf(WeaponBehavior weapon, float healthPerUnit) => Scalar.Ceiling(healthPerUnit);
}
