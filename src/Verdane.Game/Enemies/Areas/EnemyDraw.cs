/*
 * Draws table entries at random by weight. Next keeps its weighted draw until the world's
 * WeightsChangedCount differs from the one last seen, and then has CalculateWeights build a new
 * one.
 */
namespace Verdane.Game.Enemies;

/// <summary>Draws from an area's table, with the weights that the hour and the weather give it.</summary>
internal sealed class EnemyDraw(ZombieSpawn[] table, RuntimeValuesGetter world, SceneObject area)
{
    private readonly int[] weights = new int[table.Length];
    private WeightedRandom? draw;
    private int? weightsVersion;

    public ZombieSpawn? Next()
    {
        if (table.Length == 0)
        {
            Log.Error("There are no zombies in spawner!", area);
            return null;
        }

        if (draw is null || weightsVersion != world.WeightsChangedCount)
            draw = CalculateWeights();

        // A negative result from the draw falls back on the first entry.
        return table[Math.Max(0, draw.GetRandom())];
    }

    private WeightedRandom CalculateWeights()
    {
        for (var index = 0; index < table.Length; index++)
        {
            if (table[index].zombieToSpawn is not { enemyStats.basicEnemyType: var type })
            {
                Log.Error("### ENEMY IS NULL " + area.Name, area);
                // Leaves this entry's weight as it stands, which is 0 on the first pass.
                continue;
            }

            var multiplier = world.GetBasicEnemyTypeMultiplier(WorldCycleMultiplierType.EnemiesWeights, type);
            // Weights become whole numbers, so a small one can vanish: 1 at a multiplier of 0.3
            // rounds to 0.
            weights[index] = Scalar.Round(table[index].weight * multiplier);
        }

        weightsVersion = world.WeightsChangedCount;
        return new WeightedRandom(weights);
    }
}
