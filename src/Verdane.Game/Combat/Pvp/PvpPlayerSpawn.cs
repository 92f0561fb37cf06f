/*
 * Draws up to 20 spawn points and takes the first that is far enough from the nearest other
 * player, or else the farthest one drawn. Points too close to a chest are passed over but still
 * use up a draw.
 */
namespace Verdane.Game.Combat;

/// <summary>Finds a place to enter a PVP room, away from the other players and from the chests.</summary>
public sealed class PvpPlayerSpawn : Component
{
    private const int MaxDraws = 20;
    private const float ChestSize = 2;

    internal float minSpawnDistanceBetweenPlayers = 50;
    [Wired] internal ISpawnPointsProvider spawnPointsProvider;

    /// <summary>Where it has put a chest, no player can stand.</summary>
    internal RandomStoragesSpawner? storagesSpawner;

    public Vector3 GetPlayerSpawnPosition()
    {
        // Below any real distance, so the first point clear of chests replaces the zero vector,
        // which is returned only if no draw was clear.
        var (best, bestDistance) = (Vector3.Zero, -1f);
        for (var draw = 0; draw < MaxDraws && bestDistance < minSpawnDistanceBetweenPlayers; draw++)
        {
            var candidate = spawnPointsProvider.GetSpawnPoint();
            if (storagesSpawner?.SpawnedStorages.Any(chest => IsUnder(chest, candidate.Point)) == true)
                continue;

            var distance = DistanceToOtherPlayers(candidate.Point);
            if (distance > bestDistance)
                (best, bestDistance) = (candidate.Point, distance);
        }

        return best;
    }

    private static bool IsUnder(Component? chest, Vector3 point) =>
        chest is not null && Vector3.Distance(chest.Transform.Position, point) < ChestSize;

    /// <summary>
    /// With nobody else in the room the distance is infinite, which ends the search at once.
    /// Without the default, Min would throw on the empty sequence.
    /// </summary>
    private static float DistanceToOtherPlayers(Vector3 point) => NetworkPool.Instance.PlayerControllers
        .Where(player => player.isMine == false)
        .Select(player => Vector3.Distance(player.MovementTransformRoot.Position, point))
        .DefaultIfEmpty(float.PositiveInfinity)
        .Min();
}
