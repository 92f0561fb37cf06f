namespace Verdane.Game.World;

/// <summary>A point of the road graph, with the best stored route to every other point.</summary>
public sealed class PathPoint : Component
{
    internal List<PathTarget> allBestPathConnections = [];

    public PathTarget? GetPointsPathTarget(PathPoint target) => allBestPathConnections.Find(stored => stored.TargetPoint == target);
}
