using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>
/// Detail finer than the ground's facets, for materials that are <see cref="Material.IsGround"/>. Red is the shade of firm ground, green
/// that of loose ground, and alpha how high a spot lies: rain gathers in the hollows.
/// </summary>
public static class GroundGrain
{
    /// <summary>The texture can only darken; ground colours are divided by this to make up for it.</summary>
    internal const float MeanShade = 0.945f;

    private const int Size = 1024;
    private const int Dabs = 20000;
    private const int Cracks = 26;
    private const int Stains = 14;

    /// <summary>Repeats after 17 metres. One scale for all has puddles lie across the edges of paths and roads.</summary>
    public static Vector2 Scale { get; } = new(1 / 17f);

    /// <summary>Dabs as of a brush, and sand that the wind has rippled.</summary>
    public static Texture Soil { get; } = new(Size, Size, PaintSoil) { Name = "Soil", Repeats = true };

    /// <summary>Cracks and old stains of oil.</summary>
    public static Texture Pavement { get; } = new(Size, Size, PaintPavement) { Name = "Pavement", Repeats = true };

    private static byte[] PaintSoil()
    {
        var pixels = new byte[Size * Size * 4];
        var shades = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        shades.Fill((Color.White * MeanShade).Packed);
        var random = new RandomStream(1);
        for (var i = 0; i < Dabs; i++)
        {
            // Large dabs go down first, so that they do not hide the small ones.
            var radius = 1.5f + 1800f / (i / 20f + 26);
            var shade = MeanShade + (1 - MeanShade) * random.Range(-1f, 1f) * (radius < 9 ? 1 : 0.6f);
            Dab(shades, random, radius * random.Range(0.6f, 1f), (Color.White * shade).Packed);
        }

        Parallel.For(0, Size, row => Relieve(pixels.AsSpan(row * Size * 4, Size * 4), (float)row / Size));
        return pixels;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Dab(Span<uint> pixels, RandomStream random, float radius, uint color)
    {
        var (centerX, centerY) = (random.Range(Size, Size * 2), random.Range(Size, Size * 2));
        var (sin, cos) = MathF.SinCos(random.Range(0, MathF.Tau));
        for (var y = -(int)radius; y <= radius; y++)
        {
            for (var x = -(int)radius; x <= radius; x++)
            {
                if (MathF.Abs(x * cos + y * sin) + MathF.Abs(y * cos - x * sin) * 1.5f <= radius)
                    pixels[(centerY + y) % Size * Size + (centerX + x) % Size] = color;
            }
        }
    }

    /// <summary>Gives a row of pixels its ripples and its hollows. Whole numbers of waves fit the texture, so that it repeats.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Relieve(Span<byte> row, float v)
    {
        for (var x = 0; x < Size; x++)
        {
            var u = (float)x / Size;
            var bend = Wave(2 * u + v) + 0.6f * Wave(3 * u - 2 * v + 0.3f) + 0.25f * Wave(7 * u + 3 * v);
            var drift = Scalar.Smooth(-0.35f, 0.75f, Wave(u + 2 * v + 0.2f * bend) + 0.7f * Wave(3 * u - v + 0.6f));
            var ripple = Wave(38 * v + 5 * u + 0.4f * bend);
            var shade = (row[x * 4] / 255f - MeanShade) * 0.7f + MeanShade + (ripple > 0 ? 0.035f : 0.065f) * ripple * drift;
            var hollows = Wave(4 * u + 0.1f * bend) + Wave(3 * u + 3 * v + 0.2f) + Wave(u + 4 * v + 0.7f) + Wave(4 * v - 2 * u + 0.45f)
                + Wave(2 * v - 3 * u + 0.9f) + 0.5f * Wave(9 * u - 5 * v) + 0.5f * Wave(4 * u + 10 * v + 0.3f);
            var height = 0.5f + 0.09f * hollows;
            row[x * 4 + 1] = (byte)(255 * Scalar.Clamp01(shade));
            row[x * 4 + 3] = (byte)(255 * Scalar.Clamp01(height));
        }
    }

    /// <summary>From -1 to 1, with a period of one.</summary>
    private static float Wave(float phase)
    {
        var ramp = MathF.Abs((phase - MathF.Floor(phase)) * 2 - 1);
        return ramp * ramp * (6 - 4 * ramp) - 1;
    }

    private static byte[] PaintPavement()
    {
        var pixels = (byte[])Soil.Pixels.Clone();
        var random = new RandomStream(2);
        for (var i = 0; i < Stains; i++)
            Stain(pixels, random, random.Range(12f, 60));

        for (var i = 0; i < Cracks; i++)
            Crack(pixels, random, random.Range(60, 260));

        return pixels;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Stain(byte[] pixels, RandomStream random, float radius)
    {
        var (centerX, centerY, depth) = (random.Range(Size, Size * 2), random.Range(Size, Size * 2), random.Range(0.08f, 0.2f));
        for (var y = -(int)radius; y <= radius; y++)
        {
            for (var x = -(int)radius; x <= radius; x++)
            {
                var ragged = 1 + 0.2f * Wave(MathF.Atan2(y, x) * 3 / MathF.Tau + radius);
                Darken(pixels, centerX + x, centerY + y, depth * Scalar.Smooth(1, 0.6f, MathF.Sqrt(x * x + y * y) * ragged / radius));
            }
        }
    }

    /// <summary>Wanders across the ground, and thins out.</summary>
    private static void Crack(byte[] pixels, RandomStream random, int length)
    {
        var (place, heading) = (new Vector2(random.Range(Size, Size * 2), random.Range(Size, Size * 2)), random.Range(0, 360f));
        for (var step = 0; step < length; step++)
        {
            heading += random.Chance(0.12f) ? random.Range(-50f, 50) : 0;
            place += Vector2.UnitX.Rotated(heading);
            var depth = 0.34f * (1 - (float)step / length);
            Darken(pixels, (int)place.X, (int)place.Y, depth);
            Darken(pixels, (int)place.X + 1, (int)place.Y, depth * 0.7f);
            Darken(pixels, (int)place.X, (int)place.Y + 1, depth * 0.5f);
        }
    }

    private static void Darken(byte[] pixels, int x, int y, float share)
    {
        ref var shade = ref pixels[((y + Size) % Size * Size + (x + Size) % Size) * 4];
        shade = (byte)(shade * (1 - share));
    }
}
