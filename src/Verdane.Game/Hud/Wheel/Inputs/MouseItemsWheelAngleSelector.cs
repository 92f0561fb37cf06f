namespace Verdane.Game.Hud;

/// <summary>The angle on the item wheel at which the mouse points from its hub, or a gamepad's stick leans.</summary>
public sealed class MouseItemsWheelAngleSelector : Component
{
    private const float StickThreshold = 0.5f;

    /// <summary>Whoever turns round on the run leaves the stick at rest for less than this.</summary>
    private const float SecondsOfRest = 0.2f;

    /// <summary>How soon a thumb lets go of the stick once the wheel has closed.</summary>
    private const float SecondsToLetGo = 0.3f;

    /// <summary>In the canvas's units, both ends excluded.</summary>
    internal MinMax<float> distanceFromCenter;

    /// <summary>
    /// Where the mouse lies since before the wheel opened. It points at nothing there, so that the key which opened the wheel also closes it.
    /// </summary>
    private Vector2? restingPlace;

    /// <summary>Until then the left stick goes on walking, and points at nothing.</summary>
    private float walksUntil;

    private static PlayerActions Actions => InputController.Instance.ControllsActions.Player;

    private static Vector2 Pointer => Actions.Point.Value.Vector2;

    public bool GetSelectedAngle(out float angle)
    {
        if (DeviceDetector.CurrentController == ControllerType.Gamepad && Inputs.Gamepad is { } pad)
            return GetStickAngle(pad, out angle);

        var pointer = Pointer;
        if (pointer != restingPlace)
            restingPlace = null;

        var distance = WheelGeometry.Measure(Transform, pointer, out var clockwise);
        var isSelected = restingPlace is null && distance > distanceFromCenter.Min && distance < distanceFromCenter.Max;
        angle = isSelected ? clockwise : 0;
        return isSelected;
    }

    /// <summary>A click means what lies under the mouse, even if it has not moved.</summary>
    public void OnClick() => restingPlace = null;

    protected override void OnEnable() =>
        (restingPlace, walksUntil) = (Pointer, Actions.Movement.IsHeld ? Time.SteadyNow + SecondsOfRest : 0);

    /// <summary>The right stick chooses, and leaves the left one to walk. Until it does, a player who stands still may use either.</summary>
    private bool GetStickAngle(GamepadDevice pad, out float angle)
    {
        var stick = pad.RightStick;
        if (stick.Value.Magnitude > StickThreshold)
        {
            walksUntil = float.PositiveInfinity;
        }
        else if (Time.SteadyNow >= walksUntil)
        {
            stick = pad.LeftStick;
        }
        else if (Actions.Movement.IsHeld)
        {
            walksUntil = MathF.Max(walksUntil, Time.SteadyNow + SecondsOfRest);
        }

        var lean = stick.Value.Vector2;
        if (stick == pad.LeftStick && lean != Vector2.Zero)
            InputController.Instance.TakeMove(SecondsToLetGo);

        angle = MathF.Atan2(lean.X, lean.Y) * Scalar.ToDegrees;
        return lean.Length() > StickThreshold;
    }
}
