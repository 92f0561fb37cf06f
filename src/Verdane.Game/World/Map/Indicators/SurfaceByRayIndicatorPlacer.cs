namespace Verdane.Game.World;

/// <summary>Indicators pulled onto the first surface between the camera and their target, keeping their apparent size.</summary>
public sealed class SurfaceByRayIndicatorPlacer : IndicatorPlacer
{
    internal float minDistance = 10;
    internal float defaultSize = 0.06f;

    /// <summary>How far beyond the surface an indicator stands, by the surface's distance.</summary>
    internal Curve positionToHitOffset = Curve.Constant(0);

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        if (marker is null)
            return;

        var eye = Viewer.Transform.Position;
        var distance = Vector3.Distance(eye, target.Position);
        var isAhead = Depth(target.Position) > 0;
        var isVisible = marker is INearMarker { DisplayOnlyWhenNear: true } ? distance < minDistance : distance > minDistance && isAhead;
        if (isVisible)
        {
            var direction = (target.Position - eye).Normalized;
            var reach = MathF.Min(LargestDistance, distance);
            if (Probe.CastRay(eye, direction, out var hit, reach, triggers: false))
                reach = hit.Distance + positionToHitOffset.Evaluate(hit.Distance);

            icon.Position = eye + direction * reach;
            if (isAhead)
                icon.LocalScale = new Vector3(reach * defaultSize);
        }

        Show(marker, target, isVisible);
    }
}
