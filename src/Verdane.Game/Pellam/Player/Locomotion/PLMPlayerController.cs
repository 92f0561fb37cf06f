/*
 * Moves a headset player's capsule after the head and the sticks, and shifts the rig when the head
 * must be brought back. Frame updates settle sprinting, capsule height and crouching, then hand
 * the crouch offset to the camera rig, whose adjusted eye height feeds back into the next checks.
 * Physics steps wait for the headset, then move, turn, limit the lean, read the ground and note
 * positions, and each of these relies on the ones before. Snap turns, teleports and head
 * corrections run as routines over several frames, and two flags keep a second one of the same
 * kind from starting.
 */
namespace Verdane.Game.Pellam;

/// <summary>Moves a player in a headset: the body follows the head, and the sticks move and turn it.</summary>
[RunOrder(RunOrderAttribute.Early + 30)]
public class PLMPlayerController : LocomotionTraits
{
    /// <summary>
    /// Tested on each axis alone: a stick at (0.09, 0.09) counts as unused although its length is
    /// about 0.13.
    /// </summary>
    private const float LeastStick = 0.1f;
    private const float LeastSprintStick = 0.01f;
    private const float HeadsetAtRest = 0.05f;

    /// <summary>How dark the view is before it is moved, and how clear again before that may happen anew.</summary>
    private const float Dark = 0.9f;

    /// <summary>
    /// Only X and Z are used. In the air without steering it stays as it was at take-off.
    /// </summary>
    protected Vector3 xzVelocity;
    /// <summary>
    /// Gravity changes it only off the ground. After a landing it keeps its last fall speed, so
    /// grounded steps go on moving the capsule down.
    /// </summary>
    protected float yVelocity;

    private readonly CrouchToggle crouch = new();
    private readonly HandPusher handPusher = new();
    private Vector3 cameraStart;
    /// <summary>
    /// Where the controllers were at the end of the last physics step; climbing moves the body by
    /// the difference.
    /// </summary>
    private Vector3 previousLeft;
    private Vector3 previousRight;
    /// <summary>
    /// The stick at the last rotation step. With a threshold of 0.75, going from 0.3 to 0.8 snaps,
    /// but going on from 0.8 to 0.9 does not.
    /// </summary>
    private float previousTurn;
    /// <summary>
    /// Infinite at first, so that the very first press cannot pass for the second half of a double
    /// click.
    /// </summary>
    private float sinceSprintPress = float.PositiveInfinity;
    /// <summary>
    /// While this is set the body does not follow the head, whose position means nothing yet.
    /// </summary>
    private bool awaitsHeadset;
    /// <summary>
    /// Held by CorrectCamera for its whole run. It blocks a second correction and the lean check,
    /// which would otherwise move the same view.
    /// </summary>
    private bool isCorrecting;

    public bool CanSprint
    {
        get;
        set
        {
            field = value;
            if (!value)
                ResetSprintInput();
        }
    } = true;

    public Body? RigidBody { get; private set; }

    public CharacterCapsule CharacterController { get; private set; } = null!;

    public PLMTeleporter? Teleporter { get; private set; }

    public PLMPlayerInputs Inputs { get; private set; } = null!;

    /// <summary>What counts as the place of the head.</summary>
    public Transform Neck { get; private set; } = null!;

    public virtual bool Sprinting { get; protected set; }

    /// <summary>How many times as fast as usual the player gets about.</summary>
    public virtual float Pace => 1;

    public bool IsGrounded { get; protected set; }

    public bool MovementEnabled { get; set; } = true;

    public bool RotationEnabled { get; set; } = true;

    public Vector3 PreviousPosition { get; private set; }

    public virtual float CameraHeight => CameraRig.AdjustedCameraHeight;

    /// <summary>
    /// Judged by the height of the eyes, so a player who really ducks counts as well as one who
    /// used the button.
    /// </summary>
    public bool IsCrouching => CameraHeight < CrouchMinHeight;

