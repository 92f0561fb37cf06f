namespace Verdane.Engine.Physics;

/// <summary>
/// What any kind of joint asks of the solver. Everything describes the connected body as seen from the joint's frame on its own
/// body, with angles in radians.
/// </summary>
internal record struct JointRules()
{
    public (JointFreedom X, JointFreedom Y, JointFreedom Z) Slide;
    public (JointFreedom X, JointFreedom Y, JointFreedom Z) Turn;
    public float SlideLimit;
    public (float Low, float High) TwistLimits;
    public (float Y, float Z) SwingLimits;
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
        + MathF.Min(SlideLimit, 1) + TwistLimits.Low + TwistLimits.High + SwingLimits.Y + SwingLimits.Z;

    /// <summary>Turns degrees into a limit. At half a turn the angle wraps round, so a limit there could be stepped over.</summary>
    public static float LimitAngle(float degrees) => Scalar.Clamp(degrees, -177, 177) * Scalar.ToRadians;
}
