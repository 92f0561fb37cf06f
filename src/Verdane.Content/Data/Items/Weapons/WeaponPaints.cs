namespace Verdane.Content.Data;

/// <summary>The finishes that every weapon can be bought in. Saves hold their places in the list.</summary>
internal static class WeaponPaints
{
    public static readonly List<WeaponSkin> All =
    [
        new() { MaterialHighQuality = Finishes.Matte, MaterialLowQuality = Finishes.Matte, SkinImage = Swatch("Plain", Palette.Gunmetal) },
        Paint("Sand", Color.Hex(0xC9A66B), 250),
        Paint("Moss", Color.Hex(0x5F7A3A), 250),
        Paint("Frost", Color.Hex(0xBFD9E6), 500),
        Paint("Ember", Color.Hex(0xB8321F), 500),
        Paint("Gilded", Color.Hex(0xF0B429), 15, CurrencyType.Premium, gloss: 1),
    ];

    private static WeaponSkin Paint(
        string name, Color color, int price, CurrencyType currency = CurrencyType.Basic, float gloss = 0.3f)
    {
        // The weapon's own colours shade it: bare steel takes the paint, and a dark grip stays dark.
        var finish = new Material { Name = name, Color = color * 1.5f, Overlay = color, OverlayAmount = 0.2f, Gloss = gloss };
        return new WeaponSkin
        {
            MaterialHighQuality = finish, MaterialLowQuality = finish, PurchaseType = currency, Price = price, SkinImage = Swatch(name, color),
        };
    }

    private static Sprite Swatch(string name, Color color) =>
        new($"{name} paint", () => VectorPainting.Paint(new Vector2(24), 4, (Icons.Disc(12, 12, 10), color)));
}
