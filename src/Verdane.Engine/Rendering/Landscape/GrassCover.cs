namespace Verdane.Engine.Rendering;

/// <summary>Tufts of grass in the colour of the ground under them. They are grown a patch at a time around the camera.</summary>
/// <param name="density">From 0 (bare) to 1 for each point of the terrain's grid.</param>
public sealed class GrassCover(float[] density)
{
    private const float PatchSize = 25;
    private const int MostPatches = 80;
    private const int BladesPerTuft = 5;

    /// <summary>Grass thickens and thins out over about so many metres.</summary>
    private const float ClumpSize = 2.6f;

    private static readonly Color ThinShade = new(1.1f, 1.05f, 1);
    private static readonly Color ThickShade = new(0.76f, 0.87f, 0.84f);

    /// <summary>Multiplies the ground's colour at the tips of the blades.</summary>
    private static readonly Color TipTint = new(1.36f, 1.27f, 1.1f);

    private readonly Dictionary<(int X, int Z), Lazy<Mesh>> patches = [];
    private QualityLevel grownFor;

    /// <summary>Its colour tints the grass.</summary>
    public Material Material { get; } = new() { Name = "Grass", IsDoubleSided = true, Wind = 0.3f };

    public float Height { get; init; } = 0.46f;

    /// <summary>At full density and the highest quality.</summary>
    public float TuftsPerSquareMetre { get; init; } = 5;

    /// <summary>Replaces the quality level's reach of the grass, in metres.</summary>
    public float? Distance { get; set; }

    /// <summary>Replaces the share of the tufts that the quality level grows.</summary>
    public float? Share { get; set; }

    /// <summary>What the ground's colour is multiplied by: thick grass throws its own shade, and between the tufts the ground is dry.</summary>
    internal Color ShadeAt(TerrainVisual terrain, int column, int row)
    {
        var thickness = ThicknessAt(column * terrain.CellSize, row * terrain.CellSize);
        return Color.Mix(Color.White, Color.Mix(ThinShade, ThickShade, thickness), density[terrain.IndexOf(column, row)]);
    }

    internal void Collect(CameraView view, TerrainVisual terrain, in DrawInstance instance)
    {
        if (grownFor != view.Quality.Level)
        {
            patches.Clear();
            grownFor = view.Quality.Level;
        }

        var reach = Material.SinkDistance = Distance ?? view.Quality.GrassDistance;
        var eye = view.Position - terrain.Transform.Position;
        if (patches.Count > MostPatches)
            DropBeyond(reach + PatchSize, eye);

        var lastX = MathF.Min(eye.X + reach, (terrain.Columns - 1) * terrain.CellSize) / PatchSize;
        var lastZ = MathF.Min(eye.Z + reach, (terrain.Rows - 1) * terrain.CellSize) / PatchSize;
        for (var z = Math.Max(0, (int)((eye.Z - reach) / PatchSize)); z < lastZ; z++)
        {
            for (var x = Math.Max(0, (int)((eye.X - reach) / PatchSize)); x < lastX; x++)
                CollectPatch(view, terrain, instance, x, z, reach);
        }
    }

    /// <summary>Draws a patch that is seen. One that is only near is grown, if there is nothing better to do.</summary>
    private void CollectPatch(CameraView view, TerrainVisual terrain, in DrawInstance instance, int x, int z, float reach)
    {
        var patch = patches.GetValueOrDefault((x, z));
        var isGrown = patch is { IsValueCreated: true };
        var local = isGrown ? patch!.Value.Bounds : Estimate(terrain, x, z);
        var box = Bounds.Around(local.Center + terrain.Transform.Position, local.Size);
        var isSeen = view.Test(box, castsShadows: false) != DrawPasses.None;
        if (view.Distance(box) >= reach || (!isSeen && (isGrown || !view.Draws.Upcoming.IsIdle)))
            return;

        patch ??= patches[(x, z)] = Plant(terrain, x, z, Share ?? view.Quality.GrassShare);
        if (isSeen)
            view.Add(patch, Material, instance, box, DrawPasses.Picture);
        else
            view.MakeAhead(patch);
    }

    private static float ThicknessAt(float x, float z) => Scalar.Smooth(0.3f, 0.72f, Noise.At(x / ClumpSize, z / ClumpSize));

    private static Bounds Estimate(TerrainVisual terrain, int x, int z)
    {
        var (middleX, middleZ) = ((x + 0.5f) * PatchSize, (z + 0.5f) * PatchSize);
        return Bounds.Around(new Vector3(middleX, terrain.LocalHeightAt(middleX, middleZ), middleZ), new Vector3(PatchSize + 1));
    }

    private void DropBeyond(float distance, Vector3 eye)
    {
        foreach (var (place, patch) in patches)
        {
            if (patch.IsValueCreated && Vector3.Distance(patch.Value.Bounds.Center, eye) > distance)
                patches.Remove(place);
        }
    }

    private Lazy<Mesh> Plant(TerrainVisual terrain, int patchX, int patchZ, float share) => new(() => Grow(terrain, patchX, patchZ, share));

    private Mesh Grow(TerrainVisual terrain, int patchX, int patchZ, float share)
    {
        var facets = FacetList.Own;
        var random = new RandomStream(patchZ * 4099 + patchX);
        for (var tuft = 0; tuft < PatchSize * PatchSize * TuftsPerSquareMetre * share; tuft++)
        {
            var (x, z) = ((patchX + random.Range(0f, 1f)) * PatchSize, (patchZ + random.Range(0f, 1f)) * PatchSize);
            var (column, row) = ((int)(x / terrain.CellSize + 0.5f), (int)(z / terrain.CellSize + 0.5f));
            var lushness = column < terrain.Columns && row < terrain.Rows ? density[terrain.IndexOf(column, row)] : 0;
            var thickness = ThicknessAt(x, z);
            if (random.Range(0f, 1f) < lushness * (0.12f + thickness))
            {
                var height = Height * random.Range(0.6f, 1.2f) * (0.6f + 0.4f * lushness) * (0.7f + 0.6f * thickness);
                AddTuft(facets, random, new Vector3(x, terrain.LocalHeightAt(x, z), z), height, terrain.ColorAt(column, row));
            }
        }

        return facets.ToMesh("Grass");
    }

    private void AddTuft(FacetList facets, RandomStream random, Vector3 root, float height, Color ground)
    {
        var turn = random.Range(0, MathF.Tau);
        var shade = random.Range(0.9f, 1.08f);
        var rootColor = ground * 0.88f;
        var tipColor = ground * TipTint * shade;
        for (var blade = 0; blade < BladesPerTuft; blade++)
        {
            var (sin, cos) = MathF.SinCos(turn + blade * MathF.Tau / BladesPerTuft + random.Range(-0.4f, 0.4f));
            var outward = new Vector3(cos, 0, sin);
            var across = new Vector3(-sin, 0, cos) * (height * 0.17f);
            var length = height * random.Range(0.65f, 1.1f);
            var foot = root + across * random.Range(-3f, 3f);
            var tip = foot + (outward * random.Range(0.25f, 0.8f) + Vector3.UnitY) * length;

            // Blades take the ground's light rather than their own, so a meadow reads as one surface and not as noise.
            facets.Add(foot - across, Vector3.UnitY, rootColor);
            facets.Add(tip, Vector3.UnitY, tipColor, length);
            facets.Add(foot + across, Vector3.UnitY, rootColor);
        }
    }
}
