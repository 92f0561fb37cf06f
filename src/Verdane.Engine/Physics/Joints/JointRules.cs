namespace Verdane.Engine.Physics;

/// <summary>
/// What any kind of joint asks of the solver. Everything describes the connected body as seen from the joint's frame on its own
/// body, with angles in radians.
/// </summary>
internal record struct JointRules()
{
    public (JointFreedom X, JointFreedom Y, JointFreedom Z) Slide;
    public (JointFreedom X, JointFreedom Y, JointFreedom Z) Turn;
    public JointLimit SlideLimit;
    public (JointLimit Low, JointLimit High) TwistLimits;
    public (JointLimit Y, JointLimit Z) SwingLimits;
    public (SpringDrive Slide, SpringDrive Twist, SpringDrive Swing) LimitSprings;
    public (SpringDrive X, SpringDrive Y, SpringDrive Z) SlideDrives;
    public (SpringDrive Twist, SpringDrive Swing) TurnDrives;
    public Vector3 TargetPosition;
    public Vector3 TargetVelocity;
    public Quaternion TargetRotation = Quaternion.Identity;
    public Vector3 TargetAngularVelocity;

    /// <summary>Finite exactly when the targets are, and the limits are numbers.</summary>
    public readonly float Checksum =>
        (TargetPosition + TargetVelocity + TargetAngularVelocity).LengthSquared() + TargetRotation.LengthSquared()
        + MathF.Min(SlideLimit.Checksum, 1) + TwistLimits.Low.Checksum + TwistLimits.High.Checksum + SwingLimits.Y.Checksum
        + SwingLimits.Z.Checksum;
}
