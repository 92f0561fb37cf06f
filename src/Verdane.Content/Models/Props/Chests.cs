/*
 * Builds containers as pairs of models, a body and a lid or door, each pair with the turn that
 * opens it. The body carries a Hinge mark, and the lid is modelled with its hinge line on its own
 * origin, so the two fit only while mark and offset agree. Case makes the plain boxes from a size
 * and a label; the others are shaped by hand. Hollow supplies walls and a raised floor, and Fill
 * lays goods on that floor. Calls chained on a piece act in written order, so moving a Turn or a
 * mirror past an At changes the result.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Containers that open. Their fronts face +Z and their lids hinge at the back.</summary>
public static class Chests
{
    /// <summary>By the height of the whole.</summary>
    private const float FloorHeight = 0.7f;

    public static readonly HingedProp Military = Case("Military case", new(1.2f, 0.42f, 0.6f), Olive, "AMMO", Yellow);
    public static readonly HingedProp Medical = Case("Medical case", new(0.8f, 0.36f, 0.5f), White, "+", Green);
    public static readonly HingedProp Toolbox = Case("Toolbox", new(0.8f, 0.32f, 0.42f), Red, "TOOLS", White);
    public static readonly HingedProp Stash = Case("Stash", new(1.6f, 0.7f, 0.85f), Teal, "STASH", Cream);
    public static readonly HingedProp AirDrop = Case("Air-drop crate", new(1.4f, 1, 1.4f), Orange, "AID", White);

    /// <summary>
    /// The turn of -105 degrees about X lifts the front edge and carries the lid 15 degrees past
    /// upright, so it leans back when open.
    /// </summary>
    public static readonly HingedProp Wooden = new(
        new Model("Wooden chest", m =>
        {
            Hollow(m, 1, 0.45f, 0.6f, Wood).Solid();
            Fill(m, 1, 0.45f, 0.6f);
            m.Block(0.08f, 0.45f, 0.03f, Iron, 0.008f).At(0.34f, 0, 0.3f).MirrorX().MirrorZ();
            m.Block(1.04f, 0.07f, 0.64f, Iron, 0.015f);
            m.Torus(0.07f, 0.014f, Iron, 6, 3).Turn(z: 90).At(0.52f, 0.28f, 0).MirrorX();
            m.Mark(PropMarks.Hinge).At(0, 0.45f, -0.3f);
        }),
        new Model("Wooden chest lid", m =>
        {
            (float, float)[] arch = [(-0.3f, 0), (-0.26f, 0.13f), (-0.11f, 0.22f), (0.11f, 0.22f), (0.26f, 0.13f), (0.3f, 0)];
            // The points of the arch are depth and height, and the 1 is the length along X, equal
            // to the width of the body.
            m.Profile(arch, 1, Wood.Tone(1.1f), 0.015f).Mottle(0.03f);
            // The bands reuse the arch, scaled up so that they stand proud of the wood: 0.22 ×
            // 1.08 is about 0.238 at the crown, some 18 mm clear.
            m.Profile(arch, 0.08f, Iron).Scale(1, 1.08f, 1.06f).At(0.34f, 0, 0).MirrorX();
            m.Box(0.13f, 0.17f, 0.04f, Brass, 0.012f).At(0, -0.01f, 0.31f);
            // Moves the back edge of the arch from z = -0.3 to 0, which puts the hinge line on the
            // origin. Placed at the body's mark, z = -0.3, the lid then covers -0.3 to 0.3 again.
            // A change of depth has to change this offset and the mark together.
            m.All.At(0, 0, 0.3f);
        }),
        new Vector3(-105, 0, 0));

    public static readonly HingedProp KitBag = new(
        new Model("Kit bag", m =>
        {
            m.Block(0.8f, 0.34f, 0.48f, Olive, 0.1f).Jitter(0.012f).Mottle().Shade().Solid();
            m.Block(0.5f, 0.02f, 0.26f, Black).At(0, 0.33f, 0);
            m.Block(0.12f, 0.22f, 0.3f, Khaki, 0.04f).At(0.43f, 0.03f, 0).MirrorX();
            m.Block(0.06f, 0.28f, 0.5f, Leather, 0.015f).At(0.2f, 0.02f, 0).MirrorX();
            m.Limb(new(-0.42f, 0.11f, -0.34f), new(0.42f, 0.11f, -0.34f), 0.11f, 0.11f, Rust, 8);
            // The hinge lies within the top of the bag and not at its back edge, so the flap, 0.42
            // deep, covers only the middle.
            m.Mark(PropMarks.Hinge).At(0, 0.33f, -0.19f);
        }),
        new Model("Kit bag flap", m =>
        {
            m.Block(0.66f, 0.07f, 0.42f, Khaki, 0.03f);
            m.Block(0.06f, 0.085f, 0.45f, Leather, 0.01f).At(0.2f, 0, 0).MirrorX();
            m.Block(0.09f, 0.1f, 0.06f, Brass, 0.01f).At(0.2f, 0, 0.13f).MirrorX();
            m.All.At(0, 0, 0.2f);
        }),
        new Vector3(-120, 0, 0));

    public static readonly HingedProp Safe = new(
        new Model("Safe", m =>
        {
            // Hollow leaves its top open. Turned a quarter about X, that opening faces +Z, the 0.7
            // of height becomes depth from z = -0.35 to 0.35, and the depth of 1 stands upright
            // from y = 0.08 to 1.08, just on top of the feet.
            Hollow(m, 0.8f, 0.7f, 1, Slate).Turn(x: 90).At(0, 0.58f, -0.35f).Solid();
            m.Box(0.62f, 0.8f, 0.03f, Steel, 0.01f).At(0, 0.58f, -0.35f);
            m.Box(0.26f, 0.12f, 0.03f, Brass, 0.01f).At(0, 0.78f, -0.37f);
            m.Block(0.12f, 0.08f, 0.12f, Black).At(0.3f, 0, 0.26f).MirrorX().MirrorZ();
            // The only hinge here that is upright: it stands at the right edge, halfway up,
            // because the door is centred on y = 0 in its own model.
            m.Mark(PropMarks.Hinge).At(0.38f, 0.58f, 0.36f);
        }),
        new Model("Safe door", m =>
        {
            // Centred at -0.38 with a width of 0.76, the door runs from -0.76 to 0, so its right
            // edge is on the hinge line. The positive turn about Y then swings its free edge out
            // towards +Z.
            m.Box(0.76f, 0.94f, 0.07f, Iron, 0.02f).At(-0.38f, 0, 0.02f);
            m.Cylinder(0.08f, 0.05f, Brass, 10, 0.01f).Turn(x: 90).At(-0.38f, 0.2f, 0.05f);
            // Each spoke runs outwards from the centre, and Around spreads three of them in a flat
            // ring. Only then does the quarter turn stand the wheel upright against the door.
            m.Block(0.025f, 0.025f, 0.16f, Chrome).At(0, 0, 0.08f).Around(3).Turn(x: 90).At(-0.38f, -0.1f, 0.07f);
        }),
        new Vector3(0, 110, 0));

    /// <summary>Hangs above the air-drop crate; its cords meet at the origin.</summary>
    public static readonly Model Parachute = new("Parachute", m =>
    {
        // Twelve points to a ring. The stripes and the cords below count on the same twelve.
        Vector3[] Ring(float radius, float y) => RoundShapes.Ring(radius, radius, y, 12);
        // The angle of a face's centre is cut into steps of 30 degrees and even steps turn orange:
        // 0 degrees gives 12.5, so 12, and 30 degrees gives 13.5, so 13. Adding 12.5 keeps the
        // number positive, since the cast cuts towards zero and would otherwise make one
        // double-width stripe.
        m.Skin(White, Ring(2.6f, 3.6f), Ring(2.3f, 4.5f), Ring(1.4f, 5.2f), Ring(0.2f, 5.5f))
            .PaintFaces(Orange, (centre, _) => (int)(MathF.Atan2(centre.X, centre.Z) / MathF.PI * 6 + 12.5f) % 2 == 0).TwoSided();
        // One cord runs to the first point of the rim and is copied round. It meets the canopy
        // because it takes the same radius and height as the lowest ring.
        m.Limb(Vector3.Zero, Ring(2.6f, 3.6f)[0], 0.015f, 0.015f, Rope, 3).Around(12);
    });

    /// <summary>
    /// Sizes are width, height and depth of the body without its fittings. The lid adds 0.12 on
    /// top.
    /// </summary>
    private static HingedProp Case(string name, Vector3 size, Color paint, string label, Color ink) => new(
        new Model(name, m =>
        {
            Hollow(m, size.X, size.Y, size.Z, paint).Solid();
            Fill(m, size.X, size.Y, size.Z);
            m.Block(0.09f, size.Y, 0.09f, Iron, 0.02f).At(size.X / 2 - 0.03f, 0, size.Z / 2 - 0.03f).MirrorX().MirrorZ();
            // Centred 0.06 below the rim and 0.12 tall, the clasps end level with the rim and stay
            // clear of the lid.
            m.Box(0.07f, 0.12f, 0.03f, Chrome, 0.008f).At(size.X * 0.3f, size.Y - 0.06f, size.Z / 2).MirrorX();
            m.Box(0.04f, 0.04f, size.Z * 0.4f, Rubber, 0.01f).At(size.X / 2 + 0.02f, size.Y * 0.7f, 0).MirrorX();
            m.Mark(PropMarks.Hinge).At(0, size.Y, -size.Z / 2);
        }),
        new Model($"{name} lid", m =>
        {
            m.Block(size.X + 0.04f, 0.12f, size.Z + 0.04f, paint.Tone(1.08f), 0.035f);
            m.Block(0.06f, 0.135f, size.Z + 0.06f, Iron, 0.015f).At(size.X * 0.42f, 0, 0).MirrorX();
            // Letters take 0.7 of the depth unless the word would grow too long. "AMMO" on a width
            // of 1.2 gets min(0.42, 0.24) = 0.24, while a lone "+" on the medical case is held by
            // the depth, at 0.35. The text lies 4 mm above the lid so that the two surfaces don't
            // coincide.
            m.Text(label, MathF.Min(size.Z * 0.7f, size.X * 0.8f / label.Length), ink).Turn(x: -90).At(0, 0.124f, 0);
            m.All.At(0, 0, size.Z / 2);
        }),
        new Vector3(-105, 0, 0));

    /// <summary>
    /// The walls lie inside the given size, with their outer faces flush with it. The side walls
    /// stop 0.03 short of front and back, which hides their ends inside those walls.
    /// </summary>
    private static Piece Hollow(MeshBuilder m, float width, float height, float depth, Color color) => m.Group(() =>
    {
        m.Block(width, height, 0.05f, color, 0.01f).At(0, 0, depth / 2 - 0.025f).MirrorZ();
        m.Block(0.05f, height, depth - 0.06f, color, 0.01f).At(width / 2 - 0.025f, 0, 0).MirrorX();

        // No grass grows through so high a floor.
        m.Block(width - 0.04f, height * FloorHeight, depth - 0.04f, color.Tone(0.5f));
    }).Shade();

    /// <summary>
    /// Lays blankets and a parcel in it. Without them it would look empty, whatever its window lists. Nothing among them looks like loot.
    /// </summary>
    private static void Fill(MeshBuilder m, float width, float height, float depth)
    {
        // Everything is measured in the room between floor and rim. For a height of 0.42 the floor
        // is at 0.294 and the room is 0.126. The tallest thing here, the roll, reaches 0.76 of the
        // room, so the lid can close over it.
        var (floor, room) = (height * FloorHeight, height * (1 - FloorHeight));
        m.Block(width * 0.42f, room * 0.7f, depth * 0.7f, Olive, 0.02f).Turn(y: 4).At(-width * 0.23f, floor, 0);
        m.Block(width * 0.32f, room * 0.75f, depth * 0.36f, Canvas, 0.01f).Turn(y: -9).At(width * 0.22f, floor, -depth * 0.2f);
        // The roll's radius is also the height of its axis above the floor, so it rests on the
        // floor without sinking in.
        var (roll, end) = (room * 0.38f, new Vector3(width * 0.05f, floor + room * 0.38f, depth * 0.22f));
        m.Limb(end, end + Vector3.UnitX * (width * 0.36f), roll, roll, Denim, 8);
    }
}
