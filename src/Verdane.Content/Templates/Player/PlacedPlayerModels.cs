namespace Verdane.Content.Templates;

/// <summary>A character's bodies in a scene: what switches between them, and the bones that they share.</summary>
public sealed record PlacedPlayerModels(PlayerModelsController Controller, PlacedFigure Figure);
