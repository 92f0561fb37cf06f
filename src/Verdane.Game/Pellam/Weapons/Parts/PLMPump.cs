namespace Verdane.Game.Pellam;

/// <summary>The fore-end of a shotgun. It takes a jerk to get it going, and stays where the hand leaves it.</summary>
public class PLMPump : PLMCockingHandle
{
    public PLMPump()
    {
        Type = PLMCockingHandleType.Pump;
        LocksForward = true;
    }

    /// <summary>Whether it runs home, and loads, as soon as the hand lets go.</summary>
    public bool ResetOnRelease { get; set; }

    protected override void OnReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        base.OnReleased(hand, grabbable);
        if (ResetOnRelease && Object.IsActiveInHierarchy)
            Close();
    }
}
