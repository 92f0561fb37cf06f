namespace Verdane.Game.World;

/// <summary>Puts an icon where its target must appear.</summary>
public interface IMarkersPlacer
{
    void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker);
}
