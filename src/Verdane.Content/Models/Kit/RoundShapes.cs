namespace Verdane.Content.Models;

/// <summary>Shapes made of rings.</summary>
public static class RoundShapes
{
    extension(MeshBuilder m)
    {
        /// <summary>Joins rings of equally many points, each running clockwise as seen from the next. The ends stay open.</summary>
        public Piece Skin(Color color, params ReadOnlySpan<Vector3[]> rings)
        {
            var start = m.Here;
            for (var ring = 1; ring < rings.Length; ring++)
            {
                var (lower, upper) = (rings[ring - 1], rings[ring]);
                for (var i = 0; i < lower.Length; i++)
                {
                    var next = (i + 1) % lower.Length;
                    m.Face(color, lower[i], lower[next], upper[next], upper[i]);
                }
            }

            return m.Since(start);
        }

        /// <summary>Like <see cref="Skin"/>, with both ends closed.</summary>
        public Piece Loft(Color color, params ReadOnlySpan<Vector3[]> rings)
        {
            var start = m.Skin(color, rings);
            m.Face(color, rings[0]).InsideOut();
            m.Face(color, rings[^1]);
            return m.Since(start);
        }

        /// <summary>Spins a profile, listed from the bottom up the outside, around Y. The ends are closed.</summary>
        public Piece Lathe(ReadOnlySpan<(float Radius, float Y)> profile, Color color, int sides = 8) =>
            m.Loft(color, [.. profile.ToArray().Select(step => Ring(step.Radius, step.Radius, step.Y, sides))]);

        /// <summary>Stacks ovals, each with its own half width, half depth and forward shift: a torso, a head, a hull.</summary>
        public Piece Ovals(ReadOnlySpan<(float Y, float HalfWidth, float HalfDepth, float Z)> ovals, Color color, int sides = 8) =>
            m.Loft(color, [.. ovals.ToArray().Select(oval => Ring(oval.HalfWidth, oval.HalfDepth, oval.Y, sides, oval.Z))]);

        /// <summary>A cylinder that stands on the origin.</summary>
        public Piece Cylinder(float radius, float height, Color color, int sides = 8, float bevel = 0) =>
            m.Lathe([(radius - bevel, 0), (radius, bevel), (radius, height - bevel), (radius - bevel, height)], color, sides);

        /// <summary>A cone that stands on the origin, cut off where its radius is <paramref name="top"/>.</summary>
        public Piece Cone(float radius, float height, Color color, int sides = 8, float top = 0) =>
            m.Lathe([(radius, 0), (top, height)], color, sides);

        /// <summary>A hollow cylinder that stands on the origin.</summary>
        public Piece Pipe(float radius, float bore, float height, Color color, int sides = 8)
        {
            Vector3[] At(float size, float y) => Ring(size, size, y, sides);
            return m.Skin(color, At(radius, 0), At(radius, height), At(bore, height), At(bore, 0), At(radius, 0));
        }

        /// <summary>A ball centred on the origin.</summary>
        public Piece Ball(float radius, Color color, int sides = 8)
        {
            var bands = Math.Max(3, sides * 2 / 3);
            var profile = new (float, float)[bands + 1];
            for (var i = 0; i <= bands; i++)
                profile[i] = (radius * float.SinPi((float)i / bands), -radius * float.CosPi((float)i / bands));
            return m.Lathe(profile, color, sides);
        }

        /// <summary>A ring lying flat around the origin: a tyre, a handle, a coil.</summary>
        public Piece Torus(float radius, float thickness, Color color, int sides = 10, int tubeSides = 5)
        {
            var rings = new Vector3[tubeSides + 1][];
            for (var i = 0; i <= tubeSides; i++)
            {
                var (sin, cos) = float.SinCosPi(2f * i / tubeSides);
                rings[i] = Ring(radius + cos * thickness, radius + cos * thickness, sin * thickness, sides);
            }

            return m.Skin(color, rings);
        }

        /// <summary>A single round face lying on the ground, visible from above.</summary>
        public Piece Disc(float radius, Color color, int sides = 10) => m.Face(color, Ring(radius, radius, 0, sides));

        /// <summary>A tapered round limb between two points.</summary>
        public Piece Limb(Vector3 from, Vector3 to, float fromRadius, float toRadius, Color color, int sides = 6) =>
            m.Cone(fromRadius, Vector3.Distance(from, to), color, sides, toRadius).Toward(to - from).At(from);

        /// <summary>One unbroken tube through points, each with its radius: a tail, a branch, a cable, a bow.</summary>
        public Piece Tube(ReadOnlySpan<(Vector3 Point, float Radius)> path, Color color, int sides = 6)
        {
            var rings = new Vector3[path.Length][];
            var side = Vector3.UnitX;
            for (var i = 0; i < path.Length; i++)
            {
                var (point, radius) = path[i];
                var along = (path[Math.Min(i + 1, path.Length - 1)].Point - path[Math.Max(i - 1, 0)].Point).Normalized;

                // Carrying the last ring's side along keeps the tube from twisting.
                var ahead = Vector3.Cross(MathF.Abs(Vector3.Dot(side, along)) > 0.99f ? Vector3.UnitZ : side, along).Normalized;
                side = Vector3.Cross(along, ahead);
                rings[i] = [.. Ring(radius, radius, 0, sides).Select(offset => point + side * offset.X + ahead * offset.Z)];
            }

            return m.Loft(color, rings);
        }
    }

    /// <summary>A level ring, clockwise from above, with a flat side facing +Z.</summary>
    public static Vector3[] Ring(float halfWidth, float halfDepth, float y, int sides, float z = 0)
    {
        var points = new Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = float.SinCosPi((2f * i + 1) / sides);
            points[i] = new Vector3(sin * halfWidth, y, z + cos * halfDepth);
        }

        return points;
    }
}
