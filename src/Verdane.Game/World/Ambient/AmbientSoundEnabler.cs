namespace Verdane.Game.World;

/// <summary>Where a layer plays and what it is, and which other layers it silences meanwhile.</summary>
public readonly record struct AmbientSoundEnabler(AmbientTypesInArea ToEnable, AmbientTypesInArea ToDisable = default);
