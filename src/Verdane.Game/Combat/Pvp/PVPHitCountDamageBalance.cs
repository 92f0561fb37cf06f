namespace Verdane.Game.Combat;

/// <summary>Makes a weapon kill a player in a set number of hits.</summary>
public sealed class PVPHitCountDamageBalance : PvpDamageBalance<PVPHitCountDamageBalance.Entry>
{
    protected override int DamageOf(WeaponBehavior weapon, int maxHp, Entry balance) => Scalar.Ceiling(maxHp / balance.HitsToKill);

    public sealed record Entry(RarityType RarityType, float HitsToKill) : WeaponBalanceData(RarityType);
}
