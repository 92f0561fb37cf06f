namespace Verdane.Game.Pellam;

/// <summary>Where and how a hand holds a thing.</summary>
public sealed class PLMPosableGrabPoint : Component
{
    /// <summary>The hand model that this is for.</summary>
    public int PoserIndex { get; set; }

    /// <summary>Whether the hand's joint holds on here, and not at the palm.</summary>
    public bool IsJointAnchor { get; set; }

    public bool IsForceGrabbable { get; set; } = true;

    public bool OneHandOnly { get; set; }

    /// <summary>How many degrees the hand may be turned away from its pose here.</summary>
    public float AllowedAngleDifference { get; set; } = 360;

    public bool LeftHand { get; set; } = true;

    public bool RightHand { get; set; } = true;

    /// <summary>The group that the point is in. A hand takes the one of a group that suits its turn.</summary>
    public int Group { get; set; } = -1;

    /// <summary>What the controller is turned and moved by while the hand holds on here.</summary>
    public Vector3 HandRotationOffset { get; set; }

    public Vector3 HandPositionOffset { get; set; }

    public Transform? GrabIndicatorPosition { get; set; }

    public Transform? VisualGrabPoint { get; set; }

    /// <summary>This object's own unless it is set.</summary>
    public PLMHandPoser? HandPoser { get; set; }

    /// <summary>The nearest above this unless it is set.</summary>
    public PLMGrabbable? Grabbable { get; set; }

    /// <summary>Whether the hand may hold on anywhere between <see cref="LineStart"/> and <see cref="LineEnd"/>.</summary>
    public bool IsLineGrab { get; set; }

    public Transform? LineStart { get; set; }

    public Transform? LineEnd { get; set; }

    /// <summary>Whether the hand may also hold the line the other way round.</summary>
    public bool CanLineFlip { get; set; } = true;

    public float LooseDamper { get; set; } = 100;

    public float LooseAngularDamper { get; set; } = 1;

    /// <summary>Whether a loose hand slides along the line.</summary>
    public bool LineCanReposition { get; set; } = true;

    /// <summary>Whether the hand starts where it happens to be along the line.</summary>
    public bool LineInitialCanReposition { get; set; } = true;

    /// <summary>Whether a loose hand turns about the line.</summary>
    public bool LineCanRotate { get; set; } = true;

    public bool LineFreeRotation { get; set; }

    public bool LineInitialCanRotate { get; set; } = true;

    /// <summary>The other points of the group.</summary>
    public List<PLMPosableGrabPoint> Others { get; } = [];

    public Quaternion LeftPoseOffset { get; private set; } = Quaternion.Identity;

    public Quaternion RightPoseOffset { get; private set; } = Quaternion.Identity;

    public Vector3 LeftPosePositionOffset { get; private set; }

    public Vector3 RightPosePositionOffset { get; private set; }

    public Vector3 WorldLine => LineEnd!.Position - LineStart!.Position;

    public Vector3 WorldLineMiddle => (LineStart!.Position + LineEnd!.Position) / 2;

    public Vector3 GetPosePositionOffset(PLMHandSide side) => side == PLMHandSide.Left ? LeftPosePositionOffset : RightPosePositionOffset;

    public Quaternion GetPoseRotationOffset(PLMHandSide side) => side == PLMHandSide.Left ? LeftPoseOffset : RightPoseOffset;

    public Vector3 GetPoseWorldPosition(PLMHandSide side) => Transform.ToWorldPoint(GetPosePositionOffset(side));

    public Quaternion GetPoseWorldRotation(PLMHandSide side) => Transform.Rotation * GetPoseRotationOffset(side);

    /// <summary>How the hand is turned as the grabbable sees it.</summary>
    public Quaternion GetGrabbableRelativeRotation(PLMHandSide side) =>
        Grabbable!.Transform.Rotation.Inverted * GetPoseWorldRotation(side);

    public void AddGroupedGrabPoint(PLMPosableGrabPoint point)
    {
        if (point != this && !Others.Contains(point))
            Others.Add(point);
    }

    /// <summary>Not at the start: a thing may be taken in the frame in which it is made.</summary>
    protected override void OnCreate()
    {
        HandPoser ??= Get<PLMHandPoser>();
        Grabbable ??= GetInParents<PLMGrabbable>(includeInactive: true);
        var pose = HandPoser?.PrimaryPose?.Pose;
        if (pose?.RightHand is { } right)
            (RightPosePositionOffset, RightPoseOffset) = (right.Position, right.Rotation);
        else if (RightHand)
            WarnOfMissingPose("Right");

        if (!LeftHand)
            return;
        if (pose?.LeftHand is { } left)
            (LeftPosePositionOffset, LeftPoseOffset) = (left.Position, left.Rotation);
        else
            WarnOfMissingPose("Left");
    }

    private void WarnOfMissingPose(string side) =>
        Log.Warning($"{side} Hand pose missing! {Grabbable?.Object.Name}.{Object.Name}", this);
}
