/*
 * Returns the markers that lie strictly within the spawner's radius and logs an error for each of
 * the others. The list can therefore be shorter than points, or empty, and SpawnPointsCount plays
 * no part in it.
 */
namespace Verdane.Game.Spawning;

/// <summary>Points marked by hand.</summary>
public sealed class PredefiniedSpawnPointGenerator : SpawnPointGenerator
{
    internal List<Transform> points = [];

    public override List<Vector3> GenerateSpawnPoints(RandomCollectibleSpawner spawner)
    {
        List<Vector3> inside = [];
        foreach (var marker in points)
        {
            if (Vector3.Distance(marker.Position, spawner.Transform.Position) < spawner.Radius)
                inside.Add(marker.Position);
            else
                Log.Error("Point outside spawner radius", marker.Object);
        }

        return inside;
    }
}
