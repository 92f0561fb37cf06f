/*
 * Describes the mine's interior scene and the triggers that bring it in and out. Define builds the
 * scene; AddEntrance wires the zones that load it, return to the platform's scene and unload it;
 * AddHold covers a player who starts inside. Everything is laid out in the mine's own plan and
 * placed by Hill, the pose of the rock shell on the island, so that the interior, its triggers and
 * the miners placed through At line up with the rock.
 */
namespace Verdane.Content.Scenes;

/// <summary>
/// What the amber mine has inside: its lamps, air, sound and small things, a game scene of its own. It loads as the player comes near,
/// takes over from daylight at the mouth, and goes again. Rock and ground, and all that is shared, belong to the map.
/// </summary>
internal static class MineGallery
{
    public const SceneName Name = SceneName.GameCannion;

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

    /// <summary>
    /// LoadDistance is measured from the doorway and UnloadDistance from the hill's origin. The
    /// larger zone has to enclose the smaller, or a player could have the scene unloaded while
    /// still in reach of the door.
    /// </summary>
    private const float LoadDistance = 20;
    private const float UnloadDistance = 45;
    private const float FootOfHill = 17;
    private const float DoorwayRadius = 2.4f;
    private const float HeightOfLoft = 3.6f;

    /// <summary>Only seen from inside.</summary>
    private static readonly Model Opening =
        new("Mine opening", m => m.Face(Color.White, new(2, 0, 0), new(-2, 0, 0), new(-2, 3, 0), new(2, 3, 0)));

    private static readonly Material Daylight = new() { Name = "Daylight", IsLit = false, IsFogged = false, Blend = BlendMode.Alpha };

    /// <summary>All along the wall of the last room, and a little on the way there.</summary>
    private static readonly Vector2[] AmberSpots =
        [new(7.8f, -7), new(8.7f, 1.9f), .. Enumerable.Range(0, 9).Select(i => AmberMine.Vein + Vector2.UnitY.Rotated(20 + i * 24) * 3.6f)];

    /// <summary>Above the roofs of the passages the hill is hollow.</summary>
    private static readonly Bounds Loft = new(new(-10, HeightOfLoft, -10.5f), new(10, HeightOfLoft + 2, 10.5f));

    private static readonly Bounds Rooms = new(new(-10, -1, -11.5f), new(10.5f, 2.5f, 8));

    /// <summary>
    /// Needs the shell to stand on the island at least once; the first one counts.
    /// </summary>
    public static Pose Hill => Island.PosesOf(AmberMine.Hill.Shell)[0];

    /// <summary>
    /// Serves callers outside the hill's own objects. Below a root already at Hill, use the bare
    /// spot instead, or the pose would count twice.
    /// </summary>
    public static Vector3 At(Vector2 spot) => Hill * spot.OnGround();

    /// <summary>
    /// Whoever was inside when they left the game is there again before the scene is, and would fall off what it has to stand on.
    /// </summary>
    public static void AddHold(SceneObject root)
    {
        var hold = root.At(Hill).Add(new HoldLocalPlayerPositionOnSceneLoad { targetScene = Name });
        root.AddPlayerZone(Rooms).OnTriggerEnterEvent.Wire(hold.RunActivity);
    }

    public static void AddEntrance(SceneObject root, GraphicPlatform platform)
    {
        root.At(Hill);
        var doorway = root.Child("Doorway").At(AmberMine.Mouth.OnGround());
        root.Add(new GameScenePassageBetween
        {
            passageways = [new(Name, doorway.AddPlayerZone(LoadDistance), doorway.AddPlayerZone(DoorwayRadius), Hill.Rotation * Vector3.Back)],
        });

        // Some arrive inside, and some leave by no door.
        var reconnect = root.Add(new LoadProperlySceneOnReconnect
        {
            sceneToLoadAfterReconnect = Name,
            sceneToUnloadAfterReconnect = StoneCircle.Name,
            triggerDelegate = root.AddPlayerZone(Loft),
            spawnPoint = root.Child("Forecourt").At((AmberMine.Mouth + Vector2.UnitY * 5).OnGround()).Add(new SpawnPoint { radius = 1 }),
        });
        // Someone who is in the rooms without having used the door still gets the scene.
        // removeRemainingScenes is false so that this does not throw out the scenes already
        // loaded.
        var inside = root.AddPlayerZone(Rooms);
        inside.OnTriggerEnterEvent.Wire(reconnect.RunActivity);
        inside.OnTriggerEnterEvent.Wire(root.Add(new LoadGameSceneActivity { sceneToLoad = Name, removeRemainingScenes = false }).RunActivity);
        // Leaving either zone asks for the platform's scene. Only the outer one also unloads the
        // mine, and that is wired after the request, since UnloadUnlessActive spares the mine
        // while it is the active scene.
        AddWayOut(FootOfHill);
        AddWayOut(UnloadDistance).OnTriggerExitEvent.Wire(() => GameScenePassageBetween.UnloadUnlessActive(Name));

        LocalPlayerTriggerEvents AddWayOut(float distance)
        {
            var zone = root.AddPlayerZone(distance);
            zone.OnTriggerExitEvent.Wire(root.Add(new LoadGameSceneActivity
            {
                sceneToLoad = PlatformScenes.NameOf(platform), removeRemainingScenes = false,
            }).RunActivity);
            return zone;
        }
    }

