namespace Verdane.Game.Items;

/// <summary>A chance of one more of everything that a common zombie drops.</summary>
public sealed class AdditionalZombieLootBonusController : ILootBonusController
{
    internal float chanceForBonus;

    public List<LootInfo> GetBonusLoot(List<Template> loot, LootDropper lootDropper, DamageInfo damageInfo) =>
        Rng.Value() < chanceForBonus && lootDropper.Victim.enemyType == UnitType.BasicEnemy
            ? [.. loot.Distinct().Select(template => new LootInfo(template))]
            : [];

    public float GetValue() => chanceForBonus;
}
