namespace Verdane.Game.Foundation;

public static class FloatExtensions
{
    /// <summary>To the nearest multiple with halves up; a negative value goes toward zero.</summary>
    public static float RoundToStep(this float value, float step)
    {
        var remainder = value % step;
        return remainder >= step / 2 ? value - remainder + step : value - remainder;
    }

    /// <summary>Into (-180, 180].</summary>
    public static float WrapAngle(this float angle) => Scalar.AngleBetween(0, angle);

    /// <summary>Compares magnitudes, so 5 and -5 are close.</summary>
    public static bool AreCloseEnough(this float value1, float value2, float maxDifrence = 0.001f) =>
        MathF.Abs(MathF.Abs(value1) - MathF.Abs(value2)) <= maxDifrence;
}
