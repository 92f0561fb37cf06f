namespace Verdane.Engine.Animation;

/// <summary>One arm of a <see cref="TrackedBody"/>.</summary>
internal sealed class TrackedArm
{
    // For a hand that is out of reach the shoulder comes forward, and then the upper arm gives. A long arm is better than a severed one.
    private const float ShoulderPlay = 0.08f;
    private const float UpperArmPlay = 0.6f;

    private const float ForearmShareOfTwist = 0.5f;

    private readonly TwoBoneSolver bones;
    private readonly float side;
    private readonly Vector3 wristToElbow;

    private TrackedArm(TwoBoneSolver bones, bool isLeft, Vector3 wristToElbow) =>
        (this.bones, side, this.wristToElbow) = (bones, isLeft ? -1 : 1, wristToElbow);

    public static TrackedArm? Of(BoneTree tree, bool isLeft)
    {
        var (upper, lower, hand) = isLeft
            ? (BodyBone.LeftUpperArm, BodyBone.LeftForearm, BodyBone.LeftHand)
            : (BodyBone.RightUpperArm, BodyBone.RightForearm, BodyBone.RightHand);
        return (tree.Find(upper), tree.Find(lower), tree.Find(hand)) is ({ } shoulder, { } elbow, { } wrist)
            ? new TrackedArm(new TwoBoneSolver(shoulder, elbow, wrist), isLeft, -tree.Skeleton.Bones[tree.Skeleton.IndexOf(hand)].Position)
            : null;
    }

    public void Reach(Transform? hand, Quaternion chest, PoseJournal journal)
    {
        if (hand is null)
            return;

        var target = hand.Pose;
        var toHand = target.Position - bones.Root.Position;
        var missing = toHand.Length() - Vector3.Distance(bones.Root.Position, bones.Middle.Position)
            - Vector3.Distance(bones.Middle.Position, bones.Tip.Position);
        if (missing > 0)
            journal.Move(bones.Root, bones.Root.Position + toHand.Normalized * MathF.Min(missing, ShoulderPlay));

        bones.Reach(target.Position, bones.Root.Position + ElbowWay(target, chest), chest * Vector3.Back, journal);
        TwistForearm(target.Rotation, journal);
        journal.Turn(bones.Tip, target.Rotation);
        if (missing > ShoulderPlay)
            journal.Move(bones.Middle, bones.Middle.Position + (target.Position - bones.Tip.Position).LimitedTo(UpperArmPlay));
    }

    /// <summary>
    /// Down and a little out and back, further out for a raised hand, before the belly for one at the other hip, and in line with the wrist
    /// as far as that goes.
    /// </summary>
    private Vector3 ElbowWay(in Pose hand, Quaternion chest)
    {
        var shoulder = bones.Root.Position;
        var raised = Scalar.Smooth(-0.1f, 0.35f, (hand.Position - shoulder).Y);
        var across = Scalar.Smooth(0.2f, 0.4f, -side * (chest.Inverted * (hand.Position - shoulder)).X);
        var low = Vector3.Mix(new(side * 0.35f, -1, -0.4f), new(side * 0.4f, -0.3f, 1), across);
        var relaxed = chest * Vector3.Mix(low, new(side, -0.45f, -0.2f), raised);
        var reach = (hand.Position - shoulder).Normalized;
        var behindWrist = (hand.Position + hand.Rotation * wristToElbow - shoulder).OnPlane(reach).Normalized;

        // Whoever points something at the ground bends the wrist, rather than lift an elbow for it.
        behindWrist.Y = MathF.Min(behindWrist.Y, raised);
        return relaxed.OnPlane(reach).Normalized + behindWrist * 0.7f;
    }

    /// <summary>Lets the forearm take part in turning the hand, as it does between its two bones.</summary>
    private void TwistForearm(Quaternion hand, PoseJournal journal)
    {
        var forearm = bones.Middle.Rotation;
        var axis = (bones.Tip.Position - bones.Middle.Position).Normalized;
        var turn = hand * forearm.Inverted;
        var along = Vector3.Dot(new Vector3(turn.X, turn.Y, turn.Z), axis);
        var degrees = Scalar.AngleBetween(0, 2 * MathF.Atan2(along, turn.W) * Scalar.ToDegrees);
        journal.Turn(bones.Middle, Quaternion.AroundAxis(axis, degrees * ForearmShareOfTwist) * forearm);
    }
}
