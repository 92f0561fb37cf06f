/*
 * Models a dead figure onto a MeshBuilder, which holds the shapes so far and makes the random
 * choices. Corpse is the base: it builds the costume without head, eyes and hands, fills those
 * gaps, dirties the lot and lays the face on last. The other internal entry points each add a
 * wound, rag or growth, placed mostly by an angle in degrees around a body form and a height.
 */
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
        // Takes in everything the builder holds by now, so the skull and claws must come first to
        // be as dirty as the clothes. The face comes after, or mud would dull its eyes.
        m.All.Mottle(0.09f).Paint((point, color) => Stain(m.Seed, point, color));
        Face(m, costume.Skin, eyes);
    }

    /// <summary>Cloth and skin torn away from the ribs on the right.</summary>
    public static void BaredRibs(MeshBuilder m)
    {
        Torso.Decal(m, Gore, 0.026f, (8, 1.22f, 1.3f), (24, 1.12f, 1.38f), (52, 1.15f, 1.35f), (68, 1.22f, 1.27f));
        // Three ribs, at 1.19, 1.24 and 1.29. Their lift of 0.03 puts them over the gore at 0.026.
        for (var y = 1.19f; y < 1.33f; y += 0.05f)
            Torso.Decal(m, Palette.Bone, 0.03f, (18, y + 0.012f, y + 0.03f), (56, y - 0.012f, y + 0.006f));
    }

    /// <summary>A ragged rip that narrows towards its ends: skin showing through the clothes, or a wound.</summary>
    public static void Tear(MeshBuilder m, BodyForm form, Color color, float angle, float y, float size)
    {
        const int Steps = 5;
        // Half the width in degrees: size 0.1 reaches 23 to either side on the torso but 56
        // elsewhere, since a thinner form needs a larger angle for the same length.
        var span = size * (form == Torso ? 230 : 560);
        var slant = m.Range(0.2f, 0.5f) * m.Pick(-size, size);
        (float, float, float) Edge(int step)
        {
            // Goes -1, -0.6, -0.2, 0.2, 0.6, 1, which makes the width 0, 0.64, 0.96, 0.96, 0.64
            // and 0 times the size. Both ends thus close to a point, and only the edges between
            // them are ragged.
            var along = step * 2f / Steps - 1;
            var (middle, width) = (y + slant * along, size * (1 - along * along));
            return (angle + span * along, middle - width * m.Range(0.3f, 1.1f), middle + width * m.Range(0.3f, 1.1f));
        }

        form.Decal(m, color, form == Torso ? 0.024f : 0.018f, [.. Enumerable.Range(0, Steps + 1).Select(Edge)]);
    }

    /// <summary>Three strokes of somebody's claws across the chest.</summary>
    public static void Clawed(MeshBuilder m, float angle, float y)
    {
        for (var stroke = 0; stroke < 3; stroke++)
        {
            // Each stroke falls from y + reach to y - reach over 15 degrees, with no height at its
            // ends.
            var (start, reach) = (angle + stroke * 13, m.Range(0.08f, 0.12f));
            Torso.Decal(m, Gore, 0.025f, (start, y + reach, y + reach), (start + 7, y - 0.03f, y + 0.04f), (start + 15, y - reach, y - reach));
        }
    }

    /// <summary>Strips of cloth hanging from the hem of a shirt.</summary>
    public static void Tatters(MeshBuilder m, Color color)
    {
        for (var angle = 0; angle < 360; angle += 45)
        {
            // Eight strips, 42 degrees wide with gaps of 3, hang 0.05 to 0.12 below the hem. Bound
            // to the hips alone, they do not follow the thighs.
            var tip = Torso.Point(angle + 18, m.Range(0.86f, 0.93f), 0.034f);
            m.Triangle(Torso.Point(angle, 0.98f, 0.02f), tip, Torso.Point(angle + 42, 0.98f, 0.02f), color.Tone(0.75f)).Bone(HumanRig.Hips);
        }
    }

    /// <summary>A spike of bone growing out of the body.</summary>
    public static Piece Spur(MeshBuilder m, BodyForm form, float angle, float y, Vector3 reach, float radius)
    {
        var root = form.Point(angle, y, -0.01f);
        // Every corner takes the weights of the root, so the spike moves with the skin there and
        // does not bend.
        return m.Limb(root, root + reach, radius, 0.002f, Palette.Bone.Tone(0.7f), 4).Fade(Palette.Bone).Bones(_ => form.Weigh(root));
    }

    /// <summary>A swelling that gives off a sickly light.</summary>
    public static Piece Boil(MeshBuilder m, BodyForm form, float angle, float y, float radius, Color color)
    {
        var root = form.Point(angle, y, radius * 0.2f);
        // The glow must stay above the 0.06 that FigureRig.Skin gives every corner, or the boil
        // would not stand out.
        return m.Blob(radius, color, 0.1f).Mottle(0.2f).Glow(0.12f).At(root).Bones(_ => form.Weigh(root));
    }

    private static Color Stain(int seed, Vector3 point, Color color)
    {
        // Rounding gives each cell, about 0.11 wide, a single number, so dirt comes in patches
        // that the same seed repeats.
        var blot = Hash.Signed(Vector3.Round(point * 9), seed);
        return blot > 0.8f && point.Y > 0.85f ? color.Mix(Gore, 0.45f) : color.Mix(Palette.Mud, blot < -0.4f ? 0.38f : 0.14f);
    }

    private static void Face(MeshBuilder m, Color skin, Color eyes)
    {
        Eye(m, eyes, m.Range(0.75f, 1.15f));
        // Made apart from the first eye so that the two can differ; one time in four this one is
        // nearly shut.
        Eye(m, eyes, m.Chance(0.75f) ? m.Range(0.75f, 1.15f) : 0.35f).Scale(-1, 1, 1);
        if (m.Chance(0.5f))
            Scar(m).Scale(m.Pick(-1, 1), 1, 1);

        // Half a face, doubled by the mirror. The mouth is picked once inside the group, so both
        // halves match.
        m.Group(() =>
        {
            Head.Panel(m, Hollow, 0.002f, (0, 1.636f, 1.664f), (7, 1.634f, 1.638f));
            Head.Panel(m, skin.Tone(0.92f), 0.015f, (3, 1.69f, 1.716f), (34, 1.713f, 1.738f), (50, 1.704f, 1.724f));
            Head.Panel(m, skin.Tone(1.05f), 0.007f, (20, 1.63f, 1.645f), (38, 1.636f, 1.658f), (56, 1.65f, 1.664f));
            m.Pick<Action<MeshBuilder>>(Grin, SlackJaw, BaredTeeth)(m);
        }).MirrorX();
    }

    private static void Grin(MeshBuilder m)
    {
        Head.Panel(m, Gore, 0.002f, (0, 1.545f, 1.622f), (16, 1.57f, 1.622f), (38, 1.596f, 1.615f));
        Head.Panel(m, Hollow, 0.004f, (0, 1.59f, 1.618f), (28, 1.598f, 1.614f));
        // Two teeth above and two below, at 1 and 13 degrees, become eight in the mirror.
        for (var angle = 1; angle < 24; angle += 12)
        {
            Head.Panel(m, Palette.Bone, 0.007f, (angle, 1.606f, 1.619f), (angle + 9, 1.609f, 1.619f));
            Head.Panel(m, Palette.Bone, 0.007f, (angle + 2, 1.588f, 1.6f), (angle + 9, 1.59f, 1.597f));
        }
    }

    private static void SlackJaw(MeshBuilder m)
    {
        Head.Panel(m, Gore, 0.002f, (0, 1.548f, 1.626f), (16, 1.558f, 1.624f), (25, 1.582f, 1.612f));
        Head.Panel(m, Hollow, 0.004f, (0, 1.558f, 1.62f), (14, 1.564f, 1.617f), (20, 1.58f, 1.607f));
        Head.Panel(m, Palette.Bone.Tone(0.85f), 0.007f, (2, 1.606f, 1.62f), (8, 1.608f, 1.619f));
        Head.Panel(m, Palette.Bone.Tone(0.85f), 0.007f, (4, 1.56f, 1.571f), (11, 1.563f, 1.57f));
    }

    /// <summary>The lips are gone.</summary>
    private static void BaredTeeth(MeshBuilder m)
    {
        Head.Panel(m, Gore, 0.002f, (0, 1.572f, 1.63f), (22, 1.578f, 1.628f), (36, 1.598f, 1.614f));
        // Teeth at 0.7, 9.2 and 17.7 degrees leave gaps of 1.3, and 1.4 across the mirrored
        // middle.
        for (var angle = 0.7f; angle < 24; angle += 8.5f)
        {
            Head.Panel(m, Palette.Bone.Tone(m.Range(0.7f, 1)), 0.006f, (angle, 1.6082f, 1.622f), (angle + 7.2f, 1.6082f, 1.621f));
            Head.Panel(m, Palette.Bone.Tone(m.Range(0.7f, 1)), 0.006f, (angle, 1.588f, 1.6f), (angle + 7.2f, 1.589f, 1.6f));
        }
    }

    /// <summary>A glowing eye in its hollow, from nearly shut at 0.35 to staring above 1.</summary>
    private static Piece Eye(MeshBuilder m, Color color, float open) => m.Group(() =>
    {
        var y = 1.686f;
        Head.Panel(m, Hollow, 0.002f, (7, 1.675f, 1.696f), (20, 1.655f, 1.708f), (34, 1.66f, 1.72f), (44, 1.685f, 1.715f));
        // At 1 the inner corner is 0.016 high, at 0.35 only 0.0056. Lifts grow from hollow to iris
        // to pupil, so each shows over the last.
        Head.Panel(m, color, 0.005f, (15, y - 0.01f * open, y + 0.006f * open), (31, y - 0.009f * open, y + 0.016f * open)).Glow(0.6f);
        Head.Panel(m, Hollow, 0.0065f, (20.5f, y - 0.005f * open, y + 0.006f * open), (24, y - 0.005f * open, y + 0.007f * open));
    });

    /// <summary>A cheek laid open to the teeth.</summary>
    private static Piece Scar(MeshBuilder m) => m.Group(() =>
    {
        Head.Panel(m, Gore, 0.0025f, (26, 1.6f, 1.63f), (44, 1.596f, 1.65f), (62, 1.62f, 1.668f), (70, 1.645f, 1.655f));
        for (var angle = 34; angle < 58; angle += 8)
        {
            // The teeth climb with the wound, from 1.6198 at 34 degrees to 1.623 at 50.
            var y = 1.613f + angle * 0.0002f;
            Head.Panel(m, Palette.Bone, 0.005f, (angle, y, y + 0.013f), (angle + 6, y + 0.001f, y + 0.013f));
        }
    });

    /// <summary>
    /// Models the right hand, as FingerPoints does, then mirrors it. All of it follows the hand
    /// bone, because the rig of the dead has no finger bones.
    /// </summary>
    private static void Claws(MeshBuilder m, Color skin) => m.Group(() =>
    {
        BareBody.Palm(m, skin, 0);
        for (var finger = 0; finger < HumanRig.FingersPerHand; finger++)
        {
            var (knuckle, joint, tip) = HumanRig.FingerPoints(finger);
            // Spreads the fingers: the index moves 0.013 forward at the joint, the little finger
            // as far back.
            var fan = new Vector3(0, 0, joint.Z * 0.35f);
            var last = tip + fan * 1.5f - new Vector3(0.016f, 0, 0);
            // Blood starts below 0.72: the middle finger reaches 0.683, but the thumb ends at
            // 0.772 and keeps its skin colour.
            m.Tube([(knuckle + Vector3.UnitY * 0.012f, 0.015f), (joint + fan, 0.0155f), (last, 0.0105f)], skin, 4)
                .Paint((point, color) => point.Y < 0.72f ? color.Mix(Gore, 0.6f) : color);
            // Starts inside the fingertip to leave no gap, then hooks down and in towards the
            // body.
            m.Limb(last + Vector3.UnitY * 0.008f, last + fan * 0.5f - new Vector3(0.022f, 0.036f, 0), 0.0095f, 0, Hollow, 3);
        }
    }).Bone(HumanRig.RightHand).BothSides();
}
