namespace Verdane.Game.Combat;

/// <summary>Makes a firearm kill a player in a set number of seconds.</summary>
public sealed class PVPFirearmDamageBalance : PvpDamageBalance<PVPFirearmDamageBalance.Entry>
{
    protected override int DamageOf(WeaponBehavior weapon, int maxHp, Entry balance) =>
        (int)(maxHp / balance.SecondsToKill / weapon.ItemData.WeaponData.damageToDpsMultiplier);

    public sealed record Entry(RarityType RarityType, float SecondsToKill) : WeaponBalanceData(RarityType);
}
