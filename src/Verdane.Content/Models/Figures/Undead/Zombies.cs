/*
 * Builds the walking dead as static data: a list of townsfolk and a number of special kinds. Each
 * figure goes through Zombie, which pairs a skeleton with a build step that dresses a corpse, adds
 * the details of its kind and then reshapes the whole to the physique. Townsfolk adds random
 * wounds on the way, while the special kinds bring details of their own. In calls on a body part,
 * angles run round it in degrees, with 0 in front, 90 at the side and 180 behind, and are followed
 * by heights above the ground.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>The dead. Each is one mesh on 18 bones, and each kind has an outline and a colour of its own.</summary>
public static class Zombies
{
    /// <summary>
    /// Static fields are set in the order in which they are written, so these colours must stay
    /// above the figures. A costume made before its colour is set would take an empty one.
    /// </summary>
    private static readonly Color Ashen = Color.Hex(0x9DB0A4);
    private static readonly Color Sallow = Color.Hex(0xA9B375);
    private static readonly Color Flayed = Color.Hex(0xC2705F);
    private static readonly Color Bruised = Color.Hex(0x8A7F9C);
    private static readonly Color Pallid = Color.Hex(0xCBCDBB);
    private static readonly Color Charred = Color.Hex(0x524548);

    /// <summary>The common kind, as the townsfolk they were.</summary>
    public static readonly IReadOnlyList<Figure> Basic =
    [
        Townsfolk("ZombieClerk",
            new(Physiques.Wasted, Palette.Rot, HairShade.Black, Hairstyles.Receding, Tops.Suit, Trousers.Slacks, Shoes.Loafers)),
        Townsfolk("ZombieFarmer",
            new(Physiques.Heavy, Sallow, HairShade.Grey, Headwear.StrawHat, Tops.PlainShirt.In(Palette.Rust), Trousers.Jeans)),
        Townsfolk("ZombieNurse", new(Physique.Female, Ashen, HairShade.Black, Hairstyles.Long, Tops.PlainShirt.In(Palette.Glass),
            Trousers.Kilt.In(Palette.Glass))),
        Townsfolk("ZombieRoadworker",
            new(Physique.Male, Palette.Rot, HairShade.Brown, Headwear.HardHat, Tops.TShirt.In(Palette.Orange), Trousers.Slacks)),
        Townsfolk("ZombieTourist", new(Physiques.Heavy, Ashen, HairShade.Ginger, Tops.PlainShirt.In(Palette.Pink), Trousers.Shorts)),
        Townsfolk("ZombieStudent",
            new(Physiques.Wasted, Sallow, HairShade.Brown, Hairstyles.Buzz, Tops.Hoodie.In(Palette.Purple), Trousers.Track)),
        Townsfolk("ZombieWaitress",
            new(Physique.Female, Palette.Rot, HairShade.Blond, Hairstyles.Bob, Tops.PlainShirt.In(Palette.Yellow), Trousers.Jeans)),
        Townsfolk("ZombieSailor", new(Physiques.Wasted, Ashen, HairShade.Grey, Tops.Sweater, Trousers.Shorts.In(Palette.Slate))),
    ];

    public static readonly Figure Sprinter = Zombie("Sprinter", Stripped(Physiques.Gaunt, Flayed, Palette.Gunmetal), Palette.Yellow, 1, m =>
    {
        Tops.Ribs(m, Palette.Bone.Tone(0.9f), 0.006f);
        // Six spurs climb the spine from 1.08 to 1.48. Their backward reach grows with height,
        // from about 0.113 at the lowest to 0.177 at the highest.
        for (var y = 1.08f; y < 1.5f; y += 0.08f)
            Decay.Spur(m, Torso, 180, y, new(0, 0.06f, -0.1f - (y - 1) * 0.16f), 0.03f);
        Decay.Spur(m, Arm, 180, 1.1f, new(0, 0.14f, -0.12f), 0.028f).BothSides();
        Decay.Spur(m, Arm, 90, 1.44f, new(0.07f, 0.1f, -0.04f), 0.03f).BothSides();
        foreach (var (angle, y) in ((float, float)[])[(0, 1.81f), (180, 1.825f), (180, 1.77f)])
            Decay.Spur(m, Head, angle, y, new(0, 0.07f, -0.09f), 0.028f);
    });

    /// <summary>
    /// Shares Overgrow with Foreman and differs from it in costume and scale, so a change to that
    /// method shows on both.
    /// </summary>
    public static readonly Figure Colossus =
        Zombie("Colossus", Stripped(Physiques.Hulking, Bruised, Palette.Denim), Palette.Fire, 1.5f, Overgrow);

    /// <summary>A colossus that has grown out of its working clothes.</summary>
    public static readonly Figure Foreman = Zombie("Foreman",
        new(Physiques.Hulking, Bruised, HairShade.Black, Headwear.HardHat.In(Palette.Yellow), Overwear.SafetyVest, Trousers.Jeans,
            Shoes.WorkBoots),
        Palette.Fire, 1.75f, Overgrow);

    public static readonly Figure Crawler = Zombie("Crawler",
        new(Physiques.Gaunt with { Arms = 0.95f, ArmLength = 1, Shoulders = 1, Chest = 1 }, Pallid, HairShade.Black, Hairstyles.Bob,
            Trousers.Shorts.In(Palette.Mud))
        {
            // With legs and feet left out, the details below have to supply the stumps that show
            // under the shorts.
            Omits = BodyRegion.Legs | BodyRegion.Feet,
        }, Palette.Electric, 1.05f, m =>
    {
        Leg.Shell(m, Decay.Gore, 0.52f, 0.6f).BothSides();
        // The bone starts at 0.56, inside the gore that spans 0.52 to 0.6, so no gap shows at its
        // upper end. It hangs out 0.12 below the gore.
        m.Limb(new(HumanRig.HipX, 0.56f, 0), new(HumanRig.HipX, 0.4f, 0), 0.024f, 0.018f, Palette.Bone, 5).Bone(HumanRig.RightThigh)
            .BothSides();
        // Each entry is an angle with a lower and an upper edge, so the wound is 0.44 tall on the
        // spine and narrows to 0.1 towards the flanks.
        Torso.Panel(m, Decay.Gore, 0.004f, (135, 1.24f, 1.34f), (180, 1.02f, 1.46f), (225, 1.24f, 1.34f));
        // Seven vertebrae, from 1.06 to 1.45, each a spur on a strip of bone. The last strip ends
        // at 1.46, level with the top of the gore, so a longer loop would run out onto whole skin.
        for (var y = 1.06f; y < 1.46f; y += 0.065f)
        {
            Decay.Spur(m, Torso, 180, y, new(0, 0, -0.06f), 0.026f);
            Torso.Patch(m, Palette.Bone, 0.007f, 150, 210, y - 0.01f, y + 0.01f);
        }
    });

    /// <summary>Its helmet, breastplate and shield come off, so they are separate: see <see cref="ZombieGear"/>.</summary>
    public static readonly Figure Armored = Zombie("Armored",
        new(Physique.Male with { Arms = 1.15f, Legs = 1.1f }, Ashen, HairShade.Black, Tops.FieldJacket.In(Palette.Navy),
            Overwear.ShoulderPlates.In(Palette.Iron), Trousers.Combat.In(Palette.Navy), Shoes.CombatBoots),
        Palette.Ember, 1.08f, m =>
    {
        // The arm plates are centred on 90 degrees, the outer side, and the leg plates on 0, the
        // shin.
        Arm.Patch(m, Palette.Iron, 0.03f, 20, 160, 0.92f, 1.1f).BothSides();
        Leg.Patch(m, Palette.Iron, 0.034f, -60, 60, 0.2f, 0.42f).BothSides();
    });

    public static readonly Figure Spitter = Zombie("Spitter",
        Stripped(Physiques.Bloated, Sallow, Palette.WoodDark), Palette.Toxic, 1.05f, m =>
    {
        (float, float, float)[] sacs =
        [
            (150, 1.42f, 0.13f), (215, 1.38f, 0.11f), (180, 1.2f, 0.085f), (95, 1.48f, 0.06f), (275, 1.47f, 0.07f), (25, 1.14f, 0.055f),
            (320, 1.2f, 0.045f),
        ];
        // The largest sacs sit to either side of the spine, and the smaller ones fill in the sides
        // and the front.
        foreach (var (angle, y, radius) in sacs)
            Decay.Boil(m, Torso, angle, y, radius, Palette.Toxic.Tone(0.85f));
        Decay.Boil(m, Neck, 0, 1.5f, 0.07f, Palette.Toxic);
        Decay.Boil(m, Head, 70, 1.78f, 0.045f, Palette.Toxic);
        // The lower edges jump between 1.2 and 1.42 while the upper ones stay near 1.5, which
        // makes the stain look as if it runs down from the neck.
        Torso.Panel(m, Palette.Toxic.Tone(0.7f), 0.004f,
            (-20, 1.38f, 1.48f), (-8, 1.2f, 1.5f), (4, 1.34f, 1.5f), (12, 1.26f, 1.5f), (20, 1.42f, 1.48f)).Glow(0.1f);
    });

    public static readonly Figure Boss = Zombie("Boss",
        new(Physiques.Towering, Charred, HairShade.Black, Trousers.Shorts.In(Palette.Blood), Overwear.ShoulderPlates.In(Palette.Bone)),
        Palette.Ember, 1.35f, m =>
    {
        // The radius falls to 0 at the last point, which closes the horn in a tip. It is mirrored
        // before it is bound, so both horns follow the one head bone.
        m.Tube([(new(0.07f, 1.77f, 0.03f), 0.042f), (new(0.19f, 1.81f, 0.02f), 0.036f), (new(0.25f, 1.92f, 0.07f), 0.022f),
            (new(0.21f, 2.02f, 0.15f), 0)], Palette.Bone, 5)
            .Shade(0.4f).MirrorX().Bone(HumanRig.Head);
        // The last part of the direction is 0.06 at 30 degrees, 0 at 90 and -0.06 at 150, so the
        // three spurs fan out forwards and backwards.
        foreach (var angle in (float[])[30, 90, 150])
            Decay.Spur(m, Arm, angle, 1.46f, new(0.07f, 0.15f, (90 - angle) * 0.001f), 0.03f).BothSides();
        for (var y = 1.14f; y < 1.5f; y += 0.11f)
            Decay.Spur(m, Torso, 180, y, new(0, 0.12f, -0.16f), 0.04f);
        // The group gathers whatever Ribs adds into one piece, so that the glow reaches all of it.
        m.Group(() => Tops.Ribs(m, Palette.Ember, 0.008f)).Glow(0.6f);
        Torso.Panel(m, Palette.Ember, 0.005f, (120, 1.42f, 1.43f), (150, 1.24f, 1.4f), (172, 1.1f, 1.14f)).MirrorX().Glow(0.6f);
        Arm.Panel(m, Palette.Ember, 0.005f, (50, 1.08f, 1.09f), (90, 0.9f, 1.26f), (115, 1, 1.01f)).Glow(0.6f).BothSides();
        Decay.Boil(m, Torso, 0, 1.3f, 0.05f, Palette.Fire).Glow();
    });

    /// <summary>Carries <see cref="ZombieGear.Log"/>.</summary>
    public static readonly Figure Prisoner = Zombie("Prisoner",
        new(Physiques.Brawny, Palette.Rot, HairShade.Black, Tops.TankTop.In(Palette.Orange), Trousers.Slacks.In(Palette.Orange)),
        Palette.Yellow, 1.3f, m =>
    {
        Decay.Tatters(m, Palette.Orange);
        Torso.Patch(m, Palette.White, 0.021f, 150, 210, 1.24f, 1.34f);
        Torso.Patch(m, Palette.White, 0.021f, 14, 44, 1.28f, 1.33f);
        Neck.Shell(m, Palette.Iron, 1.5f, 1.55f, 0.03f);
        Arm.Shell(m, Palette.Iron, 0.88f, 0.95f, 0.018f).BothSides();
        // Links hang 0.04 apart, at 0.89, 0.85 and 0.81, the first within the cuff. Each is turned
        // a quarter further than the one above, so that neighbours cross like a real chain.
        for (var link = 0; link < 3; link++)
        {
            m.Torus(0.022f, 0.007f, Palette.Steel, 5, 3).Turn(x: 90, y: link * 90).At(HumanRig.ShoulderX + 0.06f, 0.89f - link * 0.04f, 0)
                .Bone(HumanRig.RightForearm).BothSides();
        }

        // Four bars, at -60, -20, 20 and 60 degrees, each 6 degrees wide. The band after the loop
        // crosses them and ties them into a cage.
        for (var angle = -60; angle <= 60; angle += 40)
            Head.Patch(m, Palette.Iron, 0.02f, angle - 3, angle + 3, 1.56f, Crown).Bone(HumanRig.Head);
        Head.Shell(m, Palette.Iron, 1.73f, 1.755f, 0.022f);
    });

    /// <summary>
    /// Details shared by the hulking kinds: bared ribs, a tear in the back, lumps of bone, arm
    /// spurs and rusty cuffs.
    /// </summary>
    private static void Overgrow(MeshBuilder m)
    {
        Decay.BaredRibs(m);
        Decay.Tear(m, Torso, Palette.Meat, 200, 1.3f, 0.1f);
        foreach (var (angle, y) in ((float, float)[])[(150, 1.44f), (185, 1.4f), (220, 1.45f), (165, 1.28f), (120, 1.46f)])
        {
            // The lump is scaled before it is moved to the skin. The other way round, the scale
            // would shift its place as well.
            m.Blob(0.062f, Palette.Bone.Tone(0.8f), 0.25f).Scale(0.8f, 1.3f, 0.9f).Mottle(0.12f).At(Torso.Point(angle, y))
                .Bone(HumanRig.Chest);
        }

        Decay.Spur(m, Arm, 90, 1.45f, new(0.04f, 0.09f, 0), 0.035f).BothSides();
        Arm.Shell(m, Palette.Rust, 0.88f, 0.95f, 0.014f).BothSides();
    }

    /// <summary>
    /// Wears shorts and no top, so a costume from here does not suit Townsfolk, which looks for a
    /// top.
    /// </summary>
    private static Costume Stripped(Physique physique, Color skin, Color shorts) =>
        new(physique, skin, HairShade.Black, Trousers.Shorts.In(shorts));

    /// <summary>
    /// The costume must have a garment in the top slot, since First throws without one, and does so
    /// only when the lambda runs. The tatters take that garment's colour to match the cloth.
    /// </summary>
    private static Figure Townsfolk(string name, Costume costume) => Zombie(name, costume, Palette.Yellow, 1, m =>
    {
        Decay.Tatters(m, costume.Garments.First(garment => garment.Slot == GarmentSlot.Top).Color);
        // Tears in the colour of the skin read as holes in the clothes, here within 30 degrees of
        // the middle of the back.
        Decay.Tear(m, Torso, costume.Skin, m.Range(150, 210), m.Range(1.2f, 1.36f), 0.09f);
        Decay.Tear(m, Leg, costume.Skin, m.Range(-10, 60), m.Range(0.66f, 0.76f), 0.06f);
        // This choice and the next are made separately, so the same costume can end up with any of
        // four sets of wounds.
        if (m.Chance(0.5f))
            Decay.Clawed(m, m.Range(-52, -38), m.Range(1.24f, 1.36f));
        else
            Decay.Tear(m, Torso, Decay.Gore, m.Range(-40, -18), m.Range(1.15f, 1.4f), m.Range(0.04f, 0.06f));
        if (m.Chance(0.5f))
            Decay.BaredRibs(m);
        else
            Head.Decal(m, Decay.Gore, 0.008f, (20, 1.79f, 1.81f), (60, 1.74f, 1.825f), (120, 1.78f, 1.82f));
    });

    /// <summary>
    /// The rig and the final reshaping take the same physique, which keeps bones and mesh in step.
    /// The scale is set on the figure and leaves the mesh alone.
    /// </summary>
    private static Figure Zombie(string name, Costume costume, Color eyes, float scale, Action<MeshBuilder> details) =>
        new(name, HumanRig.For(costume.Physique, isAlive: false), m =>
        {
            // The order matters: the details go onto a dressed body, and Reshape comes last so
            // that spurs and plates are moved along with it. Anything added later would miss the
            // reshaping.
            Decay.Corpse(m, costume, eyes);
            details(m);
            costume.Physique.Reshape(m.All);
        })
        {
            Scale = scale,
        };
}
