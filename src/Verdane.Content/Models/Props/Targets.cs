/*
 * Builds a straw bullseye, a pop-up figure, a training dummy and two nests. The first three are
 * put together by hand, with painted marks set slightly in front of the surface behind them. Both
 * nests come from Hive, which takes the colour of the spikes and shapes the mound with Bulge, then
 * rings it with eight groups of roots, sacs and ribs; Sac makes a glowing lump with its socket as
 * one piece.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Things to practise on, and the nest that the infected crawl out of.</summary>
public static class Targets
{
    public static readonly Model Bullseye = new("Bullseye", m =>
    {
        m.Limb(new(0, 0, -0.7f), new(0, 1.6f, -0.1f), 0.04f, 0.03f, Wood, 4);
        m.Limb(new(0.5f, 0, 0.2f), new(0.1f, 1.6f, -0.15f), 0.04f, 0.03f, Wood, 4).MirrorX();
        // The target is built lying flat, face up, and then stood up as a whole. Turning it 76
        // degrees rather than 90 leaves the face leaning back by 14.
        m.Group(() =>
        {
            m.Cylinder(0.58f, 0.14f, Straw, 14, 0.03f).Solid();
            // These discs are turned over to face downwards, as they form the target's back once
            // it stands.
            m.Disc(0.44f, Straw.Tone(0.78f), 14).Turn(x: 180).At(0, -0.002f, 0);
            m.Disc(0.26f, Straw.Tone(0.95f), 14).Turn(x: 180).At(0, -0.004f, 0);
            m.Box(1.1f, 0.05f, 0.07f, Wood).At(0, -0.02f, 0.3f).MirrorZ();
            // Radii of 0.5, 0.37, 0.24 and 0.11 are stacked 0.003 apart above the straw's top at
            // 0.14, so each smaller ring shows on the larger one.
            for (var i = 0; i < 4; i++)
                m.Disc(0.5f - i * 0.13f, new[] { White, Blue, Red, Yellow }[i], 14).At(0, 0.143f + i * 0.003f, 0);
        }).Turn(x: 76).At(0, 1.15f, 0);
    });

    /// <summary>A cut-out figure that falls backwards when hit.</summary>
    public static readonly HingedProp PopUp = new(
        new Model("Pop-up target", m =>
        {
            m.Block(0.7f, 0.16f, 0.45f, Iron, 0.03f);
            // The mark is on top of the base, and the figure is modelled with its foot at its own
            // origin, so the two meet at the hinge.
            m.Mark(PropMarks.Hinge).At(0, 0.16f, 0);
        }),
        new Model("Pop-up figure", m =>
        {
            m.Block(0.08f, 0.6f, 0.04f, Wood);
            m.Extrude([(-0.24f, 0.5f), (-0.34f, 1.15f), (-0.1f, 1.28f), (0.1f, 1.28f), (0.34f, 1.15f), (0.24f, 0.5f)], 0.04f, Rot, 0.008f);
            m.Cylinder(0.16f, 0.04f, Rot, 10).Turn(x: 90).At(0, 1.42f, -0.02f);
            // Comes before the painted rings and letters, so that only the wooden cut-out is made
            // solid.
            m.All.Solid();
            m.Disc(0.16f, White).Turn(x: 90).At(0, 0.95f, 0.023f);
            m.Disc(0.08f, Red).Turn(x: 90).At(0, 0.95f, 0.026f);
            m.Text("XX", 0.09f, Black).At(0, 1.45f, 0.023f);
        }),
        new Vector3(-85, 0, 0));

    public static readonly Model Dummy = new("Training dummy", m =>
    {
        m.Block(0.9f, 0.1f, 0.14f, WoodDark).Turn(y: 45).MirrorX();
        m.Cylinder(0.06f, 1.5f, Wood, 6);
        m.Ovals([(0.65f, 0.18f, 0.14f, 0), (0.85f, 0.25f, 0.2f, 0), (1.3f, 0.31f, 0.21f, 0), (1.45f, 0.12f, 0.1f, 0)], Canvas, 12)
            .Mottle(0.08f).Shade().Solid();
        m.Torus(0.24f, 0.02f, Rope, 12, 4).Scale(1.05f, 1, 0.85f).At(0, 0.88f, 0);
        m.Limb(new(0, 1.3f, 0), new(0.62f, 1.25f, 0.1f), 0.08f, 0.06f, Canvas, 8).Mottle(0.08f).MirrorX();
        m.Torus(0.068f, 0.013f, Rope, 8, 4).Turn(z: 85).At(0.53f, 1.26f, 0.085f).MirrorX();
        m.Limb(new(0.58f, 1.25f, 0.1f), new(0.76f, 1.22f, 0.13f), 0.04f, 0.11f, Straw).Jitter(0.02f).MirrorX();
        // A straw is tilted and moved out to the hem, then repeated round the body 14 times as a
        // fringe.
        m.Cone(0.009f, 0.19f, Straw, 3).Turn(x: 155).At(0.14f, 0.74f, 0).Turn(y: 10).Around(14);

        // A sack for a head, tied at the neck and sewn up at the back.
        m.Ball(0.17f, Canvas, 12).Scale(1, 1.08f, 1).Mottle(0.1f).At(0, 1.6f, 0);
        m.Torus(0.1f, 0.017f, Rope, 10, 4).At(0, 1.455f, 0);
        m.Cone(0.011f, 0.1f, Straw, 3).Turn(x: 118).At(0, 1.46f, 0.1f).Around(11);
        // Negative z is the back: seams and patch go there, while the face and the red spot are at
        // positive z.
        m.Block(0.055f, 0.007f, 0.01f, Leather).Turn(x: 10, z: 12).At(0, 1.53f, -0.158f).Repeat(4, y: 0.035f);
        m.Block(0.06f, 0.007f, 0.01f, Leather).Turn(z: 8).At(0, 0.98f, -0.212f).Repeat(8, y: 0.042f);
        m.Block(0.13f, 0.14f, 0.012f, Teal.Tone(0.8f), 0.004f).Turn(y: 200, z: 6).At(0.13f, 1.05f, -0.184f);

        m.Cone(0.2f, 0.15f, Steel, 12, 0.13f).Turn(z: 8).At(0, 1.67f, 0);
        m.Torus(0.2f, 0.012f, Iron, 12, 4).Turn(z: 8).At(0, 1.675f, 0);
        m.Text("XX", 0.07f, Black).At(0, 1.62f, 0.168f);
        m.Disc(0.1f, Red).Turn(x: 88).At(0, 1.15f, 0.214f);
    });

    public static readonly Model Nest = Hive("Nest", spikes: Bone);

    /// <summary>
    /// Same build as the other nest, but its spikes are not bone-coloured.
    /// </summary>
    public static readonly Model BonelessNest = Hive("Boneless nest", spikes: Toxic.Tone(0.6f));

    private static Model Hive(string name, Color spikes) => new(name, m =>
    {
        var flesh = Meat.Mix(Purple, 0.35f).Tone(0.75f);
        // The profile climbs to a lip of 1.56 at radius 0.72 and then drops inside to 1.1, forming
        // a crater. Bulge varies the radius between 0.94 and 1.06, with grooves at multiples of 45
        // degrees.
        m.Lathe(
            [
                (1.75f, -0.1f), (1.52f, 0.22f), (1.3f, 0.5f), (1.2f, 0.8f), (0.98f, 1.12f), (0.86f, 1.4f),
                (0.72f, 1.56f), (0.58f, 1.5f), (0.45f, 1.1f),
            ],
            flesh, 24)
            .Warp(static point => point * new Vector3(Bulge(point), 1, Bulge(point))).Jitter(0.045f).Mottle(0.1f).Shade(0.5f);
        // At this height the crater is about 0.52 wide from its centre, so the disc's 0.55 reaches
        // into the wall and leaves no gap.
        m.Disc(0.55f, Toxic).Glow().At(0, 1.3f, 0);
        m.Limb(new(0, 1.45f, 0.66f), new(0, 1.78f, 0.4f), 0.06f, 0, spikes, 4).Turn(y: 11).Around(14);
        m.Barrier(2.2f, 1.5f, 2.2f);
        // The eight groups are turned to about the same 45-degree steps as the grooves, so the
        // roots leave the mound between its folds.
        for (var i = 0; i < 8; i++)
        {
            m.Group(() =>
            {
                // One bend serves the whole root: its share grows from 0 at the mound to 1.8 at
                // the tip, which curves it sideways more and more.
                var bend = m.Spread(0.5f);
                m.Tube(
                    [
                        (new(0, 0.62f, 1), 0.28f), (new(bend * 0.2f, 0.36f, 1.5f), 0.22f), (new(bend * 0.6f, 0.12f, 2.05f), 0.16f),
                        (new(bend, 0.03f, 2.6f), 0.09f), (new(bend * 1.8f, -0.02f, 3.1f), 0.02f),
                    ],
                    flesh.Tone(0.72f), 7).Mottle(0.12f);
                Sac(m, flesh, m.Range(0.19f, 0.3f)).At(0.46f, m.Range(0.4f, 0.62f), 1.16f);
                Sac(m, flesh, m.Range(0.08f, 0.14f)).At(m.Range(0.3f, 0.6f), m.Range(0.9f, 1.1f), 0.85f);
                m.Tube([(new(0, 0.75f, 1.02f), 0.11f), (new(0, 1.25f, 1.27f), 0.085f), (new(0, 1.7f, 1.22f), 0.055f),
                    (new(0, m.Range(1.95f, 2.3f), 0.85f), 0)], spikes, 6).Shade();
            }).Turn(y: i * 45 + m.Spread(10));
        }
    });

    /// <summary>Eight folds, with the ribs between them.</summary>
    private static float Bulge(Vector3 point) => 1 + 0.06f * MathF.Cos(MathF.Atan2(point.X, point.Z) * 8 + MathF.PI);

    /// <summary>What glows under the skin, in a socket of it.</summary>
    private static Piece Sac(MeshBuilder m, Color flesh, float size) => m.Group(() =>
    {
        // The socket is sized from the sac, and grouping them lets callers move both at once.
        m.Blob(size, Toxic.Mix(Yellow, 0.3f), 0.04f, 1).Shade(0.45f).Glow(0.6f).Scale(1, 1.15f, 0.85f);
        m.Torus(size, size * 0.3f, flesh.Tone(0.6f), 9, 4).Scale(1, 1, 1.15f).Turn(x: 70);
    });
}
