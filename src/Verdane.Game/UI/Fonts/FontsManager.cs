/*
 * Loads the fonts for the user's language and announces them through FontChanged. A language
 * change stops the running set-up, releases what was held, and starts a new routine. That routine
 * takes the built-in fonts or loads additional ones with their looks, then publishes the complete
 * list. Each load registers its release in one shared list, which the next language change
 * empties.
 */
namespace Verdane.Game.UI;

/// <summary>Keeps the typefaces of the user's language loaded, and lets go of another language's.</summary>
public sealed class FontsManager : SceneSingleton<FontsManager>, IAutoFindSingleton
{
    /// <summary>Part of the build, and never released.</summary>
    internal List<LoadedFontData> defaultFonts = [];

    internal List<FontData> additionalFontInfos = [];

    private readonly List<Action> releases = [];

    public event Action? FontChanged;

    /// <summary>Empty until the first set-up has ended.</summary>
    public IReadOnlyList<LoadedFontData> CurrentFontInfos { get; private set; } = [];

    protected override bool DontDestroySingletonOnLoad => true;

    protected override void OnEnable()
    {
        // A duplicate must not subscribe or load fonts a second time.
        if (IsDuplicate)
            return;
        LocalizationController.Instance.onLanguageChange += OnLanguageChange;
        OnLanguageChange();
    }

    protected override void OnDisable() => LocalizationController.Instance.onLanguageChange -= OnLanguageChange;

    private void OnLanguageChange()
    {
        // Stopped before the release, so that an outdated set-up can't go on loading or publish
        // the previous language's fonts.
        StopRoutines();
        ReleaseCurrentFontAssets();
        StartRoutine(SetupCurrentFontsFor(UserGameSettings.Settings.language));
    }

    private void ReleaseCurrentFontAssets()
    {
        releases.ForEach(release => release());
        releases.Clear();
    }

    private IEnumerator<Wait> SetupCurrentFontsFor(Language language)
    {
        var fonts = defaultFonts.FindAll(font => font.FontInfo.supportedLanguages.Contains(language));
        // Additional fonts are loaded just when no built-in font supports the language. FindAll
        // made a new list, so adding to it leaves defaultFonts unchanged.
        foreach (var info in fonts.Count > 0 ? [] : additionalFontInfos.FindAll(font => font.supportedLanguages.Contains(language)))
            yield return Wait.For(LoadFont(info, fonts));
        // Replaced in one step after the loads, so listeners find a complete list when the event
        // comes.
        CurrentFontInfos = fonts;
        FontChanged?.Invoke();
    }

    private IEnumerator<Wait> LoadFont(FontData info, List<LoadedFontData> fonts)
    {
        var typeface = Hold(info.fontReference);
        yield return typeface;
        var font = new LoadedFontData(info, typeface.Result!, []);
        yield return Wait.For(LoadMaterials(font));
        fonts.Add(font);
    }

    private IEnumerator<Wait> LoadMaterials(LoadedFontData font)
    {
        foreach (var preset in font.FontInfo.additionalMaterialPresets)
        {
            var look = Hold(preset.MaterialReference);
            yield return look;
            font.MaterialPresets.Add(new LoadedFontMaterialPreset(preset.SupportedIds, look.Result!));
        }

        // The plain look goes last, so a loaded look wins if both serve the same id. It is also
        // the fallback at index 0 when there are no additional looks.
        font.MaterialPresets.Add(new LoadedFontMaterialPreset(font.FontInfo.defaultMaterialSupportedIds, TextLook.Plain));
    }

    private AssetLoad<T> Hold<T>(AssetReference<T> reference) where T : class
    {
        var load = reference.Load();
        // Registered before the load has finished, so that a language change halfway through
        // releases it too.
        releases.Add(load.Release);
        return load;
    }
}
