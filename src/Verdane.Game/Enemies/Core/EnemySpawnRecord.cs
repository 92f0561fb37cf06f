/*
 * Turns a spawner's settings into a networked enemy. Spawn works on a copy, so the caller's record
 * keeps its point, while the spawn call and both init calls share the one that FindRoom returned.
 */
namespace Verdane.Game.Enemies;

/// <summary>What a spawner tells a new enemy.</summary>
public readonly record struct EnemySpawnRecord(int Level, Vector3 SpawnerCenter, Vector3 SpawnPoint, float Radius)
{
    public const int NoQuest = -1;

    /// <summary>
    /// HumanoidEnemy takes any id from 0 up as a quest, so "none" has to be negative.
    /// </summary>
    public int QuestId { get; init; } = NoQuest;

    public bool AggroOnSight { get; init; }

    public bool GroupAggroCall { get; init; }

    public bool EnrageAggroCall { get; init; }

    public NetComponent? Spawner { get; init; }

    /// <summary>Spawns the enemy on every peer, under this one's authority.</summary>
    public Enemy Spawn(NetRunner runner, Enemy template)
    {
        var record = this with { SpawnPoint = PackPlacement.FindRoom(SpawnPoint, template.Require<WalkObstacle>().Radius) };
        return runner.Spawn(template, record.SpawnPoint, Quaternion.Identity, enemy =>
        {
            enemy.Require<EnemyInstantationData>().InitNetworkState(record, GameManager.Instance.WorldCycle.CurrentTimeOfTheDay);
            enemy.Require<EnemyPositionSynchronization>().InitNetworkStatePosition(record.SpawnPoint);
        });
    }
}
