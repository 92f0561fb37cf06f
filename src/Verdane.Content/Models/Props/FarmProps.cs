/*
 * Models farm goods and buildings out of simple shapes, each in its own builder function. Small
 * parts are shaped about the origin, copied by Around, Repeat or a mirror, and then moved into
 * place, so the order of the chained calls matters. Some models draw tones and angles from the
 * builder so that copies differ. The silo borrows the ladder from Fences and the wind pump stands
 * on a tower from Lattice.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The things of a farmyard.</summary>
public static class FarmProps
{
    public static readonly Model RoundBale = new("Round bale", m =>
    {
        m.Cylinder(0.75f, 1.3f, Straw, 11, 0.1f).Jitter(0.02f).Mottle().Solid();
        m.Pipe(0.76f, 0.7f, 0.04f, Rope.Tone(0.7f), 11).At(0, 0.35f, 0).Repeat(2, y: 0.56f);
        // It is 0.02 longer than the bale and starts 0.01 below it, so a darker ring shows at both
        // ends.
        m.Pipe(0.42f, 0.34f, 1.32f, Straw.Tone(0.8f)).At(0, -0.01f, 0);
        // The bale is built upright, so it is first centred on its length and then laid on its
        // side. Lifting it by 0.68 with a radius of 0.75 presses it a little into the ground.
        m.All.At(0, -0.65f, 0).Turn(x: 90).At(0, 0.68f, 0).Shade();
    });

    public static readonly Model Bales = new("Bales", m =>
    {
        for (var i = 0; i < 5; i++)
        {
            // Bales 0 to 2 lie on the ground at x = -0.7, 0 and 0.7. Bales 3 and 4 lie over the
            // joints at -0.35 and 0.35, and the whole-number division i / 3 raises them by 0.5.
            m.Group(() =>
            {
                m.Block(0.65f, 0.5f, 1.2f, Straw.Tone(m.Range(0.9f, 1.1f)), 0.06f).Shade(0.2f);
                m.Block(0.66f, 0.51f, 0.03f, Wood).At(0, 0, 0.3f).MirrorZ();
            }).Turn(y: m.Spread(8)).At(i < 3 ? i * 0.7f - 0.7f : i * 0.7f - 2.45f, i / 3 * 0.5f, 0);
        }

        m.All.Solid();
    });

    public static readonly Model Scarecrow = new("Scarecrow", m =>
    {
        m.Cylinder(0.05f, 1.8f, Wood, 5).Solid();
        m.Ovals([(0.8f, 0.32f, 0.2f, 0), (1.55f, 0.22f, 0.13f, 0)], Red.Tone(0.8f), 6).Jitter(0.04f);
        m.Limb(new(0, 1.48f, 0), new(0.7f, 1.45f, 0), 0.1f, 0.12f, Red.Tone(0.8f)).MirrorX();
        // The straw begins at 0.68, inside the sleeve that ends at 0.7, so no gap shows at the
        // cuff.
        m.Limb(new(0.68f, 1.45f, 0), new(0.92f, 1.38f, 0), 0.05f, 0.13f, Straw).Jitter(0.03f).MirrorX();
        m.Ball(0.19f, Canvas).At(0, 1.78f, 0);
        m.Text("XX", 0.08f, Black).At(0, 1.8f, 0.18f);
        m.Lathe([(0.42f, 0), (0.17f, 0.07f), (0.08f, 0.34f)], Straw.Tone(0.8f)).Turn(x: -15).At(0, 1.9f, 0);
    });

    public static readonly Model Well = new("Well", m =>
    {
        m.Pipe(0.9f, 0.65f, 0.28f, Rock, 9).Repeat(3, y: 0.28f).Mottle(0.12f).Shade().Solid();
        // Slightly wider than the shaft's 0.65, so the edge of the water is hidden in the stone.
        m.Disc(0.68f, Navy).At(0, 0.4f, 0);
        m.Block(0.12f, 2.2f, 0.12f, Wood).At(0.85f, 0, 0).MirrorX();
        m.Limb(new(-1.05f, 1.5f, 0), new(1.05f, 1.5f, 0), 0.06f, 0.06f, Rope);
        // Each slope reaches about 0.37 inwards from z = 0.35, so the two just cross at the ridge
        // and leave no slit.
        m.Box(2.1f, 0.07f, 0.9f, RoofTile).Turn(x: 35).At(0, 2.2f, 0.35f).MirrorZ();
        m.Cone(0.12f, 0.25f, Steel, 7, 0.16f).At(0.3f, 0.84f, 0.72f);
    }, Finishes.Structure);

    public static readonly Model Beehive = new("Beehive", m =>
    {
        m.Block(0.07f, 0.3f, 0.07f, WoodDark).At(0.25f, 0, 0.25f).Around(4);
        // Boxes 0.26 tall are stacked every 0.25, which sinks each into the one below.
        m.Block(0.62f, 0.26f, 0.62f, Cream, 0.02f).Taper(0.9f, 0.9f).Shade(0.15f).At(0, 0.3f, 0).Repeat(3, y: 0.25f);
        m.Extrude([(-0.4f, 0), (0, 0.2f), (0.4f, 0)], 0.74f, Yellow, 0.015f).At(0, 1.05f, 0);
        m.Block(0.26f, 0.04f, 0.03f, Black).At(0, 0.34f, 0.3f);
        m.All.Solid();
    });

    public static readonly Model Trough = new("Trough", m =>
    {
        // A pipe with four sides is a square frame, and the scale stretches it into a trough. Its
        // inside is then about 1.76 by 0.66, and the water is cut a little larger to meet the
        // walls.
        m.Pipe(0.6f, 0.52f, 0.5f, Driftwood, 4).Scale(2.4f, 1, 0.9f).Shade().Solid();
        m.Tile(1.8f, 0.68f, Water).At(0, 0.38f, 0);
    });

    public static readonly Model Cart = new("Cart", m =>
    {
        m.Block(1.4f, 0.1f, 2.2f, Wood).At(0, 0.6f, 0);
        m.Block(0.06f, 0.16f, 2.2f, WoodLight).At(0.7f, 0.75f, 0).Repeat(2, y: 0.22f).MirrorX();
        m.Blob(0.8f, Straw, 0.1f, 1).Scale(0.82f, 0.6f, 1.3f).Mottle().At(0, 0.95f, 0);
        m.Barrier(1.7f, 1.2f, 2.2f);
        m.Beam(new(0.45f, 0.6f, 1), new(0.4f, 0.05f, 2.6f), 0.07f, 0.07f, Wood).MirrorX();
        // The wheel is made lying flat. Three bars through the hub give six spokes, and the turn
        // about Z points its axle along X. Its radius equals its height of 0.55, so it just
        // touches the ground.
        m.Group(() =>
        {
            m.Pipe(0.55f, 0.47f, 0.08f, WoodDark, 12);
            m.Block(0.05f, 0.05f, 1, Wood).Around(3);
        }).Turn(z: 90).At(0.88f, 0.55f, -0.1f).MirrorX();
    });

    public static readonly Model Silo = new("Silo", m =>
    {
        m.Cylinder(2.3f, 8, Steel, 14).Mottle(0.04f).Shade().At(0, -0.3f, 0);
        // Three crossed boxes stand in for the round wall: their corners reach about 2.47 from the
        // axis, against a radius of 2.3.
        m.Barrier(4.2f, 8, 2.6f).Around(3);
        m.Pipe(2.36f, 2.2f, 0.12f, Iron, 14).At(0, 1, 0).Repeat(5, y: 1.6f);
        m.Lathe([(2.5f, 7.7f), (1.9f, 8.8f), (0.4f, 9.6f), (0.4f, 9.9f)], Red.Mix(Rust, 0.5f), 14).Mottle();
        // The step equals the 1.8 length of a ladder, so three of them make one unbroken run from
        // 2.6 to 8.
        m.Add(Fences.Ladder).At(0, 0, 2.4f).Repeat(3, y: 1.8f);
    }, Finishes.Structure);

    public static readonly Model WindPump = new("Wind pump", m =>
    {
        Lattice.Tower(m, 1.2f, 0.2f, 7.5f, 4, Steel);
        m.Group(() =>
        {
            // A blade is pitched about its own length before Around copies it; the other way
            // round, the whole wheel would tilt.
            m.Prism([(-0.06f, 0.35f), (-0.24f, 1.6f), (0.24f, 1.6f), (0.06f, 0.35f)], 0.03f, White).Turn(z: 20).Around(12);
            m.Torus(1.1f, 0.03f, Red, 12, 3);
            m.Cylinder(0.35f, 0.15f, Red);
        }).Turn(x: 90).At(0, 7.7f, 0.5f);
        m.Profile([(0.5f, 7.7f), (-2.2f, 8.3f), (-2.2f, 7.2f)], 0.05f, Red);
    }, Finishes.Structure);
}
