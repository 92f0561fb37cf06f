/*
 * Turns the state of PlayerMovement into animator parameters and applies the root motion of the
 * clips to the character capsule. On a body that is not a proxy, OnFrame copies the movement
 * values and OnLateFrame brings in the item action, both by changing the shared Shown state and
 * passing it to Show. OnRootMotion closes the loop: the clips picked by those parameters yield a
 * step, which moves the capsule that PlayerMovement reads again. Ready-made values can also come
 * in through SetAnimatorParameters.
 */
namespace Verdane.Game.Player;

/// <summary>Feeds the animator of a body seen over its shoulder, and moves the body by its clips.</summary>
public sealed class PlayerAnimatorController : BodyAnimator, IRootMotionHandler
{
    /// <summary>The largest share of a clip's step that is added to it.</summary>
    private const float MovementSpeedPercentage = 0.35f;

    /// <summary>A body that was held back by more than a tenth of the step gets no boost.</summary>
    private const float PositionChangeMinPercentagePow = 0.81f;

    /// <summary>How many steps the lengths below are measured by, so that the boost is the same at every frame rate.</summary>
    private const float StepsPerSecond = 60;

    /// <summary>The squared lengths of a step between which the boost grows.</summary>
    private static readonly MinMax<float> MovementDeltaPositionRangeSqrt = (0.002025f, 0.004225f);
    /// <summary>
    /// The full width of the range, 0.0022, by which the boost is scaled. Static fields are
    /// initialized in the order they are written, so this one must stay below the range it reads.
    /// </summary>
    private static readonly float MovementDeltaPositionRadius = MovementDeltaPositionRangeSqrt.Max - MovementDeltaPositionRangeSqrt.Min;

    [Wired] internal PlayerModelsController playerModelsController;
    internal float lookAtSmoothing = 0.6f;

    private readonly Odometer odometer = new();
    /// <summary>
    /// Asking for Rifle before any other type changes nothing, as ChangeWeaponType returns early
    /// for the type held here.
    /// </summary>
    private WeaponTypes currentWeaponType = WeaponTypes.Rifle;
    private ItemAction itemActionToSet;
    /// <summary>
    /// Set by one OnLateFrame and read by the next, which is what makes the one-frame delay.
    /// </summary>
    private bool setItemActionAtNextFrame;

    [Wired] public PlayerMovement MovementComponent { get; set; }

    public float LookAtSmoothing => lookAtSmoothing;

    /// <summary>
    /// Read from the active model on each access, so a result kept across a change of model would
    /// be out of date.
    /// </summary>
    public (Transform Root, Vector3 Position, Vector3 Rotation) HandRightJoint
    {
        get
        {
            var hand = playerModelsController.ActiveModel.handDataRight;
            return (hand.handRoot, hand.offsetPosition, hand.offsetRotation);
        }
    }

    /// <summary>
    /// The base goes first, then the parameters of this kind of body are added. RotationY gets the
    /// plain HorAimAngle, as no smoothed offset comes with the data.
    /// </summary>
    public override void SetAnimatorParameters(PlayerAnimationsData parameters)
    {
        base.SetAnimatorParameters(parameters);
        animator.Set(BodyParameters.StopDir, parameters.StopDir);
        animator.Set(BodyParameters.HorAimAngle, parameters.HorAimAngle);
        animator.Set(BodyParameters.VerAimAngle, parameters.VerAimAngle);
        animator.Set(BodyParameters.RotationY, parameters.HorAimAngle);
        animator.Set(BodyParameters.Grounded, parameters.IsGrounded);
        animator.Set(BodyParameters.CampfireRest, parameters.IsCampfireRest);
    }

    /// <summary>
    /// The item type is shown at once, but the action only waits in itemActionToSet until
    /// OnLateFrame takes it up.
    /// </summary>
    public void ItemStateChange(int itemtype, ItemAction actionType)
    {
        Show(Shown.SetItemType(itemtype));
        Using(actionType);
    }

    public void Using(ItemAction actionType) => itemActionToSet = actionType;

    public void SetItemUseTrigger() => animator.Fire(BodyParameters.Shot);

    public void ChangeWeaponType(WeaponTypes itemtype)
    {
        if (itemtype == currentWeaponType)
            return;
        // Stored before the lookup, so a type without a graph of its own keeps the present graph
        // and is not looked up again on the next call.
        currentWeaponType = itemtype;
        animator.Graph = ItemTypeAnimator.Find(animatorsForItemTypes, itemtype) ?? animator.Graph;
        animator.Advance(0);
    }

