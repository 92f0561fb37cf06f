namespace Verdane.Game.World;

/// <summary>
/// The map under a pointer: dragging pans, two buttons and the wheel zoom, and a click places or removes a waypoint. A pad, which has
/// no pointer, pans with its right stick, and has a button for the middle of the window.
/// </summary>
public sealed class MapInputActionController : MapInputController, IDragTarget, ITapTarget, IWheelTarget
{
    private const float StickSpeed = 600;
    private const float StickDeadzone = 0.2f;

    [Wired] internal UiRect mapRectMaskRectTransform;
    [Wired] internal UiRect mapRenderRectTransform;
    [Wired] internal Button zoomInButton;
    [Wired] internal Button zoomOutButton;
    [Wired] internal DeadzoneScrollBehaviour deadzoneScrollBehaviour;
    internal float zoomStep = 0.1f;

    /// <summary>Shows a player with a pad which place the button means.</summary>
    [Wired] internal SceneObject padMark;

    private bool hasPanned;

    public void OnDragStart(UiPointer pointer) => deadzoneScrollBehaviour.OnBeginDrag(pointer);

    public void OnDragMove(UiPointer pointer)
    {
        var step = deadzoneScrollBehaviour.OnDrag(pointer);
        hasPanned |= step != Vector2.Zero;
        MoveMap(step);
    }

    public void OnDragEnd(UiPointer pointer)
    {
        deadzoneScrollBehaviour.OnEndDrag();
        hasPanned = false;
    }

    /// <summary>Whoever has dragged the map has let go of it, and means no place.</summary>
    public void OnTap(UiPointer pointer)
    {
        if (!hasPanned)
            HandleMarkerInput(pointer, mapRenderRectTransform);
    }

    public void OnWheel(UiPointer pointer, Vector2 notches) => Zoom(notches.Y * zoomStep);

    protected override void OnCreate() => deadzoneScrollBehaviour.Viewport = mapRectMaskRectTransform;

    protected override void OnEnable()
    {
        zoomInButton.Clicked.Add(HandleZoomInButtonClick);
        zoomOutButton.Clicked.Add(HandleZoomOutButtonClick);
    }

    protected override void OnDisable()
    {
        zoomInButton.Clicked.Remove(HandleZoomInButtonClick);
        zoomOutButton.Clicked.Remove(HandleZoomOutButtonClick);
    }

    protected override void OnFrame()
    {
        padMark.SetActive(DeviceDetector.CurrentController == ControllerType.Gamepad);
        if (Inputs.Gamepad is not { } pad)
            return;

        if (pad.RightStick.Value.Vector2 is var lean && lean.Length() > StickDeadzone)
            MoveMap(-lean * StickSpeed * Time.UnscaledDelta);
        if (pad[GamepadButton.West].WentDown)
            MarkMiddle();
    }

    private void MarkMiddle()
    {
        var middle = mapRectMaskRectTransform.ToScreen(new Vector2(0.5f));
        ToggleMarker(Pointers.HitAt(middle).Object, mapRenderRectTransform.FromScreen(middle, out var point) ? point : null);
    }

    private void HandleZoomInButtonClick() => Zoom(zoomStep);

    private void HandleZoomOutButtonClick() => Zoom(-zoomStep);
}
