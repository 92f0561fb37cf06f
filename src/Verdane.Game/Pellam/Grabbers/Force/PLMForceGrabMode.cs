namespace Verdane.Game.Pellam;

/// <summary>How a thing comes from afar: thrown in an arc, or drawn in a straight line.</summary>
public enum PLMForceGrabMode
{
    GravityGloves = 0,
    ForcePull = 1,
}
