namespace Verdane.Engine.Maths;

/// <summary>A vector of length one in four bytes, as meshes keep their normals: ten bits for each of X, Y and Z.</summary>
public readonly record struct PackedDirection(uint Bits)
{
    private const int Most = 511;

    public static implicit operator PackedDirection(Vector3 direction)
    {
        var scaled = Vector3.Round(Vector3.Clamp(direction, -Vector3.One, Vector3.One) * Most);
        return new((uint)((int)scaled.X & 1023 | ((int)scaled.Y & 1023) << 10 | ((int)scaled.Z & 1023) << 20));
    }

    public static implicit operator Vector3(PackedDirection packed)
    {
        var bits = (int)packed.Bits;
        return new Vector3(bits << 22 >> 22, bits << 12 >> 22, bits << 2 >> 22) / Most;
    }
}
