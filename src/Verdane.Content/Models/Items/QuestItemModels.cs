/*
 * Builds the shapes of quest items out of simple solids, each model pairing a name with an action
 * that adds pieces to a MeshBuilder. Adding a piece returns it, and the chained calls then move,
 * turn, paint or repeat it in the order written, so a Turn after an At swings the offset too.
 * Blocks and cylinders rise from their base, while boxes and balls lie about their centre, which
 * is why similar parts carry different heights. Parts that must tilt together are put in a Group
 * and turned once.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What survivors send the player to find.</summary>
public static class QuestItemModels
{
    public static readonly Model BrassKey = new("Brass key", m => Key(m, Gold));
    public static readonly Model RustyKey = new("Rusty key", m => Key(m, Rust));

    public static readonly Model Keycard = new("Keycard", m =>
    {
        // The card is 0.004 deep and the printed parts 0.006, all centred on Z, so the print
        // stands out by 0.001 on the front and the back.
        m.Block(0.12f, 0.08f, 0.004f, White);
        m.Box(0.12f, 0.018f, 0.006f, Red).At(0, 0.066f, 0);
        m.Box(0.03f, 0.036f, 0.006f, Denim).At(0.035f, 0.028f, 0);
        m.Box(0.055f, 0.005f, 0.006f, Grey).At(-0.02f, 0.016f, 0).Repeat(3, y: 0.012f);
    });

    public static readonly Model Fuse = new("Fuse", m => m.Group(() =>
    {
        m.Cylinder(0.022f, 0.2f, Lamplight).Glow(0.3f);
        // The two caps span -0.005 to 0.027 and 0.175 to 0.207, so they overhang both ends of the
        // 0.2 long glass.
        m.Cylinder(0.026f, 0.032f, Steel, 8, 0.003f).At(0, -0.005f, 0).Repeat(2, y: 0.18f);
    }).Turn(z: -55));

    public static readonly Model CarBattery = new("Car battery", m =>
    {
        m.Block(0.26f, 0.16f, 0.16f, Slate, 0.008f);
        m.Block(0.27f, 0.025f, 0.17f, Gunmetal, 0.006f).At(0, 0.15f, 0);
        // Offsets add up: the copy starts at x 0.09 and moves by -0.18, which puts the second
        // terminal at -0.09.
        m.Cylinder(0.018f, 0.03f, Red).At(0.09f, 0.175f, 0).Copy().Paint(Blue).At(-0.18f, 0, 0);
        m.Lightning(0.11f, Yellow).At(0, 0.075f, 0.08f);
    });

    public static readonly Model RadioValve = new("Radio valve", m =>
    {
        // Around circles the pin about the Y axis at the distance it was moved out to, here 0.018,
        // so the At has to come first.
        m.Cylinder(0.004f, 0.02f, Gold, 4).At(0.018f, 0, 0).Around(6);
        m.Cylinder(0.033f, 0.03f, Gunmetal).At(0, 0.02f, 0);
        // The points are radius and height. The glass starts at 0.05, where the base ends (0.02 +
        // 0.03), and closes at radius 0.
        m.Lathe([(0.028f, 0.05f), (0.038f, 0.11f), (0.024f, 0.14f), (0, 0.152f)], Fire).Fade(Glass).Glow(0.4f);
    });

    public static readonly Model Diary = new("Diary", m =>
    {
        // The covers lie at 0 to 0.008 and 0.036 to 0.044. The pages fill 0.007 to 0.037, biting
        // 0.001 into both, and the spine is 0.044 high to match, so a change of thickness touches
        // all three.
        m.Block(0.15f, 0.008f, 0.2f, Blood).Repeat(2, y: 0.036f);
        m.Block(0.14f, 0.03f, 0.19f, Cream).At(0, 0.007f, 0);
        m.Block(0.012f, 0.044f, 0.2f, Blood).At(0.072f, 0, 0);
        m.Block(0.06f, 0.048f, 0.03f, Gold).At(-0.048f, 0, 0);
    });

    public static readonly Model Letter = new("Letter", m =>
    {
        m.Block(0.18f, 0.12f, 0.006f, Cream);
        m.Extrude([(-0.09f, 0.12f), (0.09f, 0.12f), (0, 0.05f)], 0.01f, Sand);
        // Flattened before it is moved, so that the scaling leaves its position alone.
        m.Ball(0.017f, Red).Scale(1, 1, 0.5f).At(0, 0.055f, 0.004f);
    });

    public static readonly Model Photograph = new("Photograph", m =>
    {
        m.Block(0.14f, 0.17f, 0.014f, Wood, 0.004f);
        m.Box(0.11f, 0.14f, 0.016f, Glass).At(0, 0.085f, 0);
        m.Block(0.04f, 0.06f, 0.02f, Red, 0.008f).At(0.024f, 0.015f, 0).Copy().Paint(Navy).At(-0.048f, 0, 0);
        m.Ball(0.017f, Skin).Scale(1, 1, 0.5f).At(0.024f, 0.092f, 0.006f).MirrorX();
    });

    public static readonly Model TeddyBear = new("Teddy bear", m =>
    {
        m.Ball(0.06f, Wood).At(0, 0.06f, 0);
        m.Ball(0.048f, Wood).At(0, 0.15f, 0);
        m.Ball(0.02f, Cream, 6).At(0, 0.14f, 0.04f);
        m.Ball(0.006f, Black, 5).At(0.019f, 0.163f, 0.04f).MirrorX();
        // Three positions give six balls, as each is mirrored to the other side: ears, arms and
        // feet.
        foreach (var (x, y, z) in new[] { (0.038f, 0.19f, 0f), (0.062f, 0.09f, 0.02f), (0.042f, 0.022f, 0.05f) })
            m.Ball(0.023f, WoodLight, 6).At(x, y, z).MirrorX();
    });

    public static readonly Model Parcel = new("Parcel", m =>
    {
        m.Block(0.24f, 0.14f, 0.18f, WoodLight, 0.006f);
        // The two bands are 0.004 longer than the box and 0.003 higher, so they show on its sides
        // and top instead of being buried in it.
        m.Block(0.244f, 0.143f, 0.014f, Cream);
        m.Block(0.014f, 0.143f, 0.184f, Cream);
        m.Tile(0.06f, 0.045f, Red).At(0.07f, 0.141f, 0.045f);
    });

    public static readonly Model DogTags = new("Dog tags", m =>
    {
        m.Ball(0.005f, Steel, 4).At(0.05f, 0.005f, 0).Around(24);
        // The plate is first pushed out so that its near end lies about the origin, then turned
        // there, then moved to the ring of beads at 0.05. In any other order the pair would not
        // fan out from one point of the chain.
        m.Block(0.04f, 0.005f, 0.065f, Chrome, 0.002f).At(0, 0, 0.035f).Turn(y: 30).At(0, 0, 0.045f).MirrorX();
    });

    public static readonly Model Toolbox = new("Toolbox", m => m.Case(Orange, () => m.Cog(0.055f, Gunmetal).Turn(x: 90)));
    public static readonly Model VirusSample = new("Blood sample", m => m.Tin(0.03f, 0.16f, Blood, Black));

    private static void Key(MeshBuilder m, Color metal) => m.Group(() =>
    {
        // The ring's lowest point is 0.135 - 0.026 - 0.008 = 0.101, below the top of the 0.11
        // shaft, so the two join. The teeth likewise start at x 0.002, inside the shaft's radius
        // of 0.007.
        m.Torus(0.026f, 0.008f, metal, 8, 4).Turn(x: 90).At(0, 0.135f, 0);
        m.Cylinder(0.007f, 0.11f, metal, 6);
        m.Box(0.028f, 0.012f, 0.008f, metal).At(0.016f, 0.01f, 0).Repeat(2, y: 0.022f);
    }).Turn(z: 40);
}
