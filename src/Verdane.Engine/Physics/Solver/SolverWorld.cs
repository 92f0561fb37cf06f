/*
 * Wraps one solver world and pools its bodies and shapes. Bodies are rented, given shapes and
 * returned, while Step runs the solver, which calls back into this class. Filter decides which
 * pairs may touch, and BeginContact gives a new contact its friction and bounce before
 * ContactFound passes it on. Step leaves its counter and the flag for taking turns for Filter to
 * read.
 */
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>Jitter's world, taught our collision rules and materials. Bodies and shapes come and go often, so they are pooled.</summary>
internal sealed class SolverWorld : IBroadPhaseFilter, IDisposable
{
    public const int UsualIterations = 6;

    private const int RelaxationIterations = 4;

    // Chains of joints with very different masses need short steps far more than they need many iterations.
    private const float JointStepsPerSecond = 400;

    private const float SlowestBounce = 1;

    // The solver holds on to a contact for a while. In a heap with more of them than this, those that hardly move take turns.
    private const int MostContactsAtOnce = 1000;

    private readonly CollisionRules rules;
    /// <summary>
    /// Nothing is taken out, not even spare shapes, so the count gives each new shape a number of
    /// its own.
    /// </summary>
    private readonly Dictionary<ulong, SolverShape> shapesById = [];
    private readonly Stack<RigidBody> spareBodies = new();
    private readonly Stack<SolverShape> spareShapes = new();
    private int steps;
    private bool takesTurns;

    public SolverWorld(CollisionRules rules)
    {
        this.rules = rules;
        World = new World
        {
            Gravity = new JVector(0, -9.81f, 0),
            BroadPhaseFilter = this,
            NarrowPhaseFilter = new SeamFilter(),
            SolveMode = SolveMode.Deterministic,
        };
    }

    /// <summary>The solver has begun to hold a pair of shapes.</summary>
    public event Action<ArbiterKey, SolverShape, SolverShape>? ContactFound;

    public World World { get; }

    public RigidBody RentBody(MotionType type, Pose pose)
    {
        if (!spareBodies.TryPop(out var body))
            body = NewBody();

        body.MotionType = type;
        (body.Position, body.Orientation) = (pose.Position, pose.Rotation);
        return body;
    }

    /// <summary>
    /// RentBody sets only type and pose, so the allowed motion and CCD are put back here, or the
    /// next renter would inherit them.
    /// </summary>
    public void Return(RigidBody body)
    {
        RemoveShapes(body);
        body.MotionType = MotionType.Static;
        body.AllowedMotion = MotionAxes.All;
        body.EnableCcd = false;
        spareBodies.Push(body);
    }

    public SolverShape AddShape(RigidBody body, ColliderEntry entry, in Convex solid)
    {
        if (!spareShapes.TryPop(out var shape))
        {
            shape = new SolverShape { Number = shapesById.Count };
            shapesById.Add(shape.ShapeId, shape);
        }

        // The shape needs its solid before it joins the body, since the solver asks it for a
        // bounding box.
        shape.Become(entry, solid);
        body.AddShape(shape, MassInertiaUpdateMode.Preserve);
        return shape;
    }

    /// <summary>Whatever rested on the shapes wakes up and falls.</summary>
    public void RemoveShapes(RigidBody body)
    {
        // Neighbours are woken first, because the contacts go away with the shapes.
        foreach (var contact in body.Contacts)
        {
            var other = contact.Body1 == body ? contact.Body2 : contact.Body1;
            if (other.MotionType == MotionType.Dynamic)
                other.SetActivationState(true);
        }

        while (body.Shapes.Count > 0)
        {
            var shape = (SolverShape)body.Shapes[^1];
            body.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
            // A spare shape lets go of its entry, so the pool does not keep a removed collider in
            // memory.
            shape.Become(null!, default);
            spareShapes.Push(shape);
        }
    }

    public void Step(float step, SolverEffort effort)
    {
        World.SolverIterations = (effort.Iterations, RelaxationIterations);
        // A step of 1/60 gives 6.67, so 7 substeps. The small deduction keeps a rounding error
        // just above a whole number from adding one more.
        World.SubstepCount = effort.HasJoints ? Scalar.Ceiling(step * JointStepsPerSecond - 0.001f) : 1;
        // The counter and the flag are set before the solver runs, as Filter reads both during the
        // step.
        steps++;
        takesTurns = World.RawData.ActiveContacts.Length > MostContactsAtOnce;
        World.CcdIterations = effort.Sweeps;
        World.Step(step, multiThread: false);
    }

    public void Dispose() => World.Dispose();

    /// <summary>Whether two colliders stop each other.</summary>
    public bool StopEachOther(ColliderEntry a, ColliderEntry b) =>
        (a.Role == ColliderRole.Simulated || b.Role == ColliderRole.Simulated) && rules.Allows(a, b)
        && a.Body?.PassesThrough.Contains(b.Layer) != true && b.Body?.PassesThrough.Contains(a.Layer) != true
        && !(a.Body is { Joints.Count: > 0 } && b.Body is not null && a.Body.IsKeptFrom(b.Body));

    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        var (a, b) = ((SolverShape)proxyA, (SolverShape)proxyB);
        // While turns are taken, a calm pair passes on every other step: numbers 3 and 4 pass when
        // the counter is odd.
        return StopEachOther(a.Entry, b.Entry) && (!takesTurns || (a.Number + b.Number + steps) % 2 == 0 || !a.IsCalmBeside(b));
    }

    private RigidBody NewBody()
    {
        var body = World.CreateRigidBody();
        // Hooked up once, when the body is made, since a pooled body keeps its handler. Hooking it
        // up on each rental would report a contact several times.
        body.BeginCollide += arbiter => BeginContact(body, arbiter);
        return body;
    }

    private void BeginContact(RigidBody told, Arbiter arbiter)
    {
        // Both bodies are told.
        if (told != arbiter.Body1)
            return;

        ref var contact = ref arbiter.Handle.Data;
        var (first, second) = (shapesById[contact.Key.Key1], shapesById[contact.Key.Key2]);
        // The key's order need not be that of the bodies. The approach is second minus first, so
        // the wrong order would flip its sign and lose the bounce.
        if (first.RigidBody != arbiter.Body1)
            (first, second) = (second, first);

        var (own, other) = (first.Entry.Collider.Material, second.Entry.Collider.Material);
        var approach = second.ApproachVelocity - first.ApproachVelocity;
        contact.Friction = own.FrictionAgainst(other);
        contact.Restitution = own.BounceAgainst(other);
        if (contact.Restitution > 0)
        {
            // The first points were made before the materials were known.
            Rebound(ref contact.Contact0, approach, contact.Restitution);
            Rebound(ref contact.Contact1, approach, contact.Restitution);
            Rebound(ref contact.Contact2, approach, contact.Restitution);
            Rebound(ref contact.Contact3, approach, contact.Restitution);
        }

        ContactFound?.Invoke(contact.Key, first, second);
    }

    private static void Rebound(ref ContactData.Contact point, Vector3 approach, float bounce)
    {
        // Falling at 3 against an upward normal closes at 3, and a bounce of 0.5 then sets a bias
        // of 1.5. At a closing speed of 1 or less the bias stays as the solver made it.
        var closing = -Vector3.Dot(approach, point.Normal);
        if (closing > SlowestBounce)
            point.Bias = closing * bounce;
    }
}
