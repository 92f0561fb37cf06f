using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>The device's copy of a mesh.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const uint UvAttribute = 4;
    private const uint SkinAttribute = 5;

    private readonly GL gl;
    private readonly uint vertexArray;
    private readonly GpuBuffer vertices;
    private readonly GpuBuffer indices;
    private readonly Lock preparing = new();
    private GpuBuffer? uvs;
    private GpuBuffer? skin;
    private GpuBuffer? weldedIndices;

    /// <summary>
    /// The vertices on their way to the card. They are in no pool, which would keep the room that dozens of meshes take for a moment.
    /// </summary>
    private Vertex* packed;
    private int[]? welded;
    private int packedVersion = -1;
    private int sentVersion = -1;
    private bool isRewritten;

    public GpuMesh(GL gl)
    {
        this.gl = gl;
        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        vertices = new GpuBuffer(gl, BufferTargetARB.ArrayBuffer);
        indices = new GpuBuffer(gl, BufferTargetARB.ElementArrayBuffer);
        var layout = new AttributeLayout(gl, sizeof(Vertex));
        layout.Floats(3);
        layout.Direction();
        layout.Bytes(asFractions: true);
        layout.Halves(2);
    }

    /// <summary>The most bones that move any one vertex.</summary>
    public int BonesPerVertex { get; private set; }

    /// <summary>Where in the buffer of copies its vertex array reads, and how many instances each copy lasts.</summary>
    public (int First, uint Repeats) CopiesRead { get; set; }

    /// <summary>Whether the device has yet to be sent the mesh, and not just its latest change.</summary>
    public bool IsNew(bool shapeOnly) => sentVersion < 0 || (shapeOnly && !isRewritten && weldedIndices is null);

    /// <summary>Does the part of sending it that needs no device, on any core.</summary>
    /// <param name="mesh">The mesh that this is a copy of.</param>
    /// <param name="shapeOnly">Normals, colours and texture coordinates will not be looked at, so faces may share their corners.</param>
    public void Prepare(Mesh mesh, bool shapeOnly)
    {
        lock (preparing)
        {
            if (packedVersion != mesh.Version)
            {
                isRewritten = packedVersion >= 0;
                packedVersion = mesh.Version;
                Pack(mesh);
            }

            if (shapeOnly && !isRewritten)
                welded ??= Weld(mesh);
        }
    }

    public void Bind(Mesh mesh, bool shapeOnly)
    {
        gl.BindVertexArray(vertexArray);
        if (sentVersion != mesh.Version || IsNew(shapeOnly))
        {
            Prepare(mesh, shapeOnly);
            Send(mesh);
        }

        (shapeOnly && !isRewritten ? weldedIndices! : indices).Bind();
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(vertexArray);
        vertices.Dispose();
        indices.Dispose();
        uvs?.Dispose();
        skin?.Dispose();
        weldedIndices?.Dispose();
        NativeMemory.Free(packed);
    }

    /// <summary>A flat-shaded mesh repeats each corner for every face; naming one copy only saves most of the vertex work.</summary>
    private static int[] Weld(Mesh mesh)
    {
        var firstCopies = new HashSet<int>(new SamePlace(mesh));
        var welded = mesh.Indices[..mesh.IndexCount];
        foreach (ref var vertex in welded.AsSpan())
        {
            if (!firstCopies.Add(vertex))
                firstCopies.TryGetValue(vertex, out vertex);
        }

        // Triangles without an area are not drawn.
        welded.AsSpan(mesh.IndexCount - mesh.ClearIndexCount).Clear();
        return welded;
    }

    private void Pack(Mesh mesh)
    {
        NativeMemory.Free(packed);
        packed = (Vertex*)NativeMemory.Alloc((nuint)mesh.VertexCount, (nuint)sizeof(Vertex));
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            packed[i] = new Vertex(
                mesh.Positions[i],
                i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY,
                i < mesh.Colors.Length ? mesh.Colors[i] : Color.White,
                (Half)mesh.GlowOf(i),
                (Half)mesh.SwayOf(i));
        }

        var weights = mesh.Skin.Aggregate(0u, static (all, vertex) => all | vertex.Weights);
        BonesPerVertex = weights > 0xFFFF ? 4 : weights > 0xFF ? 2 : 1;
    }

    private void Send(Mesh mesh)
    {
        if (sentVersion != mesh.Version)
        {
            sentVersion = mesh.Version;
            var usage = isRewritten ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw;
            vertices.Write<Vertex>(new ReadOnlySpan<Vertex>(packed, mesh.VertexCount), usage);
            indices.Write<int>(mesh.Indices.AsSpan(0, mesh.IndexCount), usage);
            NativeMemory.Free(packed);
            packed = null;
            SendExtras(mesh, usage);
        }

        if (welded is not null)
        {
            weldedIndices = new GpuBuffer(gl, BufferTargetARB.ElementArrayBuffer);
            weldedIndices.Write<int>(welded, BufferUsageARB.StaticDraw);
            welded = null;
        }
    }

    /// <summary>Sends texture coordinates and bones, which few meshes have.</summary>
    private void SendExtras(Mesh mesh, BufferUsageARB usage)
    {
        if (mesh.Uvs.Length > 0)
        {
            if (uvs is null)
            {
                uvs = new GpuBuffer(gl, BufferTargetARB.ArrayBuffer);
                new AttributeLayout(gl, sizeof(Vector2), UvAttribute).Floats(2);
            }

            uvs.Write<Vector2>(mesh.Uvs.AsSpan(0, mesh.VertexCount), usage);
        }

        if (mesh.Skin.Length > 0)
        {
            if (skin is null)
            {
                skin = new GpuBuffer(gl, BufferTargetARB.ArrayBuffer);
                var layout = new AttributeLayout(gl, sizeof(VertexSkin), SkinAttribute);
                layout.Bytes(asFractions: false);
                layout.Bytes(asFractions: true);
            }

            skin.Write<VertexSkin>(mesh.Skin, usage);
        }
    }

    /// <summary>Takes vertices for one that always lie in the same place, however the mesh moves.</summary>
    private sealed class SamePlace(Mesh mesh) : IEqualityComparer<int>
    {
        public bool Equals(int one, int other) =>
            mesh.Positions[one] == mesh.Positions[other] && mesh.SwayOf(one) == mesh.SwayOf(other) && mesh.SkinOf(one) == mesh.SkinOf(other);

        public int GetHashCode(int vertex) => mesh.Positions[vertex].GetHashCode();
    }

    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Vertex(Vector3 Position, PackedDirection Normal, PackedColor Color, Half Glow, Half Sway);
}
