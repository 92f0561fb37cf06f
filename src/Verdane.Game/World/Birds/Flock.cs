namespace Verdane.Game.World;

/// <summary>Birds or bats that roam an area around this object.</summary>
public sealed class Flock : Component
{
    [Wired] internal Template bird;
    internal FlierKind kind;
    internal Vector3 halfArea = new(22, 2.5f, 22);

    private readonly List<FlockBird> birds = [];
    private Vector3 center;

    public void AddBirds(int amount)
    {
        Recenter();
        for (var added = 0; added < amount; added++)
        {
            birds.Add(bird.Instantiate(RandomPoint(), Quaternion.FromYaw(Rng.Range(0f, 360f)), Object).Require<FlockBird>());
            birds[^1].Join(this);
        }
    }

    public void Recenter() => center = Transform.Position;

    /// <summary>Sends every bird that flies to a new place at once.</summary>
    public void Disperse()
    {
        foreach (var member in birds)
        {
            if (member.Spot is null)
                member.TakeOff();
        }
    }

    public Vector3 RandomPoint() => center + Rng.InSphere() * halfArea;

    /// <summary>A bird that is free to land, if the flock is about.</summary>
    public FlockBird? FindFreeBird() => IsLive ? birds.Find(static member => member.Spot is null) : null;

    /// <summary>True for a bird that was left far behind, as by a fast travel.</summary>
    public bool IsAstray(Vector3 position) => Vector3.Distance(position, center) > 4 * halfArea.Length();
}
