/*
 * Builds camp furniture, shelters and signs from boxes, cylinders and outlines, and sets finished
 * models such as Lantern or Furniture.Table inside larger ones with Add. Heights are fixed numbers
 * that fit the part beneath, so changing one part's size means moving what rests on it. The
 * festoon and the washing line share Line for posts and cord, and Sagging for the curve, which
 * keeps what hangs there in step with the cord. Tents and stalls pick colours, words and wares by
 * variant, so those lists must be as long as the variant count.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What survivors have put up to live by.</summary>
public static class CampProps
{
    public static readonly Model Lantern = new("Lantern", m =>
    {
        m.Cylinder(0.1f, 0.05f, Gunmetal, 6);
        m.Cone(0.075f, 0.2f, Lamplight, 6, 0.095f).Glow().At(0, 0.05f, 0);
        m.Cone(0.12f, 0.1f, Gunmetal, 6, 0.02f).At(0, 0.25f, 0);
        m.Torus(0.05f, 0.009f, Gunmetal, 6, 4).Turn(x: 90).At(0, 0.385f, 0);
        m.Mark(PropMarks.Lamp).At(0, 0.3f, 0.3f);
    });

    /// <summary>Unlit: flames go at its flame mark.</summary>
    public static readonly Model Campfire = new("Campfire", m =>
    {
        m.Disc(0.62f, Black.Mix(Mud, 0.4f)).At(0, 0.04f, 0);
        for (var i = 0; i < 10; i++)
            m.Blob(m.Range(0.15f, 0.2f), Rock.Tone(m.Range(0.8f, 1.1f))).Shade().At(0, 0.07f, 0.66f).Turn(y: i * 36);
        m.Limb(new(0, 0.04f, 0.45f), new(0.04f, 0.48f, 0.04f), 0.075f, 0.055f, Wood).Fade(Black).Around(5);
        m.Mark(PropMarks.Flame).At(0, 0.15f, 0);
    });

    public static readonly Model Embers = new("Embers", m => m.Blob(0.1f, Ember).Mottle(0.3f).Glow().At(0.17f, 0.07f, 0).Around(6));

    /// <summary>A piece of the camp to stand on, for a portrait.</summary>
    public static readonly Model Footing = new("Footing", m =>
    {
        // Sunk by its own height, so the top lies at 0 and a figure can stand at the origin.
        m.Cylinder(0.62f, 0.08f, Mud.Mix(GrassDry, 0.35f), 14, bevel: 0.03f).Mottle(0.06f).At(0, -0.08f, 0);
        for (var i = 0; i < 5; i++)
            m.Blob(m.Range(0.04f, 0.08f), Rock.Tone(m.Range(0.8f, 1.1f))).At(0, 0.01f, m.Range(0.42f, 0.56f)).Turn(y: i * 71 + 20);
        for (var i = 0; i < 7; i++)
            m.Add(Plants.Tufts[i % 2]).Scale(0.32f).At(0, 0, m.Range(0.42f, 0.55f)).Turn(y: i * 52);
    });

    public static readonly Model LogSeat = new("Log seat", m =>
    {
        // Log gives a piece along Z, and the turn brings it along X under the plank. The plank's
        // top, 0.41 + 0.03, is the height of the seat mark.
        Trees.Log(m, 0.24f, 2).Turn(y: 90).At(0, 0.2f, 0).Solid();
        m.Block(1.9f, 0.03f, 0.26f, WoodLight).At(0, 0.41f, 0);
        m.Mark(PropMarks.Seat).At(0, 0.44f, 0);
    });

    public static readonly Model[] Tents = Model.Variants("Tent", 4, (m, variant) =>
    {
        var cloth = new[] { Orange.Mix(Canvas, 0.25f), Olive.Tone(1.2f), Teal.Mix(Canvas, 0.2f), Canvas }[variant];
        // Sag draws the shoulders in and lowers the ridge but leaves the feet alone: at 0.1 the
        // shoulder stands at 1.15 and the ridge at 1.85. Corners keep the same order in each
        // section, so that the loft joins like to like.
        Vector3[] Section(float z, float sag) =>
            [new(-1.5f, 0, z), new(1.5f, 0, z), new(1.25f - sag, 0.6f, z), new(0, 1.95f - sag, z), new(-1.25f + sag, 0.6f, z)];
        m.Loft(cloth, Section(-1.6f, 0), Section(-0.55f, 0.1f), Section(0.55f, 0.1f), Section(1.6f, 0)).Shade(0.22f).Mottle(0.025f);
        m.Barrier(2.6f, 1.8f, 3.2f);
        // The dark opening stands 0.01 in front of the cloth's end at 1.6, and the flaps' inner
        // edges 0.01 in front of that, so they do not flicker.
        m.Triangle(new(0.6f, 0, 1.61f), new(0, 1.65f, 1.61f), new(-0.6f, 0, 1.61f), Black.Mix(cloth, 0.12f));
        m.Triangle(new(0.6f, 0, 1.62f), new(1, 0.35f, 1.85f), new(0, 1.65f, 1.62f), cloth.Tone(1.15f)).TwoSided().MirrorX();
        m.Cylinder(0.035f, 2.15f, WoodLight, 5).At(0, 0, 1.66f).MirrorZ();
        m.Limb(new(0, 2, -1.7f), new(0, 2, 1.7f), 0.03f, 0.03f, WoodLight, 4);
        m.Limb(new(1.25f, 0.6f, 1.6f), new(2, 0, 2.1f), 0.012f, 0.012f, Rope, 3).MirrorX().MirrorZ();
        m.Tile(0.5f, 0.45f, cloth.Tone(0.7f)).Turn(z: -47).At(0.62f, 1.28f, -0.7f);
        m.Block(1, 0.04f, 0.7f, Leather).At(0, 0, 2.05f);
    }, Finishes.Structure);

    public static readonly Model[] Stalls = Model.Variants("Stall", 3, (m, variant) =>
    {
        var stripe = new[] { Red, Olive, Blue }[variant];
        m.Block(3, 0.9f, 0.7f, Wood).Shade().At(0, 0, 0.6f).Solid();
        m.Block(3.2f, 0.07f, 0.95f, WoodLight, 0.02f).At(0, 0.9f, 0.6f);
        m.Text(new[] { "TRADE", "GUNS", "GEAR" }[variant], 0.42f, Cream).At(0, 0.48f, 0.96f);
        m.Block(0.1f, 2.7f, 0.1f, WoodDark).At(1.5f, 0, -1.5f).Repeat(2, z: 1.7f).MirrorX();
        for (var i = 0; i < 8; i++)
        {
            m.Profile([(-1.7f, 2.6f), (-0.7f, 3), (0.3f, 2.7f), (0.32f, 2.45f), (0.28f, 2.66f), (-0.7f, 2.95f)],
                0.42f, i % 2 == 0 ? stripe : Cream)
                .At((i - 3.5f) * 0.42f, 0, 0);
        }

        // The counter's top is at 0.9 + 0.07 = 0.97. The wares must follow the same order as the
        // stripes and signs.
        m.Group(() => StallWares.All[variant](m)).At(0, 0.97f, 0.65f);
        m.Add(Goods.Crate).Scale(0.8f).At(2.1f, 0, 0.4f);
        m.Add(Goods.Sack).At(-1.95f, 0, 0.8f);
        m.Add(Lantern).At(1.4f, 2, 0.4f);
        m.All.ShadeCorners(0.5f, 0.25f);
    }, Finishes.Structure);

    public static readonly Model Workbench = new("Workbench", m =>
    {
        // The table's top is at 0.78 unscaled, as RadioTable has it, so 1.15 raises it to 0.9,
        // where the vice, papers and toolbox rest.
        m.Add(Furniture.Table).Scale(1.4f, 1.15f, 1);
        m.Block(2.1f, 1, 0.05f, WoodDark).At(0, 0.9f, -0.45f);
        for (var i = 0; i < 5; i++)
        {
            m.Block(0.04f, m.Range(0.35f, 0.5f), 0.03f, m.Pick(Red, WoodLight, Yellow)).At(i * 0.38f - 0.76f, 1.2f, -0.41f);
            m.Block(m.Range(0.08f, 0.24f), 0.1f, 0.05f, Steel, 0.015f).At(i * 0.38f - 0.76f, 1.58f, -0.41f);
        }

        m.Block(0.2f, 0.2f, 0.1f, Blue, 0.03f).At(0.8f, 0.9f, 0.2f).Repeat(2, z: 0.16f);
        m.Block(0.6f, 0.01f, 0.42f, Denim.Tone(1.3f)).Turn(y: 12).At(0, 0.91f, 0.05f);
        m.Add(Chests.Toolbox.Shut).Scale(0.6f).At(-0.75f, 0.9f, 0);
    });

    public static readonly Model LanternPost = new("Lantern post", m =>
    {
        m.Block(0.14f, 2.8f, 0.14f, Wood, 0.02f).Shade().Solid();
        m.Beam(new(0, 2.65f, -0.1f), new(0, 2.65f, 0.75f), 0.08f, 0.08f, Wood);
        m.Beam(new(0, 2.15f, 0), new(0, 2.62f, 0.45f), 0.06f, 0.06f, WoodDark);
        // At 1.3 times its size the lantern's ring is centred 0.5 above its base, so a base at
        // 2.17 hangs it round the arm at 2.65.
        m.Add(Lantern).Scale(1.3f).At(0, 2.17f, 0.68f);
    });

    public static readonly Model FestoonLights = new("Festoon lights", m =>
    {
        Line(m, 8, 3.1f);
        // Bulbs follow the cord's curve 0.08 lower, which is their own radius, so they touch it
        // from beneath.
        for (var i = -4; i <= 4; i++)
            m.Blob(0.08f, m.Pick(Lamplight, Fire, Lamplight, Electric), 0).Glow().At(Sagging(i * 0.8f, 8, 3.02f));
        m.Mark(PropMarks.Lamp).At(0, 2.6f, 0);
    });

    public static readonly Model WashingLine = new("Washing line", m =>
    {
        Line(m, 4.5f, 2.1f);
        for (var i = -2; i <= 2; i++)
        {
            // The neckline lies at height 0, so the swing about X turns the garment on its top
            // edge, which stays on the line.
            m.Extrude([(-0.34f, -0.12f), (-0.2f, 0), (0.2f, 0), (0.34f, -0.12f), (0.2f, -0.25f), (0.2f, -0.7f),
                (-0.2f, -0.7f), (-0.2f, -0.25f)], 0.02f, m.Pick(White, Red, Denim, Yellow, Pink))
                .Turn(x: -m.Range(8, 25)).At(Sagging(i * 0.78f, 4.5f, 2.1f));
        }
    }, Finishes.Structure);

    public static readonly Model Watchtower = new("Watchtower", m =>
    {
        m.Group(() =>
        {
            m.Limb(new(1.4f, -0.3f, 1.4f), new(1.05f, 6.2f, 1.05f), 0.13f, 0.09f, Bark);
            m.Beam(new(1.35f, 0.4f, 1.35f), new(-1.2f, 3.6f, 1.2f), 0.06f, 0.13f, Wood).MirrorX();
            m.Block(2.6f, 0.22f, 0.06f, Wood).At(0, 4.1f, 1.25f).Repeat(3, y: 0.3f).Mottle();

            // Boarded up, as nobody gets in there.
            m.Block(2.72f, 0.25f, 0.05f, WoodDark).At(0, 0.02f, 1.35f).Repeat(8, y: 0.27f).Mottle(0.12f);
        }).Around(4);
        m.Barrier(3, 4, 3);
        m.Block(2.9f, 0.14f, 2.9f, WoodLight).At(0, 3.85f, 0);
        m.Cone(2.4f, 1, Rust, 4).Mottle(0.1f).At(0, 6.1f, 0);
        m.Add(Fences.Ladder).At(0.5f, 0, 1.52f);
        // Stands on the top rail, which ends at 4.1 + 2 * 0.3 + 0.22 = 4.92.
        m.Add(Lantern).At(-0.8f, 4.93f, 1.25f);
    }, Finishes.Structure);

    public static readonly Model RadioTable = new("Radio table", m =>
    {
        m.Add(Furniture.Table);
        m.Add(Machines.Radio).At(0.3f, 0.78f, -0.1f);
        m.Block(0.55f, 0.01f, 0.42f, Cream).Turn(y: -10).At(-0.35f, 0.78f, 0.1f);
        m.Add(Lantern).At(-0.6f, 0.78f, -0.3f);
    });

    /// <summary>
    /// Two rows of four fill the board. A ninth would start a third row at 2.13, above the board's
    /// top at 2. Declared before NoticeBoard, as static fields are set in order from top to bottom.
    /// </summary>
    private static readonly string[] Notices = ["MISSING", "NO LIGHTS", "FISH", "WATCH", "CLEAN WATER", "WANTED", "MARKET", "RADIO"];

    public static readonly Model NoticeBoard = new("Notice board", m =>
    {
        m.Block(0.12f, 2.2f, 0.12f, WoodDark).At(0.95f, 0, 0).MirrorX().Solid();
        m.Block(1.9f, 1.1f, 0.06f, Wood).At(0, 0.9f, 0);
        m.Box(2.3f, 0.05f, 0.5f, Rust).Turn(x: -15).At(0, 2.22f, 0);
        foreach (var (i, heading) in Notices.Index())
            Notice(m, heading).Turn(z: m.Spread(7)).At(i % 4 * 0.43f - 0.645f, 1.21f + i / 4 * 0.46f, 0.036f);
    }, Finishes.Structure);

    public static readonly Model Bedroll = new("Bedroll", m =>
    {
        m.Block(0.8f, 0.07f, 1.95f, Straw.Tone(0.7f), 0.03f);
        for (var i = 0; i < 5; i++)
            m.Block(0.76f + m.Spread(0.03f), 0.12f, 0.27f, Red.Tone(0.8f), 0.05f).Turn(y: m.Spread(2)).At(0, 0.05f, i * 0.255f - 0.18f);
        m.Block(0.7f, 0.07f, 0.24f, Cream.Tone(0.85f), 0.03f).Turn(x: -6, y: 4).At(0.02f, 0.13f, -0.36f);
        m.Block(0.52f, 0.12f, 0.34f, Cream, 0.05f).Turn(y: -6).At(0, 0.06f, -0.72f);
    });

    /// <summary>A sheet of paper with a heading over a drawing or a few written lines.</summary>
    private static Piece Notice(MeshBuilder m, string heading) => m.Group(() =>
    {
        m.Box(0.3f, 0.38f, 0.006f, m.Pick(White, Cream, Yellow.Mix(Cream, 0.5f)));
        m.Box(0.022f, 0.022f, 0.016f, m.Pick(Red, Blue)).At(0, 0.172f, 0.006f);
        // Long headings shrink to fit the sheet: CLEAN WATER, with 11 characters, gets 0.31 / 11 =
        // 0.028, while those of up to five stay at 0.058.
        m.Text(heading, MathF.Min(0.058f, 0.31f / heading.Length), m.Pick(Red, Slate)).At(0, 0.11f, 0.005f);
        var hasDrawing = m.Chance(0.5f);
        if (hasDrawing)
        {
            m.Disc(0.036f, Slate, 8).Turn(x: 90).At(0, 0.03f, 0.004f);
            m.Box(0.1f, 0.045f, 0.001f, Slate).At(0, -0.03f, 0.004f);
        }

        // A drawing takes the place of the first three lines.
        for (var line = hasDrawing ? 3 : 0; line < 6; line++)
            m.Box(m.Range(0.15f, 0.24f), 0.009f, 0.001f, Gunmetal).At(0, 0.055f - line * 0.036f, 0.004f);
    });

    /// <summary>
    /// A parabola that meets the posts at the given height and hangs a sixteenth of the span lower
    /// in the middle: 0.5 for a span of 8. Past half the span it would rise above the posts.
    /// </summary>
    private static Vector3 Sagging(float x, float span, float height) => new(x, height - (0.25f - x * x / (span * span)) * span * 0.25f, 0);

    private static void Line(MeshBuilder m, float span, float height)
    {
        m.Cylinder(0.06f, height + 0.1f, Wood, 5).At(span / 2, 0, 0).Solid().MirrorX();
        // Range takes a start and a count, so i runs from -3 to 3 and the cord ends exactly at the
        // posts.
        m.Tube([.. Enumerable.Range(-3, 7).Select(i => (Sagging(i * span / 6, span, height), 0.014f))], Gunmetal, 3);
    }
}
