namespace Verdane.Game.Appearance;

/// <summary>The default outfit of a slot. An id below 1 means that the slot has none.</summary>
public sealed record OutfitTypeWithId(OutfitType Type, int Id = -1);
