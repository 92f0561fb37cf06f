using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Lets players share a thing that hands can take. Whoever holds or touches it moves it for everybody, and nobody can take it out of a
/// friend's hand.
/// </summary>
public sealed partial class NetworkGrabLock : NetComponent
{
    /// <summary>By then a friend who closed a hand on it in the same moment has said so.</summary>
    private const float TimeToHearOfHolder = 0.3f;

    /// <summary>On a slow line it takes that long to hear that nobody else has.</summary>
    private const float LongestTimeToHear = 1.5f;

    [Wired] internal PLMGrabbable plmGrabbable;

    private Body body = null!;
    private Routine? waiting;

    [Synced(OnChange = nameof(OnHeldChange))]
    public partial bool IsHeld { get; set; }

    private bool IsInOwnHand => plmGrabbable.Grabbers is [{ IsMine: true, IsSocket: false }, ..];

    /// <summary>Moves the thing for everybody, unless somebody holds it.</summary>
    public void RunWithAuthority(Action action)
    {
        waiting?.Stop();
        if (IsSpawned)
            waiting = StartRoutine(WaitForAuthority(action));
        else
            action();
    }

    protected override void OnCreate() => body = Require<Body>();

    protected override void OnSpawned()
    {
        plmGrabbable.Grabbed.Add(GrabItem);
        plmGrabbable.Released.Add(ReleaseItem);
        body.IsKinematic = IsProxy;
    }

    protected override void OnDespawned()
    {
        plmGrabbable.Grabbed.Remove(GrabItem);
        plmGrabbable.Released.Remove(ReleaseItem);
    }

    protected override void OnAuthorityChanged()
    {
        // Hands and shelves see to the body of what they hold.
        if (!plmGrabbable.IsBeingHeld)
            body.IsKinematic = !HasAuthority;

        if (HasAuthority)
            IsHeld = IsInOwnHand;
        else if (IsInOwnHand)
            StartRoutine(SettleWhoHoldsIt());
    }

    protected override void OnContactEnter(in Contact contact)
    {
        if (IsSpawned && IsProxy && !IsHeld && !plmGrabbable.IsHandGrabbed && contact.Other.GetInParents<NetObject>() is { HasAuthority: true })
            NetObject.RequestAuthority();
    }

    /// <summary>A hand may also draw it in from afar. On a shelf it is anybody's.</summary>
    private void GrabItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (!grabber.IsMine || grabber.IsSocket)
            return;

        waiting?.Stop();
        if (HasAuthority)
            IsHeld = true;
        else
            NetObject.RequestAuthority();
    }

    private void ReleaseItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (grabber.IsSocket || grabbable.IsBeingHeld)
            return;

        if (!grabber.IsMine || (IsProxy && IsHeld))
        {
            body.IsKinematic = IsProxy;
            return;
        }

        // It flies on from here, though it stood still for this peer when the hand closed on it.
        if (body.IsKinematic)
        {
            body.IsKinematic = false;
            if (grabber is PLMHandGrabber hand)
                (body.Velocity, body.AngularVelocity) = (hand.ComputeThrowVelocity(grabbable, out var turning), turning);
        }

        if (HasAuthority)
            IsHeld = false;
        else
            NetObject.RequestAuthority();
    }

    /// <summary>Somebody else moves what this player holds. If one of their things only brushed against it, it comes back.</summary>
    private IEnumerator<Wait> SettleWhoHoldsIt()
    {
        var start = Time.Now;
        while (Time.Now < start + (IsHeld ? LongestTimeToHear : TimeToHearOfHolder))
            yield return Wait.Frame;
        if (HasAuthority || !IsInOwnHand)
            yield break;

        if (IsHeld)
            plmGrabbable.ForceRelease();
        else
            NetObject.RequestAuthority();
    }

    private IEnumerator<Wait> WaitForAuthority(Action action)
    {
        while (IsSpawned && !IsHeld)
        {
            if (HasAuthority)
            {
                action();
                yield break;
            }

            NetObject.RequestAuthority();
            yield return Wait.Frame;
        }
    }

    private void OnHeldChange() => plmGrabbable.CanBeGrabbed = HasAuthority || !IsHeld;
}
