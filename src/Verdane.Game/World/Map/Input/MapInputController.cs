namespace Verdane.Game.World;

/// <summary>Turns input into what the full map understands. Points are in the space of the map's image.</summary>
public abstract class MapInputController : Component
{
    public event Action<ICustomMarker>? OnRemoveMarker;

    public event Action<Vector2>? OnAddMarker;

    public event Action<Vector2>? OnMoveMap;

    public event Action<float>? OnZoom;

    /// <summary>Removes the waypoint under the pointer, or else places one there.</summary>
    protected void HandleMarkerInput(UiPointer pointer, UiRect image) =>
        ToggleMarker(pointer.Hit.Object, pointer.PointIn(image, out var point) ? point : null);

    /// <param name="struck">What lies topmost there.</param>
    /// <param name="point">Null is beside the image.</param>
    protected void ToggleMarker(SceneObject? struck, Vector2? point)
    {
        if (struck?.GetInParents<WayPointMarker>() is { } marker)
            OnRemoveMarker?.Invoke(marker);
        else if (point is { } place)
            OnAddMarker?.Invoke(place);
    }

    protected void MoveMap(Vector2 step) => OnMoveMap?.Invoke(step);

    protected void Zoom(float change) => OnZoom?.Invoke(change);
}
