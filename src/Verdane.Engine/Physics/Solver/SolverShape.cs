using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>One piece of a collider as the solver sees it, measured from its body's centre of mass.</summary>
internal sealed class SolverShape : RigidBodyShape
{
    // Twice as many as can lie around a thing of their size.
    private const int MostNeighbours = 24;

    // How many neighbours one counts for that is stuck in it. To part them takes the solver longest.
    private const int WeightOfStuck = 4;

    private Convex solid;
    private float halfThickness;
    private int crowdedAtStep;
    private int crowd;

    public ColliderEntry Entry { get; private set; } = null!;

    public ref readonly Convex Solid => ref solid;

    public Vector3 ApproachVelocity => Entry.Role == ColliderRole.Simulated ? Entry.Body!.Motion.ApproachVelocity : RigidBody.Velocity;

    private bool IsScenery => Entry.Role == ColliderRole.Fixed || solid.Kind == ConvexKind.Triangle;

    public void Become(ColliderEntry entry, in Convex piece) => (Entry, solid, halfThickness) = (entry, piece, piece.HalfThickness);

    /// <summary>
    /// Whether two shapes that may touch are looked at in this step. What was put into one place, each thing into all the others, parts
    /// little by little: all at once would take as long as there are pairs.
    /// </summary>
    public bool HasRoomFor(SolverShape other, int step)
    {
        if (IsScenery || other.IsScenery)
            return true;

        var reach = halfThickness + other.halfThickness;
        var isStuck = Vector3.DistanceSquared(WorldBoundingBox.Center, other.WorldBoundingBox.Center) < reach * reach / 2;

        // What is carried may be what holds the others up.
        if (!isStuck && (Entry.Role == ColliderRole.Carried || other.Entry.Role == ColliderRole.Carried))
            return true;

        var weight = isStuck ? WeightOfStuck : 1;
        return TakeRoom(weight, step) | other.TakeRoom(weight, step);
    }

    public override void SupportMap(in JVector direction, out JVector result) => result = solid.Furthest(direction);

    public override void GetCenter(out JVector point) => point = solid.Center;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var bounds = solid.Placed(new Pose(position, orientation)).Bounds;
        box = new JBoundingBox(bounds.Min, bounds.Max);
    }

    private bool TakeRoom(int weight, int step)
    {
        if (Entry.Role != ColliderRole.Simulated)
            return false;

        (crowdedAtStep, crowd) = (step, weight + (crowdedAtStep == step ? crowd : 0));
        return crowd <= MostNeighbours;
    }
}
