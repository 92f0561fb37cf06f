namespace Verdane.Content.Models;

/// <summary>Shapes with flat sides.</summary>
public static class BoxShapes
{
    extension(MeshBuilder m)
    {
        /// <summary>A box centred on the origin, its edges cut back by <paramref name="bevel"/> metres.</summary>
        public Piece Box(float width, float height, float depth, Color color, float bevel = 0)
        {
            var half = new Vector3(width, height, depth) / 2;
            bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.95f);
            if (bevel <= 0)
                return m.Loft(color, Rectangle(half.X, -half.Y, half.Z), Rectangle(half.X, half.Y, half.Z));

            var inner = half - new Vector3(bevel);
            Vector3[] Cap(float y) => [.. Rectangle(inner.X, y, inner.Z).SelectMany(point => new[] { point, point })];
            Vector3[] Waist(float y) =>
            [
                new(inner.X, y, half.Z), new(half.X, y, inner.Z), new(half.X, y, -inner.Z), new(inner.X, y, -half.Z),
                new(-inner.X, y, -half.Z), new(-half.X, y, -inner.Z), new(-half.X, y, inner.Z), new(-inner.X, y, half.Z),
            ];

            // Lighter cut edges read as wear, and keep the outline visible in flat light.
            return m.Loft(color, Cap(-half.Y), Waist(-inner.Y), Waist(inner.Y), Cap(half.Y))
                .PaintFaces(color.Tone(1.1f), (_, normal) => Vector3.Abs(normal) is { X: < 0.9f, Y: < 0.9f, Z: < 0.9f });
        }

        /// <summary>A box that stands on the origin.</summary>
        public Piece Block(float width, float height, float depth, Color color, float bevel = 0) =>
            m.Box(width, height, depth, color, bevel).At(0, height / 2, 0);

        /// <summary>A square-cut timber or bar between two points.</summary>
        public Piece Beam(Vector3 from, Vector3 to, float width, float thickness, Color color, float bevel = 0) =>
            m.Block(width, Vector3.Distance(from, to), thickness, color, bevel).Toward(to - from).At(from);

        /// <summary>A single face lying on the ground, visible from above.</summary>
        public Piece Tile(float width, float depth, Color color) => m.Face(color, Rectangle(width / 2, 0, depth / 2));

        /// <summary>An outline of (x, y) points, which may be concave, given a thickness along Z and centred on Z = 0.</summary>
        public Piece Extrude(ReadOnlySpan<(float X, float Y)> outline, float thickness, Color color, float bevel = 0)
        {
            var edge = Contour.Clockwise(outline);
            var face = bevel > 0 ? Contour.Inset(edge, bevel) : edge;
            var half = thickness / 2;
            Vector3[] Layer(Vector2[] points, float z) => [.. points.Select(point => new Vector3(point, z))];

            var start = m.Here;
            m.Skin(color, Layer(edge, half - bevel), Layer(edge, bevel - half));
            if (bevel > 0)
                m.Skin(color.Tone(1.1f), Layer(edge, bevel - half), Layer(face, -half)).MirrorZ();

            var front = Layer(face, -half);
            var cap = m.Here;
            foreach (var (a, b, c) in Contour.Triangulate(edge))
                m.Triangle(front[a], front[b], front[c], color);
            m.Since(cap).MirrorZ();
            return m.Since(start);
        }

        /// <summary>A side view of (z, y) points given a width along X: a gun, a car, a boot.</summary>
        public Piece Profile(ReadOnlySpan<(float Z, float Y)> outline, float width, Color color, float bevel = 0) =>
            m.Extrude(outline, width, color, bevel).Turn(y: -90);

        /// <summary>A floor plan of (x, z) points raised from the ground.</summary>
        public Piece Prism(ReadOnlySpan<(float X, float Z)> outline, float height, Color color, float bevel = 0) =>
            m.Extrude(outline, height, color, bevel).Turn(x: 90).At(0, height / 2, 0);
    }

    private static Vector3[] Rectangle(float x, float y, float z) => [new(x, y, z), new(x, y, -z), new(-x, y, -z), new(-x, y, z)];
}
