namespace Verdane.Game.World;

/// <summary>The look of the world at one moment. What no timeline drives is zero.</summary>
public readonly record struct TimelineData(
    Color ColorTint,
    Color FogColor,
    Color GrassTint,
    Color WaterTint,
    float WaterSmoothness,
    float WaterStrength,
    Color BarrelWaterTint,
    Color SkyboxTint,
    float SkyboxBlend,
    float FogMaxStartDistance,
    float FogMaxEndDistance,
    Color BushColor,
    Color DirectionalLightColor,
    float DirectionalLightIntensity,
    Color LightProbesColor,
    float LightDirectionAngle,
    float CloudCover,
    float Wetness,
    float Time);
