namespace Verdane.Engine.Rendering;

/// <summary>
/// A square of terrain with one mesh, which is built when first seen. From nearby its quarters are shown in its place, whose cells are half
/// as large.
/// </summary>
internal sealed class TerrainChunk
{
    private const int CellsAcross = 40;
    private const int Levels = 4;
    private const float FullDetailDistance = 60;

    /// <summary>
    /// How much farther off than where they are needed a chunk's quarters are forgotten. A long walk would fill the memory.
    /// </summary>
    private const float ForgettingShare = 1.5f;

    /// <summary>How upright a facet's normal is where level ground, which is smooth, begins to turn into crags, which are faceted.</summary>
    private const float Level = 0.93f;
    private const float Craggy = 0.8f;

    /// <summary>How much the facets of a crag differ in brightness.</summary>
    private const float FacetVariation = 0.05f;

    private readonly TerrainVisual terrain;
    private readonly int step;
    private readonly (int X, int Z) first;
    private readonly (int X, int Z) last;
    private bool isSplit;

    private TerrainChunk(TerrainVisual terrain, int firstX, int firstZ, int step)
    {
        (this.terrain, this.step, first) = (terrain, step, (firstX, firstZ));
        Mesh = new Lazy<Mesh>(Build);
        var length = CellsAcross * step;
        last = (Math.Min(firstX + length, terrain.Columns - 1), Math.Min(firstZ + length, terrain.Rows - 1));
        Quarters = step == 1 ? [] : [.. Tile(terrain, first, last, step / 2)];
        Bounds = step == 1 ? MeasureBounds() : Quarters.Select(static quarter => quarter.Bounds).Aggregate(static (a, b) => a.Including(b));
    }

    public TerrainChunk[] Quarters { get; }

    /// <summary>Relative to the terrain's origin.</summary>
    public Bounds Bounds { get; }

    public Lazy<Mesh> Mesh { get; private set; }

    /// <summary>The largest squares of a terrain.</summary>
    public static TerrainChunk[] Cover(TerrainVisual terrain) =>
        [.. Tile(terrain, (0, 0), (terrain.Columns - 1, terrain.Rows - 1), 1 << (Levels - 1))];

    /// <summary>Whether it shows enough from so far away. The cells double in size with each doubling of the distance.</summary>
    public bool SufficesAt(float distance)
    {
        var needed = FullDetailDistance * step / 2;
        if (step > 1 && distance < needed)
        {
            isSplit = true;
            return false;
        }

        if (isSplit && distance > needed * ForgettingShare)
            ForgetQuarters();

        return true;
    }

    private static IEnumerable<TerrainChunk> Tile(TerrainVisual terrain, (int X, int Z) from, (int X, int Z) to, int step)
    {
        for (var z = from.Z; z < to.Z; z += CellsAcross * step)
        {
            for (var x = from.X; x < to.X; x += CellsAcross * step)
                yield return new TerrainChunk(terrain, x, z, step);
        }
    }

    private void Forget()
    {
        if (Mesh.IsValueCreated)
            Mesh = new Lazy<Mesh>(Build);

        ForgetQuarters();
    }

    private void ForgetQuarters()
    {
        isSplit = false;
        foreach (var quarter in Quarters)
            quarter.Forget();
    }

    private Bounds MeasureBounds()
    {
        var min = terrain.PointAt(first.X, first.Z);
        var max = min;
        for (var z = first.Z; z <= last.Z; z++)
        {
            for (var x = first.X; x <= last.X; x++)
            {
                min = Vector3.Min(min, terrain.PointAt(x, z));
                max = Vector3.Max(max, terrain.PointAt(x, z));
            }
        }

        return new Bounds(min, max);
    }

    private Mesh Build()
    {
        var facets = FacetList.Own;
        var random = new RandomStream(terrain.IndexOf(first.X, first.Z));
        for (var z = first.Z; z < last.Z; z += step)
        {
            for (var x = first.X; x < last.X; x += step)
            {
                var (nextX, nextZ) = (Math.Min(x + step, last.X), Math.Min(z + step, last.Z));
                AddFacet(facets, random, (x, z), (x, nextZ), (nextX, nextZ));
                AddFacet(facets, random, (x, z), (nextX, nextZ), (nextX, z));
                AddSkirt(facets, z == first.Z, (x, z), (nextX, z));
                AddSkirt(facets, nextX == last.X, (nextX, z), (nextX, nextZ));
                AddSkirt(facets, nextZ == last.Z, (nextX, nextZ), (x, nextZ));
                AddSkirt(facets, x == first.X, (x, nextZ), (x, z));
            }
        }

        return facets.ToMesh("Terrain");
    }

    private void AddFacet(FacetList facets, RandomStream random, params ReadOnlySpan<(int X, int Z)> corners)
    {
        var origin = terrain.PointAt(corners[0].X, corners[0].Z);
        var (second, third) = (terrain.PointAt(corners[1].X, corners[1].Z), terrain.PointAt(corners[2].X, corners[2].Z));
        var normal = Vector3.Cross(second - origin, third - origin).Normalized;
        var cragginess = Scalar.Smooth(Level, Craggy, normal.Y);
        var shade = 1 / GroundGrain.MeanShade + random.Range(-FacetVariation, FacetVariation) * cragginess;
        foreach (var (x, z) in corners)
        {
            var lean = Vector3.Lerp(terrain.NormalAt(x, z), normal, cragginess).Normalized;
            var color = terrain.ColorAt(x, z) * shade;
            facets.Add(terrain.PointAt(x, z), lean, terrain.Grass is { } grass ? color * grass.ShadeAt(terrain, x, z) : color);
        }
    }

    /// <summary>Hangs a strip from an edge of the chunk, to hide the cracks towards a neighbour of another detail level.</summary>
    private void AddSkirt(FacetList facets, bool isOnEdge, (int X, int Z) from, (int X, int Z) to)
    {
        if (!isOnEdge)
            return;

        var drop = new Vector3(0, -terrain.CellSize * step, 0);
        var (start, end) = (terrain.PointAt(from.X, from.Z), terrain.PointAt(to.X, to.Z));
        foreach (var corner in (ReadOnlySpan<Vector3>)[start, end, end + drop, start, end + drop, start + drop])
            facets.Add(corner, Vector3.UnitY, terrain.ColorAt(from.X, from.Z));
    }
}
