namespace Verdane.Game.Combat;

/// <summary>Makes a firearm kill a player in a set number of seconds.</summary>
public sealed class PVPFirearmDamageBalance : PvpDamageBalance
{
    protected override int DamageOf(WeaponBehavior weapon, float healthPerUnit) =>
        (int)(healthPerUnit / weapon.ItemData.WeaponData.damageToDpsMultiplier);
}