    public bool IsClimbing => LeftHand is { IsClimbing: true } || RightHand is { IsClimbing: true };

    /// <summary>
    /// Without a manager the comparison is null against true, which gives false.
    /// </summary>
    public bool CanClimb => PlayerAbilitiesManager.Current?.GetAbility(PlayerAbilityType.Climbing) == true;

    /// <summary>False while the view fades for a snap turn or a teleport.</summary>
    public bool MovementFadeFinished { get; private set; } = true;

    /// <summary>False from the start of a teleport's fade until the view is black.</summary>
    public bool TeleportFinished { get; set; } = true;

    public void SetTurnType(RotationType type) => RotationType = type;

    public void SetSnapAmount(float degrees) => SnapAmount = degrees;

    public void SetSmoothTurnSpeed(float speed) => SmoothTurnSpeed = speed;

    /// <summary>
    /// Arms the centring again. The headset is still compared with the position noted in OnCreate,
    /// not with where it is now.
    /// </summary>
    public virtual void Reset() => awaitsHeadset = InitialHMDAdjustment;

    /// <summary>
    /// The null check lets CanSprint be set to false before OnCreate has found the inputs.
    /// </summary>
    public void ResetSprintInput() => Inputs?.ResetSprintInput();

    public virtual void IgnoreCollision(IEnumerable<Collider?> colliders)
    {
        foreach (var collider in colliders)
        {
            if (collider.Exists())
                PhysicsWorld.IgnorePair(collider, CharacterController);
        }
    }

    /// <summary>Turns the player about the vertical until the headset looks along a direction.</summary>
    public void FaceDirection(Vector3 direction) =>
        Transform.Rotation = Quaternion.Between(Camera.Forward.Flat, direction.Flat) * Transform.Rotation;

    public void ForceStopClimbing()
    {
        if (IsGrabbingClimbable(LeftHand))
            LeftHand!.ForceRelease();
        if (IsGrabbingClimbable(RightHand))
            RightHand!.ForceRelease();
    }

    /// <summary>
    /// Goes by the tag of the held object, whereas IsClimbing asks the hands themselves.
    /// </summary>
    public bool IsGrabbingClimbable(PLMHandGrabber? hand) =>
        hand?.GrabbedTarget is { } held && held.Object.Tag == TagConverter.GetTag(GameTags.Climbable);

    /// <summary>True while the turn stick rests.</summary>
    public bool WaitForSnapTurn() => MathF.Abs(GetTurnAxis().X) < SmoothTurnThreshold;

    /// <summary>Runs a teleport when the view is black, unless a fade is under way.</summary>
    public void HandleTeleportationFadeAnimation(Action completion)
    {
        // A request made during a fade is dropped, not queued: its completion never runs.
        if (!MovementFadeFinished)
            return;

        // Cleared before the routine starts, so that a completion which sets it is not undone.
        // This class only clears it, so whoever asked for the teleport has to set it again.
        TeleportFinished = false;
        StartRoutine(HandleFadeAnimation(completion));
    }

    /// <summary>Leaves only what another player's copy of the rig needs, until they are restored.</summary>
    public void RemoveMultiplayerComponents() => SwitchMultiplayerComponents(false);

    /// <summary>Players come from a pool, so the next to use this rig may be its owner.</summary>
    public void RestoreMultiplayerComponents() => SwitchMultiplayerComponents(true);

    protected override void OnCreate()
    {
        CharacterController = Require<CharacterCapsule>();
        RigidBody = Get<Body>();
        Teleporter = Get<PLMTeleporter>();
        Inputs = Require<PLMPlayerInputs>();
        // Chosen once. A change of model in the save slot after this does not move the neck.
        Neck = FindNeck();
        cameraStart = Camera.LocalPosition;
        // A fader that content has assigned wins. If none is found either, it stays null and
        // CorrectCamera works without fading.
        ScreenFader ??= Stage.Find<PLMGlobalFadeFinder>()?.Get<PLMScreenFade>();
    }

