/*
 * Keeps its own vehicle count, but asks its segment about order, direction and successor.
 */
namespace Verdane.Game.World;

/// <summary>A point of a lane.</summary>
public sealed class Waypoint : Component
{
    [Wired] internal Segment segment;
    internal int id;

    public int CurrentVehiclesCount { get; set; }

    public bool IsFree => CurrentVehiclesCount < 1;

    public bool IsLastInSegment => segment.waypoints[^1] == this;

    /// <summary>
    /// A lone waypoint is both first and last; an empty segment list would throw.
    /// </summary>
    public bool IsFirstOrLastInSegment => segment.waypoints[0] == this || IsLastInSegment;

    public Vector3 DirectionToNext => segment.GetDirectionOfWaypoint(this);

    public Waypoint? NextWaypoint() => segment.NextWaypoint(this);
}
