/*
 * Builds static models of boats, jetties and beach litter from shapes chained on a MeshBuilder.
 * Hulls are lofted through rings from Deck, which scales the one HullPlan to a width, length and
 * height, and are then painted by the position of their faces. Scattered things are made at the
 * origin, turned there and moved into place, with offsets drawn from the builder. HullPlan has to
 * stay above the models if builders run during static initialisation, as that goes in textual
 * order.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Boats, jetties and what the tide leaves.</summary>
public static class ShoreProps
{
    /// <summary>
    /// A hull seen from above, in units of half its width and half its length: from the bow down
    /// the +X side, across the flat stern and back up the other. Sharing it gives the rings of a
    /// loft the same number of points in the same order. Reversing the order would turn over the
    /// faces made from it.
    /// </summary>
    private static readonly (float X, float Z)[] HullPlan =
        [(0, 1), (0.6f, 0.72f), (1, 0.25f), (1, -0.6f), (0.7f, -1), (-0.7f, -1), (-1, -0.6f), (-1, 0.25f), (-0.6f, 0.72f)];

    public static readonly Model[] Rowboats = Model.Variants("Rowboat", 2, (m, variant) =>
    {
        var paint = variant == 0 ? Teal : Red.Tone(0.85f);
        // The rings climb the outside to 0.58, step in at the same height for the gunwale and go
        // down to a floor at 0.2, which leaves an open bowl. Wood is painted after white so that
        // it wins on the inner walls; the gunwale also faces up, but its height of 0.58 is above
        // the limit of 0.57 and it stays white.
        m.Loft(paint, Deck(0.4f, 1.4f, 0), Deck(0.7f, 1.8f, 0.4f), Deck(0.74f, 1.9f, 0.58f), Deck(0.66f, 1.8f, 0.58f),
            Deck(0.45f, 1.45f, 0.2f))
            .PaintFaces(White, (centre, _) => centre.Y > 0.42f).PaintFaces(Wood, (centre, normal) => normal.Y > 0.2f && centre.Y < 0.57f)
            .Solid();
        m.Block(1.25f, 0.05f, 0.28f, WoodLight).At(0, 0.42f, -0.9f).Repeat(2, z: 1.1f);
        m.Limb(new(-0.3f, 0.5f, -0.5f), new(0.9f, 0.65f, 1.2f), 0.025f, 0.05f, WoodLight, 4);
    });

    public static readonly Model LifeRaft = new("Life raft", m =>
    {
        // Painted after the stretch, so the white bands are 0.3 to either side of the middle in
        // final metres.
        m.Torus(1, 0.24f, Orange, 10, 6).Scale(1, 1, 1.4f).At(0, 0.2f, 0).PaintFaces(White, (centre, _) => MathF.Abs(centre.Z) < 0.3f)
            .Solid();
        m.Disc(1, Gunmetal).Scale(1, 1, 1.4f).At(0, 0.12f, 0);
        m.Add(Chests.Medical.Shut).Scale(0.7f).Turn(y: 20).At(0.1f, 0.12f, -0.5f);
    });

    /// <summary>Twelve metres long from the origin towards +Z, with its deck at the origin's height.</summary>
    public static readonly Model Jetty = new("Jetty", m =>
    {
        // Thirty planks at 0.4 make up the twelve metres, with centres from 0.2 to 11.8. A plank
        // is 0.08 thick around its centre, so at -0.04 its top is level with the origin.
        for (var i = 0; i < 30; i++)
        {
            m.Box(2.6f, 0.08f, 0.37f, Driftwood.Mix(WoodLight, m.Range(0.1f, 0.7f))).Turn(y: m.Spread(1.2f))
                .At(m.Spread(0.05f), -0.04f, 0.2f + i * 0.4f);
        }

        // One flat box serves as the collision of the whole deck, with its top at height 0 like
        // the planks.
        m.Barrier(2.6f, 0.3f, 12).At(0, -0.3f, 6);
        m.Cylinder(0.13f, 4.6f, WoodDark, 6, 0.03f).At(1.35f, -4, 0.3f).Repeat(5, z: 2.85f).MirrorX();
        // The product is positive in two opposite quarters, which gives the ring its red and white
        // pattern. This works only around the ring's own centre: after the move, X and Z would be
        // positive everywhere and the whole ring white.
        m.Torus(0.26f, 0.07f, Red).PaintFaces(White, (centre, _) => centre.X * centre.Z > 0).At(0.7f, 0.07f, 9.5f);
    });

    public static readonly Model Driftlog = new("Driftwood", m =>
    {
        m.Tube([(new(-1.4f, 0.15f, 0), 0.22f), (new(-0.2f, 0.15f, 0.2f), 0.17f), (new(0.8f, 0.3f, 0), 0.11f),
            (new(1.6f, 0.6f, 0.2f), 0.03f)], Driftwood.Tone(1.25f));
        m.Limb(new(0, 0.2f, 0.15f), new(0.7f, 0.25f, 0.95f), 0.09f, 0.02f, Driftwood.Tone(1.25f), 5);
        m.All.Mottle().At(0, -0.05f, 0);
    });

    public static readonly Model Seaweed = new("Seaweed", m =>
    {
        for (var i = 0; i < 6; i++)
        {
            Plants.Frond(m, m.Range(0.5f, 0.9f), 0.08f, Moss.Tone(m.Range(0.9f, 1.2f))).Scale(1, 0.3f, 1)
                .Turn(y: m.Spread(70)).At(m.Spread(0.4f), 0.06f, 0);
        }
    }, Finishes.Litter);

    /// <summary>A stretch of what the last high tide dropped, along X.</summary>
    public static readonly Model Wrack = new("Wrack", m =>
    {
        for (var i = 0; i < 30; i++)
        {
            // Kept because it is used twice: the weed's offset across the beach follows a sine of
            // its place along it, so the line winds, with a crest near 0.52 where along * 3 is a
            // quarter turn.
            var along = m.Spread(1.6f);
            var weed = m.Pick(Moss.Mix(Dirt, 0.5f), Mud.Mix(Moss, 0.4f).Tone(1.3f), Dirt.Tone(0.9f), Dirt.Mix(Sand, 0.5f));
            m.Disc(m.Range(0.06f, 0.17f), weed, 5).Scale(1.7f, 1, 0.45f).Turn(m.Spread(7), m.Spread(40), m.Spread(7))
                .At(along, m.Range(0.025f, 0.05f), m.Spread(0.13f) + 0.13f * MathF.Sin(along * 3));
        }

        for (var i = 0; i < 5; i++)
        {
            m.Limb(default, new(m.Range(0.2f, 0.5f), 0.04f, 0), 0.022f, 0.01f, Driftwood.Tone(1.2f), 3).Turn(y: m.Spread(60))
                .At(m.Spread(1.3f), 0.05f, m.Spread(0.3f));
            m.Cone(0.055f, 0.04f, m.Pick(White, Cream, Pink), 5, 0.02f).At(m.Spread(1.5f), 0.02f, m.Spread(0.5f));
        }
    }, Finishes.Litter);

    /// <summary>A gull came by on foot, and went.</summary>
    public static readonly Model BirdTracks = new("Bird tracks", m =>
    {
        for (var i = 0; i < 11; i++)
        {
            // The first turn twists a print on its own spot. The second follows the move and
            // swings it about the origin, by 3 degrees more for each step, which bends the trail
            // through 30 degrees in all.
            m.Group(() =>
            {
                for (var toe = -40; toe <= 40; toe += 40)
                    m.Face(Sand.Tone(0.74f), new(-0.02f, 0, 0), new(0, 0, 0.16f), new(0.02f, 0, 0)).Turn(y: toe);
            }).Turn(y: m.Spread(12)).At(i % 2 * 0.13f, 0.025f, (i - 5) * 0.27f).Turn(y: i * 3);
        }
    }, Finishes.Litter);

    public static readonly Model Footprints = new("Footprints", m =>
    {
        for (var i = 0; i < 6; i++)
        {
            // Even and odd prints fall on two sides 0.26 apart, and i - 2.5 centres the six on the
            // origin, from z -1.55 to 1.55.
            m.Group(() =>
            {
                m.Disc(0.075f, Sand.Tone(0.8f), 7).Scale(1, 1, 1.5f).At(0, 0, 0.07f);
                m.Disc(0.06f, Sand.Tone(0.84f), 6).At(0, 0, -0.1f);
            }).Turn(y: m.Spread(9)).At(i % 2 * 0.26f + m.Spread(0.03f), 0.03f, (i - 2.5f) * 0.62f);
        }
    }, Finishes.Litter);

    /// <summary>A sailing boat lying on her side, with her mast snapped.</summary>
    public static readonly Model Yacht = new("Yacht", m =>
    {
        // Rings lie at 0.6 and 0.9, the limits of the paint, so the red and navy bands have
        // straight edges.
        m.Loft(White, Deck(0.5f, 3, -0.2f), Deck(1.3f, 4, 0.6f), Deck(1.45f, 4.2f, 0.9f), Deck(1.55f, 4.5f, 1.4f), Deck(1.4f, 4.3f, 1.42f))
            .PaintFaces(Red.Tone(0.8f), (centre, _) => centre.Y < 0.6f).PaintFaces(Navy, (centre, _) => centre.Y is > 0.6f and < 0.9f)
            .Solid();
        m.Face(WoodLight, Deck(1.35f, 4.2f, 1.43f));
        m.Block(1.7f, 0.65f, 2.8f, White, 0.12f).Taper(0.85f, 0.85f).At(0, 1.4f, -0.3f);
        // Narrower than the cabin's foot, yet the windows show, as the taper has brought the walls
        // in to about 1.6 at this height.
        m.Block(1.64f, 0.2f, 0.45f, Navy).At(0, 1.65f, -1.1f).Repeat(3, z: 0.75f);
        m.Block(1.3f, 0.04f, 1.5f, WoodDark).At(0, 1.42f, -2.9f);
        m.Tube([(new(0, 1.4f, 1.5f), 0.08f), (new(0, 4.2f, 1.5f), 0.07f), (new(-3.6f, 1.4f, 0.4f), 0.05f)], Wood);
        m.Face(Cream, new(-0.1f, 4.1f, 1.5f), new(-3.3f, 1.6f, 0.5f), new(-1.7f, 1.5f, -1.5f)).TwoSided().Shade(0.2f);
        // The boat is built upright and heeled over last, so paint, cabin and mast lean with the
        // hull.
        m.All.Turn(z: 20).At(0, -0.1f, 0);
    }, Finishes.Structure);

    public static readonly Model Buoy = new("Buoy", m =>
    {
        m.Lathe([(0.3f, -0.3f), (0.7f, 0.1f), (0.7f, 0.4f), (0.25f, 0.6f), (0.18f, 1.2f), (0.12f, 1.7f)], Red)
            .PaintFaces(White, (centre, _) => centre.Y is > 0.6f and < 1.2f).Solid();
        m.Ball(0.15f, Lamplight, 6).Glow().At(0, 1.8f, 0);
        m.All.Turn(z: 18);
    });

    public static readonly Model FishRack = new("Fish rack", m =>
    {
        // The mirrored legs cross at about y 1.58, and the rail, at 1.62 with a radius of 0.035,
        // rests in that fork.
        m.Limb(new(1.2f, 0, 0.5f), new(1.2f, 1.9f, -0.1f), 0.04f, 0.04f, Wood, 4).MirrorZ().MirrorX().Solid();
        m.Limb(new(-1.4f, 1.62f, 0), new(1.4f, 1.62f, 0), 0.035f, 0.035f, WoodLight, 4);
        m.Ovals([(0.9f, 0, 0, 0), (1.08f, 0.1f, 0.04f, 0), (1.45f, 0.025f, 0.02f, 0), (1.58f, 0.1f, 0.01f, 0)], Glass, 4)
            .At(-0.9f, 0, 0).Repeat(6, x: 0.36f);
    });

    public static readonly Model DistressSign = new("Distress sign", m =>
    {
        // Lettering makes each stroke out of two triangles; stones are laid along its middle.
        var strokes = new MeshBuilder().Text("SOS", 2.6f, White).Turn(x: -90).Corners;
        // The letters are built in a separate MeshBuilder, so they only guide the stones and never
        // join the model. Six corners make one stroke: 0 and 5 lie at one end, 1 and 2 at the
        // other, and their midpoints give its centre line.
        for (var i = 0; i < strokes.Length; i += 6)
        {
            var from = (strokes[i].Position + strokes[i + 5].Position) / 2;
            var to = (strokes[i + 1].Position + strokes[i + 2].Position) / 2;
            // A stroke one metre long gets stones at 0.2, 0.58 and 0.96. One of 0.2 or less gets
            // none, so a direction is never taken from a stroke without length.
            for (var along = 0.2f; along < Vector3.Distance(from, to); along += 0.38f)
                m.Blob(m.Range(0.15f, 0.21f), RockDark).Scale(1, 0.7f, 1).At(from + (to - from).Normalized * along).At(0, 0.05f, 0);
        }
    }, Finishes.Litter);

    /// <summary>The outline of a hull at one height, pointed towards +Z.</summary>
    internal static Vector3[] Deck(float halfBeam, float halfLength, float y) =>
        [.. HullPlan.Select(point => new Vector3(point.X * halfBeam, y, point.Z * halfLength))];
}
