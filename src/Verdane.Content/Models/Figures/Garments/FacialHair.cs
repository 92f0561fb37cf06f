/*
 * Facial hair as panels laid over the curve of the head, with some solid shapes added at the chin.
 * Each garment passes the shape of one half to Style, which tones, mirrors and mottles it. The
 * slots all come after GarmentSlot.Hair, so Garment gives these pieces the facial hair dye, and
 * Costume tints them with the whiskers' colour or else the hair's.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Beards, moustaches, goatees and sideburns, which can be worn together.</summary>
public static class FacialHair
{
    public static readonly Garment ShortBeard = Style("ShortBeard", GarmentSlot.Beard, (m, color) => Jawline(m, color, 0.007f));

    public static readonly Garment FullBeard = Style("FullBeard", GarmentSlot.Beard, (m, color) =>
    {
        Jawline(m, color, 0.018f);
        m.Ovals([(1.46f, 0, 0, 0.125f), (1.52f, 0.048f, 0.04f, 0.1f), (1.575f, 0.075f, 0.058f, 0.078f)], color).Bone(HumanRig.Jaw);
    });

    public static readonly Garment Moustache = Style("Moustache", GarmentSlot.Moustache, (m, color) =>
        Head.Panel(m, color, 0.012f, (0, 1.614f, 1.631f), (16, 1.61f, 1.629f), (25, 1.605f, 1.613f)));

    /// <summary>
    /// The lower edge falls from 1.61 to 1.56 within two degrees, which turns the moustache into a
    /// strip running down beside the mouth.
    /// </summary>
    public static readonly Garment Horseshoe = Style("Horseshoe", GarmentSlot.Moustache, (m, color) =>
        Head.Panel(m, color, 0.013f, (0, 1.613f, 1.632f), (19, 1.61f, 1.631f), (21, 1.56f, 1.629f), (31, 1.56f, 1.614f)));

    public static readonly Garment Goatee = Style("Goatee", GarmentSlot.Goatee, (m, color) =>
        Head.Panel(m, color, 0.014f, (0, 1.54f, 1.586f), (24, 1.54f, 1.578f)));

    public static readonly Garment ChinPoint = Style("ChinPoint", GarmentSlot.Goatee, (m, color) =>
        m.Limb(new(0.004f, 1.575f, 0.102f), new(0, 1.49f, 0.135f), 0.028f, 0.003f, color, 5).Bone(HumanRig.Jaw));

    public static readonly Garment Sideburns = Style("Sideburns", GarmentSlot.Sideburns, (m, color) =>
        Head.Patch(m, color, 0.01f, 66, 80, 1.63f, 1.72f));

    public static readonly Garment MuttonChops = Style("MuttonChops", GarmentSlot.Sideburns, (m, color) =>
        Head.Panel(m, color, 0.02f, (42, 1.59f, 1.625f), (64, 1.575f, 1.67f), (80, 1.6f, 1.72f)));

    /// <summary>
    /// Panels that start at angle 0 meet their mirrored half in the middle of the face.
    /// </summary>
    private static Garment Style(string name, GarmentSlot slot, Action<MeshBuilder, Color> buildRight) =>
        new(name, slot, BareBody.Undyed, (m, color) => m.Group(() => buildRight(m, color.Tone(0.92f))).MirrorX().Mottle(0.08f));

    /// <summary>
    /// The upper edge stays at 1.59 or lower up to 20 degrees, below the lips, and rises only
    /// beyond the usual corner of the mouth at 15.5.
    /// </summary>
    private static void Jawline(MeshBuilder m, Color color, float lift) =>
        Head.Panel(m, color, lift,
            (0, 1.54f, 1.586f), (20, 1.54f, 1.59f), (30, 1.54f, 1.622f), (62, 1.54f, 1.645f), (78, 1.55f, 1.69f), (88, 1.57f, 1.64f));
}
