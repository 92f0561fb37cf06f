namespace Verdane.Engine.Rendering;

/// <summary>
/// The opening in front of a camera's focus. It widens only while something really stands in the line of sight, and leaves whole what
/// stands beside that.
/// </summary>
public sealed class FocusOpening
{
    private const float SecondsToOpen = 0.25f;

    /// <summary>Keeps it from fluttering as windows and gaps between branches go by.</summary>
    private const float SecondsHeldOpen = 0.6f;

    /// <summary>How wide it gets in a mast or a hut, which goes whole, so that no piece is left in the air.</summary>
    private const float Swallowing = 18;

    /// <summary>From the middle of a mast or a hut to its farthest corner.</summary>
    private const float LargestSmallThing = 4.5f;

    /// <summary>
    /// From the chest up to the head, and a little to either side: whoever is half behind a corner is hard to see too, but not whoever
    /// only brushes against a wall.
    /// </summary>
    private const float ToHead = 0.6f;
    private const float ToSide = 0.1f;
    private const int BodyParts = 4;
    private const int MostOthers = 6;

    private float share;
    private float lastUpdate = float.NegativeInfinity;
    private float lastHidden = float.NegativeInfinity;

    /// <summary>In metres at the focus; zero while it is closed.</summary>
    public float Radius { get; private set; }

    /// <summary>Around all that hides the focus. Whatever has its origin in here opens up.</summary>
    public Bounds Obstacles { get; private set; }

    internal void Update(CameraView view)
    {
        var now = Time.UnscaledNow;
        var step = MathF.Min(1, MathF.Abs(now - lastUpdate) / SecondsToOpen);
        if (view.Focus is { } chest && FindObstacles(chest, view) is { } found)
        {
            var shift = share > 0 ? step : 1;
            Obstacles = new Bounds(Vector3.Lerp(Obstacles.Min, found.Min, shift), Vector3.Lerp(Obstacles.Max, found.Max, shift));
            lastHidden = now;
        }

        share = Scalar.Clamp01(share + (MathF.Abs(now - lastHidden) < SecondsHeldOpen ? step : -step));
        Radius = share * (2 - share) * (IsSmall(Obstacles) ? Swallowing : view.Camera.FocusRadius);
        lastUpdate = now;
    }

    private static bool IsSmall(Bounds box) => box.HalfSize.XZ.Length() < LargestSmallThing;

    private Bounds? FindObstacles(Vector3 chest, CameraView view)
    {
        Bounds? found = null;
        var side = view.Camera.Transform.Right * ToSide;
        Span<Vector3> points = stackalloc Vector3[BodyParts + MostOthers];
        (points[0], points[1], points[2], points[3]) = (chest, chest + Vector3.Up * ToHead, chest - side, chest + side);
        var count = BodyParts;
        foreach (var other in view.Camera.OthersInFocus)
        {
            if (count < points.Length && other.Exists())
                points[count++] = other.Position + Vector3.UnitY;
        }

        foreach (var batch in view.Draws.Solids.Batches)
        {
            // Trees thin out around the focus only.
            var body = points[..(batch.Material.Wind == 0 ? count : BodyParts)];
            foreach (var copy in (batch.Style & DrawStyle.Obstructing) != 0 ? batch.Instances : [])
            {
                var toWorld = copy.ToWorld.ToMatrix();
                var box = batch.Mesh.Bounds.Transformed(toWorld).Including(toWorld.Translation);
                var all = found?.Including(box) ?? box;

                // Once it is open, it stays so while the player fights behind a lattice, whose gaps the lines keep slipping through.
                var countsGaps = share > 0 && IsSmall(box);
                if (all != found && Hides(batch.Mesh, toWorld, body, view.Position, countsGaps))
                    found = all;
            }
        }

        return found;
    }

    private static bool Hides(Mesh mesh, in Matrix4x4 toWorld, ReadOnlySpan<Vector3> body, Vector3 eye, bool countsGaps)
    {
        if (!Matrix4x4.Invert(toWorld, out var toMesh))
            return false;

        eye = Vector3.Transform(eye, toMesh);
        foreach (var part in body)
        {
            if (Crosses(mesh, Vector3.Transform(part, toMesh), eye, countsGaps))
                return true;
        }

        return false;
    }

    private static bool Crosses(Mesh mesh, Vector3 from, Vector3 to, bool countsGaps)
    {
        var way = to - from;
        var (toMin, toMax) = ((mesh.Bounds.Min - from) / way, (mesh.Bounds.Max - from) / way);
        var (entries, exits) = (Vector3.Min(toMin, toMax), Vector3.Max(toMin, toMax));
        if (MathF.Max(MathF.Max(entries.X, entries.Y), MathF.Max(entries.Z, 0)) > MathF.Min(MathF.Min(exits.X, exits.Y), exits.Z))
            return false;

        if (countsGaps)
            return true;

        var (corners, indices) = (mesh.Positions, mesh.Indices);
        for (var i = 0; i < mesh.IndexCount; i += 3)
        {
            // The line goes through a triangle if it passes all three edges on the inner side. Only those that face the eye count.
            var (a, b, c) = (corners[indices[i]] - from, corners[indices[i + 1]] - from, corners[indices[i + 2]] - from);
            if (Volume(way, a, b) >= 0 && Volume(way, b, c) >= 0 && Volume(way, c, a) >= 0 && Volume(a, b, c) > 0)
                return true;
        }

        return false;
    }

    private static float Volume(Vector3 a, Vector3 b, Vector3 c) => Vector3.Dot(a, Vector3.Cross(b, c));
}
