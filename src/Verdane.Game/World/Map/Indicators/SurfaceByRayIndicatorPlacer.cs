namespace Verdane.Game.World;

/// <summary>
/// Indicators pulled onto the first surface between the camera and their target, keeping their apparent size. So the two eyes never see one
/// deeper than the wall that it is drawn over.
/// </summary>
public sealed class SurfaceByRayIndicatorPlacer : StandingIndicatorPlacer
{
    /// <summary>How fast an indicator goes back to its target once a post or a trunk has passed before it.</summary>
    private const float ReturnPace = 4;

    internal float minDistance = 10;
    internal float defaultSize = 0.06f;

    /// <summary>Half the width of an indicator at a scale of one.</summary>
    internal float halfWidth;

    /// <summary>What an indicator is pulled onto.</summary>
    internal LayerMask? surfaces;

    /// <summary>How far beyond the surface an indicator stands, by the surface's distance.</summary>
    internal Curve positionToHitOffset = Curve.Constant(0);

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        if (marker is null)
            return;

        var distance = Vector3.Distance(Viewer.Transform.Position, target.Position);
        var isAhead = Depth(target.Position) > 0;
        var way = WayTo(target);
        var isVisible = marker is INearMarker { DisplayOnlyWhenNear: true } ? distance < minDistance : distance > minDistance && isAhead;
        isVisible = isVisible && !IsCovered(way);
        if (isVisible)
            Stand(icon, FindRoom(way), isAhead);

        Show(marker, target, isVisible);
    }

    private void Stand(Transform icon, Vector3 way, bool isAhead)
    {
        var eye = Viewer.Transform.Position;
        var direction = way.Normalized;
        var farthest = MathF.Min(LargestDistance, way.Length());
        var reach = farthest;

        // Its sides count too, or it would be cut in half by the edge of a wall.
        var side = Vector3.Cross(Vector3.Up, direction) * (defaultSize * halfWidth);
        for (var edge = -1; edge <= 1; edge++)
        {
            if (Probe.CastRay(eye, (direction + side * edge).Normalized, out var hit, farthest, surfaces, triggers: false))
                reach = MathF.Min(reach, hit.Distance + positionToHitOffset.Evaluate(hit.Distance));
        }

        var shown = Vector3.Distance(eye, icon.Position);
        if (icon.Object.IsActive && shown < reach)
            reach = float.Lerp(shown, reach, 1 - MathF.Exp(-ReturnPace * Time.UnscaledDelta));

        icon.Position = eye + direction * reach;
        if (isAhead)
            icon.LocalScale = new Vector3(reach * defaultSize);
    }
}
