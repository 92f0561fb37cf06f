namespace Verdane.Content.Models;

/// <summary>A building's door: one of the <see cref="Doors"/>, and its colour.</summary>
public sealed record DoorDesign(Model Leaf, Color Color);
