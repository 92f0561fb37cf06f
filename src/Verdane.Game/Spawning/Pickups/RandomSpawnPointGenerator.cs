/*
 * Draws places around its own transform, not the spawner's, and moves each to walkable ground
 * until the spawner has its count. The first point to fail 99 draws ends the whole run, which logs
 * an error and returns the points found so far.
 */
namespace Verdane.Game.Spawning;

/// <summary>Strews points over the walkable ground within the spawner's radius.</summary>
public sealed class RandomSpawnPointGenerator : SpawnPointGenerator
{
    private const int NumberOfTriesToGetPoint = 99;
    private const float SampleDistance = 1;

    public override List<Vector3> GenerateSpawnPoints(RandomCollectibleSpawner spawner)
    {
        List<Vector3> points = [];
        while (points.Count < spawner.SpawnPointsCount && TryGenerateSpawnPoint(spawner.Radius, out var point))
            points.Add(point);

        if (points.Count < spawner.SpawnPointsCount)
            Log.Error("Spawner cannot create spawn points", this);

        return points;
    }

    private bool TryGenerateSpawnPoint(float radius, out Vector3 point)
    {
        for (var attempt = 0; attempt < NumberOfTriesToGetPoint; attempt++)
        {
            if (TryGetRandomPointInArea(radius, out point))
                return true;
        }

        point = Vector3.Zero;
        return false;
    }

    private bool TryGetRandomPointInArea(float radius, out Vector3 point)
    {
        // The distance is drawn evenly, so points crowd towards the centre: about half fall within
        // half the radius, a quarter of the area.
        var offset = Rng.InCircle().Normalized.OnGround() * Rng.Range(0, radius);
        return WalkWorld.TryNearest(Transform.Position + offset, SampleDistance, out point);
    }
}
