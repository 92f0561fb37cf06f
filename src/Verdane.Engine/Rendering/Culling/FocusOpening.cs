namespace Verdane.Engine.Rendering;

/// <summary>The opening in front of a camera's focus. It widens only while something really stands in the line of sight.</summary>
public sealed class FocusOpening
{
    private const float SecondsToOpen = 0.25f;

    /// <summary>Keeps it from fluttering as windows and gaps between branches go by.</summary>
    private const float SecondsHeldOpen = 0.6f;

    /// <summary>
    /// From the chest up to the head, and a little to either side: whoever is half behind a corner is hard to see too, but not whoever
    /// only brushes against a wall.
    /// </summary>
    private const float ToHead = 0.6f;
    private const float ToSide = 0.1f;

    private float share;
    private float lastUpdate = float.NegativeInfinity;
    private float lastHidden = float.NegativeInfinity;

    /// <summary>In metres at the focus; zero while it is closed.</summary>
    public float Radius { get; private set; }

    internal void Update(CameraView view)
    {
        var now = Time.UnscaledNow;
        if (view.Focus is { } chest && IsHidden(chest, view))
            lastHidden = now;

        var step = MathF.Min(1, MathF.Abs(now - lastUpdate) / SecondsToOpen);
        share = Scalar.Clamp01(share + (MathF.Abs(now - lastHidden) < SecondsHeldOpen ? step : -step));
        Radius = view.Camera.FocusRadius * share * (2 - share);
        lastUpdate = now;
    }

    private static bool IsHidden(Vector3 chest, CameraView view)
    {
        var side = view.Camera.Transform.Right * ToSide;
        ReadOnlySpan<Vector3> body = [chest, chest + Vector3.Up * ToHead, chest - side, chest + side];
        foreach (var batch in view.Draws.Solids.Batches)
        {
            foreach (var copy in (batch.Style & DrawStyle.Obstructing) != 0 ? batch.Instances : [])
            {
                if (!Matrix4x4.Invert(copy.ToWorld.ToMatrix(), out var toMesh))
                    continue;

                var eye = Vector3.Transform(view.Position, toMesh);
                foreach (var part in body)
                {
                    if (Crosses(batch.Mesh, Vector3.Transform(part, toMesh), eye))
                        return true;
                }
            }
        }

        return false;
    }

    private static bool Crosses(Mesh mesh, Vector3 from, Vector3 to)
    {
        var way = to - from;
        var (toMin, toMax) = ((mesh.Bounds.Min - from) / way, (mesh.Bounds.Max - from) / way);
        var (entries, exits) = (Vector3.Min(toMin, toMax), Vector3.Max(toMin, toMax));
        if (MathF.Max(MathF.Max(entries.X, entries.Y), MathF.Max(entries.Z, 0)) > MathF.Min(MathF.Min(exits.X, exits.Y), exits.Z))
            return false;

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
