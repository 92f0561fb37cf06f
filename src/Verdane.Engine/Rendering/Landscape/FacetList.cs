namespace Verdane.Engine.Rendering;

/// <summary>Gathers triangles that share no vertices, a corner at a time.</summary>
internal sealed class FacetList
{
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<Color> colors = [];
    private readonly List<float> sways = [];

    public void Add(Vector3 position, Vector3 normal, Color color, float sway = 0)
    {
        positions.Add(position);
        normals.Add(normal);
        colors.Add(color);
        sways.Add(sway);
    }

    public Mesh ToMesh(string name) => new()
    {
        Name = name,
        Positions = [.. positions],
        Normals = [.. normals],
        Colors = [.. colors],
        Sway = [.. sways],
        Indices = [.. Enumerable.Range(0, positions.Count)],
    };
}
