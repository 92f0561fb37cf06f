/*
 * Builds shirts, jackets and coats for the Top slot. Most start with Shirt, which makes the body,
 * sleeves and cuffs, and then add details at growing lifts so that later layers cover earlier
 * ones. Top records which body regions the cloth hides, and that choice has to agree with the
 * sleeve length given to Shirt. Long garments borrow their lower part from Trousers.Skirting.
 * Pieces shaped by Torso, Arm and Neck follow the body, while free primitives such as the hood are
 * bound to a bone by hand.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Shirts and jackets.</summary>
public static class Tops
{
    private const float Cloth = 0.016f;
    /// <summary>
    /// Base lift for details on the torso, 0.006 above the cloth. Parts that overlap add a few
    /// thousandths more, since equal lifts would put two surfaces in the same place.
    /// </summary>
    private const float Trim = 0.022f;
    /// <summary>
    /// The three masks build on one another and pair with cuff heights: Trunk with 1.25, ToElbows
    /// with 1.08 or 1.1, ToWrists with 0.88. Hiding more than the sleeve covers would leave a hole
    /// in the arm.
    /// </summary>
    private const BodyRegion Trunk = BodyRegion.Torso | BodyRegion.Collarbones | BodyRegion.Shoulders;
    private const BodyRegion ToElbows = Trunk | BodyRegion.UpperArms;
    private const BodyRegion ToWrists = ToElbows | BodyRegion.Forearms;

    public static readonly Garment TShirt = Top("TShirt", Palette.Teal, Trunk, (m, color) =>
    {
        Shirt(m, color, cuff: 1.25f);
        Neck.Band(m, color.Tone(0.7f), 1.5f, 1.532f, 0.008f);
        Torso.Band(m, Palette.Cream, 1.33f, 1.37f, Trim);
    });

    public static readonly Garment PlainShirt = Top("PlainShirt", Palette.Grey, Trunk, (m, color) => Shirt(m, color, cuff: 1.25f));

    /// <summary>
    /// Hides nothing, because the neck, shoulders and arms stay bare and the skin there must be
    /// drawn.
    /// </summary>
    public static readonly Garment TankTop = Top("TankTop", Palette.White, BodyRegion.None, (m, color) =>
    {
        Torso.Shell(m, color, 0.98f, 1.36f, Cloth).Shade(0.15f);
        // Front half of the neckline and shoulder strap; the next panel does the back from 118
        // degrees. The gap from 62 to 118 is the armhole, and the last patch joins front and back
        // over the shoulder.
        Torso.Panel(m, color, Cloth,
            (0, 1.35f, 1.39f), (22, 1.35f, 1.42f), (30, 1.35f, 1.49f), (48, 1.35f, 1.49f), (62, 1.35f, 1.36f)).MirrorX();
        Torso.Panel(m, color, Cloth, (118, 1.35f, 1.36f), (132, 1.35f, 1.49f), (180, 1.35f, 1.47f)).MirrorX();
        Torso.Patch(m, color, Cloth, 30, 150, 1.482f, 1.497f).MirrorX();
    });

    public static readonly Garment Flannel = Top("Flannel", Palette.Red, ToElbows, (m, color) =>
    {
        Shirt(m, color, cuff: 1.08f);
        foreach (var y in (float[])[1.05f, 1.2f, 1.35f])
            Torso.Band(m, color.Tone(0.62f), y, y + 0.05f, Trim);
        // Six upright stripes at 30, 90, 150, 210, 270 and 330 degrees. Starting at 30 keeps them
        // off the open front, and the extra 0.001 of lift puts them over the level bands.
        for (var angle = 30; angle < 360; angle += 60)
            Torso.Decal(m, color.Tone(0.5f), Trim + 0.001f, (angle - 6, 0.98f, 1.49f), (angle + 6, 0.98f, 1.49f));
        Arm.Band(m, color.Tone(0.62f), 1.28f, 1.33f, Cloth).BothSides();
        OpenFront(m, Palette.White, 11);
        Lapels(m, color.Tone(0.8f));
    });

    public static readonly Garment Hoodie = Top("Hoodie", Palette.Orange, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Torso.Panel(m, color.Tone(0.82f), Trim + 0.004f, (-42, 1.02f, 1.07f), (-26, 1.02f, 1.16f), (26, 1.02f, 1.16f), (42, 1.02f, 1.07f));
        Torso.Patch(m, Palette.White, Trim, 9, 12, 1.3f, 1.48f).MirrorX();
        m.Torus(0.088f, 0.034f, color.Tone(0.9f), 8, 4).Turn(x: 18).At(0, 1.52f, -0.015f).Bone(HumanRig.Chest);
        m.Blob(0.12f, color.Tone(0.86f), 0.05f).Scale(1.1f, 0.8f, 0.6f).At(0, 1.46f, -0.135f).Bone(HumanRig.Chest);
    });

    public static readonly Garment LeatherJacket = Top("LeatherJacket", Palette.Leather, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        OpenFront(m, Palette.Cream, 15);
        Lapels(m, color.Tone(1.3f));
        Pockets(m, color.Tone(0.75f), 1.06f);
        // Runs across the back through 180 degrees, so it is given whole, up to 230, and needs no
        // mirror.
        Torso.Panel(m, color.Tone(1.25f), Trim, (130, 1.38f, 1.46f), (180, 1.3f, 1.47f), (230, 1.38f, 1.46f));
    });

    public static readonly Garment FieldJacket = Top("FieldJacket", Palette.Olive, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Buttons(m, color.Tone(0.75f));
        Lapels(m, color.Tone(1.15f));
        Pockets(m, color.Tone(1.15f), 1.27f);
        Pockets(m, color.Tone(1.15f), 1.03f);
        Arm.Patch(m, Palette.Yellow, Cloth + 0.002f, 70, 110, 1.32f, 1.38f).BothSides();
    });

    public static readonly Garment WorkShirt = Top("WorkShirt", Color.Hex(0x7FA3C7), ToElbows, (m, color) =>
    {
        Shirt(m, color, cuff: 1.1f);
        Buttons(m, color.Tone(0.85f));
        Lapels(m, color.Tone(1.15f));
        Pockets(m, color.Tone(0.88f), 1.27f);
    });

    public static readonly Garment Sweater = Top("Sweater", Palette.Navy, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Neck.Shell(m, color.Tone(0.85f), 1.49f, 1.56f, 0.022f);
        foreach (var y in (float[])[1.16f, 1.25f, 1.34f])
            Torso.Band(m, Palette.White, y, y + 0.035f, Trim + 0.001f);
        Arm.Band(m, Palette.White, 1.3f, 1.335f, Cloth).BothSides();
    });

    public static readonly Garment Suit = Top("Suit", Palette.Slate, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        // The white shirt front forms a V, the tie lies 0.004 above it, and the lapels at 0.032
        // come last to cover the V's outer edges.
        Torso.Panel(m, Palette.White, Trim, (-24, 1.46f, 1.5f), (0, 1.16f, 1.5f), (24, 1.46f, 1.5f));
        Torso.Panel(m, Palette.Red, Trim + 0.004f, (-6, 1.25f, 1.46f), (0, 1.2f, 1.5f), (6, 1.25f, 1.46f));
        Lapels(m, color.Tone(0.8f));
    });

    public static readonly Garment LongCoat = Top("LongCoat", Palette.Khaki, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Buttons(m, color.Tone(0.8f));
        Lapels(m, color.Tone(0.85f));
        // The skirt's top ring is at 1.01, inside the shirt's range from 0.97 upwards, so the two
        // overlap without a gap. The belt sits just above that join.
        Trousers.Skirting(m, color, hem: 0.58f);
        Torso.Shell(m, color.Tone(0.6f), 1.02f, 1.06f, Trim + 0.004f);
    });

    public static readonly Garment Cassock = Top("Cassock", Palette.Gunmetal, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Trousers.Skirting(m, color, hem: 0.45f);
        Neck.Shell(m, Palette.White, 1.5f, 1.548f, 0.012f);
        Torso.Patch(m, Palette.Purple, Trim, 22, 44, 1.02f, 1.5f).MirrorX();
        Torso.Patch(m, Palette.Gold, Trim + 0.004f, -2.5f, 2.5f, 1.24f, 1.37f);
        // Crossbar of the cross. It shares the upright's lift and differs from it in height and
        // angle.
        Torso.Patch(m, Palette.Gold, Trim + 0.004f, -10, 10, 1.32f, 1.34f);
    });

    public static readonly Garment SkeletonShirt = Top("SkeletonShirt", Palette.Black, ToWrists, (m, color) =>
    {
        Shirt(m, color, cuff: 0.88f);
        Ribs(m, Palette.Bone, Trim);
        Torso.Patch(m, Palette.Bone, Trim, -4, 4, 1.02f, 1.46f);
        Torso.Patch(m, Palette.Bone, Trim, 175, 185, 1.02f, 1.46f);
        Arm.Patch(m, Palette.Bone, Trim, 75, 105, 1.18f, 1.4f).BothSides();
        Arm.Patch(m, Palette.Bone, Trim, 75, 105, 0.93f, 1.11f).BothSides();
    }) with { IsHalloween = true };

    internal static void Ribs(MeshBuilder m, Color color, float lift)
    {
        // Four ribs, at 1.2, 1.26, 1.32 and 1.38. Each falls by 0.04 from near the breastbone to
        // the side: the first has its lower edge at 1.22 at 7 degrees and 1.18 at 62. The caller
        // supplies the lift, so the ribs can go on any layer.
        for (var y = 1.2f; y < 1.4f; y += 0.06f)
            Torso.Panel(m, color, lift, (7, y + 0.02f, y + 0.045f), (62, y - 0.02f, y + 0.005f)).MirrorX();
    }

    private static Garment Top(string name, Color color, BodyRegion hides, Action<MeshBuilder, Color> build) =>
        new(name, GarmentSlot.Top, color, build) { Hides = hides };

    /// <summary>
    /// The cuff is the height at which the sleeve ends, so a larger number means a shorter sleeve.
    /// The cuff band starts 0.002 below that edge and has a lift of 0.015 against the sleeve's
    /// 0.012, which wraps the sleeve's end.
    /// </summary>
    private static void Shirt(MeshBuilder m, Color color, float cuff)
    {
        Torso.Shell(m, color, 0.97f, Collar, Cloth, flare: 0.002f).Shade(0.16f);
        Arm.Shell(m, color, cuff, ShoulderTop, 0.012f).Shade(0.1f).BothSides();
        Arm.Band(m, color.Tone(0.78f), cuff - 0.002f, cuff + 0.036f, 0.015f).BothSides();
    }

    /// <summary>
    /// Paints a strip of undershirt over the closed front instead of cutting the cloth. Lapels sit
    /// higher, at 0.032 against 0.025, and overlap it at the neck.
    /// </summary>
    private static void OpenFront(MeshBuilder m, Color under, float halfAngle) =>
        Torso.Patch(m, under, Trim + 0.003f, -halfAngle, halfAngle, 0.98f, 1.5f);

    /// <summary>
    /// Holds the highest torso trim made by these helpers. Raising it past 0.033 would push it
    /// through Overwear's base layer. The neck part leaves the front 80 degrees open.
    /// </summary>
    private static void Lapels(MeshBuilder m, Color color)
    {
        Torso.Panel(m, color, Trim + 0.01f, (12, 1.45f, 1.49f), (26, 1.39f, Collar), (50, 1.47f, Collar)).MirrorX();
        Neck.Patch(m, color, 0.026f, 40, 320, 1.49f, 1.555f);
    }

    private static void Buttons(MeshBuilder m, Color placket)
    {
        Torso.Patch(m, placket, Trim, -4, 4, 0.98f, 1.49f);
        // Four buttons, at 1.09, 1.19, 1.29 and 1.39; the next step would be 1.49, past the limit.
        for (var y = 1.09f; y < 1.45f; y += 0.1f)
            Torso.Patch(m, Palette.Cream, Trim + 0.003f, -2, 2, y, y + 0.015f);
    }

    private static void Pockets(MeshBuilder m, Color color, float bottom)
    {
        Torso.Patch(m, color, Trim + 0.004f, 20, 46, bottom, bottom + 0.09f).MirrorX();
        // The flap is a degree wider on either side and 0.004 higher than the pocket. With bottom
        // at 1.27 the pocket ends at 1.36 and the flap runs from 1.34 to 1.37, hiding its top
        // edge.
        Torso.Patch(m, color.Tone(0.75f), Trim + 0.008f, 19, 47, bottom + 0.07f, bottom + 0.1f).MirrorX();
    }
}
