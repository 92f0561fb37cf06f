using Jitter2.Dynamics;

namespace Verdane.Engine.Physics;

/// <summary>
/// Ties the body on this object to another body or to the world. The rest pose is the one they have when the joint is created or
/// given its connected body. Every setting can be changed live.
/// </summary>
[RunOrder(Collider.EarlyOrder + 1)]
public abstract class Joint : Component
{
    private readonly JointEquations equations = new();
    private JointConstraint? constraint;
    private Vector3? connectedAnchor;

    // The own body's pose in the space of the connected one.
    private Pose rest = Pose.Identity;

    private protected Joint()
    {
    }

    /// <summary>The body on this object. The joint adds one if there is none.</summary>
    public Body Body => field ??= Object.GetOrAdd<Body>();

    /// <summary>Null ties the body to the world. While the connected body is inactive or destroyed, the joint is slack.</summary>
    public Body? ConnectedBody
    {
        get;
        set
        {
            if (IsLive)
                Withdraw();
            field = value;
            if (WasCreated)
                TakeRestPose();
            if (IsLive)
                Enlist();
        }
    }

    /// <summary>In this object's space.</summary>
    public Vector3 Anchor { get; set; }

    /// <summary>In the connected object's space, or the world's. Until it is set, it is where <see cref="Anchor"/> was at rest.</summary>
    public Vector3 ConnectedAnchor
    {
        get => connectedAnchor ?? rest * (Anchor * Transform.WorldScale) / ConnectedScale;
        set => connectedAnchor = value;
    }

    /// <summary>The joint's X axis, in this object's space.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;

    /// <summary>The joint's Y axis, as far as it is square to <see cref="Axis"/>.</summary>
    public Vector3 SecondaryAxis { get; set; } = Vector3.UnitY;

    public bool BodiesCollide { get; set; }

    public float BreakForce { get; set; } = float.PositiveInfinity;

    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>The joint treats its own body as this many times lighter than it is.</summary>
    public float OwnLightness { get; set; } = 1;

    public float ConnectedLightness { get; set; } = 1;

    /// <summary>What is put back at once if its locked axes are more than this distance, in metres, or angle, in degrees, apart.</summary>
    public JointProjectionMode ProjectionMode { get; set; }

    public float ProjectionDistance { get; set; } = 0.1f;

    public float ProjectionAngle { get; set; } = 180;

    /// <summary>The force that the joint last put on its own body, in the world's axes.</summary>
    public Vector3 Force => equations.Load.Force;

    /// <summary>Raised with the force, just before an overloaded joint destroys itself.</summary>
    public event Action<float>? Broke;

    /// <summary>The connected body's turn away from rest, in the joint's axes.</summary>
    private protected Quaternion Turn => TurnAt(Body.Rotation);

    private Quaternion Frame
    {
        get
        {
            var x = Axis.Normalized == Vector3.Zero ? Vector3.UnitX : Axis.Normalized;
            var z = Vector3.Cross(x, SecondaryAxis).Normalized;
            return z == Vector3.Zero ? Quaternion.Between(Vector3.UnitX, x) : Quaternion.Look(z, Vector3.Cross(z, x));
        }
    }

    private Vector3 ConnectedScale => ConnectedBody?.Transform.WorldScale ?? Vector3.One;

    internal void PrepareStep(float step)
    {
        if (!Body.IsLive || ConnectedBody is { IsLive: false } || ConnectedBody == Body)
            return;

        var (own, other) = (SolverBodyOf(Body, step), SolverBodyOf(ConnectedBody, step));
        equations.Written = (Body.Motion.WasWritten, ConnectedBody?.Motion.WasWritten == true);
        var (rules, frame) = (Describe(), Frame);
        var ownEnd = new JointEnd(Anchor * Transform.WorldScale - Body.Motion.Center, frame, OwnLightness);
        var otherAnchor = connectedAnchor * ConnectedScale ?? rest * (Anchor * Transform.WorldScale);
        var otherEnd = new JointEnd(otherAnchor - (ConnectedBody?.Motion.Center ?? default), rest.Rotation * frame, ConnectedLightness);
        if (constraint is not null && rules == equations.Rules && ownEnd == equations.OwnEnd && otherEnd == equations.OtherEnd)
            return;
        if (!Finite.Accepts(rules.Checksum + ownEnd.Checksum + otherEnd.Checksum, "setting of a joint", this))
            return;

        (equations.Rules, equations.OwnEnd, equations.OtherEnd) = (rules, ownEnd, otherEnd);
        Body.Wake();
        ConnectedBody?.Wake();
        if (constraint is not null)
            return;
        constraint = own.World.CreateConstraint<JointConstraint>(own, other);
        constraint.Bind(equations);
    }

    internal void Project()
    {
        if (constraint is null || ProjectionMode == JointProjectionMode.None || !(constraint.Body1.IsActive || constraint.Body2.IsActive))
            return;

        var angle = ProjectionMode == JointProjectionMode.PositionOnly ? 180 : ProjectionAngle;
        new JointProjection(equations.Rules, ProjectionDistance, angle)
            .Apply(constraint.Body1, equations.OwnEnd, constraint.Body2, equations.OtherEnd);
    }

    internal void BreakIfOverloaded()
    {
        if (constraint is null || (float.IsPositiveInfinity(BreakForce) && float.IsPositiveInfinity(BreakTorque)))
            return;

        var (force, torque) = equations.Load;
        if (force.Length() <= BreakForce && torque.Length() <= BreakTorque)
            return;
        DestroyComponent();
        Broke?.Invoke(force.Length());
    }

    /// <summary>Takes the joint out of the solver until the next step that has a use for it.</summary>
    internal void Unlink()
    {
        if (constraint is null)
            return;

        // A kinematic end that was being steered would drift on for ever.
        foreach (var end in (ReadOnlySpan<RigidBody>)[constraint.Body1, constraint.Body2])
        {
            if (end.MotionType == MotionType.Kinematic)
                end.Halt();
        }

        constraint.Unbind();
        constraint.Body1.World.Remove(constraint);
        constraint = null;
        equations.Forget();
        Body.Wake();
        ConnectedBody?.Wake();
    }

    protected override void OnCreate() => TakeRestPose();

    protected override void OnEnable() => Enlist();

    protected override void OnDisable() => Withdraw();

    /// <summary>What lets go must not pull for the rest of the frame.</summary>
    private protected override void OnCondemned() => Enabled = false;

    private protected abstract JointRules Describe();

    /// <summary>What <see cref="Turn"/> would be if the joint's own body were turned like this.</summary>
    private protected Quaternion TurnAt(Quaternion rotation) =>
        (rotation * Frame).Inverted * (ConnectedBody.OrNull()?.Rotation ?? Quaternion.Identity) * rest.Rotation * Frame;

    private static RigidBody SolverBodyOf(Body? body, float step) => body switch
    {
        null => PhysicsSystem.Current.Solver.World.NullBody,
        { Motion.IsSimulated: true } => body.Motion.Rigid!,
        _ => body.Motion.Anchor(step),
    };

    private void TakeRestPose() => rest = (ConnectedBody?.Transform.Pose ?? Pose.Identity).Inverted * Transform.Pose;

    private void Enlist()
    {
        foreach (var body in (ReadOnlySpan<Body?>)[Body, ConnectedBody])
        {
            body?.Joints.Add(this);
            body?.Motion.Rebuild();
        }
    }

    private void Withdraw()
    {
        Unlink();
        foreach (var body in (ReadOnlySpan<Body?>)[Body, ConnectedBody])
        {
            body?.Joints.Remove(this);
            body?.Motion.NoteSettings();
        }
    }
}
