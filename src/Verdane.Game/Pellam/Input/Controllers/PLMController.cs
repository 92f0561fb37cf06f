/*
 * Turns the raw values of a controller into button states with press and release edges, finger
 * curls and speeds, once a frame. OnFrame drives it: a derived class fills the raw properties in
 * UpdateInput, the dead zone is applied, each button passes through CheckButtonState, and then
 * speeds and curls follow. Each controller keeps its own states and copies them, with its curls,
 * to static arrays for its side, so that other code can ask by side without holding a controller.
 * Side and InputMap should be set before the first frame.
 */
namespace Verdane.Game.Pellam;

/// <summary>
/// One hand-held controller as of this frame: its axes and buttons, how far its fingers are curled, and how fast it moves.
/// What derives from it fills the raw values.
/// </summary>
[RunOrder(RunOrderAttribute.Early + 10)]
public abstract class PLMController : Component
{
    private const int FingerCount = 5;
    /// <summary>
    /// The length of the speed history in frames, not in seconds: at 100 frames a second it spans
    /// two seconds.
    /// </summary>
    private const int VelocitySamples = 200;

    /// <summary>In the order in which they are brought up to date.</summary>
    private static readonly PLMButtons[] UpdateOrder =
    [
        PLMButtons.Grip, PLMButtons.Trigger, PLMButtons.JoystickButton, PLMButtons.TrackPadButton, PLMButtons.Primary,
        PLMButtons.Secondary, PLMButtons.Menu, PLMButtons.PrimaryTouch, PLMButtons.SecondaryTouch, PLMButtons.JoystickTouch,
        PLMButtons.TrackPadTouch, PLMButtons.TriggerTouch, PLMButtons.ThumbTouch, PLMButtons.TriggerNearTouch,
        PLMButtons.ThumbNearTouch, PLMButtons.TrackPadUp, PLMButtons.TrackPadLeft, PLMButtons.TrackPadRight, PLMButtons.TrackPadDown,
    ];

    /// <summary>
    /// Indexed by the value of PLMButtons but sized by UpdateOrder, so a new button has to be added
    /// to both. Static fields are initialized from top to bottom, so UpdateOrder has to stay above
    /// these arrays.
    /// </summary>
    private static readonly PLMButtonState[] LeftStates = new PLMButtonState[UpdateOrder.Length];
    private static readonly PLMButtonState[] RightStates = new PLMButtonState[UpdateOrder.Length];

    /// <summary>
    /// What this controller worked out itself. The static arrays hold copies, which another
    /// controller on the same side would overwrite.
    /// </summary>
    private readonly PLMButtonState[] states = new PLMButtonState[UpdateOrder.Length];
    /// <summary>
    /// Consulted only while InputMap.TriggerUseAnalog is on. The grip has a rule of its own, so the
    /// two are judged separately.
    /// </summary>
    private PressRule triggerRule;
    private PressRule gripRule;

    /// <summary>The latest curls of the left hand, thumb first.</summary>
    public static float[] LeftFingerCurls { get; } = new float[FingerCount];

    /// <inheritdoc cref="LeftFingerCurls"/>
    public static float[] RightFingerCurls { get; } = new float[FingerCount];

    /// <summary>
    /// Chooses both the device that is read and the static arrays that are written. Anything but
    /// Right counts as left.
    /// </summary>
    public PLMHandSide Side { get; set; }

    public bool IsActive { get; set; }

    /// <summary>The tracked hand that this reads.</summary>
    public XrHand HandNode => Side == PLMHandSide.Right ? XrSession.RightHand : XrSession.LeftHand;

    public XrHand Device => HandNode;

    public Vector2 ThumbstickDeadZone { get; set; }

    /// <summary>
    /// The base checks for grip and trigger read this in every frame, so it cannot stay null while
    /// they are in use.
    /// </summary>
    public PLMInputSettings InputMap { get; set; } = null!;

    public PLMFingerSettings? FingerSettings { get; set; }

    public PLMControllerType ControllerType { get; set; }

    public bool Knuckles => ControllerType == PLMControllerType.Knuckles;

    public bool WMR => ControllerType == PLMControllerType.WMR;

