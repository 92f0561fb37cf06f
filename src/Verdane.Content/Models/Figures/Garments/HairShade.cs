namespace Verdane.Content.Models;

/// <summary>Natural colours of hair.</summary>
public static class HairShade
{
    public static readonly Color Brown = Palette.Rgb(0x63412A);
    public static readonly Color Black = Palette.Rgb(0x2B2627);
    public static readonly Color Blond = Palette.Rgb(0xE3BC68);
    public static readonly Color Ginger = Palette.Rgb(0xCB662B);
    public static readonly Color Auburn = Palette.Rgb(0x873524);
    public static readonly Color Grey = Palette.Rgb(0x999793);
    public static readonly Color White = Palette.Rgb(0xE8E5DE);
}
