using static Verdane.Content.Models.Palette;

namespace Verdane.Development;

internal static class TestModels
{
    public static readonly Model Board = new("Test ground board", m =>
    {
        m.Block(0.12f, 2.3f, 0.12f, Wood, 0.02f).Shade().At(1.2f, -0.2f, 0).Solid().MirrorX();
        m.Box(2.8f, 0.9f, 0.07f, Navy, 0.02f).At(0, 1.6f, 0.06f);
        m.Text("TEST GROUND", 0.28f, Cream).At(0, 1.72f, 0.1f);
        m.Text("F1 OPENS THE TOOLS", 0.15f, Orange).At(0, 1.36f, 0.1f);
    });

    /// <summary>White, so that a tint shows as it is.</summary>
    public static readonly Model Sphere = new("Recorder sphere", m => m.Ball(0.16f, White));

    /// <summary>The player's end points away from the camera, which looks back along it.</summary>
    public static readonly Model SelfieStick = new("Selfie stick", m =>
    {
        m.Beam(new(0, -0.12f, -0.02f), new(0, -0.35f, 0.75f), 0.02f, 0.02f, Iron);
        m.Box(0.08f, 0.16f, 0.012f, Black, 0.005f).At(0, -0.04f, -0.03f);
    });
}
