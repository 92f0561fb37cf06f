/*
 * Stateless easing formulas that do not clamp x, so callers keep it in range: InCircular(1.1) is
 * NaN.
 */
namespace Verdane.Game.Foundation;

/// <summary>Curves over 0..1 for things that should not move evenly.</summary>
public static class Easing
{
    /// <summary>
    /// Both halves meet at x = 0.5, where each formula gives 0.5.
    /// </summary>
    public static float InOutCubic(float x) => x < 0.5f ? 4 * x * x * x : 1 - MathF.Pow(2 - 2 * x, 3) / 2;

    public static float InCircular(float x) => 1 - MathF.Sqrt(1 - x * x);

    public static float OutCircular(float x) => MathF.Sqrt(1 - (x - 1) * (x - 1));

    /// <summary>
    /// A larger dampening makes the swings around 1 die out sooner.
    /// </summary>
    public static float OutElastic(float x, float dampening) =>
        MathF.Pow(2, -dampening * x) * MathF.Sin((10 * x - 0.5f) * MathF.Tau / 3) + 1;
}
