namespace Verdane.Game.Pellam;

/// <summary>The joint of what turns about one axis and does nothing else.</summary>
internal static class HingedJoint
{
    private const float MaxForce = 10000;

    public static SixAxisJoint Make(Vector3 axis, Body? connectedBody) => new()
    {
        Axis = axis,
        SecondaryAxis = PLMUtilities.OrthogonalVector(axis),
        ConnectedBody = connectedBody,
        Slides = JointFreedom.Locked,
        TurnY = JointFreedom.Locked,
        TurnZ = JointFreedom.Locked,
    };

    /// <summary>The limits of a joint are those of the body at its other end, which turns the opposite way.</summary>
    public static void LimitTurn(this SixAxisJoint joint, float min, float max)
    {
        joint.TurnX = JointFreedom.Limited;
        (joint.LowTwistLimit, joint.HighTwistLimit) = (-max, -min);
    }

    public static void DriveTurn(this SixAxisJoint joint, float spring, float damper) =>
        joint.TwistDrive = new SpringDrive(spring, damper, MaxForce);
}
