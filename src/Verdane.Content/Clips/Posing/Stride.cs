namespace Verdane.Content.Clips;

/// <summary>The footwork of a gait, for any number of legs.</summary>
/// <param name="Speed">Metres a second.</param>
/// <param name="Seconds">The length of one cycle, in which each foot lands once.</param>
/// <param name="Planted">The share of the cycle that a foot spends on the ground.</param>
/// <param name="Lift">How high a foot swings.</param>
internal readonly record struct Stride(float Speed, float Seconds, float Planted, float Lift)
{
    public float Distance => Speed * Seconds;

    /// <summary>Where a foot that lands at phase 0 is. While planted it moves back exactly as fast as the body moves on.</summary>
    public (float Ahead, float Height, float Roll) Foot(float phase)
    {
        phase = Scalar.Wrap(phase, 1);
        var half = Distance * Planted / 2;
        if (phase < Planted)
            return (half - Distance * phase, 0, Spline.Through(phase / Planted, (0, -0.3f), (0.2f, 0), (0.55f, 0), (1, 0.9f)));

        var swing = (phase - Planted) / (1 - Planted);
        var slope = -MathF.Min(Distance * (1 - Planted), half * 3.2f);
        var height = Lift * Spline.Through(swing, (-0.15f, -0.6f), (0, 0), (0.35f, 1), (0.75f, 0.45f), (1, 0));
        var roll = Spline.Through(swing, (0, 0.9f), (0.25f, 1.3f), (1, -0.3f));
        return (Spline.Hermite(-half, slope, half, slope * 0.7f, swing), height, roll);
    }
}
