namespace Verdane.Game.Pellam;

/// <summary>
/// Closes the fingers of a hand round whatever is there: each bone goes from the open pose towards the closed one, a step at a time, and
/// stops at the last step at which the small spheres along it touch nothing.
/// </summary>
public sealed class PLMPhysicsPoser : Component
{
    private readonly Collider[] found = new Collider[5];
    private readonly List<PosedBone> bones = [];
    private readonly List<int> firstBones = [];
    private bool isValid;

    public int Iterations { get; set; } = 50;

    public int RaysPerBone { get; set; } = 2;

    public float SphereRadius { get; set; } = 0.008f;

    /// <summary>Tests the last bone of each finger alone, and closes the others fully.</summary>
    public bool FingerTipOnly { get; set; }

    /// <summary>This object's own unless it is set.</summary>
    public PLMPosableHand? Hand { get; set; }

    public PLMHandPose? OpenPose { get; set; }

    public PLMHandPose? ClosedPose { get; set; }

    /// <summary>Faces out of the palm.</summary>
    public Transform? Palm { get; set; }

    public bool LogHitColliderNames { get; set; }

    /// <summary>Follows what the fingers touch in every frame.</summary>
    public bool LiveUpdate { get; set; }

    public LayerMask CurrentMask { get; set; }

    public PLMHandPoseData? OpenPoseData { get; private set; }

    public PLMHandPoseData? ClosedPoseData { get; private set; }

    /// <summary>Whether it has been set up with poses that fit the hand.</summary>
    public bool CanPose => isValid && OpenPoseData is not null;

    /// <summary>For each finger, the last step that it reached.</summary>
    public int[] FingerBends { get; } = new int[5];

    /// <summary>Whether the hand and both poses have the same fingers and bones.</summary>
    public bool Validate()
    {
        isValid = false;
        Hand ??= Get<PLMPosableHand>();
        if (Hand is null)
            return false;
        if (OpenPose?.GetPose(Hand.Side) is not { } open || ClosedPose?.GetPose(Hand.Side) is not { } closed)
        {
            Log.Warning("Physics Poser Missing Open and/or Closed Poses.", this);
            return false;
        }

        return isValid = Fits(closed, "ClosedPose") && Fits(open, "OpenPose")
            && BonesFit(open, "OpenPose") && BonesFit(closed, "ClosedPose");
    }

    public void Setup()
    {
        Hand ??= Require<PLMPosableHand>();
        OpenPoseData = OpenPose!.GetPose(Hand.Side);
        ClosedPoseData = ClosedPose!.GetPose(Hand.Side);
        SetupCollision();
    }

    public void OpenFingers() => Hand!.PoseFingers(OpenPoseData!);

    /// <summary>Closes every finger until it touches something on these layers.</summary>
    public void SimulateClose(LayerMask mask)
    {
        if (!isValid)
            return;

        CurrentMask = mask;
        ResetHand();
        CloseHand();
    }

    public void ResetHand()
    {
        Array.Clear(FingerBends);
        foreach (var bone in bones)
            bone.HasCollided = false;
    }

    protected override void OnStart()
    {
        if (Validate())
            Setup();
    }

    protected override void OnFrame()
    {
        if (!LiveUpdate || !isValid)
            return;

        foreach (var bone in bones)
            bone.HasCollided = false;
        for (var finger = 0; finger < firstBones.Count; finger++)
            FollowSurface(finger);
        CloseHand();
    }

    private bool Fits(PLMHandPoseData pose, string name)
    {
        if (pose.Fingers.Count == Hand!.Fingers.Count)
            return true;
        Log.Warning($"{name} Finger Count is {pose.Fingers.Count} expected {Hand.Fingers.Count}", this);
        return false;
    }

    private bool BonesFit(PLMHandPoseData pose, string name)
    {
        for (var finger = 0; finger < pose.Fingers.Count; finger++)
        {
            var (count, expected) = (pose.Fingers[finger].Bones.Count, Hand!.Fingers[finger].Bones.Count);
            if (count == expected)
                continue;
            Log.Warning($"{name} Finger {finger} bone count incorrect: {count} expected {expected}", this);
            return false;
        }

        return true;
    }

