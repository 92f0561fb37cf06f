namespace Verdane.Content.Models;

/// <summary>The head of a living person, and what is on it.</summary>
internal static class Faces
{
    private static readonly Color Lips = Color.Hex(0xE8A9A0);
    private static readonly Color Mouth = Color.Hex(0x70302E);
    private static readonly Color Lashes = Color.Hex(0x33241E);

    public static Piece Head(MeshBuilder m, bool isFemale)
    {
        var skin = BareBody.Undyed;
        var start = Skull(m, skin);
        var tip = new Vector3(0, 1.642f, isFemale ? 0.146f : 0.156f);
        var nostril = Anatomy.Head.Point(isFemale ? 8 : 11, 1.634f);
        m.Group(() =>
        {
            m.Triangle(Anatomy.Head.Point(0, 1.705f), tip, nostril, skin);
            m.Triangle(tip, Anatomy.Head.Point(0, 1.63f), nostril, skin.Tone(0.8f));
        }).MirrorX().Bone(HumanRig.Head);

        Anatomy.Head.Patch(m, Mouth, 0.003f, -17, 17, 1.602f, 1.607f);
        Anatomy.Head.Panel(m, isFemale ? Lips.Tone(0.9f) with { G = 0.48f, B = 0.5f } : Lips, 0.002f,
            (-16, 1.601f, 1.607f), (0, 1.59f, isFemale ? 1.614f : 1.61f), (16, 1.601f, 1.607f));
        return m.Since(start);
    }

    /// <summary>The head with its neck and ears, but no face.</summary>
    public static Piece Skull(MeshBuilder m, Color skin)
    {
        var start = Anatomy.Head.Shell(m, skin, 1.54f, Anatomy.Crown);
        Anatomy.Neck.Shell(m, skin.Tone(0.88f), 1.46f, 1.62f);
        m.Blob(0.027f, skin.Tone(0.94f), 0).Scale(0.5f, 1.15f, 0.75f).Turn(y: -20).At(0.111f, 1.672f, 0).MirrorX().Bone(HumanRig.Head);
        return m.Since(start);
    }

    public static Piece Eyes(MeshBuilder m, bool isFemale)
    {
        var head = Anatomy.Head;
        var start = head.Panel(m, Palette.White, 0.002f,
            (11, 1.676f, 1.692f), (18, 1.671f, 1.699f), (30, 1.672f, 1.698f), (36, 1.68f, 1.69f));
        head.Patch(m, Color.Hex(0x2C3340), 0.004f, 16, 27, 1.673f, 1.698f);
        head.Patch(m, Palette.White, 0.005f, 23, 26, 1.688f, 1.694f);
        head.Panel(m, Lashes, 0.005f,
            (11, 1.692f, 1.694f), (18, 1.697f, 1.701f), (30, 1.696f, 1.701f), (isFemale ? 41 : 36, 1.69f, 1.697f));
        var thickness = isFemale ? 0.007f : 0.014f;
        head.Panel(m, Lashes, 0.006f, (9, 1.708f, 1.708f + thickness), (30, 1.716f, 1.716f + thickness), (42, 1.709f, 1.714f));
        return m.Since(start).MirrorX();
    }
}
