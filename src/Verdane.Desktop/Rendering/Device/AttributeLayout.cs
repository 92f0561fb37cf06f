using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Describes the bound array buffer to the bound vertex array: one call for each field of the vertex, in order.</summary>
internal struct AttributeLayout(GL gl, int stride, uint location = 0, int offset = 0, uint instancesPerItem = 0)
{
    public void Floats(int count) => Add(count, VertexAttribPointerType.Float, false, count * sizeof(float));

    /// <summary>Four bytes, which the shader sees as 0 to 1 or as 0 to 255.</summary>
    public void Bytes(bool asFractions) => Add(4, VertexAttribPointerType.UnsignedByte, asFractions, 4);

    /// <summary>Floats of half the size.</summary>
    public void Halves(int count) => Add(count, VertexAttribPointerType.HalfFloat, false, count * 2);

    /// <summary>Three fractions from -1 to 1 in ten bits each.</summary>
    public void Direction() => Add(4, VertexAttribPointerType.Int2101010Rev, true, 4);

    private unsafe void Add(int count, VertexAttribPointerType type, bool isNormalized, int size)
    {
        gl.EnableVertexAttribArray(location);
        gl.VertexAttribPointer(location, count, type, isNormalized, (uint)stride, (void*)offset);
        gl.VertexAttribDivisor(location, instancesPerItem);
        location++;
        offset += size;
    }
}
