namespace Verdane.Game.World;

/// <summary>Places indicators as seen by the gameplay camera.</summary>
public abstract class IndicatorPlacer : Component, IMarkersPlacer
{
    private const float BeforeClipping = 1;

    protected static Camera Viewer => CameraController.Instance.MainCamera;

    /// <summary>The farthest that an indicator can be and still be drawn.</summary>
    protected static float LargestDistance => Viewer.Far - BeforeClipping;

    public abstract void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker);

    /// <summary>How far along the view's direction a point lies.</summary>
    protected static float Depth(Vector3 point) => Vector3.Dot(point - Viewer.Transform.Position, Viewer.Transform.Forward);

    protected static void Show(ICustomMarker? marker, Transform target, bool isVisible)
    {
        if (isVisible)
            marker?.Adjust(target);

        marker?.ChangeVisually(isVisible);
    }
}
