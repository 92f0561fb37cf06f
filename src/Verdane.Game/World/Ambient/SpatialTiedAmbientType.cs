namespace Verdane.Game.World;

/// <summary>The places in a zone that layers of one type sound from.</summary>
public sealed record SpatialTiedAmbientType(AmbientSoundType Type, List<Transform> PossibleLocations);
