/*
 * Carries a throw from input to flight in two steps. OnThrowInput fixes the target point, turns
 * the player and starts the animation; the animator's OnThrow event later calls Throw, which drops
 * one item and gives it the velocity from CalculateThrow. The flag isThrowing links the two steps
 * and is cleared when the held item changes. Meanwhile OnFrame keeps ShouldActiveCurve up to date
 * on the authority, which decides between a chosen target and PointAhead.
 */
namespace Verdane.Game.TopDown;

/// <summary>Throws what is in the hand: a throwable at the chosen target, anything else straight ahead.</summary>
public sealed partial class TopDownThrowingController : NetComponent, IAimingController, IPlayerComponentSetupable
{
    [Wired] internal PlayerAnimatorEvents playerAnimatorEvents;
    [Wired] internal TopDownPlayerController playerController;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownPlayerAnimatorController topDownPlayerAnimatorController;
    [Wired] internal PlayerAutoTargettingController autoTargettingController;
    [Wired] internal Transform throwingStart;
    internal float maxHeightMultiplier;
    internal float worldLevelRayHeight = 10;
    internal MinMax<float> distanceRange;
    internal LayerMask throwTargetLayerMask;
    internal float aimOffset;

    private bool isThrowing;
    /// <summary>
    /// Fixed at the input and used when the animation lets go, so a target that moves in between is
    /// not followed.
    /// </summary>
    private Vector3 targetPosition;

    /// <summary>
    /// Covers only live items of the ammo type. Other droppable items can still be thrown, but get
    /// no aiming and go to PointAhead.
    /// </summary>
    public bool IsActive =>
        inventoryController is { IsHoldingDroppable: true, DominantHandItem: { ItemType: ItemType.Ammo, IsLive: true } };

    public Quaternion LookRotationOffset => Quaternion.FromYaw(aimOffset);

    public Transform ThrowingStart => throwingStart;

    /// <summary>Holding a throwable with a target in range is aiming; the aim input plays no part.</summary>
    public bool ShouldActiveCurve { get; private set; }

    /// <summary>
    /// Each read runs a new search, so two reads may name different targets.
    /// </summary>
    public Transform? TargetTransform => autoTargettingController.GetClosestEnemy(isRange: true);

    /// <summary>Where a throw goes when there is no target.</summary>
    public Vector3 PointAhead =>
        GetPositionSnappedToWorldHeight(throwingStart.Position + autoTargettingController.Heading * ((distanceRange.Min + distanceRange.Max) / 2));

    /// <summary>
    /// A straight line to the landing point, not the direction in which the item leaves the hand.
    /// </summary>
    public Vector3 GetAimDirection() =>
        (GetThrowingRealTargetPosition(autoTargettingController.GetPlayerLookPoint(isRange: true)) - throwingStart.Position).Normalized;

    /// <summary>
    /// Replaces target with the point where the throw really lands, and the velocity is worked out
    /// for that point. Callers that show or keep the target must use the changed value.
    /// </summary>
    public void CalculateThrow(ref Vector3 target, out Vector3 startVelocity, out float maxHeight)
    {
        var start = throwingStart.Position;
        target = GetThrowingRealTargetPosition(target);
        startVelocity = ObliqueThrowMovementController.CalculateVelocity(start, target, maxHeightMultiplier, out maxHeight);
    }

    /// <summary>Where a throw at a point comes down: no further than the player can throw, and not at their own feet.</summary>
    public Vector3 GetThrowingRealTargetPosition(Vector3 point)
    {
        var start = throwingStart.Position;
        var offset = (point - start).Flat;
        var distance = offset.Length();
        // With a range of 2 to 10, a point 15 away is pulled in to 10 and one 1 away is pushed out
        // to 2. Distance is measured on the flat, and a moved point takes the height of the hand
        // until it is snapped below. A point right at the hand has no direction, so Heading stands
        // in.
        if (distance > distanceRange.Max)
            point = start + offset.Normalized * distanceRange.Max;
        else if (distance < distanceRange.Min)
            point = start + (distance > 0 ? offset.Normalized : autoTargettingController.Heading) * distanceRange.Min;
        return GetPositionSnappedToWorldHeight(point);
    }