    protected override void OnStart()
    {
        Reset();
        // Without this, climbing in the first step would measure the hands from the world's
        // origin.
        NotePositions();
        // A teleport is no acceleration, so the hands must not be pushed for it.
        Teleporter?.AfterTeleport.Add(handPusher.Restart);
    }

    protected override void OnFrame()
    {
        // The flag matters here: a collision lasts many frames, and each would start another
        // routine.
        if (HeadCollisionPushesBack && HeadCollision is { IsColliding: true } && !isCorrecting)
            StartRoutine(CorrectCamera());

        CheckSprinting();
        UpdateHeight();
        CheckCrouching();
        // After the check, so that a crouch begun in this frame moves at once, and before its
        // offset is passed on.
        crouch.Move(CrouchSpeed);
        CameraRig.PlayerControllerYOffset = crouch.Offset;
    }

    protected override void OnPhysicsStep()
    {
        if (awaitsHeadset)
            CheckCameraMovement();

        // The body itself stays on, or no zone would notice that a teleport takes it away.
        if (CharacterController.Enabled && Teleporter is not { IsTeleporting: true })
        {
            HandleMovement();
            // Turning comes after moving, so a turn first changes the direction of movement in the
            // next step.
            if (CanRotate())
                HandleRotation();
        }

        CheckLean();
        // Read after the capsule has moved. Jumping and gravity use this answer in the next step.
        CheckGrounded();
        // Last, so that the body's own move and turn are already in the noted positions and do not
        // look like a pull of the hands when climbing.
        NotePositions();
    }

    protected virtual bool CanRotate() => RotationEnabled && (RotateWhileTeleportAiming || Teleporter is not { IsAiming: true });

    /// <summary>Puts the headset over the body once it first moves: until then it has not been tracked.</summary>
    protected virtual void CheckCameraMovement()
    {
        if (Vector3.Distance(Camera.LocalPosition, cameraStart) < HeadsetAtRest)
            return;

        // Measured from the camera, not the neck. ShiftView drops the vertical part, so the eyes
        // keep their height.
        ShiftView(Transform.Position - Camera.Position);
        awaitsHeadset = false;
    }

    protected virtual void CheckGrounded() => IsGrounded = CharacterController.IsGrounded;

    /// <summary>Keeps the head from leaning further from the body than anybody's can.</summary>
    protected virtual void CheckLean()
    {
        if (isCorrecting || !LimitHeadDistance)
            return;

        // The head leans when the capsule could not follow it, as at a wall. Height plays no part.
        var lean = (Neck.Position - Transform.Position).Flat;
        if (lean.Length() <= MaxLean)
            return;

        // The fade brings the head all the way back over the body. Without it only the excess is
        // taken off: a lean of 0.8 with a limit of 0.5 shifts the view by 0.3.
        if (FadeFromLean)
            StartRoutine(CorrectCamera());
        else
            ShiftView(lean.Normalized * MaxLean - lean);
    }

    protected virtual void UpdateHeight()
    {
        CharacterController.Height = MathF.Max(CameraHeight, MinHeight);
        // The centre is lifted by half the height plus the skin, so the capsule's lower end stays
        // one skin above the body's origin at any height.
        CharacterController.Center = new Vector3(0, CharacterController.Height / 2 + CharacterController.Skin, 0);
    }

    /// <summary>Has the body follow the head as far as it can, while the view stays where the head is.</summary>
    protected virtual void HandleHMDMovement()
    {
        // Moving the body carries the rig along, which would double the head's own movement.
        // Putting this pose back cancels that.
        var view = CameraRig.Transform.Pose;
        var way = (Neck.Position - Transform.Position).Flat;
        if (way == Vector3.Zero)
            return;

        CharacterController.Move(way);
        CameraRig.Transform.Pose = view;
        // The restored pose would also undo any rise or drop of the body on uneven ground, so the
        // rig is set level with it again.
        CameraRig.Transform.LocalPosition = CameraRig.Transform.LocalPosition with { Y = 0 };
    }

