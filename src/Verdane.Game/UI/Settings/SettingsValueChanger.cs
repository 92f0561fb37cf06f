/*
 * Connects the sliders and switches to the user's settings. Volumes are heard at once, and a
 * render scale waits for SaveSettingValues. A new quality waits there too, except in a play scene,
 * where it waits for the next scene change. Both routes end in ApplyQuality, and the waiting state
 * is static, shared by the instances. SetupEvents must run before SetupOptions, which shows the
 * quality that it reads.
 */
namespace Verdane.Game.UI;

/// <summary>Graphics quality, render scale, volumes and the network region.</summary>
public sealed class SettingsValueChanger : SettingsCategoryValueChanger
{
    private const string GraphicsLocKeyPrefix = "Settings_GraphicsQuality_";

    private static readonly float[] DefaultResolutionByQuality = [0.65f, 1, 1];

    // A quality chosen in a room waits for the next scene, and so outlives this screen.
    private static int currentGrapthicsQuality;
    /// <summary>
    /// Set when a quality or render scale is to be applied on the next save, and cleared by
    /// ApplyQuality. A quality chosen in a play scene does not set it, but subscribes to the scene
    /// change.
    /// </summary>
    private static bool shouldSaveQuality;

    [Wired] internal RegionsList networkRegions;
    [Wired] internal MultiOptionsSwitch graphicsQuality;
    [Wired] internal MultiOptionsSwitch relayRegions;
    [Wired] internal SceneObject restartGameTextObject;
    [Wired] internal Slider music;
    [Wired] internal Slider sounds;
    [Wired] internal Slider npcTalk;
    [Wired] internal Slider voiceChatVolume;
    [Wired] internal Slider resolution;

    public static bool IsCurrentQualityTheSameAsSaved => currentGrapthicsQuality == Settings.qualityLevel;

    public override bool RequireLoading => shouldSaveQuality;

    /// <summary>
    /// Qualities beyond the table take its last entry: quality 4 becomes index 2 and gives 1.
    /// </summary>
    public static float GetDefaultResolutionByQuality(int quality) =>
        DefaultResolutionByQuality[Math.Min(quality, DefaultResolutionByQuality.Length - 1)];

    /// <summary>
    /// Only records the scale and marks it as pending; the resolution itself changes in
    /// ApplyQuality.
    /// </summary>
    public static void OnResolutionChange(float value)
    {
        Settings.resolutionPercentage = value;
        shouldSaveQuality = true;
    }

    public static void OnMusicVolumeChange(float value) => SetVolume(MixerController.SoundType.Music, out Settings.musicVolume, value);

    public static void OnSoundsVolumeChange(float value) => SetVolume(MixerController.SoundType.Sound, out Settings.soundsVolume, value);

    public static void OnNPCTalkVolumeChange(float value) =>
        SetVolume(MixerController.SoundType.NPCTalk, out Settings.npcTalkVolume, value);

    public static void OnVoiceChatVolumeChange(float value) =>
        SetVolume(MixerController.SoundType.VoiceChat, out Settings.voiceChatVolume, value);

    /// <summary>Applies and stores the quality that was waiting.</summary>
    public static void SaveQualityChange()
    {
        // Unsubscribing first makes the wait end with one scene change. Removing an absent handler
        // does nothing, so OnQuit can call this with no change waiting.
        Stage.ActiveSceneChanged -= OnSceneChanged;
        ApplyQuality();
        UserGameSettings.Save();
    }

    /// <summary>
    /// Takes the option's index as the quality level. From quality 0 at scale 0.65, choosing 1
    /// raises the scale to 1, while a scale of 0.8 would stay.
    /// </summary>
    public void ChangeQuality(int value)
    {
        // A render scale that the player has chosen stays; the default one follows the quality.
        if (Settings.resolutionPercentage == GetDefaultResolutionByQuality(currentGrapthicsQuality))
        {
            resolution.SetQuietly(Settings.resolutionPercentage = GetDefaultResolutionByQuality(value));
            resolution.Get<SliderWithChangeableText>()?.UpdateText(resolution.Value);
        }

        // Assigned only here, because the comparison above needs the default of the previous
        // quality.
        currentGrapthicsQuality = value;
        // Removed before it may be added again, so several changes in one room leave a single
        // subscription, and a return to the saved quality leaves none.
        Stage.ActiveSceneChanged -= OnSceneChanged;
        // Back at the saved quality, a pending apply is dropped if the scale is that quality's
        // default. With a scale of 0.8 it stays pending, as the scale still has to be applied.
        if (IsCurrentQualityTheSameAsSaved)
            shouldSaveQuality &= Settings.resolutionPercentage != GetDefaultResolutionByQuality(value);
        else if (GameSceneManager.IsActiveSceneAPlayScene())
            Stage.ActiveSceneChanged += OnSceneChanged;
        else
            shouldSaveQuality = true;

        ShowRestartHint();
        GameManager.Current?.SendQualityChanged(value);
    }

