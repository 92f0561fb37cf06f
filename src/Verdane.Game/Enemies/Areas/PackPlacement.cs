namespace Verdane.Game.Enemies;

/// <summary>Finds where in an area a pack can rise without a player watching it appear.</summary>
internal static class PackPlacement
{
    private const float PackSampleDistance = 2;

    /// <summary>Evenly round the anchor, so that none rises inside another.</summary>
    public static IEnumerable<Vector3> Around(Vector3 anchor, int count)
    {
        var firstBearing = Rng.Range(0, 360f);
        for (var index = 0; index < count; index++)
        {
            var place = anchor + Quaternion.FromYaw(firstBearing + 360f * index / count) * Vector3.Forward;
            yield return count > 1 && WalkWorld.TryNearest(place, PackSampleDistance, out var near) ? near : anchor;
        }
    }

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
