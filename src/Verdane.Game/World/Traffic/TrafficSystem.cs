namespace Verdane.Game.World;

/// <summary>A network of lanes. A segment's id is its place in the list.</summary>
public sealed class TrafficSystem : Component
{
    /// <summary>How far, in metres of detour, a point may be off a lane and still count as on it.</summary>
    internal float segDetectThresh = 0.1f;

    internal List<Segment> segments = [];
    internal List<Intersection> intersections = [];

    public IEnumerable<Waypoint> GetAllWaypoints() => segments.SelectMany(segment => segment.waypoints);

    public Segment? GetSegmentById(int id) => segments.Find(segment => segment.id == id);

    public Waypoint? GetWaypointById(int id) => GetAllWaypoints().FirstOrDefault(waypoint => waypoint.id == id);
}
