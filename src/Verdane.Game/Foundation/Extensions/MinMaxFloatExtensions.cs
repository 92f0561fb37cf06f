namespace Verdane.Game.Foundation;

/// <summary>Keeps numbers within a range.</summary>
public static class MinMaxFloatExtensions
{
    public static float Clamp(this MinMax<float> range, float value) => Scalar.Clamp(value, range.Min, range.Max);
}
