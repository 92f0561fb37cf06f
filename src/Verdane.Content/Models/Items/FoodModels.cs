/*
 * Builds the shapes of food and drink as static fields, each pairing a name with a delegate that
 * draws into a MeshBuilder. Plain foods are a Model, while meat and fish are CookedModels, whose
 * one delegate draws the raw, baked and burned stages and so must take its flesh or skin colour
 * from the parameter. Fungus and Fish hold the shapes that several fields share, and ItemShapes
 * supplies the tins, bottles and leaves. ItemModels finds the public fields by reflection, so a
 * new one joins its index without being registered.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Food and drink.</summary>
public static class FoodModels
{
    public static readonly Model Tomato = new("Tomato", m =>
    {
        m.Ball(0.055f, Red.Tone(1.15f), 10).Scale(1, 0.8f, 1).At(0, 0.044f, 0);
        m.Frond(0.038f, Leaf).Turn(x: 88).Around(5).At(0, 0.091f, 0);
    });

    public static readonly Model Apple = new("Apple", m =>
    {
        m.Lathe([(0.02f, 0), (0.045f, 0.03f), (0.052f, 0.065f), (0.035f, 0.092f), (0.006f, 0.084f)], Yellow, 10).Fade(LeafLight);
        m.Cylinder(0.004f, 0.035f, Bark, 4).At(0, 0.08f, 0);
        m.Frond(0.05f, LeafDark).Turn(z: -60).At(0, 0.1f, 0);
    });

    public static readonly Model Carrot = new("Carrot", m => m.Group(() =>
    {
        m.Lathe([(0.002f, 0), (0.022f, 0.1f), (0.028f, 0.16f), (0.012f, 0.175f)], Orange, 7).Mottle();
        m.Frond(0.09f, Leaf).Turn(x: 22).Around(4).At(0, 0.17f, 0);
    }).Turn(z: -50));

    public static readonly Model Corn = new("Corn", m => m.Group(() =>
    {
        m.Ball(0.032f, Yellow, 12).Scale(1, 3.2f, 1).Mottle(0.14f).At(0, 0.1f, 0);
        m.Frond(0.15f, LeafLight).Turn(x: 18).At(0, 0, 0.01f).Around(3);
    }).Turn(z: -40));

    public static readonly Model Berries = new("Berries", m =>
    {
        m.Ball(0.022f, Purple, 6).At(0.03f, 0.022f, 0).Around(5);
        m.Ball(0.022f, Blue, 6).At(0.018f, 0.052f, 0).Around(3);
        m.Frond(0.08f, Leaf).Turn(z: 45).At(0, 0.04f, -0.02f).MirrorX();
    });

    public static readonly Model Bread = new("Bread", m =>
    {
        m.Ball(0.06f, Wood, 10).Scale(2, 0.85f, 1).Fade(Autumn).At(0, 0.04f, 0);
        m.Ball(0.01f, Cream, 6).Scale(0.9f, 1, 3.6f).Turn(y: 25).At(-0.045f, 0.082f, 0).Repeat(3, x: 0.045f);
    });

    public static readonly Model Chocolate = new("Chocolate", m =>
    {
        m.Block(0.1f, 0.024f, 0.084f, Red, 0.003f).At(-0.04f, 0, 0);
        m.Block(0.02f, 0.026f, 0.086f, Gold).At(0.01f, 0, 0);
        // Two squares of 0.034 stepped by 0.034 touch edge to edge from x = 0.02, where the foil
        // ends, and MirrorZ makes the second row.
        m.Block(0.034f, 0.02f, 0.038f, WoodDark, 0.005f).At(0.037f, 0, 0.019f).Repeat(2, x: 0.034f).MirrorZ();
    });

    public static readonly Model Canteen = new("Canteen", m =>
    {
        m.Group(() =>
        {
            // The body is turned on edge: Turn carries its axis from Y to Z, and moving it back by
            // half its 0.06 depth centres it on z = 0.
            m.Lathe([(0.052f, 0), (0.076f, 0.01f), (0.084f, 0.03f), (0.076f, 0.05f), (0.052f, 0.06f)], Olive, 16).Mottle(0.1f);
            m.Torus(0.083f, 0.004f, Olive.Tone(0.6f), 16, 4).At(0, 0.03f, 0);
            m.Torus(0.055f, 0.0022f, Olive.Tone(0.75f), 16, 3).At(0, 0.061f, 0);
        }).Turn(x: 90).At(0, 0.085f, -0.03f);
        m.Group(() =>
        {
            (float, float)[] strap = [(-0.087f, 0), (-0.078f, 0.022f), (-0.053f, 0.032f), (0.053f, 0.032f), (0.078f, 0.022f), (0.087f, 0),
                (0.078f, -0.022f), (0.053f, -0.032f), (-0.053f, -0.032f), (-0.078f, -0.022f)];
            // Half the 0.014 thickness is taken off first, so that the loop turned by 90 degrees
            // crosses the other at the same centre. The outline reaches 0.087 by 0.032, just past
            // the body's 0.084 by 0.03, so only a band shows.
            m.Prism(strap, 0.014f, Leather).At(0, -0.007f, 0).Copy().Turn(z: 90).Scale(1, 0.95f, 1);
        }).At(0, 0.087f, 0);
        m.Ball(0.008f, Gold, 8).Scale(1, 1, 0.5f).At(0, 0.085f, 0.033f).MirrorZ();
        m.Cone(0.019f, 0.008f, Steel, 12, 0.016f).At(0, 0.162f, 0);
        m.Disc(0.011f, Black, 8).At(0, 0.1704f, 0);
        m.Cylinder(0.019f, 0.035f, Iron, 12, 0.004f).At(0, 0.171f, 0);
        m.Block(0.004f, 0.022f, 0.004f, Steel).At(0.019f, 0.177f, 0).Around(12);
        // The cap starts at 0.171 and is 0.035 tall, so the mark sits on its top at 0.206; Turn
        // takes +Z to +Y, out of the top.
        m.Mark(ItemMarks.Muzzle).Turn(x: -90).At(0, 0.206f, 0);
    });

    public static readonly Model Mushroom = new("Mushroom", m => Fungus(m, Wood));

    public static readonly Model Toadstool = new("Toadstool", m =>
    {
        Fungus(m, Red);
        m.Ball(0.011f, White, 5).At(0.043f, 0.098f, 0).Around(6);
    });

    public static readonly Model Potato =
        new("Potato", m => m.Blob(0.045f, WoodLight, 0.08f, 1).Scale(1.4f, 0.9f, 1).Mottle().At(0, 0.04f, 0));
    public static readonly Model Egg = new("Egg", m => m.Ball(0.03f, Cream, 10).Scale(1, 1.3f, 1).At(0, 0.039f, 0).Taper(0.75f, 0.75f));
    public static readonly Model CannedBeans = new("Canned beans", m => m.Tin(0.045f, 0.12f, Teal, Orange));
    public static readonly Model CannedMeat = new("Canned meat", m => m.Tin(0.06f, 0.07f, Navy, Pink));
    public static readonly Model CannedSoup = new("Canned soup", m => m.Tin(0.048f, 0.11f, Cream, Red));
    public static readonly Model Soda = new("Soda", m => m.Tin(0.034f, 0.13f, Red, White));
    public static readonly Model EnergyDrink = new("Energy drink", m => m.Tin(0.03f, 0.15f, Black, Toxic));
    public static readonly Model WaterBottle = new("Water bottle", m => m.Bottle(0.042f, 0.24f, Electric, White, Blue));
    public static readonly Model EmptyBottle = new("Empty bottle", m => m.Bottle(0.042f, 0.24f, Glass, Chrome, Grey));

    public static readonly CookedModels Steak = new("steak", Meat, (m, flesh) =>
    {
        (float, float)[] cut =
            [(-0.11f, 0), (-0.08f, 0.06f), (0, 0.05f), (0.07f, 0.08f), (0.12f, 0.02f), (0.08f, -0.06f), (-0.04f, -0.06f)];
        m.Prism(cut, 0.04f, flesh, 0.008f).Mottle();
        // The fat is the same outline made wider but lower, 0.028 against 0.04, so it shows as a
        // rim around the meat and not over it.
        m.Prism(cut, 0.028f, flesh.Mix(Cream, 0.55f)).Scale(1.08f, 1, 1.12f);
        m.Cylinder(0.017f, 0.043f, Bone).At(0.05f, 0, 0.01f);
        // At 0.042 the stripes stand 0.002 above the meat; at equal heights the two faces would
        // fight for the same depth.
        m.Block(0.007f, 0.042f, 0.075f, flesh.Tone(0.65f)).Turn(y: 20).At(-0.06f, 0, 0).Repeat(3, x: 0.035f);
    });

    public static readonly CookedModels Drumstick = new("drumstick", Pink, (m, flesh) => m.Group(() =>
    {
        m.Lathe([(0.014f, 0), (0.048f, 0.07f), (0.045f, 0.11f), (0.018f, 0.135f)], flesh).Mottle();
        m.Cylinder(0.01f, 0.06f, Bone, 6).At(0, -0.055f, 0);
        m.Ball(0.014f, Bone, 6).At(0.01f, -0.058f, 0).MirrorX();
    }).Turn(z: 65).At(0.04f, 0.02f, 0));

    public static readonly CookedModels Ribs = new("ribs", Meat.Tone(0.85f), (m, flesh) => m.Group(() =>
    {
        // Each rib is 0.048 wide but repeats every 0.042, so neighbours overlap by 0.006 and join
        // into one slab; starting at -0.063 centres the four.
        m.Block(0.048f, 0.04f, 0.12f, flesh, 0.012f).Mottle();
        m.Rod(-0.085f, 0.085f, 0.009f, Bone, 0.02f);
    }).At(-0.063f, 0, 0).Repeat(4, x: 0.042f));

    public static readonly CookedModels Perch = new("perch", Moss.Tone(1.2f), (m, skin) => Fish(m, skin, 0.26f, 0.2f));
    public static readonly CookedModels Trout = new("trout", Pink.Mix(Steel, 0.4f), (m, skin) => Fish(m, skin, 0.34f, 0.15f));
    public static readonly CookedModels Carp = new("carp", Gold, (m, skin) => Fish(m, skin, 0.38f, 0.25f));
    public static readonly CookedModels Pike = new("pike", Teal, (m, skin) => Fish(m, skin, 0.52f, 0.1f));
    public static readonly CookedModels Tuna = new("tuna", Blue, (m, skin) => Fish(m, skin, 0.6f, 0.19f));

    private static void Fungus(MeshBuilder m, Color cap)
    {
        // The stalk is 0.07 tall and the cap begins at 0.062, so they overlap by 0.008 and show no
        // gap.
        m.Cone(0.024f, 0.07f, Cream, 7, 0.016f);
        m.Lathe([(0.02f, 0.062f), (0.068f, 0.066f), (0.048f, 0.1f), (0.012f, 0.118f)], cap, 9).Mottle();
    }

    /// <summary>Centred on the origin and swimming along +Z.</summary>
    private static void Fish(MeshBuilder m, Color skin, float length, float girth) => m.Group(() =>
    {
        // Girth is half the height as a share of the length, and half the width is half of that: a
        // perch of 0.26 and 0.2 is 0.104 tall and 0.052 wide.
        var side = girth * 0.5f;
        // Paint comes after Turn, once the body lies along Z, so that point.Y is height and the
        // pale colour falls on the belly; before it, Y would run from tail to nose.
        m.Ovals([(-0.35f, 0.015f, 0.03f, 0), (-0.05f, side, girth, 0), (0.26f, side, girth * 0.9f, 0), (0.5f, 0.015f, 0.025f, 0)], skin)
            .Turn(x: 90).Paint((point, color) => point.Y < -girth * 0.5f ? color.Mix(Cream, 0.5f) : color).Mottle();
        m.Profile([(-0.31f, 0), (-0.53f, 0.17f), (-0.46f, 0), (-0.53f, -0.17f)], 0.016f, skin.Tone(0.7f));
        m.Profile([(0.2f, girth * 0.7f), (0.06f, girth + 0.1f), (-0.2f, girth * 0.5f)], 0.014f, skin.Tone(0.7f));
        m.Ball(0.032f, White, 6).At(side * 0.6f, girth * 0.2f, 0.35f).MirrorX();
        m.Ball(0.018f, Black, 5).At(side * 0.6f + 0.022f, girth * 0.2f, 0.353f).MirrorX();
    }).Scale(length);
}
