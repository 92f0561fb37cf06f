/*
 * Composes small garden scenes, partly from models of other classes such as Furniture and Plants,
 * and partly from shapes of its own. A scene places its groups in the coordinates of the lawn,
 * with y = 0 as the ground. Parts that belong together are built round the origin and moved as
 * one, so their offsets are relative to the group. Beans is the shared helper for the climbing
 * plants in the vegetable beds.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What a household did with its front lawn, five metres by two and a half, which is seen from +Z.</summary>
public static class Gardens
{
    /// <summary>A lunch that nobody cleared away.</summary>
    public static readonly Model Lunch = new("Garden lunch", m =>
    {
        // Flattened to 0.95, the table top comes down from 0.78 to 0.741, which is why the plates
        // further down lie at 0.74.
        m.Add(Furniture.Table).Scale(0.8f, 0.95f, 1).At(-0.6f, 0, 0);
        m.Cylinder(0.03f, 2.3f, WoodLight, 5).At(-0.6f, 0, 0);
        for (var i = 0; i < 8; i++)
        {
            // Neighbouring panels share a corner. The last one asks for corner 8, a full turn of
            // 360 degrees, and so closes on corner 0.
            var (left, right) = (Rim(i), Rim(i + 1));
            // A panel is a single triangle without thickness, so it needs both sides to be seen
            // from under the parasol as well.
            m.Triangle(new(0, 2.4f, 0), left, right, i % 2 == 0 ? Teal : Cream).TwoSided().At(-0.6f, 0, 0);
        }

        m.Add(Furniture.Chair).Turn(y: 100).At(-1.9f, 0, 0.1f);
        m.Add(Furniture.Chair).Turn(x: -90, y: 215).At(0.7f, 0.23f, 0.5f);
        m.Cylinder(0.1f, 0.015f, White, 9).At(-0.9f, 0.74f, 0.2f).Repeat(2, x: 0.5f, z: -0.35f);
        m.Lathe([(0.12f, 0.7f), (0.32f, 0.85f), (0.32f, 0.95f), (0.28f, 0.95f), (0.2f, 0.86f)], Red, 10).At(1.9f, 0, -0.3f);
        // The legs start inside the bowl and spread to the ground. Around runs before At, while
        // the axis of the grill is still the origin.
        m.Limb(new(0, 0.8f, 0), new(0.3f, 0, 0), 0.02f, 0.02f, Iron, 4).Around(3).At(1.9f, 0, -0.3f);

        static Vector3 Rim(int corner) => Quaternion.FromYaw(corner * 45) * new Vector3(0, 1.95f, 1.35f);
    }, Finishes.Structure);

    /// <summary>Beans, cabbages and a spade, planted in the last spring.</summary>
    public static readonly Model Vegetables = new("Vegetable beds", m =>
    {
        for (var bed = -1; bed <= 1; bed++)
        {
            // Beds stand at x = -1.75, 0 and 1.75. With their boards they are 1.5 wide, so
            // together they take up exactly the five metres.
            m.Group(() =>
            {
                // The block is wood, and only its upward face is painted as soil.
                m.Block(1.4f, 0.22f, 2.1f, Wood).PaintFaces(Mud, (_, normal) => normal.Y > 0.5f).Shade();
                m.Block(1.5f, 0.25f, 0.06f, WoodLight).At(0, 0, 1.05f).MirrorZ();
                m.Block(0.06f, 0.25f, 2.1f, WoodLight).At(0.72f, 0, 0).MirrorX();
                for (var i = 0; i < 6; i++)
                {
                    // Two columns by three rows: i % 2 picks x = -0.31 or 0.31, and the
                    // whole-number i / 2 picks z = -0.65, 0 or 0.65. The height of 0.2 roots the
                    // plants just below the soil at 0.22.
                    var place = new Vector3(i % 2 * 0.62f - 0.31f, 0.2f, i / 2 * 0.65f - 0.65f);
                    // Cabbages grow in the outer beds and beans in the middle one.
                    if (bed != 0)
                        m.Add(Plants.Cabbage).Scale(m.Range(0.6f, 0.85f)).Turn(y: m.Spread(180)).At(place);
                    else
                        Beans(m).At(place);
                }
            }).At(bed * 1.75f, 0, 0);
        }

        m.Limb(new(2.75f, 0, 0.4f), new(2.65f, 1.15f, 0.5f), 0.022f, 0.022f, WoodLight, 4);
        m.Box(0.2f, 0.28f, 0.03f, Steel).At(2.75f, 0.1f, 0.4f);
    });

    /// <summary>A swing with one seat left, a sandpit and a ball.</summary>
    public static readonly Model Playground = new("Garden swings", m =>
    {
        // One leg becomes four. MirrorZ makes a pair that meets at the top, and the move to 1.2
        // has to come before MirrorX so that the second pair lands at the far end. The last move
        // centres the frame on x = -1, under the beam.
        m.Limb(new(0, 1.95f, 0), new(0.25f, 0, 0.85f), 0.04f, 0.04f, Red, 5).MirrorZ().At(1.2f, 0, 0).MirrorX().At(-1, 0, 0);
        m.Limb(new(-2.25f, 1.95f, 0), new(0.25f, 1.95f, 0), 0.045f, 0.045f, Red, 5);
        m.Block(0.5f, 0.04f, 0.2f, Yellow).At(-1.5f, 0.5f, 0.12f);
        m.Limb(new(0.22f, 0.52f, 0.12f), new(0.22f, 1.95f, 0), 0.012f, 0.012f, Steel, 3).MirrorX().At(-1.5f, 0, 0);
        // The broken swing: one chain still hangs down to 0.4, the other ends at 1.3, and the seat
        // lies below on the ground.
        m.Limb(new(-0.2f, 1.95f, 0), new(-0.2f, 0.4f, 0), 0.012f, 0.012f, Steel, 3);
        m.Limb(new(-0.65f, 1.95f, 0), new(-0.65f, 1.3f, 0.05f), 0.012f, 0.012f, Steel, 3);
        m.Block(0.5f, 0.04f, 0.2f, Yellow).Turn(y: 50, z: 8).At(-0.3f, 0.03f, 0.6f);
        m.Pipe(0.85f, 0.72f, 0.18f, Blue, 6).At(1.7f, 0, 0);
        // Given six sides like the frame, and slightly wider than its inside, so that the sand
        // reaches the boards all round.
        m.Disc(0.74f, Sand, 6).At(1.7f, 0.12f, 0);
        m.Cone(0.22f, 0.2f, Sand.Tone(1.06f), 7).At(1.9f, 0.12f, -0.15f);
        m.Cone(0.12f, 0.2f, Red, 7, 0.15f).At(1.4f, 0.12f, 0.3f);
        m.Ball(0.17f, Orange, 8).At(0.75f, 0.17f, 0.8f);
    });

    /// <summary>The graves of those who stayed behind with the house.</summary>
    public static readonly Model Graves = new("Garden graves", m =>
    {
        // Each entry is a place along x and a size. The size scales the whole grave, so the third,
        // at 0.6, is a small one with a small cross.
        foreach (var (x, size) in ((float, float)[])[(-1.5f, 1), (-0.2f, 1), (0.9f, 0.6f)])
        {
            m.Group(() =>
            {
                m.Blob(0.5f, Mud.Mix(Dirt, 0.4f), 0.1f, 1).Scale(1, 0.4f, 1.9f).Mottle(0.1f);
                m.Block(0.09f, 0.95f, 0.06f, WoodLight).Turn(z: m.Spread(7)).At(0, 0, -1.05f);
                m.Block(0.55f, 0.09f, 0.05f, Wood).Turn(z: m.Spread(9)).At(0, 0.62f, -1.01f);
                m.Add(m.Pick(Plants.Flowers)).Scale(0.55f).At(0, 0.12f, -0.4f);
            }).Scale(size).Turn(y: m.Spread(5)).At(x, 0, 0.1f);
        }

        m.Limb(new(1.9f, 0.05f, 0.2f), new(2.05f, 1.2f, 0.1f), 0.022f, 0.022f, WoodLight, 4);
        m.Box(0.22f, 0.3f, 0.03f, Steel).At(1.89f, 0.1f, 0.2f);
        // Shares x = 0.9 with the small grave and leans back in front of its cross. Move the two
        // together.
        m.Add(QuestItemModels.TeddyBear).Scale(1.3f).Turn(x: -10).At(0.9f, 0.1f, -0.25f);
    });

    /// <summary>A kennel whose dog has torn its chain.</summary>
    public static readonly Model Kennel = new("Kennel", m =>
    {
        m.Block(1, 0.75f, 1.2f, Wood.Tone(1.1f)).Mottle().Shade().Solid();
        m.Extrude([(-0.5f, 0.75f), (0, 1.2f), (0.5f, 0.75f)], 1.18f, Wood);
        // The gable rises 0.45 over 0.5, a slope of about 42 degrees, and the boards are turned to
        // match.
        m.Box(0.82f, 0.05f, 1.4f, RoofTile).Turn(z: -42).At(0.3f, 1, 0).MirrorX();
        m.Extrude([(-0.24f, 0.02f), (-0.24f, 0.42f), (0, 0.62f), (0.24f, 0.42f), (0.24f, 0.02f)], 0.02f, Black).At(0, 0, 0.61f);
        m.Text("REX", 0.16f, Cream).At(0, 0.82f, 0.6f);
        // Turns and moves the kennel as built so far. The bowl, chain, bone and worn ground come
        // later, so their positions are those of the lawn.
        m.All.Turn(y: 15).At(-1.4f, 0, -0.4f);
        m.Pipe(0.16f, 0.12f, 0.08f, Red, 9).At(-0.3f, 0, 0.35f);
        m.Tube([(new(-0.9f, 0.04f, 0.3f), 0.02f), (new(-0.3f, 0.03f, 0.9f), 0.02f), (new(0.6f, 0.03f, 0.7f), 0.02f), (new(1.2f, 0.03f, 1), 0.02f)],
            Steel, 3);
        m.Add(GraveyardProps.Bones).Scale(0.7f).At(1.2f, 0, -0.1f);
        // Jitter roughens the outline but may also move points up or down, so the warp afterwards
        // sets them all to 0.02, just above the grass.
        m.Disc(0.8f, Mud.Mix(Dirt, 0.5f), 11).Scale(1.6f, 1, 1).Jitter(0.08f).Warp(static point => point with { Y = 0.02f }).At(-0.3f, 0, 0.5f);
    });

    private static Piece Beans(MeshBuilder m) => m.Group(() =>
    {
        // Three canes start 0.16 from the middle and meet at a height of 1.3.
        m.Limb(new(0.16f, 0, 0), new(0, 1.3f, 0), 0.015f, 0.012f, WoodLight, 3).Around(3);
        for (var i = 0; i < 9; i++)
            m.Disc(0.09f, Leaf.Tone(m.Range(0.85f, 1.15f)), 5).Turn(x: m.Range(20, 70)).At(0, 0.15f + i * 0.12f, 0.17f - i * 0.014f).Turn(y: i * 137);
    });
}
