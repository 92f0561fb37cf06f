namespace Verdane.Game.TopDown;

/// <summary>Where the mouse pointer is, and where the right stick would put it: on the screen, on the ground and at chest height.</summary>
public sealed class TopDownCursor : Component
{
    private const float AimHeight = 1;

    /// <summary>How long the arrow stays at least, for whoever has one hand on the mouse and one on a gamepad.</summary>
    private const float SecondsShown = 1;

    private static Vector2 simulatedPosition;
    private static LayerMask groundLayers;
    private static bool wasMousePositionManuallySet;

    internal LayerMask collisionLayerMask;

    private float shownUntil;

    public static Vector2 ScreenPosition { get; private set; }

    public static Vector3 WorldPosition => GetWorldPosition(ScreenPosition);

    public static Vector3 AimPosition => GetAimPosition(WorldPosition);

    public static Vector3 SimulatedWorldPosition => GetWorldPosition(simulatedPosition);

    public static Vector3 SimulatedAimPosition => GetAimPosition(SimulatedWorldPosition);

    public static void SetCursorPosition(Vector2 screenPosition)
    {
        Pointers.PutMouse(screenPosition);
        ScreenPosition = screenPosition;
        wasMousePositionManuallySet = true;
    }

    public static void SetCursorVisibility(bool visible) => Inputs.Mouse.IsHidden = !visible;

    protected override void OnEnable() => groundLayers = collisionLayerMask;

    protected override void OnFrame()
    {
        var actions = InputController.Instance.ControllsActions.Player;
        if (!wasMousePositionManuallySet)
            ScreenPosition = actions.Point.Value.Vector2;
        wasMousePositionManuallySet = false;
        simulatedPosition = Display.Size / 2 * (Vector2.One + actions.Look.Value.Vector2.Normalized);

        // A hand on the gamepad has no use for an arrow, which would lie on the survivor.
        var mouse = Inputs.Mouse;
        if (mouse.Delta != Vector2.Zero || mouse.Left.IsDown || mouse.Right.IsDown)
            shownUntil = Time.SteadyNow + SecondsShown;
        else if (DeviceDetector.IsGamepadInUse && Time.SteadyNow > shownUntil)
            SetCursorVisibility(false);
    }

    private static Vector3 GetWorldPosition(Vector2 pixel) =>
        Camera.Main is { } camera && Probe.CastRay(camera.RayThrough(pixel), out var hit, layers: groundLayers, triggers: false)
            ? hit.Point
            : Vector3.Zero;

    private static Vector3 GetAimPosition(Vector3 ground)
    {
        var eye = Camera.Main?.Transform.Position ?? Vector3.Zero;
        var sight = (ground - eye).Normalized;
        return sight.Y == 0 ? eye : eye + sight * ((ground.Y + AimHeight - eye.Y) / sight.Y);
    }
}
