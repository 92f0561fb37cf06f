/*
 * Places furniture, wreckage and loot marks, for a BuildingDesign to take as its Furnish.
 * Positions are metres from the middle of the floor, with the back wall at minus half the depth,
 * so a layout only fits the room size it was written for. The steps on a piece apply in the order
 * written: Scale and Turn come before At, because after it they would act about the room's centre
 * and shift the piece. Repeat counts the first piece among its copies.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>
/// Furnishes rooms. The way in from the middle of the +Z wall stays clear, and each room marks a spot for loot. Shelves stand off the wall,
/// whose window frames and curtains would show through their backs.
/// </summary>
internal static class Interiors
{
    /// <summary>For a room nine metres by seven, as the other homes are.</summary>
    public static void Home(MeshBuilder m)
    {
        m.Add(Furniture.Bed).At(-3.5f, 0, -2.2f);
        m.Add(Furniture.Kitchen).At(2.7f, 0, -3);
        m.Add(Furniture.Sofa).Turn(y: 90).At(-3.8f, 0, 1.6f);
        // The back wall is at -3.5, which leaves 0.56 for half the shelf and the gap behind it.
        m.Add(Furniture.Shelves[0]).At(-1.7f, 0, -2.94f);
        m.Add(Furniture.Rugs[0]).Turn(y: m.Spread(12)).At(-1.5f, 0, 0.6f);
        Aftermaths.Birthday(m);
        m.Mark(PropMarks.Loot).At(0.2f, 0, -2.6f);
    }

    /// <summary>Everything turns round the stove, but for what happened in the middle.</summary>
    public static void Kitchen(MeshBuilder m, Action<MeshBuilder> aftermath)
    {
        m.Add(Furniture.Stove).At(-0.9f, 0, -3);
        m.Add(Goods.Firewood).Scale(0.5f).Turn(y: 90).At(-1.9f, 0, -2.9f);
        m.Add(Furniture.Kitchen).At(-3.4f, 0, -3);
        m.Add(Furniture.Bed).Turn(y: -90).At(3.3f, 0, -2.5f);
        m.Add(Furniture.Wardrobe).Turn(y: -90).At(3.95f, 0, -0.7f);
        m.Add(Furniture.Rugs[2]).Turn(y: 90).At(2, 0, -0.5f);
        m.Add(Goods.Sack).At(-4, 0, -1.4f).Repeat(2, z: 0.6f);
        m.Add(Goods.Barrel).At(3.9f, 0, 2.7f);
        // The caller's scene is drawn in the room's own coordinates, so it has to fit the floor
        // that the pieces above leave free.
        aftermath(m);
        m.Mark(PropMarks.Loot).At(0.8f, 0, -2.7f);
    }

    /// <summary>Two sofas face each other over a table.</summary>
    public static void Parlour(MeshBuilder m)
    {
        m.Add(Furniture.Rugs[1]).Scale(1.15f).At(-2.4f, 0, 0.6f);
        m.Add(Furniture.Sofa).Paint(Reupholster).At(-2.4f, 0, -0.8f);
        m.Add(Furniture.Sofa).Paint(Reupholster).Turn(y: 172).At(-2.3f, 0, 2.1f);
        m.Add(Furniture.Table).Scale(0.7f, 0.55f, 0.8f).At(-2.4f, 0, 0.6f);
        m.Add(Furniture.Shelves[0]).At(-3.4f, 0, -2.94f).Repeat(2, x: 1.7f);
        m.Add(Furniture.Bed).At(3.4f, 0, -2.2f);
        m.Add(Furniture.Kitchen).Turn(y: -90).At(4, 0, 1.4f);
        Aftermaths.Vigil(m);
        m.Mark(PropMarks.Loot).At(0.3f, 0, -2.7f);
    }

    /// <summary>Somebody who read a great deal packed in a hurry.</summary>
    public static void Study(MeshBuilder m)
    {
        for (var i = 0; i < 3; i++)
            m.Add(Furniture.Shelves[i % 2 * 2]).At(3.5f - i * 1.65f, 0, -2.94f);
        m.Add(Furniture.Table).At(2.6f, 0, 0.1f);
        // The table top is about 0.78 up, here and in the diner, so scaling a table's height would
        // leave things hanging or sunk.
        m.Add(CampProps.Lantern).At(3.1f, 0.78f, 0.1f);
        m.Add(Furniture.Chair).Turn(y: 160).At(2.5f, 0, 1);
        m.Add(Furniture.Rugs[0]).At(2.6f, 0, 0.3f);
        m.Add(Furniture.Bed).Turn(y: 90).At(-3.3f, 0, -2.5f);
        m.Add(Furniture.Wardrobe).Turn(y: 90).At(-3.95f, 0, -0.8f);
        m.Add(Furniture.Kitchen).Turn(y: 90).At(-3.95f, 0, 1.7f);
        m.Add(StreetProps.Luggage).Turn(y: 70).At(-1.9f, 0, -0.8f);
        Aftermaths.Departure(m);
        m.Mark(PropMarks.Loot).At(-1.2f, 0, -2.7f);
    }

    /// <summary>For a room eleven metres by eight.</summary>
    public static void Shop(MeshBuilder m)
    {
        // Picks shelves 1, 2, 1 at x = -4.4, -2.7 and -1. In the island below, i / 2 * 180 divides
        // whole numbers: the first two shelves stay 0.23 in front of its middle line, at z = 0.33,
        // and the other two are swung about it to z = -0.13.
        for (var i = 0; i < 3; i++)
            m.Add(Furniture.Shelves[1 + i % 2]).At(-4.4f + i * 1.7f, 0, -3.55f);

        // Back to back, with an aisle on either side.
        for (var i = 0; i < 4; i++)
            m.Add(Furniture.Shelves[1 + i % 2]).At(0, 0, 0.23f).Turn(y: i / 2 * 180).At(-4 + i % 2 * 1.7f, 0, 0.1f);
        // Redye touches only colours whose green is below half their red, so the rest of the
        // counter keeps its own. Light and dark survive: a part as red as the palette's Red gets
        // the dye at a tone of 1.2, and one half as red gets it at 0.6.
        m.Add(Furniture.Counter).Paint(Redye(Pine)).At(3.8f, 0, 0.2f);
        m.Add(Goods.Piles[2]).At(3.7f, 0, -3.2f);
        m.Add(Furniture.Trolley).Turn(y: 65).At(-0.9f, 0, 2.7f);
        m.Add(Furniture.Trolley).Turn(x: 90, y: 20).At(1.4f, 0.35f, -1.2f);
        m.Add(StreetProps.Litter[1]).At(-2, 0, 3).Repeat(3, x: 2.2f, z: -1.7f);
        m.Mark(PropMarks.Loot).At(0.9f, 0, -3);
    }

    /// <summary>For a room eleven metres by eight.</summary>
    public static void Workshop(MeshBuilder m)
    {
        m.Add(StreetProps.OilStain).Scale(1.6f, 1, 1.6f).At(-3.2f, 0, 0.3f);
        m.Add(IndustrialProps.EngineHoist).Turn(y: 65).At(-3.1f, 0, 0.4f);
        m.Add(Cars.Wheel).Turn(z: 90).At(-4.5f, 0.14f, 1.7f).Repeat(2, y: 0.29f);
        m.Add(Cars.Wheel).Turn(z: 90).At(-3.7f, 0.14f, 2.3f);
        m.Add(CampProps.Workbench).At(-3.6f, 0, -3.4f);
        m.Add(Furniture.Shelves[2]).At(-1.2f, 0, -3.55f);
        m.Add(Goods.Tyres).At(2.4f, 0, -3.3f).Repeat(2, x: 1.5f);
        m.Add(Furniture.Counter).Paint(Redye(Orange.Mix(Rust, 0.4f))).At(3.8f, 0, 0.6f);
        m.Add(Goods.BlueDrum).At(4.9f, 0, -1.8f);
        m.Add(StreetProps.Litter[0]).At(1.4f, 0, 1.6f);
        m.Mark(PropMarks.Loot).At(0.9f, 0, -3);
    }

    /// <summary>For a room eleven metres by eight.</summary>
    public static void Diner(MeshBuilder m)
    {
        // The middle of each booth, with a sofa a metre behind and before it: at -3.35 and -1.35,
        // then at 0 and 2.
        foreach (var z in (ReadOnlySpan<float>)[-2.35f, 1])
        {
            m.Add(Furniture.Sofa).At(-4.2f, 0, z - 1);
            m.Add(Furniture.Sofa).Turn(y: 180).At(-4.2f, 0, z + 1);
            m.Add(Furniture.Table).Scale(1, 1, 0.75f).At(-4.2f, 0, z);
            m.Cone(0.09f, 0.03f, White, 8, 0.14f).At(-4.5f, 0.78f, z + 0.1f);
        }

        m.Add(Furniture.Kitchen).At(3.6f, 0, -3.5f);
        m.Add(Furniture.Counter).At(3.6f, 0, -1.4f);
        m.Add(Furniture.Stool).At(2.6f, 0, -0.55f).Repeat(3, x: 0.9f);
        m.Add(Furniture.DiningSet).At(3.9f, 0, 2.3f);
        m.Add(StreetProps.BloodStain).At(-1, 0, 0);
        m.Mark(PropMarks.Loot).At(-0.5f, 0, -3);
    }

    /// <summary>For a room eleven metres by eight.</summary>
    public static void Ward(MeshBuilder m)
    {
        m.Add(Furniture.Bed).Paint((_, color) => color.Mix(Snow, 0.7f)).Scale(0.8f, 1.1f, 1).At(-4.5f, 0, -2.7f).Repeat(3, x: 1.9f);
        // Halfway between the beds, which are at -4.5, -2.6 and -0.7: (-4.5 - 2.6) / 2 = -3.55,
        // then 1.9 further on. Both spacings must change together.
        m.Add(Furniture.Screen).At(-3.55f, 0, -2.9f).Repeat(2, x: 1.9f);
        m.Add(Furniture.Shelves[1]).Paint((_, color) => color.Mix(Snow, 0.45f)).At(4.3f, 0, -3.55f);
        m.Add(Furniture.Counter).Paint(Redye(Teal.Mix(White, 0.3f))).At(3.8f, 0, 0.6f);
        m.Add(Furniture.Bench).Turn(y: 90).At(-4.9f, 0, 1.5f);
        m.Add(StreetProps.BloodStain).Turn(y: 250).At(-2.5f, 0, -1);
        Aftermaths.Morgue(m);
        m.Mark(PropMarks.Loot).At(1.8f, 0, -3);
    }

    /// <summary>For a room eleven metres by eight.</summary>
    public static void Office(MeshBuilder m)
    {
        m.Add(Furniture.Lockers).At(-4.5f, 0, -3.5f).Repeat(2, x: 1.6f);
        m.Add(CampProps.RadioTable).At(3.8f, 0, -2.8f);
        m.Add(Furniture.Table).Turn(y: 90).At(-4.4f, 0, -0.9f);
        m.Add(Furniture.Chair).Turn(y: -80).At(-3.4f, 0, -0.8f);
        m.Add(Furniture.Counter).Paint(Redye(Wood)).At(-3.6f, 0, 1.8f);

        // A cell that was left open.
        m.Cylinder(0.03f, 2.6f, Gunmetal, 4).At(3.2f, 0, 0.6f).Repeat(9, x: 0.26f).Solid();
        // This side runs from z = 0.6 to 0.6 + 12 * 0.26 = 3.72, close to the front wall at 4. The
        // other row only starts at x = 3.2, and the 1.1 between it and this one is the open way
        // in.
        m.Cylinder(0.03f, 2.6f, Gunmetal, 4).At(2.1f, 0, 0.6f).Repeat(13, z: 0.26f).Solid();
        m.Add(Furniture.Bed).Paint(Drab).Scale(0.75f, 0.8f, 1).At(4.7f, 0, 2.5f);
        m.Add(StreetProps.Litter[0]).At(-2, 0, -1.5f).Repeat(2, x: 3, z: 0.9f);
        Aftermaths.LastStand(m);
        m.Mark(PropMarks.Loot).At(0.4f, 0, -3);
    }

    /// <summary>For a room six metres by five.</summary>
    public static void Hut(MeshBuilder m)
    {
        m.Add(Furniture.Bed).At(-2.1f, 0, -1.2f);
        m.Add(CampProps.RadioTable).Turn(y: -90).At(2.3f, 0, -0.8f);
        m.Add(Goods.Barrel).At(-2.3f, 0, 1.7f);
        m.Add(Furniture.Rugs[1]).Scale(0.8f).At(0, 0, 0.4f);
        Aftermaths.LastHand(m);
        m.Mark(PropMarks.Loot).At(0.1f, 0, -1.7f);
    }

    /// <summary>For a room six metres by five.</summary>
    public static void ColdRoom(MeshBuilder m)
    {
        m.Add(Furniture.Shelves[1]).At(-2, 0, -2.05f);
        m.Add(Furniture.Shelves[2]).At(-0.3f, 0, -2.05f);
        m.Add(Goods.Crate).Turn(y: 12).At(2.45f, 0, -2);
        m.Add(QuestProps.IceBox).Turn(y: -90).At(2.5f, 0, 0.6f).Repeat(2, z: 0.9f);
        for (var i = 0; i < 9; i++)
            m.Blob(m.Range(0.15f, 0.3f), Snow, 0.05f, 1).Scale(1.6f, 0.25f, 1.2f).At(m.Spread(2.6f), 0.02f, m.Spread(2));
        m.Mark(PropMarks.Loot).At(1.2f, 0, -1.9f);
    }

    /// <summary>
    /// For a room ten metres by twelve. The bales, cart and goods are placed at least 3.4 to the
    /// side, beyond the edge of the four-metre gateway at 2.
    /// </summary>
    public static void Barn(MeshBuilder m)
    {
        m.Add(FarmProps.Bales).At(-3.5f, 0, -4.8f).Repeat(2, z: 1.4f);
        m.Add(FarmProps.RoundBale).At(3.8f, 0, -4.6f).Repeat(3, z: 1.7f);
        m.Add(FarmProps.Cart).At(-3.4f, 0, 1.2f);
        m.Add(Goods.Piles[0]).Turn(y: -90).At(4, 0, 3);
        Aftermaths.Hideout(m);
        m.Mark(PropMarks.Loot).At(0, 0, -4.8f);
    }

    public static void Chapel(MeshBuilder m)
    {
        // Lifted by 0.01 so that it doesn't flicker against the floor. It runs from 0.4 - 5.5 =
        // -5.1, under the altar, to 5.9, just inside the front wall.
        m.Tile(1.4f, 11, Red.Tone(0.6f)).At(0, 0.01f, 0.4f);
        m.Add(Furniture.Bench).Turn(y: 180).At(2.6f, 0, -1.5f).Repeat(4, z: 1.7f).MirrorX();
        m.Block(2.2f, 1, 0.9f, Rock.Tone(1.2f), 0.06f).Shade().At(0, 0, -5).Solid();
        m.Block(0.9f, 0.72f, 0.94f, Purple.Tone(0.7f)).At(0, 0.3f, -5);
        m.Block(0.12f, 1.5f, 0.1f, Gold).At(0, 1.2f, -5.75f);
        m.Block(0.7f, 0.12f, 0.1f, Gold).At(0, 2.1f, -5.75f);
        m.Add(GraveyardProps.Candles).Scale(1.5f).At(0.8f, 1, -5).MirrorX();
        m.Add(GraveyardProps.Coffin).At(-2.8f, 0, -4.4f);

        // The steeple, which is seen with the roof only.
        m.Barrier(2.4f, 7, 2.4f).At(0, 5.6f, 4.7f);
        m.Mark(PropMarks.Loot).At(2.6f, 0, -4.8f);
    }

    /// <summary>
    /// For a room eighteen metres by twelve. MirrorX makes the second turbine at x = -6, which
    /// leaves the middle open to the gateway.
    /// </summary>
    public static void TurbineHall(MeshBuilder m)
    {
        m.Group(() =>
        {
            m.Block(3, 0.4f, 6, Concrete, 0.06f);
            // The outline is spun around y, then tipped along z, where its 5.4 metres run from
            // -2.7 to 2.7 on the six-metre base. With the axis at 1.3 and a radius of 1.2, the
            // belly dips to 0.1 and so rests in the 0.4 base.
            m.Lathe([(0.5f, 0), (1.2f, 0.6f), (1.2f, 2.8f), (0.4f, 3), (0.4f, 3.5f), (0.9f, 3.6f), (0.9f, 5.4f)], Teal, 12)
                .Turn(x: 90).At(0, 1.3f, -2.7f);
            // Repeated along y before the turn, so the bands end up spaced along the shaft, on its
            // widest part.
            m.Pipe(1.27f, 1.1f, 0.15f, Yellow, 12).Repeat(3, y: 0.9f).Turn(x: 90).At(0, 1.3f, -1.95f);
        }).Solid().At(6, 0, -0.5f).MirrorX();
        m.Add(Furniture.Lockers).At(-2.6f, 0, -5.5f);
        m.Add(Machines.Switchboard.Shut).At(2, 0, -5.5f).Repeat(2, x: 1.25f);
        m.Add(IndustrialProps.Pipeline).Scale(0.8f).At(6.2f, 0, 4.4f).MirrorX();
        m.Add(Goods.ToxicDrum).At(-3.4f, 0, -2.5f);
        m.Add(CampProps.Workbench).At(-6.5f, 0, -5.2f);
        m.Add(StreetProps.OilStain).At(1.5f, 0, -1).Repeat(2, x: -3, z: 2.5f);
        m.Mark(PropMarks.Loot).At(0, 0, -4.9f);
    }

    /// <summary>
    /// For a room twenty metres by ten, with cells along the back wall and a common space in front.
    /// </summary>
    public static void CellBlock(MeshBuilder m)
    {
        // Five cells, centred on -8, -4, 0, 4 and 8. Steps of four are exact in a float, so the
        // last is not lost to rounding.
        for (var x = -8f; x <= 8; x += 4)
        {
            m.Add(Furniture.Bed).Paint(Drab).Scale(0.75f, 0.8f, 1).At(x - 1.2f, 0, -3.7f);
            m.Lathe([(0.1f, 0), (0.1f, 0.2f), (0.22f, 0.42f), (0.17f, 0.42f), (0, 0.25f)], Steel, 8).At(x + 1.4f, 0, -4.4f);
            // The partition's near face is at x + 1.9 - 0.1 = x + 1.8, and the scratches stand
            // 0.01 off it to stay visible.
            Tally(m).At(x + 1.79f, 1.1f, -3.3f + m.Spread(0.5f));
            m.Block(0.2f, 3, 3.6f, Concrete).Shade().At(x + 1.9f, 0, -3.1f).Solid();
            // Eight bars reach from x - 1.9 to x - 0.08; the rest of the front is the way in.
            m.Cylinder(0.03f, 3, Gunmetal, 4).At(x - 1.9f, 0, -1.4f).Repeat(8, x: 0.26f).Solid();
            m.Add(m.Pick(GraveyardProps.Bones, StreetProps.BloodStain, StreetProps.Rubble)).At(x, 0, m.Range(0, 2));
        }

        m.Add(Furniture.Lockers).Turn(y: 90).At(-9.5f, 0, 2);
        m.Add(Furniture.DiningSet).At(4, 0, 2.6f).Repeat(2, x: 3.5f).MirrorX();
        m.Mark(PropMarks.Loot).At(0.7f, 0, -4);
    }

    /// <summary>Days scratched into a wall that faces -X.</summary>
    private static Piece Tally(MeshBuilder m) => m.Group(() =>
    {
        // Four groups to a row: week 5 goes to column 5 % 4 = 1 and row 5 / 4 = 1, at 0.3 and
        // 0.26. Each is four upright strokes and a slash, held 0.001 in front so that they don't
        // flicker where they cross. They are drawn facing +Z, and the last turn points them to -X.
        for (var week = 0; week < 7; week++)
        {
            m.Tile(0.014f, 0.16f, Plaster).Turn(x: 90).Repeat(4, x: 0.045f).At(week % 4 * 0.3f, week / 4 * 0.26f, 0);
            m.Tile(0.014f, 0.24f, Plaster).Turn(x: 90).Turn(z: 55).At(0.07f + week % 4 * 0.3f, week / 4 * 0.26f, 0.001f);
        }
    }).Turn(y: -90);

    /// <summary>Gives another colour to what is red.</summary>
    private static Func<Vector3, Color, Color> Redye(Color dye) =>
        (_, color) => color.G < color.R * 0.5f ? dye.Tone(color.R / Red.R * 1.2f) : color;

    /// <summary>
    /// Takes a point that it doesn't use, to fit Paint. Unlike Redye it changes each colour it is
    /// given, bedding and frame alike.
    /// </summary>
    private static Color Drab(Vector3 point, Color color) => color.Mix(Iron, 0.6f);

    private static Color Reupholster(Vector3 point, Color cloth) => cloth.Mix(Teal, 0.65f);
}