    /// <summary>Spreads the spheres along each bone, up to the next bone or the tip.</summary>
    private void SetupCollision()
    {
        bones.Clear();
        firstBones.Clear();
        for (var finger = 0; finger < Hand!.Fingers.Count; finger++)
        {
            firstBones.Add(bones.Count);
            var parts = Hand.Fingers[finger].Bones;
            for (var index = 0; index < parts.Count; index++)
            {
                var end = index + 1 < parts.Count ? parts[index + 1].Transform : Hand.Fingers[finger].Tip;
                bones.Add(new PosedBone
                {
                    Transform = parts[index].Transform,
                    Open = OpenPoseData!.Fingers[finger].Bones[index],
                    Closed = ClosedPoseData!.Fingers[finger].Bones[index],
                    IsTip = index == parts.Count - 1,
                    Spheres = end is null
                        ? []
                        : [.. Enumerable.Range(1, RaysPerBone).Select(ray => end.LocalPosition * ((float)ray / RaysPerBone))],
                });
            }
        }
    }

    private void CloseHand()
    {
        for (var finger = 0; finger < firstBones.Count; finger++)
        {
            while (FingerBends[finger] < Iterations)
                CheckFinger(finger, ++FingerBends[finger]);
        }
    }

    private int EndOf(int finger) => finger + 1 < firstBones.Count ? firstBones[finger + 1] : bones.Count;

    /// <summary>Moves the bones that are still free; one that hits something stops with all before it. Returns whether any did.</summary>
    private bool CheckFinger(int finger, int step)
    {
        var hit = false;
        for (var index = firstBones[finger]; index < EndOf(finger); index++)
        {
            if (bones[index].HasCollided || !CheckBone(bones[index], step))
                continue;
            hit = true;
            for (var stopped = firstBones[finger]; stopped <= index; stopped++)
                bones[stopped].HasCollided = true;
        }

        return hit;
    }

    /// <summary>Moves a bone to a step, or leaves it where it is when it would touch something there.</summary>
    private bool CheckBone(PosedBone bone, int step)
    {
        var (position, rotation) = (bone.Transform.LocalPosition, bone.Transform.LocalRotation);
        var share = Scalar.Clamp01((float)step / Iterations);
        bone.Transform.SetLocal(
            Vector3.Lerp(bone.Open.Position, bone.Closed.Position, share),
            Quaternion.Lerp(bone.Open.Rotation, bone.Closed.Rotation, share));
        if (FingerTipOnly && !bone.IsTip)
            return false;

        foreach (var sphere in bone.Spheres)
        {
            var count = Probe.OverlapSphere(bone.Transform.ToWorldPoint(sphere), SphereRadius, found, CurrentMask, triggers: false);
            if (count == 0)
                continue;
            if (LogHitColliderNames)
            {
                foreach (var collider in found.AsSpan(0, count))
                    Log.Info($"{bone.Transform.Object.Name} collided with {collider.Object.Name}", this);
            }

            Array.Clear(found);
            bone.Transform.SetLocal(position, rotation);
            return true;
        }

        return false;
    }

    /// <summary>Opens a finger while it is inside something, so that it can close again from there.</summary>
    private void FollowSurface(int finger)
    {
        while (FingerBends[finger] > 0 && CheckFinger(finger, FingerBends[finger]))
        {
            FingerBends[finger]--;
            for (var index = firstBones[finger]; index < EndOf(finger); index++)
                bones[index].HasCollided = false;
        }
    }

    private sealed class PosedBone
    {
        public required Transform Transform { get; init; }

        public required PLMPosableBoneData Open { get; init; }

        public required PLMPosableBoneData Closed { get; init; }

        public required bool IsTip { get; init; }

        /// <summary>In the bone's own space.</summary>
        public required Vector3[] Spheres { get; init; }

        public bool HasCollided { get; set; }
    }
}
