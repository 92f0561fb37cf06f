namespace Verdane.Engine.Rendering;

/// <summary>Up to four bones that move one vertex, the heaviest in the lowest byte, and their weights, which add up to about 255.</summary>
public readonly record struct VertexSkin(uint Bones, uint Weights)
{
    public static VertexSkin Between(int bone, int other, float otherWeight) =>
        new((uint)(bone | other << 8), new Color(1 - otherWeight, otherWeight, 0, 0).Packed);
}
