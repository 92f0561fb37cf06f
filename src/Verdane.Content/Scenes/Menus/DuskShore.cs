/*
 * Build sets up the light, ground, water, sound and props of the shore. HeightAt is the one source
 * of height: Terrain draws it, Footing makes it solid, and Put stands props on it, so a change
 * there moves them all together. The formula leaves the fire's spot at height 0, with the sea
 * ahead along +Z and banks rising to the sides.
 */
namespace Verdane.Content.Scenes;

/// <summary>A camp above the sea just after sunset, laid out for a camera that looks along +Z, with a wood behind it.</summary>
internal static class DuskShore
{
    public const float SeaLevel = -2.2f;

    /// <summary>
    /// 81 points make 80 cells of 2 m, so the ground runs from -80 to 80 across and from -36 to 124
    /// ahead, which takes in the headland.
    /// </summary>
    private const int Points = 81;
    private const float CellSize = 2;

    private static readonly Vector3 GroundCorner = new(-80, 0, -36);
    private static readonly Vector2 Headland = new(14, 112);

    public static Atmosphere Air => new()
    {
        AmbientSky = Color.Hex(0x46548A),
        AmbientGround = Color.Hex(0x2A2638),
        FogColor = Color.Hex(0xD9784E),
        FogStart = 30,
        FogEnd = 420,
        DayZenith = Color.Hex(0x141F52),
        Night = 0.3f,
        CloudCover = 0.6f,
    };

    public static void Build(SceneObject root)
    {
        root.Child("Sun").Turned(177, pitch: 1.6f).Add(new SunLight { Color = Color.Hex(0xFF8A45), Intensity = 0.8f });
        root.Child("Afterglow").Turned(25, pitch: 35).Add(new FillLight { Color = Color.Hex(0x7F93D9), Intensity = 0.22f });

        // The ground comes before the sea, which needs it as its bed.
        var ground = root.Child("Ground").At(GroundCorner).Add(Terrain());
        root.Child("Sea").At(0, SeaLevel, 0).Add(new WaterSurface
        {
            Bed = ground,
            ShallowColor = Color.Hex(0x3F7A86),
            DeepColor = Color.Hex(0x1B2F55),
        });
        root.Add(new SoundSource { Clip = AmbientSounds.Beach, Bus = GameAudio.Sound, Loop = true, PlaysOnEnable = true, Volume = 0.3f });
        AddCamp(root);
        AddWilds(root);
    }

    /// <summary>Solid ground for a square of it, whose sides are a number of cells from the fire.</summary>
    public static TerrainCollider Footing(float reach)
    {
        // A reach of 8 gives 9 points a side, from -8 to 8. The cast drops any part of a cell, so
        // 8.5 would also give 9 and stop at 7.5. The caller has to place the collider's corner at
        // -reach, as CampGround does.
        var points = 1 + (int)(2 * reach / CellSize);
        float[] heights = [.. Enumerable.Range(0, points * points)
            .Select(index => HeightAt(CellSize * new Vector2(index % points, index / points) - new Vector2(reach)))];
        return new TerrainCollider(heights, points, CellSize);
    }

    private static float HeightAt(Vector2 spot)
    {
        // The water takes its depth beyond the ground from the ground's edge, so all of the far one is sea bed.
        var shore = 13 + MathF.Min(0.022f * spot.X * spot.X, 68) + 3 * Noise.At(spot.X * 0.12f, 3);
        // Straight ahead of the fire, leaving the noise aside, the shore is at 13: full land up to
        // z = 7, and sea bed from z = 21. To the sides the shore draws back by up to 68 m, which
        // makes a bay.
        var land = 1 - Scalar.Smooth(shore - 6, shore + 8, spot.Y);
        var banks = Scalar.Smooth(7, 40, MathF.Abs(spot.X)) * (5 + 5 * Noise.Layered(spot.X * 0.05f, spot.Y * 0.05f, 2));
        var rock = 9 * (1 - Scalar.Smooth(3, 13, Vector2.Distance(spot, Headland) + 3 * Noise.At(spot.X * 0.3f, spot.Y * 0.3f)));
        // The bed lies at -5, or 2.8 m under the water. The headland's 9 m of rock are measured
        // from there, so its top stands at 4, and the higher of land and rock wins.
        return MathF.Max(Scalar.Mix(-5, banks, land), rock - 5);
    }

