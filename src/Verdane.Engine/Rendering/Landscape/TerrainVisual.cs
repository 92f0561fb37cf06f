namespace Verdane.Engine.Rendering;

/// <summary>
/// Ground over a grid of heights, with grass. It is smooth where it is level and faceted where it is steep. The grid starts at the
/// object's position and runs along +X and +Z; the object's rotation and scale are ignored. Each cell is split along the diagonal
/// from its first corner.
/// </summary>
public sealed class TerrainVisual : Visual
{
    /// <summary>Everything else stands on the ground and hides some of it, which then need not be shaded.</summary>
    private const int DrawnLast = 100;

    private readonly float[] heights;
    private readonly Color[] colors;
    private readonly TerrainChunk[] chunks;

    /// <summary>
    /// Heights and colours hold one entry for each grid point, at <c>z * columns + x</c>. A colour's alpha says how firm the ground is.
    /// </summary>
    public TerrainVisual(int columns, int rows, float cellSize, float[] heights, Color[] colors)
    {
        if (columns < 2 || rows < 2 || heights.Length != columns * rows || colors.Length != heights.Length)
            throw new ArgumentException($"A terrain of {columns}x{rows} points needs a height and a colour for each.");

        Columns = columns;
        Rows = rows;
        CellSize = cellSize;
        this.heights = heights;
        this.colors = colors;
        Material = new Material
        {
            Name = "Ground",
            Texture = GroundGrain.Soil,
            TextureScale = GroundGrain.Scale,
            IsGround = true,
            Order = DrawnLast,
        };
        chunks = TerrainChunk.Cover(this);
    }

    public int Columns { get; }

    public int Rows { get; }

    public float CellSize { get; }

    public ReadOnlySpan<float> Heights => heights;

    public GrassCover? Grass { get; init; }

    public override Bounds Bounds
    {
        get
        {
            var box = chunks[0].Bounds;
            foreach (var chunk in chunks)
                box = box.Including(chunk.Bounds);

            return Bounds.Around(box.Center + Transform.Position, box.Size);
        }
    }

    /// <summary>The world height of the drawn surface below or above a point.</summary>
    public float HeightAt(Vector3 position)
    {
        var local = position - Transform.Position;
        return LocalHeightAt(local.X, local.Z) + Transform.Position.Y;
    }

    internal float LocalHeightAt(float x, float z) => HeightGrid.At(heights, Columns, x / CellSize, z / CellSize);

    internal int IndexOf(int x, int z) => Math.Min(z, Rows - 1) * Columns + Math.Min(x, Columns - 1);

    internal Vector3 PointAt(int x, int z) => new(x * CellSize, heights[IndexOf(x, z)], z * CellSize);

    internal Color ColorAt(int x, int z) => colors[IndexOf(x, z)];

    internal Vector3 NormalAt(int x, int z) => new Vector3(
        heights[IndexOf(Math.Max(x - 1, 0), z)] - heights[IndexOf(x + 1, z)],
        CellSize * 2,
        heights[IndexOf(x, Math.Max(z - 1, 0))] - heights[IndexOf(x, z + 1)]).Normalized;

    internal float LowestInView(CameraView view) => LowestWhere(static (view, box) => view.ShowsShadowsOn(box), chunks, view);

    /// <summary>Whether the picture shows nothing but ground that lies above a height.</summary>
    internal bool Buries(float height, CameraView view)
    {
        var lowest = LowestWhere(static (view, box) => view.Test(box, castsShadows: false) != DrawPasses.None, chunks, view);
        return lowest >= height && float.IsFinite(lowest);
    }

    internal override void Collect(CameraView view)
    {
        var instance = new DrawInstance(Matrix4x4.CreateTranslation(Transform.Position), Tint, Flash);
        Collect(chunks, view, instance);
        Grass?.Collect(view, this, instance);
    }

    internal override void CollectSurface(Bounds box, List<Vector3> corners)
    {
        var origin = Transform.Position;
        var (min, max) = ((box.Min - origin) / CellSize, (box.Max - origin) / CellSize);
        for (var z = Math.Max(0, (int)min.Z); z <= MathF.Min(Rows - 2, max.Z); z++)
        {
            for (var x = Math.Max(0, (int)min.X); x <= MathF.Min(Columns - 2, max.X); x++)
            {
                var (first, opposite) = (PointAt(x, z) + origin, PointAt(x + 1, z + 1) + origin);
                corners.AddRange(first, PointAt(x, z + 1) + origin, opposite, first, opposite, PointAt(x + 1, z) + origin);
            }
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RenderWorld.Current.Terrains.Add(this);
    }

    protected override void OnDisable()
    {
        RenderWorld.Current.Terrains.Remove(this);
        base.OnDisable();
    }

    private Bounds BoxOf(TerrainChunk chunk) => Bounds.Around(chunk.Bounds.Center + Transform.Position, chunk.Bounds.Size);

    private float LowestWhere(Func<CameraView, Bounds, bool> isMeant, TerrainChunk[] squares, CameraView view)
    {
        var lowest = float.PositiveInfinity;
        foreach (var chunk in squares)
        {
            var box = BoxOf(chunk);
            if (isMeant(view, box))
                lowest = MathF.Min(lowest, chunk.Quarters.Length == 0 ? box.Min.Y : LowestWhere(isMeant, chunk.Quarters, view));
        }

        return lowest;
    }

    private void Collect(TerrainChunk[] squares, CameraView view, in DrawInstance instance)
    {
        foreach (var chunk in squares)
        {
            var box = BoxOf(chunk);
            var passes = view.Test(box, CastsShadows && view.Quality.GroundCastsShadows);
            if (!chunk.SufficesAt(view.DetailDistance(box)))
            {
                Collect(chunk.Quarters, view, instance);
            }
            else if (passes != DrawPasses.None)
            {
                view.Add(chunk.Mesh, Material, instance, box, passes);
            }
            else if (!chunk.Mesh.IsValueCreated && view.Draws.Upcoming.IsIdle)
            {
                view.MakeAhead(chunk.Mesh);
            }
        }
    }
}
