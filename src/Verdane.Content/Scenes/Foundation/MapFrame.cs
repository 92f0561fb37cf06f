/*
 * Adds what the map needs to run: sound and object pools, update groups, quality settings,
 * performance checks, the GameManager and its loading sequence. AddMachinery needs little more
 * than the terrain, while AddManager looks up controllers in the scene and so has to run after
 * they are added. AddLoadingSequence is called from the latter and also needs the camera to be
 * there.
 */
namespace Verdane.Content.Scenes;

/// <summary>What makes the island a playable map: its manager, its loading sequence and the shared machinery.</summary>
internal static class MapFrame
{
    private const int SoundsInPool = 32;

    public static void AddMachinery(SceneDraft scene, BuiltIsland island)
    {
        scene.Add(new SoundManager { soundTemplate = GameAudio.PooledSound, soundsInPoolCount = SoundsInPool });
        scene.Add(new PrefabPoolController());
        scene.Add(new UpdateManager { updateGroups = [new(UpdateTag.EnemySpawner, 4), new(UpdateTag.EnemySpawnerEnabler, 4)] });
        scene.Add(new GameSceneManager());
        scene.Add(new ArrivalChecker { errorTextKey = "Loading_Stuck" });
        scene.Add(new MobileGraphicSetter());
        scene.Add(new CurrentGameStatsController());
        scene.Add(new TerrainQualityChanger
        {
            terrains = [island.Terrain],
            qualitySettingsDataList = [new(0, 30, 0.4f), new(1, 38, 0.7f), new(2, 50, 1)],
        });

        var checkers = scene.Child("PerformanceCheckers");
        checkers.Add(new PerformanceCheckersController
        {
            performanceCheckerAverage = checkers.Add(new PerformanceChecker { timeIntervalToCalculateFps = 120 }),
            performanceCheckerLowFps = checkers.Add(new PerformanceChecker()),
        });

        // The same platform picks the terrain settings and the scene name below, so that the two
        // match. Only Android has a row of its own here.
        var platform = scene.FrontEnd.Graphics;
        scene.Add(new TerrainSettingsGraphicPlatformChanger
        {
            terrainsToChange = [island.Terrain],
            platforms = [new(GraphicPlatform.Android, new(DetailObjectDensity: 0.5f, DetailObjectDistance: 34))],
        }).ChangeGraphicPlatform(platform);
        scene.FrontEnd.AddGameSceneLoader(scene);
        // Waits for the platform's decoration scene, not for this one, before the analytics call
        // is sent.
        var loaded = scene.Add(new GameSceneLoadedEvent { specifiedScene = PlatformScenes.NameOf(platform) });
        loaded.OnLoaded.Wire(loaded.Object.Add(new GameLoadedAnalyticsCallback()).SendGameLoadedAnalytic);
    }

    /// <summary>Adds the game's manager. It comes after the other areas, which add what the manager refers to.</summary>
    public static void AddManager(SceneDraft scene)
    {
        var root = scene.Child("GameManager");
        root.RunByMaster();
        // Find is used for what others have put in the scene; the timeout controller and the
        // respawn debuff belong to the manager and are made here on its own object.
        root.Add(new GameManager
        {
            mapsdata = GameMaps.All.Maps,
            playerSpawner = PlayerSpawns.Regular(scene),
            firstSpawner = scene.Find<PlayerSpawnController>(),
            pvpController = scene.Find<PvpController>(),
            worldCycle = scene.Find<WorldCycle>(),
            runtimeValues = scene.Find<RuntimeValuesGetter>(),
            masterTimeoutController = root.Add(new MasterClientTimeoutController()),
            RespawnDebuff = root.Add(new MultipleBuffAplicator { buffs = [PlayerBuffs.RespawnSickness] }),
            loadingSequence = AddLoadingSequence(scene),
        });
    }

    private static GameLoadingSequenceController AddLoadingSequence(SceneDraft scene)
    {
        // The camera may sit on an inactive object at this point, so those are searched too; a
        // scene without one fails here.
        var camera = scene.Find<CameraController>().Object.GetInChildren<Camera>(includeInactive: true)!;
        // Inactive from the start, so the disable event can first come after the overlay has been
        // shown and put away again, and then it destroys itself. Its order is one below that of
        // the loading screens.
        var overlay = scene.Child("LoadingOverlay").Inactive();
        overlay.Veil(LoadingScreens.Order - 1, Ui.Cover(Artwork.Night));
        overlay.Add(new CallAsEvent()).OnDisableEvent.Wire(overlay.Add(new GameObjectUtils()).Destroy);
        camera.Object.Add(new FinishLoadingPanelController { sequenceFinishOverlay = overlay });

        var root = scene.Child("LoadingSequence");
        return root.Add(new GameLoadingSequenceController
        {
            mainCamera = camera,
            initializationSteps =
            [
                root.Add(new LoadSceneSequenceStep()),
                root.Add(new LaunchIntroVideoStep { introClip = GameFilms.Intro }),
                root.Add(new DisableLoadingVisualsStep()),
            ],
        });
    }
}