    public static SceneDefinition Define() => new(SceneNamesConverter.GetSceneName(Name), scene =>
    {
        var root = scene.Child("Gallery").At(Hill);
        var mouth = root.Child("Mouth").At(AmberMine.Mouth.OnGround());
        // The daylight mesh starts disabled, and the cave loop plays from the start but at volume
        // 0, so neither is noticed at first; GameSceneAir gets hold of both.
        root.Add(new GameSceneAir
        {
            air = Air,
            threshold = mouth.Transform,
            daylight = mouth.Add(new MeshVisual(Opening.Mesh, Daylight) { Enabled = false, CastsShadows = false }),
            sound = root.Add(new SoundSource { Clip = AmbientSounds.Cave, Loop = true, PlaysOnEnable = true, Volume = 0 }),
            outdoors = GameAudio.Outdoors,
        });
        AddLights(root);
        AddSump(root);
        // Turn and model follow from the index, so that neighbours differ: index 4 is turned by
        // 400, the same as 40, and gets model 1. Amber needs three models at least.
        foreach (var (index, spot) in AmberSpots.Index())
            root.Child("Amber").At(spot.OnGround()).Turned(index * 100).Add(AmberMine.Amber[index % 3]);
    })
    {
        Prepare = static report =>
        {
            // The meshes are read for the effect alone and the values dropped, so that they exist
            // before the scene uses them. Progress goes to 1 in a single step at the end.
            foreach (var model in (ReadOnlySpan<Model>)[.. AmberMine.Amber, AmberMine.Jetty, AmberMine.Pool])
                _ = model.Mesh;
            report(1);
        },
    };

    private static void AddLights(SceneObject root)
    {
        // Lamps and dust hang below this object and go on and off with it. The lanterns are put
        // under root instead and do not depend on it.
        var lights = root.Child("Lights").Inactive();
        root.Add(new GameSceneLightController { environmentLight = lights });
        Lamp(AmberMine.Working, 2.2f, Palette.Lamplight, 10, 2.4f);
        Lamp(AmberMine.Sump, 2, Palette.Teal.Mix(Palette.Glass, 0.5f), 8, 1.4f);
        Lamp(AmberMine.Bend, 2, Palette.Lamplight, 6, 1.2f);
        Lamp(AmberMine.Vein, 1.4f, Palette.Orange, 10, 2);
        lights.AddLayers("Dust", EffectLayers.Motes(Palette.Lamplight.WithAlpha(0.5f), 0, 0.03f).Endless(14).Over(10, 1.2f));
        foreach (var spot in (ReadOnlySpan<Vector2>)[AmberMine.Working, AmberMine.Bend])
            root.Child("Lantern").At(spot.OnGround(2.3f)).Add(CampProps.Lantern);

        void Lamp(Vector2 spot, float height, Color color, float range, float intensity) =>
            lights.Child("Lamp").At(spot.OnGround(height)).Add(new PointLight { Color = color, Range = range, Intensity = intensity });
    }

    private static void AddSump(SceneObject root)
    {
        // The ripples are set 0.04 higher than the pool so as not to coincide with it.
        root.Child("Pool").At(AmberMine.Pit.OnGround(-0.16f)).Add(AmberMine.Pool).CastsShadows = false;
        WorldEffects.Ripples(root.Child("Drops").At(AmberMine.Pit.OnGround(-0.12f)));
        var jetty = root.Child("Jetty").At(AmberMine.Pit.OnGround()).Turned(AmberMine.JettyYaw).OnLayer(LayerType.WorldCollision);
        jetty.Add(AmberMine.Jetty);
        // The collider takes its size from the model's Solid mark, so a reshaped jetty needs no
        // change here.
        var planks = AmberMine.Jetty.Mark(Mark.Solid);
        jetty.Add(new BoxCollider { Size = planks.Size, Center = planks.Position });
    }
}
