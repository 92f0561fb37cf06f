namespace Verdane.Engine.Maths;

/// <summary>Smooth 2D gradient noise. It uses only exact arithmetic, so it is the same on every machine.</summary>
public static class Noise
{
    /// <summary>In [0, 1], with features about one unit across.</summary>
    public static float At(float x, float y, int seed = 0)
    {
        var (cellX, cellY) = (Scalar.Floor(x), Scalar.Floor(y));
        var (u, v) = (x - cellX, y - cellY);
        var below = Scalar.Mix(Slope(cellX, cellY, seed, u, v), Slope(cellX + 1, cellY, seed, u - 1, v), Fade(u));
        var above = Scalar.Mix(Slope(cellX, cellY + 1, seed, u, v - 1), Slope(cellX + 1, cellY + 1, seed, u - 1, v - 1), Fade(u));
        return Scalar.Clamp01(0.5f + 0.7f * Scalar.Mix(below, above, Fade(v)));
    }

    /// <summary>In [0, 1]: each octave adds detail of half the size and half the strength.</summary>
    public static float Layered(float x, float y, int octaves, int seed = 0)
    {
        float sum = 0, total = 0, frequency = 1;
        for (var octave = 0; octave < octaves; octave++, frequency *= 2)
        {
            sum += At(x * frequency, y * frequency, seed + octave) / frequency;
            total += 1 / frequency;
        }

        return sum / total;
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Slope(int x, int y, int seed, float u, float v)
    {
        var hash = Hash(x, y, seed);
        var (major, minor) = (hash & 1) == 0 ? (u, v) : (v, u);
        return ((hash & 2) == 0 ? 0.924f : -0.924f) * major + ((hash & 4) == 0 ? 0.383f : -0.383f) * minor;
    }

    private static uint Hash(int x, int y, int seed)
    {
        var hash = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u ^ (uint)seed * 0xC2B2AE3Du;
        hash = (hash ^ hash >> 16) * 0x7FEB352Du;
        hash = (hash ^ hash >> 15) * 0x846CA68Bu;
        return hash ^ hash >> 16;
    }
}
