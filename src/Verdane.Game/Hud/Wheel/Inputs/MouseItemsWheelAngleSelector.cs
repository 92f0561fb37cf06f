namespace Verdane.Game.Hud;

/// <summary>The angle on the item wheel at which the mouse points from its hub, or a gamepad's stick leans.</summary>
public sealed class MouseItemsWheelAngleSelector : Component
{
    private const float StickThreshold = 0.5f;

    /// <summary>In the canvas's units, both ends excluded.</summary>
    internal MinMax<float> distanceFromCenter;

    /// <summary>
    /// Where the mouse lies since before the wheel opened. It points at nothing there, so that the key which opened the wheel also closes it.
    /// </summary>
    private Vector2? restingPlace;

    private static Vector2 Pointer => InputController.Instance.ControllsActions.Player.Point.Value.Vector2;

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

    protected override void OnEnable() => restingPlace = Pointer;

    private static bool GetStickAngle(GamepadDevice pad, out float angle)
    {
        var lean = pad.LeftStick.Value.Vector2 + pad.RightStick.Value.Vector2;
        angle = MathF.Atan2(lean.X, lean.Y) * Scalar.ToDegrees;
        return lean.Length() > StickThreshold;
    }
}
