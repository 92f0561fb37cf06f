/*
 * Offers the frame-rate limits from fpsLevelsWithName and stores the chosen one. Unlike a change
 * that waits for the settings to be left, a click here applies the limit and saves at once.
 */
namespace Verdane.Game.UI;

/// <summary>The frame-rate limit.</summary>
public sealed class MobileSettingsValueChanger : SettingsCategoryValueChanger
{
    [Wired] internal MultiOptionsSwitch fpsSwitcher;
    internal List<FPSLevelsWithName> fpsLevelsWithName = [];

    public void OnEcomodeChange(int value)
    {
        // The option's index is the position in fpsLevelsWithName, from which SetupOptions also
        // builds the options.
        Settings.frameRateLimit = fpsLevelsWithName[value].FrameRateLimitValues;
        SaveSettingValues();
    }

    public override void SaveSettingValues()
    {
        GraphicSettingsApplier.SetFrameRate();
        UserGameSettings.Save();
    }

    protected override void SetupEvents() => fpsSwitcher.onClickEvent += OnEcomodeChange;

    protected override void SetupOptions()
    {
        // A stored limit that is not in the list gives -1, which is shown as option 0; the setting
        // itself stays unchanged until a click.
        var stored = fpsLevelsWithName.FindIndex(level => level.FrameRateLimitValues == Settings.frameRateLimit);
        fpsSwitcher.SetOptionsLocalized(fpsLevelsWithName.Select(level => level.QualityName), Math.Max(0, stored));
    }

    public sealed record FPSLevelsWithName(FrameRateLimitValues FrameRateLimitValues, string QualityName);
}
