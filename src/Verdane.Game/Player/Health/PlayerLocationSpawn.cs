namespace Verdane.Game.Player;

/// <summary>Where the player comes back to life at one of the map's locations.</summary>
public sealed class PlayerLocationSpawn : Component
{
    /// <summary>As far as most enemies see by day.</summary>
    private const float Sight = 20;

    [Wired] internal Location location;
    internal float radius;
    internal bool alignToGround;
    internal Vector3 offset = new(0, 0.1f, 0);
    internal LayerMask layerMask;

    public Location Location => location;

    /// <summary>Whether somebody stands about who would only kill the player again, such as those who have just done it.</summary>
    public bool IsBeset => ZombieManager.Current is { } manager && manager.Enemies.Exists(enemy => enemy.IsAlive
        && Vector3.DistanceSquared(enemy.Transform.Position, Transform.Position) < Sight * Sight
        && enemy.Require<Enemy>().aggroController.isAggroOnSight);

    public Vector3 GetSpawnPoint()
    {
        var spread = Rng.InCircle() * radius;
        var point = Transform.Position + new Vector3(spread.X, 0, spread.Y);
        if (alignToGround && Probe.CastRay(point + Vector3.Up * radius, Vector3.Down, out var ground, float.PositiveInfinity, layerMask))
            point = ground.Point;
        return point + offset;
    }
}
