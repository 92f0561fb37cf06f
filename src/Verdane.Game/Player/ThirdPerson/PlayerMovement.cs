/*
 * Keeps the look angles and the wanted direction, and derives from them the body's yaw and the
 * values its animator reads. Move and RotatePlayer take input at any time, and OnPhysicsStep then
 * works out running and sprinting, turns the body and last the camera. That order matters, because
 * the look relative to the body is measured from the yaw the body has just been given. Walking
 * itself comes from PlayerAnimatorController, which reads these properties and moves the capsule
 * by the clips.
 */
namespace Verdane.Game.Player;

/// <summary>Turns move and look input into the heading and pace of a body seen over its shoulder. Its clips do the moving.</summary>
public sealed class PlayerMovement : Component
{
    private const float RunningMagnitude = 0.6f;
    private const float SprintMagnitude = 0.9f;
    private const float PercentageForSprint = 1.25f;
    private const float SprintAngleMin = -90;
    private const float SprintAngleMax = 90;
    private const float HorizontalRotationAnglePerSec = 60;
    private const float InputLimitWhenShooting = 0.2f;
    private const float InputLimitWhenShootingMeleeAttack = 0;
    private const float MinFallSpeed = 2;
    private const int LagSmoothing = 8;

    internal float movementStop = 0.05f;
    [Wired] internal PlayerStatUpgradeStrategy upgradeStrategy;
    internal float verticalAngleMin = -80;
    internal float verticalAngleMax = 80;
    internal float lookRotationReductionWhenZooming = 0.5f;

    private int lagFrames;
    /// <summary>
    /// No limit applies until a limit method is called. LimitMovementSpeedCancel then sets 1, not
    /// this starting value.
    /// </summary>
    private float inputMagnitudeLimit = float.MaxValue;
    private Vector3 moveDirection;
    private float targetPitch;
    private float targetYaw;

    public CharacterCapsule CharacterController => field ??= Require<CharacterCapsule>();

    public bool Falling { get; private set; }

    public Vector3 RelativeMoveDirection { get; set; }

    public float MoveMagnitude { get; private set; }

    public float AngleFromCameraForward { get; private set; }

    public float StopDirection { get; set; }

    /// <summary>The look's yaw relative to the body, and its pitch, upwards.</summary>
    public Vector2 Rotation { get; private set; }

    public bool UpdateRotationToCamera { get; set; }

    public float AimOffsetHorizontal { get; private set; }

    public bool IsSprinting { get; private set; }

    public bool IsRunningForward { get; private set; }

    public bool IsRotating { get; set; } = true;

    public Vector3? PositionToTeleport { get; set; }

    public float SpeedPercentage => Modifiers.SpeedPercentage;

    /// <summary>
    /// Built on first use rather than in an initializer, because upgradeStrategy is wired and must
    /// be there by then.
    /// </summary>
    private SpeedModifiers Modifiers => field ??= new SpeedModifiers(upgradeStrategy);

    private float BodyYaw
    {
        get => Transform.Euler.Y;
        set => Transform.Rotation = Quaternion.FromYaw(value);
    }

    public void Move(Vector2 moveInput)
    {
        var wanted = new Vector3(moveInput.X, 0, moveInput.Y);
        // Without input the last angle is kept, so it does not jump to straight ahead when the
        // player lets go.
        if (wanted != Vector3.Zero)
        {
            // In a run the body turns into the direction, so the legs go straight ahead.
            var turnsIntoIt = IsRunningForwardByAngle(wanted.Yaw) && !CameraController.IsZooming && !IsSprinting;
            // The run test uses the magnitude left by the previous call or physics step, as it is
            // refreshed only further down.
            AngleFromCameraForward = turnsIntoIt ? 0 : wanted.Yaw;
        }

        moveDirection = wanted.LimitedTo(inputMagnitudeLimit);
        UpdateValuesForAnimator();
        // Restarts the count by which OnPhysicsStep notices that input has ceased.
        lagFrames = 0;
    }

    public void RotatePlayer(Vector2 input)
    {
        if (!IsRotating)
            return;
        if (CameraController.IsZooming)
            input *= lookRotationReductionWhenZooming;
        // Yaw goes round while pitch stops at its limits: 350 plus 20 becomes 10, but a pitch of
        // 75 plus 10 stays at 80.
        targetYaw = Scalar.Wrap(targetYaw + input.X, 360);
        targetPitch = Scalar.Clamp(targetPitch + input.Y, verticalAngleMin, verticalAngleMax);
        CameraController.Current?.RotateCamera(new Vector3(targetPitch, targetYaw, 0));
    }

