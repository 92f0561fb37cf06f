namespace Verdane.Game.Combat;

/// <summary>Families of damage types.</summary>
public static class DamageTypeUtilities
{
    /// <summary>True for what a weapon deals directly.</summary>
    public static bool IsBasicDamage(this DamageType type) => type is >= DamageType.Arrow and <= DamageType.Slashing;

    public static bool IsDeprivation(this DamageType type) => type is DamageType.Hunger or DamageType.Thirst;
}
