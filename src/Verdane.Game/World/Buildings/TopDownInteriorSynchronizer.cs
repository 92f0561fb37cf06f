namespace Verdane.Game.World;

/// <summary>
/// Shares a door. Whoever uses it takes it over and says where the leaf is to stand, and every peer swings its own there. So a swing
/// that has begun also ends, whoever has the door by then.
/// </summary>
public sealed partial class TopDownInteriorSynchronizer : NetComponent
{
    /// <summary>By then a friend who has used the door has said so.</summary>
    private const float TimeToHearOfUse = 0.5f;

    [Wired] internal TopDownDoorController doorController;
    internal float timeAfterCollisionToTurnOfRigidbody = 2;
    internal bool synchronizeInteriorRotation;
    internal bool openOppositeToPlayer;

    private bool isWaitingForAuthority;

    [Synced(OnChange = nameof(FollowAim))]
    public partial Quaternion LastRotationSynchronized { get; set; }

    /// <summary>Nobody follows it: a door turns and never travels, and a modified game could wall others in with doors.</summary>
    [Synced]
    public partial Vector3 LastPositionSynchronized { get; set; }

    [Synced(OnChange = nameof(OnHeldChanged))]
    public partial bool IsHeld { get; set; }

    public bool IsValidForCollision => IsSpawned && !isWaitingForAuthority && !IsHeld;

    protected override void OnSpawned()
    {
        doorController.OnInteractEvent += OnDoorUsed;
        if (HasAuthority)
            PublishPose();
    }

    protected override void OnDespawned() => doorController.OnInteractEvent -= OnDoorUsed;

    protected override void OnEnable() => isWaitingForAuthority = false;

    protected override void OnTick()
    {
        if (HasAuthority)
            IsHeld = doorController.IsDuringInteraction;
    }

    /// <summary>Of two who use a door at once, one is given it, and the other leaves it at that.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority || Authority.IsNone || NetObject.IsRequestingAuthority)
            return;
        StopRoutines();
        if (isWaitingForAuthority)
            StartRoutine(UseUnlessFriendDoes(doorController.Aim));
    }

    protected override void OnContactEnter(in Contact contact)
    {
        if (!IsTouchOfLocalPlayer(contact))
            return;
        StopRoutines();
        NetObject.RequestAuthority();
    }

    protected override void OnContactExit(in Contact contact)
    {
        if (!IsTouchOfLocalPlayer(contact))
            return;
        StopRoutines();
        StartRoutine(ReleaseLater());
    }

    private bool IsTouchOfLocalPlayer(in Contact contact) =>
        IsValidForCollision && contact.Other.GetInParents<PlayerController>() is { HasAuthority: true };

    private void OnDoorUsed(bool isPressed)
    {
        if (!isPressed || doorController.IsDuringInteraction)
            return;
        StopRoutines();
        isWaitingForAuthority = true;
        NetObject.RequestAuthority();
        StartRoutine(Use());
    }

    /// <summary>A friend who is given the door may only have touched it.</summary>
    /// <param name="aim">Where the leaf stands unless they use it.</param>
    private IEnumerator<Wait> UseUnlessFriendDoes(Quaternion aim)
    {
        // Not before all that has come in with this news has been read: a friend's use may be in it.
        yield return Wait.Frame;
        FollowAim();
        yield return Wait.Seconds(TimeToHearOfUse);

        // Where it has moved on this peer only, it may still be on its way back.
        yield return Wait.Until(() => !doorController.IsDuringInteraction);
        if (IsHeld || Quaternion.Angle(doorController.Aim, aim) > 1)
        {
            isWaitingForAuthority = false;
            yield break;
        }

        NetObject.RequestAuthority();
        yield return Wait.For(Use());
    }

    private IEnumerator<Wait> Use()
    {
        yield return Wait.Until(() => HasAuthority);
        isWaitingForAuthority = false;
        var aim = doorController.Aim;
        doorController.ToggleDoor(openOppositeToPlayer ? PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position : null);
        PublishPose();
        Runner.Confirm(NetObject.Id, isInRoom =>
        {
            if (isInRoom || !IsProxy)
                return;

            // A friend had reached for the door a moment before, so for the others it has not moved.
            isWaitingForAuthority = true;
            StartRoutine(UseUnlessFriendDoes(aim));
        });
        yield return Wait.Until(() => !doorController.IsDuringInteraction);
        yield return Wait.For(ReleaseLater());
    }

    private IEnumerator<Wait> ReleaseLater()
    {
        yield return Wait.Seconds(timeAfterCollisionToTurnOfRigidbody);
        NetObject.ReleaseAuthority();
    }

    private void PublishPose()
    {
        LastPositionSynchronized = Transform.Position;
        if (synchronizeInteriorRotation)
            LastRotationSynchronized = doorController.Aim;
    }

    /// <summary>Also on the peer that has the door, which may have been given it together with the news of a friend's use.</summary>
    private void FollowAim()
    {
        if (!synchronizeInteriorRotation)
            return;

        var rotation = LastRotationSynchronized.Normalized;
        if (GameManager.Instance.IsGameReady)
            doorController.SwingTo(rotation);
        else
            doorController.StandAt(rotation);
    }

    private void OnHeldChanged() => doorController.IsInteractable = !IsHeld;
}