    public bool Vive => ControllerType == PLMControllerType.Vive;

    /// <summary>
    /// A copy, as with the other state properties: changing what is returned leaves the stored
    /// state as it was.
    /// </summary>
    public PLMButtonState GripButtonState => states[(int)PLMButtons.Grip];

    public PLMButtonState TriggerButtonState => states[(int)PLMButtons.Trigger];

    public PLMButtonState PrimaryButtonState => states[(int)PLMButtons.Primary];

    public PLMButtonState SecondaryButtonState => states[(int)PLMButtons.Secondary];

    public PLMButtonState MenuButtonState => states[(int)PLMButtons.Menu];

    public PLMButtonState PrimaryTouchButtonState => states[(int)PLMButtons.PrimaryTouch];

    public PLMButtonState SecondaryTouchButtonState => states[(int)PLMButtons.SecondaryTouch];

    public PLMButtonState JoystickButtonState => states[(int)PLMButtons.JoystickButton];

    public PLMButtonState TrackpadButtonState => states[(int)PLMButtons.TrackPadButton];

    public PLMButtonState JoystickTouchState => states[(int)PLMButtons.JoystickTouch];

    public PLMButtonState TrackPadTouchState => states[(int)PLMButtons.TrackPadTouch];

    public PLMButtonState TriggerTouchState => states[(int)PLMButtons.TriggerTouch];

    public PLMButtonState ThumbTouchState => states[(int)PLMButtons.ThumbTouch];

    public PLMButtonState TriggerNearTouchState => states[(int)PLMButtons.TriggerNearTouch];

    public PLMButtonState ThumbNearTouchState => states[(int)PLMButtons.ThumbNearTouch];

    public PLMButtonState TrackPadUp => states[(int)PLMButtons.TrackPadUp];

    public PLMButtonState TrackPadLeft => states[(int)PLMButtons.TrackPadLeft];

    public PLMButtonState TrackPadRight => states[(int)PLMButtons.TrackPadRight];

    public PLMButtonState TrackPadDown => states[(int)PLMButtons.TrackPadDown];

    /// <summary>
    /// Raw just after UpdateInput; from CorrectDeadzone on, small deflections read as 0.
    /// </summary>
    public Vector2 JoystickAxis { get; protected set; }

    public Vector2 TrackpadAxis { get; protected set; }

    public bool PrimaryButton { get; protected set; }

    public bool SecondaryButton { get; protected set; }

    public bool JoystickClicked { get; protected set; }

    public bool TrackPadClicked { get; protected set; }

    public bool MenuButton { get; protected set; }

    public bool PrimaryTouch { get; protected set; }

    public bool SecondaryTouch { get; protected set; }

    public float Grip { get; protected set; }

    public float GripForce { get; protected set; }

    public float Trigger { get; protected set; }

    public bool ThumbTouch { get; protected set; }

    public bool TriggerTouch { get; protected set; }

    public bool ThumbNearTouch { get; protected set; }

    public bool TriggerNearTouch { get; protected set; }

    /// <summary>
    /// Decides the grip only while InputMap.GripUseAnalog is off; otherwise Grip is measured
    /// against the thresholds. TriggerButton works the same way for the trigger.
    /// </summary>
    public bool GripButton { get; protected set; }

    public bool TriggerButton { get; protected set; }

    public bool JoystickTouch { get; protected set; }

    public bool TrackPadTouch { get; protected set; }

    /// <summary>Thumb first: 0 is stretched, 1 curled.</summary>
    public float[] FingerCurls { get; } = new float[FingerCount];

    public float ThumbCurl => FingerCurls[0];

    public float IndexCurl => FingerCurls[1];

    public float MiddleCurl => FingerCurls[2];

    public float RingCurl => FingerCurls[3];

    public float PinkyCurl => FingerCurls[4];

    /// <summary>
    /// Read from the device after the buttons are updated, so a derived class that reads it in
    /// UpdateInput or a press check sees the value of the frame before.
    /// </summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>In radians a second about each axis.</summary>
    public Vector3 AngularVelocity { get; private set; }

    public float VelocityMagnitude { get; private set; }

