/*
 * Turns finger shapes, which are the same for both hands, into pose data for the left and right
 * hand, and keeps the ready-made poses of an empty hand. Pose builds both sides through Data,
 * which bends the bones of the hand rig joint by joint and mirrors the turns for the left.
 */
using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The poses of a hand that holds nothing, and how shapes become poses.</summary>
internal static class HandPoses
{
    /// <summary>
    /// Static fields are set from top to bottom, so this must stay above Relaxed, and the shapes
    /// above the poses made from them.
    /// </summary>
    private static readonly FingerShape ThumbAtRest = new(8, 14, 16, 4, 18);

    private static readonly HandShape FlatHand = HandShape.Curled(new(-6, 2, 4), 4, 6, 4, spread: 3);
    /// <summary>
    /// With 0.14 more per finger, the knuckles bend from 24 * 0.86 = 20.64 at the index to 24 *
    /// 1.28 = 30.72 at the pinky.
    /// </summary>
    private static readonly HandShape Relaxed = HandShape.Curled(ThumbAtRest, 24, 34, 18, spread: 1.5f, more: 0.14f);
    private static readonly HandShape Reaching = HandShape.Curled(new(0, 8, 10, -6, 16), 14, 22, 14, spread: 4);
    private static readonly HandShape Fist = HandShape.Curled(new(30, 34, 44, 22, 44), 76, 98, 62);

    public static readonly PLMHandPose Open = Pose("Open hand", FlatHand);
    public static readonly PLMHandPose Default = Pose("Relaxed hand", Relaxed);
    public static readonly PLMHandPose Hover = Pose("Reaching hand", Reaching);
    public static readonly PLMHandPose Closed = Pose("Fist", Fist);
    /// <summary>
    /// Only the index is replaced in a copy; the thumb and the other fingers stay as in the fist.
    /// </summary>
    public static readonly PLMHandPose Pointing = Pose("Pointing hand", Fist with { Index = new(6, 8, 6) });

    /// <summary>
    /// The type of the root is written out in full because the bare name would mean this method
    /// here.
    /// </summary>
    public static PLMHandPose Pose(string name, HandShape shape) => new()
    {
        AssetName = name,
        LeftHand = Data(shape, Engine.Maths.Pose.Identity, isLeft: true),
        RightHand = Data(shape, Engine.Maths.Pose.Identity, isLeft: false),
    };

    /// <param name="root">Of the right hand; the left one gets the mirror image of it all.</param>
    public static PLMHandPoseData Data(HandShape shape, Pose root, bool isLeft)
    {
        // The number picks both the finger's shape and its bones, so it must run from 0 for the
        // thumb to 4 for the pinky.
        PLMPosableFingerData Finger(int finger) => new()
        {
            Bones = [.. Enumerable.Range(0, FingerForm.Joints).Select(joint =>
            {
                var bone = HandRig.For(isLeft).Bones[HandRig.Bone(finger, joint)];
                var turn = shape[finger].TurnOf(joint);
                // The position stays that of the rig. The turn is multiplied on the right, so it
                // acts about the bone's own axes; swapping the factors would bend the joint about
                // other ones.
                return new PLMPosableBoneData
                {
                    Position = bone.Position, Rotation = bone.Rotation * (isLeft ? HandRig.Mirrored(turn) : turn),
                };
            })],
        };

        return new PLMHandPoseData
        {
            Position = isLeft ? HandRig.Mirrored(root.Position) : root.Position,
            Rotation = isLeft ? HandRig.Mirrored(root.Rotation) : root.Rotation,
            Thumb = Finger(0),
            Index = Finger(1),
            Middle = Finger(2),
            Ring = Finger(3),
            Pinky = Finger(4),
        };
    }
}
