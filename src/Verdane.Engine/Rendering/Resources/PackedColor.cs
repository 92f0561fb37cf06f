/*
 * Packs a colour's four channels into one uint, with red in the lowest byte.
 */
namespace Verdane.Engine.Rendering;

/// <summary>Colours as four bytes, red first in memory.</summary>
public static class PackedColor
{
    public static uint From(Color color) => From(new Vector4(color.R, color.G, color.B, color.A));

    public static uint From(Vector4 channels)
    {
        // The added half makes the casts below round: 0.5 becomes 128, and 1 becomes 255.5, cut to
        // 255.
        var bytes = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
