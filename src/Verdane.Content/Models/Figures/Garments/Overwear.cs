/*
 * Builds the garments for the OnTop slot, which lie over a shirt or jacket. Over wraps a name,
 * colour and build delegate into a garment and adds no bone, so primitives made straight from the
 * MeshBuilder must bind themselves, unlike the body-fitted Torso, Arm and Neck pieces. Vest is the
 * shared shell of the three sleeveless garments, which then lay their details over it at larger
 * lifts.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>What goes over a shirt or jacket.</summary>
public static class Overwear
{
    /// <summary>
    /// Distance from the body. It must stay above the trim in Tops: lapels reach 0.022 + 0.01 =
    /// 0.032, just under this 0.033, and a smaller value would let them poke through.
    /// </summary>
    private const float Layer = 0.033f;

    public static readonly Garment TacticalVest = Over("TacticalVest", Palette.Gunmetal, (m, color) =>
    {
        Vest(m, color, 1.06f);
        // Three pouches of 22 degrees at steps of 29: -40 to -18, -11 to 11 and 18 to 40, with
        // gaps of 7.
        foreach (var angle in (float[])[-40, -11, 18])
            Torso.Patch(m, color.Tone(1.5f), Layer + 0.028f, angle, angle + 22, 1.09f, 1.21f);
        Torso.Patch(m, color.Tone(1.3f), Layer + 0.012f, -34, 34, 1.26f, 1.38f);
    });

    public static readonly Garment SafetyVest = Over("SafetyVest", Palette.Orange, (m, color) =>
    {
        Vest(m, color, 1.02f);
        Torso.Band(m, Palette.Chrome, 1.13f, 1.17f, Layer + 0.006f);
        Torso.Band(m, Palette.Chrome, 1.24f, 1.28f, Layer + 0.006f);
    });

    public static readonly Garment BodyWarmer = Over("BodyWarmer", Palette.Blue, (m, color) =>
    {
        Vest(m, color.Tone(0.8f), 1.02f);
        // Four quilted rows start at 1.03, 1.115, 1.2 and 1.285. Each is 0.07 high, so the darker
        // vest shows through gaps of 0.015 and through the 8 degrees left open in front.
        for (var y = 1.03f; y < 1.33f; y += 0.085f)
            Torso.Patch(m, color, Layer + 0.012f, 4, 356, y, y + 0.07f);
    });

    public static readonly Garment Bandolier = Over("Bandolier", Palette.Leather, (m, color) =>
    {
        Torso.Panel(m, color, Layer,
            (-180, 1.25f, 1.32f), (-90, 1.02f, 1.09f), (0, 1.25f, 1.32f), (50, 1.44f, 1.49f), (130, 1.44f, 1.49f), (180, 1.25f, 1.32f));
        for (var angle = -48; angle <= 24; angle += 12)
        {
            // Keeps the rounds about 0.03 below the strap's midline. That line climbs from 1.055
            // at -90 degrees to 1.285 at 0, about 0.0026 a degree, then to 1.465 at 50, which is
            // 0.0036 a degree; hence the two slopes. Changing the strap's outline means changing
            // these as well.
            var seat = Torso.Point(angle, 1.255f + angle * (angle < 0 ? 0.0026f : 0.0036f), Layer + 0.006f);
            m.Cylinder(0.012f, 0.065f, Palette.Red, 5).Fade(Palette.Brass).Turn(z: 30).At(seat).Bones(Torso.Weigh);
        }
    });

    public static readonly Garment Scarf = Over("Scarf", Palette.Red, (m, color) =>
    {
        m.Torus(0.082f, 0.036f, color, 8, 4).Turn(x: 12).At(0, 1.525f, 0).Bone(HumanRig.Chest);
        Torso.Panel(m, color.Tone(0.88f), Layer + 0.004f, (-36, 1.46f, 1.5f), (0, 1.33f, 1.5f), (36, 1.46f, 1.5f));
    });

    public static readonly Garment Apron = Over("Apron", Palette.Canvas, (m, color) =>
    {
        Torso.Panel(m, color, Layer, (-62, 0.98f, 1.1f), (-32, 0.98f, 1.39f), (32, 0.98f, 1.39f), (62, 0.98f, 1.1f));
        Torso.Patch(m, color.Tone(0.7f), Layer, 22, 32, 1.38f, 1.5f).MirrorX();
        Torso.Shell(m, color.Tone(0.7f), 1.05f, 1.08f, Layer + 0.003f);
        // One half of the hanging cloth, starting at X = 0 for the mirror. It is a single sheet,
        // so it needs both sides drawn, and it takes the skirt weights to move with the legs.
        m.Face(color, new(0, 0.99f, 0.142f), new(0, 0.6f, 0.17f), new(0.17f, 0.62f, 0.13f), new(0.16f, 0.99f, 0.1f))
            .TwoSided().MirrorX().Shade(0.15f).Bones(OnSkirt);
    });

    public static readonly Garment ShoulderPlates = Over("ShoulderPlates", Palette.Steel, (m, color) =>
    {
        Arm.Shell(m, color, 1.36f, ShoulderTop, 0.036f, flare: 0.008f).BothSides();
        Arm.Patch(m, color.Tone(0.75f), 0.036f, 20, 160, 1.3f, 1.39f).BothSides();
        Torso.Shell(m, Palette.Leather, 1.33f, 1.37f, Layer);
    });

    public static readonly Garment Cape = Over("Cape", Palette.Purple, (m, color) =>
    {
        Torso.Patch(m, color, Layer + 0.004f, 24, 336, 1.42f, Collar);
        Torso.Panel(m, color.Tone(0.85f), Layer + 0.004f,
            (112, 1.05f, 1.43f), (135, 0.93f, 1.43f), (158, 1.02f, 1.43f), (180, 0.92f, 1.43f)).MirrorX();
        Neck.Patch(m, Palette.Blood, 0.075f, 75, 285, 1.5f, 1.6f);
    }) with { IsHalloween = true };

    private static Garment Over(string name, Color color, Action<MeshBuilder, Color> build) => new(name, GarmentSlot.OnTop, color, build);

    private static void Vest(MeshBuilder m, Color color, float hem) => m.Group(() =>
    {
        // Half an outline from front to back. The top edge falls to 1.34 between 75 and 105
        // degrees for the armhole, and the narrow patch below bridges it over the shoulder.
        Torso.Panel(m, color, Layer,
            (0, hem, 1.39f), (24, hem, 1.44f), (32, hem, 1.495f), (55, hem, 1.495f), (75, hem, 1.34f), (105, hem, 1.34f),
            (125, hem, 1.495f), (180, hem, 1.49f)).Shade(0.15f);
        Torso.Patch(m, color, Layer, 55, 125, 1.476f, 1.495f);
    }).MirrorX();
}
