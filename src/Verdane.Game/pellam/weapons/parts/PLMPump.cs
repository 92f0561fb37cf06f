namespace Verdane.Game.Pellam;

/// <summary>The fore-end of a shotgun. It takes a jerk to get it going, and stays where the hand leaves it.</summary>
public class PLMPump : PLMCockingHandle
{
    public PLMPump()
    {
        Type = PLMCockingHandleType.Pump;
        LocksForward = true;
    }
}
