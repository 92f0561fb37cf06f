namespace Verdane.Game.UI;

/// <summary>The base of the value changers: they listen to their controls from the start, and fill them each time they are shown.</summary>
public abstract class SettingsCategoryValueChanger : Component, ISettingsValueChanger
{
    public const string SettingsOnLocKey = "Settings_On";
    public const string SettingsOffLocKey = "Settings_Off";

    public virtual bool RequireLoading => false;

    protected static UserGameSettingsData Settings => UserGameSettings.Settings;

    public abstract void SaveSettingValues();

    /// <summary>Option 0 is off and option 1 is on.</summary>
    protected static void SetupMultiOptionSwitch(MultiOptionsSwitch multiSwitch, Predicate<int> isInitialOption) =>
        multiSwitch.SetOptionsLocalized([SettingsOffLocKey, SettingsOnLocKey], isInitialOption(1) ? 1 : 0);

    protected static Predicate<int> OptionFor(bool isOn) => option => option == (isOn ? 1 : 0);

    protected abstract void SetupEvents();

    protected abstract void SetupOptions();

    protected override void OnCreate() => SetupEvents();

    protected override void OnEnable() => SetupOptions();
}