    private static TerrainVisual Terrain() => new StageGround(GroundCorner.XZ, Points, Points, CellSize).Lay(
        HeightAt,
        turfAt: (spot, height) => Scalar.Smooth(1.5f, 4, spot.Length()) * Scalar.Smooth(-1.2f, -0.4f, height),
        soilAt: height => height < -0.3f ? Palette.Sand : Palette.Dirt,
        lawnAt: spot => Color.Mix(Palette.GrassDark, Palette.Grass, Noise.At(spot.X * 0.2f, spot.Y * 0.2f)),
        grassHeight: 0.3f);

    private static void AddCamp(SceneObject root)
    {
        // PutSolid also adds the model's solid parts, which CampGround needs to bake obstacles
        // into the walk mesh. The bedroll, boats and headland go through plain Put and get none.
        PutSolid(CampProps.Tents[0], 4.7f, 4.9f, yaw: 215);
        PutSolid(CampProps.LogSeat, -1.7f, 1.5f, yaw: 140);
        Put(root, CampProps.Bedroll, 2.6f, 1.9f, yaw: 60);
        PutSolid(Goods.Firewood, 2.9f, 0.6f, yaw: 70, scale: 0.55f);
        PutSolid(Goods.Crate, 2.7f, 3.4f, yaw: 20, scale: 0.7f);
        PutSolid(Goods.Barrel, -3.2f, 3.4f, yaw: 0);

        // The boat is drawn up somewhere else each time the player comes back.
        root.Add(new RandomGameObjectEnabler
        {
            objectsPool =
            [
                Put(root, ShoreProps.Rowboats[0], -2.4f, 12.5f, yaw: 35),
                Put(root, ShoreProps.Rowboats[0], -1.2f, 12.2f, yaw: 330),
                Put(root, ShoreProps.Rowboats[^1], -3.2f, 11.8f, yaw: 70),
            ],
        });
        PutSolid(CampProps.LanternPost, 3.3f, 6.6f, yaw: 250)
            .Child("Light").At(0, 2, 0.4f).Add(new PointLight { Color = Palette.Lamplight, Range = 6, Intensity = 1.2f });
        Put(root, Landmarks.Lighthouse, Headland.X, Headland.Y, yaw: 180, scale: 0.8f);
        // Each crag is used twice with another turn, in a staggered row 3.4 m apart that begins 9
        // m left of the lighthouse and 8 m in front of it.
        foreach (var (index, crag) in Rocks.Crags.Concat(Rocks.Crags).Index())
            Put(root, crag, Headland.X - 9 + 3.4f * index, Headland.Y - 8 + index % 3, yaw: 70 * index, scale: 0.9f);

        SceneObject PutSolid(Model model, float x, float z, float yaw, float scale = 1) => Put(root, model, x, z, yaw, scale).AddSolidParts(model);
    }

    private static void AddWilds(SceneObject root)
    {
        // A fixed seed gives the same wood each time. The calls below share the stream, so a
        // changed count or an added call reshuffles whatever comes after it.
        var random = new RandomStream(7);
        // The gap widens with distance and keeps the view to the sea open: 6.5 m to each side at
        // the fire, 14.5 m at z = 50.
        Scatter(Trees.Pines, count: 150, reach: 60, spot => MathF.Abs(spot.X) > 6.5f + 0.16f * spot.Y);
        Scatter(Plants.Bushes, count: 50, reach: 14, spot => MathF.Abs(spot.X) > 5);
        Scatter(Rocks.Boulders, count: 22, reach: 22, spot => spot.Y > 10 && MathF.Abs(spot.X) > 3);
        Scatter([.. Plants.Flowers, Plants.Fern, Rocks.Pebbles], count: 70, reach: 8, spot => spot.Length() > 2.4f);
        // A negative reach turns the area round, from z = 1.5 back to -30, which puts this wood
        // behind the camera.
        Scatter(Trees.Pines, count: 60, reach: -30, spot => spot.Length() > 11);

        void Scatter(Model[] models, int count, float reach, Func<Vector2, bool> fits)
        {
            // The count is of tries, not of props: a spot that does not fit or lies too low is
            // dropped without another try.
            for (var tries = 0; tries < count; tries++)
            {
                var spot = new Vector2(random.Range(-0.6f, 0.6f), random.Range(-0.05f, 1f)) * reach;
                if (fits(spot) && HeightAt(spot) > SeaLevel + 0.6f)
                    Put(root, random.Pick(models), spot.X, spot.Y, random.Range(0f, 360f), random.Range(0.8f, 1.25f));
            }
        }
    }

    private static SceneObject Put(SceneObject root, Model model, float x, float z, float yaw, float scale = 1)
    {
        var prop = root.Child(model.Name).At(x, HeightAt(new Vector2(x, z)), z).Turned(yaw).Scaled(scale);
        prop.Add(model);
        return prop;
    }
}
