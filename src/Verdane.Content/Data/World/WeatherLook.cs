namespace Verdane.Content.Data;

/// <summary>What a weather does to the look of a fair day.</summary>
internal sealed record WeatherLook(float Sun, float Greyness, Color Tint, float Clouds, float FogStart, float FogEnd, float Swell)
{
    /// <summary>Cloud spreads the light that it takes from the sun over the whole sky.</summary>
    public float Skylight { get; init; } = 1;

    public static WeatherLook Of(WeatherType weather) => weather switch
    {
        WeatherType.Rain => new(0.65f, 0.8f, new Color(0.88f, 0.94f, 1), 0.95f, 12, 110, 1.7f) { Skylight = 1.8f },
        WeatherType.Fog => new(0.3f, 0.8f, new Color(0.92f, 0.98f, 1), 0.75f, 7, 30, 0.4f) { Skylight = 1.5f },
        _ => new(1, 0, Color.White, 0.4f, 40, 260, 1),
    };

    public WeatherLook Towards(WeatherLook other, float t) => new(
        Scalar.Mix(Sun, other.Sun, t),
        Scalar.Mix(Greyness, other.Greyness, t),
        Color.Mix(Tint, other.Tint, t),
        Scalar.Mix(Clouds, other.Clouds, t),
        Scalar.Mix(FogStart, other.FogStart, t),
        Scalar.Mix(FogEnd, other.FogEnd, t),
        Scalar.Mix(Swell, other.Swell, t))
    {
        Skylight = Scalar.Mix(Skylight, other.Skylight, t),
    };

    public Color Dull(Color color)
    {
        var grey = (color.R + color.G + color.B) / 3;
        return Color.Mix(color, new Color(grey, grey, grey) * Tint, Greyness);
    }
}
