/*
 * The boot scene is filled in two stages on the same draft. The first adds settings, platform
 * services and controllers; the second adds the sequence of start-up steps and then the loading
 * screen that leads to the menu. The steps look up the terms panel and the relay connection in the
 * scene, so whatever adds those must have run before.
 */
namespace Verdane.Content.Scenes;

/// <summary>The boot scene's settings, services and steps.</summary>
internal static class StartUp
{
    public static void AddServices(SceneDraft scene)
    {
        scene.Add(new ApplicationsSetup
        {
            applicationSettings = scene.FrontEnd.Settings,
            userGameSettingsDefault = scene.FrontEnd.UserDefaults,
            localizationSettings = GameTexts.Settings,
            localizationDialectsSelector = GameDisplays.Dialects,
            balancePredefinedData = GameBalance.Data,
            pricesContainer = GameBalance.Prices,
        });
        RegionalRelease.AddToBoot(scene.Child("Release"));
        scene.Add(new DeviceDetector());
        scene.Add(new FacebookSDKInitializer());
        scene.Add(new GameAnalyticsInitializer());

        scene.Add(new ProjectPredefinedValuesController { projectSettingsData = GameBalance.Project });
        scene.Add(new UIPredefinedDataController { uiData = GameDisplays.Ui, keys = GameDisplays.Keys });
        scene.Add(GameAudio.NewMixerController());
        scene.Add(GameFonts.NewManager());
        GameAudio.AddButtonSounds(scene.Child("ButtonSounds"));

        // In this order, so that the last minute of play is counted before the quit saves.
        scene.Add(new GameTimeController());
        scene.Add(new AutoSaveController { makeSaveTimeInterval = 60 });
        scene.Add(new CallbacksForAnalyticsListener());
    }

    /// <summary>What the program does first.</summary>
    public static void Begin(SceneDraft scene)
    {
        AddSteps(scene);
        AddWayToMenu(scene);
    }

    /// <summary>Puts the start-up steps in order. It comes after the other areas, which add some of them.</summary>
    public static void AddSteps(SceneDraft scene)
    {
        // The same object is the list's one entry and the default, so the quality step ends with
        // it whichever way it chooses.
        var desktop = new DeviceQualityDependant { AssetName = "PC", device = DeviceType.PC };
        // Each entry of the order is a group of one or more steps, and the groups are listed in
        // the order of the sequence. The array is evaluated before the controller is added, so
        // most steps join the scene while the list is being written. Moving a line between groups
        // therefore changes both when a step runs and when its component is added.
        scene.Add(new InitSequenceController
        {
            stepsOrder =
            [
                new(StartUpScreens.AddSplash(scene.Child("Splash")), scene.Add(new OnlineServicesStep()), scene.Add(new VRCloudDatabase())),
                new(scene.Find<TermsOfUsePanelController>()),
                new(
                    scene.Add(new AnalyticsStep()),
                    scene.Add(new ServiceRemoteConfigController { shippedValues = GameBalance.RemoteValues }),
                    scene.Add(new VrSignInController()),
                    scene.Add(new OculusSignIn()),
                    scene.Add(new PicoSingin())),
                new(StartUpScreens.AddMessages(scene.Child("Messages"))),
                new(
                    scene.Add(new LoadSaveStep()),
                    StartUpScreens.AddAutoSaveNotice(scene.Child("AutoSaveNotice")),
                    scene.Add(new PermissionRequestStep()),
                    scene.Add(new PerformanceTestSetup()),
                    scene.Add(new DeviceQualitySetupStep { deviceQualityDependents = [desktop], defaultDeviceQuality = desktop })),
                new(scene.Find<RelayNetworkConnection>()),
            ],
        });
    }

    private static void AddWayToMenu(SceneDraft scene)
    {
        var loading = LoadingScreens.Add(scene.Child("Loading"));
        // Made inactive before anything is put in it, so the sample objects stay asleep while the
        // scene is assembled.
        var rehearsal = scene.Child("Rehearsal").Inactive();
        Rehearsal.Add(rehearsal);
        // The trigger sits on the loading screen's background: when that is enabled, the handler
        // wakes the rehearsal, and its objects are drawn behind the screen.
        loading.loadingScreenBackground.Add(new ActivationEvents()).onEnable += () => rehearsal.SetActive(true);
        scene.Add(new CompletedInitSequenceEvent { loadingScreen = loading });
    }
}
