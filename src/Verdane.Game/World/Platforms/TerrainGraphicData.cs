namespace Verdane.Game.World;

/// <summary>The share of a terrain's grass that a platform grows, and how many metres off it is still drawn.</summary>
public sealed record TerrainGraphicData(float DetailObjectDensity, float DetailObjectDistance);
