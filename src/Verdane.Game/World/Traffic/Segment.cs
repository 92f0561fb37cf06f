/*
 * Answers where a lane runs and which waypoint is next or free, by the order of its waypoint list.
 * NextWaypoint walks that list, then crosses into a randomly picked following segment. The
 * searches for a free waypoint read IsFree and reserve nothing.
 */
namespace Verdane.Game.World;

/// <summary>A stretch of one lane, and the stretches that may follow it.</summary>
public sealed class Segment : Component
{
    private const int NumberOfTriesToGetRandomAvailableWaypoint = 3;

    internal int id;
    internal List<Waypoint> waypoints = [];
    internal List<Segment> nextSegments = [];

    [Wired] public TrafficSystem TrafficArea { get; init; }

    /// <summary>The inner waypoints that hold a vehicle.</summary>
    public int OccupatedWaypoints => waypoints.Count(waypoint => !waypoint.IsFirstOrLastInSegment && !waypoint.IsFree);

    public bool IsOnSegment(Vector3 point) => waypoints.Zip(waypoints.Skip(1)).Any(pair =>
    {
        var (from, to) = (pair.First.Transform.Position, pair.Second.Transform.Position);
        // The detour through the point is zero on the line itself. With a threshold of 0.1, a
        // point beside the middle of a 10-metre stretch counts at 0.5 metres (0.05) but not at 1
        // metre (0.2).
        return Vector3.Distance(point, from) + Vector3.Distance(point, to) - Vector3.Distance(from, to) < TrafficArea.segDetectThresh;
    });

    public Vector3 GetSegmentDirection() => waypoints[^1].Transform.Position - waypoints[0].Transform.Position;

    public Vector3 GetDirectionOfWaypoint(Waypoint waypoint)
    {
        // The last waypoint takes the direction of the stretch leading to it: of four, index 3
        // becomes 2. Fewer than two waypoints would throw.
        var index = Math.Min(waypoints.IndexOf(waypoint), waypoints.Count - 2);
        return waypoints[index + 1].Transform.Position - waypoints[index].Transform.Position;
    }

    public Waypoint? NextWaypoint(Waypoint waypoint)
    {
        if (waypoint != waypoints[^1])
            return waypoints[waypoints.IndexOf(waypoint) + 1];

        if (nextSegments.Count > 0)
            return Rng.Pick(nextSegments).waypoints[0];

        Log.Error($"Dead end in traffic system after {Object.Name}>{TrafficArea.Object.Name}>{Object.Scene?.Name}.", this);
        return null;
    }

    /// <summary>
    /// The far end loses one waypoint more: of five, a count of 1 searches indices 1 and 2.
    /// </summary>
    public Waypoint? GetFirstAvailableWwaypoint(int countFromEdges) =>
        waypoints.Skip(countFromEdges).SkipLast(countFromEdges + 1).FirstOrDefault(waypoint => waypoint.IsFree);

    public Waypoint? GetRandomAvailableWwaypoint(int countFromEdges)
    {
        // Up to four draws are made, so null may come back although a free waypoint exists.
        for (var tries = 0; tries <= NumberOfTriesToGetRandomAvailableWaypoint && 2 * countFromEdges < waypoints.Count; tries++)
        {
            if (waypoints[Rng.Range(countFromEdges, waypoints.Count - countFromEdges)] is { IsFree: true } drawn)
                return drawn;
        }

        return null;
    }
}
