/*
 * Drags pass through the deadzone behaviour, and what its OnDrag returns is handed to the
 * inherited MoveMap. Taps and the two buttons go straight to the inherited marker and zoom
 * handlers. The viewport is set at creation, while the button handlers are attached only as long
 * as the component is enabled.
 */
namespace Verdane.Game.World;

/// <summary>The map under a pointer: dragging pans, two buttons zoom, and a click places or removes a waypoint.</summary>
public sealed class MapInputActionController : MapInputController, IDragTarget, ITapTarget
{
    [Wired] internal UiRect mapRectMaskRectTransform;
    [Wired] internal UiRect mapRenderRectTransform;
    [Wired] internal Button zoomInButton;
    [Wired] internal Button zoomOutButton;
    [Wired] internal DeadzoneScrollBehaviour deadzoneScrollBehaviour;
    internal float zoomStep = 0.1f;

    public void OnDragStart(UiPointer pointer) => deadzoneScrollBehaviour.OnBeginDrag(pointer);

    public void OnDragMove(UiPointer pointer) => MoveMap(deadzoneScrollBehaviour.OnDrag(pointer));

    public void OnDragEnd(UiPointer pointer) => deadzoneScrollBehaviour.OnEndDrag();

    public void OnTap(UiPointer pointer) => HandleMarkerInput(pointer, mapRenderRectTransform);

    protected override void OnCreate() => deadzoneScrollBehaviour.Viewport = mapRectMaskRectTransform;

    /// <summary>
    /// Adds exactly the handlers that OnDisable removes, so disabling and enabling again does not
    /// make one click zoom twice.
    /// </summary>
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

    private void HandleZoomInButtonClick() => Zoom(zoomStep);

    /// <summary>
    /// Negates the shared step: at 0.1, the two buttons pass 0.1 and -0.1 to Zoom.
    /// </summary>
    private void HandleZoomOutButtonClick() => Zoom(-zoomStep);
}
