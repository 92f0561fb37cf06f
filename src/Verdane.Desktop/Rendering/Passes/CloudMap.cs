using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Verdane.Desktop.Rendering;

/// <summary>
/// Heaped clouds around half of the horizon, which the other half repeats. Red and green hold the slope of their facets to the right and
/// up, blue how cloudy it must be for a cloud to show, and alpha its outline. Rows run from the top of the clouds down to the horizon.
/// </summary>
internal static class CloudMap
{
    /// <summary>The height of a line of sight of length one, at the top of the map.</summary>
    public const float Top = 0.78f;

    private const int Width = 2048;
    private const int Height = 512;

    /// <summary>Clouds lie at one height, so those near the horizon are far away: many, small and drawn first.</summary>
    private static readonly (float Elevation, float Size, int Count)[] Rows =
        [(2.2f, 2, 20), (4.5f, 3.2f, 14), (9, 5.2f, 8), (17, 7.5f, 5), (30, 9.5f, 3)];

    /// <summary>Directions that are spread evenly.</summary>
    private static readonly Vector3[] Facets = [.. Enumerable.Range(0, 32).Select(static i =>
    {
        var height = 1 - (i + 0.5f) / 16;
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        return new Vector3(new Vector2(sin, cos) * MathF.Sqrt(1 - height * height), height);
    })];

    public static Texture Texture { get; } = new(Width, Height, Paint) { Name = "Clouds", Repeats = true };

    private static byte[] Paint()
    {
        var pixels = new byte[Width * Height * 4];
        var map = MemoryMarshal.Cast<byte, PackedColor>(pixels.AsSpan());
        var random = new RandomStream(6);
        foreach (var (elevation, size, count) in Rows)
        {
            for (var i = 0; i < count; i++)
            {
                var (azimuth, scale) = ((i + random.Range(0.2f, 0.8f)) * 180 / count, size * random.Range(0.55f, 1.15f));
                Heap(map, random, azimuth, elevation * random.Range(0.85f, 1.2f), scale, rarity: random.Range(0.1f, 0.8f));
            }
        }

        return pixels;
    }

    /// <summary>Puffs side by side, the tallest in the middle. The higher up, the more of their underside shows.</summary>
    private static void Heap(Span<PackedColor> map, RandomStream random, float azimuth, float elevation, float size, float rarity)
    {
        const int Puffs = 13;
        var lean = random.Range(-0.35f, 0.35f);
        for (var i = 0; i < Puffs; i++)
        {
            // From the back to the front, which is lower.
            var row = 1 - (float)i / Puffs;
            var aside = random.Range(-1f, 1f) * (1.25f - row * 0.75f);
            var radius = (0.2f + 0.36f * row) * (1 - 0.45f * MathF.Abs(aside)) * random.Range(0.8f, 1.15f);
            var rise = radius * random.Range(0.2f, 0.4f + 0.7f * row);
            var place = new Vector2(azimuth + (aside + lean * row) * size, elevation + rise * size);
            Puff(map, random, place, radius * size, elevation - radius * size * MathF.Min(elevation / 20, 1), rarity);
        }
    }

    // The map is painted once, as the game starts: too soon for the runtime to have found out by itself what to optimise.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Puff(Span<PackedColor> map, RandomStream random, Vector2 place, float radius, float floor, float rarity)
    {
        var turn = Quaternion.FromEuler(new Vector3(random.Range(0, 360f), random.Range(0, 360f), 0));
        var squeeze = MathF.Cos(float.DegreesToRadians(place.Y));
        var (reach, top, bottom) = (radius / squeeze * Width / 180, RowOf(place.Y + radius), RowOf(MathF.Max(floor, place.Y - radius)));
        for (var y = Math.Max(0, (int)top); y <= bottom && y < Height; y++)
        {
            var rise = (ElevationOf(y + 0.5f) - place.Y) / radius;
            for (var x = (int)-reach; x <= reach; x++)
            {
                var slope = new Vector2(x / reach, rise);
                if (slope.LengthSquared() < 1)
                {
                    var facet = FacetOf(new Vector3(slope, MathF.Sqrt(1 - slope.LengthSquared())), turn);
                    var column = ((int)(place.X * Width / 180) + x + Width * 2) % Width;
                    map[y * Width + column] = new Color(facet.X * 0.5f + 0.5f, facet.Y * 0.5f + 0.5f, rarity, 1);
                }
            }
        }
    }

    /// <summary>Turns a round puff into one of facets.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Vector3 FacetOf(Vector3 normal, Quaternion turn)
    {
        var inside = Quaternion.Conjugate(turn) * normal;
        var (best, closest) = (0, -1f);
        for (var i = 0; i < Facets.Length; i++)
        {
            var closeness = Vector3.Dot(Facets[i], inside);
            if (closeness > closest)
                (best, closest) = (i, closeness);
        }

        return turn * Facets[best];
    }

    private static float RowOf(float elevation) => (1 - MathF.Sin(float.DegreesToRadians(elevation)) / Top) * Height;

    private static float ElevationOf(float row) => float.RadiansToDegrees(MathF.Asin((1 - row / Height) * Top));
}
