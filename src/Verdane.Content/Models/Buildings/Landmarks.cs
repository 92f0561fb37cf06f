/*
 * Composes large models from simple shapes, measured in metres with Y up and the ground near zero.
 * A model's lambda adds pieces to a MeshBuilder, paints faces by where they lie or point, then
 * turns and moves them; Barrier boxes roughly follow the bulkier outlines. The freighter is spread
 * over private helpers that work on an upright hull and repeat its measurements, so a change to
 * the hull's outline must be carried into them. Its list is applied after they have run. StoneArch
 * reuses StandingStone, and Gate makes a new model from its arguments on each call.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The big shapes that tell one place from another at a distance.</summary>
public static class Landmarks
{
    public static readonly Model Lighthouse = new("Lighthouse", m =>
    {
        // The base starts 0.4 below ground, so uneven terrain does not show a gap under it.
        m.Cylinder(3.6f, 1.2f, Rock, 12, 0.15f).Mottle().At(0, -0.4f, 0);
        // Three boxes a third of a turn apart make a hexagon, because half of 3.8 against half of
        // 6.4 is an angle of about 30 degrees.
        m.Barrier(6.4f, 15, 3.8f).Around(3);
        // A band's top radius is the next one's bottom radius: 2.9 to 2.68, then 2.68 to 2.46. The
        // fifth ends at 1.8, where the gallery's flare begins, so changing the count or taper
        // means moving everything above.
        for (var i = 0; i < 5; i++)
        {
            m.Cone(2.9f - i * 0.22f, 2.3f, i % 2 == 0 ? White : Red, 12, 2.68f - i * 0.22f).Mottle(0.02f).At(0, 0.8f + i * 2.3f, 0);
            // The first pass makes the door at the foot, the later ones a small window in their
            // band. The distance from the axis shrinks by 0.21 a band to keep up with the
            // narrowing wall.
            m.Block(i == 0 ? 1.2f : 0.55f, i == 0 ? 1.9f : 0.85f, 0.4f, i == 0 ? Teal : Navy, 0.05f)
                .At(0, i == 0 ? 0.8f : 1.5f + i * 2.3f, 2.62f - i * 0.21f);
        }

        m.Cone(1.8f, 0.5f, Gunmetal, 12, 2.6f).At(0, 12, 0);
        m.Torus(2.5f, 0.04f, Gunmetal, 12, 3).At(0, 13.4f, 0);
        m.Cylinder(0.04f, 0.9f, Gunmetal, 3).At(0, 12.5f, 2.42f).Around(12);
        m.Cylinder(1.2f, 1.9f, Lamplight).Glow().At(0, 12.5f, 0);
        // Turning after the move swings the bar round the tower's axis. Half of the 45 degree step
        // puts a gap, not a bar, straight ahead.
        m.Block(0.1f, 1.9f, 0.1f, Gunmetal).At(0, 12.5f, 1.22f).Turn(y: 22.5f).Around(8);
        m.Lathe([(1.7f, 14.4f), (0.9f, 15.3f), (0.12f, 15.7f), (0, 16.6f)], Red);
        m.Add(CampProps.Lantern).Scale(1.4f).At(1, 2.3f, 2.75f);
    }, Finishes.Structure);

    /// <summary>Forty metres long, bow towards +Z, listing to +X.</summary>
    public static readonly Model Freighter = new("Freighter", m =>
    {
        (float HalfBeam, float HalfLength, float Y)[] decks =
            [(3.2f, 16.5f, -1.5f), (4.6f, 18.5f, 1.6f), (4.7f, 18.7f, 1.9f), (5, 20, 4.6f), (4.8f, 19.7f, 4.6f), (4.7f, 19.5f, 3.9f)];
        // The outlines run up the outside, in over the rim at 4.6 and down to the deck at 3.9,
        // which leaves a bulwark 0.7 high. Paint goes by the height of a face's centre: the strip
        // from 1.6 to 1.9 centres on 1.75 and turns white, as does the flat rim, while the sides
        // above keep the navy.
        m.Loft(Navy.Tone(1.25f), [.. decks.Select(deck => ShoreProps.Deck(deck.HalfBeam, deck.HalfLength, deck.Y))])
            .PaintFaces(Red.Mix(Rust, 0.5f), (centre, _) => centre.Y < 1.6f)
            .PaintFaces(White, (centre, _) => centre.Y is > 1.6f and < 1.9f or > 4.55f)
            .PaintFaces(Rust.Mix(Olive, 0.45f), (centre, normal) => normal.Y > 0.9f && centre.Y < 4).Mottle(0.05f);
        // This box and the next meet at z = 8, the narrower one standing in for the bow; the third
        // covers the bridge.
        m.Barrier(9, 6, 26).At(0, -1.5f, -5);
        m.Barrier(5.4f, 6, 8).At(0, -1.5f, 12);
        m.Barrier(7, 4.7f, 6).At(0, 3.9f, -13);
        // The sides widen by 0.3 over a rise of 2.7, which is a lean of 6.3 degrees. The second
        // name is a half turn of the first, since a mirrored one would read backwards.
        m.Text("MERIDIAN", 0.9f, White).Turn(x: 6.3f, y: 90).At(4.9f, 3.4f, 0).Around(2);
        // Five portholes, from z = -11 to -5. The streak hangs from the porthole's centre whatever
        // its length, and the mirror gives both sides the same one.
        for (var z = -11f; z < -4; z += 1.5f)
        {
            var streak = m.Range(0.8f, 1.8f);
            m.Group(() =>
            {
                m.Tile(0.3f, streak, Navy.Tone(1.25f)).Turn(x: 90).Fade(Rust).At(0, -streak / 2, 0);
                m.Torus(0.24f, 0.05f, Brass, 8, 3).Turn(x: 90);
                m.Disc(0.24f, Black).Turn(x: 90).At(0, 0, 0.01f);
            }).Turn(x: 6.3f, y: 90).At(4.94f, 3.8f, z).MirrorX();
        }

        Plating(m);
        // Six containers fill two rows of three on the deck, and the last two go on top of the row
        // at z = -4. For i = 7 that is x = 0, y = 6.4.
        for (var i = 0; i < 8; i++)
            m.Add(Goods.Containers[i * 3 % 4]).Turn(y: m.Spread(4)).At(i % 3 * 2.65f - 2.65f, i < 6 ? 3.9f : 6.4f, i / 3 % 2 * 6.5f - 4);
        Bridge(m).At(0, 3.9f, -13);
        m.Cone(0.2f, 6, Cream, 6, 0.08f).At(0, 3.9f, 13);
        m.Add(IndustrialProps.CableReel).At(0, 3.9f, 10);
        Foredeck(m);
        // The list comes last because the parts above are placed in the measurements of an upright
        // ship.
        m.All.Turn(x: -2, z: -9);
    }, Finishes.Structure);

    public static readonly Model CoolingTower = new("Cooling tower", m =>
    {
        // The profile narrows to 4.2 at a height of 12, flares to the lip and turns back down
        // inside, so the mouth has thickness when seen from above.
        m.Lathe([(7, 1.2f), (6.2f, 3.1f), (5.6f, 5), (5, 7), (4.5f, 9), (4.28f, 10.5f), (4.2f, 12), (4.4f, 14), (4.7f, 15.5f),
            (4.3f, 15.5f), (3.8f, 11)], Concrete.Tone(1.1f), 20)
            .PaintFaces(Red.Tone(0.85f), (centre, _) => centre.Y is > 14 and < 15.4f).Mottle(0.035f).Shade(0.3f);
        // These radii and heights repeat rings of the profile above and must change with it, or
        // the hoops float or sink into the shell.
        foreach (var (radius, y) in (ReadOnlySpan<(float, float)>)[(6.2f, 3.1f), (5.6f, 5), (5, 7), (4.5f, 9), (4.2f, 12)])
            m.Torus(radius, 0.045f, Concrete.Tone(0.8f), 20, 3).At(0, y, 0);
        m.Cylinder(6.3f, 1.6f, Black, 20).At(0, -0.3f, 0);
        // A leg and its mirror image form a V. Its tops reach about 8.5 degrees to either side,
        // almost half of the 18 degree step, so neighbouring Vs nearly touch.
        m.Beam(new(0, -0.3f, 7.3f), new(1, 1.4f, 6.7f), 0.3f, 0.3f, Concrete).MirrorX().Around(20);
        // Boxes at steps of 45 degrees add up to an octagon round the foot; the three on the next
        // line make a hexagon for the narrower upper part.
        m.Barrier(13.4f, 8, 5.6f).Around(4).Copy().Turn(y: 45);
        m.Barrier(9, 7.5f, 5.2f).At(0, 8, 0).Around(3);
    }, Finishes.Structure);

    public static readonly Model RadioMast = new("Radio mast", m =>
    {
        // Bands are 4.2 high, a fifth of the mast, and the even ones are red: up to 4.2, from 8.4
        // to 12.6 and from 16.8. Faces within 0.3 of the ground stay white.
        Lattice.Tower(m, 2, 0.25f, 21, 10, White).PaintFaces(Red, (centre, _) => centre.Y > 0.3f && (int)(centre.Y / 4.2f) % 2 == 0);
        // The copy starts from the first drum's place, so it ends up a third of a turn round the
        // mast and 3 higher, at 12.
        m.Cylinder(0.7f, 0.4f, White, 10, 0.1f).Turn(x: 90).At(0.5f, 9, 1.3f).Copy().Turn(y: 120).At(0, 3, 0);
        m.Cylinder(0.05f, 3, Steel, 4).At(0, 21, 0);
        m.Ball(0.25f, Ember).Glow().At(0, 24, 0);
    }, Finishes.Structure);

    public static readonly Model WaterTower = new("Water tower", m =>
    {
        Lattice.Tower(m, 2, 1.5f, 7, 3, Rust);
        // The tank's underside slopes from 6.6 to 7.3, where the legs and the central pipe, both 7
        // high, run into it.
        m.Lathe([(1, 6.6f), (2.5f, 7.3f), (2.5f, 10)], Teal.Mix(White, 0.4f), 14).Mottle(0.03f).Shade();
        m.Cone(2.75f, 1.2f, Rust, 14).Mottle().At(0, 10, 0);
        m.Cylinder(0.2f, 7, Iron, 6);
    }, Finishes.Structure);

    public static readonly Model GuardTower = new("Guard tower", m =>
    {
        // The shaft reaches 5.5 and so ends inside the cabin's floor slab at 5.3. From there the
        // parts stack exactly: 6.3 for the lit band, 7.4 for the roof.
        m.Block(2.4f, 5.8f, 2.4f, Concrete.Tone(0.9f), 0.1f).Shade(0.35f).At(0, -0.3f, 0).Solid();
        m.Block(3.4f, 1, 3.4f, RockDark.Tone(1.2f), 0.08f).At(0, 5.3f, 0);
        m.Block(3, 1.1f, 3, Lamplight.Tone(0.7f)).Glow(0.5f).At(0, 6.3f, 0);
        // A middle post and a corner post per side; four quarter turns give eight posts without
        // doubling a corner.
        m.Block(0.2f, 1.1f, 0.2f, Gunmetal).At(0, 6.3f, 1.5f).Repeat(2, x: 1.5f).Around(4);
        m.Cone(2.8f, 1, Slate, 4).At(0, 7.4f, 0);
        m.Mark(PropMarks.Lamp).At(0, 4.5f, 2.5f);
    }, Finishes.Structure);

    public static readonly Model StandingStone = new("Standing stone", m =>
    {
        m.Ovals([(-0.3f, 0.8f, 0.55f, 0), (0.5f, 0.74f, 0.5f, 0), (1.4f, 0.66f, 0.45f, 0), (2.3f, 0.58f, 0.4f, 0),
            (2.85f, 0.42f, 0.3f, 0.03f), (2.95f, 0.2f, 0.15f, 0)], Rock.Mix(Moss, 0.15f), 7)
            .Jitter(0.05f).Solid()
            .PaintFaces(Cream.Mix(Rock, 0.8f), (centre, _) => Noise.Layered(centre.X * 2 + centre.Z, centre.Y * 1.7f, 2, seed: 8) > 0.6f)
            .PaintFaces(Moss.Mix(Rock, 0.3f), (centre, normal) => normal.Y > 0.5f || centre.Y < 0.35f)
            .Mottle(0.08f).Shade(0.35f);
        // The second ring is 0.02 further back because the stone gets thinner towards its top.
        m.Torus(0.22f, 0.03f, Electric, 5, 3).Turn(x: 90).Glow(0.7f).At(0, 1.2f, 0.395f).Repeat(2, y: 0.55f, z: -0.02f);
    }, Finishes.Structure);

    public static readonly Model StoneArch = new("Stone arch", m =>
    {
        // StandingStone has to stay declared above this field: static fields are initialised in
        // textual order, and it would still be null if this lambda ran at once.
        m.Add(StandingStone).At(1.2f, 0, 0).MirrorX();
        // Painting by position happens before the move, while the block is centred on X, so the
        // moss covers the +X half of its top.
        m.Block(3.9f, 0.75f, 1, Rock, 0.2f).Jitter(0.08f).PaintFaces(Moss, (centre, normal) => normal.Y > 0.6f && centre.X > 0)
            .Mottle().At(0, 2.8f, 0);
    }, Finishes.Structure);

    /// <summary>An arch to walk through along Z, with its name on top.</summary>
    public static Model Gate(string words, Color posts, float width) => new($"Gate {words}", m =>
    {
        // The posts stand width apart between their centres, so the free passage is half a metre
        // narrower.
        m.Block(0.5f, 4.4f, 0.5f, posts, 0.08f).Shade().At(width / 2, -0.3f, 0).Solid().MirrorX();
        m.Block(width + 1.2f, 0.25f, 0.3f, posts, 0.04f).At(0, 3.6f, 0);

        // Whoever walks behind the sign is outlined on it.
        m.Barrier(words.Length * 0.5f + 0.6f, 1.25f, 0.3f).At(0, 3.35f, 0.2f);
        // The board grows by 0.5 a letter, so eight letters make it 4.6 wide. It is tilted about
        // its own centre before being raised, and the barrier above repeats its width.
        m.Group(() =>
        {
            m.Box(words.Length * 0.5f + 0.6f, 0.9f, 0.1f, WoodDark, 0.03f);
            m.Text(words, 0.56f, Cream).At(0, 0, 0.055f);
        }).Turn(x: -18).At(0, 4.1f, 0.25f);
        m.Add(CampProps.Lantern).Scale(1.3f).At(width / 2, 2.4f, 0.4f).MirrorX();
    });

    /// <summary>Planks, a hatch and what her crew moored her with, ahead of the freighter's cargo.</summary>
    private static void Foredeck(MeshBuilder m) => m.Group(() =>
    {
        // The planks share their aft end at z = 5.2 and get shorter outwards, from 11.5 in the
        // middle to about 6.2 at the edge, following the bow. The limit of 3.4 keeps rounding from
        // dropping the plank at 3.3. Heights in this group count from the deck.
        for (var x = -3.3f; x < 3.4f; x += 0.55f)
        {
            var length = 11.5f - MathF.Abs(x) * 1.6f;
            m.Tile(0.06f, length, WoodDark.Tone(0.8f)).At(x, 0.012f, 5.2f + length / 2);
        }

        m.Block(3, 0.4f, 2.2f, Steel.Mix(Rust, 0.35f), 0.04f).Shade().At(0, 0, 7.2f);
        m.Block(0.1f, 0.06f, 2, Iron).At(-1, 0.4f, 7.2f).Repeat(3, x: 1);
        m.Lathe([(0.2f, 0), (0.13f, 0.08f), (0.13f, 0.4f), (0.2f, 0.44f), (0.18f, 0.52f)], Iron, 7).At(1.7f, 0, 12).Repeat(2, z: 0.7f).MirrorX();
        m.Torus(0.42f, 0.07f, Rope, 10, 4).At(1.1f, 0.07f, 11.2f).Repeat(3, y: 0.12f);
        m.Tube([(new(1.1f, 0.1f, 11.6f), 0.05f), (new(0.6f, 0.05f, 12.6f), 0.05f), (new(1.6f, 0.3f, 12.3f), 0.05f)], Rope, 4);
        m.Add(Goods.Crate).Turn(y: 24).At(-2.2f, 0, 9.4f);
        m.Torus(0.3f, 0.09f, Orange, 10, 5).Turn(x: 8).At(-1.2f, 0.1f, 10.8f);
    }).At(0, 3.9f, 0);

    /// <summary>Seams, rust and a hole in the freighter's flat sides, and the anchors at her bow.</summary>
    private static void Plating(MeshBuilder m)
    {
        // The slope of the hull's upper sides; it holds only between the outlines at 1.9 and 4.6.
        const float Lean = 6.3f;
        // Less than a right angle, so the anchors face a little forward with the curve of the bow.
        const float BowTurn = 78;

        // The sides are built one after the other, not mirrored, so that their rust differs.
        for (var side = -1; side <= 1; side += 2)
        {
            for (var z = -11.6f; z < 5; z += 2.75f)
                m.Tile(0.05f, 2.6f, Navy.Tone(0.8f)).Turn(x: 90).Turn(x: Lean, y: 90 * side).At(side * 4.87f, 3.22f, z);
            m.Tile(16.6f, 0.05f, Navy.Tone(0.8f)).Turn(x: 90).Turn(x: Lean, y: 90 * side).At(side * 4.835f, 2.8f, -3.4f);
            for (var i = 0; i < 16; i++)
            {
                var length = m.Range(0.5f, 2.3f);
                // The streak is shifted by half its length before it is turned, which keeps its
                // upper end at 4.5 under the rim for any length.
                m.Tile(m.Range(0.08f, 0.4f), length, Navy.Tone(1.2f)).Turn(x: 90).Fade(Rust).At(0, -length / 2, 0)
                    .Turn(x: Lean, y: 90 * side).At(side * 5.01f, 4.5f, m.Range(-11.5f, 4.8f));
            }

            // The lower hull widens by 1.4 over 3.1, hence 24 degrees. The holes are staggered: z
            // = -1.5 on the +X side and -6.5 on the other.
            Gash(m).Turn(x: 24, y: 90 * side).At(side * 4.17f, 0.6f, side * 2.5f - 4);
        }

        m.Group(() =>
        {
            m.Disc(0.3f, Black, 8).Turn(x: 90).At(0, 0, 0.02f);
            m.Limb(new(0, 0, 0.06f), new(0, -1.15f, 0.12f), 0.07f, 0.07f, Gunmetal, 5);
            m.Limb(new(0, -1.15f, 0.12f), new(0.5f, -0.75f, 0.12f), 0.09f, 0.03f, Gunmetal, 5).MirrorX();
        }).Turn(x: Lean, y: BowTurn).At(3.75f, 4, 11).MirrorX();

        m.Group(() =>
        {
            // These outlines repeat the freighter's, but the upper one stops at 4.5 to leave the
            // white rim free.
            BowPlates(m, Navy.Tone(1.25f), ShoreProps.Deck(4.7f, 18.7f, 1.9f), ShoreProps.Deck(5, 20, 4.5f));
            BowPlates(m, Red.Mix(Rust, 0.5f), ShoreProps.Deck(3.2f, 16.5f, -1.5f), ShoreProps.Deck(4.6f, 18.5f, 1.6f));
        }).MirrorX();
    }

    /// <summary>
    /// The seams and rust of a ship's plates where a side bends in towards the stem, between the outlines of the hull at two heights.
    /// </summary>
    private static void BowPlates(MeshBuilder m, Color paint, Vector3[] low, Vector3[] high)
    {
        // Two stretches are covered, from point 0 to 1 and from 1 to 2, so both outlines need at
        // least three points in matching order.
        for (var bend = 0; bend < 2; bend++)
        {
            var along = low[bend + 1] - low[bend];
            // The level direction at right angles to the edge, 0.03 long, which lifts the plates
            // off the hull so the two surfaces don't coincide.
            var outward = new Vector3(-along.Z, 0, along.X).Normalized * 0.03f;
            var length = along.Length();
            // Takes the same fraction of the way along both outlines, then blends between them.
            // With a length of 4, On(1, 0.5f) is a quarter along and halfway up.
            Vector3 On(float metres, float height) => outward + Vector3.Lerp(
                Vector3.Lerp(low[bend], low[bend + 1], metres / length), Vector3.Lerp(high[bend], high[bend + 1], metres / length), height);
            Piece Plate(Color color, float from, float to, float bottom, float top) =>
                m.Face(color, On(from, bottom), On(to, bottom), On(to, top), On(from, top)).TwoSided();

            Plate(paint.Tone(0.72f), 0, length, 0.49f, 0.51f);
            for (var metres = 0.9f; metres < length; metres += 1.9f)
            {
                Plate(paint.Tone(0.72f), metres, metres + 0.05f, 0, 1);
                // One panel is tinted between two seams, either below or above the middle one: 0
                // to 0.49 or 0.51 to 1.
                var bottom = m.Chance(0.5f) ? 0 : 0.51f;
                Plate(paint.Tone(m.Range(0.86f, 1.1f)), metres + 0.05f, MathF.Min(metres + 1.9f, length), bottom, bottom + 0.49f);
                // Rust starts at the top edge or at the middle seam and runs down from there.
                var (at, top) = (metres + m.Range(0, 1.2f), m.Chance(0.6f) ? 1 : 0.5f);
                Plate(paint, at, at + m.Range(0.1f, 0.45f), top - m.Range(0.2f, 0.48f), top).Fade(Rust);
            }
        }
    }

    /// <summary>A hole in the plates, which are bent outwards round it.</summary>
    private static Piece Gash(MeshBuilder m) => m.Group(() =>
    {
        var rim = new Vector3[9];
        // Nine points 40 degrees apart close the circle. The uneven radius makes the edge ragged,
        // and the last factor stretches it sideways.
        for (var i = 0; i < rim.Length; i++)
            rim[i] = Quaternion.FromEuler(0, 0, i * 40) * Vector3.Right * m.Range(0.6f, 1) * new Vector3(1.5f, 0.75f, 1);
        m.Face(Black, rim);
        for (var i = 0; i < rim.Length; i++)
        {
            var (from, to) = (rim[i], rim[(i + 1) % rim.Length]);
            // A factor of 0.5 would be the middle of the edge, so the tip always lies beyond it,
            // away from the hole, and is lifted out of the plane.
            var tip = (from + to) * m.Range(0.55f, 0.75f) + Vector3.Forward * m.Range(0.15f, 0.4f);
            m.Face(Rust.Tone(m.Range(0.6f, 1)), from, to, tip).TwoSided();
        }
    });

    private static Piece Bridge(MeshBuilder m) => m.Group(() =>
    {
        for (var deck = 0; deck < 2; deck++)
        {
            var (width, y) = (7.4f - deck * 1.2f, deck * 2.3f);
            m.Block(width, 2.3f, 6 - deck, White.Tone(0.92f), 0.1f).Shade(0.2f).At(0, y, 0);
            m.Block(width + 0.8f, 0.12f, 6.8f - deck, Teal.Mix(Steel, 0.65f)).At(0, y + 2.3f, 0);
            // Seven posts centred on the deck: from -3.3 in steps of 1.1 below, from -2.8 in steps
            // of 0.93 above. The f suffixes matter, as whole-number division would give zero.
            m.Cylinder(0.035f, 0.8f, White, 3).At(width / 2 + 0.3f, y + 2.4f, deck / 2f - 3.3f).Repeat(7, z: 1.1f - deck / 6f).MirrorX();
            m.Block(0.06f, 0.06f, 6.7f - deck, White).At(width / 2 + 0.3f, y + 3.2f, 0).MirrorX();
            // One block runs right through the deck and sticks out 0.02 at either end, which makes
            // a window on both sides; the next line does the same from front to back.
            m.Block(width + 0.04f, 0.7f, 0.8f, Navy).At(0, y + 1.1f, -1.7f).Repeat(4, z: 1.15f);
            m.Block(0.85f, 0.7f, 6.04f - deck, Navy).At(-2.2f, y + 1.1f, 0).Repeat(5, x: 1.1f);
        }

        m.Lathe([(1, 4.6f), (0.92f, 6.2f), (0.88f, 7)], Orange, 10).PaintFaces(Black, (centre, _) => centre.Y > 6.2f).At(0, 0, -1);
        m.Pipe(0.9f, 0.7f, 0.2f, Gunmetal, 10).At(0, 7, -1);
        m.Add(ShoreProps.LifeRaft).Scale(0.6f).At(2.1f, 4.7f, 0.6f);
        m.Add(IndustrialProps.SatelliteDish).Scale(0.4f).At(-1.8f, 4.7f, 1.3f);
    });
}
