/*
 * Keeps one in-memory copy of the player's settings and moves it to and from the preference store.
 * A first read of Settings runs Load, which starts from the build's defaults, lays the stored
 * values over them, corrects a few, keeps the result and then upgrades an old store. Save sends
 * the same object through the same exchange in the other direction, so both directions share their
 * keys. Changing a field of the object alters memory only, and it reaches the store with the next
 * Save.
 */
namespace Verdane.Game.Save;

/// <summary>Holds the player's settings. They are read on first use, and written whole.</summary>
public static class UserGameSettings
{
    /// <summary>
    /// Save stamps this number into the store, and Load treats a lower one as old. Raising it sends
    /// existing stores through VersionConverter once more.
    /// </summary>
    private const int CurrentVersion = 2;
    private const string VersionKey = "DataVersion";
    private const string PolicyKey = "AcceptedPolicy";
    private const string ConsentKey = "ConsentsDataCollection";

    private static UserGameSettingsData? settings;

    public static event Action? OnUserSettingsSave;

    public static UserGameSettingsData Settings
    {
        get => settings ?? Load();
        set => settings = value;
    }

    public static UserGameSettingsData Load()
    {
        // The defaults must come first, because the exchange passes each field's current value as
        // the fallback for a missing key.
        var loaded = CreateDefaults();
        Exchange(loaded, new PreferenceExchange(writes: false));
        // The stored number is unchecked, so one outside the range is pulled to the nearest end.
        loaded.qualityLevel = Math.Clamp(loaded.qualityLevel, (int)QualityLevel.Low, (int)QualityLevel.High);
        loaded.dataVersion = Preferences.GetInt(VersionKey, -1);
        loaded.acceptedPolicy = Preferences.GetInt(PolicyKey).IntToBool();
        loaded.consentsDataCollection = Preferences.GetInt(ConsentKey, -1).IntToNullableBool();
        // This can only switch voice chat off: a stored false stays false, and a stored true
        // survives only with both the feature and the permission.
        loaded.enableVoiceChat &= GlobalSettings.applicationSettings.HasVoiceChat && App.HasMicrophonePermission;
        // This must precede VersionConverter, which goes through Settings. Were the field still
        // null there, the getter would call Load again without end.
        settings = loaded;

        var isOld = loaded.dataVersion < CurrentVersion;
        if (isOld)
            VersionConverter(loaded.dataVersion);
        Log.Info($"Player Settings Load \n uptodate {!isOld} version: {loaded.dataVersion}");
        return loaded;
    }

    public static void Save()
    {
        Exchange(Settings, new PreferenceExchange(writes: true));
        // Only the store gets the new number; dataVersion in memory keeps what Load read.
        Preferences.SetInt(VersionKey, CurrentVersion);
        Preferences.SetInt(PolicyKey, Settings.acceptedPolicy.BoolToInt());
        Preferences.SetInt(ConsentKey, Settings.consentsDataCollection.NullableBoolToInt());
        Preferences.Flush();
        OnUserSettingsSave?.Invoke();
        Log.Info("Player Settings Saved");
    }

    /// <summary>Empties the whole preference store. The terms stay accepted.</summary>
    public static void SetDefault()
    {
        // Read before the store is emptied, since the fresh load would find no stored answer.
        var acceptedPolicy = Settings.acceptedPolicy;
        Preferences.DeleteAll();
        Load().acceptedPolicy = acceptedPolicy;
    }

    /// <summary>
    /// With several flags, each must be on: asking for 5 (1 and 4) while only 4 is set gives 4,
    /// which is not 5, so false. None gives true.
    /// </summary>
    public static bool CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings setting) =>
        (Settings.interfaceDisplaySettings & setting) == setting;

    private static void Exchange(UserGameSettingsData data, PreferenceExchange store)
    {
        data.Exchange(store);
        GlobalSettings.userGameSettingsDefault.ExchangeOwn?.Invoke(data, store);
    }

    private static void VersionConverter(int storedVersion)
    {
        // An absent version reads as -1, so a new store is filled with the defaults at once. A
        // stored 1 keeps its values apart from the frame rate limit, which is reset in memory and
        // stored by the next Save.
        if (storedVersion < 0)
            Save();
        else
            Settings.frameRateLimit = FrameRateLimitValues.Default;
    }

    private static UserGameSettingsData CreateDefaults()
    {
        var build = GlobalSettings.userGameSettingsDefault;
        return new UserGameSettingsData
        {
            language = LocalizationController.Instance.DefaultLanguage,
            qualityLevel = (int)Display.Quality,
            camSensitivityX = build.CamSensitivity,
            camSensitivityY = build.CamSensitivity,
            autoTargeting = build.AutoTargeting,
            orientationMode = build.OrientationMode,
            fadeWhenTeleporting = build.FadeWhenTeleporting,
            fadeWhenRotatingSnap = build.FadeWhenRotatingSnap,
            rotationSmoothSensitivity = build.SmoothRotationSensitivity,
            isWeaponHolster = build.WeaponHolster,
            isPlayerModelEnabled = build.PlayerModel,
            frameRateLimit = build.LimitFpsAsDefault ? FrameRateLimitValues.F30 : FrameRateLimitValues.Unlimited,
        };
    }
}
