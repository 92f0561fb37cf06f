namespace Verdane.Game.World;

/// <summary>Sets, by platform, the percentage of the screen's height below which each version of a model gives way to the next.</summary>
public sealed class LODGraphicPlatformChanger : GraphicPlatformChanger<float[]>
{
    /// <summary>The height of the view one metre from a camera with a field of 60 degrees.</summary>
    private const float ViewHeightPerMetre = 1.155f;

    [Wired] internal DetailLevels lodGroup;

    protected override void Apply(float[] percentages)
    {
        var size = lodGroup.Levels[0].Max(visual => visual.Bounds.Size.Length());
        lodGroup.Respace(level => size / (ViewHeightPerMetre * 0.01f * percentages[Math.Min(level, percentages.Length - 1)]));
    }
}
