/*
 * Toggles the mini-map's canvas with a bound action, which this object enables and listens to from
 * its start until it is destroyed.
 */
namespace Verdane.Game.World;

/// <summary>Opens and closes a mini-map that floats in front of the camera.</summary>
public sealed class MapViewController : SceneSingleton<MapViewController>
{
    [Wired] internal BoundAction openMap;
    [Wired] internal IGUIPositionController positioner;
    [Wired] internal UiCanvas miniMap;

    /// <summary>Right, up and forward of the camera.</summary>
    internal Vector3 offset;

    public void OnShow(bool show) => miniMap.Object.SetActive(show);

    public void HideMinimap() => OnShow(false);

    protected override void OnStart()
    {
        HideMinimap();
        openMap.Performed += ShowMinimap;
        openMap.Enable();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        openMap.Disable();
        openMap.Performed -= ShowMinimap;
    }

    private void ShowMinimap(BoundAction action)
    {
        var camera = CameraController.Instance.MainCamera.Transform;
        // The offset turns with the camera, so (0, 0, 2) means two units ahead of it, whichever
        // way it looks. Placing comes before the toggle, so the map is already there when it
        // appears.
        positioner.Place(camera.Position + camera.Rotation * offset, null);
        OnShow(!miniMap.Object.IsActive);
    }
}
