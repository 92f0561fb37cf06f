namespace Verdane.Engine.Rendering;

/// <summary>The bones that move one vertex, heaviest first. The weights add up to one.</summary>
public readonly record struct VertexSkin(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Weights)
{
    public static VertexSkin Between(int bone, int other, float otherWeight) =>
        new((byte)bone, (byte)other, 0, 0, new Vector4(1 - otherWeight, otherWeight, 0, 0));
}