    public override void SaveSettingValues()
    {
        if (shouldSaveQuality)
            ApplyQuality();
        SaveSettings();
    }

    public void SaveSettings()
    {
        UserGameSettings.Save();
        var region = networkRegions.AvailableRegions.ElementAtOrDefault(relayRegions.SelectedOptionIndex)?.Region;
        // The region is null when the index is out of range. Then, as with an unchanged region or
        // while quitting, neither the stored region nor the lobby is touched.
        if (region is null || region == GamePrefs.RelayRegion || App.IsQuitting)
            return;

        // No stored region means the first, so storing that one changes nothing.
        var isChanged = GamePrefs.RelayRegion.Length > 0 || relayRegions.SelectedOptionIndex > 0;
        GamePrefs.RelayRegion = region;
        if (isChanged)
            LobbyManager.Current?.ChangeRegion(region);
    }

    protected override void SetupEvents()
    {
        currentGrapthicsQuality = Settings.qualityLevel;
        graphicsQuality.onClickEvent += ChangeQuality;
        resolution.Changed.Add(OnResolutionChange);
        music.Changed.Add(OnMusicVolumeChange);
        sounds.Changed.Add(OnSoundsVolumeChange);
        npcTalk.Changed.Add(OnNPCTalkVolumeChange);
        voiceChatVolume.Changed.Add(OnVoiceChatVolumeChange);
        if (GamePrefs.OpenedSettings)
            return;

        AnalyticsController.SendOpenSetting();
        GamePrefs.OpenedSettings = true;
    }

    protected override void SetupOptions()
    {
        // Enum.GetValues sorts by value, so this limit cuts only the end of the list and the
        // remaining options keep the indexes that ChangeQuality takes as levels.
        var levels = Enum.GetValues<QualityLevel>().Where(level => (int)level <= GamePrefs.MaxQuality);
        graphicsQuality.SetOptionsLocalized(levels.Select(level => GraphicsLocKeyPrefix + level), currentGrapthicsQuality);
        ShowRestartHint();
        resolution.SetQuietly(Settings.resolutionPercentage);
        music.Value = Settings.musicVolume;
        sounds.Value = Settings.soundsVolume;
        npcTalk.Value = Settings.npcTalkVolume;
        voiceChatVolume.Value = Settings.voiceChatVolume;
        SetupRelayRegions();
    }

    protected override void OnQuit() => SaveQualityChange();

    private static void OnSceneChanged(Scene before, Scene after) => SaveQualityChange();

    /// <summary>
    /// The out parameter writes straight into the field of the settings object; the value is stored
    /// for good only by a later save.
    /// </summary>
    private static void SetVolume(MixerController.SoundType soundType, out float setting, float value)
    {
        MixerController.Instance.SetVolume(soundType, value);
        setting = value;
    }

    /// <summary>
    /// Changes the settings only in memory, so the callers save afterwards. Setting qualityLevel
    /// also makes IsCurrentQualityTheSameAsSaved true.
    /// </summary>
    private static void ApplyQuality()
    {
        Settings.qualityLevel = currentGrapthicsQuality;
        ApplicationsSetup.SetResolution();
        FrameRateLimiter.SetFrameRateFromSettings();
        ApplicationsSetup.SetQuality(currentGrapthicsQuality);
        GameManager.Current?.SendQualityChanged(currentGrapthicsQuality);
        shouldSaveQuality = false;
    }

    private void ShowRestartHint() =>
        restartGameTextObject.SetActive(!IsCurrentQualityTheSameAsSaved && GameSceneManager.IsActiveSceneAPlayScene());

    private void SetupRelayRegions()
    {
        var regions = networkRegions.regions;
        if (regions.Count == 0)
        {
            Log.Error("SetupRelayRegions No regions present!");
            return;
        }

        // An empty or unknown stored region gives -1, which is shown as the first option.
        var stored = regions.FindIndex(entry => entry.Region == GamePrefs.RelayRegion);
        relayRegions.SetOptionsLocalized(regions.Select(entry => entry.Name), Math.Max(0, stored));
    }
}
