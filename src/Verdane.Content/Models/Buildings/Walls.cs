/*
 * Builds a storey's shell from a design. GroundFloor lays the slab and floor, adds three plain
 * walls and a front with an opening, then furnishes the room; UpperStorey makes four plain walls
 * without a lining. Walls are made facing +Z around the origin, moved out by half the building and
 * then turned into place. Windows are spaced by WindowsOf, and its positions go to Glaze, which
 * cuts the holes and fills them, while their number guides the lining, so that curtains and
 * pictures line up.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Builds the floor, walls, windows and doorway of a design.</summary>
public static class Walls
{
    public const float DoorWidth = 1.6f;
    public const float DoorHeight = 2.3f;
    /// <summary>
    /// The level on which floor, furniture, lining and door stand.
    /// </summary>
    public const float FloorHeight = 0.12f;

    private const float Thickness = 0.24f;
    /// <summary>
    /// The size of the hole as well as the pane; the stained glass repeats both measurements as
    /// numbers of its own.
    /// </summary>
    private const float PaneWidth = 0.98f;
    private const float PaneHeight = 1.08f;

    internal static void GroundFloor(MeshBuilder m, BuildingDesign design)
    {
        var (width, depth) = (design.Width, design.Depth);
        // The slab's top is 0.02 below the floor, so the two surfaces don't coincide.
        m.Block(width + 0.5f, 1, depth + 0.5f, Concrete.Tone(0.65f)).At(0, FloorHeight - 1.02f, 0).Solid();
        m.Group(() => Floor(m, design)).At(0, FloorHeight, 0);
        m.Mark(PropMarks.Lamp).At(0, 2.4f, -0.5f);
        BackAndSides(m, design, design.Height, isLined: true);
        Front(m, design);
        // Furniture is placed with the floor as zero; a design without any leaves the group empty.
        m.Group(() => design.Furnish?.Invoke(m)).At(0, FloorHeight, 0);
    }

    internal static Piece UpperStorey(MeshBuilder m, BuildingDesign design, float height) => m.Group(() =>
    {
        BackAndSides(m, design, height, isLined: false);
        // Takes the place of Front, so there is no doorway up here. It already faces +Z and needs
        // no turn.
        Wall(m, design, design.Width, height, isLined: false).At(0, 0, design.Depth / 2);
        m.Block(design.Width + 0.5f, 0.18f, design.Depth + 0.5f, design.TrimColor);
    });

    private static void Floor(MeshBuilder m, BuildingDesign design)
    {
        if (design.Cladding == Cladding.Masonry)
        {
            GroundMarkings.Flagstones(m, design.FloorColor, design.Width, design.Depth, 1);
            return;
        }

        // Rounded down and stretched to fit: a depth of 6 gives 13 boards about 0.46 apart, with a
        // gap of 0.015 between them.
        var boards = (int)(design.Depth / 0.45f);
        for (var i = 0; i < boards; i++)
        {
            var board = m.Tile(design.Width, design.Depth / boards - 0.015f, design.FloorColor.Tone(m.Range(0.92f, 1.08f)));
            board.At(0, 0, ((i + 0.5f) / boards - 0.5f) * design.Depth);
        }
    }

    private static void BackAndSides(MeshBuilder m, BuildingDesign design, float height, bool isLined)
    {
        // The move has to come before the turn, which then swings the wall round the building's
        // centre.
        Wall(m, design, design.Width, height, isLined).At(0, 0, design.Depth / 2).Turn(y: 180);
        Wall(m, design, design.Depth, height, isLined).At(0, 0, design.Width / 2).Turn(y: 90);
        Wall(m, design, design.Depth, height, isLined).At(0, 0, design.Width / 2).Turn(y: -90);
        // Corner posts hide where the walls meet, and stand 0.02 higher so that their tops don't
        // coincide.
        m.Block(0.4f, height + 0.02f, 0.4f, design.TrimColor).Shade(0.2f).At(design.Width / 2, 0, design.Depth / 2).MirrorX().MirrorZ();
    }

    private static void Front(MeshBuilder m, BuildingDesign design) => m.Group(() =>
    {
        // A gateway sets its own width and nearly the full height; zero or less means an ordinary
        // door.
        var opening = design.Gateway > 0 ? design.Gateway : DoorWidth;
        var headroom = design.Gateway > 0 ? design.Height - 0.6f : DoorHeight;
        // The wall on either side of the opening, treated as a wall of its own. A width of 8 with
        // a door of 1.6 leaves 3.2, centred 2.4 from the middle and holding one window.
        var flank = (design.Width - opening) / 2;
        var (beside, places) = ((opening + flank) / 2, WindowsOf(flank));
        // Two side boxes and one over the opening, instead of a single box, keep the doorway
        // passable.
        m.Barrier(flank, design.Height, Thickness).At(beside, 0, 0).MirrorX();
        m.Barrier(opening, design.Height - headroom, Thickness).At(0, headroom, 0);
        // The face is one piece across the whole front, so the opening is cut first and the window
        // places are shifted from each flank's centre to the front's.
        Glaze(m, design, design.Height, Face(m, design, design.Width, design.Height).Pierce(0, 0, opening, headroom),
            [.. places.Select(place => place - beside), .. places.Select(place => place + beside)]);
        Lining(m, design, flank, places.Length).At(-beside, 0, 0);
        Lining(m, design, flank, places.Length).At(beside, 0, 0);
        m.Block(0.16f, headroom, 0.42f, design.TrimColor).At(opening / 2 + 0.07f, 0, 0).MirrorX();
        m.Block(opening + 0.4f, 0.18f, 0.44f, design.TrimColor).At(0, headroom, 0);
        m.Block(opening + 0.8f, 0.3f, 1.1f, Concrete, 0.03f).At(0, -0.22f, 0.7f);
        m.Add(CampProps.Lantern).At(opening / 2 + 0.35f, 1.9f, 0.32f);
        // Only an ordinary doorway gets a door; the mark is at the opening's -X edge.
        if (design.Gateway <= 0)
            m.Mark(PropMarks.Door).At(-DoorWidth / 2, FloorHeight, 0);
    }).At(0, 0, design.Depth / 2);

    /// <summary>A wall along X whose outside faces +Z.</summary>
    private static Piece Wall(MeshBuilder m, BuildingDesign design, float length, float height, bool isLined) => m.Group(() =>
    {
        var places = WindowsOf(length);
        m.Barrier(length, height, Thickness);
        Glaze(m, design, height, Face(m, design, length, height), places);
        if (isLined)
            Lining(m, design, length, places.Length);
    });

    /// <summary>Where along a wall its windows are.</summary>
    private static float[] WindowsOf(float length)
    {
        // One window for every full 2.6 of length, centred in equal shares. A length of 8 gives
        // three, at -2.67, 0 and 2.67; anything under 2.6 gives an empty array.
        var windows = (int)(length / 2.6f);
        return [.. Enumerable.Range(0, windows).Select(i => ((i + 0.5f) / windows - 0.5f) * length)];
    }

    /// <summary>A wall before its windows are cut.</summary>
    private static Piece Face(MeshBuilder m, BuildingDesign design, float length, float height) => m.Group(() =>
    {
        // The inside is told by faces that point to -Z and the top by those that point up, so
        // painting has to happen before the wall is turned.
        m.Block(length, height, Thickness, design.WallColor.Tone(0.85f)).PaintFaces(LiningOf(design), (_, normal) => normal.Z < -0.5f)
            .PaintFaces(Gunmetal, (_, normal) => normal.Y > 0.5f).Shade(0.3f);
        m.Group(() => Clad(m, design, length, height)).Shade(0.2f).At(0, 0, Thickness / 2);
    });

    private static void Glaze(MeshBuilder m, BuildingDesign design, float height, Piece wall, float[] places)
    {
        // Pierce hands back the cut wall, which must be kept for the next hole. It takes the
        // hole's lower edge, whereas Window is placed by its centre: a height of 3 puts the hole
        // from 1.11 to 2.19.
        foreach (var place in places)
            wall = wall.Pierce(place, height * 0.55f - PaneHeight / 2, PaneWidth, PaneHeight);
        foreach (var place in places)
            Window(m, design).At(place, height * 0.55f, 0);
    }

    /// <summary>
    /// Logs and sheeting show their own material indoors: no plaster, panelling, curtains or
    /// pictures.
    /// </summary>
    private static bool IsBare(BuildingDesign design) => design.Cladding is Cladding.Logs or Cladding.Sheeting;

    private static Color LiningOf(BuildingDesign design) => IsBare(design) ? design.WallColor : Plaster.Mix(design.WallColor, 0.2f);

    /// <summary>What makes a wall that of a room: panelling, and pictures between the windows.</summary>
    private static Piece Lining(MeshBuilder m, BuildingDesign design, float length, int windows) => m.Group(() =>
    {
        if (IsBare(design))
            return;

        var panel = design.TrimColor.Mix(Plaster, 0.35f).Tone(0.8f);
        m.Block(length, 0.62f, 0.03f, panel).Shade(0.25f);
        m.Block(length, 0.14f, 0.06f, panel.Tone(0.75f));
        m.Block(length, 0.05f, 0.07f, panel.Tone(1.12f)).At(0, 0.62f, 0);
        for (var x = 0.3f - length / 2; x < length / 2; x += 0.6f)
            m.Block(0.03f, 0.48f, 0.036f, panel.Tone(0.72f)).At(x, 0.14f, 0);
        // Without windows there is nothing to hang and no spacing to divide out.
        if (design.HasCurtains && windows > 0)
            Curtains(m, design, length / windows, windows);
        // Pictures go halfway between neighbouring windows: three windows on a length of 8 leave
        // -1.33 and 1.33, a single one leaves no place.
        for (var i = 1; i < windows; i++)
        {
            if (!design.HasStainedGlass && m.Chance(0.75f))
                Hanging(m).Turn(z: m.Spread(7)).At(((float)i / windows - 0.5f) * length, m.Range(1.55f, 1.75f), 0.02f);
        }
    }).Turn(y: 180).At(0, FloorHeight, -Thickness / 2);

    /// <summary>Drawn aside, and here and there torn down.</summary>
    private static void Curtains(MeshBuilder m, BuildingDesign design, float spacing, int windows)
    {
        // Picked once per call, so the curtains along one wall match.
        var cloth = design.FloorColor.Mix(design.TrimColor, 0.5f).Mix(m.Pick(Red, Teal, Straw, Denim), 0.6f);
        // Two curtains a window: i / 2 is the window and i % 2 the side, so i = 5 is the right one
        // of the third. About one in five is missing.
        for (var i = 0; i < windows * 2; i++)
        {
            if (m.Chance(0.2f))
                continue;

            var (side, drop) = (i % 2 * 2 - 1, m.Range(1.3f, 1.5f));
            // Hung at the height Glaze gives the windows, but worked out from design.Height, so a
            // lining fits the ground floor only.
            m.Group(() =>
            {
                // The middle fold is thicker and darker, which makes the cloth look gathered.
                for (var fold = 0; fold < 3; fold++)
                    m.Block(0.11f, drop, 0.05f + fold % 2 * 0.04f, cloth.Tone(1 - fold % 2 * 0.12f)).Shade(0.2f).At(fold * 0.1f - 0.1f, -drop, 0);
            }).At((i / 2 - (windows - 1) / 2f) * spacing + side * 0.62f, design.Height * 0.55f + 0.62f, 0.16f);
        }

        m.Cylinder(0.02f, 1.7f, Brass, 4).Turn(z: 90).At(0.85f - (windows - 1) / 2f * spacing, design.Height * 0.55f + 0.64f, 0.16f)
            .Repeat(windows, x: spacing);
    }

    /// <summary>A framed view, a calendar or a notice.</summary>
    private static Piece Hanging(MeshBuilder m) => m.Group(() =>
    {
        if (m.Chance(0.4f))
        {
            m.Box(0.34f, 0.46f, 0.01f, m.Pick(Cream, Straw, White));
            m.Box(0.34f, 0.14f, 0.014f, m.Pick(Red, Teal, Denim)).At(0, 0.16f, 0);
            m.Box(0.24f, 0.02f, 0.014f, Slate).At(0, -0.14f, 0).Repeat(4, y: 0.06f);
            return;
        }

        // Frame, view and foreground share a centre and get slightly thicker in turn, so each
        // shows in front of the one before.
        m.Box(0.62f, 0.48f, 0.04f, m.Pick(WoodDark, Wood, Brass), 0.01f);
        m.Box(0.5f, 0.36f, 0.045f, m.Pick(Glass, Orange.Mix(Pink, 0.4f), Denim));
        m.Box(0.5f, 0.13f, 0.048f, m.Pick(LeafDark, Teal, Mud)).At(0, -0.115f, 0);
        m.Disc(0.05f, Cream, 8).Turn(x: 90).At(m.Spread(0.15f), 0.07f, 0.024f);
    });

    private static void Clad(MeshBuilder m, BuildingDesign design, float length, float height)
    {
        // Draws a new tone at every call, so neighbouring boards or stones differ.
        Color Shade() => design.WallColor.Tone(m.Range(0.93f, 1.06f));
        var courses = (int)(height / 0.3f);
        // Courses are stretched to end exactly at the top: a height of 2.6 gives 8 of 0.325.
        var course = height / courses;
        switch (design.Cladding)
        {
            case Cladding.Boards:
                for (var i = 0; i < courses; i++)
                    m.Tile(length, course, Shade()).Turn(x: 82).At(0, (i + 0.5f) * course, 0.025f).Shade(0.12f);
                break;
            case Cladding.Logs:
                for (var i = 0; i < courses; i++)
                    m.Cylinder(course * 0.55f, length, Shade(), 6).Turn(z: 90).At(length / 2, (i + 0.5f) * course, -0.08f);
                break;
            case Cladding.Sheeting:
                for (var x = 0.25f - length / 2; x < length / 2 - 0.1f; x += 0.45f)
                    m.Block(0.28f, height - 0.02f, 0.07f, Shade()).At(x, 0, 0);
                break;
            case Cladding.Masonry:
                m.Block(length, 0.55f, 0.12f, RockDark.Tone(1.25f));
                for (var i = 0; i < length * courses * 0.5f; i++)
                {
                    // Starting at the third course keeps the stones above the plinth: with courses
                    // of 0.3 the lowest begins at 0.6, over its 0.55.
                    var row = (int)m.Range(2, courses);
                    // Stones are scattered and may overlap, so seven slightly different depths
                    // keep most of them from sharing a plane.
                    m.Tile(0.55f, course * 0.8f, Shade()).Turn(x: 90)
                        .At(m.Spread(length / 2 - 0.3f), (row + 0.5f) * course, 0.004f + i % 7 * 0.003f);
                }

                break;
        }
    }

    /// <summary>A star in a field of blue, for those in the room.</summary>
    private static Piece StainedGlass(MeshBuilder m) => m.Group(() =>
    {
        // Four quarters, two across and two up, that together fill the pane of 0.98 by 1.08.
        for (var i = 0; i < 4; i++)
        {
            m.Tile(0.49f, 0.54f, m.Pick(Navy, Blue, Teal, Purple).Mix(Glass, 0.2f).Tone(m.Range(0.75f, 0.95f)))
                .At(i % 2 * 0.49f - 0.245f, 0, i / 2 * 0.54f - 0.27f);
        }

        // Stretched after the turn, so the square becomes an upright diamond. The layers are 0.002
        // apart, and the whole is then turned to face the room.
        m.Tile(0.62f, 0.62f, m.Pick(Red, Rust, Moss).Tone(0.9f)).Turn(y: 45).Scale(1, 1, 1.15f).At(0, 0.002f, 0);
        m.Tile(0.36f, 0.36f, Gold.Tone(0.85f)).Turn(y: 45).Scale(1, 1, 1.15f).At(0, 0.004f, 0);
    }).Turn(x: -90).Daylit(2.4f).Clear().At(0, 0, -0.1f);

    /// <summary>A pane is painted for those outside only, so whoever is in the room looks out.</summary>
    private static Piece Window(MeshBuilder m, BuildingDesign design) => m.Group(() =>
    {
        // Decided once, so the colour, fade and glow of the pane agree.
        var isLit = m.Chance(0.3f);
        m.Box(0.11f, 1.3f, 0.44f, design.TrimColor).At(PaneWidth / 2 + 0.055f, 0, 0).MirrorX();
        m.Box(PaneWidth, 0.11f, 0.44f, design.TrimColor).At(0, PaneHeight / 2 + 0.055f, 0).Repeat(2, y: -PaneHeight - 0.11f);
        m.Box(0.05f, PaneHeight, 0.08f, design.TrimColor).At(0, 0, 0.13f);
        m.Box(PaneWidth, 0.05f, 0.08f, design.TrimColor).At(0, 0, 0.13f);
        // A tile shows on one side, and this turn points it outwards.
        m.Tile(PaneWidth, PaneHeight, isLit ? Lamplight.Tone(0.45f) : Navy).Turn(x: 90)
            .Fade(isLit ? Lamplight.Tone(0.6f) : Glass).Glow(isLit ? 1.3f : 0).Clear().At(0, 0, 0.14f);
        if (design.HasStainedGlass)
            StainedGlass(m);
        m.Box(1.4f, 0.08f, 0.3f, design.TrimColor).At(0, -0.68f, 0.2f);
        if (m.Chance(0.4f))
        {
            // Three boards nailed across, each 0.01 further out than the one below, so that
            // crooked ones can cross without sharing a plane.
            for (var i = -1; i <= 1; i++)
                m.Box(1.5f, 0.2f, 0.04f, WoodLight.Tone(m.Range(0.75f, 1))).Turn(z: m.Spread(16)).At(0, i * 0.34f, 0.27f + i * 0.01f);
        }
    });
}
