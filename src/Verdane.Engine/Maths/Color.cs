/*
 * Holds a colour as four floats and converts it to and from packed integers and hex text. Neither
 * the constructor nor the operators clamp, so channels can leave the range from 0 to 1 until
 * Packed or the hex texts clamp them and round to the nearest byte. Byte order differs: Packed and
 * Unpack have red in the lowest byte, Hex in the highest of its three.
 */
using System.Runtime.Intrinsics;

namespace Verdane.Engine.Maths;

/// <summary>An sRGB colour with straight alpha, each channel from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    public static Color Gray => new(0.5f, 0.5f, 0.5f);

    public static Color Red => new(1, 0, 0);

    public static Color Green => new(0, 1, 0);

    public static Color Blue => new(0, 0, 1);

    public static Color Yellow => new(1, 0.92f, 0.02f);

    public static Color Clear => default;

    /// <summary>Four bytes in memory order R, G, B, A.</summary>
    public uint Packed
    {
        get
        {
            var scaled = Vector128.ClampNative(Vector.AsVector128(), Vector128<float>.Zero, Vector128<float>.One) * 255;
            // The conversion cuts off the fraction, so adding a half rounds: 0.5 becomes 127.5,
            // then 128.
            var bytes = Vector128.ConvertToInt32Native(scaled + Vector128.Create(0.5f)).AsByte();
            // Gathers the lowest byte of each of the four integers, at offsets 0, 4, 8 and 12,
            // into the first four bytes. Opaque red gives 0xFF0000FF.
            return Vector128.Shuffle(bytes, Vector128.Create(0x0C080400).AsByte()).AsUInt32().ToScalar();
        }
    }

    public Vector4 Vector => new(R, G, B, A);

    /// <summary>"RRGGBB".</summary>
    public string HexRgb => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}";

    /// <summary>"RRGGBBAA".</summary>
    public string HexRgba => $"{HexRgb}{Byte(A):X2}";

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Hex(uint rgb, float alpha = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public static Color Unpack(uint packed) => new Color(packed & 255, packed >> 8 & 255, packed >> 16 & 255, packed >> 24).Times(1 / 255f);

    public static Color Mix(Color from, Color to, float t)
    {
        // Beyond 0 and 1 the result stays at the nearer end. Alpha is mixed like the other
        // channels.
        var mixed = Vector4.Lerp(from.Vector, to.Vector, Scalar.Clamp01(t));
        return new Color(mixed.X, mixed.Y, mixed.Z, mixed.W);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Brightens or darkens; alpha stays.</summary>
    public static Color operator *(Color color, float brightness) => color.Times(brightness).WithAlpha(color.A);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    private Color Times(float factor) => new(R * factor, G * factor, B * factor, A * factor);

    private static uint Byte(float channel) => (uint)(Scalar.Clamp01(channel) * 255 + 0.5f);
}
