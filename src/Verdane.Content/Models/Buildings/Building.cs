namespace Verdane.Content.Models;

/// <summary>A building that can be entered: a furnished shell with door marks, and everything above it as a roof that can hide.</summary>
/// <param name="Interior">The width, height and depth of the room, which stands centred on the origin.</param>
public sealed record Building(Model Shell, Model Roof, Vector3 Interior);
