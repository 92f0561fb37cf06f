namespace Verdane.Game.VrPlayer;

/// <summary>Has a physics hand let go.</summary>
public sealed class PLMItemReleaser : Component, IItemReleaser
{
    [Wired] internal VRPlayerController playerController;

    public void ReleaseItem(bool isDominantHand)
    {
        var (hand, other) = (playerController.GetHandGrabber(isDominantHand), playerController.GetHandGrabber(!isDominantHand));

        // A hand that only steadies the thing lets go first.
        if (other.GrabbedTarget?.MasterGrabbable is { } master && master == hand.GrabbedTarget)
            other.ForceRelease();
        hand.ForceRelease();
    }
}
