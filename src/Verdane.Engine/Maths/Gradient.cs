namespace Verdane.Engine.Maths;

/// <summary>Colours mixed between stops in rising order, held beyond the ends. Without stops it is white.</summary>
public sealed class Gradient(params (float Time, Color Color)[] stops)
{
    public Color Evaluate(float time)
    {
        for (var index = 1; index < stops.Length; index++)
        {
            var (from, to) = (stops[index - 1], stops[index]);
            if (time < to.Time)
                return Color.Mix(from.Color, to.Color, Scalar.Share(from.Time, to.Time, time));
        }

        return stops.Length == 0 ? Color.White : stops[^1].Color;
    }
}
