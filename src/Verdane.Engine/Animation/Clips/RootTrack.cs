namespace Verdane.Engine.Animation;

/// <summary>The root motion of a clip: travel and yaw since its start, at evenly spaced keys.</summary>
internal sealed class RootTrack(Vector4[] keys)
{
    public bool IsStill { get; } = keys.All(key => key == keys[0]);

    public bool IsFinite => keys.All(key => float.IsFinite(key.LengthSquared()));

    /// <summary>Travel (in the space the object has at <paramref name="from"/>) and, in W, yaw between two points of one pass.</summary>
    public Vector4 Between(float from, float to)
    {
        var start = At(from);
        return Turned(At(to) - start, -start.W);
    }

    /// <summary>
    /// Travel (in the space the object has at <paramref name="from"/>) and, in W, yaw between two points that may be many loops apart.
    /// </summary>
    public Vector4 AcrossLoops(double from, double to)
    {
        var total = Vector4.Zero;
        while (from != to)
        {
            var forwards = to > from;
            var pass = forwards ? Math.Floor(from) : Math.Ceiling(from) - 1;
            var stop = forwards ? Math.Min(to, pass + 1) : Math.Max(to, pass);
            total += Turned(Between((float)(from - pass), (float)(stop - pass)), total.W);
            from = stop;
        }

        return total;
    }

    private static Vector4 Turned(Vector4 motion, float yaw) =>
        yaw == 0 ? motion : new Vector4(Quaternion.FromYaw(yaw) * motion.AsVector3(), motion.W);

    private Vector4 At(float progress)
    {
        var position = progress * (keys.Length - 1);
        var index = Math.Min((int)position, keys.Length - 2);
        return Vector4.Lerp(keys[index], keys[index + 1], position - index);
    }
}
