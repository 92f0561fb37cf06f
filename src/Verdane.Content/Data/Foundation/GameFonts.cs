/*
 * Defines font and material roles as ids, and pairs them with actual typefaces and text looks when
 * a FontsManager is made. Each call of Role creates an id and records it with its look in Looks,
 * which NewManager and Describe later turn into presets for both languages. Labels pick a role
 * through WithFont, or get one by rarity. Since static fields initialise from top to bottom, Looks
 * has to come before the first role.
 */
namespace Verdane.Content.Data;

/// <summary>The roles of typefaces and text looks, and what fills them in each language.</summary>
internal static class GameFonts
{
    public static readonly FontId Body = new() { AssetName = nameof(Body) };
    public static readonly FontId Heading = new() { AssetName = nameof(Heading) };

    /// <summary>Leaves the label its own colour.</summary>
    public static readonly FontMaterialId Plain = new() { AssetName = nameof(Plain) };

    /// <summary>
    /// Moved below the roles, this list would still be null when the first Role call adds to it,
    /// and the class would fail to initialise. Plain is not in it, so NewManager and Describe name
    /// Plain separately.
    /// </summary>
    private static readonly List<(FontMaterialId Role, TextLook Look)> Looks = [];

    public static readonly FontMaterialId Outlined = Role(TextLook.Outlined);
    public static readonly FontMaterialId Accent = Role(nameof(Accent), Theme.Accent);
    public static readonly FontMaterialId Muted = Role(nameof(Muted), Theme.Muted);
    public static readonly FontMaterialId Good = Role(nameof(Good), Theme.Good);
    public static readonly FontMaterialId Danger = Role(nameof(Danger), Theme.Danger);

    /// <summary>For a shortfall that is written over a picture.</summary>
    public static readonly FontMaterialId Lacking = Role(TextLook.Outlined with { Name = nameof(Lacking), Face = Color.Hex(0xFF8072) });

    public static readonly FontMaterialId Gold = Role(nameof(Gold), Theme.Gold);
    public static readonly FontMaterialId Info = Role(nameof(Info), Theme.Info);

    /// <summary>
    /// Ordered like the palette's list, while Rarity below indexes by the enum's number. The two
    /// orders have to agree, or items would show another rarity's colour.
    /// </summary>
    private static readonly FontMaterialId[] Rarities =
        [.. GamePalette.Colors.rarityToColor.Select(entry => Role($"{entry.Rarity}", entry.Color))];

    /// <summary>
    /// Both languages are built from these pairs, so a typeface added here reaches English and
    /// Spanish alike.
    /// </summary>
    private static readonly (FontId Role, Typeface Typeface)[] Typefaces = [(Body, Typeface.SemiBold), (Heading, Typeface.Bold)];

    /// <summary>
    /// A negative value is raised to 0 and gets the first look, that of Common. A value past the
    /// end of the palette's list throws.
    /// </summary>
    public static FontMaterialId Rarity(RarityType rarity) => Rarities[Math.Max(0, (int)rarity)];

    /// <summary>For a label whose look the game's code changes.</summary>
    public static Label WithFont(this Label label, out FontController font, FontMaterialId? look = null)
    {
        // The role follows from the typeface the label already has: Bold counts as heading and
        // anything else as body. Set the typeface before calling this, since a later change is not
        // seen here.
        font = label.Object.Add(new FontController
        {
            text = label,
            fontId = label.Typeface == Typeface.Bold ? Heading : Body,
            materialId = look ?? Plain,
        });
        return label;
    }

    /// <summary>English is always at hand; Spanish is loaded when it is chosen.</summary>
    public static FontsManager NewManager() => new()
    {
        defaultFonts =
        [
            .. Typefaces.Select(font => new LoadedFontData(
                Describe(font, Language.English),
                font.Typeface,
                [new([Plain], TextLook.Plain), .. Looks.Select(entry => new LoadedFontMaterialPreset([entry.Role], entry.Look))])),
        ],
        additionalFontInfos = [.. Typefaces.Select(font => Describe(font, Language.Spanish))],
    };

    /// <summary>
    /// Typeface and looks are given as functions, so describing a font does not yet fetch them. The
    /// language is part of the asset name, which keeps the English and Spanish entries of one
    /// typeface apart.
    /// </summary>
    private static FontData Describe((FontId Role, Typeface Typeface) font, Language language) => new()
    {
        AssetName = $"{font.Typeface.Name} {language}",
        fontReference = new AssetReference<Typeface>(font.Typeface.Name, () => font.Typeface),
        supportedLanguages = [language],
        supportedFontIds = [font.Role],
        additionalMaterialPresets = Looks.ConvertAll(entry => new FontMaterialPreset([entry.Role], new(entry.Look.Name, () => entry.Look))),
        defaultMaterialSupportedIds = [Plain],
    };

    /// <summary>
    /// Copies the shadowed look and changes its name and face colour, leaving the shared one as it
    /// was.
    /// </summary>
    private static FontMaterialId Role(string name, Color face) => Role(TextLook.Shadowed with { Name = name, Face = face });

    private static FontMaterialId Role(TextLook look)
    {
        var role = new FontMaterialId { AssetName = look.Name };
        // A role that skipped this step would have an id but no preset in any font.
        Looks.Add((role, look));
        return role;
    }
}
