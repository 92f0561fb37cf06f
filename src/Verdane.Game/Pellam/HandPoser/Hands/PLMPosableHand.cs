namespace Verdane.Game.Pellam;

/// <summary>On a hand model: reads the pose of its bones, writes one onto them, and mirrors one for the other hand.</summary>
public sealed class PLMPosableHand : Component
{
    private readonly List<PLMPosableFinger> fingers = new(5);

    public bool IsLeft { get; set; }

    /// <summary>Which of the hand models that grab points are made for.</summary>
    public int PoserIndex { get; set; }

    public MirrorAxis MirrorAxis { get; set; }

    /// <summary>Turns a mirrored root from this model's axes to the other model's.</summary>
    public bool UseMatchRotation { get; set; }

    public PLMAxis Forward { get; set; } = PLMAxis.Y;

    public PLMAxis Up { get; set; } = PLMAxis.Z;

    public PLMAxis OtherForward { get; set; } = PLMAxis.Y;

    public PLMAxis OtherUp { get; set; } = PLMAxis.Z;

    public PLMPosableFinger? Thumb { get; set; }

    public PLMPosableFinger? Index { get; set; }

    public PLMPosableFinger? Middle { get; set; }

    public PLMPosableFinger? Ring { get; set; }

    public PLMPosableFinger? Pinky { get; set; }

    public PLMHandMirrorSettings? MirrorSettings { get; set; }

    /// <summary>The capsules round the bones.</summary>
    public float CapsuleRadius { get; set; } = 0.01f;

    public PLMAxis CapsuleDirection { get; set; } = PLMAxis.X;

    public bool CapsuleAddRadius { get; set; } = true;

    public PLMHandSide Side => IsLeft ? PLMHandSide.Left : PLMHandSide.Right;

    public bool IsRight => !IsLeft;

    /// <summary>The fingers that this hand has, thumb first. Gathered at the first use that finds any.</summary>
    public List<PLMPosableFinger> Fingers
    {
        get
        {
            if (fingers.Count == 0)
                fingers.AddRange(new[] { Thumb, Index, Middle, Ring, Pinky }.OfType<PLMPosableFinger>());
            return fingers;
        }
    }

    /// <summary>Adds the bones from the root down to the one that carries the tip.</summary>
    public static void FindBonesForFinger(Transform root, Transform tip, PLMPosableFinger finger)
    {
        var bone = root;
        finger.Bones.Add(new PLMPosableBone { Transform = bone });
        while (tip.Parent != bone && bone.Object.Children is { IsEmpty: false } children)
        {
            bone = children[0].Transform;
            finger.Bones.Add(new PLMPosableBone { Transform = bone });
        }
    }

    public void Pose(PLMHandPose pose)
    {
        if (pose.GetPose(IsLeft) is { } data)
            Pose(data, poseRoot: true);
    }

    public void Pose(PLMHandPoseData data, bool poseRoot)
    {
        if (poseRoot)
            Transform.SetLocal(data.Position, data.Rotation);
        PoseFingers(data);
    }

    public void PoseFingers(PLMHandPose pose)
    {
        if (pose.GetPose(IsLeft) is { } data)
            PoseFingers(data);
    }

    public void PoseFingers(PLMHandPoseData data)
    {
        PoseFinger(Thumb, data.Thumb);
        PoseFinger(Index, data.Index);
        PoseFinger(Middle, data.Middle);
        PoseFinger(Ring, data.Ring);
        PoseFinger(Pinky, data.Pinky);
    }

    /// <summary>Poses the bones that both have, and leaves the others as they are.</summary>
    public void PoseFinger(PLMPosableFinger? finger, PLMPosableFingerData? data)
    {
        if (finger is null || data is null)
            return;

        var count = Math.Min(finger.Bones.Count, data.Bones.Count);
        for (var index = 0; index < count; index++)
            finger.Bones[index].Transform.SetLocal(data.Bones[index].Position, data.Bones[index].Rotation);
    }

