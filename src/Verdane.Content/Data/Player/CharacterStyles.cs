/*
 * Prepares the options of character creation and the material variants behind the colour choices.
 * All holds the options: Swatches makes one from a list of colours, Worn from the outfits of a
 * category. Materials holds the textures and colours that the swatches stand for. The two match by
 * id, which is a place in a Wardrobe list, so both must be built from the same list in the same
 * order.
 */
namespace Verdane.Content.Data;

/// <summary>The choices of character creation, and the materials that they change.</summary>
public static class CharacterStyles
{
    /// <summary>The style of a clean-shaven face; no outfit has this id.</summary>
    public const int NoOutfit = SelectableCharacter.NoOutfit;

    public static readonly List<CharacterCustomization> All =
    [
        Swatches(StyleCategory.SkinTone, StyleEditType.Texture, Wardrobe.SkinTones),
        Worn(StyleCategory.Hairstyle, PlayerModelType.Male, Wardrobe.IdOf(Hairstyles.Crop)),
        Worn(StyleCategory.Hairstyle, PlayerModelType.Female, Wardrobe.IdOf(Hairstyles.Ponytail)),
        Swatches(StyleCategory.HairColor, StyleEditType.Color, Wardrobe.HairColors),
        Worn(StyleCategory.Beard),
        Swatches(StyleCategory.FacialHairColor, StyleEditType.Color, Wardrobe.HairColors, PlayerModelType.Male),
        Worn(StyleCategory.Moustache),
        Worn(StyleCategory.Goatee),
        Worn(StyleCategory.Sideburn),
    ];

    public static readonly List<CharacterStyleCategoryVariants> Materials =
    [
        new(StyleCategory.SkinTone, new()
        {
            variants =
                [new() { material = Survivor.SkinMaterial, textureVariants = Numbered(Wardrobe.SkinTones.Select(Survivor.SkinTexture)) }],
        }),
        new(StyleCategory.HairColor, Dyes(Survivor.HairMaterial)),
        new(StyleCategory.FacialHairColor, Dyes(Survivor.FacialHairMaterial)),
    ];

    /// <summary>
    /// A style's id is the place of its colour in the list, from 0, and Numbered counts the same
    /// way. Moving or removing a colour changes what the ids after it stand for.
    /// </summary>
    private static CharacterCustomization Swatches(
        StyleCategory category, StyleEditType editType, IEnumerable<Color> colors,
            PlayerModelType model = PlayerModelType.Undefined) => new()
    {
        StyleCategory = category,
        StyleEditType = editType,
        PlayerModelType = model,
        Styles = [.. colors.Select((color, id) => new CharacterCustomizationStyle(id, Icons.Dot, color))],
    };

    private static CharacterCustomization Worn(StyleCategory category, PlayerModelType model = PlayerModelType.Male, int first = NoOutfit)
    {
        // Both models draw on the male list; the model changes the body in the portraits and the
        // type set on the result.
        var outfits = Outfits.Catalogues.GetOutfitList(PlayerModelType.Male).GetOutfitsByType(OutfitEquipper.GetOutfitType(category));
        var physique = model == PlayerModelType.Female ? Physique.Female : Physique.Male;
        var styles = outfits.ConvertAll(outfit => new CharacterCustomizationStyle(outfit.Id, OnAHead(outfit, physique), Color.White));
        // Without a first choice, an empty one goes to the top and is the default. ConvertAll has
        // made a new list, so the insert leaves the outfit catalogue alone.
        if (first == NoOutfit)
            styles.Insert(0, new(NoOutfit, Icons.Close, Color.White));

        return new()
        {
            StyleCategory = category,
            StyleEditType = StyleEditType.Outfit,
            PlayerModelType = model,
            DefaultStyleId = first,
            Styles = styles,
        };
    }

    /// <summary>Shows hair on a head, without which it is hard to make out.</summary>
    private static Sprite OnAHead(Outfit outfit, Physique physique) => new($"Hair{outfit.Id}Portrait", () =>
    {
        // First throws when no garment has the outfit's id, so each outfit listed by Worn needs
        // its garment in Wardrobe.All.
        var hair = Wardrobe.All.First(garment => Wardrobe.IdOf(garment) == outfit.Id);
        var sitter = People.Dress(hair.Name, new Costume(physique, Palette.Skin, HairShade.Brown, [Tops.TShirt, hair]));
        return ItemIcons.PortraitOf(sitter.Mesh).Texture!;
    });

    /// <summary>
    /// Hair and facial hair share one list of colours but have a material each, so they can be dyed
    /// apart.
    /// </summary>
    private static CharacterMaterialStyleVariants Dyes(Material material) =>
        new() { variants = [new() { material = material, colorVariants = Numbered(Wardrobe.HairColors) }] };

    private static List<IdToData<int, T>> Numbered<T>(IEnumerable<T> values) =>
        [.. values.Select((value, id) => new IdToData<int, T>(id, value))];
}