    protected virtual void HandleRotation()
    {
        if (RotationType == RotationType.Smooth)
            HandleSmoothRotation();
        else if (RotationType == RotationType.Snap && IsSnapDue())
            HandleSnapRotation(GetTurnAxis().X);

        HandlMouseRotation();
        // Must follow the snap test. Noted earlier, the stick would be compared with itself and a
        // push would go unseen.
        previousTurn = GetTurnAxis().X;
    }

    protected virtual void HandlMouseRotation()
    {
        if (!MouseTurning)
            return;

        if (Inputs.IsMouseDown)
            Transform.Rotation *= Quaternion.FromYaw(Inputs.MouseAxis.X * MouseSensitivityX);
        // The pointer is captured only while the button is down.
        Engine.Input.Inputs.Mouse.IsCaptured = Inputs.IsMouseDown;
    }

    protected virtual Quaternion CalculateSnapRotation(float input) => Quaternion.FromYaw(input >= 0 ? SnapAmount : -SnapAmount);

    protected virtual void HandleSmoothRotation()
    {
        // The snap test doubles as the dead zone. At 90 degrees a second, a stick at 0.5 turns 0.9
        // degrees in a step of 0.02 seconds.
        if (!WaitForSnapTurn())
            Transform.Rotation = Quaternion.FromYaw(GetTurnAxis().X * SmoothTurnSpeed * Time.Delta) * Transform.Rotation;
    }

    protected virtual void HandleMovement()
    {
        // Climbing replaces walking, jumping and gravity for the step, as well as following the
        // head.
        if (CanClimb && IsClimbing)
        {
            HandleClimbing();
            return;
        }

        if (!awaitsHeadset)
            HandleHMDMovement();
        HandleHorizontalMovement();
        HandleVerticalMovement();
        AdjustHandAcceleration();
    }

    protected virtual void GetMovementDirection(out Vector3 forward, out Vector3 right)
    {
        // Flattened and made unit length again, so that looking or pointing downwards does not
        // slow the walk.
        var heading = DirectionStyle switch
        {
            PlayerDirectionMode.LeftController => LeftControllerTransform,
            PlayerDirectionMode.RightController => RightControllerTransform,
            _ => Camera,
        };
        (forward, right) = (heading.Forward.Flat.Normalized, heading.Right.Flat.Normalized);
    }

    protected virtual void HandleVerticalMovement()
    {
        // With the default values a fall from rest reaches its top speed of 2 after 0.8 seconds.
        if (!IsGrounded)
            yVelocity = MathF.Max(yVelocity - Gravity * Time.Delta, -MaxFallSpeed);
        else if (Inputs.IsJumpActivated && CanJump && MovementEnabled)
            yVelocity = JumpVelocity;

        // The walk and the fall go in one move, so the horizontal speed has to be worked out
        // before this.
        CharacterController.Move(new Vector3(xzVelocity.X, yVelocity, xzVelocity.Z) * Time.Delta);
    }

    protected virtual void HandleHorizontalMovement()
    {
        if (!IsGrounded && !CanSteerWhileJumping)
            return;

        // With movement disabled the stick reads as centred, so the player stops or slows down as
        // if it had been let go.
        var stick = MovementEnabled ? GetMovementAxis() : Vector2.Zero;
        var isUsed = MathF.Abs(stick.X) >= LeastStick || MathF.Abs(stick.Y) >= LeastStick;
        // By default a stick at 0.4 is halfway through the range of 0.1 to 0.7, which gives a
        // speed of 1.25. Instant acceleration multiplies that by the stick's length again, for a
        // velocity of 0.5; otherwise 1.25 is the limit gained over time.
        var speed = Sprinting ? RunSpeed
            : isUsed ? Scalar.Mix(MinMoveSpeed, MoveSpeed, Scalar.Share(MoveSpeedRange.Min, MoveSpeedRange.Max, stick.Length()))
            : MoveSpeed;
        // Scales the speed or its limit, but not how quickly the limit is reached.
        speed *= Pace;
        GetMovementDirection(out var forward, out var right);
        var direction = forward * stick.Y + right * stick.X;
        if (InstantAcceleration)
            xzVelocity = direction * speed;
        else if (isUsed)
            xzVelocity = (xzVelocity + direction * (Sprinting ? SprintAcceleration : Acceleration) * Time.Delta).LimitedTo(speed);
        else
            xzVelocity = Vector3.Approach(xzVelocity, Vector3.Zero, Deacceleration * Time.Delta);
    }

