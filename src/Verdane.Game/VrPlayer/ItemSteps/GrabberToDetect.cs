namespace Verdane.Game.VrPlayer;

public enum GrabberToDetect
{
    /// <summary>The hand that holds the item.</summary>
    MainGrabber = 0,

    /// <summary>The hand on the part.</summary>
    PartGrabber = 1,
}
