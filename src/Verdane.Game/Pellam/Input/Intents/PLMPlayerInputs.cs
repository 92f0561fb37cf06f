/*
 * Turns both controllers' buttons and sticks into wishes such as move, turn, teleport, sprint,
 * crouch and grab. Each frame OnFrame calls UpdateInput, which asks the overridable getters and
 * stores their answers in properties, and then AfterInputUpdate. A derived class changes a control
 * by overriding its getter, while readers use the properties and need not know the controller.
 * Jump, crouch, stand and the trigger grabs also have button states, which Follow renews on each
 * update.
 */
namespace Verdane.Game.Pellam;

/// <summary>What the player wants, as read from both hands' controllers each frame. A game may read any of it otherwise.</summary>
[RunOrder(RunOrderAttribute.Early + 20)]
public class PLMPlayerInputs : Component
{
    /// <summary>
    /// Aiming starts below -0.5 and release counts above -0.25. A stick at -0.4 does neither, so a
    /// slight wobble does not flip between them.
    /// </summary>
    private const float TeleportAimY = -0.5f;
    private const float TeleportAimMostX = 0.3f;
    private const float TeleportReleaseY = -0.25f;
    private const float TrackpadTurnMostY = 0.6f;

    private PLMButtonState jumpState;
    private PLMButtonState crouchState;
    private PLMButtonState standState;
    private PLMButtonState leftTriggerGrabState;
    private PLMButtonState rightTriggerGrabState;

    public bool CanDistanceGrab { get; set; } = true;

    /// <summary>Whether the trigger holds things too.</summary>
    public bool CanTriggerGrab { get; set; }

    public PLMForceGrabActivation ForceGrabActivation { get; set; }

    /// <summary>
    /// The trigger must be past this, not at it: with 0.7, a squeeze of exactly 0.7 does not hold.
    /// </summary>
    public float TriggerGrabThreshold { get; set; } = 0.7f;

    /// <summary>Moves with the right stick and turns with the left one.</summary>
    public bool SwapMovementAxis { get; set; }

    public bool UseWASD { get; set; }

    public bool SprintRequiresDoubleClick { get; set; }

    /// <summary>
    /// While false, the last values stay as they were instead of being cleared.
    /// </summary>
    public bool UpdateInputs { get; set; } = true;

    /// <summary>Whether one hand moves by its stick while the other teleports.</summary>
    public bool IsMixedMovementEnabled { get; set; }

    public Vector2 MovementAxis { get; private set; }

    public Vector2 TurnAxis { get; private set; }

    public Vector2 MouseAxis { get; private set; }

    public bool IsTeleportActivated { get; private set; }

    public bool IsTeleportDeactivated { get; private set; }

    public bool IsSprintingActivated { get; private set; }

    public bool IsCrouchActivated { get; private set; }

    public bool IsStandActivated { get; private set; }

    public bool IsJumpActivated { get; private set; }

    public bool IsMouseDown { get; private set; }

    public PLMButtonState JumpState => jumpState;

    public PLMButtonState CrouchState => crouchState;

    public PLMButtonState StandState => standState;

    public PLMButtonState LeftTriggerGrabState => leftTriggerGrabState;

    public PLMButtonState RightTriggerGrabState => rightTriggerGrabState;

    public bool IsLeftGrabActivated { get; private set; }

    public bool IsLeftHoldActive { get; private set; }

    public bool IsLeftGripHoldActive { get; private set; }

    public bool IsLeftTriggerHoldActive { get; private set; }

    public bool IsLeftForceGrabActive { get; private set; }

    public bool IsLeftForceGrabActivated { get; private set; }

    public bool IsRightGrabActivated { get; private set; }

    public bool IsRightHoldActive { get; private set; }

    public bool IsRightGripHoldActive { get; private set; }

    public bool IsRightTriggerHoldActive { get; private set; }

    public bool IsRightForceGrabActive { get; private set; }

    public bool IsRightForceGrabActivated { get; private set; }

    public PLMController LeftController => PLMInputManager.Instance.LeftController;

    public PLMController RightController => PLMInputManager.Instance.RightController;

    public PLMControllerType LeftControllerType => LeftController.ControllerType;

    public PLMControllerType RightControllerType => RightController.ControllerType;

    public virtual PLMHandSide TeleportHandSide => IsMixedMovementEnabled ? PLMHandSide.Right : PLMHandSide.Left;

    public PLMController TeleportController =>
        (TeleportHandSide == PLMHandSide.Left) != IsMixedMovementEnabled ? LeftController : RightController;

    public bool GetGrabActivated(PLMHandSide side) => side == PLMHandSide.Left ? IsLeftGrabActivated : IsRightGrabActivated;

    public bool GetHoldActive(PLMHandSide side) => side == PLMHandSide.Left ? IsLeftHoldActive : IsRightHoldActive;

    public bool GetGripHoldActive(PLMHandSide side) => side == PLMHandSide.Left ? IsLeftGripHoldActive : IsRightGripHoldActive;

