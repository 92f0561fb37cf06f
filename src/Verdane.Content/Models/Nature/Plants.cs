/*
 * Builds small plants from a few faces each, as recipes that a Model runs against a MeshBuilder.
 * Most recipes loop over blades, leaves or heads, shape each one at the origin, tilt it, move it
 * out and then swing it around the Y axis. That order matters, because a Piece applies each
 * operation at once about the origin. The helpers at the end make the shared parts: Frond an
 * arching leaf, Sprays a leafy ball, Tuft a clump of grass and Blade a single stalk. Random sizes
 * and angles come from the builder.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Undergrowth and crops. None of it blocks the way.</summary>
public static class Plants
{
    /// <summary>
    /// Variant 0 is 0.36 high and variant 1 is 0.52, before Tuft varies each blade by a factor of
    /// 0.7 to 1.2.
    /// </summary>
    public static readonly Model[] Tufts =
        Model.Variants("Grass tuft", 2, (m, i) => Tuft(m, Grass, LeafLight, 0.36f + i * 0.16f), Finishes.Foliage);

    public static readonly Model DryTuft = new("Dry grass", m => Tuft(m, GrassDry, Straw, 0.55f), Finishes.Foliage);

    public static readonly Model[] Flowers = Model.Variants("Flowers", 4, (m, variant) =>
    {
        // Indexed by the variant, so it needs as many colours as the count of 4 passed above.
        var petals = new[] { White, Yellow, Purple.Tone(1.4f), Red.Tone(1.15f) }[variant];
        for (var i = 0; i < 6; i++)
        {
            var head = new Vector3(m.Spread(0.45f), m.Range(0.22f, 0.42f), m.Spread(0.45f));
            // The stem rises straight from the ground below the head. The head is built at the
            // origin and tilted there before it moves to the stem's tip; moving it first would
            // swing it off the stem.
            Blade(m, head with { Y = 0 }, head, 0.025f, Leaf);
            m.Group(() =>
            {
                m.Disc(0.09f, petals, 5);
                // Raised by 0.01 so that the centre does not share a plane with the petals and
                // flicker.
                m.Disc(0.028f, variant == 3 ? Black : Gold, 4).At(0, 0.01f, 0);
            }).Turn(x: m.Spread(25), z: m.Spread(25)).At(head);
        }
    }, Finishes.Foliage);

    public static readonly Model Clover = new("Clover", m =>
    {
        // Steps of 137 degrees, with the distance growing as the square root of i, spread the
        // leaves evenly over a round patch. The last, i = 21, lies about 0.64 from the middle.
        for (var i = 0; i < 22; i++)
        {
            var (size, color) = (m.Range(0.035f, 0.055f), GrassDark.Mix(Leaf, m.Range(0.2f, 1)));
            m.Group(() =>
            {
                // Each lobe is pushed out by its own radius so that its rim reaches the stem, then
                // its far edge is lifted by 12 degrees. The three tones, 0.94, 1 and 1.06, keep
                // the lobes distinct.
                for (var lobe = 0; lobe < 3; lobe++)
                    m.Disc(size, color.Tone(0.94f + lobe * 0.06f), 5).At(0, 0, size).Turn(x: -12).Turn(y: lobe * 120);
            }).Turn(x: m.Spread(14), z: m.Spread(14)).At(0, m.Range(0.05f, 0.12f), MathF.Sqrt(i) * 0.14f).Turn(y: i * 137);
        }
    }, Finishes.Litter);

    public static readonly Model Fern = new("Fern", m =>
    {
        // A negative X turn raises the tip of a frond that grows along +Z. Steps of 52 degrees put
        // the seventh at 312, which leaves 48 back to the first.
        for (var i = 0; i < 7; i++)
            Frond(m, m.Range(0.6f, 0.95f), 0.14f, LeafDark.Mix(Leaf, m.Range(0.4f, 1))).Turn(x: -m.Range(10, 35), y: i * 52);
    }, Finishes.Foliage);

    public static readonly Model[] Bushes = Model.Variants("Bush", 3, (m, variant) =>
    {
        var leaves = new[] { Leaf, LeafDark.Mix(Leaf, 0.5f), Leaf.Mix(GrassDry, 0.45f) }[variant];
        // The first ball is the large core in the middle. The other four sit 0.5 out, at 85, 170,
        // 255 and 340 degrees.
        for (var i = 0; i < 5; i++)
        {
            var radius = i == 0 ? 0.56f : m.Range(0.32f, 0.46f);
            Sprays(m, radius, leaves.Tone(m.Range(0.95f, 1.15f)), count: i == 0 ? 150 : 100)
                .At(0, radius * 0.7f, i == 0 ? 0 : 0.5f).Turn(y: i * 85);
        }

        // Shaded before the blossoms are added, so they keep their plain pink. Only variant 1
        // enters the loop below.
        m.All.Shade(0.15f);
        for (var i = 0; variant == 1 && i < 9; i++)
            m.Cone(0.06f, 0.08f, Pink, 4).At(0, m.Range(0.6f, 0.75f), m.Range(0.4f, 0.6f)).Turn(y: i * 67);
    }, Finishes.Foliage);

    public static readonly Model Reeds = new("Reeds", m =>
    {
        for (var i = 0; i < 9; i++)
        {
            var foot = new Vector3(m.Spread(0.35f), -0.2f, m.Spread(0.35f));
            // Scaling the foot by 1.8 leans the reed outward, but also takes its depth from -0.2
            // to -0.36, so tips end between 0.94 and 1.54 above the ground.
            var tip = foot * 1.8f + new Vector3(0, m.Range(1.3f, 1.9f), 0);
            Blade(m, foot, tip, 0.08f, LeafDark).Fade(LeafLight);
            // Reeds 0, 3 and 6 carry a brown head, laid along the blade's own line from 78% to 94%
            // of its length.
            if (i % 3 == 0)
                m.Limb(Vector3.Lerp(foot, tip, 0.78f), Vector3.Lerp(foot, tip, 0.94f), 0.04f, 0.04f, Bark, 4);
        }
    }, Finishes.Foliage);

    public static readonly Model LilyPads = new("Lily pads", m =>
    {
        // Each pad lies 0.003 above the last, so that pads which overlap do not share a plane.
        for (var i = 0; i < 4; i++)
            m.Disc(m.Range(0.2f, 0.36f), Leaf.Tone(m.Range(0.9f, 1.2f)), 7).At(0, 0.04f + i * 0.003f, 0.2f + i * 0.2f).Turn(y: i * 130);
        // The top radius is larger than the foot, so the flower opens upward. It stands on the
        // first pad, which is not turned and so stays at Z = 0.2.
        m.Cone(0.04f, 0.1f, Pink, 5, 0.12f).At(0, 0.05f, 0.2f);
    });

    public static readonly Model Toadstools = new("Toadstools", m =>
    {
        for (var i = 0; i < 3; i++)
        {
            m.Group(() =>
            {
                m.Cone(0.035f, 0.15f, Cream, 4, 0.025f);
                m.Lathe([(0.12f, 0.14f), (0.085f, 0.2f), (0, 0.235f)], Red, 8);
                // At this height the cap's side is about 0.1025 from the axis, so a spot centred
                // at 0.098 sits half sunk in it.
                m.Blob(0.02f, Cream).At(0, 0.17f, 0.098f).Around(5);
                m.Blob(0.022f, Cream).At(0.03f, 0.218f, 0);
            }).Scale(1.1f - i * 0.22f).At(0, 0, 0.16f).Turn(y: i * 125);
        }
    });

    public static readonly Model FallenLeaves = new("Fallen leaves", m =>
    {
        for (var i = 0; i < 12; i++)
        {
            // A ring of four has its flat sides facing the axes. Turning it by 45 degrees first
            // puts its corners there, so the uneven scale gives a long diamond and not a
            // rectangle.
            var leaf = m.Disc(0.1f, m.Pick(Autumn, Rust, Straw, Wood), 4).Turn(y: 45).Scale(0.65f, 1, 1.2f);
            leaf.Turn(x: m.Spread(15), y: m.Spread(180)).At(m.Spread(0.8f), 0.05f, m.Spread(0.8f));
        }
    }, Finishes.Litter);

    public static readonly Model Twigs = new("Twigs", m =>
    {
        m.Tube([(new(-0.6f, 0.03f, 0), 0.04f), (new(0, 0.07f, 0.1f), 0.035f), (new(0.7f, 0.04f, -0.05f), 0.015f)], Driftwood, 4);
        // Starts at the middle point of the tube above, with a smaller radius, so the joint is
        // hidden inside the thicker twig.
        m.Limb(new(0, 0.07f, 0.1f), new(0.4f, 0.1f, 0.45f), 0.025f, 0.01f, Driftwood, 3);
    }, Finishes.Litter);

    public static readonly Model Wheat = new("Wheat", m =>
    {
        for (var i = 0; i < 10; i++)
        {
            var foot = new Vector3(m.Spread(0.45f), 0, m.Spread(0.22f));
            var ear = foot + new Vector3(m.Spread(0.12f), m.Range(0.6f, 0.8f), m.Spread(0.12f));
            Blade(m, foot, ear, 0.05f, Straw.Tone(0.8f));
            // The profile begins 0.08 below the origin, so the ear overlaps its stalk and tilts
            // about the point where they meet.
            m.Lathe([(0, -0.08f), (0.05f, 0.02f), (0, 0.24f)], Straw.Tone(m.Range(0.95f, 1.15f)), 3).Turn(z: m.Spread(20)).At(ear);
        }
    }, Finishes.Foliage);

    public static readonly Model Maize = new("Maize", m =>
    {
        m.Cone(0.035f, 1.6f, LeafLight, 4, 0.015f).Fade(Straw);
        // Leaves climb from 0.35 to 1.23, while the share of Leaf falls from 0.6 to 0, so the top
        // one is plain LeafLight.
        for (var i = 0; i < 5; i++)
            Frond(m, 0.8f, 0.11f, LeafLight.Mix(Leaf, 0.6f - i * 0.15f)).Turn(x: -30, y: i * 140).At(0, 0.35f + i * 0.22f, 0);
        m.Limb(new(0, 0.8f, 0), new(0.15f, 1.08f, 0), 0.055f, 0.03f, Yellow, 4);
    }, Finishes.Foliage);

    public static readonly Model Cabbage = new("Cabbage", m =>
    {
        m.Blob(0.17f, LeafLight.Mix(White, 0.25f)).At(0, 0.15f, 0);
        Frond(m, 0.46f, 0.18f, Leaf.Mix(Teal, 0.3f)).Turn(x: -25).Around(5);
    });

    /// <summary>An arching leaf with a raised rib, growing from the origin along +Z.</summary>
    public static Piece Frond(MeshBuilder m, float length, float halfWidth, Color color) => m.Group(() =>
    {
        // The rib climbs to about 0.165 of the length at t = 0.44, then droops to 0.1 of the
        // length below its root at the tip. Callers tilt the frond up to offset this.
        Vector3 Rib(float t) => new(0, (t * 0.75f - t * t * 0.85f) * length, t * length);
        // Edges hang below the rib by 0.35 of their width, which makes the fold. Only the +X half
        // is built here; MirrorX adds the other before TwoSided adds the backs.
        Vector3 Edge(float t, float width) => Rib(t) + new Vector3(width, -width * 0.35f, 0);
        m.Triangle(Rib(0), Rib(0.35f), Edge(0.35f, halfWidth), color.Tone(0.85f));
        m.Face(color, Rib(0.35f), Rib(0.7f), Edge(0.7f, halfWidth * 0.8f), Edge(0.35f, halfWidth));
        m.Triangle(Rib(0.7f), Rib(1), Edge(0.7f, halfWidth * 0.8f), color.Tone(1.12f));
    }).MirrorX().TwoSided();

    /// <summary>A dark ball with small folded leaves all over, which point up and outward.</summary>
    private static Piece Sprays(MeshBuilder m, float radius, Color color, int count)
    {
        var start = m.Here;
        m.Blob(radius * 0.74f, color.Tone(0.78f)).Shade(0.4f);
        for (var i = 0; i < count; i++)
        {
            // Equal steps in height cover a sphere evenly. They run from just under 1 to about
            // -0.55, leaving the underside bare. A factor above 2 could take the height below -1
            // and make the square root NaN.
            var height = 1 - 1.55f * (i + 0.5f) / count;
            var flat = MathF.Sqrt(1 - height * height);
            var (sin, cos) = float.SinCos(i * 2.4f + m.Spread(0.3f));
            var outward = new Vector3(sin * flat, height, cos * flat);
            var lie = (outward * 0.55f + Vector3.Up * m.Range(0.1f, 0.7f) + new Vector3(cos, 0, -sin) * m.Spread(0.9f)).Normalized;
            var across = Vector3.Cross(lie, outward).Normalized * m.Range(0.04f, 0.06f);
            // Roots start at 0.72 of the radius, just inside the dark ball's 0.74, so that no leaf
            // floats free of it.
            var (root, length) = (outward * radius * 0.72f, m.Range(0.16f, 0.26f));
            // The tip dips back towards the ball while the middle does not, so the two triangles
            // that meet along the line from root to tip form a crease.
            var (middle, tip) = (root + lie * length * 0.5f, root + lie * length - outward * length * 0.12f);
            var leaf = color.Tone(m.Range(0.94f, 1.08f) + height * 0.12f);
            m.Triangle(root, tip, middle - across, leaf.Tone(0.95f));
            m.Triangle(root, middle + across, tip, leaf.Tone(1.05f));
        }

        return m.Since(start).Scale(1, 0.88f, 1);
    }

    private static void Tuft(MeshBuilder m, Color root, Color tip, float height)
    {
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = float.SinCos(i * 2.4f);
            var (outward, spread) = (new Vector3(sin, 0, cos), m.Range(0.04f, 0.14f));

            // Each leans over the middle, which would look hollow from the eyes of somebody who stands there.
            var foot = outward * spread * -0.3f + Vector3.Down * 0.03f;
            // At right angles to the lean, so the blade shows its full width from the side it
            // leans to. The top reaches 3.4 times the spread, at most about 0.48 from the middle.
            var across = new Vector3(cos, 0, -sin) * 0.06f;
            var top = outward * spread * 3.4f + Vector3.Up * height * m.Range(0.7f, 1.2f);
            m.Triangle(foot - across, top, foot + across, root.Tone(0.72f)).TwoSided().Smooth().Fade(tip.Tone(1.05f));
        }
    }

    private static Piece Blade(MeshBuilder m, Vector3 foot, Vector3 tip, float halfWidth, Color color)
    {
        // The blade's width lies level in a random direction, whichever way the blade leans, so a
        // clump does not vanish edge-on from one side.
        var (sin, cos) = float.SinCos(m.Range(0, 6.28f));
        var across = new Vector3(cos, 0, sin) * halfWidth;

        // Smoothing the two sides together leaves the normal pointing up, so blades take the same light as the ground.
        return m.Triangle(foot - across, tip, foot + across, color).TwoSided().Smooth();
    }
}
