/*
 * Renders a mesh into a small texture with a software rasteriser. Paint turns and lights each
 * vertex, Fill draws the triangles one by one into samples at twice the size in each direction,
 * and Resolve averages these down and adds the ink outline. The calls share two native buffers,
 * samples and depths, so one painter can draw only one picture at a time. A depth of
 * float.MaxValue marks a sample that no triangle reached, which is why depths is reset before each
 * picture while samples is not. The owner must call Dispose, since the garbage collector does not
 * free these buffers.
 */
using System.Runtime.InteropServices;

namespace Verdane.Content.Models;

/// <summary>
/// Draws one lit, outlined picture of a mesh on the processor. An icon is first asked for in the middle of drawing the screen, when the
/// device is busy, and must outlive the window that asked.
/// </summary>
internal sealed unsafe class IconPainter(int size) : IDisposable
{
    private const int Oversampling = 2;
    private static readonly Vector3 TowardsKey = new Vector3(-0.45f, 0.7f, -0.55f).Normalized;
    private static readonly Vector3 TowardsRim = new Vector3(0.85f, 0.3f, 0.2f).Normalized;
    private static readonly Vector4 Ink = new(0.04f, 0.04f, 0.05f, 1);

    private readonly int side = size * Oversampling;
    /// <summary>
    /// Counted in samples: a size of 128 gives 3, or 1.5 pixels of the picture, and a size under 42
    /// gives 0 and no outline.
    /// </summary>
    private readonly int outline = size / 42;

    // Not from a pool, which would keep megabytes for each core that has ever painted.
    private readonly uint* samples = (uint*)NativeMemory.Alloc((nuint)(size * size * Oversampling * Oversampling), sizeof(uint));
    private readonly float* depths = (float*)NativeMemory.Alloc((nuint)(size * size * Oversampling * Oversampling), sizeof(float));

    /// <summary>
    /// Shows the square of <paramref name="span"/> metres around a centre in the space that the view turns the mesh into.
    /// </summary>
    public Texture Paint(Mesh mesh, Matrix4x4 view, Vector3 centre, float span)
    {
        var points = new Vector3[mesh.Positions.Length];
        var colors = new Vector4[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var offset = (Vector3.Transform(mesh.Positions[i], view) - centre) / span;
            // Y is flipped because rows run downwards. With a side of 256, a vertex a quarter of
            // the span right of and above the centre lands on (192, 64).
            points[i] = new Vector3(0.5f + offset.X, 0.5f - offset.Y, offset.Z) * side;
            colors[i] = Lit(mesh, i, view);
        }

        new Span<float>(depths, side * side).Fill(float.MaxValue);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            Fill(points[a], points[b], points[c], colors[a], colors[b], colors[c]);
        }

        return Resolve();
    }

    public void Dispose()
    {
        NativeMemory.Free(samples);
        NativeMemory.Free(depths);
    }

    private static Vector4 Lit(Mesh mesh, int vertex, Matrix4x4 view)
    {
        var normal = Vector3.TransformNormal(mesh.NormalOf(vertex), view).Normalized;
        var key = MathF.Max(Vector3.Dot(normal, TowardsKey), 0);
        var rim = MathF.Max(Vector3.Dot(normal, TowardsRim), 0);
        var light = new Vector3(0.6f, 0.61f, 0.68f) + key * new Vector3(0.62f, 0.58f, 0.46f);
        light = Vector3.Lerp(light, new Vector3(1.2f), Scalar.Clamp01(mesh.GlowOf(vertex)));

        // Light that is added rather than multiplied keeps black steel readable on a dark panel.
        var sheen = new Vector3(0.03f + 0.1f * MathF.Pow(key, 6)) + rim * rim * new Vector3(0.08f, 0.11f, 0.15f);
        return new Vector4(Vector3.Min(mesh.ColorOf(vertex).Vector.AsVector3() * light + sheen, Vector3.One), 1);
    }

    private static float Side(Vector3 from, Vector3 to, float x, float y) =>
        (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);

    private void Fill(Vector3 a, Vector3 b, Vector3 c, Vector4 colorA, Vector4 colorB, Vector4 colorC)
    {
        // Twice the signed area: positive only for triangles wound clockwise on screen, so back
        // faces are dropped, and so are flat ones, which would divide by zero below.
        var area = Side(a, b, c.X, c.Y);
        if (area <= 0)
            return;

        var min = Vector3.Max(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Zero);
        var max = Vector3.Min(Vector3.Max(a, Vector3.Max(b, c)), new Vector3(side - 1));
        for (var y = (int)min.Y; y <= max.Y; y++)
        {
            for (var x = (int)min.X; x <= max.X; x++)
            {
                // Each corner's share is the part of the area opposite it. For corners (0, 0), (4,
                // 0) and (0, 4), the point (1, 1) gets 0.5, 0.25 and 0.25.
                var shares = new Vector3(Side(b, c, x, y), Side(c, a, x, y), Side(a, b, x, y)) / area;
                var depth = Vector3.Dot(shares, new Vector3(a.Z, b.Z, c.Z));
                // Slightly negative shares still count, so that rounding leaves no cracks along
                // edges that triangles share.
                if (shares.X < -1e-4f || shares.Y < -1e-4f || shares.Z < -1e-4f || depth >= depths[y * side + x])
                    continue;

                depths[y * side + x] = depth;
                var color = colorA * shares.X + colorB * shares.Y + colorC * shares.Z;
                samples[y * side + x] = new Color(color.X, color.Y, color.Z).Packed;
            }
        }
    }

    private Texture Resolve()
    {
        var picture = new Texture(size, size) { Filter = TextureFilter.Mipmapped };
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < Oversampling * Oversampling; i++)
                    sum += Outlined(x * Oversampling + i % Oversampling, y * Oversampling + i / Oversampling);
                // Colour is averaged over the drawn samples only, so edges do not darken, and
                // coverage goes into alpha: three of four samples give 0.75.
                if (sum.W > 0)
                    picture[x, y] = new Color(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / (Oversampling * Oversampling));
            }
        }

        return picture;
    }

    private Vector4 Outlined(int x, int y)
    {
        if (IsCovered(x, y))
            return Color.Unpack(samples[y * side + x]).Vector;

        var isBeside = IsCovered(x - outline, y) || IsCovered(x + outline, y)
            || IsCovered(x, y - outline) || IsCovered(x, y + outline);
        return isBeside ? Ink : Vector4.Zero;
    }

    /// <summary>
    /// The cast turns a negative coordinate into a huge one, so one comparison covers both ends
    /// before depths is read.
    /// </summary>
    private bool IsCovered(int x, int y) => (uint)x < side && (uint)y < side && depths[y * side + x] < float.MaxValue;
}
