using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>What turns a dressed body into a dead one.</summary>
internal static class Decay
{
    public static readonly Color Gore = Color.Hex(0x6E1618);

    private static readonly Color Hollow = Color.Hex(0x251A20);

    /// <summary>A filthy body with a dead face and clawed hands, still on the standard build.</summary>
    public static void Corpse(MeshBuilder m, Costume costume, Color eyes)
    {
        (costume with { Omits = costume.Omits | BodyRegion.Head | BodyRegion.Eyes | BodyRegion.Hands }).Build(m);
        Faces.Skull(m, costume.Skin);
        Claws(m, costume.Skin);
        m.All.Mottle(0.09f).Paint((point, color) => Stain(m.Seed, point, color));
        Face(m, eyes);
    }

    /// <summary>Cloth and skin torn away from the ribs on the right.</summary>
    public static void BaredRibs(MeshBuilder m)
    {
        Torso.Decal(m, Gore, 0.026f, (8, 1.22f, 1.3f), (24, 1.12f, 1.38f), (52, 1.15f, 1.35f), (68, 1.22f, 1.27f));
        for (var y = 1.19f; y < 1.33f; y += 0.05f)
            Torso.Decal(m, Palette.Bone, 0.03f, (18, y + 0.012f, y + 0.03f), (56, y - 0.012f, y + 0.006f));
    }

    /// <summary>A ragged blot: skin showing through a hole in the clothes, or a wound.</summary>
    public static void Tear(MeshBuilder m, BodyForm form, Color color, float angle, float y, float size)
    {
        var span = size * (form == Torso ? 260 : 620);
        (float, float, float) Edge(int step) => (angle + span * (step / 2f - 1), y - size * Jag(step), y + size * Jag(step + 1));
        float Jag(int step) => m.Range(0.2f, 0.5f) + step % 2 * 0.6f;
        form.Decal(m, color, form == Torso ? 0.024f : 0.018f, [.. Enumerable.Range(0, 5).Select(Edge)]);
    }

    /// <summary>Strips of cloth hanging from the hem of a shirt.</summary>
    public static void Tatters(MeshBuilder m, Color color)
    {
        for (var angle = 0; angle < 360; angle += 45)
        {
            var tip = Torso.Point(angle + 18, m.Range(0.86f, 0.93f), 0.034f);
            m.Triangle(Torso.Point(angle, 0.98f, 0.02f), tip, Torso.Point(angle + 42, 0.98f, 0.02f), color.Tone(0.75f)).Bone(HumanRig.Hips);
        }
    }

    /// <summary>A spike of bone growing out of the body.</summary>
    public static Piece Spur(MeshBuilder m, BodyForm form, float angle, float y, Vector3 reach, float radius)
    {
        var root = form.Point(angle, y, -0.01f);
        return m.Limb(root, root + reach, radius, 0.002f, Palette.Bone.Tone(0.7f), 4).Fade(Palette.Bone).Bones(_ => form.Weigh(root));
    }

    /// <summary>A swelling that gives off a sickly light.</summary>
    public static Piece Boil(MeshBuilder m, BodyForm form, float angle, float y, float radius, Color color)
    {
        var root = form.Point(angle, y, radius * 0.2f);
        return m.Blob(radius, color, 0.1f).Mottle(0.2f).Glow(0.12f).At(root).Bones(_ => form.Weigh(root));
    }

    private static Color Stain(int seed, Vector3 point, Color color)
    {
        var blot = Hash.Signed(Vector3.Round(point * 9), seed);
        return blot > 0.8f && point.Y > 0.85f ? color.Mix(Gore, 0.45f) : color.Mix(Palette.Mud, blot < -0.4f ? 0.38f : 0.14f);
    }

    private static void Face(MeshBuilder m, Color eyes)
    {
        Eye(m, eyes, m.Range(0.75f, 1.15f));
        Eye(m, eyes, m.Chance(0.75f) ? m.Range(0.75f, 1.15f) : 0.35f).Scale(-1, 1, 1);
        if (m.Chance(0.5f))
            Scar(m).Scale(m.Pick(-1, 1), 1, 1);

        m.Group(() =>
        {
            Head.Panel(m, Hollow, 0.002f, (0, 1.636f, 1.664f), (7, 1.634f, 1.638f));
            Head.Panel(m, Gore, 0.002f, (0, 1.545f, 1.622f), (16, 1.57f, 1.622f), (38, 1.596f, 1.615f));
            Head.Panel(m, Hollow, 0.004f, (0, 1.59f, 1.618f), (28, 1.598f, 1.614f));
            for (var angle = 1; angle < 24; angle += 12)
            {
                Head.Panel(m, Palette.Bone, 0.007f, (angle, 1.606f, 1.619f), (angle + 9, 1.609f, 1.619f));
                Head.Panel(m, Palette.Bone, 0.007f, (angle + 2, 1.588f, 1.6f), (angle + 9, 1.59f, 1.597f));
            }
        }).MirrorX();
    }

    /// <summary>A glowing eye in its hollow, from nearly shut at 0.35 to staring above 1.</summary>
    private static Piece Eye(MeshBuilder m, Color color, float open) => m.Group(() =>
    {
        var y = 1.686f;
        Head.Panel(m, Hollow, 0.002f, (7, 1.675f, 1.696f), (20, 1.655f, 1.708f), (34, 1.66f, 1.72f), (44, 1.685f, 1.715f));
        Head.Panel(m, color, 0.005f, (15, y - 0.01f * open, y + 0.006f * open), (31, y - 0.009f * open, y + 0.016f * open)).Glow(0.6f);
    });

    /// <summary>A cheek laid open to the teeth.</summary>
    private static Piece Scar(MeshBuilder m) => m.Group(() =>
    {
        Head.Panel(m, Gore, 0.0025f, (26, 1.6f, 1.63f), (44, 1.596f, 1.65f), (62, 1.62f, 1.668f), (70, 1.645f, 1.655f));
        for (var angle = 34; angle < 58; angle += 8)
        {
            var y = 1.613f + angle * 0.0002f;
            Head.Panel(m, Palette.Bone, 0.005f, (angle, y, y + 0.013f), (angle + 6, y + 0.001f, y + 0.013f));
        }
    });

    private static void Claws(MeshBuilder m, Color skin) => m.Group(() =>
    {
        BareBody.Palm(m, skin, 0);
        for (var finger = 0; finger < HumanRig.FingersPerHand; finger++)
        {
            var (knuckle, joint, tip) = HumanRig.FingerPoints(finger);
            var fan = new Vector3(0, 0, joint.Z * 0.35f);
            var last = tip + fan * 1.5f - new Vector3(0.016f, 0, 0);
            m.Tube([(knuckle + Vector3.UnitY * 0.012f, 0.015f), (joint + fan, 0.0155f), (last, 0.0105f)], skin, 4)
                .Paint((point, color) => point.Y < 0.72f ? color.Mix(Gore, 0.6f) : color);
            m.Limb(last + Vector3.UnitY * 0.008f, last + fan * 0.5f - new Vector3(0.022f, 0.036f, 0), 0.0095f, 0, Hollow, 3);
        }
    }).Bone(HumanRig.RightHand).BothSides();
}
