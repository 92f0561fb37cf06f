using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Lets players share a thing that hands can take. Whoever holds or touches it moves it for everybody, and nobody can take it out of a
/// friend's hand.
/// </summary>
public sealed partial class NetworkGrabLock : NetComponent, ISafeGuardInteractable
{
    /// <summary>By then a friend who closed a hand on it in the same moment has said so.</summary>
    private const float TimeToHearOfHolder = 0.3f;

    /// <summary>On a slow line it takes that long to hear that nobody else has.</summary>
    private const float LongestTimeToHear = 1.5f;

    [Wired] internal PLMGrabbable plmGrabbable;

    /// <summary>Null for what turns on a hinge, which sees to that itself.</summary>
    private Body? body;

    [Synced(OnChange = nameof(OnHeldChange))]
    public partial bool IsHeld { get; set; }

    private bool IsInOwnHand => plmGrabbable.HandGrabbers is [{ IsMine: true }, ..];

    /// <summary>What hangs on a player's back is not free for the others either.</summary>
    private bool IsWithPlayer => IsInOwnHand || plmGrabbable.Socket?.GetInParents<PlayerController>() is { IsMine: true };

    /// <summary>What falls out of the world is back in its place at once.</summary>
    public void HandleSafeGuardCollision(Collider collider) => Get<ItemResetter>()?.ResetItem();

    protected override void OnCreate() => body = Get<SharedTurn>() is null ? Require<Body>() : null;

    protected override void OnSpawned()
    {
        plmGrabbable.Grabbed.Add(CallItem);
        plmGrabbable.HandGrabbed.Add(GrabItem);
        plmGrabbable.HandFullReleased.Add(ReleaseItem);
        plmGrabbable.Socketed.Add(StoreItem);
        plmGrabbable.UnSocketed.Add(StoreItem);
        body?.IsKinematic = IsProxy;
    }

    protected override void OnDespawned()
    {
        plmGrabbable.Grabbed.Remove(CallItem);
        plmGrabbable.HandGrabbed.Remove(GrabItem);
        plmGrabbable.HandFullReleased.Remove(ReleaseItem);
        plmGrabbable.Socketed.Remove(StoreItem);
        plmGrabbable.UnSocketed.Remove(StoreItem);
    }

    protected override void OnAuthorityChanged()
    {
        // Hands and shelves see to the body of what they hold.
        if (!plmGrabbable.IsHandGrabbed && !plmGrabbable.IsSocketed)
            body?.IsKinematic = !HasAuthority;

        if (HasAuthority)
            IsHeld = IsWithPlayer;
        else if (IsInOwnHand)
            StartRoutine(SettleWhoHoldsIt());
        if (IsHeld)
            OnHeldChange();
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

        if (HasAuthority)
            IsHeld = true;
        else
            NetObject.RequestAuthority();
    }

    private void ReleaseItem(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (!hand.IsMine || (IsProxy && IsHeld))
        {
            body?.IsKinematic = IsProxy;
            return;
        }

        // For this peer it may have stood still when the hand closed on it.
        if (body is { IsKinematic: true })
            hand.LetFly(grabbable);

        if (HasAuthority)
            IsHeld = false;
        else
            NetObject.RequestAuthority();
    }

    private void StoreItem(PLMSocket socket, PLMGrabbable grabbable)
    {
        if (HasAuthority)
            IsHeld = IsWithPlayer;

        // It was perhaps put there while a friend moved it.
        if (!grabbable.IsSocketed)
            body?.IsKinematic = IsProxy;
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

    private void OnHeldChange() => plmGrabbable.CanBeGrabbed = HasAuthority || Authority.IsNone || !IsHeld;
}
