namespace Verdane.Game.Items;

/// <summary>A chance for each projectile that struck the victim to be found again, all in one bundle.</summary>
public sealed class ProjectilesRecoveryLootBonusController : ILootBonusController
{
    [Wired] internal Template collectiblePrefab;
    [Wired] internal Item projectile;
    internal float chanceToRecover;
    internal DamageType damageType;

    public List<LootInfo> GetBonusLoot(List<Template> loot, LootDropper lootDropper, DamageInfo damageInfo)
    {
        var hits = lootDropper.HitsHistory.GetHitsCount(damageType);
        var recovered = Enumerable.Repeat(projectile, hits).Where(_ => Rng.Value() < chanceToRecover).ToList();
        return recovered.Count > 0 ? [new LootInfo(collectiblePrefab, recovered)] : [];
    }

    public float GetValue() => chanceToRecover;
}
