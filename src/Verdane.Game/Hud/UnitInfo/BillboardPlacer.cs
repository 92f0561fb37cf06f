namespace Verdane.Game.Hud;

/// <summary>Puts a marker of a world canvas above its target, parallel to the camera.</summary>
public sealed class BillboardPlacer : Component, IMarkersPlacer
{
    internal float height;

    public void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker) =>
        icon.Pose = new Pose(target.Position + Vector3.Up * height, CameraController.Instance.MainCamera.Transform.Rotation);
}
