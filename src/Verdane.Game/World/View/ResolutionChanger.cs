namespace Verdane.Game.World;

/// <summary>Scales the resolution that the world is drawn at.</summary>
public static class ResolutionChanger
{
    private const float FewestPixels = 480;
    private const float LowestRaisedScale = 0.5f;

    private static Vector2? screenResolution;

    public static void SetRenderScale(float scalePercentage) =>
        Display.RenderScale = ValidateScreenResolution(scalePercentage, screenResolution ??= Display.Size);

    /// <summary>Raises a scale that would leave too few pixels across the screen.</summary>
    public static float ValidateScreenResolution(float scalePercentage, Vector2 resolution)
    {
        var shorterSide = MathF.Min(resolution.X, resolution.Y);
        var isTooCoarse = MathF.Round(scalePercentage * shorterSide) < FewestPixels;
        return isTooCoarse ? MathF.Max(FewestPixels / shorterSide, LowestRaisedScale) : scalePercentage;
    }
}
