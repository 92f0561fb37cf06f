/*
 * Turns each region of the bare body into a mesh piece and names the dye that colours it. Build
 * cuts most regions from the forms in Anatomy and gets the face, hair and straps from other
 * modellers. Hands, Palm and Foot are modelled here and take a lift, so the same shapes can be
 * made thicker.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Models the regions of an undressed body.</summary>
internal static class BareBody
{
    /// <summary>
    /// White, for pieces that get their colour from the dye that DyeOf names. The pelvis has no dye
    /// and so brings its own colour.
    /// </summary>
    public static readonly Color Undyed = Color.Hex(0xFFFFFF);

    /// <summary>
    /// Keeps values with a single bit set, which leaves out zero and any named combination of
    /// regions.
    /// </summary>
    public static readonly BodyRegion[] Regions = [.. Enum.GetValues<BodyRegion>().Where(region => int.IsPow2((int)region))];

    /// <summary>
    /// Skin is the fallback, so a new region with colours of its own needs a case here.
    /// </summary>
    public static Dye DyeOf(BodyRegion region) => region switch
    {
        BodyRegion.Eyes or BodyRegion.Pelvis or BodyRegion.PackStraps => Dye.None,
        BodyRegion.HairUnderHat or BodyRegion.HairUnderCap or BodyRegion.HairUnderWitchHat => Dye.Hair,
        _ => Dye.Skin,
    };

    /// <summary>
    /// Neighbouring regions are cut at the same height, such as 1.42 between torso and collarbones
    /// or 1.14 between upper arm and forearm. Move both limits together, or a gap or an overlap
    /// appears. A value that is not one of the listed regions gives an empty piece.
    /// </summary>
    public static Piece Build(MeshBuilder m, BodyRegion region, bool isFemale, Face face) => region switch
    {
        BodyRegion.Head => Faces.Head(m, face),
        BodyRegion.Eyes => Faces.Eyes(m, face),
        BodyRegion.Collarbones => Torso.Shell(m, Undyed, 1.42f, Collar),
        BodyRegion.Torso => Torso.Shell(m, Undyed, 1, 1.42f),
        BodyRegion.Pelvis => Torso.Shell(m, Palette.Slate, 0.83f, 1),
        BodyRegion.Shoulders => Arm.Shell(m, Undyed, 1.38f, ShoulderTop).BothSides(),
        BodyRegion.UpperArms => Arm.Shell(m, Undyed, 1.14f, 1.38f).BothSides(),
        BodyRegion.Forearms => Arm.Shell(m, Undyed, 0.86f, 1.14f).BothSides(),
        BodyRegion.Hands => Hands(m, Undyed),
        BodyRegion.Legs => Leg.Shell(m, Undyed, 0.08f, 0.96f).BothSides(),
        BodyRegion.Feet => Foot(m, Undyed, 0).BothSides(),
        BodyRegion.PackStraps => Packs.Straps(m),
        BodyRegion.HairUnderHat => Hairstyles.UnderHat(m, isFemale ? 1.56f : 1.63f),
        BodyRegion.HairUnderCap => m.Group(() => Hairstyles.UnderCap(m, isFemale)),
        BodyRegion.HairUnderWitchHat => Hairstyles.UnderHat(m, 1.55f),
        _ => m.Here,
    };

    public static Piece Hands(MeshBuilder m, Color color, float lift = 0)
    {
        // The palm marks the start, so that the final Since takes in palm and fingers and mirrors
        // the whole hand at once.
        var start = Palm(m, color, lift);
        for (var finger = 0; finger < HumanRig.FingersPerHand; finger++)
        {
            var (knuckle, joint, tip) = HumanRig.FingerPoints(finger);
            var bone = HumanRig.Finger(1, finger);
            var radius = (finger == 0 ? 0.019f : 0.0155f) + lift;
            // Each segment starts a little behind its joint, by 25% of its length at the knuckle
            // and 20% at the middle joint, so that a bent finger shows no gap.
            m.Limb(knuckle + (knuckle - joint) * 0.25f, joint, radius, radius * 0.95f, color, 4).Bone(bone);
            m.Limb(joint + (joint - tip) * 0.2f, tip, radius * 0.95f, radius * 0.75f, color, 4).Bone(bone + 1);
        }

        return m.Since(start).BothSides();
    }

    /// <summary>
    /// The right palm only. Its top section ignores the lift, so a thicker hand still closes to the
    /// same wrist, and at 0.885 it reaches into the forearm, which ends at 0.86.
    /// </summary>
    public static Piece Palm(MeshBuilder m, Color color, float lift) => m
        .Ovals([(0.772f, 0.018f + lift, 0.054f + lift, 0), (0.83f, 0.027f + lift, 0.054f + lift, 0), (0.885f, 0.03f, 0.034f, 0)], color)
        .At(HumanRig.ShoulderX, 0, 0).Bone(HumanRig.RightHand);

    /// <summary>
    /// The right foot only, as a side outline from heel to toe given a width. Lift widens it on
    /// both sides and pushes out heel, toe and instep, but the sole stays at height 0. The ankle at
    /// 0.115 overlaps the leg, which starts at 0.08.
    /// </summary>
    public static Piece Foot(MeshBuilder m, Color color, float lift) =>
        m.Profile([(-0.06f - lift, 0), (-0.05f - lift, 0.115f), (0.04f + lift, 0.115f), (0.11f, 0.062f + lift),
                (0.17f + lift, 0.04f + lift), (0.18f + lift, 0)], 0.092f + lift * 2, color, 0.014f)
            .At(HumanRig.HipX, 0, 0).Bone(HumanRig.RightFoot);
}
