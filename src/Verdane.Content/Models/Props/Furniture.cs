/*
 * Builds household and shop furniture from blocks, mostly standing on y = 0 and centred on the
 * origin. Larger scenes reuse smaller models, as the dining set does with the table and chair.
 * Shelves and rugs come as arrays whose builder gets the number of the variant, and Ware makes the
 * single goods for the shelves. Calls on m.All reach the pieces made so far, so their place among
 * the other lines decides what they affect.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What stands in houses. Fronts face +Z.</summary>
public static class Furniture
{
    public static readonly Model Table = new("Table", m =>
    {
        // Planks 0.29 deep are laid every 0.3, which leaves gaps of a centimetre between them.
        m.Block(1.6f, 0.06f, 0.29f, WoodLight, 0.012f).At(0, 0.72f, -0.3f).Repeat(3, z: 0.3f);
        m.Block(0.08f, 0.72f, 0.08f, Wood).Shade().At(0.68f, 0, 0.34f).MirrorX().MirrorZ();
        m.All.Solid();
    });

    public static readonly Model Chair = new("Chair", m =>
    {
        m.Block(0.46f, 0.05f, 0.46f, WoodLight, 0.012f).At(0, 0.42f, 0);
        m.Block(0.05f, 0.42f, 0.05f, Wood).At(0.19f, 0, 0.19f).MirrorX();
        // The back legs run on past the seat to 0.95 and carry the slats of the back.
        m.Block(0.05f, 0.95f, 0.05f, Wood).At(0.19f, 0, -0.2f).MirrorX();
        m.Block(0.4f, 0.1f, 0.03f, WoodLight).At(0, 0.62f, -0.2f).Repeat(2, y: 0.2f);
        // Level with the top of the seat, 0.42 + 0.05. Move it along with the seat.
        m.Mark(PropMarks.Seat).At(0, 0.47f, 0);
    });

    public static readonly Model DiningSet = new("Dining set", m =>
    {
        m.Add(Table);
        m.Add(Chair).Turn(y: 10).At(0.3f, 0, -0.7f);
        // A chair knocked over. The turn about X lays it on its back, and the lift of 0.22 is
        // about the distance from its centre to the rear of its frame, so it rests on the floor.
        m.Add(Chair).Turn(x: -90, y: 140).At(-0.4f, 0.22f, 0.8f);
        // 0.78 is the top of the table, 0.72 of leg and 0.06 of plank. Around sets the second
        // plate diagonally opposite.
        m.Cone(0.09f, 0.03f, White, 8, 0.14f).At(0.4f, 0.78f, -0.15f).Around(2);
        m.Lathe([(0.05f, 0.78f), (0.05f, 0.95f), (0.018f, 1), (0.018f, 1.08f)], Green, 6);
    });

    public static readonly Model Bed = new("Bed", m =>
    {
        m.Block(1.3f, 0.3f, 2.1f, WoodDark, 0.02f).Solid();
        m.Block(1.3f, 0.95f, 0.08f, Wood, 0.03f).At(0, 0, -1.03f);
        m.Block(1.2f, 0.2f, 1.95f, White, 0.06f).At(0, 0.3f, 0).Solid();
        // Wider than the mattress and starting at the same height, so the blanket hangs over its
        // sides and covers its top by 0.04.
        m.Block(1.28f, 0.24f, 1.3f, Denim, 0.07f).Jitter(0.015f).At(0, 0.3f, 0.35f);
        m.Block(1.3f, 0.05f, 0.24f, White.Tone(0.94f), 0.02f).At(0, 0.51f, -0.2f);
        m.Block(0.7f, 0.12f, 0.38f, Cream, 0.05f).Turn(y: 8).At(0, 0.5f, -0.68f);
    });

    public static readonly Model Sofa = new("Sofa", m =>
    {
        var cloth = Red.Mix(Leather, 0.5f);
        m.Block(2, 0.85f, 0.25f, cloth, 0.07f).At(0, 0, -0.33f);
        m.Block(0.22f, 0.6f, 0.85f, cloth, 0.07f).At(0.92f, 0, 0).MirrorX();
        m.Block(0.8f, 0.44f, 0.7f, cloth.Tone(1.2f), 0.07f).At(0.41f, 0, 0.1f).MirrorX();
        m.All.Shade().Solid();
    });

    /// <summary>With books, with tins and jars, and with cartons.</summary>
    public static readonly Model[] Shelves = Model.Variants("Shelves", 3, (m, wares) =>
    {
        m.Block(1.56f, 1.88f, 0.03f, WoodDark).At(0, 0, -0.2f);
        m.Block(0.05f, 1.9f, 0.44f, Wood).At(0.8f, 0, 0).MirrorX();
        // Four boards, of which the lower three carry goods. Their tops are at 0.14 and then every
        // 0.58, the height at which the goods are placed.
        m.Block(1.56f, 0.04f, 0.4f, Wood).At(0, 0.1f, 0.015f).Repeat(4, y: 0.58f);
        // Called before the goods are made, so it takes in the case alone.
        m.All.Solid();
        for (var shelf = 0; shelf < 3; shelf++)
        {
            // The step is missing from the header because it depends on the width drawn inside.
            // Every width is above zero, which is what ends the loop.
            for (var x = -0.74f; x < 0.62f;)
            {
                var width = wares switch { 0 => m.Range(0.05f, 0.1f), 1 => m.Range(0.1f, 0.13f), _ => m.Range(0.16f, 0.3f) };
                // About one place in five stays empty. The position moves on all the same, so a
                // missing piece leaves a gap of its own width.
                if (m.Chance(0.82f))
                    m.Group(() => Ware(m, wares, width)).At(x + width / 2, 0.14f + shelf * 0.58f, m.Range(0, 0.08f));
                x += width + 0.008f;
            }
        }
    });

    public static readonly Model Kitchen = new("Kitchen", m =>
    {
        m.Block(0.68f, 0.85f, 0.6f, Teal.Mix(White, 0.5f), 0.02f).At(-1.05f, 0, 0).Repeat(3, x: 0.7f);
        m.Block(0.56f, 0.56f, 0.02f, Teal.Mix(White, 0.62f)).At(-1.05f, 0.1f, 0.3f).Repeat(3, x: 0.7f);
        m.Block(0.18f, 0.025f, 0.03f, Steel).At(-1.05f, 0.73f, 0.31f).Repeat(3, x: 0.7f);
        m.Block(2.12f, 0.05f, 0.66f, WoodLight).At(-0.35f, 0.85f, 0);
        // Three points, each with its radius: up from the back of the worktop, then forward and
        // slightly down over the sink.
        m.Tube([(new(0.3f, 0.9f, -0.24f), 0.02f), (new(0.3f, 1.15f, -0.24f), 0.02f), (new(0.3f, 1.12f, -0.06f), 0.015f)], Chrome, 5);
        // Stands at 0.92, on top of the front left ring of the hob, and shares its x and z.
        m.Pipe(0.12f, 0.105f, 0.14f, Red.Tone(0.8f), 9).At(-1.15f, 0.92f, 0.14f);
        m.Block(0.24f, 0.02f, 0.04f, Black).At(-1.38f, 1.02f, 0.14f);
        m.Block(0.5f, 0.01f, 0.4f, Steel).At(0.3f, 0.9f, 0);
        m.Cylinder(0.1f, 0.02f, Black).At(-1.15f, 0.9f, 0.14f).Repeat(2, x: 0.28f).MirrorZ();
        m.Block(0.7f, 1.75f, 0.66f, White, 0.05f).At(1.1f, 0, 0);
        m.Block(0.03f, 0.4f, 0.04f, Steel).At(0.85f, 0.9f, 0.34f);
        m.All.Shade(0.2f).Solid();
    });

    /// <summary>With a till. The customers stand in front, and drawers are behind.</summary>
    public static readonly Model Counter = new("Counter", m =>
    {
        m.Block(2.8f, 0.95f, 0.7f, Red.Tone(0.75f)).Shade().Solid();
        m.Block(2.84f, 0.12f, 0.74f, Gunmetal);
        m.Box(0.62f, 0.6f, 0.03f, Red.Tone(0.9f), 0.014f).At(-1.02f, 0.53f, 0.35f).Repeat(4, x: 0.68f);
        // The drawers use the same spacing as the front panels but sit at -0.35, the side of
        // whoever serves.
        m.Box(0.62f, 0.22f, 0.03f, Red.Tone(0.9f)).At(-1.02f, 0.72f, -0.35f).Repeat(4, x: 0.68f);
        m.Block(3, 0.06f, 0.85f, Cream, 0.02f).At(0, 0.95f, 0);
        m.Block(0.45f, 0.3f, 0.4f, Iron, 0.03f).Taper(0.9f, 0.5f).At(0.9f, 1, 0);
    });

    public static readonly Model Lockers = new("Lockers", m =>
    {
        m.Block(0.48f, 1.85f, 0.5f, Slate.Tone(1.3f), 0.02f).Shade();
        m.Block(0.28f, 0.025f, 0.02f, Black).At(0, 1.5f, 0.25f).Repeat(3, y: 0.07f);
        // One locker is built in the middle, then everything so far is shifted and copied to x =
        // -0.5, 0 and 0.5. Details for a single locker would have to come after this line.
        m.All.At(-0.5f, 0, 0).Repeat(3, x: 0.5f).Solid();
    });

    public static readonly Model[] Rugs = Model.Variants("Rug", 3, (m, variant) =>
    {
        var (border, field, figure) = variant switch
        {
            0 => (Red.Tone(0.65f), Straw.Tone(0.8f), Navy),
            1 => (Teal.Tone(0.55f), Cream.Tone(0.85f), Leather),
            _ => (Moss.Tone(0.8f), Sandstone, Rust),
        };
        // The three layers lie a few millimetres apart, at 0.01, 0.016 and 0.022, because flat
        // tiles at one height would flicker through each other.
        m.Tile(2.6f, 1.8f, border).At(0, 0.01f, 0);
        m.Tile(2.2f, 1.4f, field).At(0, 0.016f, 0);
        // Turned first and stretched afterwards, the square becomes a long diamond of about 1.92
        // by 1.2, which fits the field. Stretching first would give a slanted rectangle.
        m.Tile(0.85f, 0.85f, figure).Turn(y: 45).Scale(1.6f, 1, 1).At(0, 0.022f, 0);
    });

    public static readonly Model Wardrobe = new("Wardrobe", m =>
    {
        m.Block(1.3f, 2, 0.6f, WoodDark, 0.03f).Shade().Solid();
        m.Block(0.56f, 1.7f, 0.03f, Wood, 0.015f).At(0.3f, 0.14f, 0.3f).MirrorX();
        m.Ball(0.035f, Brass, 5).At(0.07f, 1, 0.34f).MirrorX();
        m.Block(0.65f, 0.2f, 0.42f, Leather, 0.04f).Turn(y: 9).At(-0.2f, 2, 0);
    });

    public static readonly Model Stove = new("Stove", m =>
    {
        m.Block(0.95f, 0.75f, 0.65f, Gunmetal, 0.04f).At(0, 0.15f, 0).Shade(0.2f);
        m.Block(0.08f, 0.15f, 0.08f, Gunmetal).At(0.38f, 0, 0.24f).MirrorX().MirrorZ();
        // Takes in the body and legs only; door, embers, flue and kettle are added later.
        m.All.Solid();
        m.Block(0.46f, 0.36f, 0.03f, Iron, 0.01f).At(0, 0.32f, 0.325f);
        // Set slightly further out than the door, whose face is at 0.34, or the embers would be
        // hidden in it.
        m.Block(0.3f, 0.05f, 0.02f, Ember).Glow().At(0, 0.4f, 0.345f).Repeat(2, y: 0.1f);
        m.Cylinder(0.09f, 1.9f, Iron, 7).At(0.2f, 0.9f, -0.15f);
        m.Pipe(0.17f, 0.15f, 0.2f, Teal.Tone(0.8f), 9).At(-0.2f, 0.9f, 0.05f);
    });

    public static readonly Model Stool = new("Bar stool", m =>
    {
        m.Cylinder(0.19f, 0.09f, Red.Tone(0.85f), 10, 0.02f).At(0, 0.66f, 0);
        m.Cylinder(0.035f, 0.66f, Chrome, 6);
        m.Cylinder(0.18f, 0.03f, Chrome, 10);
    });

    public static readonly Model Trolley = new("Trolley", m =>
    {
        // Seven bars from z = -0.4 to 0.38 on each side. The next line closes the two ends with
        // four bars each.
        m.Block(0.02f, 0.42f, 0.02f, Chrome).At(0.27f, 0.42f, -0.4f).Repeat(7, z: 0.13f).MirrorX();
        m.Block(0.02f, 0.42f, 0.02f, Chrome).At(-0.18f, 0.42f, 0.4f).Repeat(4, x: 0.12f).MirrorZ();
        m.Block(0.58f, 0.03f, 0.84f, Steel).At(0, 0.4f, 0);
        m.Block(0.03f, 0.03f, 0.84f, Steel).At(0.28f, 0.84f, 0).MirrorX();
        m.Block(0.6f, 0.04f, 0.05f, Red).At(0, 0.95f, -0.52f);
        m.Beam(new(0.27f, 0.12f, 0.35f), new(0.27f, 0.95f, -0.52f), 0.03f, 0.03f, Steel).MirrorX();
        m.Ball(0.06f, Rubber, 5).At(0.25f, 0.06f, 0.34f).MirrorX().MirrorZ();
        m.Add(Goods.Crate).Scale(0.35f).Turn(y: 20).At(0, 0.43f, 0.1f);
    });

    public static readonly Model Bench = new("Bench", m =>
    {
        m.Block(1.8f, 0.05f, 0.14f, Wood, 0.01f).At(0, 0.42f, -0.14f).Repeat(3, z: 0.16f);
        // The upper slat lies 0.03 further back, following the lean of the iron frame.
        m.Block(1.8f, 0.14f, 0.04f, Wood, 0.01f).At(0, 0.56f, -0.25f).Repeat(2, y: 0.18f, z: -0.03f);
        m.Profile([(-0.3f, 0), (-0.35f, 0.9f), (-0.22f, 0.42f), (0.24f, 0.42f), (0.24f, 0), (0, 0.32f)], 0.06f, Gunmetal)
            .At(0.75f, 0, 0).MirrorX();
        m.All.Solid();
        m.Mark(PropMarks.Seat).At(0, 0.47f, 0);
    });

    /// <summary>Two folds of cloth in a steel frame.</summary>
    public static readonly Model Screen = new("Screen", m =>
    {
        var cloth = Teal.Mix(White, 0.6f);
        m.Block(0.04f, 1.6f, 0.04f, Chrome).At(0, 0, -0.85f).Repeat(3, z: 0.85f);
        m.Block(0.03f, 0.03f, 1.7f, Chrome).At(0, 1.57f, 0);
        for (var i = 0; i < 8; i++)
        {
            // Even and odd pleats turn opposite ways and differ in tone, which makes the zigzag. A
            // width of 0.215 turned by 16 degrees still covers about 0.207, more than the step of
            // 0.2, so no gaps open between them.
            m.Block(0.015f, 1.3f, 0.215f, cloth.Tone(i % 2 == 0 ? 1 : 0.9f))
                .Turn(y: i % 2 == 0 ? 16 : -16).Shade(0.15f).At(0, 0.25f, i * 0.2f - 0.7f);
        }

        m.All.Solid();
    });

    /// <summary>
    /// Makes one article standing on y = 0 and centred on x; the caller moves it by half its width
    /// to its place. The tallest, at 0.36, fits well within the 0.54 between boards.
    /// </summary>
    private static void Ware(MeshBuilder m, int wares, float width)
    {
        var color = m.Pick(Red, Cream, Teal, Straw, Navy, Leather, Moss).Tone(m.Range(0.75f, 1.05f));
        if (wares == 1)
        {
            // Faces that look upwards are painted as a metal lid, and the sides keep the drawn
            // colour.
            m.Cylinder(width / 2, m.Range(0.12f, 0.24f), color, 6).PaintFaces(Steel, (_, normal) => normal.Y > 0.5f);
            return;
        }

        // Books are shallower than cartons, and about one in eight leans by 9 degrees. The chance
        // is drawn for books only, as && skips it for cartons.
        m.Block(width, wares == 0 ? m.Range(0.22f, 0.34f) : m.Range(0.16f, 0.36f), wares == 0 ? 0.2f : 0.28f, color)
            .Turn(z: wares == 0 && m.Chance(0.12f) ? 9 : 0);
    }
}