    public float AngularVelocityMagnitude { get; private set; }

    /// <summary>Speeds, one a frame, the newest first.</summary>
    public CircularBuffer<float> RecentVelocities { get; } = new(VelocitySamples);

    /// <summary>The state that a side's controller published last.</summary>
    public static PLMButtonState GetButtonState(PLMHandSide side, PLMButtons button) => Published(side)[(int)button];

    /// <summary>The state of any of this controller's buttons.</summary>
    public PLMButtonState StateOf(PLMButtons button) => states[(int)button];

    /// <summary>Sets a pressed flag on a state of this controller's, and publishes it.</summary>
    public void SetButtonState(PLMButtons button, ref PLMButtonState state, bool pressed)
    {
        // The state has to be complete by now, Value included, because the next line publishes a
        // copy of it. A button that was up and is set to pressed gets JustActivated; setting it
        // again in the same update keeps that flag.
        state.Set(pressed);
        Published(Side)[(int)button] = state;
    }

    public void ResetButton(ref PLMButtonState state) => state.Reset();

    /// <summary>The mean speed of the last seconds, counting one sample for each physics step.</summary>
    public float GetAverageVelocity(float seconds)
    {
        // A time longer than the history is cut to the samples held.
        var count = MathF.Min(seconds / Time.PhysicsStep, RecentVelocities.Size);
        var sum = 0f;
        for (var index = 0; index < count; index++)
            sum += RecentVelocities[index];

        // A time of zero or less leaves nothing to average and gives 0 instead of a division by
        // zero.
        return count > 0 ? sum / count : 0;
    }

    public void ResetTrackedVelocities()
    {
        // As many zeros as the buffer holds, so no older speed survives. Velocity and
        // VelocityMagnitude are left alone.
        for (var index = 0; index < VelocitySamples; index++)
            RecentVelocities.Enqueue(0);
    }

    /// <summary>
    /// Treats each axis by itself and does not rescale what remains: with a dead zone of (0.2,
    /// 0.2), (0.1, 0.9) becomes (0, 0.9). A value exactly at the limit passes.
    /// </summary>
    public void CorrectDeadzone() => JoystickAxis = new Vector2(
        MathF.Abs(JoystickAxis.X) < ThumbstickDeadZone.X ? 0 : JoystickAxis.X,
        MathF.Abs(JoystickAxis.Y) < ThumbstickDeadZone.Y ? 0 : JoystickAxis.Y);

    /// <summary>Sends one haptic impulse. No device of ours has a frequency to choose.</summary>
    public virtual void Vibrate(float amplitude, float duration = 1, float frequency = 1) => Device.Vibrate(amplitude, duration);

    /// <summary>
    /// Fills the history with zeros, so an average taken in the first frames counts the time before
    /// them as standing still.
    /// </summary>
    protected override void OnStart() => ResetTrackedVelocities();

    protected override void OnFrame()
    {
        // Has to come first, since the dead zone, the buttons and the curls all work from the
        // values it fills.
        UpdateInput();
        CorrectDeadzone();
        foreach (var button in UpdateOrder)
            CheckButtonState(button, ref states[(int)button]);

        // Stores the magnitude before it is refreshed below, so the newest entry in the history is
        // the speed from the frame before.
        RecentVelocities.Enqueue(VelocityMagnitude);
        (Velocity, AngularVelocity) = (Device.Velocity, Device.AngularVelocity);
        (VelocityMagnitude, AngularVelocityMagnitude) = (Velocity.Length(), AngularVelocity.Length());
        // Comes after the button loop because the curls depend on this frame's touch states.
        UpdateFingerCurls();
        // Copies the values into the static array rather than replacing it, so a reference to that
        // array stays current.
        FingerCurls.CopyTo(Side == PLMHandSide.Right ? RightFingerCurls : LeftFingerCurls, 0);
        // Last, so that an override sees the states, speeds and curls of this frame.
        AfterInputUpdate();
    }

    protected virtual void AfterInputUpdate()
    {
    }

