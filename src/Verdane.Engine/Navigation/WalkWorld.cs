namespace Verdane.Engine.Navigation;

/// <summary>The mesh in use and the crowd on it. Agents move after the frame hooks, before animation.</summary>
public sealed class WalkWorld : EngineSystem
{
    public const float UsualLookAhead = 1.2f;
    public const int UsualSearchEffort = 2000;

    private readonly List<WalkSurface> surfaces = [];
    private WalkMesh? mesh;
    private RouteFinder? finder;

    internal WalkWorld() => Current = this;

    public static WalkMesh? Mesh => Current.mesh;

    /// <summary>How many seconds ahead agents see a collision coming.</summary>
    public static float LookAheadSeconds { get; set; } = UsualLookAhead;

    /// <summary>Patches searched a frame, after which other agents wait for their routes until the next.</summary>
    public static int SearchEffortPerFrame { get; set; } = UsualSearchEffort;

    internal static WalkWorld Current { get; private set; } = null!;

    internal Crowd Crowd { get; } = new();

    /// <inheritdoc cref="WalkMesh.TryNearest"/>
    public static bool TryNearest(Vector3 point, float radius, out Vector3 nearest)
    {
        nearest = point;
        return Mesh?.TryNearest(point, radius, out nearest) ?? false;
    }

    /// <summary>Whether nothing but open ground lies between two points.</summary>
    public static bool IsStraightWay(Vector3 from, Vector3 to) =>
        Mesh?.Locate(from, RouteFinder.Reach) is { } start && Mesh.Locate(to, RouteFinder.Reach) is { } end && Mesh.IsInSight(start, end);

    public static RouteStatus FindRoute(Vector3 from, Vector3 to, Route route)
    {
        route.Spots.Clear();
        return route.Status = Current.finder?.Find(from, to, route) ?? RouteStatus.Invalid;
    }

    public override void AfterFrameHooks()
    {
        if (mesh is not null && finder is not null)
            Crowd.Step(mesh, finder, Time.Delta);
    }

    internal void Add(WalkSurface surface)
    {
        surfaces.Add(surface);
        UseLatestSurface();
    }

    internal void Remove(WalkSurface surface)
    {
        surfaces.Remove(surface);
        UseLatestSurface();
    }

    private void UseLatestSurface()
    {
        var latest = surfaces.LastOrDefault()?.Mesh;
        if (latest == mesh)
            return;

        mesh = latest;
        finder = mesh is null ? null : new RouteFinder(mesh);
        Crowd.Forget();
        foreach (var agent in Crowd.Agents)
            agent.MeshChanged();
    }
}
