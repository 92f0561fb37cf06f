namespace Verdane.Game.UI;

/// <summary>The language, which changes at once.</summary>
public sealed class LanguageSettingValueChanger : SettingsCategoryValueChanger
{
    /// <summary>In every language this is that language's own name, so one key serves for all the options.</summary>
    private const string CurrentLanguageKey = "Settings_Language_Current";

    [Wired] internal MultiOptionsSwitch languageSelection;

    private static Language[] AvailableLanguages => LocalizationController.Instance.GetAvaibleLanguages();

    public void OnLanguageChange(int value)
    {
        // The buttons come back when the new language's fonts are ready.
        languageSelection.DisableButtonsInteractions();
        Settings.language = AvailableLanguages[value];
        LocalizationController.Instance.ChangeLanguage(Settings.language);
    }

    public void SetupSelection() => languageSelection.SetOptionsLocalized(
        AvailableLanguages.Select(_ => CurrentLanguageKey), Math.Max(0, Array.IndexOf(AvailableLanguages, Settings.language)));

    public void OnFontChanged() => languageSelection.SetButtonsInteractable();

    public override void SaveSettingValues() => UserGameSettings.Save();

    protected override void SetupEvents() => languageSelection.onClickEvent += OnLanguageChange;

    protected override void SetupOptions()
    {
        FontsManager.Instance.FontChanged += OnFontChanged;
        SetupSelection();
    }

    protected override void OnDisable()
    {
        FontsManager.Current?.FontChanged -= OnFontChanged;
        UserGameSettings.Save();
    }
}
