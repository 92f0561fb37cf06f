/*
 * Builds a boss lair as an enemy area of radius 6 capped at one enemy, then overrides some of what
 * EnemyAreas.Add has set.
 */
namespace Verdane.Content.Scenes;

/// <summary>The places where an overgrown zombie with a name rises.</summary>
internal static class BossLairs
{
    private const float LairRadius = 6;
    private const float Absence = 240;

    public static BossVariant Variant(string name) => new()
    {
        bossSpawnProbability = 60,
        bossFodderStats = EnemyBalance.MiniBoss,
        nameLocalized = $"EnemyTitle_{name}",
        absence = Absence,
    };

    public static RandomEnemySpawner Add(SceneObject parent, Anchor anchor, Template enemy, string name)
    {
        var spawner = new BossRandomSpawnerBasedOnPoints { Boss = Variant(name) };
        var lair = EnemyAreas.Add(parent, anchor with { Radius = LairRadius }, spawner, (enemy, 1)).Capped(1);
        // Must follow Add, which fills unitTypes from the population.
        lair.unitTypes = [UnitType.Boss];

        // Uses the same 240 as the variant's absence, so the two stay equal.
        lair.spawnInterval = Absence;
        lair.Object.Add(new BossAbsence { area = lair, boss = lair.Boss });
        return lair;
    }
}
