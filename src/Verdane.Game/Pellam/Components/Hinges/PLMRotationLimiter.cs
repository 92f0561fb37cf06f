/*
 * Keeps a joint whose limits are the turn still left each way, measured from the angle at which
 * the joint was made and capped at 177 degrees. Once the tracker's angle has moved further from
 * there than the threshold, the joint is replaced by one with fresh limits.
 */
namespace Verdane.Game.Pellam;

/// <summary>Stops what may turn further than a joint's limits can say, by moving those limits along with it.</summary>
public class PLMRotationLimiter : Component
{
    private const float JointMaxLimit = 177;

    private PLMRotationTracker tracker = null!;
    private SixAxisJoint? joint;
    private float angleAtJoint;

    public Body? ConnectedBody { get; set; }

    public int MinAngle { get; set; }

    public int MaxAngle { get; set; }

    /// <summary>How far it turns before the limits follow.</summary>
    public float JointResetThreshold { get; set; } = 90;

    protected override void OnStart()
    {
        tracker = Require<PLMRotationTracker>();
        MinAngle = -Math.Abs(MinAngle);
        MaxAngle = Math.Abs(MaxAngle);
    }

    protected override void OnPhysicsStep()
    {
        // The clamp keeps both remainders from going negative when the object overshoots an end.
        var angle = Scalar.Clamp(tracker.Angle, MinAngle, MaxAngle);
        var (up, down) = (MaxAngle - angle, angle - MinAngle);
        if (joint.Exists() && MathF.Abs(angle - angleAtJoint) > JointResetThreshold)
            joint.DestroyComponentNow();
        // With a range of -360 to 360, no joint is made at 0. At 200 only 160 degrees are left
        // upwards, so one is made with limits of -177 and 160.
        if (joint.Exists() || (up >= JointMaxLimit && down >= JointMaxLimit))
            return;

        angleAtJoint = angle;
        joint = Object.Add(new SixAxisJoint
        {
            Axis = tracker.AxisOfRotation,
            SecondaryAxis = PLMUtilities.OrthogonalVector(tracker.AxisOfRotation),
            ConnectedBody = ConnectedBody,
        });
        joint.LimitTurn(-MathF.Min(down, JointMaxLimit), MathF.Min(up, JointMaxLimit));
    }
}
