/*
 * Holds one convex solid as piece 0 and passes overlap and ray tests straight to the pairwise
 * routines.
 */
namespace Verdane.Engine.Physics;

/// <summary>A shape of a single piece.</summary>
internal sealed class PlacedConvex : PlacedShape
{
    private Convex solid;

    public ref readonly Convex Solid => ref solid;

    /// <summary>
    /// Solid and bounds change together, as searches rely on both. A reference taken from Solid
    /// sees the new value.
    /// </summary>
    public PlacedConvex Become(in Convex placed)
    {
        solid = placed;
        Bounds = placed.Bounds;
        return this;
    }

    public override void CollectPieces(in Bounds area, List<int> pieces) => pieces.Add(0);

    public override Convex Piece(int index) => solid;

    public override bool Overlaps(in Convex other) => ConvexPairs.Overlap(other, solid);

    public override bool CastRay(Vector3 origin, Vector3 direction, float length, out Impact impact) =>
        ConvexRays.Cast(solid, origin, direction, length, out impact);
}
