namespace Verdane.Game.Pellam;

/// <summary>
/// Moves the fingers of a hand model every frame: towards the poses of the current poser, and with the controller's finger curls.
/// </summary>
public class PLMHandAnimator : Component
{
    private const int FingerCount = 5;

    private readonly float[] curls = new float[FingerCount];
    private readonly float[] fingerAmounts = new float[FingerCount];
    private float handAmount;
    private bool posesRoot;

    /// <summary>Whether posers may also place the root of the model.</summary>
    public bool PosePosAndRot { get; set; } = true;

    /// <summary>This object's own unless it is set, like the hand and the default poser.</summary>
    public PLMPhysicsPoser? PhysicsPoser { get; set; }

    public PLMPosableHand? Hand { get; set; }

    public PLMHandPoser? DefaultPoser { get; set; }

    public PLMHandPoser? CurrentPoser { get; private set; }

    /// <summary>What the hand shows.</summary>
    public PLMHandPoseData? CurrentPose { get; private set; }

    public PLMHandPoseData? DefaultPose { get; private set; }

    /// <summary>Where the hand is going.</summary>
    public PLMHandPoseData? BlendedPose { get; private set; }

    public PLMHandPoseData? PrimaryPose { get; private set; }

    /// <summary>Whether the hand is the local player's, and so follows this device's controller.</summary>
    public bool IsMine { get; set; } = true;

    /// <summary>How far each finger is curled, thumb first.</summary>
    public float[]? FingerCurlSource { get; set; }

    /// <summary>Treats every finger as stretched.</summary>
    public bool IgnoreCurls { get; set; }

    /// <summary>Switches to another poser; with <paramref name="poseHand"/> it also places the root of the model.</summary>
    public void SetCurrentPoser(PLMHandPoser? poser, bool poseHand)
    {
        CurrentPoser = poser;
        posesRoot = poseHand && PosePosAndRot;
        if (poser?.PrimaryPose?.Pose?.GetPose(Hand!.Side) is { } pose)
            PrimaryPose = pose;
    }

    public void ResetToDefault()
    {
        posesRoot = true;
        if (DefaultPoser.OrNull() is { } poser)
            SetCurrentPoser(poser, poseHand: true);
        else
            Log.Info("Default poser not set.", this);
    }

    public void ResetIfNotDefault()
    {
        if (CurrentPoser != DefaultPoser)
            ResetToDefault();
    }

    public void Enable() => Enabled = true;

    public void Disable() => Enabled = false;

    public void ZeroFingerCurls() => Array.Clear(curls);

    protected override void OnStart()
    {
        PhysicsPoser ??= Get<PLMPhysicsPoser>();
        DefaultPoser ??= Get<PLMHandPoser>();
        Hand ??= Require<PLMPosableHand>();
        DefaultPose = (DefaultPoser?.PrimaryPose?.Pose?.GetPose(Hand.Side) ?? Hand.CreateHandPose()).DeepCopy();
        CurrentPose = DefaultPose.DeepCopy();
        BlendedPose = DefaultPose.DeepCopy();
        PrimaryPose = DefaultPose;
        if (IsMine)
            FingerCurlSource ??= Hand.IsLeft ? PLMController.LeftFingerCurls : PLMController.RightFingerCurls;
        ResetToDefault();

        // Someone else sets how far these go, which an immediate blend would overwrite.
        foreach (var blend in DefaultPoser?.Blends ?? [])
        {
            if (blend.Type == BlendType.Immediate)
                blend.Type = BlendType.Manual;
        }
    }

    protected override void OnLateFrame()
    {
        UpdateFingerCurls();
        if (CurrentPoser.OrNull()?.PrimaryPose is not { } primary)
            return;

        UpdateBlends(CurrentPoser!, primary);
        ApplyBlending(CurrentPoser!, primary);
        Hand!.Pose(CurrentPose!, posesRoot);
    }

    protected virtual void UpdateFingerCurls() => FingerCurlSource?.AsSpan(0, FingerCount).CopyTo(curls);

    private static PLMHandPoseMask Part(int finger) => (PLMHandPoseMask)((int)PLMHandPoseMask.Thumb << finger);

    private void UpdateBlends(PLMHandPoser poser, PLMHandPoseBlend primary)
    {
        var amount = primary.Update(Hand!.Side, IsMine);
        handAmount += amount;
        Array.Fill(fingerAmounts, amount);
        foreach (var blend in poser.Blends)
        {
            if (blend.Disabled)
                continue;
            amount = blend.Update(Hand.Side, IsMine);
            if (blend.Moves(PLMHandPoseMask.Hand))
                handAmount += amount;
            for (var finger = 0; finger < FingerCount; finger++)
            {
                if (blend.Moves(Part(finger)))
                    fingerAmounts[finger] += amount;
            }
        }

        for (var finger = 0; finger < FingerCount; finger++)
            fingerAmounts[finger] = Scalar.Clamp01(fingerAmounts[finger]);
    }

    private void ApplyBlending(PLMHandPoser poser, PLMHandPoseBlend primary)
    {
        PrimaryPose!.CopyTo(BlendedPose!);
        ApplyFingerCurls(DefaultPose!, PrimaryPose, primary);
        foreach (var blend in poser.Blends)
        {
            if (blend.Disabled || blend.Pose?.GetPose(Hand!.Side) is not { } target)
                continue;
            ApplyFingerCurls(PrimaryPose, target, blend);
            if (blend.Moves(PLMHandPoseMask.Hand))
                MoveRoot(BlendedPose!, target, handAmount);
            for (var finger = 0; finger < BlendedPose!.Fingers.Count; finger++)
            {
                if (blend.Moves(Part(finger)))
                    Approach(BlendedPose, target, finger, blend.Value * blend.Weight);
            }
        }

        if (primary.Moves(PLMHandPoseMask.Hand))
            MoveRoot(CurrentPose!, BlendedPose!, primary.Value * primary.Weight);
        for (var finger = 0; finger < CurrentPose!.Fingers.Count; finger++)
            Approach(CurrentPose, BlendedPose!, finger, fingerAmounts[finger]);
    }

    /// <summary>Sets the closing fingers of the blended pose between a start and a target, as far as the player's are curled.</summary>
    private void ApplyFingerCurls(PLMHandPoseData start, PLMHandPoseData target, PLMHandPoseBlend blend)
    {
        var count = Math.Min(FingerCount, BlendedPose!.Fingers.Count);
        for (var finger = 0; finger < count; finger++)
        {
            if (blend.GetFingerType(finger) != PLMFingerType.Close)
                continue;
            var least = blend.GetFingerStart(finger);
            var share = least + (1 - least) * (IgnoreCurls ? 0 : curls[finger]);
            BlendedPose.Fingers[finger].Mix(start.Fingers[finger], target.Fingers[finger], share);
        }
    }

    private static void MoveRoot(PLMHandPoseData pose, PLMHandPoseData target, float amount)
    {
        amount = Scalar.Clamp01(amount);
        pose.Position = Vector3.Lerp(pose.Position, target.Position, amount);
        pose.Rotation = Quaternion.Lerp(pose.Rotation, target.Rotation, amount);
    }

    private static void Approach(PLMHandPoseData pose, PLMHandPoseData target, int finger, float amount) =>
        pose.Fingers[finger].Mix(pose.Fingers[finger], target.Fingers[finger], amount);
}