    /// <summary>
    /// Without FingerSettings the curls keep their last values, which are 0 from the start.
    /// </summary>
    protected virtual void UpdateFingerCurls() => FingerSettings?.Evaluate(
        FingerCurls, Grip, Trigger, TriggerTouchState.Active, PrimaryTouchButtonState.Active, SecondaryTouchButtonState.Active,
        TrackPadTouchState.Active, JoystickTouchState.Active, Knuckles);

    /// <summary>Fills the raw values.</summary>
    protected abstract void UpdateInput();

    protected virtual void CheckButtonState(PLMButtons button, ref PLMButtonState state)
    {
        // Clears the edges and Value but keeps Active, which the grip and trigger rules below
        // still read as the state of the last update. It has to run before Value is set, or it
        // would wipe it.
        ResetButton(ref state);
        state.Value = button switch
        {
            PLMButtons.Grip => Grip,
            PLMButtons.Trigger => Trigger,
            _ => 0,
        };
        // The pressed flag is worked out before the state changes, so comparing it with the old
        // Active yields the edges. A trigger that was up and is now pressed gets JustActivated for
        // this frame only.
        SetButtonState(button, ref state, IsPressed(button));
    }

    /// <summary>
    /// Passes the rule the current pull and whether the trigger was held at the last update. The
    /// release threshold is null unless the settings turn a separate one on. An override can
    /// replace the whole decision.
    /// </summary>
    protected virtual bool GetIsTriggerPressed() => InputMap.TriggerUseAnalog
        ? triggerRule.Evaluate(
            Trigger, TriggerButtonState.Active, InputMap.TriggerThreshold,
            InputMap.TriggerUseReleaseThreshold ? InputMap.TriggerReleaseThreshold : null, InputMap.TriggerRequireReset)
        : TriggerButton;

    /// <summary>
    /// The same decision for the grip, with its own settings and its own rule.
    /// </summary>
    protected virtual bool GetIsGripPressed() => InputMap.GripUseAnalog
        ? gripRule.Evaluate(
            Grip, GripButtonState.Active, InputMap.GripThreshold,
            InputMap.GripUseReleaseThreshold ? InputMap.GripReleaseThreshold : null, InputMap.GripRequireReset)
        : GripButton;

    private static PLMButtonState[] Published(PLMHandSide side) => side == PLMHandSide.Right ? RightStates : LeftStates;

    /// <summary>
    /// Maps a button to its raw flag, except that grip and trigger go through their overridable
    /// checks. The four pad directions need a click as well as a position, and their thresholds are
    /// distances from the centre: with 0.5 on every side, a click at (-0.8, 0.7) gives left and up
    /// together. A value without a case counts as not pressed.
    /// </summary>
    private bool IsPressed(PLMButtons button) => button switch
    {
        PLMButtons.Grip => GetIsGripPressed(),
        PLMButtons.Trigger => GetIsTriggerPressed(),
        PLMButtons.Primary => PrimaryButton,
        PLMButtons.PrimaryTouch => PrimaryTouch,
        PLMButtons.Secondary => SecondaryButton,
        PLMButtons.SecondaryTouch => SecondaryTouch,
        PLMButtons.Menu => MenuButton,
        PLMButtons.JoystickButton => JoystickClicked,
        PLMButtons.TrackPadButton => TrackPadClicked,
        PLMButtons.JoystickTouch => JoystickTouch,
        PLMButtons.TriggerTouch => TriggerTouch,
        PLMButtons.ThumbTouch => ThumbTouch,
        PLMButtons.TriggerNearTouch => TriggerNearTouch,
        PLMButtons.ThumbNearTouch => ThumbNearTouch,
        PLMButtons.TrackPadTouch => TrackPadTouch,
        PLMButtons.TrackPadLeft => TrackPadClicked && TrackpadAxis.X <= -InputMap.Axis2DLeftThreshold,
        PLMButtons.TrackPadRight => TrackPadClicked && TrackpadAxis.X >= InputMap.Axis2DRighThreshold,
        PLMButtons.TrackPadUp => TrackPadClicked && TrackpadAxis.Y >= InputMap.Axis2DUpThreshold,
        PLMButtons.TrackPadDown => TrackPadClicked && TrackpadAxis.Y <= -InputMap.Axis2DDownThreshold,
        _ => false,
    };
}
