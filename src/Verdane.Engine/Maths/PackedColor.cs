namespace Verdane.Engine.Maths;

/// <summary>A <see cref="Color"/> in four bytes, as meshes and pictures keep it.</summary>
public readonly record struct PackedColor(uint Bytes)
{
    public static implicit operator PackedColor(Color color) => new(color.Packed);

    public static implicit operator Color(PackedColor color) => Color.Unpack(color.Bytes);
}
