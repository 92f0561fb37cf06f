namespace Verdane.Engine.Rendering;

/// <summary>A square of terrain, whose meshes are built at each level of detail when first seen.</summary>
internal sealed class TerrainChunk
{
    public const int Cells = 16;

    private const float FullDetailDistance = 60;

    /// <summary>How upright a facet's normal is where level ground, which is smooth, begins to turn into crags, which are faceted.</summary>
    private const float Level = 0.93f;
    private const float Craggy = 0.8f;

    /// <summary>How much the facets of a crag differ in brightness.</summary>
    private const float FacetVariation = 0.025f;

    private readonly Mesh?[] meshes = new Mesh?[4];
    private readonly TerrainVisual terrain;
    private readonly (int X, int Z) first;
    private readonly (int X, int Z) last;

    public TerrainChunk(TerrainVisual terrain, int firstX, int firstZ)
    {
        this.terrain = terrain;
        first = (firstX, firstZ);
        last = (Math.Min(firstX + Cells, terrain.Columns - 1), Math.Min(firstZ + Cells, terrain.Rows - 1));
        var min = terrain.PointAt(firstX, firstZ);
        var max = min;
        for (var z = first.Z; z <= last.Z; z++)
        {
            for (var x = first.X; x <= last.X; x++)
            {
                min = Vector3.Min(min, terrain.PointAt(x, z));
                max = Vector3.Max(max, terrain.PointAt(x, z));
            }
        }

        Bounds = new Bounds(min, max);
    }

    /// <summary>Relative to the terrain's origin.</summary>
    public Bounds Bounds { get; }

    /// <summary>The cells double in size with each doubling of the distance.</summary>
    public Mesh MeshAt(float distance)
    {
        var level = distance < FullDetailDistance ? 0 : Math.Min(meshes.Length - 1, 1 + (int)MathF.Log2(distance / FullDetailDistance));
        return meshes[level] ??= Build(1 << level);
    }

    private Mesh Build(int step)
    {
        var facets = new FacetList();
        var random = new RandomStream(terrain.IndexOf(first.X, first.Z));
        for (var z = first.Z; z < last.Z; z += step)
        {
            for (var x = first.X; x < last.X; x += step)
            {
                var (nextX, nextZ) = (Math.Min(x + step, last.X), Math.Min(z + step, last.Z));
                AddFacet(facets, random, (x, z), (x, nextZ), (nextX, nextZ));
                AddFacet(facets, random, (x, z), (nextX, nextZ), (nextX, z));
                AddSkirt(facets, step, z == first.Z, (x, z), (nextX, z));
                AddSkirt(facets, step, nextX == last.X, (nextX, z), (nextX, nextZ));
                AddSkirt(facets, step, nextZ == last.Z, (nextX, nextZ), (x, nextZ));
                AddSkirt(facets, step, x == first.X, (x, nextZ), (x, z));
            }
        }

        var mesh = facets.ToMesh("Terrain");
        mesh.Uvs = Array.ConvertAll(mesh.Positions, position => new Vector2(position.X, position.Z));
        return mesh;
    }

    private void AddFacet(FacetList facets, RandomStream random, params ReadOnlySpan<(int X, int Z)> corners)
    {
        var origin = terrain.PointAt(corners[0].X, corners[0].Z);
        var (second, third) = (terrain.PointAt(corners[1].X, corners[1].Z), terrain.PointAt(corners[2].X, corners[2].Z));
        var normal = Vector3.Cross(second - origin, third - origin).Normalized;
        var cragginess = Scalar.Smooth(Level, Craggy, normal.Y);
        var shade = 1 / GroundGrain.MeanShade + random.Range(-FacetVariation, FacetVariation) * cragginess;
        var mean = Color.Mix(Color.Mix(ColorOf(corners[0]), ColorOf(corners[1]), 1 / 2f), ColorOf(corners[2]), 1 / 3f);
        foreach (var (x, z) in corners)
        {
            var color = Color.Mix(terrain.ColorAt(x, z), mean, cragginess);
            facets.Add(terrain.PointAt(x, z), Vector3.Lerp(terrain.NormalAt(x, z), normal, cragginess).Normalized, color * shade);
        }
    }

    private Color ColorOf((int X, int Z) point) => terrain.ColorAt(point.X, point.Z);

    /// <summary>Hangs a strip from an edge of the chunk, to hide the cracks towards a neighbour of another detail level.</summary>
    private void AddSkirt(FacetList facets, int step, bool isOnEdge, (int X, int Z) from, (int X, int Z) to)
    {
        if (!isOnEdge)
        {
            return;
        }

        var drop = new Vector3(0, -terrain.CellSize * step, 0);
        var (start, end) = (terrain.PointAt(from.X, from.Z), terrain.PointAt(to.X, to.Z));
        foreach (var corner in (ReadOnlySpan<Vector3>)[start, end, end + drop, start, end + drop, start + drop])
        {
            facets.Add(corner, Vector3.UnitY, terrain.ColorAt(from.X, from.Z));
        }
    }
}
