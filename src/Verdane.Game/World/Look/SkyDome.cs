namespace Verdane.Game.World;

/// <summary>A variant's sky. It fades from this colour overhead to the fog's colour at the horizon.</summary>
public sealed record SkyDome(Color Zenith);
