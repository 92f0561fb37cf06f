/*
 * Models the flying animals on one shared six-bone rig, binding parts by bone number. Bird turns
 * colours and a scale into a figure, while the bat has a callback of its own; both borrow
 * Lengthwise for the body and end with Wings. The rig must stay above the figures, because static
 * fields are set in the order they are written.
 */
namespace Verdane.Content.Models;

/// <summary>What flies. Each is centred on its origin; a perched bird's feet are 0.1 m below, times its scale.</summary>
public static class Wildlife
{
    /// <summary>
    /// Each bone has a name, its parent's number and its joint. Its place in the list is the number
    /// used in the Bone calls: 0 body, 1 head, 2 and 3 the left wing, 4 and 5 the right. Reordering
    /// the list would bind parts to the wrong bones.
    /// </summary>
    internal static readonly FigureRig FlierRig = new(
    [
        new("Body", -1, Vector3.Zero),
        new("Head", 0, new(0, 0.02f, 0.09f)),
        new("LeftWing", 0, new(-0.04f, 0.025f, 0.05f)),
        new("LeftWingTip", 2, new(-0.2f, 0.025f, 0.05f)),
        new("RightWing", 0, new(0.04f, 0.025f, 0.05f)),
        new("RightWingTip", 4, new(0.2f, 0.025f, 0.05f)),
    ], []);

    public static readonly Figure Crow = Bird("Crow", Color.Hex(0x2D3040), Color.Hex(0x23242F), Palette.Black, Palette.Iron, 1);
    public static readonly Figure Finch = Bird("Finch", Color.Hex(0xB5824A), Color.Hex(0x6B543D), Color.Hex(0x40342B), Palette.Iron, 0.75f);

    public static readonly Figure Bat = new("Bat", FlierRig, m =>
    {
        var fur = Color.Hex(0x40343F);
        BeastModeller.Lengthwise(m, fur, (-0.1f, 0, 0.01f, 0.01f), (0, 0, 0.045f, 0.04f), (0.08f, 0.01f, 0.035f, 0.035f)).Bone(0);
        m.Group(() =>
        {
            m.Blob(0.04f, fur, 0).At(0, 0.02f, 0.11f);
            m.Limb(new(0.02f, 0.04f, 0.11f), new(0.04f, 0.11f, 0.12f), 0.018f, 0.001f, fur, 4).MirrorX();
            m.Blob(0.008f, Palette.Ember, 0).Glow().At(0.016f, 0.03f, 0.142f).MirrorX();
        }).Bone(1);
        // The inner and outer panels share the edge at X 0.2, exactly where the wing tip's joint
        // is, so the wing folds there without a gap.
        Wings(m, fur.Tone(1.35f), fur, [(0.03f, 0.07f), (0.2f, 0.12f), (0.2f, -0.07f), (0.12f, -0.03f), (0.03f, -0.09f)],
            [(0.2f, 0.12f), (0.42f, 0.04f), (0.34f, 0.02f), (0.32f, -0.06f), (0.26f, -0.02f), (0.2f, -0.07f)]);
    }) { Scale = 0.8f };

    private static Figure Bird(string name, Color body, Color wing, Color tip, Color beak, float scale) => new(name, FlierRig, m =>
    {
        BeastModeller.Lengthwise(m, body,
            (-0.13f, 0.01f, 0.022f, 0.014f), (-0.05f, 0, 0.066f, 0.058f), (0.04f, 0, 0.076f, 0.072f), (0.11f, 0.025f, 0.036f, 0.038f));
        m.Prism([(-0.025f, -0.1f), (0.025f, -0.1f), (0.065f, -0.2f), (0, -0.215f), (-0.065f, -0.2f)], 0.008f, wing).At(0, 0.008f, 0);
        m.Limb(new(0.02f, -0.04f, 0), new(0.022f, -0.1f, -0.02f), 0.006f, 0.005f, beak, 3).MirrorX();
        // Binds everything built so far to the body. It has to run before the head and wings are
        // made, or it would take them off their own bones.
        m.All.Mottle().Bone(0);
        m.Group(() =>
        {
            m.Ball(0.05f, body, 7).At(0, 0.05f, 0.125f);
            m.Limb(new(0, 0.046f, 0.16f), new(0, 0.036f, 0.215f), 0.016f, 0.001f, beak, 4);
            m.Blob(0.008f, Palette.Black, 0).At(0.036f, 0.062f, 0.146f).MirrorX();
        }).Bone(1);
        Wings(m, wing, tip, [(0.03f, 0.07f), (0.2f, 0.1f), (0.2f, -0.04f), (0.03f, -0.06f)],
            [(0.2f, 0.1f), (0.34f, 0.06f), (0.44f, -0.03f), (0.35f, -0.015f), (0.35f, -0.05f), (0.28f, -0.03f), (0.26f, -0.055f),
            (0.2f, -0.04f)]);
    }) { Scale = scale };

    private static void Wings(MeshBuilder m, Color color, Color tip, (float X, float Z)[] inner, (float X, float Z)[] outer)
    {
        foreach (var side in (int[])[-1, 1])
        {
            var bone = side < 0 ? 2 : 4;
            m.Prism(inner, 0.008f, color).Scale(side, 1, 1).At(0, 0.021f, 0).Bone(bone);
            // The tip is painted while X is still positive. After the mirroring, a left wing has
            // negative X and would never pass the 0.33 test.
            m.Prism(outer, 0.008f, color).Paint((point, _) => point.X > 0.33f ? tip : color).Scale(side, 1, 1).At(0, 0.021f, 0)
                .Bone(bone + 1);
        }
    }
}
