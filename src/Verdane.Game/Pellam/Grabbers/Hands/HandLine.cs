namespace Verdane.Game.Pellam;

/// <summary>
/// Holds a rod or a rail anywhere along the line of its grab point: fast while the grip is tight, and free to slide and turn while it is
/// relaxed.
/// </summary>
internal sealed class HandLine(PLMHandGrabber hand)
{
    private const float Strength = 100_000;

    private Vector3 held;
    private bool isTight;

    /// <summary>Whether the hand holds a line.</summary>
    public bool IsHeld { get; private set; }

    private PLMPosableGrabPoint Point => hand.PosableGrabPoint!;

    private Pose HandModel => hand.Transform.Pose * hand.ModelPose;

    /// <summary>The grip holds fast, unless the grab is toggled or the settings have the trigger loosen it.</summary>
    private bool IsGripTight => !hand.PerformUpdate || (LoosensByTrigger
        ? !hand.Inputs.GetTriggerGrabState(hand.HandSide).Active
        : hand.GrabTrigger != PLMGrabTrigger.Active || hand.Inputs.GetGripHoldActive(hand.HandSide));

    private bool LoosensByTrigger => PLMSettings.Instance.LineGrabTriggerLoose || hand.GrabTrigger == PLMGrabTrigger.Toggle;

    /// <summary>Where the hand holds the thing, relative to its position and turn.</summary>
    public Vector3 Anchor => held;

    /// <summary>The joint's axis, which a loose hand slides along and turns about.</summary>
    public Vector3 Axis(Transform carrier) => IsHeld ? carrier.ToLocalDirection(Point.WorldLine.Normalized) : Vector3.UnitX;

    /// <summary>Finds where and how the hand takes the line, before the joint is made.</summary>
    public void Take(PLMGrabbable grabbable)
    {
        IsHeld = true;
        var side = hand.HandSide;
        var pose = new Pose(Point.GetPoseWorldPosition(side), Point.GetPoseWorldRotation(side));
        var (line, inHand) = (Point.WorldLine.Normalized, pose.Inverted * Point.Transform.Position);
        var alongHand = pose.Rotation.Inverted * line;
        var isFlipped = Point.CanLineFlip && Vector3.Dot(line, HandModel.Rotation * alongHand) < 0;

        // A flipped hand turns round about its back, so that the palm stays on the same side of the line.
        var rotation = Point.LineInitialCanRotate
            ? Quaternion.Between(HandModel.Rotation * alongHand, isFlipped ? -line : line) * HandModel.Rotation
            : isFlipped ? Quaternion.AroundAxis((pose.Rotation * Vector3.UnitX).OnPlane(line), 180) * pose.Rotation : pose.Rotation;
        var point = Point.LineInitialCanReposition ? Nearest(HandModel * inHand) : Point.Transform.Position;
        held = grabbable.Transform.Pose.Inverted * point;
        hand.PoseLocal = grabbable.Transform.Pose.Inverted * new Pose(point - rotation * inHand, rotation);
    }

    /// <summary>Lets a hand whose grip is relaxed slide along the line, once the joint is made.</summary>
    public void Loosen()
    {
        if (!IsHeld)
            return;

        isTight = IsGripTight;
        if (!isTight || Point.LineFreeRotation)
            Free(hand.Joint!);
    }

    /// <summary>At every physics step.</summary>
    public void Update()
    {
        if (!IsHeld || hand.PullingGrabbable || hand.Joint is not { } joint || isTight == IsGripTight
            || Point is { LineCanReposition: false, LineCanRotate: false })
        {
            return;
        }

        if (isTight)
        {
            isTight = false;
            Free(joint);
        }
        else
        {
            HoldHere(hand.GrabbedTarget!);
        }
    }

    public void Forget() => IsHeld = isTight = false;

    private Vector3 Nearest(Vector3 point) =>
        PLMUtilities.FindNearestPointOnLine(Point.LineStart!.Position, Point.LineEnd!.Position, point);

    private void Free(SixAxisJoint joint)
    {
        if (Point.LineCanReposition && !isTight)
        {
            joint.Anchor = joint.Transform.ToLocalPoint(Point.WorldLineMiddle);
            joint.SlideX = JointFreedom.Limited;
            joint.SlideLimit = Point.WorldLine.Length() / 2;
            joint.XDrive = new SpringDrive(0, Point.LooseDamper, Strength);
        }

        if (Point.LineCanRotate || Point.LineFreeRotation)
        {
            // Only apart from each other can the drives hold the direction of the line and leave the turn about it free.
            joint.SwingDrive = joint.TurnDriveMode == TurnDriveMode.ShortestArc ? joint.ArcDrive : joint.SwingDrive;
            joint.TurnDriveMode = TurnDriveMode.TwistAndSwing;
            joint.TurnX = JointFreedom.Free;
            joint.TwistDrive = new SpringDrive(0, Point.LooseAngularDamper, Strength);
        }
    }

    /// <summary>Takes hold at the place and in the turn that the hand has slid to.</summary>
    private void HoldHere(PLMGrabbable grabbable)
    {
        var inHand = new Pose(Point.GetPosePositionOffset(hand.HandSide), Point.GetPoseRotationOffset(hand.HandSide)).Inverted.Position;
        var point = Nearest(HandModel * inHand);
        held = grabbable.Transform.Pose.Inverted * point;
        hand.PoseLocal = grabbable.Transform.Pose.Inverted * new Pose(point - HandModel.Rotation * inHand, HandModel.Rotation);
        hand.HoldFirmly();
    }
}
