/*
 * Adds the pieces of each gun to a MeshBuilder, with Z running along the barrel and the guns drawn
 * from shared parts such as GunBarrel, Stock and Holds. What can move or come off is built by its
 * own method: the revolver's hammer and cylinder, the pump, the tipping barrels and the drum. Such
 * a part is either drawn in the gun's own coordinates or round an origin that stands for a mark on
 * the gun, so the part and its mark have to be changed together. Holds takes as its first number a
 * place on the fore-end, close to its middle where there is one.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The bodies of the guns.</summary>
internal static class Firearms
{
    /// <summary>
    /// Sets the drum, the chambers and the pin together. The gap in the revolver's frame is written
    /// out in numbers and does not follow it.
    /// </summary>
    public const float CylinderLength = 0.064f;

    /// <summary>How far the rounds lie from the axis of a cylinder.</summary>
    public const float ChamberRadius = 0.0148f;

    /// <summary>
    /// The height of the cylinder's axis in the frame, used for the Magazine mark in Revolver.
    /// </summary>
    private const float CylinderHeight = 0.0775f;

    /// <summary>
    /// The frame and the barrel both follow the length, with the barrel 0.032 further forward: a
    /// length of 0.2 ends the frame at 0.18 and the barrel at 0.212. The grip and the marks stay
    /// where they are.
    /// </summary>
    public static void Handgun(MeshBuilder m, float length, Color frame, Color grip)
    {
        m.Receiver(-0.05f, length - 0.02f, 0.036f, 0.05f, frame, grip);
        m.GunBarrel(0, length + 0.012f, 0.012f, Iron);
        m.Box(0.01f, 0.022f, 0.012f, Iron).Turn(x: -35).At(0, 0.1f, -0.056f);
        m.Mark(ItemMarks.OffHand).At(-0.03f, -0.02f, 0);
        m.Mark(ItemMarks.Magazine).Turn(x: 12).At(0, 0.05f, 0.005f);
    }

    /// <summary>A revolver without its cylinder, round which the frame is open: it swings out to the left.</summary>
    public static void Revolver(MeshBuilder m)
    {
        m.GripAndGuard(Wood);
        // This piece, the two bars and the block in front leave a window from z -0.004 to 0.07. A
        // cylinder set on the Magazine mark fills 0.002 to 0.066, and with its radius of 0.0235
        // reaches from 0.054 to 0.101 in height, between the bars.
        m.Profile([(-0.04f, 0.052f), (-0.026f, 0.115f), (-0.004f, 0.118f), (-0.004f, 0.05f)], 0.026f, Steel, 0.005f);
        m.Bar(-0.01f, 0.1f, 0.018f, 0.012f, Steel, 0.115f);
        m.Bar(-0.02f, 0.1f, 0.024f, 0.012f, Steel, 0.044f);
        m.Bar(0.07f, 0.11f, 0.028f, 0.078f, Steel, 0.08f);
        m.GunBarrel(0.1f, 0.24f, 0.014f, Chrome);
        m.Rod(0.1f, 0.19f, 0.008f, Steel, 0.062f);
        m.RearSight(-0.014f, 0.118f, 0.126f);
        m.Mark(ItemMarks.EjectionPort).Turn(x: -35, y: 90).At(0.02f, GunShapes.Bore, 0.03f);
        m.Mark(ItemMarks.OffHand).At(-0.03f, -0.02f, 0);
        m.Mark(ItemMarks.Magazine).At(0, CylinderHeight, 0.002f);
        m.Mark(ItemMarks.Hammer).At(0, 0.088f, -0.028f);
        // Half way along the cylinder: 0.002 + 0.064 / 2 = 0.034.
        m.Mark(ItemMarks.Crane).At(-0.01f, 0.05f, 0.034f);
    }

    public static void RevolverHammer(MeshBuilder m)
    {
        // Drawn round its own origin and not in its place on the gun, which the Hammer mark in
        // Revolver gives.
        m.Profile([(-0.008f, -0.006f), (0.004f, -0.006f), (0.012f, 0.022f), (0.002f, 0.032f), (-0.016f, 0.034f), (-0.018f, 0.028f),
            (-0.002f, 0.02f)], 0.009f, Iron, 0.002f);
    }

    /// <summary>A revolver's cylinder without its rounds, as those can be taken out.</summary>
    public static void RevolverCylinder(MeshBuilder m) => m.Group(() =>
    {
        m.Cylinder(0.0235f, CylinderLength, Steel, 12, 0.002f);
        // The black chambers are 0.0006 longer than the drum and start 0.0003 earlier, so they
        // show at both ends without real holes. Six on a circle lie as far apart as its radius,
        // 0.0148, and 0.0126 wide chambers leave 0.0022 between them.
        m.Cylinder(0.0063f, CylinderLength + 0.0006f, Black, 8).At(ChamberRadius, -0.0003f, 0).Around(6);
        m.Cylinder(0.005f, CylinderLength + 0.006f, Iron, 6).At(0, -0.003f, 0);
    }).Turn(x: 90);

    public static void LoadedRevolverCylinder(MeshBuilder m)
    {
        RevolverCylinder(m);
        // Only the rims are added, as the rest of a round would be hidden. They are slightly wider
        // than the chambers and cover them from behind. RevolverCylinder has already turned its
        // own pieces, so these need their own group and the same turn.
        m.Group(() => m.Cylinder(0.0066f, 0.002f, Brass, 8).At(ChamberRadius, -0.0018f, 0).Around(6)).Turn(x: 90);
    }

    public static void PumpShotgun(MeshBuilder m)
    {
        m.Housing(-0.05f, 0.19f, 0.052f, 0.075f, Iron, Wood);
        m.Stock(-0.05f, 0.24f, Wood);
        m.GunBarrel(0.19f, 0.66f, 0.018f, Iron);
        m.IronSights(0.13f, 0.64f);
        // The magazine tube, on which the part built by Pump sits.
        m.Rod(0.19f, 0.58f, 0.015f, Gunmetal, 0.052f);
        m.Cylinder(0.009f, 0.055f, Red, 6).At(-0.03f, 0.045f, 0.04f).Repeat(4, z: 0.022f);
        m.Holds(0.35f, 0.12f);
    }

    /// <summary>
    /// Drawn in the coordinates of PumpShotgun, round the tube there, so it fits with no offset.
    /// </summary>
    public static void Pump(MeshBuilder m)
    {
        m.Rod(0.27f, 0.44f, 0.031f, Wood, 0.05f);
        // The last of the six rings ends at 0.285 + 5 * 0.026 + 0.008 = 0.423, still on the grip
        // that ends at 0.44.
        m.Rod(0.285f, 0.293f, 0.033f, WoodDark, 0.05f).Repeat(6, z: 0.026f);
    }

    public static void DoubleBarrel(MeshBuilder m)
    {
        m.Receiver(-0.04f, 0.07f, 0.066f, 0.07f, Brass, WoodDark);
        m.Bar(0.07f, 0.12f, 0.03f, 0.022f, Brass, 0.048f);
        m.Limb(new(-0.012f, 0.11f, -0.03f), new(0.012f, 0.11f, -0.03f), 0.003f, 0.003f, Iron);
        m.Box(0.01f, 0.006f, 0.04f, Iron).At(0, 0.11f, -0.015f);
        m.Stock(-0.04f, 0.22f, WoodDark.Tone(1.3f));
        // The barrels are not drawn here, so their end is marked by hand; it matches 0.07 + 0.45
        // in TippingBarrels.
        m.Mark(ItemMarks.Muzzle).At(0, GunShapes.Bore, 0.52f);
        // The pin the barrels turn about. TippingBarrels takes away the same 0.046 and 0.12, and
        // the two must stay equal or the barrels will sit off the gun.
        m.Mark(ItemMarks.Barrels).At(0, 0.046f, 0.12f);
        m.Holds(0.24f, 0.07f);
    }

    /// <summary>The barrels of a gun that is broken open to be loaded. They turn about a pin below their rear ends.</summary>
    public static void TippingBarrels(MeshBuilder m) => m.Group(() =>
    {
        // Each barrel is moved aside by its own radius, so the mirrored pair touches in the
        // middle. The rear ends lie at 0.07, where the receiver stops.
        m.Pipe(0.0175f, 0.0105f, 0.45f, Steel, 10).Turn(x: 90).At(0.0175f, GunShapes.Bore, 0.07f).MirrorX();
        m.Bar(0.071f, 0.5f, 0.012f, 0.008f, Steel, GunShapes.Bore + 0.013f);
        m.Block(0.004f, 0.014f, 0.006f, Steel).At(0, GunShapes.Bore + 0.015f, 0.505f);
        m.Ball(0.004f, Orange, 6).At(0, GunShapes.Bore + 0.031f, 0.505f);
        m.Bar(0.125f, 0.33f, 0.056f, 0.034f, WoodDark.Tone(1.3f), 0.058f);
        m.Bar(0.375f, 0.405f, 0.078f, 0.044f, Canvas);
    }).At(0, -0.046f, -0.12f);

    public static void CombatShotgun(MeshBuilder m)
    {
        // The drum is left out here and built by DrumMagazine.
        m.Housing(-0.07f, 0.25f, 0.06f, 0.09f, Gunmetal.Tone(1.3f), Rubber);
        m.Stock(-0.07f, 0.19f, Red.Tone(0.8f));
        m.Bar(0.25f, 0.46f, 0.066f, 0.078f, Red.Tone(0.8f), 0.075f);
        m.Box(0.068f, 0.03f, 0.014f, Black).At(0, 0.085f, 0.29f).Repeat(5, z: 0.033f);
        m.GunBarrel(0.46f, 0.58f, 0.024f, Iron);
        m.IronSights(0.18f, 0.56f);
        m.Holds(0.36f, 0.16f);
    }

    public static void DrumMagazine(MeshBuilder m)
    {
        // Turned along Z and moved back by half its length. Its top lies at -0.005, so the drum
        // hangs below the origin, where it meets the gun.
        m.Cylinder(0.07f, 0.07f, Iron, 10, 0.008f).Turn(x: 90).At(0, -0.075f, -0.035f);
        m.Rod(-0.04f, 0.04f, 0.02f, Brass, -0.075f);
    }

    public static void SubmachineGun(MeshBuilder m)
    {
        m.Housing(-0.07f, 0.24f, 0.052f, 0.075f, Slate, Rubber);
        m.GunBarrel(0.24f, 0.39f, 0.023f, Gunmetal);
        m.IronSights(0.17f, 0.37f);
        // One strut and its mirror image, joined at the rear by the shoulder pad at -0.24.
        m.Rod(-0.24f, -0.07f, 0.007f, Steel).At(0.018f, 0, 0).MirrorX();
        m.Box(0.045f, 0.085f, 0.016f, Rubber, 0.006f).At(0, 0.045f, -0.24f);
        // The front grip; Holds below repeats its 0.215.
        m.Cylinder(0.018f, 0.085f, Rubber).At(0, -0.04f, 0.215f);
        m.Box(0.03f, 0.012f, 0.012f, Steel).At(0, 0.118f, -0.03f).Repeat(9, z: 0.026f);
        m.Holds(0.215f, 0.125f);
    }

    public static void AssaultRifle(MeshBuilder m)
    {
        // One mixed colour for the grip, the stock and the fore-end, so that they match.
        var furniture = Wood.Mix(Orange, 0.25f);
        m.Housing(-0.06f, 0.22f, 0.052f, 0.078f, Iron, furniture);
        m.Stock(-0.06f, 0.23f, furniture);
        m.Bar(0.22f, 0.4f, 0.058f, 0.08f, furniture, 0.083f);
        m.Rod(0.4f, 0.5f, 0.01f, Iron, 0.11f);
        m.GunBarrel(0.4f, 0.62f, 0.014f, Gunmetal);
        m.IronSights(0.17f, 0.5f);
        m.Holds(0.31f, 0.14f);
    }

    public static void Carbine(MeshBuilder m)
    {
        m.Housing(-0.07f, 0.2f, 0.054f, 0.08f, Khaki, Rubber);
        m.Rod(-0.14f, -0.07f, 0.018f, Gunmetal, 0.075f);
        m.Stock(-0.12f, 0.15f, Khaki);
        m.Bar(0.2f, 0.43f, 0.06f, 0.064f, Khaki.Tone(1.15f));
        // The slots are 0.002 wider than the fore-end, so their ends show as dark marks on both
        // sides. The last lies at 0.395, short of its end at 0.43.
        m.Box(0.062f, 0.014f, 0.026f, Black).At(0, GunShapes.Bore, 0.235f).Repeat(5, z: 0.04f);
        m.GunBarrel(0.43f, 0.56f, 0.015f, Gunmetal);
        m.ReflexSight(0.04f);
        m.Holds(0.32f, 0.135f);
    }

    public static void HuntingRifle(MeshBuilder m)
    {
        m.Housing(-0.04f, 0.2f, 0.042f, 0.065f, Iron, Wood);
        m.Stock(-0.04f, 0.27f, Wood);
        m.Bar(-0.04f, 0.48f, 0.054f, 0.045f, Wood, 0.06f);
        m.GunBarrel(0.2f, 0.78f, 0.014f, Iron);
        m.Bar(0.41f, 0.43f, 0.058f, 0.07f, Brass, 0.07f);
        // Sunk into one side of the housing, whose face is at -0.021, so that only a thin dark
        // strip shows.
        m.Box(0.004f, 0.02f, 0.085f, Black, 0.001f).At(-0.0205f, GunShapes.Bore - 0.002f, 0.055f);
        m.Scope(-0.03f, 0.24f, 0.024f);
        m.Holds(0.32f, 0.15f);
    }

    public static void MarksmanRifle(MeshBuilder m)
    {
        m.Housing(-0.07f, 0.5f, 0.062f, 0.08f, Olive, Rubber);
        m.Stock(-0.07f, 0.26f, Olive);
        m.GunBarrel(0.5f, 0.92f, 0.018f, Gunmetal);
        // Ends at 0.915, just short of the barrel's 0.92, so that the muzzle still shows.
        m.Bar(0.84f, 0.915f, 0.06f, 0.042f, Iron);
        m.Box(0.064f, 0.016f, 0.035f, Black).At(0, 0.08f, 0.28f).Repeat(4, z: 0.055f);
        // One leg of the stand, folded forward under the barrel, and its mirror image.
        m.Limb(new(0.02f, 0.04f, 0.47f), new(0.06f, -0.04f, 0.66f), 0.009f, 0.007f, Iron).MirrorX();
        m.Scope(-0.05f, 0.3f, 0.031f);
        m.Holds(0.33f, 0.15f);
    }
}
