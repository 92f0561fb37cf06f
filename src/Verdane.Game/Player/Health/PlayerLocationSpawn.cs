namespace Verdane.Game.Player;

/// <summary>Where the player comes back to life at one of the map's locations.</summary>
public sealed class PlayerLocationSpawn : Component
{
    [Wired] internal Location location;
    internal float radius;
    internal bool alignToGround;
    internal Vector3 offset = new(0, 0.1f, 0);
    internal LayerMask layerMask;

    public Location Location => location;

    public Vector3 GetSpawnPoint()
    {
        var spread = Rng.InCircle() * radius;
        var point = Transform.Position + new Vector3(spread.X, 0, spread.Y);
        if (alignToGround && Probe.CastRay(point + Vector3.Up * radius, Vector3.Down, out var ground, float.PositiveInfinity, layerMask))
            point = ground.Point;
        return point + offset;
    }
}
