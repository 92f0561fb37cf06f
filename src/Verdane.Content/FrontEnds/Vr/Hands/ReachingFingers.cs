/*
 * Builds a HandFingersIKHolder, a tip and a joint point for each of five fingers, on either a
 * weapon or a hand. Both overloads go through Hold, which makes the points and leaves the rest to
 * a callback. A weapon's callback places them from its grip's stored left-hand pose, while a
 * hand's ties its finger bones to them by limb rules.
 */
using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Has the fingers of one hand reach for points that a weapon gives them.</summary>
internal static class ReachingFingers
{
    /// <summary>Marks where the fingers of a left hand on a weapon's second grip are, as that hand sees them.</summary>
    public static void AddTo(ItemBehavior weapon, SceneObject grip)
    {
        var hand = grip.GetInChildren<PLMHandPoser>()!.PrimaryPose!.Pose!.LeftHand!;
        weapon.itemIKController!.offHandFingersIKHolder = Hold(grip.Child("Fingers"), (finger, points) =>
        {
            var (place, bones) = (Pose.Identity, hand.Fingers[finger].Bones);
            for (var joint = 0; joint < bones.Count; joint++)
            {
                // Each bone is given relative to the one before it, so the product, taken in order
                // from the root, is that joint's pose in the hand's frame.
                place *= new Pose(bones[joint].Position, bones[joint].Rotation);
                // Joint 1 is the bone that the limb rules take as the middle, so the hint stands
                // where the finger bends.
                if (joint == 1)
                    points.hint.LocalPosition = place.Position;
            }

            // After the loop the pose is that of the last bone, and InTip carries it on to the
            // fingertip.
            points.target.LocalPosition = place * HandForm.Fingers[finger].InTip;
        });
    }

    public static HandFingersIKHolder AddTo(PLMPosableHand hand)
    {
        // Whatever bends least is bent beforehand.
        hand.PoseFingers(HandPoses.Closed);
        var frame = hand.Object.Child("Fingers");
        // Points are laid out as a left hand has them. A right hand's frame is mirrored, so a
        // point at X 0.02 lies at -0.02 there.
        frame.Transform.LocalScale = new Vector3(hand.IsLeft ? 1 : -1, 1, 1);
        // The points are only wired up here and stay at the frame's origin until something moves
        // them.
        return Hold(frame, (finger, points) =>
        {
            var bones = hand.Fingers[finger].Bones;
            hand.Object.Add(new LimbRule
            {
                Root = bones[0].Transform, Middle = bones[1].Transform, Tip = hand.Fingers[finger].Tip!, Target = points.target, Hint = points.hint,
            });
        });
    }

    /// <summary>
    /// The finger numbers, 0 for the thumb to 4 for the little finger, must match the order of the
    /// hand's Fingers, which the callbacks index with them.
    /// </summary>
    private static HandFingersIKHolder Hold(SceneObject owner, Action<int, TargetAndHintConstraints> place)
    {
        TargetAndHintConstraints Finger(int finger)
        {
            var points = new TargetAndHintConstraints { target = owner.Child("Tip").Transform, hint = owner.Child("Joint").Transform };
            place(finger, points);
            return points;
        }

        return owner.Add(new HandFingersIKHolder { thumb = Finger(0), index = Finger(1), middle = Finger(2), ring = Finger(3), little = Finger(4) });
    }
}
