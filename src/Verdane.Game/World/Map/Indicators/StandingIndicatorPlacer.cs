namespace Verdane.Game.World;

/// <summary>Places indicators that stand in the world, so that no two are seen in one place, whoever placed them.</summary>
public abstract class StandingIndicatorPlacer : IndicatorPlacer
{
    private const float CoverWidth = 0.12f;

    private static readonly List<Vector3> Taken = [];
    private static int takenFrame;

    internal float indicatorHeightOffset;

    /// <summary>How far apart two indicators are kept, for each metre away.</summary>
    internal float spacing = 0.05f;

    /// <summary>What hides an indicator by standing close before it, where that would seem to be painted on it.</summary>
    internal LayerMask closeCover;
    internal float coveredWithin = 5;

    protected Vector3 WayTo(Transform target) => target.Position + Vector3.Up * indicatorHeightOffset - Viewer.Transform.Position;

    protected bool IsCovered(Vector3 way) => Probe.CastSphere(
        Viewer.Transform.Position, CoverWidth, way, out _, MathF.Min(coveredWithin, way.Length()), closeCover, triggers: false);

    /// <summary>Finds room for an indicator. If two would be seen in one place, the later one hangs higher.</summary>
    protected Vector3 FindRoom(Vector3 way)
    {
        if (takenFrame != Time.Frame)
            Taken.Clear();
        takenFrame = Time.Frame;

        var distance = MathF.Max(way.Flat.Length(), 1);
        var place = way / distance;
        foreach (var other in Taken)
        {
            // It rises while they draw together, and does not jump.
            var closeness = Scalar.Clamp01(2 - Vector3.Distance(place.Flat, other.Flat) / spacing);
            if (closeness > 0 && MathF.Abs(place.Y - other.Y) < spacing)
                place.Y = float.Lerp(place.Y, other.Y + spacing, closeness);
        }

        Taken.Add(place);
        return place * distance;
    }
}
