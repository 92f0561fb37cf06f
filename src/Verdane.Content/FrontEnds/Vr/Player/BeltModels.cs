namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The leather that a player sees on looking down. Each hangs from the middle of the place that it is for.</summary>
internal static class BeltModels
{
    /// <summary>From the middle of the body to the outside of the belt, to the side and ahead.</summary>
    public const float HalfWidth = 0.185f;
    public const float HalfDepth = 0.14f;

    public const float PouchHalfWidth = 0.024f;
    public const float PouchFloor = -0.05f;

    private const float Breadth = 0.045f;
    private const float Thickness = 0.006f;
    private const int Sides = 28;

    private static readonly Color Hide = Palette.Leather;
    private static readonly Color Dark = Palette.Leather.Tone(0.7f);
    private static readonly Color Brass = Color.Hex(0xC79A45);

    public static readonly Model Belt = new("Belt", m =>
    {
        Band(m, Hide, HalfWidth, HalfDepth, -Breadth / 2, Breadth / 2, Thickness).Mottle(0.03f);
        Band(m, Dark, HalfWidth + 0.001f, HalfDepth + 0.001f, -Breadth / 2, -Breadth / 2 + 0.005f, Thickness);
        Band(m, Dark, HalfWidth + 0.001f, HalfDepth + 0.001f, Breadth / 2 - 0.005f, Breadth / 2, Thickness);
        m.Group(() =>
        {
            m.Box(0.058f, 0.056f, 0.005f, Brass, 0.0015f);
            m.Box(0.04f, 0.037f, 0.006f, Dark);
            m.Box(0.042f, 0.006f, 0.005f, Brass, 0.001f).At(0.004f, 0, 0.003f);
        }).At(0, 0, HalfDepth + 0.002f);
        m.Box(0.012f, Breadth + 0.008f, 0.006f, Dark, 0.001f).Turn(y: 12).At(0.055f, 0, HalfDepth - 0.004f);
    });

    /// <summary>Open below, so that barrels of any length fit. The gun's grip is behind it and above.</summary>
    public static readonly Model PistolHolster = new("Pistol holster", m =>
    {
        Cup(m, halfWidth: 0.023f, halfDepth: 0.04f, bottom: -0.13f, top: -0.012f, ahead: 0.048f);
        m.Box(0.006f, 0.035f, 0.03f, Dark, 0.001f).At(0.024f, -0.035f, 0.048f);
        m.Ball(0.006f, Brass).At(0.027f, -0.03f, 0.048f);
    });

    /// <summary>A blade of any length goes through it, and the handle stays above.</summary>
    public static readonly Model Sheath = new("Sheath", m =>
    {
        Cup(m, halfWidth: 0.017f, halfDepth: 0.032f, bottom: -0.2f, top: -0.062f, ahead: 0);
        m.Box(0.036f, 0.012f, 0.066f, Dark, 0.002f).At(0, -0.068f, 0);
        m.Ball(0.0045f, Brass).At(0.018f, -0.1f, 0);
        m.Ball(0.0045f, Brass).At(0.018f, -0.16f, 0);
    });

    /// <summary>For whatever has no place of its own.</summary>
    public static readonly Model Hook = new("Belt hook", m =>
    {
        m.Box(0.02f, Breadth + 0.02f, 0.005f, Dark, 0.001f);
        m.Torus(0.014f, 0.0025f, Palette.Steel, 12, 5).Turn(x: 90).At(0, -Breadth / 2 - 0.02f, 0.004f);
    });

    /// <summary>Shallow, so that single rounds show too.</summary>
    public static readonly Model Pouch = new("Ammunition pouch", m =>
    {
        Band(m, Hide, PouchHalfWidth, 0.044f, PouchFloor, 0, 0.003f, sides: 12).Mottle(0.04f);
        Band(m, Dark, PouchHalfWidth + 0.001f, 0.045f, -0.009f, 0.001f, 0.005f, sides: 12);
        m.Disc(PouchHalfWidth, Dark).At(0, PouchFloor + 0.001f, 0);
    });

    /// <summary>Leather all round, closed towards the body by the flap that the belt runs through.</summary>
    private static void Cup(MeshBuilder m, float halfWidth, float halfDepth, float bottom, float top, float ahead)
    {
        m.Group(() => Band(m, Hide, halfWidth, halfDepth, bottom, top, 0.004f, sides: 12)).At(0, 0, ahead).Mottle(0.04f);
        m.Box(0.005f, 0.05f - bottom * 0.6f, 0.034f, Dark, 0.001f).At(-halfWidth, (0.03f + bottom * 0.6f) / 2, ahead);
    }

    private static Piece Band(
        MeshBuilder m, Color color, float halfWidth, float halfDepth, float bottom, float top, float thickness, int sides = Sides)
    {
        Vector3[] Ring(float inset, float y) => RoundShapes.Ring(halfWidth - inset, halfDepth - inset, y, sides);
        return m.Skin(color, Ring(thickness, bottom), Ring(0, bottom), Ring(0, top), Ring(thickness, top), Ring(thickness, bottom));
    }
}
