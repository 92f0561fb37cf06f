/*
 * Gathers placed and tinted mesh parts in lists, from which ToMesh makes one mesh. Each Add
 * appends its vertices after those already held, so earlier indices stay valid.
 */
namespace Verdane.Engine.Rendering;

/// <summary>Joins parts of meshes into one mesh.</summary>
internal sealed class MeshMerger
{
    private readonly List<Vector3> positions = [];
    private readonly List<PackedDirection> normals = [];
    private readonly List<PackedColor> colors = [];
    private readonly List<Vector2> uvs = [];
    private readonly List<float> glow = [];
    private readonly List<float> sway = [];
    private readonly List<int> indices = [];

    public void Add(Mesh mesh, int slot, Matrix4x4 placement, Color tint)
    {
        Matrix4x4.Invert(placement, out var inverse);
        // The inverse's transpose keeps normals at right angles to their surface under uneven
        // scaling.
        var forNormals = Matrix4x4.Transpose(inverse);
        var copies = new Dictionary<int, int>();
        var part = mesh.Part(slot);
        foreach (var vertex in mesh.Indices.AsSpan(part.FirstIndex, part.IndexCount))
        {
            // The count before adding is the new vertex's index: with 10 positions held, indices
            // 7, 8, 7 become 10, 11, 10.
            if (copies.TryAdd(vertex, positions.Count))
            {
                positions.Add(Vector3.Transform(mesh.Positions[vertex], placement));
                normals.Add(Vector3.TransformNormal(mesh.NormalOf(vertex), forNormals).Normalized);
                colors.Add(mesh.ColorOf(vertex) * tint);
                uvs.Add(mesh.UvOf(vertex));
                glow.Add(mesh.GlowOf(vertex));
                // Without sway of its own, a vertex gets its height before placement, not its
                // height in the batch.
                sway.Add(mesh.SwayOf(vertex));
            }

            indices.Add(copies[vertex]);
        }

        // Mirroring flips the winding; reversing the run turns a, b, c into c, b, a, which
        // restores the front.
        if (placement.GetDeterminant() < 0)
            indices.Reverse(indices.Count - part.IndexCount, part.IndexCount);
    }

    public Mesh ToMesh() => new()
    {
        Name = "Batch",
        Positions = [.. positions],
        Normals = [.. normals],
        Colors = [.. colors],
        Uvs = uvs.Exists(static uv => uv != default) ? [.. uvs] : [],
        Glow = glow.Exists(static share => share != 0) ? [.. glow] : [],
        Sway = [.. sway],
        Indices = [.. indices],
    };
}
