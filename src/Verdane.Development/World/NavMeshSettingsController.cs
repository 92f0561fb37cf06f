namespace Verdane.Development;

/// <summary>Sets how the map's crowd finds its way.</summary>
public sealed class NavMeshSettingsController : Component
{
    /// <summary>How many seconds ahead walkers see a collision coming.</summary>
    internal float avoidancePredictionTime = WalkWorld.UsualLookAhead;

    /// <summary>How many patches of the mesh may be searched for routes in a frame.</summary>
    internal int pathfindingIterationsPerFrame = WalkWorld.UsualSearchEffort;

    protected override void OnStart()
    {
        WalkWorld.LookAheadSeconds = avoidancePredictionTime;
        WalkWorld.SearchEffortPerFrame = pathfindingIterationsPerFrame;
    }

    protected override void OnDestroy() =>
        (WalkWorld.LookAheadSeconds, WalkWorld.SearchEffortPerFrame) = (WalkWorld.UsualLookAhead, WalkWorld.UsualSearchEffort);
}
