/*
 * Turns a posture into bone rotations, working outwards from the root, since RigPose places each
 * bone from its already placed parent. The trunk and head come first, then the right arm, then the
 * left, which may have to follow what the right hand holds, and last the legs. Hands and ankles
 * are given as points, and RigPose.Reach finds the elbows and knees. Gait uses the same ankle
 * calculation to lower the hips, so both agree on where a foot is.
 */
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Works out the turn of every bone that puts the standard body into a posture.</summary>
internal static class PostureSolver
{
    private const float ToeZ = 0.16f;
    private const float HeelZ = -0.06f;

    /// <summary>The arm direction from which elbows are swung, chosen so that only a reach up behind the back is ambiguous.</summary>
    private static readonly Vector3 EasyReach = new(0, -0.5f, 0.87f);

    public static void Write(Posture posture, ClipFrame frame, bool isAlive)
    {
        var pose = new RigPose(HumanRig.Standard, frame);
        pose.PlaceRoot(posture[HipsOffset], posture[HipsAngles]);
        // These halves must match those in Posture.ChestFrame, or the hand targets would part from
        // the posed chest.
        pose.Bend(HumanRig.Spine, posture[TorsoAngles] / 2);
        pose.Bend(HumanRig.Chest, posture[TorsoAngles] / 2);
        pose.Bend(HumanRig.Neck, posture[HeadAngles] * 0.35f);
        pose.Bend(HumanRig.Head, posture[HeadAngles] * 0.65f);
        pose.Bend(HumanRig.Jaw, new Vector3(posture[Extras].X * 18, 0, 0));

        if (isAlive)
            PoseFace(pose, posture[Features]);

        var chest = posture.ChestFrame;
        PoseArm(pose, posture, 1, chest * posture[RightHand]);
        // Taken from the right hand as posed, not from its target, so the left hand stays on the
        // item even where the right arm falls short.
        var support = pose[HumanRig.RightHand] * (HumanRig.GripOffset(1) + HumanRig.GripRotation * posture[SupportOffset]);
        PoseArm(pose, posture, -1, Vector3.Lerp(chest * posture[LeftHand], support, posture[Extras].Y));
        foreach (var side in (int[])[-1, 1])
        {
            PoseLeg(pose, posture, side);
            if (isAlive)
                PoseFingers(pose, side, posture[Posture.OnSide(LeftArmStyle, side)].Y);
        }
    }

    /// <summary>Where an ankle is, given that a pitched foot rolls on its toes or heel.</summary>
    public static Vector3 Ankle(Posture posture, int side)
    {
        var angles = posture[Posture.OnSide(LeftFootAngles, side)];
        // At pitch 0 the pivot cancels out and the ankle sits AnkleY above the foot, so changing
        // from heel to toe there causes no jump.
        var pivot = new Vector3(0, 0, angles.X > 0 ? ToeZ : HeelZ);
        var rolled = pivot + Quaternion.FromEuler(Scalar.Clamp(angles.X, -70, 70), 0, 0) * (Vector3.UnitY * HumanRig.AnkleY - pivot);
        return posture[Posture.OnSide(LeftFoot, side)] + Quaternion.FromYaw(angles.Y) * rolled;
    }

    private static void PoseFace(RigPose pose, Vector3 features)
    {
        pose.Bend(HumanRig.Brows, new Vector3(features.X * -4.2f, 0, 0));
        pose.Bend(HumanRig.Eyelids, new Vector3(features.Y * 12, 0, 0));
        pose.Bend(HumanRig.MouthCorners, new Vector3(features.Z * -4.7f, 0, 0));
    }

    private static void PoseArm(RigPose pose, Posture posture, int side, Vector3 target)
    {
        var arm = side < 0 ? HumanRig.LeftArm : HumanRig.RightArm;
        var style = posture[Posture.OnSide(LeftArmStyle, side)];
        var gripping = Quaternion.FromEuler(posture[Posture.OnSide(LeftGripAngles, side)]) * HumanRig.GripRotation.Inverted;
        // At firmness 0 the target is the wrist itself; at 1 it is the grip point, and the wrist
        // is set back from it.
        var wrist = target - gripping * HumanRig.GripOffset(side) * style.X;
        var direction = (wrist - pose.JointOf(arm)).Normalized;
        var chest = pose[HumanRig.Chest].Rotation;
        var hinge = Quaternion.Between(chest * EasyReach, direction) * (chest * Vector3.UnitX);
        pose.Reach(arm, wrist, Quaternion.AroundAxis(direction, side * style.Z) * hinge, bend: -1);
        // A loose hand continues the line of the forearm, so this has to follow Reach.
        pose.Orient(arm + 2, Quaternion.Mix(pose[arm + 1].Rotation, gripping, style.X));
    }

    private static void PoseFingers(RigPose pose, int side, float closed)
    {
        var curl = -side * closed;
        pose.Bend(HumanRig.Finger(side, 0), new Vector3(12 * closed, 0, curl * 32));
        pose.Bend(HumanRig.Finger(side, 0) + 1, new Vector3(40 * closed, 0, curl * 15));
        for (var finger = 1; finger < HumanRig.FingersPerHand; finger++)
        {
            // A closed fist bends finger 1 by 65 degrees here and 95 at the next joint; the sign
            // of curl mirrors the hands.
            pose.Bend(HumanRig.Finger(side, finger), new Vector3(0, 0, curl * (60 + finger * 5)));
            pose.Bend(HumanRig.Finger(side, finger) + 1, new Vector3(0, 0, curl * 95));
        }
    }

    private static void PoseLeg(RigPose pose, Posture posture, int side)
    {
        var thigh = side < 0 ? HumanRig.LeftThigh : HumanRig.RightThigh;
        var angles = posture[Posture.OnSide(LeftFootAngles, side)];
        var ankle = Ankle(posture, side);
        // Knees point midway between hips and toes: hips at 20 degrees and a foot at 40 give 30.
        var hinge = Quaternion.FromYaw((angles.Y + posture[HipsAngles].Y) / 2) * Vector3.UnitX;
        pose.Reach(thigh, ankle, Quaternion.AroundAxis(pose.JointOf(thigh) - ankle, side * posture[Extras].Z) * hinge, bend: 1);
        pose.Orient(thigh + 2, Quaternion.FromEuler(angles));
    }
}
