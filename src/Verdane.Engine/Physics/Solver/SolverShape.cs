using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>One piece of a collider as the solver sees it, measured from its body's centre of mass.</summary>
internal sealed class SolverShape : RigidBodyShape
{
    private const float CalmSpeed = 0.5f;

    private Convex solid;

    public int Number { get; init; }

    public ColliderEntry Entry { get; private set; } = null!;

    public ref readonly Convex Solid => ref solid;

    public Vector3 ApproachVelocity => Entry.Role == ColliderRole.Simulated ? Entry.Body!.Motion.ApproachVelocity : RigidBody.Velocity;

    public void Become(ColliderEntry entry, in Convex piece) => (Entry, solid) = (entry, piece);

    /// <summary>Whether the two can hardly have come nearer since the last steps. What a joint holds is never calm.</summary>
    public bool IsCalmBeside(SolverShape other) =>
        (RigidBody.Velocity - other.RigidBody.Velocity).LengthSquared() < CalmSpeed * CalmSpeed
        && Entry.Body is not { Joints.Count: > 0 } && other.Entry.Body is not { Joints.Count: > 0 };

    public override void SupportMap(in JVector direction, out JVector result) => result = solid.Furthest(direction);

    public override void GetCenter(out JVector point) => point = solid.Center;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var bounds = solid.Placed(new Pose(position, orientation)).Bounds;
        box = new JBoundingBox(bounds.Min, bounds.Max);
    }
}
