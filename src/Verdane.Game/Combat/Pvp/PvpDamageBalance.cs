namespace Verdane.Game.Combat;

/// <summary>Replaces a weapon's damage against players by a share of their maximum health that depends on its rarity.</summary>
public abstract class PvpDamageBalance<T> : Component, IPvpWeaponDamageBalancer where T : WeaponBalanceData
{
    /// <summary>What it takes to kill with each rarity. A rarity that is not listed keeps its damage.</summary>
    internal List<T> weaponBalanceDataList = [];

    public int GetEvaluatedDamage(WeaponBehavior weaponBehavior, Collider? hitCollider, int damage)
    {
        var rarity = weaponBehavior.ItemSaveData?.Rarity ?? RarityType.Common;
        foreach (var balance in weaponBalanceDataList)
        {
            if (balance.RarityType == rarity && hitCollider?.GetInParents<Health>() is { } victim)
                return DamageOf(weaponBehavior, victim.MaxHp, balance);
        }

        return damage;
    }

    protected abstract int DamageOf(WeaponBehavior weapon, int maxHp, T balance);
}