    public void AutorityChange(bool hasAutority)
    {
        // Removed first, so that repeated calls leave a single subscription, and losing authority
        // leaves none.
        playerAnimatorEvents.OnThrow -= Throw;
        if (hasAutority)
            playerAnimatorEvents.OnThrow += Throw;
    }

    [RemoteCall(CallFrom.Authority, CallTo.All, IsEffect = true)]
    public void Rpc_EnableThrowVisuals(NetObject? networkObject) =>
        networkObject?.GetInChildren<ThrowableTrailController>()?.EnableTrailEmitting();

    protected override void OnEnable()
    {
        playerController.onUseInputStarted += OnThrowInput;
        inventoryController.OnItemChange += ResetThrowingStatus;
    }

    protected override void OnDisable()
    {
        playerController.onUseInputStarted -= OnThrowInput;
        inventoryController.OnItemChange -= ResetThrowingStatus;
        playerAnimatorEvents.OnThrow -= Throw;
    }

    protected override void OnFrame() => OnAimInput(HasAuthority && IsActive && TargetTransform is not null);

    private void OnAimInput(bool isAiming)
    {
        // The item's action is written only on a change. IsActive ensures that there is an item in
        // the hand; once it is gone, only the flag is reset.
        if (isAiming != ShouldActiveCurve && IsActive)
            inventoryController.DominantHandItem!.ActionType = isAiming ? ItemAction.ThrowingAim : ItemAction.Idle;
        ShouldActiveCurve = isAiming;
    }

    /// <summary>
    /// The ray starts above the point, so ground somewhat higher than the point is found as well.
    /// If nothing is hit, the point is returned as it came.
    /// </summary>
    private Vector3 GetPositionSnappedToWorldHeight(Vector3 point) =>
        Probe.CastRay(point + Vector3.Up * worldLevelRayHeight, Vector3.Down, out var hit, layers: throwTargetLayerMask, triggers: false)
            ? hit.Point
            : point;

    private void ResetThrowingStatus(ItemBehavior? item) => isThrowing = false;

    private void OnThrowInput()
    {
        var isForConsuming = inventoryController.DominantHandItem?.ItemData.ConsumableData is not null;
        // Consumables are not thrown, and a second press during a throw is ignored.
        if (isThrowing || isForConsuming || !inventoryController.IsHoldingDroppable)
            return;

        targetPosition = ShouldActiveCurve ? autoTargettingController.GetPlayerLookPoint(isRange: true) : PointAhead;
        playerController.RotateTo(Quaternion.FromYaw((targetPosition - Transform.Position).Yaw));
        // Set before the animation is requested, since Throw ignores an event that finds it false.
        isThrowing = true;
        topDownPlayerAnimatorController.Rpc_Throw();
    }

    /// <summary>The event also comes from a throw that was broken off for another item, which must stay in the hand.</summary>
    private void Throw()
    {
        if (!isThrowing)
            return;
        // Cleared before the checks below, so that a failed drop does not block the next throw.
        isThrowing = false;
        if (inventoryController.DominantHandItem is not { } held || inventoryController.DropItem(held.ItemData, 1) is not { } thrown)
            return;

        // The thrown item starts at the hand, where it would otherwise collide with the one still
        // held.
        thrown.ItemPhysics.IgnoreCollisions(held.ItemPhysics.colliders, true);
        thrown.Transform.Position = throwingStart.Position;
        // Calculated anew from where the hand is now, which is also where the item was just
        // placed.
        CalculateThrow(ref targetPosition, out var velocity, out _);
        thrown.GetInParents<Body>()?.Velocity = velocity;
        if (thrown.GetInParents<NetworkItemController>() is { } container)
        {
            container.OnItemReleased();
            // Passes the network object along so that each peer can switch on the trail of its own
            // copy.
            Rpc_EnableThrowVisuals(container.NetObject);
        }
    }
}
