/*
 * Selects which TimelineData fields CycleTimeline.WriteTo sets: colours take the gradient, numbers
 * the curve, and DirectionalLightColor uses both.
 */
namespace Verdane.Game.World;

/// <summary>What a timeline drives.</summary>
public enum TimelineType
{
    ColorTint = 0,
    FogColor = 1,
    SkyboxBlend = 2,
    GrassTint = 3,
    WaterTint = 4,
    WaterSmoothness = 5,
    WaterStrength = 6,
    BarrelWaterTint = 7,
    SkyboxTint = 8,
    FogMaxStartDistance = 9,
    FogMaxEndDistance = 10,
    BushColor = 11,
    DirectionalLightColor = 12,
    DirectionalLightIntensity = 13,
    LightProbesColor = 14,
    LightDirection = 15,
    CloudCover = 16,
    Wetness = 17,
}
