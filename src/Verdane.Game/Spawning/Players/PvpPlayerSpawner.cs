/*
 * Every way of spawning gets its place from GenerateSpawnPoint, which draws from the enemy
 * spawners for the saved level plus one until no player is within the minimum distance. If all
 * tries fail, the last draw is used even though someone is near.
 */
namespace Verdane.Game.Spawning;

/// <summary>Puts a player among enemies they can handle, and well away from everyone else.</summary>
public sealed class PvpPlayerSpawner : Spawner
{
    [Wired] internal Template objectToSpawn;
    internal int maxTriesToGenerateSpawnPoint = 30;
    internal float minDistanceToOtherPlayer = 40;
    internal float delay;

    /// <summary>
    /// The point is drawn after the delay, so it is judged by where players stand then.
    /// </summary>
    public override void Spawn() => CallAfter(delay, () => SpawnOnNetwork(objectToSpawn, GenerateSpawnPoint(), Quaternion.Identity));

    public override void Spawn(SceneObject obj) => obj.Transform.Position = GenerateSpawnPoint();

    public override Vector3 GetNewSpawnPosition() => GenerateSpawnPoint();

    public Vector3 GenerateSpawnPoint()
    {
        // Used only when no tries are allowed.
        var point = Transform.Position;
        for (var attempt = 0; attempt < maxTriesToGenerateSpawnPoint; attempt++)
        {
            point = EnemySpawnersController.Instance.GetRandomSpawnPoints(PlayerSaveController.CurrentPlayerSave.Level + 1);
            if (!NetworkPool.Instance.PlayerControllers.AnyWithin(minDistanceToOtherPlayer, point))
                break;
        }

        return point;
    }
}
