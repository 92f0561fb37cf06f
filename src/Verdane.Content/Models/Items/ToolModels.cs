/*
 * Builds the shapes of tools and gear, some of them with marks: named places on the model, such as
 * a tip or a muzzle, set by hand to agree with the geometry. Moving a part therefore means moving
 * its mark too. The fishing gear is split into several models, with the crank and the spool built
 * round the origin so that they can turn there, and the rod marking where the crank belongs.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Tools and gear. The long ones have their origin at the grip and reach along +Z.</summary>
public static class ToolModels
{
    public static readonly Model Lighter = new("Lighter", m =>
    {
        m.Block(0.045f, 0.05f, 0.018f, Brass, 0.004f);
        m.Block(0.024f, 0.02f, 0.013f, Steel).At(0.004f, 0.05f, 0);
        // The lid is shifted so that its left edge lies on the origin, swung open by 100 degrees
        // about that edge, and then set on the body's top left corner. Turning it before the first
        // shift would swing it about its middle.
        m.Block(0.045f, 0.02f, 0.018f, Brass, 0.004f).At(0.022f, 0, 0).Turn(z: 100).At(-0.022f, 0.05f, 0);
        // At the top of the steel part: 0.05 + 0.02.
        m.Mark(ItemMarks.Tip).At(0.004f, 0.07f, 0);
    });

    public static readonly Model FuelCan = new("Fuel can", m =>
    {
        m.Extrude([(-0.14f, 0), (0.14f, 0), (0.14f, 0.26f), (0.07f, 0.33f), (-0.14f, 0.33f)], 0.13f, Red, 0.016f);
        // One slanting bar and its mirror image make the X. At 0.138 deep against the can's 0.13,
        // it stands out on both faces.
        m.Box(0.24f, 0.024f, 0.138f, Red.Tone(0.75f)).Turn(z: 45).At(0, 0.155f, 0).MirrorX();
        m.Torus(0.05f, 0.012f, Red, 6, 4).Turn(x: 90).Scale(1.5f, 1, 1).At(-0.04f, 0.335f, 0);
        m.Limb(new(0.09f, 0.28f, 0), new(0.18f, 0.38f, 0), 0.025f, 0.016f, Yellow);
        // Sits on the spout's end and points along it: the spout runs 0.09 across and 0.1 up,
        // which is a slope of 48 degrees. Change the spout and both the place and the angle must
        // follow.
        m.Mark(ItemMarks.Muzzle).Turn(x: -48, y: 90).At(0.18f, 0.38f, 0);
    });

    public static readonly Model Skewer = new("Skewer", m =>
    {
        m.Rod(-0.07f, 0.1f, 0.018f, Wood, 0);
        m.Rod(0.1f, 0.55f, 0.007f, Steel, 0);
        // One prong is drawn above the axis, and a copy with Y reversed gives the other. They
        // start at 0.54, inside the shaft that ends at 0.55.
        m.Tube([(new(0, 0, 0.54f), 0.007f), (new(0, 0.028f, 0.58f), 0.007f), (new(0, 0.028f, 0.72f), 0.002f)], Chrome, 4).Copy()
            .Scale(1, -1, 1);
        m.Mark(ItemMarks.Tip).At(0, 0, 0.66f);
    });

    public static readonly Model FishingRod = new("Fishing rod", m =>
    {
        m.Rod(-0.2f, 0.16f, 0.022f, WoodLight, 0);
        // Seven points 0.24 apart, thinning by 0.0015 each: the last lies at 0.16 + 6 * 0.24 = 1.6
        // with a radius of 0.007. The Tip mark below repeats that 1.6 and must be kept equal to
        // it.
        m.Tube([.. Enumerable.Range(0, 7).Select(joint => (new Vector3(0, 0, 0.16f + joint * 0.24f), 0.016f - joint * 0.0015f))], Red);
        m.Cylinder(0.05f, 0.05f, Steel, 10, 0.008f).Turn(z: 90).At(0.025f, -0.06f, 0.1f);
        // Ring and mark share a group so that they are placed together, at 0.4, 0.79, 1.18 and
        // 1.57 along the rod.
        m.Group(() =>
        {
            m.Torus(0.016f, 0.004f, Chrome, 6, 4).Turn(x: 90);
            m.Mark(ItemMarks.Guide);
        }).At(0, -0.025f, 0.4f).Repeat(4, z: 0.39f);
        // The reel reaches from x 0.025 to -0.025, so the crank sits 0.005 clear of its side.
        m.Mark(ItemMarks.Crank).At(-0.03f, -0.06f, 0.1f);
        m.Mark(ItemMarks.Tip).At(0, 0, 1.6f);
    });

    /// <summary>Turns about X.</summary>
    public static readonly Model FishingCrank = new("Fishing crank", m =>
    {
        // The arm starts on the axis and the knob points to -X, away from the reel when set on the
        // rod's Crank mark.
        m.Block(0.008f, 0.06f, 0.012f, Chrome);
        m.Limb(new(0, 0.055f, 0), new(-0.04f, 0.055f, 0), 0.007f, 0.012f, Rubber);
    });

    /// <summary>Turns about X.</summary>
    public static readonly Model FishingSpool = new("Fishing spool", m =>
    {
        m.Cylinder(0.04f, 0.056f, Cream, 10);
        m.Block(0.01f, 0.058f, 0.014f, Gunmetal).At(0.04f, 0, 0).Around(3);
        // Built upright and then laid along X as a whole. This has to stay last, as it turns what
        // has been added up to here.
        m.All.Turn(z: -90);
    });

    public static readonly Model FishingHook = new("Fishing hook", m => m.Tube(
        [(new(0, 0, 0), 0.004f), (new(0, -0.05f, 0), 0.003f), (new(0.014f, -0.066f, 0), 0.003f), (new(0.03f, -0.054f, 0), 0.003f),
            (new(0.028f, -0.03f, 0), 0.001f)], Chrome, 4));

    public static readonly Model FishingFloat = new("Fishing float", m =>
    {
        // Recolours the faces whose centre lies above the middle; one exactly at 0 would stay
        // white.
        m.Ball(0.045f, White, 9).PaintFaces(Ember, (centre, _) => centre.Y > 0);
        m.Cylinder(0.007f, 0.18f, Yellow, 5).Glow(0.6f).At(0, -0.06f, 0);
    });

    public static readonly Model MetalDetector = new("Metal detector", m =>
    {
        // Shared by the pole's end, the coil, its crossbar and the mark, so that they move
        // together.
        var head = new Vector3(0, -0.62f, 0.75f);
        m.Rod(-0.2f, 0.1f, 0.02f, Rubber, 0);
        m.Limb(new(0, 0, 0.09f), head, 0.015f, 0.015f, Steel);
        m.Box(0.12f, 0.07f, 0.13f, Yellow, 0.012f).At(0, 0.04f, 0.14f);
        m.Box(0.08f, 0.004f, 0.08f, Toxic).Glow(0.7f).At(0, 0.076f, 0.14f);
        m.Torus(0.14f, 0.024f, Yellow, 12).At(head);
        m.Box(0.28f, 0.02f, 0.04f, Gunmetal).At(head);
        m.Mark(ItemMarks.Tip).At(head);
    });

    public static readonly Model Shovel = new("Shovel", m =>
    {
        m.Rod(0, 0.62f, 0.018f, WoodLight, 0);
        m.Torus(0.05f, 0.013f, Red, 5, 4).Turn(z: 90).At(0, 0, -0.045f);
        // The points are distance along Z and height, so the blade stands on edge. It starts at
        // 0.58, over the end of the shaft at 0.62, and its foremost point is where the Tip mark
        // lies.
        m.Profile([(0.58f, 0.1f), (0.76f, 0.095f), (0.86f, 0), (0.76f, -0.095f), (0.58f, -0.1f)], 0.018f, Steel, 0.007f);
        m.Mark(ItemMarks.Tip).At(0, 0, 0.86f);
    });

    public static readonly Model Hammer = new("Hammer", m =>
    {
        m.Rod(-0.06f, 0.28f, 0.016f, WoodLight, 0);
        m.Box(0.05f, 0.14f, 0.055f, Iron, 0.01f).At(0, 0, 0.26f);
    });

    public static readonly Model Wrench = new("Wrench", m =>
    {
        m.Bar(-0.06f, 0.2f, 0.016f, 0.034f, Red, 0);
        // Half a jaw, drawn from the middle line outwards; the copy with Y reversed closes it. The
        // inner edges at 0.018 leave an opening 0.036 wide.
        m.Profile([(0.18f, 0), (0.2f, 0.045f), (0.27f, 0.04f), (0.275f, 0.018f), (0.225f, 0.018f), (0.22f, 0)], 0.02f, Chrome).Copy()
            .Scale(1, -1, 1);
    });

    public static readonly Model WalkieTalkie = new("Walkie-talkie", m =>
    {
        m.Block(0.07f, 0.14f, 0.04f, Olive, 0.008f);
        m.Box(0.048f, 0.03f, 0.004f, Lamplight).Glow(0.7f).At(0, 0.108f, 0.02f);
        m.Box(0.046f, 0.006f, 0.004f, Black).At(0, 0.024f, 0.02f).Repeat(5, y: 0.013f);
        m.Cone(0.007f, 0.09f, Rubber, 6, 0.004f).At(-0.02f, 0.14f, 0);
        m.Cylinder(0.01f, 0.016f, Red).At(0.018f, 0.14f, 0);
    });

    /// <summary>Stands up from the fist, with its screen to the holder.</summary>
    public static readonly Model Phone = new("Phone", m =>
    {
        m.Block(0.08f, 0.16f, 0.014f, Gunmetal, 0.004f);
        // Placed on the -Z side, where the holder is. The case is 0.007 deep to either side, so a
        // screen centred at -0.008 just shows.
        m.Block(0.068f, 0.13f, 0.002f, Electric).Glow(0.8f).At(0, 0.015f, -0.008f);
        m.All.At(0, -0.03f, 0.045f);
    });
}
