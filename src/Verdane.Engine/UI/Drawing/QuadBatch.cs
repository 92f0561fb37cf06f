namespace Verdane.Engine.UI;

/// <summary>A run of quads that one draw call covers: any boxes and shapes, and the pictures of one texture.</summary>
/// <param name="OnlyKind">Set for a run of large, whole quads of one kind, which a simpler shader can fill.</param>
public readonly record struct QuadBatch(int First, int Count, Texture? Texture, int? OnlyKind);
