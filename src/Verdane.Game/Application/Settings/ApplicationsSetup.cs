/*
 * Publishes the wired assets through the static GlobalSettings, then applies the user's language,
 * quality and render scale, all in OnCreate; the volumes follow in OnStart. The early RunOrder
 * matters because the assets in GlobalSettings are null until SetGlobalSettings has run. The
 * static setters can also be called later, as PerformanceTestSetup does once it has chosen a
 * quality level.
 */
namespace Verdane.Game.Application;

/// <summary>The first component to act: it publishes the build's settings and applies the user's.</summary>
[RunOrder(10 * RunOrderAttribute.Early)]
public sealed class ApplicationsSetup : Component
{
    [Wired] internal ApplicationSettingsData applicationSettings;
    [Wired] internal UserGameSettingsDefaultValues userGameSettingsDefault;
    [Wired] internal LocalizationSettings localizationSettings;
    [Wired] internal BalancePredefinedData balancePredefinedData;
    [Wired] internal PricesContainer pricesContainer;
    [Wired] internal LocalizationDialectsSelector localizationDialectsSelector;

    private static GameLogHandler? logHandler;

    /// <summary>
    /// Clamps to what the device allows: with a limit of 2, level 5 gives 2 and level -1 gives 0.
    /// The user's stored setting is not changed.
    /// </summary>
    public static void SetQuality(int level) =>
        Display.Quality = (QualityLevel)Scalar.Clamp(level, 0, DevicePerformanceClassifier.GetQualityLimit());

    public static void SetResolution()
    {
        // Without ChangableRenderScale the render scale is left alone, whatever percentage the
        // user has stored.
        if (GlobalSettings.applicationSettings.ChangableRenderScale)
            ResolutionChanger.SetRenderScale(UserGameSettings.Settings.resolutionPercentage);
    }

    public static void SetVolume()
    {
        var (mixer, settings) = (MixerController.Instance, UserGameSettings.Settings);
        mixer.SetVolume(MixerController.SoundType.Music, settings.musicVolume);
        mixer.SetVolume(MixerController.SoundType.Sound, settings.soundsVolume);
        mixer.SetVolume(MixerController.SoundType.NPCTalk, settings.npcTalkVolume);
        mixer.SetVolume(MixerController.SoundType.VoiceChat, settings.voiceChatVolume);
    }

    public void SetGlobalSettings()
    {
        GlobalSettings.applicationSettings = applicationSettings;
        GlobalSettings.userGameSettingsDefault = userGameSettingsDefault;
        GlobalSettings.aplicationDataPath = App.DataFolder;
        // This flag and the next are copied by value, while the assets are shared, so a later
        // change to HasPvp, say, shows through applicationSettings.
        GlobalSettings.iapWindowEnabled = applicationSettings.IapEnabled;
        GlobalSettings.disablePlayerNeeds = applicationSettings.DisablePlayerNeeds;
        GlobalSettings.balancePredefinedData = balancePredefinedData;
        GlobalSettings.pricesContainer = pricesContainer;
    }

    protected override void OnCreate()
    {
        SetGlobalSettings();
        LocalizationController.Instance.SetLocalizationSettings(localizationSettings);
        LocalizationController.Instance.SetDialectsSelector(localizationDialectsSelector);
        LocalizationController.Instance.ChangeLanguage(UserGameSettings.Settings.language);
        SetQuality(UserGameSettings.Settings.qualityLevel);
        SetResolution();
        // GameLogHandler installs itself and forwards to the handler it found, so the static field
        // keeps a second ApplicationsSetup from adding another link to the chain.
        logHandler ??= new GameLogHandler();
    }

    protected override void OnStart() => SetVolume();
}
