namespace Verdane.Engine.Physics;

/// <summary>Lets its body turn about <see cref="Joint.Axis"/> only. Angles are the body's own turn from rest, in degrees.</summary>
public sealed class HingeJoint : Joint
{
    /// <summary>Within 177 degrees either way, or null for a hinge that turns freely.</summary>
    public (JointLimit Min, JointLimit Max)? Limits { get; set; }

    /// <summary>With a spring it pulls towards <see cref="TargetAngle"/>; with a damper alone it is a brake.</summary>
    public SpringDrive Drive { get; set; }

    public float TargetAngle { get; set; }

    public float Angle => Scalar.AngleBetween(0, -2 * MathF.Atan2(Turn.X, Turn.W) * Scalar.ToDegrees);

    // The rules describe the connected body, which turns the opposite way.
    private protected override JointRules Describe() => new()
    {
        Turn = (Limits is null ? JointFreedom.Free : JointFreedom.Limited, JointFreedom.Locked, JointFreedom.Locked),
        TwistLimits = (Limits?.Max.Opposite.InRadians ?? 0, Limits?.Min.Opposite.InRadians ?? 0),
        TurnDrives = (Drive, default),
        TargetRotation = Quaternion.AroundAxis(Vector3.UnitX, -TargetAngle),
    };
}
