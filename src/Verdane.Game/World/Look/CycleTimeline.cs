/*
 * Samples a gradient and a curve at a given progress and writes the result into the part of the
 * look that Type selects. WriteTo replaces the caller's struct with a copy in which the rest is
 * unchanged, so CycleTimelinesList can run its timelines over one struct in turn and build up a
 * whole look.
 */
namespace Verdane.Game.World;

/// <summary>One quantity of the look over a half day, from 0 to 1. Colours come from the gradient, numbers from the curve.</summary>
public sealed class CycleTimeline : DataAsset
{
    public TimelineType Type { get; set; }

    public Gradient? Gradient { get; init; }

    public Curve? Curve { get; init; }

    public void WriteTo(ref TimelineData data, float progress)
    {
        // Both are sampled whatever the type, so a timeline that lacks the one its type needs
        // still writes: white for a colour, 0 for a number.
        var color = Gradient?.Evaluate(progress) ?? Color.White;
        var value = Curve?.Evaluate(progress) ?? 0;
        // DirectionalLightColor sets two fields, as its curve also gives the light's angle. A
        // LightDirection timeline must therefore come later in the list to have its own angle
        // kept. An unknown type changes nothing.
        data = Type switch
        {
            TimelineType.ColorTint => data with { ColorTint = color },
            TimelineType.FogColor => data with { FogColor = color },
            TimelineType.SkyboxBlend => data with { SkyboxBlend = value },
            TimelineType.GrassTint => data with { GrassTint = color },
            TimelineType.WaterTint => data with { WaterTint = color },
            TimelineType.WaterSmoothness => data with { WaterSmoothness = value },
            TimelineType.WaterStrength => data with { WaterStrength = value },
            TimelineType.BarrelWaterTint => data with { BarrelWaterTint = color },
            TimelineType.SkyboxTint => data with { SkyboxTint = color },
            TimelineType.FogMaxStartDistance => data with { FogMaxStartDistance = value },
            TimelineType.FogMaxEndDistance => data with { FogMaxEndDistance = value },
            TimelineType.BushColor => data with { BushColor = color },
            TimelineType.DirectionalLightColor => data with { DirectionalLightColor = color, LightDirectionAngle = value },
            TimelineType.DirectionalLightIntensity => data with { DirectionalLightIntensity = value },
            TimelineType.LightProbesColor => data with { LightProbesColor = color },
            TimelineType.LightDirection => data with { LightDirectionAngle = value },
            TimelineType.CloudCover => data with { CloudCover = value },
            TimelineType.Wetness => data with { Wetness = value },
            _ => data,
        };
    }
}
