/*
 * Builds the backpacks around a local origin that Pack then moves to the wearer's back and binds
 * to the chest bone. In that local space Y = 0 is the middle of the pack, Z = 0 the side against
 * the back, and negative Z points away from the wearer. Bag and Roll supply the shared body and
 * bedroll, while Straps works in body coordinates and so stays outside Pack's group.
 */
namespace Verdane.Content.Models;

/// <summary>Backpacks.</summary>
public static class Packs
{
    public static readonly Garment Daypack = Pack("Daypack", Palette.Yellow, (m, color) => Bag(m, color, 0.26f, 0.32f, 0.13f));

    public static readonly Garment Rucksack = Pack("Rucksack", Palette.Olive, (m, color) =>
    {
        Bag(m, color, 0.31f, 0.38f, 0.17f);
        m.Box(0.07f, 0.17f, 0.11f, color.Tone(0.85f), 0.02f).At(0.18f, -0.07f, -0.09f).MirrorX();
        // The bag's bottom is at -0.19 and the roll's radius is 0.065, so a centre of -0.25 hangs
        // it just under the bag with a slight overlap.
        Roll(m, Palette.Canvas, -0.25f);
    });

    public static readonly Garment HikingPack = Pack("HikingPack", Palette.Red, (m, color) =>
    {
        Bag(m, color, 0.32f, 0.48f, 0.2f);
        Roll(m, Palette.Blue, 0.3f);
        m.Cylinder(0.04f, 0.17f, Palette.Steel, 6, 0.012f).At(0.195f, -0.18f, -0.1f);
    });

    public static readonly Garment MedicPack = Pack("MedicPack", Palette.White, (m, color) =>
    {
        m.Box(0.3f, 0.33f, 0.15f, color, 0.03f).At(0, 0, -0.075f);
        // Copy keeps the first bar, and Turn then rotates the copy by 90 degrees to complete the
        // cross.
        m.Box(0.16f, 0.05f, 0.01f, Palette.Green).At(0, 0, -0.152f).Copy().Turn(z: 90);
    });

    public static readonly Garment RadioPack = Pack("RadioPack", Palette.Iron, (m, color) =>
    {
        m.Box(0.28f, 0.36f, 0.15f, color, 0.015f).At(0, 0, -0.075f);
        m.Box(0.16f, 0.06f, 0.01f, Palette.Toxic).Glow(0.6f).At(0, 0.08f, -0.152f);
        m.Cylinder(0.022f, 0.025f, Palette.Black, 6).Turn(x: -90).At(-0.07f, -0.04f, -0.15f).Repeat(3, x: 0.07f);
        m.Limb(new(0.1f, 0.17f, -0.1f), new(0.14f, 0.72f, -0.16f), 0.009f, 0.004f, Palette.Black, 4);
    });

    public static readonly Garment Coffin = Pack("CoffinPack", Palette.WoodDark, (m, color) =>
    {
        (float, float)[] lid = [(-0.09f, -0.32f), (-0.17f, 0.12f), (-0.09f, 0.27f), (0.09f, 0.27f), (0.17f, 0.12f), (0.09f, -0.32f)];
        m.Extrude(lid, 0.14f, color, 0.015f).At(0, 0, -0.07f);
        m.Box(0.03f, 0.26f, 0.03f, Palette.Bone).At(0, 0.03f, -0.143f);
        m.Box(0.14f, 0.03f, 0.03f, Palette.Bone).At(0, 0.09f, -0.143f);
    }) with { IsHalloween = true };

    /// <summary>
    /// The lifts of 0.036 and 0.038 exceed Overwear's base layer of 0.033, so the straps lie over
    /// plain vest cloth. One side is built and then mirrored.
    /// </summary>
    internal static Piece Straps(MeshBuilder m) => m.Group(() =>
    {
        Anatomy.Torso.Panel(m, Palette.WoodDark, 0.038f, (36, 1.24f, 1.495f), (50, 1.2f, 1.495f));
        Anatomy.Torso.Patch(m, Palette.WoodDark, 0.038f, 50, 140, 1.478f, 1.495f);
        Anatomy.Torso.Panel(m, Palette.WoodDark, 0.036f, (48, 1.2f, 1.24f), (140, 1.12f, 1.16f));
    }).MirrorX();

    /// <summary>
    /// Moves the finished group in one step, so local heights gain 1.27: the radio's aerial tip at
    /// 0.72 ends at 1.99.
    /// </summary>
    private static Garment Pack(string name, Color color, Action<MeshBuilder, Color> build) =>
        new(name, GarmentSlot.Back, color, (m, dyed) => m.Group(() => build(m, dyed)).At(0, 1.27f, -0.12f).Bone(HumanRig.Chest))
        {
            Shows = BodyRegion.PackStraps,
        };

    /// <summary>
    /// Sizes the lid, pocket and buckle straps as fractions of the body. For the daypack, depth
    /// 0.13 puts the body's centre at -0.065; the lid is 0.143 deep and overhangs by 0.0065 front
    /// and back, which keeps their faces from coinciding.
    /// </summary>
    private static void Bag(MeshBuilder m, Color color, float width, float height, float depth)
    {
        m.Box(width, height, depth, color, 0.04f).Shade(0.2f).At(0, 0, -depth / 2);
        m.Box(width * 1.02f, height * 0.3f, depth * 1.1f, color.Tone(0.8f), 0.03f).At(0, height * 0.38f, -depth / 2);
        m.Box(width * 0.7f, height * 0.36f, 0.07f, color.Tone(0.9f), 0.02f).At(0, -height * 0.22f, -depth - 0.01f);
        m.Box(0.025f, height * 0.35f, 0.01f, Palette.WoodDark).At(width * 0.24f, height * 0.22f, -depth * 1.06f).MirrorX();
    }

    private static void Roll(MeshBuilder m, Color color, float y)
    {
        // Turned on its side, the cylinder starts at half its length of 0.4, which centres it
        // across the pack.
        m.Cylinder(0.065f, 0.4f, color, 7, 0.012f).Turn(z: 90).At(0.2f, y, -0.1f);
        m.Cylinder(0.069f, 0.025f, Palette.WoodDark, 7).Turn(z: 90).At(0.12f, y, -0.1f).MirrorX();
    }
}
