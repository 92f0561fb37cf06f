namespace Verdane.Engine.Animation;

/// <summary>Blends motions placed freely on a plane of two parameters. At a point, only that point's motion plays.</summary>
public sealed class PlaneBlend(FloatParameter x, FloatParameter y, params (float X, float Y, Motion Motion)[] points) : Motion
{
    private const float Negligible = 1e-3f;

    private readonly Vector2[] places = [.. points.Select(point => new Vector2(point.X, point.Y))];

    /// <summary>Brings axes of different units, say degrees against metres a second, to the same spread.</summary>
    private readonly Vector2 scale = new(InverseSpread(points.Select(point => point.X)), InverseSpread(points.Select(point => point.Y)));

    internal override IEnumerable<MotionClip> Clips => points.SelectMany(point => point.Motion.Clips);

    internal override IEnumerable<MotionParameter> Parameters => points.SelectMany(point => point.Motion.Parameters).Concat([x, y]);

    internal override void Mix(ParameterValues values, float weight, List<WeightedClip> mix)
    {
        var value = new Vector2((float)values[x], (float)values[y]);
        Span<float> shares = stackalloc float[places.Length];
        var total = 0f;
        for (var i = 0; i < places.Length; i++)
        {
            shares[i] = Influence(i, value);
            total += shares[i];
        }

        for (var i = 0; i < places.Length; i++)
        {
            if (shares[i] > 0)
                points[i].Motion.Mix(values, weight * shares[i] / total, mix);
        }
    }

    private static float InverseSpread(IEnumerable<float> values) => values.Max() - values.Min() is > 0 and var spread ? 1 / spread : 1;

    /// <summary>A point's influence falls to nothing on the way to each other point; the steepest fall counts.</summary>
    private float Influence(int index, Vector2 value)
    {
        var offset = (value - places[index]) * scale;
        var influence = 1f;
        foreach (var other in places)
        {
            var towards = (other - places[index]) * scale;
            if (towards != Vector2.Zero)
                influence = MathF.Min(influence, 1 - Vector2.Dot(offset, towards) / towards.LengthSquared());

            if (influence < Negligible)
                return 0;
        }

        return influence;
    }
}
