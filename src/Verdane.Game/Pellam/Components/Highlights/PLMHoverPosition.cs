namespace Verdane.Game.Pellam;

/// <summary>Where a hovering grabber puts an indicator.</summary>
public enum PLMHoverPosition
{
    GrabPoint = 0,
    Self = 1,
    Transform = 2,
}
