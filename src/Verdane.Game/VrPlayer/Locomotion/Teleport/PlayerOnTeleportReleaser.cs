/*
 * While enabled, listens to the teleporter's BeforeTeleport and then makes each hand let go of its
 * target if that target has relaseOnTeleport set.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has the hands let go of what cannot come along on a teleport.</summary>
public sealed class PlayerOnTeleportReleaser : Component
{
    [Wired] internal PLMTeleporter plmTeleporter;
    [Wired] internal PLMHandGrabber leftHand;
    [Wired] internal PLMHandGrabber rightHand;

    public void ForceStopRelease(Vector3 newPosition)
    {
        ReleaseHand(rightHand);
        ReleaseHand(leftHand);
    }

    public void ReleaseHand(PLMHandGrabber hand)
    {
        // An empty hand fails the pattern as well, so there is nothing to check before the call.
        if (hand.GrabbedTarget.OrNull() is { relaseOnTeleport: true })
            hand.ForceRelease();
    }

    protected override void OnEnable() => plmTeleporter.BeforeTeleport.Add(ForceStopRelease);

    protected override void OnDisable() => plmTeleporter.BeforeTeleport.Remove(ForceStopRelease);
}