    /// <summary>The fingers as they are now, with the local pose of another transform as the root when one is given.</summary>
    public PLMHandPoseData CreateHandPose(Transform? relativeTo = null)
    {
        var root = relativeTo ?? Transform;
        return CreateHandPose(root.LocalPose);
    }

    /// <summary>Reads the same values into a pose that has the build of this hand.</summary>
    public void CopyHandData(PLMHandPoseData data)
    {
        (data.Position, data.Rotation) = (Transform.LocalPosition, Transform.LocalRotation);
        for (var finger = 0; finger < Fingers.Count; finger++)
        {
            for (var index = 0; index < Fingers[finger].Bones.Count; index++)
            {
                var bone = Fingers[finger].Bones[index].Transform;
                var target = data.Fingers[finger].Bones[index];
                (target.Position, target.Rotation) = (bone.LocalPosition, bone.LocalRotation);
            }
        }
    }

    /// <summary>This hand's pose and its mirror image for the other hand.</summary>
    public PLMHandPose CreateFullHandPose(MirrorAxis axis, Transform? relativeTo = null) =>
        Pair(CreateHandPose(relativeTo), Mirror(axis));

    /// <summary>This hand's pose, with its place in the world, and its mirror image for the other hand.</summary>
    public PLMHandPose CreateFullHandPoseWorld(MirrorAxis axis) => Pair(CreateHandPose(Transform.Pose), Mirror(axis));

    /// <summary>The pose that makes the other hand the mirror image of this one.</summary>
    public PLMHandPoseData Mirror(MirrorAxis axis)
    {
        var normal = axis switch
        {
            MirrorAxis.X => Vector3.UnitX,
            MirrorAxis.Y => Vector3.UnitY,
            MirrorAxis.Z => Vector3.UnitZ,
            _ => throw new ArgumentOutOfRangeException("handMirrorAxis", axis, "A hand is mirrored across X, Y or Z."),
        };
        var turn = Transform.LocalRotation;
        var rotation = Quaternion.Look(Vector3.Reflect(turn * Vector3.UnitZ, normal), Vector3.Reflect(turn * Vector3.UnitY, normal));
        if (UseMatchRotation)
            rotation *= Frame(Forward, Up) * Frame(OtherForward, OtherUp).Inverted;

        return new PLMHandPoseData
        {
            Position = Vector3.Reflect(Transform.LocalPosition, normal),
            Rotation = rotation,
            Thumb = Mirror(Thumb, 0),
            Index = Mirror(Index, 1),
            Middle = Mirror(Middle, 2),
            Ring = Mirror(Ring, 3),
            Pinky = Mirror(Pinky, 4),
        };
    }

    private static Quaternion Frame(PLMAxis forward, PLMAxis up) =>
        Quaternion.Look(PLMUtilities.GetVector(forward), PLMUtilities.GetVector(up));

    private PLMHandPoseData CreateHandPose(Pose root) => new()
    {
        Position = root.Position,
        Rotation = root.Rotation,
        Thumb = Thumb?.GetFingerData(),
        Index = Index?.GetFingerData(),
        Middle = Middle?.GetFingerData(),
        Ring = Ring?.GetFingerData(),
        Pinky = Pinky?.GetFingerData(),
    };

    private PLMHandPose Pair(PLMHandPoseData own, PLMHandPoseData mirrored) => new()
    {
        SnappedLeft = IsLeft,
        LeftHand = IsLeft ? own : mirrored,
        RightHand = IsLeft ? mirrored : own,
    };

    private PLMPosableFingerData? Mirror(PLMPosableFinger? finger, int number)
    {
        if (finger?.GetFingerData() is not { } data)
            return null;

        for (var index = 0; index < data.Bones.Count; index++)
        {
            var bone = data.Bones[index];
            data.Bones[index] = MirrorSettings?.For(number, index)?.Mirror(bone)
                ?? new PLMPosableBoneData { Position = -bone.Position, Rotation = bone.Rotation };
        }

        return data;
    }
}
