/*
 * Applies a typeface chosen by fontId and a look chosen by materialId to one label. UpdateFont
 * runs at the start and on each FontChanged, remembers the font it found, and then applies the
 * look; setting MaterialId repeats just the second step.
 */
namespace Verdane.Game.UI;

/// <summary>Keeps a label in the typeface and look that its two roles have in the current language.</summary>
public sealed class FontController : Component
{
    [Wired] internal FontId fontId;
    [Wired] internal FontMaterialId materialId;
    [Wired] internal Label text;

    private LoadedFontData? currentFontData;

    public event Action? OnFontTextUpdated;

    public FontMaterialId MaterialId
    {
        get => materialId;
        set
        {
            if (materialId == value)
                return;
            materialId = value;
            UpdateFontMaterial();
        }
    }

    public void UpdateFont()
    {
        // The first font that serves the role wins. Without one the label keeps its typeface, and
        // later look changes are merely remembered until a font is found.
        currentFontData = FontsManager.Instance.CurrentFontInfos.FirstOrDefault(font => font.FontInfo.supportedFontIds.Contains(fontId));
        if (currentFontData is null)
            return;
        text.Typeface = currentFontData.FontAsset;
        UpdateFontMaterial();
        OnFontTextUpdated?.Invoke();
    }

    public void UpdateFontMaterial()
    {
        if (currentFontData is null)
            return;
        var preset = currentFontData.MaterialPresets.Find(candidate => candidate.SupportedMaterialIds.Contains(materialId));
        if (preset is null)
            Log.Error($"Cannot find {materialId.AssetName} material for {currentFontData.FontAsset.Name} font");
        // A role without a preset falls back to the first one, so the list must not be empty;
        // FontsManager adds at least the plain look to each font it loads.
        text.Look = (preset ?? currentFontData.MaterialPresets[0]).Material;
    }

    protected override void OnCreate() => FontsManager.Instance.FontChanged += UpdateFont;

    protected override void OnStart() => UpdateFont();

    /// <summary>
    /// Uses Current with a null check, as the manager may already be gone at this point.
    /// </summary>
    protected override void OnDestroy() => FontsManager.Current?.FontChanged -= UpdateFont;
}
