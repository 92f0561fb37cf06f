/*
 * Paints a repeating 256 by 256 texture once, each channel summing layers of gradient noise under
 * its own seed.
 */
namespace Verdane.Desktop.Rendering;

/// <summary>Tiling noise for water and clouds: three smooth channels, and a finely detailed one in alpha.</summary>
internal static class NoiseMap
{
    public static Texture Texture { get; } = Texture.Paint(
        256,
        256,
        uv => new Color(Layered(uv, 1, 2), Layered(uv, 2, 2), Layered(uv, 3, 2), Layered(uv, 4, 4)),
        repeats: true);

    private static float Layered(Vector2 uv, uint seed, int layers)
    {
        var sum = 0.5f;
        // Cells double in number while weights shrink: the four layers of alpha have 8, 16, 32 and
        // 64 cells a side at about 0.6, 0.27, 0.12 and 0.05.
        for (var layer = 0; layer < layers; layer++)
            sum += Tiling(uv, 8u << layer, seed) * 0.6f * MathF.Pow(0.45f, layer);

        return sum;
    }

    private static float Tiling(Vector2 uv, uint period, uint seed)
    {
        var point = uv * period;
        var (x, y) = ((uint)point.X, (uint)point.Y);
        var inside = point - new Vector2(x, y);
        var ease = inside * inside * (new Vector2(3) - 2 * inside);
        return float.Lerp(float.Lerp(Slope(0, 0), Slope(1, 0), ease.X), float.Lerp(Slope(0, 1), Slope(1, 1), ease.X), ease.Y);

        float Slope(uint right, uint down)
        {
            // Corners wrap at the period, so opposite edges share their slopes and the texture
            // tiles: with period 8, corner 8 hashes as corner 0.
            var hash = ((x + right) % period * 374761393) + ((y + down) % period * 668265263) + (seed + period) * 2246822519;
            hash = (hash ^ hash >> 13) * 1274126177;
            var (sin, cos) = MathF.SinCos((hash >> 16) * (MathF.Tau / 65536));
            return cos * (inside.X - right) + sin * (inside.Y - down);
        }
    }
}
