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

    private bool IsInOwnHand => plmGrabbable.HandGrabbers is [{ IsMine: true }, ..];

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
        plmGrabbable.Grabbed.Add(CallItem);
        plmGrabbable.HandGrabbed.Add(GrabItem);
        plmGrabbable.HandFullReleased.Add(ReleaseItem);
        body.IsKinematic = IsProxy;
    }

    protected override void OnDespawned()
    {
        plmGrabbable.Grabbed.Remove(CallItem);
        plmGrabbable.HandGrabbed.Remove(GrabItem);
        plmGrabbable.HandFullReleased.Remove(ReleaseItem);
    }

    protected override void OnAuthorityChanged()
    {
        // Hands and shelves see to the body of what they hold.
        if (!plmGrabbable.IsHandGrabbed && !plmGrabbable.IsSocketed)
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

    /// <summary>What a hand calls from afar can only fly there once this peer moves it.</summary>
    private void CallItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (grabber is PLMForceGrabber { IsMine: true } && IsProxy)
            NetObject.RequestAuthority();
    }

    private void GrabItem(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine)
            return;

        waiting?.Stop();
        if (HasAuthority)
            IsHeld = true;
        else
            NetObject.RequestAuthority();
    }

    private void ReleaseItem(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine || (IsProxy && IsHeld))
        {
            body.IsKinematic = IsProxy;
            return;
        }

        // It flies on from here, though it stood still for this peer when the hand closed on it.
        if (body.IsKinematic)
        {
            body.IsKinematic = false;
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
