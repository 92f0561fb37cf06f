using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>One piece of a collider as the solver sees it, measured from its body's centre of mass.</summary>
internal sealed class SolverShape : RigidBodyShape
{
    // How many things that are stuck in it a loose one is parted from in a step.
    private const int MostParted = 6;

    private Convex solid;
    private float halfThickness;
    private int partedAtStep;
    private int parted;

    public ColliderEntry Entry { get; private set; } = null!;

    public ref readonly Convex Solid => ref solid;

    public Vector3 ApproachVelocity => Entry.Role == ColliderRole.Simulated ? Entry.Body!.Motion.ApproachVelocity : RigidBody.Velocity;

    /// <summary>Scenery, and what a joint holds in its place, always meets everything. Only loose things come in heaps.</summary>
    private bool IsInPlace => Entry.Role == ColliderRole.Fixed || solid.Kind == ConvexKind.Triangle || Entry.Body is { Joints.Count: > 0 };

    public void Become(ColliderEntry entry, in Convex piece) => (Entry, solid, halfThickness) = (entry, piece, piece.HalfThickness);

    /// <summary>
    /// Whether two shapes that may touch are looked at in this step. What was put into one place, each thing into all the others, parts
    /// little by little: all at once would take as long as there are pairs.
    /// </summary>
    public bool Meets(SolverShape other, int step)
    {
        var reach = halfThickness + other.halfThickness;
        return IsInPlace || other.IsInPlace
            || Vector3.DistanceSquared(WorldBoundingBox.Center, other.WorldBoundingBox.Center) > reach * reach / 2
            || TryPart(step) | other.TryPart(step);
    }

    public override void SupportMap(in JVector direction, out JVector result) => result = solid.Furthest(direction);

    public override void GetCenter(out JVector point) => point = solid.Center;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var bounds = solid.Placed(new Pose(position, orientation)).Bounds;
        box = new JBoundingBox(bounds.Min, bounds.Max);
    }

    private bool TryPart(int step)
    {
        if (Entry.Role != ColliderRole.Simulated)
            return false;

        (partedAtStep, parted) = (step, partedAtStep == step ? parted + 1 : 1);
        return parted <= MostParted;
    }
}
