/*
 * Hairstyles built from panels over the skull, with tufts, tubes and solid shapes on top. Style
 * wraps each one: it tones and mottles the hair and binds all of it to the head bone, so the
 * helpers need not. UnderHat and UnderCap do not pass through Style and therefore bind their own
 * pieces. Angles start at the front of the face and reach the nape at 180.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Hair on the scalp.</summary>
public static class Hairstyles
{
    public static readonly Garment Crop = Style("Crop", (m, color) =>
    {
        Scalp(m, color, 0.018f, nape: 1.63f);
        // Five tufts, at -45, -23, -1, 21 and 43 degrees. Their sideways reach grows from 0.002 to
        // 0.037, so the fringe sweeps to one side.
        for (var angle = -45; angle <= 45; angle += 22)
            Tuft(m, color, Head.Point(angle, 1.785f), new(0.02f + angle * 0.0004f, 0.055f, 0.06f), 0.04f);
    });

    public static readonly Garment Buzz = Style("Buzz", (m, color) => Scalp(m, color, 0.006f, nape: 1.64f));

    public static readonly Garment Tousled = Style("Tousled", (m, color) =>
    {
        Scalp(m, color, 0.022f, nape: 1.61f);
        // Ten tufts, 36 degrees apart. Their reach follows the root's own direction, so they point
        // outwards all round, and the builder varies their height.
        for (var angle = 0; angle < 360; angle += 36)
        {
            var root = Head.Point(angle, 1.8f + m.Spread(0.012f));
            Tuft(m, color, root, new(root.X * 0.8f, m.Range(0.02f, 0.07f), root.Z * 0.8f), 0.045f);
        }
    });

    public static readonly Garment Mohawk = Style("Mohawk", (m, color) =>
    {
        Scalp(m, color.Tone(0.6f), 0.004f, nape: 1.65f);
        // An outline of depth and height, from the forehead to the nape, given a thickness of
        // 0.045. The scalp below is darker and only 4 mm thick, to pass for shaved sides.
        m.Profile([(0.115f, 1.77f), (0.15f, 1.88f), (0.07f, 1.87f), (0.06f, 1.94f), (-0.01f, 1.89f), (-0.06f, 1.94f), (-0.09f, 1.86f),
            (-0.17f, 1.86f), (-0.15f, 1.78f), (-0.19f, 1.73f), (-0.11f, 1.68f)], 0.045f, color, 0.008f);
    });

    public static readonly Garment Afro = Style("Afro", (m, color) =>
    {
        Scalp(m, color, 0.014f, nape: 1.63f);
        m.Blob(0.155f, color, 0.06f, 1).Scale(1.05f, 0.85f, 1).At(0, 1.8f, -0.035f);
    });

    public static readonly Garment Bob = Style("Bob", Curtain);

    public static readonly Garment Long = Style("LongHair", (m, color) =>
    {
        Curtain(m, color);
        m.Ovals([(1.39f, 0.07f, 0.015f, -0.15f), (1.5f, 0.125f, 0.04f, -0.115f), (1.68f, 0.125f, 0.075f, -0.068f)], color).Shade(0.2f);
    });

    public static readonly Garment Ponytail = Style("Ponytail", (m, color) =>
    {
        Swept(m, color);
        Tail(m, color, 1.77f);
    });

    public static readonly Garment Bun = Style("Bun", (m, color) =>
    {
        Swept(m, color);
        m.Ball(0.066f, color, 7).At(0, 1.825f, -0.11f);
    });

    /// <summary>
    /// Begins at 68 degrees and stops at 1.775 or lower, which leaves the forehead and the top of
    /// the head bare.
    /// </summary>
    public static readonly Garment Receding = Style("Receding", (m, color) =>
        Head.Panel(m, color, 0.014f, (68, 1.7f, 1.75f), (100, 1.7f, 1.775f), (125, 1.64f, 1.775f), (180, 1.62f, 1.76f)).MirrorX());

    /// <summary>
    /// Ends at 1.76 rather than at the crown, so no hair is modelled where the hat sits.
    /// </summary>
    internal static Piece UnderHat(MeshBuilder m, float nape) =>
        Head.Panel(m, BareBody.Undyed, 0.013f,
            (58, 1.72f, 1.76f), (72, nape + 0.05f, 1.76f), (100, nape + 0.07f, 1.76f), (120, nape, 1.76f),
            (180, nape, 1.76f)).MirrorX().Bone(HumanRig.Head);

    internal static void UnderCap(MeshBuilder m, bool isFemale)
    {
        UnderHat(m, 1.63f);
        if (isFemale)
            Tail(m, BareBody.Undyed, 1.72f).Bone(HumanRig.Head);
    }

    private static Garment Style(string name, Action<MeshBuilder, Color> build) => new(name, GarmentSlot.Hair, BareBody.Undyed,
        (m, color) => m.Group(() => build(m, color.Tone(0.92f))).Mottle(0.08f).Bone(HumanRig.Head));

    /// <summary>
    /// The lower edge dips to 1.68 at 76 degrees, in front of the ear, then rises to about 1.705 to
    /// pass over it before falling to the nape.
    /// </summary>
    private static void Scalp(MeshBuilder m, Color color, float lift, float nape) =>
        Head.Panel(m, color, lift,
            (0, 1.762f, Crown), (48, 1.765f, Crown), (64, 1.72f, Crown), (76, 1.68f, Crown), (84, 1.708f, Crown), (102, 1.705f, Crown),
            (125, nape + 0.01f, Crown), (180, nape, Crown)).MirrorX();

    private static void Swept(MeshBuilder m, Color color)
    {
        // The two panels above this scalp are not mirrored: they meet at a parting between 20 and
        // 26 degrees, off the middle.
        Scalp(m, color, 0.016f, nape: 1.63f);
        Head.Panel(m, color, 0.024f, (-66, 1.66f, 1.79f), (-50, 1.725f, 1.81f), (20, 1.765f, 1.82f));
        Head.Panel(m, color, 0.022f, (26, 1.77f, 1.82f), (54, 1.73f, 1.81f), (66, 1.66f, 1.79f));
    }

    private static void Curtain(MeshBuilder m, Color color)
    {
        const float Ends = 1.575f;
        // One panel for the whole way round: 304 is -56 plus 360, and both edges have the same
        // heights, so the ends close without a step. A new height at one end must be copied to the
        // other.
        Head.Panel(m, color, 0.028f,
            (-56, Ends + 0.02f, Crown), (-46, 1.715f, Crown), (-10, 1.738f, Crown), (22, 1.768f, Crown), (48, 1.72f, Crown),
            (56, Ends + 0.02f, Crown), (90, Ends, Crown), (270, Ends, Crown), (304, Ends + 0.02f, Crown)).Shade(0.2f);
    }

    /// <summary>
    /// The height is that of the root at the back of the head; the tail swells, then tapers to a
    /// tip 0.26 lower.
    /// </summary>
    private static Piece Tail(MeshBuilder m, Color color, float y) =>
        m.Tube([(new(0, y, -0.11f), 0.026f), (new(0, y + 0.005f, -0.18f), 0.046f), (new(0, y - 0.1f, -0.215f), 0.046f),
            (new(0, y - 0.26f, -0.19f), 0.006f)], color, 5);

    /// <summary>
    /// Starts a fifth of its reach behind the root, so the open end is sunk into the hair below.
    /// </summary>
    private static void Tuft(MeshBuilder m, Color color, Vector3 root, Vector3 reach, float radius) =>
        m.Limb(root - reach * 0.2f, root + reach, radius, 0.006f, color, 4);
}
