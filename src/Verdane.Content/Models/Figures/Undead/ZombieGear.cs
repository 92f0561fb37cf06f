namespace Verdane.Content.Models;

/// <summary>Rigid things that zombies wear or carry, each modelled to sit on its bone or socket with no offset.</summary>
public static class ZombieGear
{
    /// <summary>For the head bone of <see cref="Zombies.Armored"/>.</summary>
    public static readonly Model Helmet = Worn("RiotHelmet", HumanRig.Head, m =>
    {
        Anatomy.Head.Panel(m, Palette.Gunmetal, 0.034f,
            (0, 1.735f, Anatomy.Crown), (55, 1.73f, Anatomy.Crown), (70, 1.6f, Anatomy.Crown), (180, 1.6f, Anatomy.Crown)).MirrorX();
        Anatomy.Head.Patch(m, Palette.Glass.Tone(0.7f), 0.044f, -72, 72, 1.715f, 1.775f);
        Anatomy.Head.Patch(m, Palette.White, 0.038f, -9, 9, 1.78f, Anatomy.Crown);
        Anatomy.Head.Patch(m, Palette.White, 0.038f, 171, 189, 1.62f, Anatomy.Crown);
    });

    /// <summary>For the chest bone of <see cref="Zombies.Armored"/>.</summary>
    public static readonly Model Breastplate = Worn("RiotBreastplate", HumanRig.Chest, m =>
    {
        foreach (var middle in (float[])[0, 180])
        {
            Anatomy.Torso.Panel(m, Palette.Gunmetal, 0.05f,
                (middle - 62, 1.16f, 1.36f), (middle - 36, 1.13f, 1.47f), (middle + 36, 1.13f, 1.47f), (middle + 62, 1.16f, 1.36f));
            Anatomy.Torso.Patch(m, Palette.Yellow, 0.054f, middle - 30, middle + 30, 1.33f, 1.38f);
        }
    });

    /// <summary>For the left hand's socket.</summary>
    public static readonly Model Shield = new("RiotShield", m =>
    {
        m.Prism([(0, 0.05f), (0.18f, 0.05f), (0.33f, -0.02f), (0.33f, 0.02f), (0.19f, 0.09f), (0, 0.09f)], 1.05f, Palette.Iron)
            .MirrorX().Mottle().At(0, -0.58f, 0);
        m.Box(0.3f, 0.11f, 0.056f, Palette.Glass, 0.008f).At(0, 0.32f, 0.07f);
        m.Box(0.37f, 0.13f, 0.01f, Palette.White).At(0, 0.02f, 0.09f);
        m.Box(0.05f, 0.16f, 0.01f, Palette.Yellow).Turn(z: 30).At(-0.12f, -0.42f, 0.09f).Repeat(3, x: 0.12f);
        m.Box(0.03f, 0.18f, 0.07f, Palette.Rubber).At(0, 0, 0.02f);
    });

    /// <summary>For the prisoner's right hand.</summary>
    public static readonly Model Log = new("GiantLog", m =>
    {
        m.Lathe([(0.05f, -0.22f), (0.06f, 0.15f), (0.12f, 0.55f), (0.15f, 1.15f), (0.12f, 1.2f)], Palette.Bark, 7).Jitter(0.012f)
            .Mottle(0.12f).PaintFaces(Palette.WoodLight, (_, normal) => normal.Y > 0.9f);
        m.Cylinder(0.15f, 0.05f, Palette.Iron, 7).At(0, 0.72f, 0).Repeat(2, y: 0.3f);
        m.Limb(new(0.1f, 0.88f, 0), new(0.26f, 0.92f, 0), 0.022f, 0.002f, Palette.Steel, 4).Around(5);
    });

    private static Model Worn(string name, int bone, Action<MeshBuilder> build) => new(name, m =>
    {
        build(m);
        m.All.Warp(point => Physique.Male.Shape(point, bone) - HumanRig.Standard.Bones[bone].Position).Mottle(0.04f);

        // Body forms bind what is cut from them, but gear is carried whole by one bone.
        m.IsSkinned = false;
    });
}