    /// <summary>
    /// The multiplier is the inverse of the argument: 2 gives 0.5, so the clip runs at half speed.
    /// </summary>
    public void ReloadSpeedChange(float reloadSpeed) => AdjustReloadSpeed(1 / reloadSpeed);

    public void AdjustReloadSpeed(float reloadTime) => animator.Set(BodyParameters.ReloadSpeedMultiplier, reloadTime);

    public void CampfireRest(bool state) => Show(Shown.SetIsCampfireRest(state));

    public void SetZoom(bool isZoom) => Show(Shown.SetIsZoom(isZoom));

    public void ChangeApplyRootMotion(bool toEnable) => animator.UsesRootMotion = toEnable;

    public void SetAvatar(BoneTree avatar) => animator.Bones = avatar;

    public void OnRootMotion(in RootStep step)
    {
        var capsule = MovementComponent.CharacterController;
        // A pending teleport replaces the step. Were the step applied as well, the body would land
        // beside its destination. Clearing the value makes the jump happen once.
        if (MovementComponent.PositionToTeleport is { } destination)
        {
            capsule.Transform.Position = destination;
            MovementComponent.PositionToTeleport = null;
            return;
        }

        var before = capsule.Transform.Position;
        capsule.Move(step.Offset);
        capsule.Transform.LocalRotation = (capsule.Transform.LocalRotation * step.Turn).Normalized;

        var counted = 1f;
        // Velocity is scaled to a sixtieth of a second rather than taken from step.Offset, which
        // grows with the frame time. The range thus spans 2.7 to 3.9 units per second, as 0.045
        // and 0.065 squared are its ends.
        var stride = (step.Velocity / StepsPerSecond).LengthSquared();
        var boostStart = MovementDeltaPositionRangeSqrt.Min;
        // Measured after the first Move, so it shows how far the capsule really got. Comparing
        // squares with 0.81 is the same as comparing lengths with 0.9.
        var followed = Vector3.DistanceSquared(before, capsule.Transform.Position);
        if (stride > boostStart && followed > PositionChangeMinPercentagePow * step.Offset.LengthSquared())
        {
            // At 3 units per second the stride is 0.05 squared, 0.0025, so the share is 0.35 *
            // 0.000475 / 0.0022, about 0.08. From 3.9 upwards it stays at 0.35.
            counted = MovementSpeedPercentage * MathF.Min(1, (stride - boostStart) / MovementDeltaPositionRadius);
            capsule.Move(step.Offset * counted);
        }

        // Gravity is used as a velocity, so the drop per second does not grow while the body is in
        // the air.
        if (!capsule.IsGrounded)
            capsule.Move(PhysicsWorld.Gravity * Time.Delta);
        if (HasAuthority)
            odometer.Add(counted * step.Offset.Length());
    }

    protected override void OnCreate()
    {
        playerModelsController.OnAvatarChanged += SetAvatar;
        if (!MovementComponent.Exists())
            Log.Error("PlayerMovement is not set in PlayerLocomotion", this);
    }

    protected override void OnFrame()
    {
        if (!IsProxy)
            MovementChange();
    }

    // An action is shown a frame late, so that one that ends at once never starts its clip.
    protected override void OnLateFrame()
    {
        if (IsProxy)
            return;
        if (setItemActionAtNextFrame)
            Show(Shown.SetItemAction(itemActionToSet));
        // Compared after the step above, so an action set this frame is shown in the next one at
        // the earliest, and one that is already shown raises no flag.
        setItemActionAtNextFrame = Shown.ItemAction != (int)itemActionToSet;
    }

    private void MovementChange()
    {
        Show((Shown with { IsGrounded = MovementComponent.CharacterController.IsGrounded })
            .SetMoveMagnitude(MovementComponent.MoveMagnitude)
            .SetMoveAngle(MovementComponent.AngleFromCameraForward)
            .SetSpeedPercentage(MovementComponent.SpeedPercentage)
            .SetStopDir(MovementComponent.StopDirection)
            .SetHorAimAngle(MovementComponent.Rotation.X)
            .SetVerAimAngle(MovementComponent.Rotation.Y)
            .SetIsSprinting(MovementComponent.IsSprinting));
        // Set after Show, so that the gradually turning camera offset is what stands in RotationY,
        // and not the HorAimAngle that SetAnimatorParameters puts there.
        animator.Set(BodyParameters.RotationY, MovementComponent.AimOffsetHorizontal);
    }
}
