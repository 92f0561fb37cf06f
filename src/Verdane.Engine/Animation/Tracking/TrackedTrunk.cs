namespace Verdane.Engine.Animation;

/// <summary>Brings the head of a <see cref="TrackedBody"/> to its place by moving the hips and curving the spine between them.</summary>
internal sealed class TrackedTrunk
{
    // How far, in degrees, a person bends over for each metre that the head comes down: little to squat, and more once that is done.
    private const float LeanPerMetre = 50;
    private const float FurtherLean = 70;
    private const float DepthOfSquat = 0.6f;
    private const float SteepestLean = 75;

    /// <summary>How much of a lean to the side the hips leave to the spine.</summary>
    private const float SpineShareOfOffset = 0.6f;

    private const float WidestTwist = 50;

    /// <summary>How far past the middle of the body a hand goes by itself.</summary>
    private const float FreelyAcross = 0.05f;

    private readonly BoneTree tree;
    private readonly Transform hips;
    private readonly Transform head;
    private readonly Transform? neck;

    // From the hips upwards, with the share of the lean and of the twist that each has taken by then.
    private readonly (Transform Bone, float Lean, float Twist)[] spine;
    private readonly Quaternion[] animated;

    public TrackedTrunk(BoneTree tree)
    {
        this.tree = tree;
        (hips, head, neck) = (tree[BodyBone.Hips], tree[BodyBone.Head], tree.Find(BodyBone.Neck));
        spine =
        [
            .. new[] { (BodyBone.Hips, 0.65f, 0f), (BodyBone.Spine, 1, 0.5f), (BodyBone.Chest, 1.2f, 1), (BodyBone.UpperChest, 1.2f, 1) }
                .Where(part => tree.Find(part.Item1) is not null)
                .Select(part => (tree[part.Item1], part.Item2, part.Item3)),
        ];
        animated = new Quaternion[spine.Length];
    }

    public Quaternion ChestTurn => spine[^1].Bone.Rotation;

    /// <summary>
    /// Which way the chest turns from where the head faces, in degrees: towards what both hands do, and after the one that reaches
    /// further, as when drawing a bow. A hand that goes across the body, as to the other hip, brings its shoulder along.
    /// </summary>
    public static float TwistTowards(in Pose head, Quaternion heading, Vector3? leftHand, Vector3? rightHand)
    {
        const float shoulderWidth = 0.4f;
        const float armsLength = 0.6f;
        const float shoulderPerHand = 3;

        if (leftHand is not { } left || rightHand is not { } right)
            return 0;
        var (toLeft, toRight) = (heading.Inverted * (left - head.Position), heading.Inverted * (right - head.Position));
        var across = MathF.Max(0, toLeft.X - FreelyAcross) - MathF.Max(0, -toRight.X - FreelyAcross);
        var reach = MathF.Atan2((toLeft.Z - toRight.Z + across * shoulderPerHand) * 0.9f, shoulderWidth);
        var side = MathF.Atan2((toLeft.X + toRight.X) * 0.3f, armsLength);
        return Scalar.Clamp((reach + side) * Scalar.ToDegrees, -WidestTwist, WidestTwist);
    }

    /// <summary>Turns the whole body after the head once that has turned too far, and returns which way the head faces.</summary>
    public Quaternion TurnRoot(in Pose headPose, float maxAngle)
    {
        // The crown takes over from the face when that points up or down.
        var face = headPose.Rotation * Vector3.UnitZ;
        var crown = headPose.Rotation * Vector3.UnitY;
        var heading = (face - crown * face.Y).Yaw;
        var root = tree.Transform;
        var off = Scalar.AngleBetween(root.Forward.Yaw, heading);
        if (MathF.Abs(off) > maxAngle)
            root.Rotation = Quaternion.FromYaw(heading - MathF.CopySign(maxAngle, off));
        return Quaternion.FromYaw(heading);
    }

    /// <summary>Returns how far the hips went back to keep the balance.</summary>
    public float Reach(in Pose target, Quaternion heading, float twist, TrackedBody settings, PoseJournal journal)
    {
        var scale = tree.Transform.WorldScale.Y;
        var length = Vector3.Distance(hips.Position, head.Position);
        var offset = target.Position - head.Position;
        var depth = -offset.Y / scale;
        var lean = Scalar.Clamp(depth * LeanPerMetre + MathF.Max(0, depth - DepthOfSquat) * FurtherLean, 0, SteepestLean) * Scalar.ToRadians;
        var backwards = length * MathF.Sin(lean);
        var overhang = (heading * Vector3.UnitZ * backwards + offset.Flat * SpineShareOfOffset).LimitedTo(length * 0.99f);
        var upright = overhang with { Y = MathF.Sqrt(length * length - overhang.LengthSquared()) };

        var bend = Quaternion.Between(head.Position - hips.Position, upright).AxisAngle;
        var bendAngle = Scalar.AngleBetween(0, bend.Degrees);
        var room = Scalar.Mix(180, 40, settings.HeadClampWeight);
        var chestOff = Scalar.AngleBetween(tree.Transform.Forward.Yaw, (heading * Vector3.UnitZ).Yaw + Scalar.Clamp(twist, -room, room));
        for (var index = 0; index < spine.Length; index++)
            animated[index] = spine[index].Bone.Rotation;
        var neckAnimated = neck is null ? default : spine[^1].Bone.Rotation.Inverted * neck.Rotation;
        for (var index = 0; index < spine.Length; index++)
        {
            var (bone, leanShare, twistShare) = spine[index];
            var turn = Quaternion.AroundAxis(bend.Axis, bendAngle * leanShare) * Quaternion.FromYaw(chestOff * twistShare);
            journal.Turn(bone, turn * animated[index]);
        }

        if (neck is not null)
        {
            var straight = spine[^1].Bone.Rotation * neckAnimated;
            journal.Turn(neck, Quaternion.Mix(straight, target.Rotation, 0.6f * (1 - settings.NeckStiffness)));
        }

        journal.Turn(head, target.Rotation);
        journal.Move(hips, hips.Position + target.Position - head.Position);
        return backwards;
    }
}
