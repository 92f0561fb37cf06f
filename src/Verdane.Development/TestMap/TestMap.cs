/*
 * Sets up a development map that borrows the main map's name, picture and measures. Add needs the
 * rest of the scene built first, because it looks up the game manager, the loading sequence and
 * the spawn controller in it. It then places the test ground and moves the spawns there.
 */
namespace Verdane.Development;

/// <summary>The island once more, with a test ground on the beach below the camp, where the player starts.</summary>
internal static class TestMap
{
    public static MapData Data { get; } = new()
    {
        SceneName = SceneName.DevTest,
        Name = "Test map",
        NameLocalizationKey = GameMaps.Verdane.NameLocalizationKey,
        Sprite = GameMaps.Verdane.Sprite,
        MinLevel = 1,
        MaxZombieLevel = GameBalance.MaxLevel,
        mapImage = GameMaps.Verdane.mapImage,
        mapOffsetFromZero = GameMaps.Verdane.mapOffsetFromZero,
        mapSize = GameMaps.Verdane.mapSize,
    };

    public static SceneDefinition Define(FrontEnd frontEnd) => GameAreas.MapScene(SceneName.DevTest, frontEnd);

    /// <summary>Once the rest of the map is there.</summary>
    public static void Add(SceneDraft scene)
    {
        var ground = new TestGround(scene.Child("Test ground"));
        ground.Build();
        DevFittings.Of(scene.FrontEnd).AddToTestMap(scene);
        // Gives the crowd four times the usual route search per frame.
        scene.Add(new NavMeshSettingsController { pathfindingIterationsPerFrame = 4 * WalkWorld.UsualSearchEffort });
        scene.Find<GameManager>().Object.Add(new DevSceneGameStarter());
        scene.Add(new DebugSkipTutorial());
        scene.Find<GameLoadingSequenceController>().initializationSteps.RemoveAll(static step => step is LaunchIntroVideoStep);

        // Regular and tutorial spawns share one pose, so the player starts at the test ground by
        // either way in.
        var spawns = scene.Find<PlayerSpawnController>();
        foreach (var spawn in (Spawner[])[spawns.regularSpawn, spawns.tutorialSpawn])
            spawn.Transform.Pose = ground.Start;
    }
}
