namespace Verdane.Content.Templates;

/// <summary>The head and shoulders of the survivor who is being played, in their own colours and clothes.</summary>
internal static class SurvivorPortrait
{
    /// <summary>Drawn when it is first shown.</summary>
    public static Sprite Of(Survivor body, PlacedSurvivor placed) => new($"{body.Name}Portrait", () =>
    {
        var worn = placed.Garments.Where(entry => entry.Value.IsActive).Select(entry => entry.Key);
        var (skin, hair) = (Chosen(Wardrobe.SkinTones, StyleCategory.SkinTone), Chosen(Wardrobe.HairColors, StyleCategory.HairColor));
        var whiskers = Chosen(Wardrobe.HairColors, StyleCategory.FacialHairColor);
        var figure = People.Dress(body.Name, new Costume(body.Physique, skin, hair, [.. worn]) { Whiskers = whiskers });
        return ItemIcons.PortraitOf(figure.Mesh).Texture!;
    });

    private static Color Chosen(IReadOnlyList<Color> shades, StyleCategory category)
    {
        var style = SaveSlots.Find(SaveSlots.Current) is { } slot ? slot.GetCustomizationStyleId(slot.ModelType, category) : 0;
        return shades[Math.Clamp(style, 0, shades.Count - 1)];
    }
}
