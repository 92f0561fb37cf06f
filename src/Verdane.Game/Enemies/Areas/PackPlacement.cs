namespace Verdane.Game.Enemies;

/// <summary>Finds where in an area a pack can rise without a player watching it appear.</summary>
internal static class PackPlacement
{
    private const float Gap = 1;
    private const float SampleDistance = 0.5f;
    private const int Rings = 4;
    private const int PlacesPerRing = 6;

    /// <summary>The nearest ground where an enemy does not rise inside another: those who stand would stay like that.</summary>
    public static Vector3 FindRoom(Vector3 point, float radius)
    {
        if (IsFree(point, radius))
            return point;

        var firstBearing = Rng.Range(0, 360f);
        for (var ring = 1; ring <= Rings; ring++)
        {
            for (var index = 0; index < ring * PlacesPerRing; index++)
            {
                var bearing = firstBearing + 360f * index / (ring * PlacesPerRing);
                var place = point + Quaternion.FromYaw(bearing) * Vector3.Forward * ring * Gap;
                if (WalkWorld.TryNearest(place, SampleDistance, out var ground)
                    && IsFree(ground, radius) && WalkWorld.IsStraightWay(point, ground))
                {
                    return ground;
                }
            }
        }

        return point;
    }

    private static bool IsFree(Vector3 point, float radius) => !ZombieManager.Instance.Enemies.Exists(
        other => other.IsAlive && Vector3.Distance(other.Transform.Position, point) < radius + other.Require<WalkObstacle>().Radius);

    extension(RandomEnemySpawner area)
    {
        public bool ArePlayersNearby(Vector3 point) => area.PlayersInside.AnyWithin(area.minDistanceFromPlayer, point);

        public Vector3? FindPackAnchor()
        {
            for (var attempt = 0; attempt < area.searchTries; attempt++)
            {
                var point = area.GetRandomSpawnPoint();
                if (area.IsPointValidForSpawn(point) || area.IsZombieAlreadySpawnedOnPoint(point))
                    return area.EnableTestPathSpawning ? area.centerSpawnPoint : point;
            }

            return null;
        }

        /// <summary>The map leads a hunter to the middle, where every spawn point is in view. One enemy walks in from the rim.</summary>
        public Vector3? FindStragglerPoint() =>
            area.spawnPointsOnRing.FindAll(area.IsPointValidForSpawn) is { Count: > 0 } unseen ? Rng.Pick(unseen) : null;

        private bool IsPointValidForSpawn(Vector3 point) =>
            area.additionalSpawnerConditions.TrueForAll(condition => condition.CanSpawnOnPoint(point)) || !area.ArePlayersNearby(point);

        private bool IsZombieAlreadySpawnedOnPoint(Vector3 point) => area.alreadySpawnedOnPointCondition?.CanSpawnOnPoint(point) == false;
    }
}
