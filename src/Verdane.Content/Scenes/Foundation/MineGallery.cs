namespace Verdane.Content.Scenes;

/// <summary>
/// What the amber mine has inside: its lamps, air, sound and small things, a game scene of its own. It loads as the player comes near,
/// takes over from daylight at the mouth, and goes again. Rock and floor, and all that is shared, belong to the map.
/// </summary>
internal static class MineGallery
{
    public const SceneName Name = SceneName.GameCannion;

    private const float LoadDistance = 20;
    private const float DoorwayRadius = 2.4f;
    private const float HeightOfLoft = 3.6f;

    /// <summary>Above the roofs of the passages the hill is hollow.</summary>
    private static readonly Bounds Loft = new(new(-10, HeightOfLoft, -10.5f), new(10, HeightOfLoft + 2, 10.5f));

    private static readonly Model Opening = new("Mine opening", m => m.Face(Color.White, new(-2, 0, 0), new(2, 0, 0), new(2, 3, 0), new(-2, 3, 0)));
    private static readonly Material Daylight = new() { Name = "Daylight", IsLit = false };

    private static readonly Vector2[] AmberSpots =
        [new(-4.6f, -9.6f), new(-1.6f, -11), new(1, -10.4f), new(2, -9.3f), new(-5, -7.8f), new(0.4f, -4.2f), new(7.8f, -7), new(9.4f, 3.8f)];

    private static readonly Bounds Rooms = new(new(-10, 0, -11.5f), new(10.5f, 2.5f, 8));

    public static readonly Atmosphere Air = new()
    {
        AmbientSky = Color.Hex(0x6B5A4C),
        AmbientGround = Color.Hex(0x40342C),
        AmbientIntensity = 0.35f,
        Sunlight = 0,
        FogColor = Color.Hex(0x0B0908),
        FogStart = 12,
        FogEnd = 34,
        Night = 1,
    };

    public static Pose Hill => Island.PosesOf(AmberMine.Hill.Shell)[0];

    public static Vector3 At(Vector2 spot) => Hill * spot.OnGround();

    public static void AddEntrance(SceneObject root, GraphicPlatform platform)
    {
        root.At(Hill);
        var doorway = root.Child("Doorway").At(AmberMine.Mouth.OnGround());
        root.Add(new GameScenePassageBetween
        {
            passageways = [new(Name, doorway.AddPlayerZone(LoadDistance), doorway.AddPlayerZone(DoorwayRadius), Hill.Rotation * Vector3.Back)],
        });
        AddArrival(root);

        // Whoever leaves by no door is out again here.
        root.AddPlayerZone(LoadDistance + 25).OnTriggerExitEvent.Wire(root.Add(new LoadGameSceneActivity
        {
            sceneToLoad = PlatformScenes.NameOf(platform),
            waitForUnloadRemainingScenes = false,
        }).RunActivity);
    }

    public static SceneDefinition Define() => new(SceneNamesConverter.GetSceneName(Name), scene =>
    {
        var root = scene.Child("Gallery").At(Hill);
        var mouth = root.Child("Mouth").At(AmberMine.Mouth.OnGround());
        root.Add(new GameSceneAir { air = Air, threshold = mouth.Transform, daylight = mouth.Add(new MeshVisual(Opening.Mesh, Daylight)) });
        var lights = root.Child("Lights").Inactive();
        root.Add(new GameSceneLightController { environmentLight = lights });
        Lamp(lights, AmberMine.Working, 2.2f, Palette.Lamplight, 10, 2.4f);
        Lamp(lights, AmberMine.Sump, 2, Palette.Teal.Mix(Palette.Glass, 0.5f), 8, 1.4f);
        Lamp(lights, AmberMine.Bend, 2, Palette.Lamplight, 6, 1.2f);
        Lamp(lights, AmberMine.Vein, 1.4f, Palette.Orange, 10, 2.4f);
        lights.AddLayers("Dust", EffectLayers.Motes(Palette.Lamplight.WithAlpha(0.5f), 0, 0.03f).Endless(14).Over(10, 1.2f));
        foreach (var (index, spot) in AmberSpots.Index())
            root.Child("Amber").At(spot.OnGround()).Turned(index * 100).Add(AmberMine.Amber[index % 3]);
    })
    {
        Prepare = static report =>
        {
            foreach (var amber in AmberMine.Amber)
                _ = amber.Mesh;
            report(1);
        },
    };

    /// <summary>For those who were inside when they left the game or lost the connection, and for whoever breaks in from above.</summary>
    private static void AddArrival(SceneObject root)
    {
        var hold = root.Add(new HoldLocalPlayerPositionOnSceneLoad { targetScene = Name });
        var arrival = root.Add(new LoadProperlySceneOnReconnect
        {
            sceneToLoadAfterReconnect = Name,
            sceneToUnloadAfterReconnect = StoneCircle.Name,
            triggerDelegate = root.AddPlayerZone(Loft),
            spawnPoint = root.Child("Forecourt").At((AmberMine.Mouth + Vector2.UnitY * 5).OnGround()).Add(new SpawnPoint { radius = 1 }),
        });
        var inside = root.AddPlayerZone(Rooms);
        inside.OnTriggerEnterEvent.Wire(hold.RunActivity);
        inside.OnTriggerEnterEvent.Wire(arrival.RunActivity);
        inside.OnTriggerEnterEvent.Wire(root.Add(new LoadGameSceneActivity { sceneToLoad = Name, removeRemainingScenes = false }).RunActivity);
    }

    private static void Lamp(SceneObject parent, Vector2 spot, float height, Color color, float range, float intensity) =>
        parent.Child("Lamp").At(spot.OnGround(height)).Add(new PointLight { Color = color, Range = range, Intensity = intensity });
}