    public PLMButtonState GetTriggerGrabState(PLMHandSide side) =>
        side == PLMHandSide.Left ? leftTriggerGrabState : rightTriggerGrabState;

    /// <summary>
    /// CanDistanceGrab is asked again here, so switching it off takes effect at once, even between
    /// updates.
    /// </summary>
    public bool GetForceGrabActivated(PLMHandSide side) =>
        CanDistanceGrab && (side == PLMHandSide.Left ? IsLeftForceGrabActivated : IsRightForceGrabActivated);

    public bool GetForceGrabActive(PLMHandSide side) =>
        CanDistanceGrab && (side == PLMHandSide.Left ? IsLeftForceGrabActive : IsRightForceGrabActive);

    /// <summary>Forgets what the player wanted, as when the window loses focus.</summary>
    public void ResetInput()
    {
        ResetState(ref crouchState);
        ResetState(ref standState);
        ResetState(ref jumpState);
        ResetState(ref leftTriggerGrabState);
        ResetState(ref rightTriggerGrabState);
        MovementAxis = TurnAxis = MouseAxis = Vector2.Zero;
        IsTeleportActivated = IsTeleportDeactivated = IsSprintingActivated = false;
        IsCrouchActivated = IsStandActivated = IsJumpActivated = false;
        IsLeftGrabActivated = IsLeftHoldActive = IsRightGrabActivated = IsRightHoldActive = false;
    }

    /// <summary>Ends a sprint that goes on by itself, for those who have one.</summary>
    public virtual void ResetSprintInput() { }

    public void ResetState(ref PLMButtonState state) => state.Reset();

    public void SetState(ref PLMButtonState state, bool pressed) => state.Set(pressed);

    /// <summary>
    /// Opposite keys cancel out. W and D together give (1, 1), which is about 1.41 long, as it is
    /// not normalised.
    /// </summary>
    protected static Vector2 CheckWASD() => new(
        Pushed(Key.D) - Pushed(Key.A),
        Pushed(Key.W) - Pushed(Key.S));

    protected override void OnFrame()
    {
        UpdateInput();
        // Runs even when UpdateInputs is false and nothing new was read.
        AfterInputUpdate();
    }

    protected virtual void UpdateInput()
    {
        if (!UpdateInputs)
            return;

        // These states follow TriggerGrabThreshold, not the controller's own trigger button state,
        // so the two may change on different frames.
        Follow(ref leftTriggerGrabState, LeftController.Trigger > TriggerGrabThreshold);
        Follow(ref rightTriggerGrabState, RightController.Trigger > TriggerGrabThreshold);

        MovementAxis = GetMovementAxis();
        TurnAxis = GetTurnAxis();
        IsTeleportActivated = GetTeleportActivated();
        IsTeleportDeactivated = GetTeleportDeactivated();
        IsSprintingActivated = GetSprinting();
        // Ask this once per update: the override in GameControlsPLMPlayerInputs compares the stick
        // with the previous call, and a second call would lose the push.
        IsCrouchActivated = GetCrouch();

        IsLeftGrabActivated = GetIsLeftGrabActivated();
        IsLeftHoldActive = GetIsLeftHoldActive();
        IsRightGrabActivated = GetIsRightGrabActivated();
        IsRightHoldActive = GetIsRightHoldActive();
        (IsLeftForceGrabActivated, IsRightForceGrabActivated) = GetForceGrabActivated();
        (IsLeftForceGrabActive, IsRightForceGrabActive) = GetForceGrabActive();

        IsJumpActivated = GetIsJumpActivated();
        IsStandActivated = GetStand();
        (MouseAxis, IsMouseDown) = GetMouse();
        // Comes after the getters, because the states follow this frame's answers and not the
        // buttons. As the base GetCrouch is true only on the frame of the press, CrouchState is
        // let go on the next update even if the button stays down.
        Follow(ref crouchState, IsCrouchActivated);
        Follow(ref standState, IsStandActivated);
        Follow(ref jumpState, IsJumpActivated);
    }

    protected virtual void AfterInputUpdate()
    {
    }

    /// <summary>
    /// No control stands up or jumps here; a derived class has to supply both.
    /// </summary>
    protected virtual bool GetStand() => false;

    protected virtual bool GetIsJumpActivated() => false;

    protected virtual (bool Left, bool Right) GetForceGrabActivated() =>
        (StartsForceGrab(LeftController), StartsForceGrab(RightController));

    /// <summary>
    /// Follows the grip alone, whatever ForceGrabActivation is. With GripHoldTriggerPress it is
    /// therefore already true before the trigger starts the grab.
    /// </summary>
    protected virtual (bool Left, bool Right) GetForceGrabActive() =>
        (CanDistanceGrab && LeftController.GripButtonState.Active, CanDistanceGrab && RightController.GripButtonState.Active);

    /// <summary>
    /// The trigger does not count here even with CanTriggerGrab; its press is found in
    /// LeftTriggerGrabState.
    /// </summary>
    protected virtual bool GetIsLeftGrabActivated() => LeftController.GripButtonState.JustActivated;

