/*
 * Counts the vehicles at a point and leaves order and direction to its segment, whose list must
 * contain it.
 */
namespace Verdane.Game.World;

/// <summary>A point of a lane.</summary>
public sealed class Waypoint : Component
{
    internal int id;

    [Wired] public Segment InSegment { get; init; }

    public int CurrentVehiclesCount { get; set; }

    public bool IsFree => CurrentVehiclesCount < 1;

    public bool IsLastInSegment => InSegment.waypoints[^1] == this;

    public bool IsFirstOrLastInSegment => InSegment.waypoints[0] == this || IsLastInSegment;

    /// <summary>
    /// At the segment's end this is the direction of arrival.
    /// </summary>
    public Vector3 DirectionToNext => InSegment.GetDirectionOfWaypoint(this);

    public Waypoint? NextWaypoint() => InSegment.NextWaypoint(this);
}
