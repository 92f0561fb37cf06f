/*
 * Describes the shapes of the practice yard as models, each built by a function that adds pieces
 * to a mesh builder. Besides what is seen, many carry marks, named places where other code fits
 * doors, handles, lamps, boards or a slide, and solid pieces that stand in for detailed ones.
 * Several models are measured to fit one another, such as door and doorway, bench and drawer, or
 * lookout, pole and slide, so a change of size in one often calls for a change in its partner.
 * Planks builds the walls of the shed.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What the practice yard is built of.</summary>
internal static class YardModels
{
    /// <summary>
    /// The top of the deck. Posts, climbing wall, pole and slide are sized from it, but the six
    /// rows of holds are not: their highest stands at 0.5 + 5 * 0.46 = 2.8, just below the deck, so
    /// a taller lookout needs more rows.
    /// </summary>
    public const float LookoutHeight = 2.9f;
    /// <summary>
    /// Radius to the middle of the crank's rim. The spokes in FlagCrank are 0.19 long, a fixed
    /// length that ends inside the rim's thickness, so they have to change along with it.
    /// </summary>
    public const float CrankRadius = 0.2f;

    /// <summary>
    /// The top of the bench. Its boards are placed by their undersides, hence the 0.06 taken off
    /// below.
    /// </summary>
    private const float BenchHeight = 0.92f;
    /// <summary>
    /// Degrees below the horizontal. A smaller angle makes the slide longer, as it still has to
    /// come down the whole LookoutHeight.
    /// </summary>
    private const float SlideAngle = 48;

    public static readonly Model Sign = new("Yard sign", m =>
    {
        // Sunk 0.2 into the ground, the posts end at 2.3, which is where the lamp's mark stands on
        // one of them.
        m.Block(0.14f, 2.5f, 0.14f, Wood, 0.02f).Shade().At(1.05f, -0.2f, 0).Solid().MirrorX();
        m.Box(2.5f, 0.72f, 0.07f, WoodDark, 0.02f).At(0, 1.9f, 0.06f);
        // The board's face lies at z 0.095, so the letters at 0.1 stand just clear of it.
        m.Text("TRY IT", 0.3f, Cream).At(0, 2, 0.1f);
        m.Text("OUT HERE", 0.16f, Orange).At(0, 1.7f, 0.1f);
        m.Mark(PropMarks.Lamp).At(1.05f, 2.3f, 0);
    });

    /// <summary>A tool shed that is open in front, with a closet at one end. Its door and what is in it are fitted by the yard.</summary>
    public static readonly Model Shed = new("Yard shed", m =>
    {
        m.Block(6, 0.08f, 2.5f, Driftwood).Mottle().Solid();
        m.Group(() =>
        {
            m.Block(0.14f, 2.75f, 0.14f, WoodDark).At(-2.95f, 0, 1.2f).Solid();
            m.Block(0.14f, 2.75f, 0.14f, WoodDark).At(0.95f, 0, 1.2f).Solid();
            m.Block(0.14f, 2.75f, 0.14f, WoodDark).At(2.95f, 0, 1.2f);
        });
        // The back wall runs the full width. Next come the right end, the partition at 0.97 that
        // makes the closet, and a left end only 1.2 deep, which leaves the front half of that side
        // open.
        Planks(m, 6, 2.4f).At(0, 0, -1.2f);
        Planks(m, 2.4f, 2.4f).Turn(y: 90).At(2.97f, 0, 0);
        Planks(m, 2.4f, 2.5f).Turn(y: 90).At(0.97f, 0, 0);
        Planks(m, 1.2f, 2.4f).Turn(y: 90).At(-2.97f, 0, -0.6f);

        // Around the closet's doorway.
        Planks(m, 0.46f, 2.6f).At(1.22f, 0, 1.2f);
        // The two strips leave an opening from x 1.45 to 2.43. DoorLeaf, hung at the mark at 1.46,
        // fills 1.471 to 2.429, so strips, mark and leaf have to move together.
        Planks(m, 0.54f, 2.6f).At(2.7f, 0, 1.2f);
        // Its underside at 2.12 leaves 0.02 above a door that is 2 high and hangs at 0.1.
        m.Block(1, 0.5f, 0.05f, Wood).At(1.94f, 2.12f, 1.2f);
        m.Mark(PropMarks.Door).At(1.46f, 0.1f, 1.235f);

        m.Box(6.6f, 0.09f, 3.3f, Rust).Mottle(0.05f).Solid().Turn(x: 7).At(0, 2.72f, 0.1f);
        // Thirteen ribs, 0.5 apart, run from -3 to 3. They are laid out on the flat roof first and
        // then given the same turn and shift as the roof, which keeps them on its surface.
        m.Box(0.05f, 0.03f, 3.32f, Rust.Tone(0.7f)).At(-3, 0.05f, 0).Repeat(13, x: 0.5f).Turn(x: 7).At(0, 2.72f, 0.1f);
        m.Box(1.5f, 0.05f, 0.3f, WoodLight).Solid().At(2, 1.05f, -1).Repeat(2, y: 0.55f);
        // Its top is at 1.175, the height at which the toolbox below is set down.
        m.Box(2.6f, 0.05f, 0.3f, WoodLight).At(-1, 1.15f, -1.02f);
        m.Add(Goods.Sack).Scale(0.7f).At(-2.4f, 0.08f, -0.8f);
        m.Add(Chests.Toolbox.Shut).Scale(0.55f).At(-1.7f, 1.175f, -1.02f);
        // Works on all that has been added so far, so it stays last.
        m.All.ShadeCorners(0.5f, 0.25f);
    });

    /// <summary>Hangs from its own origin, towards +X.</summary>
    public static readonly Model DoorLeaf = new("Yard door", m =>
    {
        // Six boards at steps of 0.16, each 0.002 narrower than its step, which leaves a thin gap
        // between them.
        m.Block(0.158f, 2, 0.04f, Teal).Mottle(0.05f).At(0.08f, 0, 0).Repeat(6, x: 0.16f);
        m.Block(0.94f, 0.13f, 0.06f, Teal.Tone(0.75f)).At(0.48f, 0.25f, 0).Repeat(2, y: 1.35f);
        // Runs from the top of the lower crosspiece, 0.25 + 0.13 = 0.38, to the underside of the
        // upper one at 1.6.
        m.Beam(new(0.1f, 0.38f, 0.025f), new(0.86f, 1.6f, 0.025f), 0.12f, 0.02f, Teal.Tone(0.75f));
        m.Box(0.2f, 0.03f, 0.07f, Iron).At(0.1f, 0.31f, 0).Repeat(2, y: 1.35f);
        m.Text("BLADES", 0.09f, Cream).At(0.48f, 1.665f, 0.032f);
        m.Mark("Handle").At(0.84f, 1.02f, 0);

        // It turns on its outer edge, clear of the frame.
        m.All.At(0.01f, 0, -0.035f);
    });

    /// <summary>A bar on each side, pointing back along the door.</summary>
    public static readonly Model DoorHandle = new("Yard door handle", m =>
    {
        // The spindle goes through the door from z -0.08 to 0.08 and so reaches the grips on both
        // sides, which the mirrored group supplies.
        m.Cylinder(0.013f, 0.16f, Brass).Turn(x: 90).At(0, 0, -0.08f);
        m.Group(() =>
        {
            m.Cylinder(0.035f, 0.012f, Brass, 10).Turn(x: 90).At(0, 0, 0.025f);
            m.Limb(new(0, 0, 0.075f), new(-0.13f, 0, 0.075f), 0.013f, 0.011f, Brass);
        }).MirrorZ();
    });

    public static readonly Model Bench = new("Yard bench", m =>
    {
        m.Block(3.4f, 0.06f, 0.24f, WoodLight, 0.012f).Mottle().At(0, BenchHeight - 0.06f, -0.26f).Repeat(3, z: 0.26f);
        m.Block(0.1f, BenchHeight - 0.06f, 0.1f, Wood).Shade().Solid().At(1.58f, 0, 0.28f).MirrorX().MirrorZ();
        m.Block(3.1f, 0.12f, 0.05f, Wood).At(0, 0.2f, 0);
        // One solid slab covers the three boards, so small things can't catch in the 0.02 gaps
        // between them.
        m.Mark(Mark.Solid).Scale(3.4f, 0.06f, 0.8f).At(0, BenchHeight - 0.03f, 0);
        // Runners under the boards, with inner faces at 0.3 on either side. That leaves exactly
        // the 0.6 of the Drawer's front between them.
        m.Block(0.04f, 0.2f, 0.6f, Wood).At(-0.32f, 0.66f, 0).MirrorX();
    });

    /// <summary>Open at the top; its front is at its origin, and it reaches back.</summary>
    public static readonly Model Drawer = new("Yard drawer", m =>
    {
        m.Box(0.6f, 0.17f, 0.025f, Wood.Tone(1.15f), 0.006f).At(0, 0, 0);
        m.Text("AMMO", 0.04f, Palette.Cream).At(0, 0.025f, 0.0135f);
        m.Box(0.56f, 0.012f, 0.5f, WoodLight).At(0, -0.065f, -0.26f).Solid();
        m.Box(0.014f, 0.12f, 0.5f, WoodLight).At(0.275f, -0.01f, -0.26f).Solid().MirrorX();
        m.Box(0.56f, 0.12f, 0.014f, WoodLight).At(0, -0.01f, -0.51f).Solid();
        m.Limb(new(-0.08f, 0, 0.045f), new(0.08f, 0, 0.045f), 0.01f, 0.01f, Brass);
        // Short stubs that join the bar of the handle to the drawer's front.
        m.Limb(new(0.08f, 0, 0), new(0.08f, 0, 0.045f), 0.009f, 0.009f, Brass).MirrorX();
    });

    /// <summary>A sloping board on a post, with a mark for each thing on it.</summary>
    public static readonly Model Console = new("Yard console", m =>
    {
        m.Block(0.12f, 0.95f, 0.12f, Iron, 0.015f).Shade().Solid();
        m.Block(0.4f, 0.05f, 0.4f, Iron, 0.01f);
        // Labels and marks are placed on a level board and tilted with it as one group. The
        // board's top is at 0.025 here, so the marks at 0.026 and the letters at 0.027 lie just
        // above it.
        m.Group(() =>
        {
            m.Box(0.66f, 0.05f, 0.36f, Slate, 0.015f).Solid();
            m.Text("CRATES", 0.035f, Cream).Turn(x: -90).At(0.2f, 0.027f, 0.1f);
            m.Text("TIDY UP", 0.035f, Cream).Turn(x: -90).At(0.2f, 0.027f, -0.03f);
            m.Text("RANGE", 0.028f, Cream).Turn(x: -90).At(-0.17f, 0.027f, 0.155f);
            // The numbers stand around the dial's centre at x -0.17, z 0, and run anticlockwise
            // seen from above: far side, left, near side, right.
            m.Text("1", 0.03f, Orange).Turn(x: -90).At(-0.17f, 0.027f, -0.13f);
            m.Text("2", 0.03f, Orange).Turn(x: -90).At(-0.28f, 0.027f, 0);
            m.Text("3", 0.03f, Orange).Turn(x: -90).At(-0.17f, 0.027f, 0.115f);
            m.Text("4", 0.03f, Orange).Turn(x: -90).At(-0.06f, 0.027f, 0);
            // The dial's pointer lies along +Z, towards the 3. The half turn makes it start at the
            // 1.
            m.Mark("Dial").Turn(y: 180).At(-0.17f, 0.026f, 0);
            m.Mark("Crates").At(0.2f, 0.026f, 0.05f);
            m.Mark("Tidy").At(0.2f, 0.026f, -0.085f);
        }).Turn(x: 28).At(0, 1.02f, 0.02f);
    });

    public static readonly Model LeverPlate = new("Yard lever plate", m =>
    {
        m.Box(0.3f, 0.14f, 0.02f, Slate, 0.005f);
        m.Text("TARGETS", 0.042f, Cream).At(0, 0.028f, 0.0115f);
        m.Text("UP", 0.042f, Orange).At(0, -0.03f, 0.0115f);
    });

    /// <summary>Stands on its back and points along +Z.</summary>
    public static readonly Model Dial = new("Yard dial", m =>
    {
        m.Lathe([(0.062f, 0), (0.062f, 0.012f), (0.048f, 0.02f), (0.044f, 0.05f), (0.036f, 0.056f)], Gunmetal, 12);
        m.Box(0.02f, 0.024f, 0.09f, Gunmetal.Tone(1.4f), 0.005f).At(0, 0.06f, 0);
        // The glowing stroke lies on the +Z half of the grip only, which is what tells one end of
        // the knob from the other.
        m.Box(0.008f, 0.003f, 0.035f, Orange).Glow(0.6f).At(0, 0.073f, 0.025f);
    });

    public static readonly Model Rail = new("Yard rail", m =>
    {
        m.Block(0.05f, 0.08f, 9, Iron).At(0.2f, 0, 0).MirrorX();
        // Nine sleepers, 1 apart from -4 to 4, under rails that are 9 long.
        m.Block(0.7f, 0.06f, 0.14f, WoodDark).At(0, -0.02f, -4).Repeat(9, z: 1);
    });

    /// <summary>A bullseye on wheels.</summary>
    public static readonly Model Carriage = new("Yard carriage", m =>
    {
        m.Block(0.5f, 0.1f, 0.4f, Red.Tone(0.8f), 0.02f).At(0, 0.14f, 0);
        m.Cylinder(0.08f, 0.05f, Iron, 10).Turn(z: 90).At(0.24f, 0.15f, 0.13f).MirrorX().MirrorZ();
        m.Block(0.07f, 1.1f, 0.07f, Wood).At(0, 0.2f, -0.02f);
        m.Group(() =>
        {
            m.Cylinder(0.42f, 0.07f, Straw, 16, 0.02f);
            // Radii go 0.37, 0.27, 0.17, 0.07 from white to yellow. Each disc lies 0.002 above the
            // one before, since discs in one plane would flicker through each other. The turn that
            // follows makes the face look towards -Z.
            for (var ring = 0; ring < 4; ring++)
                m.Disc(0.37f - ring * 0.1f, new[] { White, Blue, Red, Yellow }[ring], 16).At(0, 0.072f + ring * 0.002f, 0);
        }).Turn(x: -90).At(0, 1.45f, 0);
    });

    public static readonly Model Splinter = new("Splinter", m =>
        m.Box(0.11f, 0.035f, 0.52f, WoodLight).Jitter(0.014f).Mottle(0.1f));

    /// <summary>A deck to climb up to, by boards on the left and rungs on the right, with a pole and a slide to come down by.</summary>
    public static readonly Model Lookout = new("Yard lookout", m =>
    {
        m.Block(0.16f, LookoutHeight + 1.05f, 0.16f, Bark, 0.02f).Shade().At(1.3f, -0.2f, 1).Solid().MirrorX().MirrorZ();
        m.Block(0.29f, 0.08f, 2.1f, WoodLight).Mottle().At(-1.16f, LookoutHeight - 0.08f, 0).Repeat(9, x: 0.29f);
        // A single slab under the feet, level with the top of the boards.
        m.Mark(Mark.Solid).Scale(2.7f, 0.1f, 2.1f).At(0, LookoutHeight - 0.05f, 0);
        m.Beam(new(-1.3f, 0.3f, -1), new(1.3f, 2.3f, -1), 0.1f, 0.06f, Wood);
        m.Group(() =>
        {
            m.Box(2.6f, 0.09f, 0.06f, Wood).At(0, LookoutHeight + 0.95f, -1.02f);
            m.Box(2.6f, 0.09f, 0.06f, Wood).At(0, LookoutHeight + 0.5f, -1.02f);
        }).Solid();

        // The wall behind the holds.
        m.Block(0.32f, LookoutHeight - 0.1f, 0.06f, Wood).Mottle(0.1f).At(-1.12f, 0, 0.97f).Repeat(8, x: 0.32f);
        // This mark is placed by its centre, hence half the height, while the planks above it are
        // placed by their feet.
        m.Mark(Mark.Solid).Scale(2.6f, LookoutHeight - 0.1f, 0.08f).At(0, (LookoutHeight - 0.1f) / 2, 0.97f);
        // Marks six rows, 0.46 apart. The boards zigzag, as odd rows shift by 0.24: row 3 is at x
        // -0.41, y 1.88, and row 4 is back at -0.65. The rungs go straight up.
        for (var row = 0; row < 6; row++)
        {
            m.Mark("Board").At(-0.65f + row % 2 * 0.24f, 0.5f + row * 0.46f, 1.05f);
            m.Mark("Rung").At(0.65f, 0.5f + row * 0.46f, 1.07f);
        }

        m.Box(1.9f, 0.26f, 0.04f, WoodDark, 0.01f).At(0, LookoutHeight + 0.72f, 1.1f);
        m.Text("CLIMBERS ONLY", 0.13f, Cream).At(0, LookoutHeight + 0.72f, 1.122f);
        m.Mark("Pole").At(1.75f, 0, -0.3f);
        m.Mark("Slide").At(-1.3f, LookoutHeight, -0.1f);
    });

    /// <summary>
    /// Half its depth is 0.05, so at a Board mark, z 1.05, its back just touches the wall's planks,
    /// whose face is at z 1.
    /// </summary>
    public static readonly Model ClimbingBoard = new("Climbing board", m => m.Box(0.5f, 0.07f, 0.1f, WoodLight, 0.015f));

    public static readonly Model SlidePole = new("Slide pole", m =>
    {
        m.Cylinder(0.03f, LookoutHeight + 1, Brass, 8);
        // From the lookout's Pole mark at x 1.75, z -0.3, this arm ends at x 1.3, z -1, where a
        // corner post of the deck stands.
        m.Beam(new(0, LookoutHeight + 0.9f, 0), new(-0.45f, LookoutHeight + 0.9f, -0.7f), 0.06f, 0.06f, Iron);
    });

    /// <summary>Starts at its top and runs down along -X.</summary>
    public static readonly Model Slide = new("Yard slide", m =>
    {
        // The slope is the long side of a right triangle with LookoutHeight as its rise: 2.9 / sin
        // 48° is about 3.9, and the foot ends about 2.6 out from the top.
        var length = LookoutHeight / MathF.Sin(float.DegreesToRadians(SlideAngle));
        // The slide is first moved back by half its length, which brings its top end to the
        // origin, and only then turned. The other way round it would not start at the deck's edge.
        m.Group(() =>
        {
            m.Box(length, 0.04f, 0.8f, Chrome).Solid();
            m.Box(length, 0.14f, 0.05f, Red).At(0, 0.06f, 0.4f).MirrorZ();
        }).At(-length / 2, 0, 0).Turn(z: SlideAngle);
    }, Finishes.Glossy);

    public static readonly Model Shelf = new("Yard shelf", m =>
    {
        m.Block(0.1f, 1.7f, 0.1f, Bark).Shade().At(0.85f, -0.1f, 0).Solid().MirrorX();
        m.Box(1.9f, 0.05f, 0.26f, WoodLight).At(0, 0.95f, 0).Solid();
        m.Box(1.9f, 0.05f, 0.26f, WoodLight).At(0, 1.45f, 0).Solid();
    });

    /// <summary>Something for a blade to sink into: a post wrapped in straw.</summary>
    public static readonly Model StabPost = new("Yard straw post", m =>
    {
        m.Cylinder(0.09f, 2.1f, Bark, 7).Shade().At(0, -0.1f, 0);
        m.Lathe([(0.18f, 0.75f), (0.26f, 0.85f), (0.27f, 1.3f), (0.25f, 1.62f), (0.15f, 1.74f)], Straw, 9).Jitter(0.012f).Mottle(0.08f);
        m.Torus(0.26f, 0.016f, Rope, 10, 4).At(0, 0.93f, 0).Repeat(3, y: 0.3f);
        m.Disc(0.09f, Red, 12).Turn(x: 90).At(0, 1.35f, 0.262f);
        // Two crossed feet: the copy is turned a quarter, and the first stays as it is.
        m.Block(0.8f, 0.08f, 0.12f, WoodDark).Copy().Turn(y: 90);
    });

    /// <summary>A crank in a frame, which hoists the flag beside it.</summary>
    public static readonly Model FlagPole = new("Yard flagpole", m =>
    {
        m.Cylinder(0.055f, 5.6f, White, 8).At(0, -0.2f, 0).Solid();
        m.Ball(0.09f, Gold, 8).At(0, 5.45f, 0);
        m.Block(0.12f, 0.34f, 0.16f, Iron, 0.02f).At(0, 0.93f, 0.1f);
        m.Limb(new(0.07f, 1.1f, 0), new(0.07f, 5.3f, 0), 0.006f, 0.006f, Rope, 3);
        // The crank's axis, in the middle of the iron housing's height and 0.01 in front of its
        // face. The hub of FlagCrank reaches 0.04 back from there, into the housing.
        m.Mark(PropMarks.Hinge).At(0, 1.1f, 0.19f);
    });

    public static readonly Model FlagCrank = new("Yard crank", m =>
    {
        m.Torus(CrankRadius, 0.018f, Red, 14, 5).Turn(x: 90);
        // Each Copy starts from the spoke before it, so the two turns of 120 give spokes at 0, 120
        // and 240 degrees.
        m.Limb(new(0, 0, 0), new(0, 0.19f, 0), 0.014f, 0.014f, Iron).Copy().Turn(z: 120).Copy().Turn(z: 120);
        m.Cylinder(0.035f, 0.06f, Iron, 8).Turn(x: 90).At(0, 0, -0.04f);
    });

    public static readonly Model Flag = new("Yard flag", m =>
    {
        // The warp waves the cloth by up to 0.05 each way: forward most near x 0.26, back most
        // near 0.79. The letters are added afterwards and stay flat, at z 0.07, in front of the
        // highest wave.
        m.Extrude([(0.06f, -0.42f), (0.06f, 0.42f), (1.25f, 0.3f), (1, 0), (1.25f, -0.3f)], 0.012f, Orange).Warp(point =>
            point with { Z = point.Z + 0.05f * MathF.Sin(point.X * 6) });
        m.Text("HAVEN", 0.2f, Cream).At(0.52f, 0, 0.07f);
    }, Finishes.Foliage);

    /// <summary>
    /// Builds a wall of upright planks, centred on x 0 and standing on y 0. The number of planks is
    /// rounded up, so none takes more than 0.3. A width of 0.46 gives 2 planks with a step of 0.23,
    /// centred at -0.115 and 0.115.
    /// </summary>
    private static Piece Planks(MeshBuilder m, float width, float height)
    {
        var count = Scalar.Ceiling(width / 0.3f);
        var step = width / count;
        return m.Group(() =>
        {
            for (var plank = 0; plank < count; plank++)
            {
                // Each plank is 0.01 narrower than its step for a visible gap, and varies a little
                // in height and tone.
                m.Block(step - 0.01f, height + m.Spread(0.03f), 0.05f, Wood.Mix(WoodLight, m.Range(0, 0.5f)).Tone(m.Range(0.85f, 1.05f)))
                    .At((plank + 0.5f) * step - width / 2, 0, 0);
            }

            // One barrier closes the whole wall, gaps included, at the nominal height whatever the
            // single planks came to.
            m.Barrier(width, height, 0.06f);
        });
    }
}
