/*
 * Turns a grab of this object into a grab of the magazine in MagSocket. It can be grabbed only
 * while the socket is full; the grab empties the socket, and TakeMagazine puts the magazine into
 * the same hand after GrabDelay.
 */
namespace Verdane.Game.Pellam;

/// <summary>A hand that grabs this takes the magazine out of the gun.</summary>
public class PLMGrabMagazine : PLMHandGrabEvent
{
    public float GrabDelay { get; set; } = 0.05f;

    [Wired] public PLMSocket MagSocket { get; set; }

    protected override bool CheckEnableGrab() => MagSocket.IsGrabbing;

    protected override void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        base.OnHandGrabbed(hand, grabbable);
        if (MagSocket.GrabbedTarget.OrNull() is not { } magazine)
            return;
        MagSocket.ForceRelease();
        StartRoutine(TakeMagazine(hand, magazine));
    }

    private IEnumerator<Wait> TakeMagazine(PLMHandGrabber hand, PLMGrabbable magazine)
    {
        yield return Wait.Seconds(GrabDelay);
        // Much can change during the delay: the magazine may be destroyed or held elsewhere, or
        // the hand may hold something.
        if (magazine.Exists() && !magazine.IsBeingHeld && !hand.IsGrabbing)
            hand.TryGrab(magazine, force: true);
    }
}
