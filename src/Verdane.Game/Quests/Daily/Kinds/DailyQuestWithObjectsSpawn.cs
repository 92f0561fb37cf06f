namespace Verdane.Game.Quests;

/// <summary>A quest to destroy or protect the target of a horde, which takes over a spawner area.</summary>
public sealed class DailyQuestWithObjectsSpawn : DailyQuest
{
    [Wired] internal Template prefabToSpawn;

    public override int NumberOfRequiredSpawnersToOccupate => progressToComplete;

    public override void SpawnOneProgressObjectOnMap(NetRunner networkRunner, EnemySpawnersController enemySpawnersController)
    {
        if (enemySpawnersController.GetSpawnerToOccupateByDailyQuest() is not { } area)
            return;

        networkRunner.Spawn(
            prefabToSpawn,
            area.centerSpawnPoint,
            Quaternion.Identity,
            copy => copy.Require<MapEventWithEnemySpawner>().AssignEnemySpawner(area));
    }
}
