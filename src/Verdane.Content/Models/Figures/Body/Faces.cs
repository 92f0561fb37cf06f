/*
 * Models the head of a living person as a shell with a raised nose and thin patches that follow
 * its curve. Head yields the skin, nose, sockets and lips, and Eyes yields what keeps its own
 * colour. The two are separate pieces that must fit together: both take the lids from LidsOf and
 * lower them by the same drowsiness, and the lift of each patch decides what it covers. Paired
 * features are drawn on one side and mirrored, so whatever crosses the middle is added outside the
 * mirrored part.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>
/// The head of a living person, and what is on it. Every feature lies a little above the one below it, and those that move are bound to
/// bones which carry them over the curve of the head.
/// </summary>
internal static class Faces
{
    /// <summary>
    /// Heights on the standard body. Brows, nose, folds and the middle of the lips have heights of
    /// their own in the methods below, so changing only these two constants pulls the face apart.
    /// </summary>
    private const float EyeY = 1.685f;
    private const float MouthY = 1.604f;

    private static readonly Color Mouth = Color.Hex(0x5E2725);
    private static readonly Color Lash = Color.Hex(0x2B1E1A);
    private static readonly Color EyeWhite = Color.Hex(0xF1EEE6);

    /// <summary>What blood near the surface leaves of white light.</summary>
    private static readonly Color Blush = new(1, 0.93f, 0.9f);

    public static Piece Head(MeshBuilder m, Face face)
    {
        var skin = BareBody.Undyed;
        // Paint comes before the features are added, so the flush colours the skull, neck and ears
        // but not the nose, lids or lips.
        var start = Skull(m, skin).Paint(Flushed);
        // Everything in this group lies on one half of the face. The lips run from a negative
        // angle to a positive one and would be doubled here.
        m.Group(() =>
        {
            Nose(m, skin, face);
            Socket(m, skin, face);
            // The folds darken with age: at 0.5 they have 0.85 of the skin's tone, at 1 they have
            // 0.7. At 0 they would match the skin, so they are not built.
            if (face.Age > 0)
                Wrinkles(m, skin.Tone(1 - 0.3f * face.Age));
            if (face.HasFreckles)
                Freckles(m, skin);
        }).MirrorX();
        Lips(m, face);

        // Facet by facet, the shade on a jaw would look like dirt.
        return m.Since(start).Smooth(0.7f);
    }

    /// <summary>The head with its neck and ears, but no face.</summary>
    public static Piece Skull(MeshBuilder m, Color skin)
    {
        var start = Anatomy.Head.Shell(m, skin, 1.54f, Crown);
        Neck.Shell(m, skin.Tone(0.88f), 1.46f, 1.62f);
        m.Blob(0.027f, skin.Tone(0.94f), 0).Scale(0.5f, 1.15f, 0.75f).Turn(y: -20).At(0.111f, 1.672f, 0).MirrorX().Bone(HumanRig.Head);
        return m.Since(start);
    }

    /// <summary>Whatever on a face keeps its own colour: eyes, brows and teeth.</summary>
    public static Piece Eyes(MeshBuilder m, Face face)
    {
        var start = m.Here;
        // Lifts rank the layers: white 0.002, iris 0.0035, pupil 0.0045, glint 0.0055. The skin of
        // the lid, at 0.0085 in Socket, slides over them all, and the lashes at 0.0105 stay on top
        // of it.
        var (top, bottom) = LidsOf(face);
        Feature(m, EyeWhite, 0.002f,
            (10, EyeY - 0.005f, EyeY + 0.003f), (18, bottom, top), (29, bottom + 0.001f, top), (37, EyeY - 0.003f, EyeY + 0.006f));
        Feature(m, face.Iris, 0.0035f,
            (15.5f, bottom + 0.005f, top - 0.004f), (18.5f, bottom, top), (25.5f, bottom, top), (28.5f, bottom + 0.005f, top - 0.004f));
        Feature(m, Palette.Black, 0.0045f, (18.5f, EyeY - 0.006f, EyeY + 0.007f), (25.5f, EyeY - 0.006f, EyeY + 0.007f));
        Feature(m, Palette.White, 0.0055f, (23.5f, EyeY + 0.002f, EyeY + 0.008f), (26.5f, EyeY + 0.002f, EyeY + 0.008f));

        // Must match the lid in Socket, or the lashes leave its edge. With an EyeHeight of 1.12
        // the eye spans 1.673 to about 1.703, so a drowsiness of 1 brings the lid to about 1.677,
        // almost shut.
        var lid = top - 0.026f * face.Drowsiness;
        // Lashes move only the outer end: 0.009 shifts it from 38 to 41.6 degrees and raises its
        // top from 1.694 to 1.6967.
        Feature(m, Lash, 0.0105f, (9, EyeY - 0.002f, EyeY + 0.002f), (18, lid - 0.001f, lid + 0.003f), (29, lid - 0.001f, lid + 0.004f),
                (38 + face.Lashes * 400, EyeY + 0.005f, EyeY + 0.009f + face.Lashes * 0.3f))
            .Bone(HumanRig.Eyelids);
        // Costume.Build replaces the brow colour of the face with a darker tone of the hair.
        Brow(m, face);
        // Mirrored before the teeth are added, because their patch already spans both sides, from
        // -9 to 9 degrees.
        m.Since(start).MirrorX();

        Feature(m, EyeWhite, 0.004f, (-9, MouthY - 0.001f, MouthY + 0.003f), (9, MouthY - 0.001f, MouthY + 0.003f));
        return m.Since(start);
    }

    /// <summary>Warms the cheeks, the jaw and the ears, where shade would turn skin grey.</summary>
    private static Color Flushed(Vector3 point, Color color) =>
        color * Color.Mix(Color.White, Blush, Scalar.Clamp01((1.7f - point.Y) * 20) * Scalar.Clamp01(MathF.Abs(point.X) * 20));

    /// <summary>How far the eyes open. What makes them larger is above, where the lid comes down.</summary>
    private static (float Top, float Bottom) LidsOf(Face face) => (EyeY + 0.016f * face.EyeHeight, EyeY - 0.012f);

    /// <summary>
    /// Binds to the head by default; the lids and lashes call Bone again on the result to follow
    /// the eyelids instead.
    /// </summary>
    private static Piece Feature(MeshBuilder m, Color color, float lift, params (float Angle, float Bottom, float Top)[] edges) =>
        Anatomy.Head.Decal(m, color, lift, edges).Bone(HumanRig.Head);

    private static void Brow(MeshBuilder m, Face face)
    {
        var (y, thickness) = (1.714f, face.BrowThickness);
        // A positive slant lifts the inner end and lowers the outer one by half as much: 0.002
        // puts their lower edges at 1.716 and 1.713. The binding passes from the brow bone near
        // the nose to the head at the temple, so the inner ends move the most.
        Anatomy.Head.Panel(m, face.Brows, 0.0118f,
                (8, y + face.BrowSlant, y + face.BrowSlant + thickness * 0.9f),
                (26, y + face.BrowArch + 0.003f, y + face.BrowArch + 0.003f + thickness),
                (42, y - face.BrowSlant * 0.5f, y - face.BrowSlant * 0.5f + thickness * 0.4f))
            .Bones(HumanRig.Brows, new Vector3(0.02f, 0, 0), HumanRig.Head, new Vector3(0.085f, 0, 0));
    }

    private static void Nose(MeshBuilder m, Color skin, Face face)
    {
        // The length moves both the foot and the tip: at 1 the foot is at 1.668 - 0.034 = 1.634
        // and the tip 0.157 forward, at 0.9 they are at 1.6374 and 0.154.
        var foot = 1.668f - 0.034f * face.NoseLength;
        var tip = new Vector3(0, foot + 0.009f, 0.127f + 0.03f * face.NoseLength);
        var wing = Anatomy.Head.Point(9.5f * face.NoseWidth, foot + 0.004f, 0.012f);
        var cheek = Anatomy.Head.Point(13 * face.NoseWidth, foot + 0.006f);
        var bridge = Anatomy.Head.Point(0, 1.708f, 0.003f);
        var side = Anatomy.Head.Point(6, 1.69f);
        var lip = Anatomy.Head.Point(0, foot - 0.003f);
        // Half a nose, closed by the mirror in Head. The bridge, tip and lip points lie on the
        // middle line, so the halves meet there; the two facets beneath the tip are darkest.
        m.Group(() =>
        {
            m.Triangle(bridge, tip, side, skin.Tone(1.02f));
            m.Triangle(side, tip, wing, skin.Tone(0.98f));
            m.Triangle(side, wing, cheek, skin.Tone(0.93f));
            m.Triangle(tip, lip, wing, skin.Tone(0.84f));
            m.Triangle(wing, lip, cheek, skin.Tone(0.84f));
        }).Bone(HumanRig.Head);
    }

    /// <summary>The hollow of an eye, and the lid that slides down over it.</summary>
    private static void Socket(MeshBuilder m, Color skin, Face face)
    {
        var (top, bottom) = LidsOf(face);
        Feature(m, skin.Tone(0.9f), 0.001f,
            (6, EyeY - 0.005f, 1.712f), (18, bottom - 0.002f, 1.716f), (30, bottom - 0.0015f, 1.716f), (42, EyeY - 0.003f, 1.712f));
        // The same sum as in Eyes, to be changed together with it. Only the lower edge follows
        // drowsiness; the upper one stays above the socket, so a lowered lid leaves no gap.
        var lid = top - 0.026f * face.Drowsiness;
        Feature(m, skin.Tone(0.95f), 0.0085f, (7, EyeY + 0.002f, 1.717f), (18, lid, 1.737f), (29, lid, 1.737f), (40, EyeY + 0.007f, 1.732f))
            .Bone(HumanRig.Eyelids);
    }

    private static void Lips(MeshBuilder m, Face face)
    {
        var width = 15.5f * face.MouthWidth;
        // Smile shifts the corners alone: 0.45 raises them by about 4 mm, and a value below 0
        // drops them under the middle.
        var corner = MouthY + 0.009f * face.Smile;
        // The dark inside of the mouth. Its lower edge follows the jaw and its upper edge the
        // head, so it stretches open as the jaw drops, beneath the teeth that Eyes lays at a lift
        // of 0.004.
        Anatomy.Head.Decal(m, Mouth, 0.003f,
                (-width, corner - 0.001f, corner + 0.001f), (-width * 0.6f, 1.601f, 1.607f), (width * 0.6f, 1.601f, 1.607f),
                (width, corner - 0.001f, corner + 0.001f))
            .Bones(point => OnMouth(point, width, point.Y < MouthY ? HumanRig.Jaw : HumanRig.Head));
        // Fullness grows away from the line between the lips: at 1.3 it is 0.0078, so the upper
        // lip reaches 1.6123 and the lower one goes down to about 1.5928. The upper lip is 1 mm
        // lower in the middle, which gives it its bow.
        var full = 0.006f * face.Lips;
        Anatomy.Head.Decal(m, face.LipColor.Tone(0.86f), 0.006f,
                (-width, corner - 0.0005f, corner + 0.0015f), (-width * 0.3f, 1.6032f, 1.6045f + full), (0, 1.6032f, 1.6035f + full),
                (width * 0.3f, 1.6032f, 1.6045f + full), (width, corner - 0.0005f, corner + 0.0015f))
            .Bones(point => OnMouth(point, width, HumanRig.Head));
        // Reaches up to 1.6039, past the upper lip's edge at 1.6032, but lies half a millimetre
        // deeper, so a closed mouth shows no slit.
        Anatomy.Head.Decal(m, face.LipColor, 0.0055f,
                (-width * 0.92f, corner - 0.002f, corner - 0.0005f), (-width * 0.4f, 1.6025f - full * 1.25f, 1.6039f),
                (width * 0.4f, 1.6025f - full * 1.25f, 1.6039f), (width * 0.92f, corner - 0.002f, corner - 0.0005f))
            .Bones(point => OnMouth(point, width, HumanRig.Jaw));
    }

    /// <summary>The corners keep to a bone of their own; the lips between them part with the jaw.</summary>
    private static BoneBlend OnMouth(Vector3 point, float width, int lip)
    {
        // The share of the corner bone is 0 up to half of the mouth's width, 0.5 at three quarters
        // and 1 at the corner. All three layers of the mouth use this blend, so they stay together
        // when the corners move.
        var reach = MathF.Abs(Anatomy.Head.Point(width, MouthY).X);
        return new BoneBlend(lip, HumanRig.MouthCorners, Scalar.Clamp(MathF.Abs(point.X) / reach * 2 - 1, 0, 1));
    }

    private static void Wrinkles(MeshBuilder m, Color line)
    {
        Feature(m, line, 0.0015f, (10, 1.664f, 1.667f), (22, 1.66f, 1.663f), (32, 1.664f, 1.666f));
        Feature(m, line, 0.0015f, (17, 1.628f, 1.634f), (24, 1.608f, 1.613f), (25, 1.6f, 1.606f));
        // Starts at angle 0, so its mirrored half joins it into one line across the forehead.
        Feature(m, line, 0.0015f, (0, 1.742f, 1.745f), (24, 1.744f, 1.747f), (34, 1.74f, 1.742f));
        Feature(m, line, 0.0015f, (41, 1.69f, 1.693f), (52, 1.697f, 1.699f));
        Feature(m, line, 0.0015f, (41, 1.683f, 1.686f), (52, 1.677f, 1.679f));
    }

    private static void Freckles(MeshBuilder m, Color skin)
    {
        foreach (var (angle, y) in ((float, float)[])[(15, 1.655f), (20, 1.648f), (25, 1.657f), (29, 1.647f), (34, 1.655f), (22, 1.639f)])
            Feature(m, skin.Mix(Palette.Rust, 0.45f), 0.0015f, (angle, y, y + 0.004f), (angle + 2, y, y + 0.004f));
    }
}
