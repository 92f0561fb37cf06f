namespace Verdane.Content.Scenes;

/// <summary>
/// Low steps that follow the lie of the land, so that open country does not look level from above. Between two of them the ground falls
/// back again, which leaves the hills as high as they were, and all but their rocks can be walked up.
/// </summary>
internal static class Banks
{
    private const float Rise = 1.7f;
    private const float HalfWidth = 1.5f;
    private const float Interval = 0.165f;

    /// <summary>How much higher or lower the banks make a point.</summary>
    public static float ReliefAt(Vector2 point)
    {
        var (step, reach) = StepAt(point);
        return Rise * ProminenceAt(point) * (Scalar.Smooth(0.5f - reach, 0.5f + reach, step) - step);
    }

    /// <summary>From 0 on the level to 1 on the face of a bank, unless something has evened it out since.</summary>
    public static float FaceAt(Vector2 point)
    {
        var (step, reach) = StepAt(point);
        return Scalar.Smooth(reach * 1.25f, reach * 0.5f, MathF.Abs(step - 0.5f)) * ProminenceAt(point);
    }

    /// <summary>Here and there a bank runs out, and leaves a way up.</summary>
    private static float ProminenceAt(Vector2 point) => Scalar.Smooth(-0.2f, -0.04f, Landform.Wobble(point, 42, 27));

    /// <summary>How far a point is from one level to the next, from 0 to 1, and how much of that the bank halfway takes up.</summary>
    private static (float Step, float Reach) StepAt(Vector2 point)
    {
        var level = LevelAt(point);
        var perMetre = new Vector2(LevelAt(point + Vector2.UnitX) - level, LevelAt(point + Vector2.UnitY) - level).Length();
        return (level - MathF.Floor(level), MathF.Max(HalfWidth * perMetre, 0.012f));
    }

    private static float LevelAt(Vector2 point) => Landform.Wobble(point, 70, 26) / Interval;
}
