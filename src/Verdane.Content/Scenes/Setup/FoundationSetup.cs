namespace Verdane.Content.Scenes;

/// <summary>Start-up, settings, audio and the frame of every scene.</summary>
internal sealed class FoundationSetup : AreaSetup
{
    public override void Boot(SceneDraft scene) => StartUp.AddServices(scene);

    public override void Menu(SceneDraft scene)
    {
        scene.Add(new SoundManager { soundTemplate = GameAudio.PooledSound });
        scene.Add(new PrefabPoolController());
        var song = new SoundSource { Clip = MusicTracks.Camp[0], Bus = GameAudio.Music, Loop = true, PlaysOnEnable = true, Volume = 0.7f };
        scene.Add(new MenuMusic { song = Soundscape.AddTrack(scene.Child("Music"), song) });

        var benchmark = scene.Child("Benchmark");
        var handler = benchmark.Add(new AdaptivePerformanceHandler
        {
            adaptivePerformanceService = benchmark.Add(new AdaptivePerformanceService { Enabled = false }),

            // Also where a loading screen has nothing of its own to hide, as the fire of this scene would shine through the words.
            loadingScreen = LoadingScreens.Add(benchmark.Child("Screen"), Artwork.Dusk()),
            testDuration = 1.5f,
        });

        // The first frames after a load say nothing about the device.
        benchmark.Add(new DelayEvent { startOnStart = true, delayTime = 0.3f }).toRun.Wire(handler.StartQualityTest);
    }

    public override void Map(SceneDraft scene, BuiltIsland island)
    {
        MapFrame.AddMachinery(scene, island);
        Soundscape.Add(scene);
        Haunts.Add(scene);
        MineGallery.AddHold(scene.Child("MineHold"));
    }

    public override void Link(SceneDraft scene)
    {
        if (scene.IsBoot)
            return;

        scene.FrontEnd.Screens.AddLoadingPopup(scene);
        if (scene.IsMap)
            MapFrame.AddManager(scene);
        else
            WatchForStuckLoading(scene);
    }

    private static void WatchForStuckLoading(SceneDraft scene)
    {
        var checker = scene.Add(new LoadingSceneStuckChecker { ErrorTextKey = "Loading_Stuck" });
        foreach (var way in scene.FindAll<WayIntoPlay>())
            way.Require<Button>().Clicked.Wire(checker.StartCheck);
    }
}