    /// <summary>
    /// HandleHMDMovement puts the rig back where it was, so its position leaves out the body's
    /// steps after the head, for which the hands need no push.
    /// </summary>
    protected virtual void AdjustHandAcceleration() =>
        handPusher.Push(CameraRig.Transform.Position, LeftHand, RightHand, LeftJointHand, RightJointHand);

    /// <summary>Pulls the body up by the hands, no faster with two than with one.</summary>
    protected virtual void HandleClimbing()
    {
        // Old minus new: a gripping hand pulled down by 0.1 lifts the body by 0.1. A hand that
        // does not climb adds nothing.
        var left = LeftHand is { IsClimbing: true } ? previousLeft - LeftControllerTransform.Position : Vector3.Zero;
        var right = RightHand is { IsClimbing: true } ? previousRight - RightControllerTransform.Position : Vector3.Zero;
        // Letting go starts a fall from rest, not from the speed before the grip.
        yVelocity = 0;
        // Two hands both pulling 0.1 add up to 0.2 and are cut to 0.1, while opposite pulls cancel
        // out.
        CharacterController.Move((left + right).LimitedTo(MathF.Max(left.Length(), right.Length())));
        handPusher.Restart();
    }

    protected virtual Vector2 GetMovementAxis() => Inputs.MovementAxis;

    protected virtual Vector2 GetTurnAxis() => Inputs.TurnAxis;

    protected virtual void CheckSprinting()
    {
        if (!CanSprint || !MovementEnabled)
        {
            Sprinting = false;
            return;
        }

        if (!Inputs.SprintRequiresDoubleClick)
        {
            Sprinting = Inputs.IsSprintingActivated;
        }
        else if (!Sprinting)
        {
            // With a threshold of 0.25, a press 0.2 seconds after the last one starts the sprint,
            // and a later one counts as a first press again. The input must report a press for a
            // single frame, or one press would serve as both. Once sprinting, further presses are
            // not read.
            sinceSprintPress += Time.Delta;
            if (Inputs.IsSprintingActivated)
                (Sprinting, sinceSprintPress) = (sinceSprintPress < DoubleClickThreshold, 0);
        }

        // Letting go of the stick ends the sprint in either mode and clears the input, so that
        // pushing it again does not resume it.
        if (GetMovementAxis().Length() < LeastSprintStick)
        {
            Sprinting = false;
            ResetSprintInput();
        }
    }

    protected virtual void CheckCrouching()
    {
        if (!CanCrouch)
            return;

        // Here the eyes are high and nothing moves: the button crouches, and a crouch still on
        // means the player has stood up for real. In the other branch the button takes a crouch
        // back, even halfway, and rising far enough from a low position ends it too.
        if (!crouch.IsMoving && !IsCrouching)
        {
            if (Inputs.IsCrouchActivated)
                Crouch();
            else if (crouch.IsOn)
                StopCrouching();
        }
        else if (crouch.IsOn && (Inputs.IsCrouchActivated || (IsCrouching && crouch.HasStoodUp(CameraHeight, CrouchHeight, MinHeight))))
        {
            StopCrouching();
        }
    }

    /// <summary>
    /// Passes how far to go down: eyes at 1.6 and a crouch height of 0.7 give 0.9.
    /// </summary>
    protected virtual void Crouch() => crouch.Crouch(CameraHeight - CrouchHeight);

    protected virtual void StopCrouching() => crouch.Stand();

