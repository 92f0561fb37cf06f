/*
 * Spawns enemies at the points of interest of its groups. The inherited update decides when: it
 * calls SpawnZombiesAfterEnable while an opening burst is left, and SpawnEnemies after that. Both
 * end in SpawnSolitaryZombies, which walks the groups in the order set when the first player
 * entered and puts one enemy on each available point.
 */
namespace Verdane.Game.Enemies;

/// <summary>An area that fills whole groups of points of interest with humanoids, nearest group first.</summary>
public class RandomEnemySpawnerWithPOI : RandomEnemySpawner
{
    private const float PointSampleDistance = 1;

    internal List<EnemyPoiGroup> enemyPOIs = [];

    public override Vector3 GetRandomSpawnPoint()
    {
        var group = Rng.Pick(enemyPOIs);
        return GetRandomPOIPositionFromList(group.AvailablePois.Count > 0 ? group.AvailablePois : group.Pois);
    }

    /// <summary>Spawns all that is left of the opening burst.</summary>
    public void SpawnEnemyAtAvaliablePOI() => SpawnSolitaryZombies(ZombiesLeftToSpawnAfterEnable);

    /// <summary>Its points of interest stand in for spawn points.</summary>
    protected override void CheckSpawnPoints() { }

    protected override void OnPlayerEnteredSpawner(PlayerController player, int playersCount)
    {
        base.OnPlayerEnteredSpawner(player, playersCount);
        if (playersCount == 1)
        {
            var position = player.MovementTransformRoot.Position;
            // Sorted only for the first to enter an empty area; later arrivals keep that order.
            enemyPOIs = [.. enemyPOIs.OrderBy(group => Vector3.DistanceSquared(group.Transform.Position, position))];
        }
    }

    protected override void SpawnZombiesAfterEnable()
    {
        SpawnEnemyAtAvaliablePOI();
        // Dropped even if groups were passed over: what is still missing comes through
        // SpawnEnemies, once the timer allows.
        ZombiesLeftToSpawnAfterEnable = 0;
        ResetTimer();
    }

    protected override void SpawnEnemies()
    {
        SpawnSolitaryZombies(Math.Min(GetRandomPackSize(), FreePlaces));
        ResetTimer();
    }

    protected override void SpawnSolitaryZombies(int zombieCount)
    {
        foreach (var group in enemyPOIs)
        {
            // A group near a player is skipped, but farther ones still get their turn. The count
            // is tested only between groups: with 5 wanted and 4 points available in each, two
            // groups fill and 8 enemies come.
            if (zombieCount <= 0 || this.ArePlayersNearby(group.Transform.Position))
                continue;

            group.UpdatePois();
            foreach (var poi in group.AvailablePois)
                SpawnEnemy(poi, group);

            zombieCount -= group.AvailablePois.Count;
        }
    }

    protected virtual void SpawnEnemy(PointOfInterestController poi, EnemyPoiGroup enemyPOI)
    {
        var enemy = GetInstantiatedEnemy(poi, enemyPOI);
        AddSpawnedEnemyToSpawner(enemy);
        OnSpawnEventInvoke(enemy.Require<SpawnElement>());
    }

    protected virtual Enemy GetInstantiatedEnemy(PointOfInterestController poi, EnemyPoiGroup enemyPOI)
    {
        // A point with no walkable ground within 1 of it is used as it stands.
        var point = WalkWorld.TryNearest(poi.Transform.Position, PointSampleDistance, out var onMesh) ? onMesh : poi.Transform.Position;
        var record = RecordFor(Rng.Range(MinLevel, MaxLevel + 1), Transform.Position, point) with { Radius = radius };
        return record.Spawn(Runner, enemyPOI.GetRandomEnemy());
    }

    private static Vector3 GetRandomPOIPositionFromList(IReadOnlyList<PointOfInterestController> pois) => Rng.Pick(pois).Transform.Position;
}
