using System.Runtime.InteropServices;

namespace Verdane.Engine.Rendering;

/// <summary>Faint overlapping dabs, as of a brush, that give the ground detail finer than its facets. They suit any flat surface.</summary>
public static class GroundGrain
{
    /// <summary>The side of the square of ground that the texture covers before it repeats.</summary>
    internal const float Metres = 17;

    /// <summary>The texture can only darken; ground colours are divided by this to make up for it.</summary>
    internal const float MeanShade = 0.945f;

    private const int Size = 1024;
    private const int Dabs = 26000;

    public static Texture Texture { get; } = Paint();

    private static Texture Paint()
    {
        var texture = new Texture(Size, Size) { Name = "Ground grain", Repeats = true };
        var pixels = MemoryMarshal.Cast<byte, uint>(texture.Pixels.AsSpan());
        pixels.Fill((Color.White * MeanShade).Packed);
        var random = new RandomStream(1);
        for (var i = 0; i < Dabs; i++)
        {
            // Large dabs go down first, so that they do not hide the small ones.
            var radius = 1.5f + 1800f / (i / 20f + 12);
            var shade = MeanShade + (1 - MeanShade) * random.Range(-1f, 1f) * (radius < 9 ? 1 : 0.6f);
            Dab(pixels, random, radius * random.Range(0.6f, 1f), (Color.White * shade).Packed);
        }

        return texture;
    }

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
}
