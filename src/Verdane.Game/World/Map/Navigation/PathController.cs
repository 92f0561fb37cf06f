/*
 * FindConnectionToTarget asks the walk mesh first and starts a routine only when its route is not
 * complete. The routine gathers stored points reachable from each end, then picks the shortest
 * stored path between an entry and an exit. Callers poll TryGetNewPathTarget for its first point.
 * A new search or ResetPathValues stops the one that is running.
 */
namespace Verdane.Game.World;

/// <summary>Finds the stored road route that joins two places which the walk mesh does not connect. It tests one point a frame.</summary>
public sealed class PathController : Component
{
    internal int samplePositionSearchDistance = 20;
    internal int closestPointsSearchAmount = 3;

    /// <summary>
    /// Shared by all queries here and overwritten by each; only the returned status is used.
    /// </summary>
    private readonly Route route = new();
    private IReadOnlyList<PathPoint> connectionToTarget = [];
    private bool isPathCalculationFinished;

    public List<PathPoint> ConnectionPoints { get; init; } = [];

    public bool IsStartPointOutsideNavmesh { get; private set; }

    public bool IsEndPointOutsideNavmesh { get; private set; }

    /// <summary>How the walk mesh's own route went between the two ends of the last search.</summary>
    public RouteStatus PathStatus { get; private set; }

    public bool IsUnableToFindPath => IsStartPointOutsideNavmesh || IsEndPointOutsideNavmesh;

    public void FindConnectionToTarget(Vector3 start, Vector3 target)
    {
        // The outside flags are kept, so they tell of the last finished search until the new one
        // replaces them.
        ResetPathValues(resetOutsideNavmeshValues: false);
        connectionToTarget = [];
        PathStatus = WalkWorld.FindRoute(start, target, route);
        // After a complete route no search starts and TryGetNewPathTarget stays false, so check
        // PathStatus as well.
        if (PathStatus != RouteStatus.Complete)
            StartRoutine(GetShortestPathBetweenPoints(start, target));
    }

    /// <summary>True once the search has finished. There is no point when it found no route.</summary>
    public bool TryGetNewPathTarget(out Vector3? point)
    {
        point = connectionToTarget.Count > 0 ? connectionToTarget[0].Transform.Position : null;
        return isPathCalculationFinished;
    }

    public void ResetPathValues(bool resetOutsideNavmeshValues)
    {
        if (resetOutsideNavmeshValues)
            IsStartPointOutsideNavmesh = IsEndPointOutsideNavmesh = false;

        isPathCalculationFinished = false;
        StopRoutines();
    }

    private IEnumerator<Wait> GetShortestPathBetweenPoints(Vector3 start, Vector3 end)
    {
        List<PathPoint> entries = [], exits = [];
        yield return Wait.For(GetAllReachableConnectionPoints(start, entries));
        yield return Wait.For(GetAllReachableConnectionPoints(end, exits));
        // An empty list means that no stored point was reached, which also happens when the end is
        // on the mesh but cut off from the points tried.
        IsStartPointOutsideNavmesh = entries.Count == 0;
        IsEndPointOutsideNavmesh = exits.Count == 0;
        // With 3 entries and 3 exits, 9 pairs are looked up; OfType drops those without a stored
        // path.
        var stored = entries.SelectMany(entry => exits.Select(entry.GetPointsPathTarget)).OfType<PathTarget>();
        // Only the stored path's length counts, not the walk to its entry or from its exit. With
        // no candidates MinBy gives null, and the result is empty.
        connectionToTarget = stored.MinBy(candidate => candidate.PathLength)?.Points ?? [];
        isPathCalculationFinished = true;
    }

    private IEnumerator<Wait> GetAllReachableConnectionPoints(Vector3 position, List<PathPoint> reachable)
    {
        // No mesh within the search distance leaves the list empty, which sets the outside flag
        // for this end.
        if (!WalkWorld.TryNearest(position, samplePositionSearchDistance, out var from))
            yield break;

        var nearestFirst = ConnectionPoints.OrderBy(point => Vector3.DistanceSquared(point.Transform.Position, position));
        // Nearest is by straight line, so a reachable point further down the order is not tried.
        foreach (var point in nearestFirst.Take(closestPointsSearchAmount))
        {
            if (WalkWorld.TryNearest(point.Transform.Position, samplePositionSearchDistance, out var to)
                && WalkWorld.FindRoute(from, to, route) == RouteStatus.Complete)
            {
                reachable.Add(point);
            }

            yield return Wait.Frame;
        }
    }
}
