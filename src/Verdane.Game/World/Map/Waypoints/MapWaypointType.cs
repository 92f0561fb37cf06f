namespace Verdane.Game.World;

/// <summary>Whether a waypoint is shared with the room or private.</summary>
public enum MapWaypointType
{
    GlobalPointOfInterest = 0,
    Local = 1,
}
