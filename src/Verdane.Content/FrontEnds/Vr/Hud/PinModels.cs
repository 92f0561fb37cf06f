namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The pins that stand over destinations in a headset, one metre high, with their point at the origin and read along +Z.</summary>
internal static class PinModels
{
    public const float Radius = 0.29f;
    public const float ArmsLength = 1;

    private const float Rim = 0.045f;

    public static readonly Model Pin = Draw("Destination pin", m => m.Disc(0.13f, Palette.Black, 16).Turn(x: -90).At(0, 0, -0.01f));

    /// <summary>A pin with a crate on it that hangs from a parachute.</summary>
    public static readonly Model CratePin = Draw("Air-drop pin", m =>
    {
        m.Lathe([(0.2f, 0), (0.18f, 0.07f), (0.12f, 0.13f), (0, 0.16f)], Palette.Black, 16).Scale(1, 1, 0.02f).At(0, 0.03f, -0.01f);
        Plank(m, 0.028f, 0.17f, Palette.Black, layer: 1).Turn(z: -40).At(0.12f, -0.03f, 0).MirrorX();
        Plank(m, 0.17f, 0.14f, Palette.Black, layer: 1).At(0, -0.14f, 0);
    });

    /// <summary>Marks the way, and is drawn like a pin.</summary>
    public static readonly Model Gem = new("Path marker", m =>
    {
        m.Lathe([(0, -0.02f), (0.27f, 0.33f), (0, 0.68f)], Palette.Black, 4).Turn(y: 45).At(0, 0, 0.05f);
        m.Lathe([(0, 0.05f), (0.21f, 0.33f), (0, 0.61f)], Color.White, 4).Turn(y: 45)
            .PaintFaces(Color.White.Tone(0.8f), (_, facing) => facing.Y < 0)
            .PaintFaces(Color.White.Tone(0.65f), (_, facing) => facing.X > 0);
    });

    /// <summary>What pins are made of. It is seen through leaves, but not through the player's own hands.</summary>
    public static Material Finish(string name, Color color) => new()
    {
        Name = name,
        Blend = BlendMode.Alpha,
        IsLit = false,
        IsFogged = false,
        IgnoresDepth = true,
        HiddenWithin = ArmsLength,
        Color = color,
    };

    /// <summary>Makes a pin with its faces listed from back to front, as nothing else sorts what is drawn over the world.</summary>
    /// <param name="name">What it is for.</param>
    /// <param name="sign">Drawn about the middle of its front.</param>
    private static Model Draw(string name, Action<MeshBuilder> sign) => new(name, m =>
    {
        Drop(m, Rim).Paint(Palette.Black).At(0, 0, 0.05f);
        Drop(m, 0).Paint(Lit);
        m.Group(() => sign(m)).At(0, 1 - Radius, -Radius);
    });

    private static Piece Plank(MeshBuilder m, float width, float height, Color color, int layer) =>
        m.Box(width, height, 0.004f, color).At(0, 0, -0.01f * layer);

    private static Color Lit(Vector3 point, Color color) => color.Tone(0.72f + 0.28f * Scalar.Clamp01(point.Y - point.X));

    /// <summary>A ball that runs out into a point.</summary>
    private static Piece Drop(MeshBuilder m, float rim)
    {
        const int Bands = 8;
        var (radius, middle) = (Radius + rim, 1 - Radius);
        var waist = MathF.Asin(Radius / middle);
        var profile = new (float, float)[Bands + 2];
        profile[0] = (0, -rim * 1.5f);
        for (var band = 0; band <= Bands; band++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(-waist, MathF.PI / 2, (float)band / Bands));
            profile[band + 1] = (cos * radius, middle + sin * radius);
        }

        return m.Lathe(profile, Color.White, 20);
    }
}
