namespace Verdane.Game.Items;

/// <summary>Takes a root of the damage against players, so that a strong weapon does not decide every fight.</summary>
public sealed class WeaponDamageBalance : Component, IPvpWeaponDamageBalancer
{
    internal float strengthOfFlattening = 2;

    /// <summary>The share of the unflattened damage that is added back.</summary>
    internal float baseDamagePerCent;

    public static float CalculateDPS(float useTime, int damageDealed) => useTime * damageDealed;

    public int GetEvaluatedDamage(WeaponBehavior weapon, Collider? collider, int damage)
    {
        if (weapon.UseTime <= 0)
            return damage >= 1 ? FlatteringFunction(damage) : 1;
        var flattened = FlatteringFunction((int)CalculateDPS(weapon.UseTime, damage));
        return flattened >= 1 ? flattened + (int)(baseDamagePerCent * damage) : 1;
    }

    public int FlatteringFunction(int damage) => (int)MathF.Pow(damage, 1 / strengthOfFlattening);
}
