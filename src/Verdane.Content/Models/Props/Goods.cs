/*
 * Builds small props as static Model fields, from a name and a delegate that puts primitives into
 * a MeshBuilder. Calls on a piece act in the order written: a Turn before At spins it in place,
 * while Around after At copies it about the prop's origin. Cask and Drum hold the shapes that
 * several containers share, and Piles combines finished models through Add. Static fields
 * initialise from the top down, so the models that Piles adds have to stay above it if a builder
 * runs while its Model is made.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Barrels, crates and whatever else gets stacked in a corner.</summary>
public static class Goods
{
    public static readonly Model Barrel = new("Barrel", m => Cask(m, Wood.Tone(0.85f)));

    /// <summary>
    /// The scale of 1.25 puts Cask's own disc at 0.85 * 1.25 = 1.0625. BarrelWater lies just over
    /// it at 1.075, under the rim at 1.125, and its radius of 0.33 fits within the scaled 0.3375.
    /// Change the scale or the water's tone in both models.
    /// </summary>
    public static readonly Model WaterBarrel = new("Water barrel", m =>
    {
        Cask(m, Water.Tone(1.25f)).Scale(1.25f);
        m.Limb(new(0, 0.4f, 0.45f), new(0, 0.4f, 0.64f), 0.03f, 0.03f, Brass);
        m.Cylinder(0.028f, 0.16f, Brass, 6).At(0, 0.31f, 0.62f);
    });

    /// <summary>Lies in <see cref="WaterBarrel"/>.</summary>
    public static readonly Model BarrelWater =
        new("Barrel water", m => m.Disc(0.33f, Water.Tone(1.25f)).At(0, 1.075f, 0), Finishes.StillWater);

    public static readonly Model BlueDrum = new("Blue drum", m => Drum(m, Blue));
    public static readonly Model RustyDrum = new("Rusty drum", m => Drum(m, Rust));

    public static readonly Model ExplosiveDrum = new("Explosive drum", m =>
    {
        Drum(m, Red);
        m.Group(() =>
        {
            // The diamond's half diagonal is 0.127, so it spans 0.333 to 0.587 and just fits
            // between two of Drum's hoops, one ending at 0.332 and the next starting at 0.594.
            m.Box(0.18f, 0.18f, 0.01f, Yellow).Turn(z: 45);
            m.Text("!", 0.24f, Black).At(0, -0.05f, 0.008f);
        }).At(0, 0.46f, 0.305f).Around(2);
    });

    public static readonly Model ToxicDrum = new("Toxic drum", m =>
    {
        Drum(m, Yellow.Tone(0.85f));
        m.Disc(0.25f, Toxic).Glow(0.8f).At(0, 0.905f, 0);
        // Warp scales points about the origin, so it has to run before At, while the puddle is
        // still centred there.
        m.Disc(0.6f, Toxic.Tone(0.8f), 9).Warp(point => point * (1 + 0.3f * Hash.Signed(point, 1))).Glow(0.6f).At(0.3f, 0.04f, 0.35f);
    });

    public static readonly Model FireDrum = new("Fire drum", m =>
    {
        m.Pipe(0.32f, 0.29f, 0.9f, Rust, 10).Fade(Gunmetal).Mottle(0.1f).Solid();
        m.Blob(0.27f, Ember).Scale(1, 0.4f, 1).Glow().At(0, 0.8f, 0);
        m.Cone(0.11f, 0.42f, Fire, 4).Fade(Yellow).Jitter(0.03f).Glow().At(0.09f, 0.82f, 0).Around(3);
        m.Mark(PropMarks.Flame).At(0, 0.9f, 0);
    });

    public static readonly Model Crate = new("Crate", m =>
    {
        m.Block(0.84f, 0.84f, 0.84f, Wood).Solid();
        // One post per side is enough, as the four turns bring one to each corner. The frame ends
        // at 0.9, the height at which Piles stacks its upper piece.
        m.Group(() =>
        {
            m.Block(0.11f, 0.9f, 0.11f, WoodLight).At(0.4f, 0, 0.4f);
            m.Block(0.7f, 0.1f, 0.1f, WoodLight).At(0, 0, 0.4f).Repeat(2, y: 0.8f);
            m.Beam(new(-0.36f, 0.08f, 0.42f), new(0.36f, 0.82f, 0.42f), 0.04f, 0.1f, WoodLight.Tone(0.92f));
        }).Around(4);
        m.Block(0.21f, 0.03f, 0.7f, WoodLight.Tone(0.88f)).At(-0.235f, 0.84f, 0).Repeat(3, x: 0.235f);
        m.All.Shade(0.2f);
    });

    public static readonly Model Sack = new("Sack", m =>
        m.Lathe([(0.2f, 0), (0.3f, 0.15f), (0.26f, 0.42f), (0.07f, 0.58f), (0.13f, 0.68f)], Canvas, 7).Jitter(0.025f).Shade());

    public static readonly Model Pallet = new("Pallet", m =>
    {
        m.Block(0.1f, 0.1f, 1.2f, Wood).At(-0.55f, 0, 0).Repeat(3, x: 0.55f);
        m.Block(1.2f, 0.03f, 0.17f, WoodLight).At(0, 0.1f, -0.5f).Repeat(5, z: 0.25f).Mottle();
    });

    public static readonly Model Tyres = new("Tyres", m =>
    {
        for (var i = 0; i < 3; i++)
            m.Torus(0.3f, 0.13f, Rubber.Tone(1.3f)).At(m.Spread(0.06f), 0.12f + i * 0.23f, m.Spread(0.06f));
        // Called before the leaning tyre is added, so only the stack becomes solid.
        m.All.Solid();
        m.Torus(0.3f, 0.13f, Rubber.Tone(1.3f)).Turn(z: -50).At(0.7f, 0.32f, 0);
    });

    public static readonly Model[] Piles = Model.Variants("Supply pile", 3, (m, variant) =>
    {
        m.Add(Crate).Turn(y: m.Spread(10));
        m.Add(variant == 1 ? BlueDrum : Crate).Turn(y: m.Spread(20)).At(1, 0, 0.1f);
        m.Add(variant == 2 ? Sack : Crate).Scale(0.75f).Turn(y: 25).At(0.1f, 0.9f, 0);
        m.Add(variant == 0 ? Barrel : RustyDrum).At(-0.9f, 0, 0.2f);
        m.Add(Sack).At(0.2f, 0, 0.85f);
        m.Add(Sack).Turn(z: 75).At(1.2f, 0.22f, 0.95f);
        m.All.ShadeCorners(0.4f);
    });

    public static readonly Model[] Containers = Model.Variants("Shipping container", 4, (m, variant) =>
    {
        // One paint per variant: a count above 4 in Variants would index past the end.
        var paint = new[] { Red.Mix(Rust, 0.4f), Blue.Mix(Slate, 0.3f), Yellow.Mix(Rust, 0.25f), Teal }[variant];
        m.Block(2.4f, 2.5f, 6, paint.Tone(0.88f)).Solid();
        m.Block(2.48f, 2.44f, 0.2f, paint).At(0, 0.1f, -2.6f).Repeat(14, z: 0.4f)
            .PaintFaces(paint.Mix(Rust, 0.6f), (_, _) => m.Chance(0.1f));
        m.Block(0.16f, 2.58f, 0.16f, paint.Tone(0.7f)).At(1.18f, 0, 2.96f).MirrorX().MirrorZ();
        m.Block(0.05f, 2.3f, 0.06f, Steel).At(0.2f, 0.1f, 3.02f).Repeat(2, x: 0.55f).MirrorX();
        m.Text(variant switch { 1 => "ORCA", 3 => "TERN", _ => "GULL" }, 0.85f, Cream.Mix(paint, 0.2f)).Turn(y: 90).At(1.252f, 1.5f, 0.9f)
            .Around(2);
        m.All.Shade(0.2f);
    }, Finishes.Structure);

    public static readonly Model Firewood = new("Firewood", m =>
    {
        for (var row = 0; row < 3; row++)
        {
            // Rows hold 5, 4 and 3 logs, and the half step per row centres them over the gaps
            // below: row 0 runs from -0.6 to 0.6, row 1 from -0.45 to 0.45.
            for (var i = 0; i < 5 - row; i++)
                Trees.Log(m, 0.15f, 1).At((i - 2 + row * 0.5f) * 0.3f, 0.14f + row * 0.25f, m.Spread(0.08f));
        }

        m.All.Solid();
    });

    private static Piece Cask(MeshBuilder m, Color top) => m.Group(() =>
    {
        m.Lathe([(0.3f, 0), (0.37f, 0.3f), (0.37f, 0.6f), (0.3f, 0.9f), (0.27f, 0.9f), (0.27f, 0.84f)], Wood, 10).Mottle().Shade().Solid();
        m.Disc(0.27f, top).At(0, 0.85f, 0);
        // The hoops sit where the staves have narrowed to between 0.342 and 0.356, so 0.368 stands
        // proud; at the 0.37 waist they would sink into the wood.
        m.Pipe(0.368f, 0.3f, 0.06f, Iron, 10).At(0, 0.18f, 0).Repeat(2, y: 0.48f);
    });

    private static void Drum(MeshBuilder m, Color paint)
    {
        m.Cylinder(0.31f, 0.9f, paint, 10).Shade().Mottle(0.04f).Solid();
        m.Pipe(0.33f, 0.29f, 0.035f, paint.Tone(0.75f), 10).Repeat(4, y: 0.297f);
        m.Cylinder(0.045f, 0.02f, Steel, 6).At(0.16f, 0.9f, 0);
    }
}
