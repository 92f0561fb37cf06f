namespace Verdane.Game.Spawning;

/// <summary>A gatherable spawner that collects its points from the point lists inside a sphere or box.</summary>
public sealed class InteriorsItemsSpawner : GatherableItemsSpawner
{
    /// <summary>A town has many other zones on the layer of the lists.</summary>
    private const int MostZones = 512;

    [Wired] internal Collider spawnPointsArea;
    internal LayerMask spawnPointsLayer;

    protected override void SetSpawnPoints() =>
        spawnPoints = [.. GetAllColliders().SelectMany(collider => collider.Get<SpawnPointsList>()?.SpawnPoints ?? []).Distinct()];

    private Collider[] GetAllColliders()
    {
        var found = new Collider[MostZones];
        var (centre, rotation) = spawnPointsArea.Transform.Pose;
        var count = spawnPointsArea switch
        {
            SphereCollider sphere => Probe.OverlapSphere(centre, sphere.Radius, found, spawnPointsLayer),
            BoxCollider box => Probe.OverlapBox(centre, box.Size / 2, rotation, found, spawnPointsLayer),
            _ => 0,
        };
        return found[..count];
    }
}
