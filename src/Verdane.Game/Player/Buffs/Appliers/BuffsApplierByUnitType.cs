/*
 * Resolves each entry to its default or overriding buff through BuffByUnitType.For, then applies
 * or removes the result.
 */
namespace Verdane.Game.Player;

/// <summary>Buffs that depend on the kind of enemy they land on.</summary>
public sealed class BuffsApplierByUnitType : DataAsset
{
    internal List<BuffByUnitType> buffs = [];

    public List<BuffData> GetBuffs(EnemyStats? enemyStats) => buffs.ConvertAll(entry => entry.For(enemyStats));

    public void ApplyBuffs(IBuffsReceiver reciever, DamageInfo damageInfo, EnemyStats? enemyStats)
    {
        foreach (var entry in buffs)
            reciever.ApplyBuff(entry.For(enemyStats), damageInfo);
    }

    /// <summary>
    /// The stats must lead to the same choice as on applying, or a different buff is removed.
    /// </summary>
    public void RemoveBuffs(IBuffsReceiver reciever, EnemyStats? enemyStats)
    {
        foreach (var entry in buffs)
            reciever.RemoveBuff(entry.For(enemyStats));
    }
}