    private Transform FindNeck()
    {
        // The save slot is only read when there is a female pivot to choose.
        var isFemale = FemaleNeckPivot is not null && UserSaveManager.CurrentPlayerSaveSlot.ModelType == PlayerModelType.Female;
        return (isFemale ? FemaleNeckPivot : MaleNeckPivot) ?? Camera;
    }

    private void SwitchMultiplayerComponents(bool isOn)
    {
        SwitchAll<PLMCamera>(isOn);
        SwitchAll<Camera>(isOn);
        SwitchAll<SoundListener>(isOn);
        SwitchAll<PLMScreenFade>(isOn);
        SwitchAll<PLMHeadCollision>(isOn);
        SwitchAll<PLMThrowingCenterOfMass>(isOn);
        SwitchAll<PLMControllerOffset>(isOn);
        SwitchAll<PLMJointHand>(isOn);
    }

    private void SwitchAll<T>(bool isOn) where T : Component
    {
        // Inactive objects are included, so those switched off along with their parents are
        // reached too. Restoring enables each component found, whatever its state was before.
        foreach (var component in Object.GetAllInChildren<T>(includeInactive: true))
            component.Enabled = isOn;
    }

    /// <summary>
    /// Moves the rig and not the body, and never vertically, so the head comes to the body.
    /// </summary>
    private void ShiftView(Vector3 way) => CameraRig.Transform.Position += way.Flat;

    private void NotePositions()
    {
        (previousLeft, previousRight) = (LeftControllerTransform.Position, RightControllerTransform.Position);
        PreviousPosition = Transform.Position;
    }

    /// <summary>One turn for each push of the stick.</summary>
    private bool IsSnapDue() => MathF.Abs(GetTurnAxis().X) >= SnapThreshold && MathF.Abs(previousTurn) <= SnapThreshold;

    private void HandleSnapRotation(float input)
    {
        // Worked out before the fade, so the turn keeps the direction of the push even if the
        // stick has moved by the time the view is black. A push during a fade is dropped.
        var turn = CalculateSnapRotation(input);
        if (!UserGameSettings.Settings.fadeWhenRotatingSnap)
            Transform.Rotation *= turn;
        else if (MovementFadeFinished)
            StartRoutine(HandleFadeAnimation(() => Transform.Rotation *= turn));
    }

    private IEnumerator<Wait> HandleFadeAnimation(Action completion)
    {
        MovementFadeFinished = false;
        // The flag has to come back even if the completion throws, or all later teleports and
        // faded turns would be refused.
        try
        {
            MovementFade.Fade(1, ScreenFadingSpeed);
            while (MovementFade.CurrentFade < 1)
                yield return Wait.Frame;

            completion();
            // Holds the black for a moment after the move, before the view clears.
            yield return Wait.Seconds(ScreenFadingTime);
            MovementFade.Fade(0, ScreenFadingSpeed);
            while (MovementFade.CurrentFade > 0)
                yield return Wait.Frame;
        }
        finally
        {
            MovementFadeFinished = true;
        }
    }

    /// <summary>Brings the head back over the body, out of sight.</summary>
    private IEnumerator<Wait> CorrectCamera()
    {
        isCorrecting = true;
        try
        {
            ScreenFader?.Fade(1, HeadCollisionFadeSpeed);
            while (ScreenFader is { CurrentFade: < Dark, IsFading: true })
                yield return Wait.Frame;

            // The head came back by itself, and the view is clear.
            if (ScreenFader is { CurrentFade: < Dark })
                yield break;

            // Without a fader both the wait and the early exit are skipped, and the view shifts at
            // once.
            ShiftView(Transform.Position - Neck.Position);
            ScreenFader?.Fade(0, HeadCollisionFadeSpeed);
            // Another correction may start once the fade is down to about 0.1, before the view is
            // wholly clear.
            while (ScreenFader is { CurrentFade: > 1 - Dark, IsFading: true })
                yield return Wait.Frame;
        }
        finally
        {
            isCorrecting = false;
        }
    }
}
