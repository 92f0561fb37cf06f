/*
 * Builds seasonal props as static Model fields, by the same delegates over a MeshBuilder as other
 * props. JackOLantern adds the finished Pumpkin and puts a face on it, so Pumpkin has to be
 * declared first and its size governs where the face goes.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Decorations for the last days of October.</summary>
public static class HalloweenProps
{
    public static readonly Model Pumpkin = new("Pumpkin", m =>
    {
        m.Ball(0.2f, Orange, 6).Scale(0.8f, 1.15f, 1).At(0, 0.22f, 0.13f).Around(7).Shade(0.3f);
        // The stem starts at 0.38, just inside the ribs, which meet at about 0.39 in the middle.
        m.Limb(new(0, 0.38f, 0), new(0.04f, 0.55f, 0), 0.045f, 0.025f, Moss, 5);
    });

    /// <summary>Head-sized, so it can also be worn.</summary>
    public static readonly Model JackOLantern = new("Jack-o'-lantern", m =>
    {
        m.Add(Pumpkin);
        m.Group(() =>
        {
            m.Extrude([(0.04f, 0.26f), (0.1f, 0.36f), (0.17f, 0.27f)], 0.1f, Yellow).MirrorX();
            m.Extrude([(-0.17f, 0.2f), (-0.08f, 0.16f), (0, 0.2f), (0.08f, 0.16f), (0.17f, 0.2f), (0.09f, 0.09f),
                (0, 0.12f), (-0.09f, 0.09f)], 0.1f, Yellow);
        }).Glow().At(0, 0, 0.26f);
        // The mark lies in front of the face, beyond the ribs' reach of 0.33, not inside the
        // shell.
        m.Mark(PropMarks.Lamp).At(0, 0.4f, 0.6f);
    });

    public static readonly Model Ghost = new("Sheet ghost", m =>
    {
        m.Cylinder(0.03f, 1.4f, WoodDark, 4);
        m.Lathe([(0.5f, 0.6f), (0.3f, 1.2f), (0.22f, 1.55f), (0.24f, 1.75f), (0.1f, 1.92f)], White, 9).Jitter(0.035f).Glow(0.2f);
        m.Limb(new(0.15f, 1.35f, 0), new(0.65f, 1.55f, 0.15f), 0.17f, 0.04f, White).Glow(0.2f).MirrorX();
        m.Ball(0.05f, Black, 5).Scale(1, 1.4f, 1).At(0.08f, 1.7f, 0.21f).MirrorX();
    });

    public static readonly Model Cauldron = new("Cauldron", m =>
    {
        m.Lathe([(0.3f, 0.1f), (0.55f, 0.4f), (0.45f, 0.72f), (0.52f, 0.8f), (0.42f, 0.8f), (0.42f, 0.7f)], Gunmetal, 10).Solid();
        m.Cone(0.05f, 0.25f, Gunmetal, 4, 0.08f).At(0, 0, 0.33f).Around(3);
        // At 0.43 the brew is slightly wider than the inner wall of 0.42, so its edge is buried
        // and no gap shows.
        m.Disc(0.43f, Toxic).Glow().At(0, 0.73f, 0);
        m.Blob(0.08f, Toxic).Glow().At(0.18f, 0.76f, 0).Around(3);
    });
}
