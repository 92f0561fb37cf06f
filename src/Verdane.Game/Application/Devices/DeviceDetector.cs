/*
 * Watches the input devices each frame and remembers whether the player last used a gamepad or the
 * keyboard and mouse. OnFrame does the polling, and the setter of CurrentController raises
 * OnControllerChange when the kind differs. The device itself is fixed: CurrentDevice gets the
 * default in OnStart and matches no named DeviceType before that.
 */
namespace Verdane.Game.Application;

/// <summary>The device and controller of the top-down builds.</summary>
[RunOrder(RunOrderAttribute.Early * 2)]
public sealed class DeviceDetector : Component
{
    public const DeviceType DefaultDevice = DeviceType.PC;
    public const ControllerType DefaultController = ControllerType.Keyboard;

    private static readonly GamepadButton[] PadButtons = Enum.GetValues<GamepadButton>();

    public static DeviceType CurrentDevice { get; private set; }

    /// <summary>Raised when the player takes up another kind of controller.</summary>
    public static event Action? OnControllerChange;

    /// <summary>The one that the player touched last.</summary>
    public static ControllerType CurrentController
    {
        get;
        private set
        {
            // OnFrame assigns on each frame with input, so without this check a held stick would
            // raise the event over and over.
            if (field == value)
                return;
            field = value;
            OnControllerChange?.Invoke();
        }
    } = DefaultController;

    public static bool IsGamepadInUse => Inputs.Gamepad is { } pad && IsInUse(pad);

    public static ControllerType GetController() => CurrentController;

    public static DeviceType GetDevice() => DefaultDevice;

    protected override void OnCreate() => Object.KeepAcrossScenes();

    protected override void OnStart() => CurrentDevice = GetDevice();

    protected override void OnFrame()
    {
        // The gamepad wins when both are used in one frame, and a frame without input keeps the
        // last kind. Moving the mouse does not count, only its left button.
        if (IsGamepadInUse)
            CurrentController = ControllerType.Gamepad;
        else if (Inputs.Keyboard.Strokes.Length > 0 || Inputs.Mouse.Left.WentDown)
            CurrentController = ControllerType.Keyboard;
        Focus.IsAlwaysShown = CurrentController == ControllerType.Gamepad;
    }

    private static bool IsInUse(GamepadDevice pad)
    {
        foreach (var button in PadButtons)
        {
            if (pad[button].WentDown)
                return true;
        }

        // A stick counts for as long as it is off zero, whereas a button counts only when it goes
        // down.
        return !pad.LeftStick.Value.IsZero || !pad.RightStick.Value.IsZero;
    }
}
