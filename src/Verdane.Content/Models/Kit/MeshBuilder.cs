namespace Verdane.Content.Models;

/// <summary>
/// Collects the coloured triangles of a model. Each shape is made at the origin and returns a <see cref="Piece"/>, which is then
/// turned, moved and painted: <c>m.Block(1, 0.1f, 2, Palette.Wood).Turn(y: 30).At(0, 1, 0)</c>.
/// </summary>
public sealed class MeshBuilder(int seed = 0)
{
    private uint draws;

    /// <summary>Three corners a triangle, clockwise as seen from outside.</summary>
    public List<Corner> Corners { get; } = [];

    public List<Mark> Marks { get; } = [];

    public int Seed { get; } = seed;

    /// <summary>Whether any piece has been bound to a bone.</summary>
    public bool IsSkinned { get; internal set; }

    /// <summary>Everything made so far.</summary>
    public Piece All => Since(default);

    /// <summary>An empty piece at the end of the model, to pass to <see cref="Since"/> later.</summary>
    public Piece Here => new(this, Corners.Count, Corners.Count, Marks.Count, Marks.Count);

    /// <summary>Everything from the start of <paramref name="first"/> on, as one piece.</summary>
    public Piece Since(Piece first) => new(this, first.FirstCorner, Corners.Count, first.FirstMark, Marks.Count);

    /// <summary>Whatever <paramref name="build"/> makes, as one piece.</summary>
    public Piece Group(Action build)
    {
        var start = Here;
        build();
        return Since(start);
    }

    /// <summary>A copy of another model, with its marks.</summary>
    public Piece Add(Model model)
    {
        var start = Here;
        var source = model.Source;
        Corners.AddRange(source.Corners);
        Marks.AddRange(source.Marks);
        IsSkinned |= source.IsSkinned;
        return Since(start);
    }

    /// <summary>An invisible named frame at the origin, facing +Z.</summary>
    public Piece Mark(string name)
    {
        var start = Here;
        Marks.Add(new Mark(name, Matrix4x4.Identity));
        return Since(start);
    }

    /// <summary>An invisible box that stands on the origin and blocks the way.</summary>
    public Piece Barrier(float width, float height, float depth) =>
        Mark(Models.Mark.Solid).Scale(width, height, depth).At(0, height / 2, 0);

    public Piece Triangle(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        var start = Here;
        if (Vector3.Cross(b - a, c - a).LengthSquared() > 1e-18f)
        {
            Corners.Add(new Corner(a, color));
            Corners.Add(new Corner(b, color));
            Corners.Add(new Corner(c, color));
        }

        return Since(start);
    }

    /// <summary>A flat convex face, visible from the side where its points run clockwise.</summary>
    public Piece Face(Color color, params ReadOnlySpan<Vector3> points)
    {
        var start = Here;
        for (var i = 2; i < points.Length; i++)
            Triangle(points[0], points[i - 1], points[i], color);
        return Since(start);
    }

    /// <summary>The next number of this model's own repeatable sequence.</summary>
    public float Range(float min, float max) => min + (max - min) * Hash.Unit(Seed, (int)draws++, 77);

    /// <summary>A repeatable number within <paramref name="reach"/> of zero.</summary>
    public float Spread(float reach) => Range(-reach, reach);

    public bool Chance(float share) => Range(0, 1) < share;

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[(int)Range(0, choices.Length) % choices.Length];
}
