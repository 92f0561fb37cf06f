namespace Verdane.Game.World;

/// <summary>Indicators drawn on the screen over their targets.</summary>
public sealed class UISpaceIndicatorPlacer : IndicatorPlacer
{
    /// <summary>How far in front of the camera a target must lie.</summary>
    internal float minScalarFOV = 0.2f;

    internal float minDistance;
    internal float maxDistance = float.PositiveInfinity;

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        var distance = Vector3.Distance(Viewer.Transform.Position, target.Position);
        var isVisible = Depth(target.Position) > minScalarFOV && distance > minDistance && distance < maxDistance;
        Show(marker, target, isVisible);
        if (isVisible)
            icon.Position = Viewer.ToScreen(target.Position) with { Z = 0 };
    }
}
