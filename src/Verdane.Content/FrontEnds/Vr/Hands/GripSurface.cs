/*
 * Keeps a mesh as loose triangles and tells whether a ball comes close enough to touch one. The
 * constructor moves each corner once, so later queries work directly in the space the corners were
 * moved to. Near narrows the surface down for repeated calls of Touches, which measures the exact
 * distance only to facets whose bounding ball is in range.
 */
namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The surface of a model, for a hand to feel for.</summary>
internal sealed class GripSurface
{
    private readonly Facet[] facets;

    /// <param name="move">Takes each corner to where the hand meets it.</param>
    public GripSurface(Mesh mesh, Func<Vector3, Vector3> move)
    {
        // Whole division, so one or two leftover indices at the end are ignored.
        facets = new Facet[mesh.IndexCount / 3];
        for (var facet = 0; facet < facets.Length; facet++)
        {
            Vector3 Corner(int corner) => move(mesh.Positions[mesh.Indices[facet * 3 + corner]]);
            facets[facet] = new Facet(Corner(0), Corner(1), Corner(2));
        }
    }

    private GripSurface(Facet[] facets) => this.facets = facets;

    /// <summary>The part that lies within a ball.</summary>
    public GripSurface Near(Vector3 center, float radius) =>
        new(Array.FindAll(facets, facet => Vector3.Distance(facet.Center, center) < radius + facet.Reach));

    /// <summary>
    /// On a surface cut down by Near, the answer is reliable only for balls that lie wholly within
    /// Near's ball. The comparisons are strict, so a radius of zero touches nothing.
    /// </summary>
    public bool Touches(Vector3 center, float radius)
    {
        foreach (ref readonly var facet in facets.AsSpan())
        {
            var reach = radius + facet.Reach;
            if (Vector3.DistanceSquared(facet.Center, center) < reach * reach && facet.DistanceSquared(center) < radius * radius)
                return true;
        }

        return false;
    }

    private readonly struct Facet(Vector3 a, Vector3 b, Vector3 c)
    {
        private readonly Vector3 a = a, b = b, c = c;

        public Vector3 Center { get; } = (a + b + c) / 3;

        /// <summary>
        /// The distance from the center to the furthest corner. A smaller value would let facets be
        /// ruled out that the ball does touch.
        /// </summary>
        public float Reach { get; } = MathF.Sqrt(MathF.Max(
            Vector3.DistanceSquared(a, (a + b + c) / 3),
            MathF.Max(Vector3.DistanceSquared(b, (a + b + c) / 3), Vector3.DistanceSquared(c, (a + b + c) / 3))));

        public float DistanceSquared(Vector3 point)
        {
            var normal = Vector3.Cross(b - a, c - a);
            var area = normal.LengthSquared();
            // A facet without area has no plane to measure from, so it falls through to its edges.
            if (area > 0 && Inside(a, b, normal, point) && Inside(b, c, normal, point) && Inside(c, a, normal, point))
            {
                // The normal isn't of unit length, hence the division by its squared length: with
                // corners (0,0,0), (2,0,0), (0,2,0) and point (0.5,0.5,3), 12 * 12 / 16 = 9.
                var height = Vector3.Dot(point - a, normal);
                return height * height / area;
            }

            return MathF.Min(ToEdge(a, b, point), MathF.Min(ToEdge(b, c, point), ToEdge(c, a, point)));
        }

        private static bool Inside(Vector3 from, Vector3 to, Vector3 normal, Vector3 point) =>
            Vector3.Dot(Vector3.Cross(to - from, point - from), normal) >= 0;

        private static float ToEdge(Vector3 from, Vector3 to, Vector3 point)
        {
            var edge = to - from;
            // An edge of no length gets share 0, which avoids dividing by zero and measures to its
            // start.
            var share = edge.LengthSquared() is > 0 and var length ? Scalar.Clamp01(Vector3.Dot(point - from, edge) / length) : 0;
            return Vector3.DistanceSquared(point, from + edge * share);
        }
    }
}
