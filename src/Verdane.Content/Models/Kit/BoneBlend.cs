namespace Verdane.Content.Models;

/// <summary>The two bones that a corner follows; <paramref name="Blend"/> is the second one's share.</summary>
public readonly record struct BoneBlend(int First, int Second = 0, float Blend = 0);
