namespace Verdane.Content.Data;

/// <summary>What a weather does to the look of a fair day.</summary>
internal sealed record WeatherLook(float Sun, float Greyness, Color Tint, float Clouds, float FogStart, float FogEnd, float Swell)
{
    public static WeatherLook Of(WeatherType weather) => weather switch
    {
        WeatherType.Rain => new(0.62f, 0.6f, new Color(0.84f, 0.88f, 0.93f), 0.95f, 20, 130, 1.7f),
        WeatherType.Fog => new(0.62f, 0.75f, new Color(0.95f, 0.97f, 0.97f), 0.75f, 10, 60, 0.4f),
        _ => new(1, 0, Color.White, 0.4f, 40, 260, 1),
    };

    public WeatherLook Towards(WeatherLook other, float t) => new(
        Scalar.Mix(Sun, other.Sun, t),
        Scalar.Mix(Greyness, other.Greyness, t),
        Color.Mix(Tint, other.Tint, t),
        Scalar.Mix(Clouds, other.Clouds, t),
        Scalar.Mix(FogStart, other.FogStart, t),
        Scalar.Mix(FogEnd, other.FogEnd, t),
        Scalar.Mix(Swell, other.Swell, t));

    public Color Dull(Color color)
    {
        var grey = (color.R + color.G + color.B) / 3;
        return Color.Mix(color, new Color(grey, grey, grey) * Tint, Greyness);
    }
}
