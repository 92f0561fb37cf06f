/*
 * Tints for hair modelled undyed: Costume multiplies them into it channel by channel, so hair
 * already toned to 0.92 ends up a little darker than these values.
 */
namespace Verdane.Content.Models;

/// <summary>Natural colours of hair.</summary>
public static class HairShade
{
    public static readonly Color Brown = Color.Hex(0x63412A);
    public static readonly Color Black = Color.Hex(0x2B2627);
    public static readonly Color Blond = Color.Hex(0xE3BC68);
    public static readonly Color Ginger = Color.Hex(0xCB662B);
    public static readonly Color Auburn = Color.Hex(0x873524);
    public static readonly Color Grey = Color.Hex(0x999793);
    public static readonly Color White = Color.Hex(0xE8E5DE);
}
