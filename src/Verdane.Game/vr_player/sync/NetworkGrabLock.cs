using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Lets players share a thing that hands can take. Whoever holds or touches it moves it for everybody, and nobody can take it out of a
/// friend's hand.
/// </summary>
public sealed partial class NetworkGrabLock : NetComponent
{
    [Wired] internal PLMGrabbable plmGrabbable;

    private Body body = null!;
    private Routine? waiting;

    [Synced(OnChange = nameof(OnHeldChange))]
    public partial bool IsHeld { get; set; }

    private bool IsInOwnHand => plmGrabbable.HandGrabbers is [{ IsMine: true }, ..];

    /// <summary>Does something to the thing that the others are to see, as soon as this peer may.</summary>
    public void RunWithAuthority(Action action)
    {
        waiting?.Stop();
        NetObject.RequestAuthority();
        waiting = StartRoutine(WaitForAuthority(action));
    }

    protected override void OnCreate() => body = Require<Body>();

    protected override void OnSpawned()
    {
        plmGrabbable.HandGrabbed.Add(GrabItem);
        plmGrabbable.HandFullReleased.Add(ReleaseItem);
        body.IsKinematic = IsProxy;
    }

    protected override void OnDespawned()
    {
        plmGrabbable.HandGrabbed.Remove(GrabItem);
        plmGrabbable.HandFullReleased.Remove(ReleaseItem);
    }

    protected override void OnAuthorityChanged()
    {
        if (!IsInOwnHand)
            body.IsKinematic = !HasAuthority;

        // Its holder has left.
        if (HasAuthority && !IsInOwnHand)
            IsHeld = false;
    }

    protected override void OnContactEnter(in Contact contact)
    {
        if (IsSpawned && IsProxy && !IsHeld && contact.Other.GetInParents<NetObject>() is { HasAuthority: true })
            NetObject.RequestAuthority();
    }

    private void GrabItem(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (hand.IsMine && !IsHeld)
            RunWithAuthority(() => IsHeld = true);
    }

    private void ReleaseItem(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine)
            return;

        // It flies on from here, though it stood still for this peer when the hand closed on it.
        var velocity = hand.ComputeThrowVelocity(grabbable, out var turning);
        if (body.IsKinematic)
            (body.IsKinematic, body.Velocity, body.AngularVelocity) = (false, velocity, turning);
        RunWithAuthority(() => IsHeld = false);
    }

    private IEnumerator<Wait> WaitForAuthority(Action action)
    {
        while (!HasAuthority)
            yield return Wait.Frame;
        action();
    }

    private void OnHeldChange() => plmGrabbable.CanBeGrabbed = HasAuthority || !IsHeld;
}
