namespace Verdane.Content.Data;

/// <summary>The light and the air at one hour.</summary>
internal sealed record DayLook(float Hour, Color Sun, float SunStrength, float SunHeight, Color Ambient, Color Fog, float Darkness)
{
    private static readonly DayLook Night = new(0, Color.Hex(0x9DBCFF), 0.46f, Moon(50), Color.Hex(0x4864A0), Color.Hex(0x1C2A4A), 1);
    private static readonly DayLook LowMoon = Night with { SunStrength = 0.56f };
    private static readonly DayLook FirstLight = new(0, Color.Hex(0xB9B4F0), 0.6f, -3, Color.Hex(0x6C80BC), Color.Hex(0x7F86B8), 0.55f);
    private static readonly DayLook Dawn = new(0, Color.Hex(0xFFC795), 1.35f, 7, Color.Hex(0x94A4D2), Color.Hex(0xFFD2B0), 0.05f);
    private static readonly DayLook Bright = new(0, Color.Hex(0xFFF1D6), 1, 42, Color.Hex(0x8799BA), Color.Hex(0xBDD6E8), 0);
    private static readonly DayLook Sunset = new(0, Color.Hex(0xFFC06A), 2.1f, 6, Color.Hex(0x8482AE), Color.Hex(0xFFB870), 0.12f);
    private static readonly DayLook Afterglow = new(0, Color.Hex(0xFF8E78), 0.9f, -5, Color.Hex(0x7A74BA), Color.Hex(0x7A4F80), 0.6f);
    private static readonly DayLook BlueHour = new(0, Color.Hex(0xFF8E78), 0, -8, Color.Hex(0x847FC8), Color.Hex(0x7A4F80), 0.75f);

    /// <summary>A fair day from midnight to midnight. The sun and the moon take turns while neither shines.</summary>
    public static readonly DayLook[] Day =
    [
        Night,
        LowMoon with { Hour = 3.5f, SunHeight = Moon(20) },
        LowMoon with { Hour = 4.25f, SunHeight = Moon(5) },
        FirstLight with { Hour = 4.75f, SunHeight = Moon(-3), SunStrength = 0, Darkness = 0.85f },
        FirstLight with { Hour = 5, SunHeight = -6, SunStrength = 0, Darkness = 0.7f },
        FirstLight with { Hour = 5.25f, Mist = 1 },
        Dawn with { Hour = 6.25f, Mist = 1 },
        Dawn with { Hour = 7, SunHeight = 15, Sun = Color.Hex(0xFFD9A8), Mist = 0.5f },
        Bright with { Hour = 8.5f, SunHeight = 32 },
        Bright with { Hour = 12, SunHeight = 50, SunStrength = 1.12f },
        Bright with { Hour = 16.5f, SunHeight = 36 },
        Sunset with { Hour = 18.5f, SunHeight = 16, SunStrength = 1.7f },
        Sunset with { Hour = 19.5f, Mist = 0.3f },
        Afterglow with { Hour = 20.5f },
        BlueHour with { Hour = 20.75f },
        BlueHour with { Hour = 21, SunHeight = Moon(-2), Ambient = Color.Hex(0x6E7CC4), Fog = Color.Hex(0x3C3A64), Darkness = 0.9f },
        LowMoon with { Hour = 21.5f, SunHeight = Moon(8) },
        LowMoon with { Hour = 22, SunHeight = Moon(18) },
        Night with { Hour = 24 },
    ];

    /// <summary>How much haze lies over the ground in fair weather, from 0 to 1.</summary>
    public float Mist { get; init; }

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
            Scalar.Mix(from.Darkness, to.Darkness, t))
        {
            Mist = Scalar.Mix(from.Mist, to.Mist, t),
        };
    }

    /// <summary>The moon stands across the sky from where the sun would be: its height is measured over the zenith.</summary>
    private static float Moon(float height) => 180 - height;
}
