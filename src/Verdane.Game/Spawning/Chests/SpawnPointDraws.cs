namespace Verdane.Game.Spawning;

/// <summary>Drawing several places from a provider.</summary>
internal static class SpawnPointDraws
{
    private const int RepeatsAllowed = 100;

    /// <summary>A random number of distinct points; fewer if the provider keeps repeating itself.</summary>
    public static List<PointWithIndexAndRotation> SetupSpawnPositions(this ISpawnPointsProvider provider, MinMax<int> countRange)
    {
        List<PointWithIndexAndRotation> chosen = [];
        var repeatsLeft = RepeatsAllowed;
        for (var wanted = Rng.Range(countRange.Min, countRange.Max + 1); wanted > 0;)
        {
            var point = provider.GetSpawnPoint();
            var isNew = !chosen.Exists(other => other.Index == point.Index);
            if (isNew)
                chosen.Add(point);

            if (isNew || --repeatsLeft < 0)
                wanted--;
        }

        return chosen;
    }
}
