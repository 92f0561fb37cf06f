namespace Verdane.Game.Combat;

/// <summary>Replaces a weapon's damage against players by a share of their maximum health that depends on its rarity.</summary>
public abstract class PvpDamageBalance : Component, IPvpWeaponDamageBalancer
{
    /// <summary>What it takes to kill with each rarity. A rarity that is not listed keeps its damage.</summary>
    internal Dictionary<RarityType, float> weaponBalanceDataList = [];

    public int GetEvaluatedDamage(WeaponBehavior weaponBehavior, Collider? hitCollider, int damage)
    {
        var rarity = weaponBehavior.ItemSaveData?.Rarity ?? RarityType.Common;
        return weaponBalanceDataList.TryGetValue(rarity, out var toKill) && hitCollider?.GetInParents<Health>() is { } victim
            ? DamageOf(weaponBehavior, victim.MaxHp / toKill)
            : damage;
    }

    protected abstract int DamageOf(WeaponBehavior weapon, float healthPerUnit);
}
