namespace Verdane.Engine.Physics;

/// <summary>A collider's geometry where it stands in the world, as one or more numbered convex pieces.</summary>
internal abstract class PlacedShape
{
    // A long sweep looks for pieces a stretch at a time, rather than in one box that may cover half the island.
    private const float SweepStretch = 6;

    private static readonly List<int> Nearby = [];

    public Bounds Bounds { get; protected set; }

    /// <summary>Appends the pieces that may overlap the area.</summary>
    public abstract void CollectPieces(in Bounds area, List<int> pieces);

    public abstract Convex Piece(int index);

    public abstract bool CastRay(Vector3 origin, Vector3 direction, float length, out Impact impact);

    public virtual bool Overlaps(in Convex solid)
    {
        var area = solid.Bounds;
        foreach (var index in PiecesIn(area))
        {
            var piece = Piece(index);
            if (piece.Bounds.Overlaps(area) && ConvexPairs.Overlap(solid, piece))
                return true;
        }

        return false;
    }

    /// <summary>The least separation from any piece within <paramref name="reach"/> of a solid; infinite when there is none.</summary>
    public Impact Separation(in Convex solid, float reach)
    {
        var least = new Impact(float.PositiveInfinity, solid.Center, Vector3.Zero);
        foreach (var index in PiecesIn(solid.Bounds.Grown(reach)))
        {
            var separation = ConvexPairs.Separation(solid, Piece(index));
            if (separation.Distance < least.Distance)
                least = separation;
        }

        return least;
    }

    public bool Sweep(in Convex solid, Vector3 direction, float length, out Impact impact)
    {
        impact = default;
        var start = solid.Bounds;
        var passage = new Passage(start.Center, direction, start.HalfSize + new Vector3(0.001f));
        if (!passage.Crosses(Bounds, length, out var enter, out var leave))
            return false;

        var stretches = Scalar.Clamp(MathF.Ceiling((leave - enter) / SweepStretch), 1, 1000);
        var stretch = (leave - enter) / stretches;
        for (var done = 0; done < stretches; done++)
        {
            var from = enter + stretch * done;
            if (SweepNearby(solid.At(solid.Center + direction * from), direction, stretch, out impact))
            {
                impact = impact with { Distance = from + impact.Distance };
                return true;
            }
        }

        return false;
    }

    private bool SweepNearby(in Convex solid, Vector3 direction, float length, out Impact nearest)
    {
        var start = solid.Bounds;
        var passage = new Passage(start.Center, direction, start.HalfSize + new Vector3(0.001f));
        var found = false;
        nearest = default;
        foreach (var index in PiecesIn(start.Swept(direction * length)))
        {
            var piece = Piece(index);
            if (passage.Crosses(piece.Bounds, length, out _, out _) && ConvexPairs.Sweep(solid, direction, length, piece, out var impact))
                (nearest, length, found) = (impact, impact.Distance, true);
        }

        return found;
    }

    private List<int> PiecesIn(in Bounds area)
    {
        Nearby.Clear();
        CollectPieces(area, Nearby);
        return Nearby;
    }
}
