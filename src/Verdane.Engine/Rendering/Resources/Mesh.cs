namespace Verdane.Engine.Rendering;

/// <summary>
/// Indexed triangles. A triangle a, b, c faces along Cross(b - a, c - a), which is clockwise seen from the front.
/// Only positions and indices are needed; the other arrays are empty or hold one entry a vertex.
/// Call <see cref="MarkChanged"/> after editing a mesh that is in use.
/// </summary>
public sealed class Mesh : RenderResource
{
    /// <summary>The sizes, in metres, of the details that <see cref="Medium"/> and <see cref="Coarse"/> go without.</summary>
    internal const float MediumGrain = 0.03f;
    internal const float CoarseGrain = 0.09f;

    /// <summary>So many indices in a row share a box, which spares <see cref="CollectSurface"/> most of a large mesh.</summary>
    private const int BlockSize = 96;

    private Bounds? bounds;
    private Bounds[]? blocks;
    private Mesh? medium;
    private Mesh? coarse;
    private (int Vertices, int Indices)? used;

    public Vector3[] Positions { get; set; } = [];

    public int[] Indices { get; set; } = [];

    public PackedDirection[] Normals { get; set; } = [];

    public PackedColor[] Colors { get; set; } = [];

    /// <summary>Texture coordinates; (0, 0) is the texture's top left.</summary>
    public Vector2[] Uvs { get; set; } = [];

    /// <summary>
    /// How strongly each vertex shines in its own colour, scaled by <see cref="Material.Glow"/>: lamps, windows, eyes. Below zero it lets
    /// that much of the horizon's light through, as a window does for whoever is in the room.
    /// </summary>
    public float[] Glow { get; set; } = [];

    /// <summary>How far the wind carries each vertex, scaled by <see cref="Material.Wind"/>. If empty, its height is used.</summary>
    public float[] Sway { get; set; } = [];

    public VertexSkin[] Skin { get; set; } = [];

    /// <summary>For each bone, the matrix from mesh space to that bone's space in the pose the mesh was modelled in.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>How many of the last indices cast no shadow: panes of glass.</summary>
    public int ClearIndexCount { get; set; }

    /// <summary>The index ranges drawn with each material slot. If empty, the whole mesh is one part.</summary>
    public MeshPart[] Parts { get; set; } = [];

    public int VertexCount => used?.Vertices ?? Positions.Length;

    public int IndexCount => used?.Indices ?? Indices.Length;

    public int PartCount => Math.Max(1, Parts.Length);

    public Bounds Bounds => bounds ??= Measure();

    /// <summary>This shape in fewer triangles, made on first use.</summary>
    public Mesh Medium => medium ??= PartCount == 1 ? MeshCoarsener.Coarsen(this, MediumGrain) : this;

    /// <summary>This shape in very few triangles, made on first use.</summary>
    public Mesh Coarse => coarse ??= PartCount == 1 ? MeshCoarsener.Coarsen(Medium, CoarseGrain) : this;

    public MeshPart Part(int slot) => Parts.Length == 0 ? new MeshPart(0, IndexCount) : Parts[slot];

    public Vector3 NormalOf(int vertex) => vertex < Normals.Length ? (Vector3)Normals[vertex] : Vector3.UnitY;

    public Color ColorOf(int vertex) => vertex < Colors.Length ? (Color)Colors[vertex] : Color.White;

    public Vector2 UvOf(int vertex) => vertex < Uvs.Length ? Uvs[vertex] : default;

    public VertexSkin SkinOf(int vertex) => vertex < Skin.Length ? Skin[vertex] : default;

    public float GlowOf(int vertex) => vertex < Glow.Length ? Glow[vertex] : 0;

    public float SwayOf(int vertex) => vertex < Sway.Length ? Sway[vertex] : MathF.Max(0, Positions[vertex].Y);

    public void MarkChanged()
    {
        (bounds, blocks, medium, coarse) = (null, null, null, null);
        Version++;
    }

    /// <summary>For a mesh that is rewritten often into arrays with room to spare: only their starts are in use.</summary>
    public void MarkChanged(int vertexCount, int indexCount)
    {
        used = (vertexCount, indexCount);
        MarkChanged();
    }

    /// <summary>Gives each vertex the mean normal of its triangles, so triangles that share no vertices shade flat.</summary>
    public Mesh WithComputedNormals()
    {
        var normals = new Vector3[Positions.Length];
        for (var i = 0; i < IndexCount; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var normal = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }

        // The cross products of millimetre-sized triangles are too short for the usual normalising threshold.
        Normals = [.. normals.Select(static normal => normal == Vector3.Zero ? Vector3.UnitY : normal / normal.Length())];
        MarkChanged();
        return this;
    }

    /// <summary>Adds the corners of the triangles that lie in a box, in the world.</summary>
    internal void CollectSurface(in Matrix4x4 toWorld, Bounds box, List<Vector3> corners)
    {
        if (!Matrix4x4.Invert(toWorld, out var toLocal))
            return;

        var (near, isMirrored) = (box.Transformed(toLocal), toWorld.GetDeterminant() < 0);
        blocks ??= MeasureBlocks();
        for (var block = 0; block < blocks.Length; block++)
        {
            if (!blocks[block].Overlaps(near))
                continue;

            for (var i = block * BlockSize; i < Math.Min(IndexCount, (block + 1) * BlockSize); i += 3)
            {
                var (a, b, c) = (Positions[Indices[i]], Positions[Indices[i + 1]], Positions[Indices[i + 2]]);
                if (new Bounds(a, a).Including(b).Including(c).Overlaps(near))
                {
                    (b, c) = isMirrored ? (c, b) : (b, c);
                    corners.AddRange(Vector3.Transform(a, toWorld), Vector3.Transform(b, toWorld), Vector3.Transform(c, toWorld));
                }
            }
        }
    }

    /// <summary>Triangles that follow on each other mostly lie side by side, so their boxes are small.</summary>
    private Bounds[] MeasureBlocks()
    {
        var boxes = new Bounds[(IndexCount + BlockSize - 1) / BlockSize];
        Array.Fill(boxes, Bounds.Empty);
        for (var i = 0; i < IndexCount; i++)
            boxes[i / BlockSize] = boxes[i / BlockSize].Including(Positions[Indices[i]]);

        return boxes;
    }

    private Bounds Measure()
    {
        var min = VertexCount > 0 ? Positions[0] : Vector3.Zero;
        var max = min;
        foreach (var position in Positions.AsSpan(0, VertexCount))
        {
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
        }

        return new Bounds(min, max);
    }
}