    public void MoveToPosition(Vector3 newPosition)
    {
        // Left for PlayerAnimatorController.OnRootMotion, which puts the capsule there and drops
        // that frame's step. The transform is set here too, so the new position can be read at
        // once.
        PositionToTeleport = newPosition;
        RelativeMoveDirection = Vector3.Zero;
        Transform.Position = newPosition;
    }

    public void AddSpeedPercent(float toAdd) => Modifiers.AddSpeedPercent(toAdd);

    public void UpdateFromSaveMovementSpeed() => Modifiers.UpdateFromSaveMovementSpeed();

    public void LimitMovementSpeedToShooting() => inputMagnitudeLimit = InputLimitWhenShooting;

    /// <summary>
    /// A limit of 0 stops the walking, yet Move still updates AngleFromCameraForward, since it
    /// reads the input before it is limited.
    /// </summary>
    public void LimitMovementSpeedToMelee() => inputMagnitudeLimit = InputLimitWhenShootingMeleeAttack;

    public void LimitMovementSpeedCancel() => inputMagnitudeLimit = 1;

    /// <summary>
    /// The angle has to be signed, as 315 is not taken for -45. Both ends are excluded: 45 at a
    /// magnitude of 0.7 is a forward run, but 90, or a magnitude of exactly 0.6, is not.
    /// </summary>
    public bool IsRunningForwardByAngle(float angle) => angle is > SprintAngleMin and < SprintAngleMax && MoveMagnitude > RunningMagnitude;

    public void UpdateValuesForAnimator() => MoveMagnitude = moveDirection.Length();

    /// <summary>
    /// Starts the look where the body already faces, so that the first turn does not swing it round
    /// to an old yaw.
    /// </summary>
    protected override void OnEnable() => targetYaw = BodyYaw;

    protected override void OnPhysicsStep()
    {
        WatchFall();
        if (RelativeMoveDirection.Length() < movementStop)
            RelativeMoveDirection = Vector3.Zero;
        // Without a new Move the direction lasts nine physics steps and is dropped on the tenth.
        // This bridges steps that fall between two inputs.
        if (lagFrames++ > LagSmoothing)
            moveDirection = Vector3.Zero;

        IsRunningForward = IsRunningForwardByAngle(AngleFromCameraForward);
        // Needs a forward run, nearly full input and a speed of at least 1.25, so a character
        // without enough speed bonus never sprints.
        IsSprinting = IsRunningForward && MoveMagnitude >= SprintMagnitude && SpeedPercentage >= PercentageForSprint;
        if (IsRotating)
            TurnBody();
        TurnCamera();
        UpdateValuesForAnimator();
    }

    protected override void OnLateFrame()
    {
        // Repeats the turn on each frame between physics steps. When TurnBody has just faced the
        // body along the look, Rotation.X is 0 and this follows targetYaw alone.
        if (UpdateRotationToCamera)
            BodyYaw = (targetYaw + Rotation.X).WrapAngle();
    }

    private void WatchFall()
    {
        if (CharacterController.IsGrounded && Falling)
            Log.Info("fall damage not implemented", this);
        Falling = !CharacterController.IsGrounded && (Falling || CharacterController.Velocity.Y > MinFallSpeed);
    }

    private void TurnBody()
    {
        // In a free run the body faces its path: a direction of 45 with a look of 30 gives a yaw
        // of 75. The camera gets the opposite correction for that turn.
        if (!UpdateRotationToCamera && IsRunningForward && !CameraController.IsZooming)
        {
            CameraController.Current?.RotationCorrection = new Vector2((-moveDirection.Yaw).WrapAngle(), -targetPitch);
            BodyYaw = moveDirection.Yaw + targetYaw;
        }
        else if (UpdateRotationToCamera || MoveMagnitude > 0)
        {
            // Otherwise the body faces the look, but only when it moves or is told to. Standing
            // still, it keeps its yaw and the look turns away from it.
            BodyYaw = targetYaw;
        }
    }

    private void TurnCamera()
    {
        Rotation = new Vector2((targetYaw - BodyYaw).WrapAngle(), -targetPitch);
        if (CameraController.Current is not { } rig)
            return;
        var offset = (rig.Forward.Yaw - BodyYaw).WrapAngle();
        // Follows the camera by at most 60 degrees a second, so a change of 30 takes half a
        // second. Without a camera the old offset stays.
        AimOffsetHorizontal = Scalar.Approach(AimOffsetHorizontal, offset, HorizontalRotationAnglePerSec * Time.Delta);
        rig.RotateCamera(new Vector3(targetPitch, targetYaw, 0));
    }
}
