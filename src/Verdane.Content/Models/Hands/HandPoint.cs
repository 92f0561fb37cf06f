namespace Verdane.Content.Models;

/// <summary>A point of a hand's skin, and the bones that carry it.</summary>
internal readonly record struct HandPoint(Vector3 Position, BoneBlend Bones)
{
    public static HandPoint Between(HandPoint a, HandPoint b, BoneBlend bones) => new((a.Position + b.Position) / 2, bones);
}
