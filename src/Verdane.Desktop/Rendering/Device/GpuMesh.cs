using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>The device's copy of a mesh.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly GL gl;
    private readonly uint vertexArray;
    private readonly GpuBuffer vertices;
    private readonly GpuBuffer indices;
    private int version = -1;

    public GpuMesh(GL gl)
    {
        this.gl = gl;
        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        vertices = new GpuBuffer(gl, BufferTargetARB.ArrayBuffer);
        indices = new GpuBuffer(gl, BufferTargetARB.ElementArrayBuffer);
        var layout = new AttributeLayout(gl, sizeof(Vertex));
        layout.Floats(3);
        layout.Floats(3);
        layout.Floats(4);
        layout.Bytes(asFractions: true);
        layout.Bytes(asFractions: false);
        layout.Bytes(asFractions: true);
    }

    /// <summary>The most bones that move any one vertex.</summary>
    public int BonesPerVertex { get; private set; }

    public void Bind(Mesh mesh)
    {
        gl.BindVertexArray(vertexArray);
        if (version != mesh.Version)
        {
            Upload(mesh, version < 0 ? BufferUsageARB.StaticDraw : BufferUsageARB.StreamDraw);
            version = mesh.Version;
        }
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(vertexArray);
        vertices.Dispose();
        indices.Dispose();
    }

    private void Upload(Mesh mesh, BufferUsageARB usage)
    {
        var packed = ArrayPool<Vertex>.Shared.Rent(mesh.VertexCount);
        var heaviest = Vector4.Zero;
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var skin = i < mesh.Skin.Length ? mesh.Skin[i] : default;
            heaviest = Vector4.Max(heaviest, skin.Weights);
            packed[i] = new Vertex(
                mesh.Positions[i],
                mesh.NormalOf(i),
                new Vector4(mesh.UvOf(i), mesh.GlowOf(i), mesh.SwayOf(i)),
                mesh.ColorOf(i).Packed,
                (uint)(skin.Bone0 | skin.Bone1 << 8 | skin.Bone2 << 16 | skin.Bone3 << 24),
                new Color(skin.Weights.X, skin.Weights.Y, skin.Weights.Z, skin.Weights.W).Packed);
        }

        BonesPerVertex = heaviest.Z > 0 || heaviest.W > 0 ? 4 : heaviest.Y > 0 ? 2 : 1;
        vertices.Write<Vertex>(packed.AsSpan(0, mesh.VertexCount), usage);
        indices.Write<int>(mesh.Indices.AsSpan(0, mesh.IndexCount), usage);
        ArrayPool<Vertex>.Shared.Return(packed);
    }

    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector4 UvGlowSway, uint Color, uint Bones, uint Weights);
}
