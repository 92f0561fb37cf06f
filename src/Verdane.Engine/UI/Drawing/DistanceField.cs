/*
 * Draws a shape at three times its size into an alpha bitmap and condenses the coverage into one
 * byte per texel. Of calls SquaredDistances twice, once for the distance to covered samples and
 * once for the distance to bare ones, and takes the difference of the roots as a signed depth.
 * SquaredDistances runs Spread down the columns and then along the rows, which together give
 * distances in the plane.
 */
using System.Buffers;
using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>Turns a drawing into distances from its edge: 128 on the edge, brighter inside.</summary>
internal static class DistanceField
{
    // Odd, so that every texel has a sample at its exact centre.
    private const int Oversampling = 3;
    /// <summary>
    /// Stands for "nothing found yet". Spread skips samples this high, and a line made only of them
    /// stays as it is.
    /// </summary>
    private const float Far = 1e12f;

    public static byte[] Of(SKRectI area, Action<SKCanvas> draw)
    {
        var field = new byte[area.Width * area.Height];
        var (width, height) = (area.Width * Oversampling, area.Height * Oversampling);
        using var bitmap = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(Oversampling);
            canvas.Translate(-area.Left, -area.Top);
            draw(canvas);
        }

        var toInside = SquaredDistances(bitmap, inverted: false);
        var toOutside = SquaredDistances(bitmap, inverted: true);
        for (var y = 0; y < area.Height; y++)
        {
            for (var x = 0; x < area.Width; x++)
            {
                // The middle sample of the texel's 3 by 3 block: texel (0, 0) reads row 1, column
                // 1.
                var sample = (y * Oversampling + Oversampling / 2) * width + x * Oversampling + Oversampling / 2;
                var depth = (MathF.Sqrt(toOutside[sample]) - MathF.Sqrt(toInside[sample])) / Oversampling;
                // A depth of 4 texels gives 128 + 63.75, stored as 191; from 8 texels inwards it
                // stays at 255.
                field[y * area.Width + x] = (byte)Scalar.Clamp(128 + depth * 127.5f / ShapeAtlas.Reach, 0f, 255f);
            }
        }

        ArrayPool<float>.Shared.Return(toInside);
        ArrayPool<float>.Shared.Return(toOutside);
        return field;
    }

    private static float[] SquaredDistances(SKBitmap bitmap, bool inverted)
    {
        var (width, height, stride) = (bitmap.Width, bitmap.Height, bitmap.RowBytes);
        var coverage = bitmap.GetPixelSpan();
        // A rented array may be longer than asked and hold old values, so the loop writes every
        // cell in use. Of returns it to the pool.
        var grid = ArrayPool<float>.Shared.Rent(width * height);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var covered = inverted ? 255 - coverage[y * stride + x] : coverage[y * stride + x];
                // A sample at least half covered counts as distance 0; one covered by a fifth lies
                // 0.3 samples away, stored as 0.09.
                var gap = MathF.Max(0, 0.5f - covered / 255f);
                grid[y * width + x] = covered == 0 ? Far : gap * gap;
            }
        }

        for (var x = 0; x < width; x++)
            Spread(grid.AsSpan(x), width, height);

        // Of reads only the middle row of each texel, so the other rows can skip this pass.
        for (var y = Oversampling / 2; y < height; y += Oversampling)
            Spread(grid.AsSpan(y * width), 1, width);

        return grid;
    }

    /// <summary>The exact distance transform of one line: the lower envelope of a parabola standing on every sample.</summary>
    private static void Spread(Span<float> line, int step, int length)
    {
        Span<float> heights = stackalloc float[length];
        Span<int> apexes = stackalloc int[length];
        Span<float> starts = stackalloc float[length];
        var top = -1;
        for (var i = 0; i < length; i++)
        {
            // Copied first, because the last loop overwrites the line while it still needs the old
            // heights.
            heights[i] = line[i * step];
            if (heights[i] >= Far)
                continue;

            var start = float.NegativeInfinity;
            for (; top >= 0; top--)
            {
                var apex = apexes[top];
                // Where the two parabolas cross: equal heights at 0 and 4 meet at 16 / 8 = 2. An
                // apex whose stretch would begin at or after that point is never lowest and is
                // dropped. The first one starts at minus infinity, so it always stays.
                start = (heights[i] - heights[apex] + i * i - apex * apex) / (2 * (i - apex));
                if (start > starts[top])
                    break;
            }

            top++;
            (apexes[top], starts[top]) = (i, start);
        }

        for (int i = 0, current = 0; i < length && top >= 0; i++)
        {
            while (current < top && starts[current + 1] < i)
                current++;

            var apex = apexes[current];
            line[i * step] = heights[apex] + (i - apex) * (i - apex);
        }
    }
}
