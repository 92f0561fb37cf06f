namespace Verdane.Game.World;

/// <summary>Indicators as objects in the world, scaled with their distance.</summary>
public sealed class WorldSpaceIndicatorPlacer : IndicatorPlacer
{
    private const float CoverWidth = 0.12f;

    internal float minDistance = 10;
    internal float maxDistance = 20;
    internal float defaultSize = 0.02f;
    internal float minSizeScale = 0.003f;
    internal float maxSizeScale = 0.004f;
    internal float indicatorHeightOffset;

    /// <summary>How far apart two indicators are kept, for each metre away.</summary>
    internal float spacing = 0.05f;

    /// <summary>What hides an indicator by standing close before it, where that would seem to be painted on it.</summary>
    internal LayerMask closeCover;
    internal float coveredWithin = 5;

    private readonly List<Vector3> taken = [];
    private int takenFrame;

    public event Action<Transform, bool>? OnChangeVisibility;

    public override void PlaceOnMap(Transform target, Transform icon, ICustomMarker? marker)
    {
        var eye = Viewer.Transform.Position;
        var raised = target.Position + Vector3.Up * indicatorHeightOffset;
        var distance = MathF.Min(Vector3.Distance(eye, target.Position), LargestDistance);
        var isVisible = distance > minDistance && distance < maxDistance && !IsCovered(eye, raised - eye);
        var way = isVisible ? FindRoom(raised - eye) : raised - eye;
        icon.Position = eye + (distance < LargestDistance ? way : way.Normalized * distance);
        if (isVisible && Depth(target.Position) > 0)
            icon.LocalScale = new Vector3(Scalar.Clamp(distance * defaultSize, minSizeScale, maxSizeScale));

        Show(marker, target, isVisible);
        OnChangeVisibility?.Invoke(icon, isVisible);
    }

    private bool IsCovered(Vector3 eye, Vector3 way) =>
        Probe.CastSphere(eye, CoverWidth, way, out _, MathF.Min(coveredWithin, way.Length()), closeCover, triggers: false);

    /// <summary>Of two that would be seen in one place, the later hangs higher.</summary>
    private Vector3 FindRoom(Vector3 way)
    {
        if (takenFrame != Time.Frame)
            taken.Clear();
        takenFrame = Time.Frame;

        var distance = MathF.Max(way.Flat.Length(), 1);
        var place = way / distance;
        foreach (var other in taken)
        {
            // It rises while they draw together, and does not jump.
            var closeness = Scalar.Clamp01(2 - Vector3.Distance(place.Flat, other.Flat) / spacing);
            if (closeness > 0 && MathF.Abs(place.Y - other.Y) < spacing)
                place.Y = float.Lerp(place.Y, other.Y + spacing, closeness);
        }

        taken.Add(place);
        return place * distance;
    }
}
