namespace Verdane.Engine.Rendering;

/// <summary>The few materials that nearly all particles, lines and trails need.</summary>
public static class ParticleMaterials
{
    private const int TextureSize = 64;

    private static readonly Texture SoftDot = Round(radius => (1 - radius) * (1 - radius));
    private static readonly Texture Puff = Round(radius => Scalar.Smooth(1, 0.55f, radius));
    private static readonly Texture Hoop = Round(radius => Scalar.Smooth(0.6f, 0.88f, radius) * Scalar.Smooth(1, 0.9f, radius));

    /// <summary>Adds light: fire, sparks, flashes. It comes last, so that all of it is drawn at once.</summary>
    public static Material Glow { get; } =
        new() { Name = "Glow", Texture = SoftDot, Blend = BlendMode.Additive, IsLit = false, IsDoubleSided = true, Order = 1 };

    /// <summary>Lit, so that it darkens at night: smoke, dust, spray.</summary>
    public static Material Smoke { get; } = new() { Name = "Smoke", Texture = Puff, Blend = BlendMode.Alpha, IsDoubleSided = true };

    public static Material Ring { get; } =
        new() { Name = "Ring", Texture = Hoop, Blend = BlendMode.Alpha, IsLit = false, IsDoubleSided = true };

    /// <summary>Plain unlit colour.</summary>
    public static Material Flat { get; } = new() { Name = "Flat", Blend = BlendMode.Alpha, IsLit = false, IsDoubleSided = true };

    private static Texture Round(Func<float, float> alphaAtRadius)
    {
        var pixels = new byte[TextureSize * TextureSize * 4];
        pixels.AsSpan().Fill(byte.MaxValue);
        for (var pixel = 0; pixel < TextureSize * TextureSize; pixel++)
        {
            var offset = new Vector2(pixel % TextureSize, pixel / TextureSize) * 2 / (TextureSize - 1) - Vector2.One;
            pixels[pixel * 4 + 3] = (byte)(byte.MaxValue * Scalar.Clamp01(alphaAtRadius(MathF.Min(offset.Length(), 1))));
        }

        var texture = new Texture(TextureSize, TextureSize);
        texture.Write(0, 0, TextureSize, TextureSize, pixels);
        return texture;
    }
}
