namespace Verdane.Engine.Rendering;

/// <summary>A strip along world-space points whose width and colour run from its start to its end.</summary>
public abstract class Ribbon : DynamicGeometry
{
    protected Ribbon() => Material = ParticleMaterials.Flat;

    public float StartWidth { get; set; } = 0.05f;

    public float EndWidth { get; set; } = 0.05f;

    /// <summary>Sets both widths.</summary>
    public float Width
    {
        get => StartWidth;
        set => StartWidth = EndWidth = value;
    }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Sets both colours.</summary>
    public Color Color
    {
        get => StartColor;
        set => StartColor = EndColor = value;
    }

    /// <summary>Lies level, as a line painted on the ground does, rather than facing the camera.</summary>
    public bool IsLevel { get; set; }

    /// <summary>Metres after which the texture repeats; 0 stretches it over the whole strip.</summary>
    public float TextureLength { get; set; }

    protected void AddStrip(ReadOnlySpan<Vector3> points, Camera camera)
    {
        var length = 0f;
        for (var index = 1; index < points.Length; index++)
            length += Vector3.Distance(points[index - 1], points[index]);
        if (length == 0)
            return;

        var covered = 0f;
        for (var index = 0; index < points.Length; index++)
        {
            var (previous, point, next) = (points[Math.Max(index - 1, 0)], points[index], points[Math.Min(index + 1, points.Length - 1)]);
            covered += Vector3.Distance(previous, point);
            var share = covered / length;
            var facing = IsLevel ? Vector3.UnitY : (camera.Transform.Position - point).Normalized;
            var side = Vector3.Cross((next - previous).Normalized, facing).Normalized * (Scalar.Mix(StartWidth, EndWidth, share) / 2);
            var color = Color.Mix(StartColor, EndColor, share);
            var u = TextureLength > 0 ? covered / TextureLength : share;
            var left = AddVertex(point + side, color, new Vector2(u, 0));
            var middle = AddVertex(point, color, new Vector2(u, 0.5f));
            var right = AddVertex(point - side, color, new Vector2(u, 1));
            if (index == 0)
                continue;

            // Two triangles skew the texture of a piece that widens, and a long one would zigzag. Halves that mirror each other keep it straight.
            AddQuad(left - 3, left, middle, middle - 3);
            AddQuad(right - 3, middle - 3, middle, right);
        }
    }
}
