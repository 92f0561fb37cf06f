/*
 * Translates the theme's colours into the palette that the game's code expects, so a change of
 * theme carries over. Shades that the theme lacks are given here as hex values and have to be
 * adjusted by hand.
 */
namespace Verdane.Content.Data;

/// <summary>The theme's colours, under the names by which the game's code asks for them.</summary>
internal static class GamePalette
{
    /// <summary>
    /// GameFonts makes one look for each entry of rarityToColor and finds it by the rarity's
    /// number. Keep the entries in the enum's numeric order, without gaps.
    /// </summary>
    public static ColorPalette Colors { get; } = new()
    {
        White = Theme.Text,
        GrayLighter = Color.Hex(0xC4CCD0),
        Gray = Theme.Muted,
        GrayDarker = Theme.Faint,
        Black = Color.Hex(0x0B0F12),
        Gold = Theme.Gold,
        Yellow = Theme.Stamina,
        Orange = Theme.Accent,
        OrangeDark = Color.Hex(0xD9762B),
        RedLighter = Color.Hex(0xF58A7E),
        Red = Theme.Danger,
        RedDarker = Color.Hex(0xA8322B),
        BlueDarker = Color.Hex(0x2B66A8),
        Blue = Theme.Rare,
        BlueLighter = Color.Hex(0x94D0FA),
        Green = Theme.Good,
        GreenLighter = Color.Hex(0xB5E89A),
        Violet = Theme.Epic,
        MapLocal = Color.Hex(0xFFF3D6),
        MapFriend = Theme.Good,
        MapOther = Theme.Info,
        MapLocked = Color.Hex(0x8A949A),
        LockedBackgroundColor = Color.Hex(0x151B1F),
        LockColor = Theme.Faint,
        DefaultItemBackground = Color.Hex(0x3A464D),
        rarityToColor =
        [
            new(RarityType.Common, Theme.Common), new(RarityType.Rare, Theme.Rare),
            new(RarityType.Epic, Theme.Epic), new(RarityType.Legendary, Theme.Legendary),
        ],
    };
}
