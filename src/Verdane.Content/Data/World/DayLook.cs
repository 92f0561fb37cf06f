namespace Verdane.Content.Data;

/// <summary>The light and the air at one hour.</summary>
internal sealed record DayLook(float Hour, Color Sun, float SunStrength, float SunHeight, Color Ambient, Color Fog, float Darkness)
{
    private static readonly DayLook Night = new(0, Color.Hex(0x9DB4F0), 0.36f, 52, Color.Hex(0x485C8F), Color.Hex(0x18233D), 1);
    private static readonly DayLook Twilight = new(0, Color.Hex(0xD79BB0), 0.5f, 28, Color.Hex(0x6C70A8), Color.Hex(0x63557C), 0.6f);
    private static readonly DayLook Golden = new(0, Color.Hex(0xFFC884), 1.3f, 30, Color.Hex(0x8C90B2), Color.Hex(0xF0BE8C), 0.1f);
    private static readonly DayLook Bright = new(0, Color.Hex(0xFFF1D6), 1, 42, Color.Hex(0x8799BA), Color.Hex(0xBDD6E8), 0);

    /// <summary>A fair day from midnight to midnight.</summary>
    public static readonly DayLook[] Day =
    [
        Night,
        Night with { Hour = 4.5f, SunHeight = 36 },
        Twilight with { Hour = 5.5f },
        Golden with { Hour = 6.75f },
        Bright with { Hour = 8.25f },
        Bright with { Hour = 12, SunHeight = 58 },
        Bright with { Hour = 16.5f },
        Golden with { Hour = 19, Sun = Color.Hex(0xFFB46A) },
        Twilight with { Hour = 20.5f },
        Night with { Hour = 21.5f, SunHeight = 36 },
        Night with { Hour = 24 },
    ];

    /// <summary>The look of a fair day at any hour.</summary>
    public static DayLook At(float hour)
    {
        var next = Math.Max(1, Array.FindIndex(Day, look => look.Hour >= hour));
        var (from, to) = (Day[next - 1], Day[next]);
        var t = Scalar.Share(from.Hour, to.Hour, hour);
        return new DayLook(
            hour,
            Color.Mix(from.Sun, to.Sun, t),
            Scalar.Mix(from.SunStrength, to.SunStrength, t),
            Scalar.Mix(from.SunHeight, to.SunHeight, t),
            Color.Mix(from.Ambient, to.Ambient, t),
            Color.Mix(from.Fog, to.Fog, t),
            Scalar.Mix(from.Darkness, to.Darkness, t));
    }
}
