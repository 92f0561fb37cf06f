namespace Verdane.Engine.Physics;

/// <summary>
/// A joint whose three slides and three turns can each be locked, limited or free, and driven. All start free.
/// </summary>
/// <remarks>
/// Targets and limits describe the <b>connected</b> body as seen in the joint's axes on its own body. So to turn the joint's own
/// body by some rotation, the target is its inverse. Twist is about X, and swing about Y and Z. Limits are in degrees.
/// </remarks>
public sealed class SixAxisJoint : Joint
{
    public JointFreedom SlideX { get; set; } = JointFreedom.Free;

    public JointFreedom SlideY { get; set; } = JointFreedom.Free;

    public JointFreedom SlideZ { get; set; } = JointFreedom.Free;

    public JointFreedom TurnX { get; set; } = JointFreedom.Free;

    public JointFreedom TurnY { get; set; } = JointFreedom.Free;

    public JointFreedom TurnZ { get; set; } = JointFreedom.Free;

    /// <summary>How far the anchors may part, over the limited slides together.</summary>
    public JointLimit SlideLimit { get; set; }

    public JointLimit LowTwistLimit { get; set; }

    public JointLimit HighTwistLimit { get; set; }

    public JointLimit SwingYLimit { get; set; }

    public JointLimit SwingZLimit { get; set; }

    /// <summary>Makes the limit soft. Without one it is hard.</summary>
    public SpringDrive SlideLimitSpring { get; set; }

    public SpringDrive TwistLimitSpring { get; set; }

    public SpringDrive SwingLimitSpring { get; set; }

    public SpringDrive XDrive { get; set; }

    public SpringDrive YDrive { get; set; }

    public SpringDrive ZDrive { get; set; }

    public TurnDriveMode TurnDriveMode { get; set; }

    public SpringDrive TwistDrive { get; set; }

    public SpringDrive SwingDrive { get; set; }

    public SpringDrive ArcDrive { get; set; }

    public Vector3 TargetPosition { get; set; }

    public Vector3 TargetVelocity { get; set; }

    public Quaternion TargetRotation { get; set; } = Quaternion.Identity;

    /// <summary>Radians a second. Its sign depends on <see cref="TurnDriveMode"/>.</summary>
    public Vector3 TargetAngularVelocity { get; set; }

    /// <summary>Sets all three slides.</summary>
    public JointFreedom Slides { set => SlideX = SlideY = SlideZ = value; }

    /// <summary>Sets all three turns.</summary>
    public JointFreedom Turns { set => TurnX = TurnY = TurnZ = value; }

    /// <summary>Sets the X, Y and Z drives.</summary>
    public SpringDrive SlideDrives { set => XDrive = YDrive = ZDrive = value; }

    /// <summary>Sets the target rotation that brings the joint's own body to this one, as long as the connected body stays as it is.</summary>
    public void TurnTowards(Quaternion rotation) => TargetRotation = TurnAt(rotation);

    private protected override JointRules Describe() => new()
    {
        Slide = (SlideX, SlideY, SlideZ),
        Turn = (TurnX, TurnY, TurnZ),
        SlideLimit = SlideLimit,
        TwistLimits = (LowTwistLimit.InRadians, HighTwistLimit.InRadians),
        SwingLimits = (SwingYLimit.InRadians, SwingZLimit.InRadians),
        LimitSprings = (SlideLimitSpring, TwistLimitSpring, SwingLimitSpring),
        SlideDrives = (XDrive, YDrive, ZDrive),
        TurnDrives = TurnDriveMode == TurnDriveMode.ShortestArc ? (ArcDrive, ArcDrive) : (TwistDrive, SwingDrive),
        TargetPosition = TargetPosition,
        TargetVelocity = TargetVelocity,
        TargetRotation = TargetRotation.Normalized,
        TargetAngularVelocity = TurnDriveMode == TurnDriveMode.ShortestArc ? TargetAngularVelocity : -TargetAngularVelocity,
    };
}
