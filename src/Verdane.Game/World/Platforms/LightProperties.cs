namespace Verdane.Game.World;

/// <summary>How a visual takes part in the lighting.</summary>
public readonly record struct LightProperties(bool CastsShadows);
