namespace Verdane.Engine.Rendering;

/// <summary>
/// Makes a mesh of fewer triangles by shrinking its small details to points. Only joined corners meet, so a sleeve never merges with the
/// arm inside it, and the triangles that are left keep their colours and normals.
/// </summary>
internal sealed class MeshCoarsener
{
    private readonly Mesh mesh;
    private readonly int[] leaders;
    private readonly Vector4[] sums;
    private readonly Bounds[] details;

    private MeshCoarsener(Mesh mesh)
    {
        this.mesh = mesh;
        leaders = new int[mesh.VertexCount];
        sums = new Vector4[mesh.VertexCount];
        details = new Bounds[mesh.VertexCount];
        var corners = new Dictionary<(Vector3, VertexSkin), int>();
        for (var vertex = 0; vertex < leaders.Length; vertex++)
        {
            var corner = (mesh.Positions[vertex], mesh.SkinOf(vertex));
            corners.TryAdd(corner, vertex);
            (leaders[vertex], sums[vertex]) = (corners[corner], new Vector4(mesh.Positions[vertex], 1));
            details[vertex] = new Bounds(mesh.Positions[vertex], mesh.Positions[vertex]);
        }
    }

    /// <summary>For a mesh of one part.</summary>
    public static Mesh Coarsen(Mesh mesh, float grain)
    {
        var coarsener = new MeshCoarsener(mesh);
        coarsener.Shrink(grain);
        return coarsener.ToMesh();
    }

    private void Shrink(float grain)
    {
        var edges = Enumerable.Range(0, mesh.IndexCount)
            .Select(index => (From: mesh.Indices[index], To: mesh.Indices[index % 3 == 2 ? index - 2 : index + 1]))
            .OrderBy(edge => Vector3.DistanceSquared(mesh.Positions[edge.From], mesh.Positions[edge.To]));
        foreach (var edge in edges)
        {
            var (from, to) = (LeaderOf(edge.From), LeaderOf(edge.To));
            if (from == to)
                continue;

            // Edge by edge, the ring round a neck or an arm would shrink to a point, and the limb to a line that casts no shadow.
            var detail = details[from].Including(details[to]);
            if (detail.Size.Length() >= grain)
                continue;
            leaders[from] = to;
            sums[to] += sums[from];
            details[to] = detail;
        }
    }

    private Mesh ToMesh()
    {
        int[] kept = [.. mesh.Indices.Take(mesh.IndexCount).Chunk(3).Where(HasArea).SelectMany(triangle => triangle)];
        var vertices = kept.Distinct().ToArray();
        var numbers = vertices.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        return new Mesh
        {
            Name = $"{mesh.Name}, coarser",
            Indices = Array.ConvertAll(kept, vertex => numbers[vertex]),
            Positions = Array.ConvertAll(vertices, vertex => PlaceOf(LeaderOf(vertex))),
            Skin = Array.ConvertAll(vertices, vertex => mesh.SkinOf(LeaderOf(vertex))),
            Normals = [.. vertices.Select(mesh.NormalOf)],
            Colors = [.. vertices.Select(mesh.ColorOf)],
            Uvs = mesh.Uvs.Length > 0 ? Array.ConvertAll(vertices, mesh.UvOf) : [],
            Glow = mesh.Glow.Length > 0 ? Array.ConvertAll(vertices, mesh.GlowOf) : [],
            BindPoses = mesh.BindPoses,
        };
    }

    private bool HasArea(int[] triangle) => triangle.DistinctBy(LeaderOf).Count() == 3;

    private Vector3 PlaceOf(int leader) => sums[leader].AsVector3() / sums[leader].W;

    private int LeaderOf(int vertex) => leaders[vertex] == vertex ? vertex : leaders[vertex] = LeaderOf(leaders[vertex]);
}
