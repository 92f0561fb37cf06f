namespace Verdane.Game.Pellam;

/// <summary>Shows the hand model on what the hand holds, so that fingers and handle never part, however the joint gives way.</summary>
internal sealed class HeldHandModel(PLMHandGrabber hand)
{
    private bool isAway;

    public bool IsPosed { get; private set; }

    /// <summary>Poses the model once the hand is near enough to where it belongs.</summary>
    public void Check(PLMGrabbable held)
    {
        if (IsPosed)
            return;

        var isTurned = hand.IgnoreParentingAngle || held.GrabType != PLMGrabType.HandPoser || hand.AngleFromPose <= hand.ParentingMaxAngleDelta;
        var isNear = hand.IgnoreParentingDistance || hand.AnchorDistance <= hand.ParentingMaxDistance;
        if (held.PoseImmediately || held.GrabberCount > 1 || (isTurned && isNear))
            Pose();
    }

    public void Pose()
    {
        IsPosed = true;
        hand.PosableGrabPoint?.VisualGrabPoint.OrNull()?.Pose = hand.GrabPoint!.Pose;
        if (hand.PosableGrabPoint?.HandPoser is { } poser && hand.GrabbedTarget!.GrabType != PLMGrabType.Offset)
            hand.HandAnimator?.SetCurrentPoser(poser, poseHand: false);
    }

    public void Reset()
    {
        IsPosed = false;
        if (isAway)
            hand.HandModel.OrNull()?.SetLocal(hand.HandModelPosition, hand.HandModelRotation);
        isAway = false;
    }

    /// <summary>After everything has moved.</summary>
    public void Follow(PLMGrabbable held)
    {
        if (!IsPosed || hand.InverseKinematics || hand.IsLineGrab || !(held.ParentHandModel || held.Stationary))
            return;

        hand.HandModel.OrNull()?.Pose = held.Transform.Pose * hand.PoseLocal;
        isAway = true;
    }
}
