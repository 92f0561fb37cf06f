using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has a physics hand let go, and what it dropped fly off for everybody.</summary>
public sealed class PLMItemReleaser : Component, IItemReleaser
{
    private const float TimeToEnableCollisionAfterReleas = 0.1f;

    [Wired] internal VRPlayerController playerController;

    /// <summary>What tells the room of each hand's things, for both hands.</summary>
    internal List<HandSynchronizer> synchronizers = [];

    public void ReleaseItem(bool isDominantHand)
    {
        var (hand, other) = (playerController.GetHandGrabber(isDominantHand), playerController.GetHandGrabber(!isDominantHand));

        // A hand that only steadies the thing lets go first.
        if (other.GrabbedTarget?.MasterGrabbable is { } master && master == hand.GrabbedTarget)
            other.ForceRelease();
        hand.ForceRelease();
    }

    protected override void OnEnable() => synchronizers.ForEach(hand => hand.OnNetworkItemRealese += HandleNetworkItemRelease);

    protected override void OnDisable() => synchronizers.ForEach(hand => hand.OnNetworkItemRealese -= HandleNetworkItemRelease);

    private static IEnumerator<Wait> PassThrough(PLMHandGrabber hand, Collider[] colliders)
    {
        hand.HandPhysics.IgnoreCollision(colliders, true);
        yield return Wait.Seconds(TimeToEnableCollisionAfterReleas);
        hand.HandPhysics.IgnoreCollision(colliders, false);
    }

    private void HandleNetworkItemRelease(PLMHandGrabber hand, NetworkItemController container, PLMGrabbable grabbable)
    {
        StartRoutine(PassThrough(hand, [.. container.Object.GetAllInChildren<Collider>()]));
        var velocity = hand.ComputeThrowVelocity(grabbable, out var turning);
        container.SetThrowForce(velocity, turning);
    }
}
