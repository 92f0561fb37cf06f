namespace Verdane.Engine.UI;

/// <summary>A run of quads that one draw call covers: any boxes and shapes, and the pictures of one texture.</summary>
public readonly record struct QuadBatch(int First, int Count, Texture? Texture);
