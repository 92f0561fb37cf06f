namespace Verdane.Engine.Rendering;

/// <summary>Gathers triangles that share no vertices, a corner at a time.</summary>
internal sealed class FacetList
{
    [ThreadStatic]
    private static FacetList? own;

    private readonly List<Vector3> positions = [];
    private readonly List<PackedDirection> normals = [];
    private readonly List<PackedColor> colors = [];
    private readonly List<float> sways = [];

    /// <summary>Serves for all meshes that the calling thread makes.</summary>
    public static FacetList Own => own ??= new FacetList();

    public void Add(Vector3 position, Vector3 normal, Color color, float sway = 0)
    {
        positions.Add(position);
        normals.Add(normal);
        colors.Add(color);
        sways.Add(sway);
    }

    /// <summary>Makes a mesh of them, and starts anew.</summary>
    public Mesh ToMesh(string name)
    {
        var mesh = new Mesh
        {
            Name = name,
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = [.. colors],
            Sway = [.. sways],
            Indices = [.. Enumerable.Range(0, positions.Count)],
        };
        positions.Clear();
        normals.Clear();
        colors.Clear();
        sways.Clear();
        return mesh;
    }
}
