/*
 * Asks the hits history for the damage type dealt since the victim last regenerated, finds the
 * entry for it and rolls a number of copies for each of its ranges. With no match, the Unknown
 * entry stands in if useUnknownLootAsDefault is set. Without either entry the list is empty.
 */
namespace Verdane.Game.Items;

/// <summary>Loot that depends on how the victim was killed: a clean shot leaves a better carcass than a grenade.</summary>
public sealed class LootDropDamageTypeBased : LootDropBase
{
    internal bool useUnknownLootAsDefault;
    internal List<DamageTypeToLoot> drops = [];

    public override List<Template> GetLoot(HitsHistoryController hitsHistoryController, EnemyStats victim, float dealtDamagePercent)
    {
        var killedBy = hitsHistoryController.OnlyDamageTypeSince(victim.LastRegenTime);
        var entry = Find(killedBy) ?? (useUnknownLootAsDefault ? Find(DamageType.Unknown) : null);

        var loot = new List<Template>();
        foreach (var range in entry?.Loot ?? [])
        {
            // The + 1 lets MaxCount itself be rolled. A roll of 4 with a damage share of 0.5 and a
            // multiplier of 1 gives 2 copies.
            var count = Scalar.Round(Rng.Range(range.MinCount, range.MaxCount + 1) * dealtDamagePercent * LootMultiplier);
            loot.AddRange(Enumerable.Repeat(range.Prefab, count));
        }

        return loot;
    }

    private DamageTypeToLoot? Find(DamageType damageType) => drops.Find(entry => entry.DamageType == damageType);

    public sealed record DamageTypeToLoot(DamageType DamageType, List<LootRange> Loot);

    public sealed record LootRange(Template Prefab, int MinCount, int MaxCount);
}
