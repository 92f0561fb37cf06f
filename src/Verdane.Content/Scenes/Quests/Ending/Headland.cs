/*
 * Lays out the headland for a film: ground, cliff, sea, moonlight, rocks and plants. EdgeAt is the
 * line that the rest hangs on: HeightAt drops the ground beyond it, Terrain ends the turf there,
 * and the planting is placed by its distance from it. Put takes its heights from the same HeightAt
 * that shapes the ground, so props follow a change to either.
 */
namespace Verdane.Content.Scenes;

/// <summary>Gull Point on the hundredth night, laid out for a film. The sea lies along +Z.</summary>
internal static class Headland
{
    public const float SeaLevel = -9;

    private const float CellSize = 2;
    private const int Columns = 91;
    private const int Rows = 61;

    private static readonly Vector3 Corner = new(-90, 0, -70);

    public static Atmosphere Air => new()
    {
        AmbientSky = Color.Hex(0x35477A),
        AmbientGround = Color.Hex(0x1A2036),
        FogColor = Color.Hex(0x2E4270),
        FogStart = 60,
        FogEnd = 620,
        NightZenith = Color.Hex(0x070C22),
        Night = 1,
        CloudCover = 0.22f,
    };

    public static void Build(SceneObject root)
    {
        root.Child("Moon").Turned(164, pitch: 9).Add(new SunLight { Color = Color.Hex(0xA9C2FF), Intensity = 0.75f });
        root.Child("Sky glow").Turned(15, pitch: 40).Add(new FillLight { Color = Color.Hex(0x6E86C9), Intensity = 0.16f });
        var ground = root.Child("Ground").At(Corner).Add(Terrain());
        root.Child("Sea").At(0, SeaLevel, 0).Add(new WaterSurface
        {
            Bed = ground,
            ShallowColor = Color.Hex(0x2E5A74),
            DeepColor = Color.Hex(0x0E1E3E),
            Ripples = 0.75f,
        });

        // One seeded stream feeds all the planting below in turn, so the layout repeats. One draw
        // more or fewer shifts whatever is planted after it.
        var random = new RandomStream(3);
        for (var x = -64f; x < 64; x += 3.4f)
        {
            // Crags stand past the edge, where the ground is already falling, and are sunk 2 to 6
            // into it.
            var z = EdgeAt(x) + random.Range(1.5f, 5f);
            Put(root, random.Pick(Rocks.Crags), x, z, random.Range(0f, 360f), random.Range(0.9f, 1.5f), sink: random.Range(2f, 6f));
        }

        Scatter(root, random, [.. Rocks.Stones, Plants.DryTuft, .. Plants.Flowers, Plants.Fern], 130, 30);
        for (var x = -60f; x < 60; x += 4)
            Put(root, random.Pick(Plants.Bushes), x, EdgeAt(x) - random.Range(11f, 40f), random.Range(0f, 360f), random.Range(0.8f, 1.3f));
        foreach (var x in new[] { -40f, -34, -29, 27, 33, 38, 45 })
            Put(root, random.Pick(Trees.Pines), x, EdgeAt(x) - random.Range(14f, 26f), random.Range(0f, 360f), random.Range(0.8f, 1.2f));
    }

    /// <summary>Where the cliff begins.</summary>
    public static float EdgeAt(float x) => 8 - 0.007f * x * x + 3 * (Noise.At(x * 0.11f, 5) - 0.5f);

    /// <summary>
    /// The result is in the headland's own coordinates, so a parent that props are put under must
    /// share its origin.
    /// </summary>
    public static Vector3 OnGround(float x, float z) => new(x, HeightAt(new Vector2(x, z)), z);

    public static SceneObject Put(SceneObject root, Model model, float x, float z, float yaw = 0, float scale = 1, float sink = 0)
    {
        var prop = root.Child(model.Name).At(OnGround(x, z) + Vector3.Down * sink).Turned(yaw).Scaled(scale);
        prop.Add(model);
        return prop;
    }

    private static void Scatter(SceneObject root, RandomStream random, Model[] models, int count, float reach)
    {
        for (; count > 0; count--)
        {
            var x = random.Range(-reach, reach);
            Put(root, random.Pick(models), x, EdgeAt(x) - random.Range(0.3f, reach), random.Range(0f, 360f), random.Range(0.7f, 1.2f));
        }
    }

    /// <summary>
    /// Up to 18 behind the edge the turf only ripples; from there it climbs by 3 until 70 behind.
    /// Seaward it falls within 5 to SeaLevel - 5, which is -14 and keeps the bed under the water.
    /// </summary>
    private static float HeightAt(Vector2 spot)
    {
        var edge = EdgeAt(spot.X);
        var turf = 0.5f * Noise.Layered(spot.X * 0.09f, spot.Y * 0.09f, 2) + 3 * Scalar.Smooth(18, 70, edge - spot.Y);
        return Scalar.Mix(turf, SeaLevel - 5, Scalar.Smooth(edge, edge + 5, spot.Y));
    }

    /// <summary>
    /// The bounds in turfAt run backwards: full turf from 1 inland of the edge, none from 0.6
    /// beyond it.
    /// </summary>
    private static TerrainVisual Terrain() => new StageGround(Corner.XZ, Columns, Rows, CellSize).Lay(
        HeightAt,
        turfAt: (spot, _) => Scalar.Smooth(EdgeAt(spot.X) + 0.6f, EdgeAt(spot.X) - 1, spot.Y),
        soilAt: _ => Palette.RockDark,
        lawnAt: spot => Color.Mix(Palette.GrassDark, Palette.GrassDry, Noise.At(spot.X * 0.15f, spot.Y * 0.15f)),
        grassHeight: 0.32f);
}
