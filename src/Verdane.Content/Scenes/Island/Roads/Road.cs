namespace Verdane.Content.Scenes;

/// <summary>A road as a smooth line of points about three metres apart.</summary>
public sealed class Road
{
    private const float Spacing = 3;

    private readonly Lazy<Vector3[]> points;

    internal Road(string name, float width, bool isPaved, bool isLoop, params (float X, float Z)[] bends)
    {
        Name = name;
        Width = width;
        IsPaved = isPaved;
        IsLoop = isLoop;
        Course = Smoothed([.. bends.Select(bend => new Vector2(bend.X, bend.Z))], isLoop);
        points = new Lazy<Vector3[]>(() => [.. Course.Select(Island.Plan.Ground.PointAt)]);
    }

    public string Name { get; }

    public float Width { get; }

    public bool IsPaved { get; }

    public bool IsLoop { get; }

    /// <summary>The centre line, on the ground. The last point of a loop is its first again.</summary>
    public IReadOnlyList<Vector3> Points => points.Value;

    internal Vector2[] Course { get; }

    /// <summary>The line that runs <paramref name="offset"/> metres right of the centre: a lane, or a verge.</summary>
    public IReadOnlyList<Vector3> Lane(float offset) => [.. Course.Select((_, i) => Island.Plan.Ground.PointAt(Beside(i, offset)))];

    internal Vector2 HeadingAt(int index) => (Course[Step(index + 1)] - Course[Step(index - 1)]).Normalized;

    internal Vector2 Beside(int index, float offset) => Course[index] + new Vector2(HeadingAt(index).Y, -HeadingAt(index).X) * offset;

    /// <summary>An index brought into range: around a loop, or to the nearer end.</summary>
    internal int Step(int index) => IsLoop ? (index + Course.Length - 1) % (Course.Length - 1) : Scalar.Clamp(index, 0, Course.Length - 1);

    private static Vector2[] Smoothed(Vector2[] bends, bool isLoop)
    {
        Vector2 Bend(int i) => bends[isLoop ? (i + bends.Length) % bends.Length : Scalar.Clamp(i, 0, bends.Length - 1)];

        var course = new List<Vector2>();
        var stretches = isLoop ? bends.Length : bends.Length - 1;
        for (var i = 0; i < stretches; i++)
        {
            var (before, from, to, after) = (Bend(i - 1), Bend(i), Bend(i + 1), Bend(i + 2));
            var steps = Scalar.Ceiling(Vector2.Distance(from, to) / Spacing);
            for (var step = 0; step < steps; step++)
            {
                var t = (float)step / steps;
                var curve = 2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before);
                course.Add(from + 0.5f * t * (to - before + t * curve));
            }
        }

        return [.. course, Bend(stretches)];
    }
}
