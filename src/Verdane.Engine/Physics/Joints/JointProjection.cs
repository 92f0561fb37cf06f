using Jitter2.Dynamics;

namespace Verdane.Engine.Physics;

/// <summary>
/// Moves a body back to where a joint's locked axes want it, which takes forces a while after a teleport or a blow. It leaves an
/// error of the given distance and angle for them to close.
/// </summary>
internal readonly ref struct JointProjection(in JointRules rules, float distance, float angle)
{
    private readonly (JointFreedom X, JointFreedom Y, JointFreedom Z) slide = rules.Slide;
    private readonly (JointFreedom X, JointFreedom Y, JointFreedom Z) turn = rules.Turn;
    private readonly float sine = MathF.Sin(Scalar.Clamp(angle, 0, 180) / 2 * Scalar.ToRadians);

    public void Apply(RigidBody own, in JointEnd ownEnd, RigidBody other, in JointEnd otherEnd)
    {
        var (ownPlace, otherPlace) = (new Pose(ownEnd.Anchor, ownEnd.Frame), new Pose(otherEnd.Anchor, otherEnd.Frame));
        var (ownJoint, otherJoint) = (PoseOf(own) * ownPlace, PoseOf(other) * otherPlace);
        var apart = ownJoint.Inverted * otherJoint;
        var allowed = new Pose(Nearer(apart.Position), Straighter(apart.Rotation));
        if (allowed == apart)
            return;

        // The lighter one goes to the heavier one.
        if (CanMove(other) && (!CanMove(own) || other.Mass < own.Mass))
            Put(other, ownJoint * allowed * otherPlace.Inverted);
        else if (CanMove(own))
            Put(own, otherJoint * allowed.Inverted * ownPlace.Inverted);
    }

    private static bool CanMove(RigidBody body) => body.MotionType == MotionType.Dynamic && body.AllowedMotion == MotionAxes.All;

    private static Pose PoseOf(RigidBody body) => new(body.Position, body.Orientation);

    private static void Put(RigidBody body, Pose pose) => (body.Position, body.Orientation) = (pose.Position, pose.Rotation.Normalized);

    /// <summary>The part along the locked axes.</summary>
    private static Vector3 Locked(Vector3 value, in (JointFreedom X, JointFreedom Y, JointFreedom Z) axes) => new(
        axes.X == JointFreedom.Locked ? value.X : 0, axes.Y == JointFreedom.Locked ? value.Y : 0, axes.Z == JointFreedom.Locked ? value.Z : 0);

    private Vector3 Nearer(Vector3 offset)
    {
        var error = Locked(offset, slide);
        return error.Length() <= distance ? offset : offset - error + error.LimitedTo(distance);
    }

    private Quaternion Straighter(Quaternion rotation)
    {
        var arc = new Vector3(rotation.X, rotation.Y, rotation.Z);
        var error = Locked(arc, turn);
        if (error.Length() <= sine)
            return rotation;

        // What is left of the quaternion's unit length belongs to the free axes.
        var (free, kept) = (arc - error, error.LimitedTo(sine));
        var rest = MathF.Sqrt(free.LengthSquared() + rotation.W * rotation.W);
        var share = MathF.Sqrt(1 - sine * sine);
        return rest > 1e-4f
            ? new Quaternion(kept + free * (share / rest), rotation.W * (share / rest))
            : new Quaternion(kept, share);
    }
}
