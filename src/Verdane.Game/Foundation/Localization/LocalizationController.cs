using System.Globalization;

namespace Verdane.Game.Foundation;

/// <summary>Looks texts up by key: in the current language, then in the default one.</summary>
public sealed class LocalizationController
{
    private LocalizationData? currentData;
    private LocalizationData? defaultData;
    private LocalizationSettings? localizationSettings;

    private LocalizationController()
    {
    }

    public event Action? onLanguageChange;

    public static LocalizationController Instance { get; } = new();

    /// <summary>How the current language writes numbers. For texts that are read, and never for what is stored or sent.</summary>
    public static IFormatProvider Numbers => Instance.currentData?.numbers ?? NumberFormatInfo.InvariantInfo;

    public LocalizationDialectsSelector? DialectsSelector { get; private set; }

    /// <summary>The device's language if it is offered, else the build's default. Reading it switches to that language.</summary>
    public Language DefaultLanguage
    {
        get
        {
            LoadDataBySystemLanguage();
            return currentData?.language ?? Language.English;
        }
    }

    /// <summary>Short for <see cref="GetStringValue"/> on the instance.</summary>
    public static string Text(string? key) => Instance.GetStringValue(key);

    /// <summary>The text with its numbered places filled.</summary>
    public static string Text(string key, params ReadOnlySpan<object?> values) =>
        string.Format(Numbers, Text(key), values);

    public void SetLocalizationSettings(LocalizationSettings settings)
    {
        localizationSettings = settings;
        defaultData = settings.GetLocalizationData(settings.DefaultLanguage);
        defaultData?.CacheData();
    }

    public void SetDialectsSelector(LocalizationDialectsSelector dialectsSelector) => DialectsSelector = dialectsSelector;

    public void LoadDataBySystemLanguage()
    {
        if (localizationSettings is null)
            return;
        var language = LanguageCodes.LanguageOf(App.LanguageTag);
        ChangeLanguage(IsLanguageSupported(language) ? language : localizationSettings.DefaultLanguage);
    }

    public void ChangeLanguage(Language lang)
    {
        if (localizationSettings?.GetLocalizationData(lang) is not { } table)
        {
            Log.Error($"Language {lang} is not implemented.");
            return;
        }

        currentData = table;
        table.CacheData();
        onLanguageChange?.Invoke();
    }

    public Language[] GetAvaibleLanguages() => [.. localizationSettings?.data.Select(table => table.language) ?? []];

    public bool IsLanguageSupported(Language language) => localizationSettings?.GetLocalizationData(language) is not null;

    public string GetStringValue(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        if ((TextIn(currentData, key) ?? TextIn(defaultData, key)) is { } text)
            return text;
        Log.Warning("No localized value for the key " + key);
        return "Key_" + key;
    }

    public bool IsKeyInDictionary(string key) => currentData?.Data.ContainsKey(key) == true || defaultData?.Data.ContainsKey(key) == true;

    private static string? TextIn(LocalizationData? table, string key) =>
        table?.Data.GetValueOrDefault(key) is { Length: > 0 } text ? text : null;
}
