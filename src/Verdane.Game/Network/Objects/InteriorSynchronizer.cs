namespace Verdane.Game.Network;

/// <summary>Furniture that can be pushed about. It is frozen at rest, and simulated by the peer whose player touches or holds it.</summary>
public sealed partial class InteriorSynchronizer : NetComponent
{
    /// <summary>Further from its place than anybody carries a chair.</summary>
    private const float FarAway = 300;

    /// <summary>The parts that hands can grab. They are switched off while another player holds one.</summary>
    internal List<Component> plmGrabbables = [];

    internal List<Body> rigidbodies = [];
    internal float timeAfterCollisionToTurnOfRigidbody = 2;
    internal bool synchronizeInteriorRotation;

    private Pose place;
    private bool isWaitingForAuthority;

    [Synced(Accuracy = 0.001f)] public partial Quaternion LastRotationSynchronized { get; set; }
    [Synced(Accuracy = 0.001f)] public partial Vector3 LastPositionSynchronized { get; set; }
    [Synced(OnChange = nameof(OnHeldChange))] public partial bool IsHeld { get; set; }

    public bool IsValidForCollision => !isWaitingForAuthority && IsSpawned && !IsHeld;

    /// <summary>A hand of the local player has grabbed a part.</summary>
    public void OnGrabbed()
    {
        if (!IsSpawned)
            return;

        isWaitingForAuthority = true;
        GainAccess();
    }

    /// <summary>The last hand of the local player has let go.</summary>
    public void OnReleased()
    {
        if (!IsSpawned)
            return;

        ReturnAccessLater();
        isWaitingForAuthority = false;
        if (HasAuthority)
            IsHeld = false;
    }

    [RemoteCall(CallFrom.Authority, CallTo.Proxies)]
    public void RPC_DisableRigidBody() => Freeze(true);

    protected override void OnCreate() => place = Transform.Pose;

    protected override void OnEnable()
    {
        Freeze(true);
        isWaitingForAuthority = false;
    }

    protected override void OnSpawned()
    {
        if (HasAuthority)
            OnTick();
    }

    /// <summary>Whoever had it may have left it out of everybody's reach, or gone with it still in hand.</summary>
    protected override void OnAuthorityChanged()
    {
        if (!HasAuthority || isWaitingForAuthority)
            return;

        if (Vector3.Distance(Transform.Position, place.Position) > FarAway)
            Transform.Pose = place;
        if (!IsHeld)
            return;

        IsHeld = false;
        Freeze(false);
        ReturnAccessLater();
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            LastPositionSynchronized = Transform.Position;
        else
            Transform.Position = LastPositionSynchronized;

        if (!synchronizeInteriorRotation)
            return;

        if (HasAuthority)
            LastRotationSynchronized = Transform.Rotation;
        else
            Transform.Rotation = LastRotationSynchronized;
    }

    protected override void OnContactEnter(in Contact contact) => OnTriggerEnter(contact.Other);

    protected override void OnContactExit(in Contact contact) => OnTriggerExit(contact.Other);

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsValidForCollision && IsLocalPlayer(other))
            GainAccess();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsValidForCollision && IsLocalPlayer(other))
            ReturnAccessLater();
    }

    private static bool IsLocalPlayer(Collider collider) => collider.GetInParents<PlayerController>() is { HasAuthority: true };

    private void GainAccess()
    {
        StopRoutines();
        CancelCalls();
        NetObject.RequestAuthority();
        StartRoutine(SimulateOnceGranted());
    }

    private IEnumerator<Wait> SimulateOnceGranted()
    {
        yield return Wait.Until(() => HasAuthority);
        Freeze(false);
        RPC_DisableRigidBody();
        IsHeld |= isWaitingForAuthority;
        isWaitingForAuthority = false;
    }

    private void ReturnAccessLater()
    {
        StopRoutines();
        CancelCalls();
        CallAfter(timeAfterCollisionToTurnOfRigidbody, () =>
        {
            NetObject.ReleaseAuthority();
            Freeze(true);
        });
    }

    private void OnHeldChange()
    {
        if (IsHeld && HasAuthority)
            return;

        isWaitingForAuthority &= !IsHeld;
        plmGrabbables.ForEach(part => part.Enabled = !IsHeld);
    }

    private void Freeze(bool isFrozen) => rigidbodies.ForEach(body => body.IsKinematic = isFrozen);
}
