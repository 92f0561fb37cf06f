namespace Verdane.Game.World;

/// <summary>Shares a door: whoever uses it takes it over for the swing, and the other peers follow its pose.</summary>
public sealed partial class TopDownInteriorSynchronizer : NetComponent
{
    /// <summary>By then a player who has taken a door to use it has been heard to hold it.</summary>
    private const float TimeToTakeOver = 0.2f;

    [Wired] internal TopDownDoorController doorController;
    internal float timeAfterCollisionToTurnOfRigidbody = 2;
    internal bool synchronizeInteriorRotation;
    internal bool openOppositeToPlayer;

    private bool isWaitingForAuthority;

    [Synced(OnChange = nameof(FollowPose), ProxiesOnly = true)]
    public partial Quaternion LastRotationSynchronized { get; set; }

    [Synced(OnChange = nameof(FollowPose), ProxiesOnly = true)]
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

    /// <summary>A holder who leaves in mid-swing cannot let go, so whoever inherits the door does it for them.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority && !isWaitingForAuthority && !doorController.IsDuringInteraction)
            IsHeld = false;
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

    private IEnumerator<Wait> Use()
    {
        yield return Wait.Until(() => HasAuthority);
        (IsHeld, isWaitingForAuthority) = (true, false);
        doorController.ToggleDoor(openOppositeToPlayer ? PlayerIdentity.LocalPlayerInstance?.MovementTransformRoot.Position : null);
        while (doorController.IsDuringInteraction || !HasAuthority)
        {
            yield return HasAuthority ? Wait.Frame : Wait.Seconds(TimeToTakeOver);
            Hold();
        }

        IsHeld = false;
        yield return Wait.For(ReleaseLater());
    }

    /// <summary>
    /// Somebody who reached for the door before they heard of this use may be given it in mid-swing. Unless they swing it themselves, it is
    /// asked back, or it would stay ajar.
    /// </summary>
    private void Hold()
    {
        if (!HasAuthority)
        {
            NetObject.RequestAuthority();
            return;
        }

        IsHeld = true;
        PublishPose();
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
            LastRotationSynchronized = Transform.Rotation;
    }

    private void FollowPose()
    {
        if (doorController.IsDuringInteraction)
            return;

        Transform.Position = LastPositionSynchronized;
        if (synchronizeInteriorRotation)
            Transform.Rotation = LastRotationSynchronized.Normalized;

        // In a hitch the whole swing can pass, and with it the news that somebody held the door. Its lock no longer matters then.
        if (!doorController.IsClosed)
            doorController.IsInteractable = !IsHeld;
    }

    private void OnHeldChanged()
    {
        doorController.IsInteractable = !IsHeld;
        if (HasAuthority || !IsHeld)
            return;
        StopRoutines();
        doorController.LetGo();
        isWaitingForAuthority = false;
    }
}
