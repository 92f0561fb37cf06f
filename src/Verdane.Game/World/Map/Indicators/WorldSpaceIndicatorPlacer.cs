/*
 * Shows an icon between two distances from the camera unless something close covers it, and tells
 * listeners the outcome on each call.
 */
namespace Verdane.Game.World;

/// <summary>Indicators as objects in the world, scaled with their distance.</summary>
public sealed class WorldSpaceIndicatorPlacer : StandingIndicatorPlacer
{
    internal float minDistance = 10;
    internal float maxDistance = 20;
    internal float defaultSize = 0.02f;
    internal float minSizeScale = 0.003f;
    internal float maxSizeScale = 0.004f;

    public event Action<Transform, bool>? OnChangeVisibility;

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        var eye = Viewer.Transform.Position;
        var way = WayTo(target);
        var distance = MathF.Min(Vector3.Distance(eye, target.Position), LargestDistance);
        var isVisible = distance > minDistance && distance < maxDistance && !IsCovered(way);
        // Only a visible indicator claims room, so a hidden one never pushes others higher.
        way = isVisible ? FindRoom(way) : way;
        // At the drawing limit only the direction of the way is kept, and the icon is pulled in to
        // LargestDistance, short of the far plane.
        icon.Position = eye + (distance < LargestDistance ? way : way.Normalized * distance);
        if (isVisible && Depth(target.Position) > 0)
            icon.LocalScale = new Vector3(Scalar.Clamp(distance * defaultSize, minSizeScale, maxSizeScale));

        Show(marker, target, isVisible);
        OnChangeVisibility?.Invoke(icon, isVisible);
    }
}