    protected virtual bool GetIsLeftHoldActive()
    {
        // Both parts are stored as well as combined, so an override that does not call this one
        // must set them itself. The trigger part is kept even when CanTriggerGrab is off; it just
        // does not count as a hold then.
        IsLeftTriggerHoldActive = LeftController.Trigger > TriggerGrabThreshold;
        IsLeftGripHoldActive = LeftController.GripButtonState.Active;
        return IsLeftGripHoldActive || (CanTriggerGrab && IsLeftTriggerHoldActive);
    }

    protected virtual bool GetIsRightGrabActivated() => RightController.GripButtonState.JustActivated;

    protected virtual bool GetIsRightHoldActive()
    {
        IsRightTriggerHoldActive = RightController.Trigger > TriggerGrabThreshold;
        IsRightGripHoldActive = RightController.GripButtonState.Active;
        return IsRightGripHoldActive || (CanTriggerGrab && IsRightTriggerHoldActive);
    }

    protected virtual Vector2 GetMovementAxis()
    {
        // Keys win over the stick, but A and D together sum to zero, and then the stick is read.
        if (UseWASD && CheckWASD() is var keys && keys != Vector2.Zero)
            return keys;

        // On a Vive the trackpad counts only while it is pressed down, so a thumb resting on it
        // does not walk.
        var hand = SwapMovementAxis ? RightController : LeftController;
        return !hand.Vive ? hand.JoystickAxis
            : hand.TrackpadButtonState.Active ? hand.TrackpadAxis
            : Vector2.Zero;
    }

    protected virtual Vector2 GetTurnAxis()
    {
        var hand = SwapMovementAxis ? LeftController : RightController;
        // Presses near the top or bottom of the pad do not turn: (0.8, 0.3) is passed on, (0.3,
        // 0.8) gives zero. GetCrouch uses the top of this pad on a Vive.
        return !hand.Vive ? hand.JoystickAxis
            : hand.TrackpadButtonState.Active && MathF.Abs(hand.TrackpadAxis.Y) <= TrackpadTurnMostY ? hand.TrackpadAxis
            : Vector2.Zero;
    }

    /// <summary>
    /// On a Vive this is true for the one frame in which the menu button is let go. Elsewhere it is
    /// a level, not a moment: a stick at rest has Y 0, above -0.25, so it stays true while nobody
    /// teleports.
    /// </summary>
    protected virtual bool GetTeleportDeactivated() => RightController.Vive
        ? PLMController.GetButtonState(PLMHandSide.Right, PLMButtons.Menu).JustDeactivated
        : TeleportController.JoystickAxis.Y > TeleportReleaseY;

    /// <summary>
    /// The stick must be pulled back fairly straight: (0.1, -0.6) aims, while (0.4, -0.6) is too
    /// far to the side.
    /// </summary>
    protected virtual bool GetTeleportActivated() => RightController.Vive
        ? PLMController.GetButtonState(PLMHandSide.Right, PLMButtons.Menu).Active
        : TeleportController.JoystickAxis is var stick && stick.Y < TeleportAimY && MathF.Abs(stick.X) < TeleportAimMostX;

    protected virtual bool GetSprinting()
    {
        // Written on each call, so a value set from elsewhere lasts only until the next update.
        SprintRequiresDoubleClick = LeftController.Vive;
        // The left hand is checked for a Vive before the right one for WMR. Each choice is true
        // only on the frame of the press, so keeping up a sprint is left to the reader of
        // IsSprintingActivated.
        return LeftController.Vive ? LeftController.TrackpadButtonState.JustActivated
            : RightController.WMR ? RightController.TrackPadRight.JustActivated
            : LeftController.JoystickButtonState.JustActivated;
    }

    /// <summary>
    /// On WMR the right edge of the same pad sprints, so crouching takes the bottom one.
    /// </summary>
    protected virtual bool GetCrouch() => RightControllerType switch
    {
        PLMControllerType.Vive => RightController.TrackPadUp.JustActivated,
        PLMControllerType.WMR => RightController.TrackPadDown.JustActivated,
        _ => RightController.SecondaryButtonState.JustActivated,
    };

    protected virtual (Vector2 Axis, bool IsDown) GetMouse() => default;

    private static int Pushed(Key key) => Inputs.Keyboard.IsDown(key) ? 1 : 0;

    private static void Follow(ref PLMButtonState state, bool pressed)
    {
        // Reset has to come first, or it could wipe out what Set records for this frame.
        state.Reset();
        state.Set(pressed);
    }

    /// <summary>
    /// The switch binds tighter than the &amp;&amp;, so CanDistanceGrab guards both ways to start.
    /// With Grip, the frame of the grip press is enough; otherwise the trigger must go down while
    /// the grip is already held.
    /// </summary>
    private bool StartsForceGrab(PLMController hand) => CanDistanceGrab && ForceGrabActivation switch
    {
        PLMForceGrabActivation.Grip => hand.GripButtonState.JustActivated,
        _ => hand.GripButtonState.Active && hand.TriggerButtonState.JustActivated,
    };
}
