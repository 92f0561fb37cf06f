using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>
/// A rigid body made of the colliders on and below its object. Writing its transform puts it there.
/// It stops when it is deactivated or made kinematic.
/// </summary>
[RunOrder(Collider.EarlyOrder - 1)]
public sealed class Body : Component
{
    private const float LeastMass = 1e-4f;

    private Vector3 startVelocity;
    private Vector3 startAngularVelocity;

    public Body() => Motion = new BodyMotion(this);

    public float Mass { get; set => Change(ref field, MathF.Max(value, LeastMass)); } = 1;

    /// <summary>The share of its velocity that the body loses in a second, while that share is small.</summary>
    public float Drag { get; set => Change(ref field, MathF.Max(value, 0)); }

    public float AngularDrag { get; set => Change(ref field, MathF.Max(value, 0)); } = 0.05f;

    /// <summary>The speed below which the body falls asleep after a moment. At 0 it never does.</summary>
    public float SleepSpeed { get; set => Change(ref field, MathF.Max(value, 0)); } = 0.1f;

    public bool HasGravity { get; set => Change(ref field, value); } = true;

    /// <summary>Always looks ahead for what it would pass through. Other bodies do so only while they move fast for their size.</summary>
    public bool IsContinuous { get; set; }

    /// <summary>Layers that neither stop nor push this body, whatever its own layer meets. Set it before the body wakes.</summary>
    public LayerMask PassesThrough { get; set; }

    public FrozenAxes Frozen { get; set => Change(ref field, value); }

    /// <summary>Shows the body between its last two steps, which is smooth at any frame rate but up to a step late.</summary>
    public bool IsInterpolated { get; set; }

    /// <summary>Radians a second.</summary>
    public float MaxAngularSpeed { get; set => field = value >= 0 ? value : field; } = 50;

    /// <summary>The whole world is solved with the highest count among the bodies that are awake.</summary>
    public int SolverIterations { get; set; } = SolverWorld.UsualIterations;

    /// <summary>While it is simulated, characters shove it along instead of being stopped by it.</summary>
    public bool GivesWay { get; set; }

    /// <summary>
    /// Whether moving the object above carries this body along. Turn it off for a hand, which a joint pulls after its controller: while
    /// it is simulated, its transform is then measured from the world.
    /// </summary>
    public bool FollowsParent
    {
        get;
        set
        {
            field = value;
            Transform?.IsDetached = !value && Motion.IsSimulated;
        }
    } = true;

    /// <summary>A kinematic body goes only where it is put. It pushes others and is never pushed.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsLive)
                Restart();
        }
    }

    /// <summary>While this is off, the body's colliders are out of the world, for triggers and queries too.</summary>
    public bool DetectsCollisions
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsLive)
                RegroupBelow(Object);
        }
    } = true;

    /// <summary>Always zero for a kinematic body. Set on an inactive body, it is what the body starts with.</summary>
    public Vector3 Velocity
    {
        get => Motion.IsSimulated ? Motion.Rigid!.Velocity : startVelocity;
        set
        {
            if (IsKinematic || !Finite.Accepts(value, "velocity", this))
                return;
            if (Motion.IsSimulated)
                Motion.Rigid!.Velocity = value;
            else
                startVelocity = value;
        }
    }

    /// <summary>Radians a second, about the world's axes.</summary>
    public Vector3 AngularVelocity
    {
        get => Motion.IsSimulated ? Motion.Rigid!.AngularVelocity : startAngularVelocity;
        set
        {
            if (IsKinematic || !Finite.Accepts(value, "angular velocity", this))
                return;
            if (Motion.IsSimulated)
                Motion.Rigid!.AngularVelocity = value;
            else
                startAngularVelocity = value;
        }
    }

    /// <summary>The simulated pose. That of the transform differs from it only by interpolation.</summary>
    public Pose Pose
    {
        get
        {
            Motion.TakeMove();
            return Motion.IsSimulated ? Motion.Pose : Transform.Pose;
        }
        set => Transform.Pose = value;
    }

    public Vector3 Position { get => Pose.Position; set => Transform.Position = value; }

    public Quaternion Rotation { get => Pose.Rotation; set => Transform.Rotation = value; }

    /// <summary>In the object's space, unscaled. It follows the colliders until it is set.</summary>
    public Vector3 CenterOfMass
    {
        get => Weigh().Center;
        set
        {
            if (Finite.Accepts(value, "centre of mass", this))
                Motion.Parts.Chosen = ChosenWeight with { CenterOfMass = value };
            Motion.NoteSettings();
        }
    }

    public Vector3 WorldCenterOfMass => Motion.IsSimulated ? Motion.TakeEdits().Position : Pose * CenterOfMass;

    /// <summary>The moments about the axes of <see cref="InertiaRotation"/>. Until set, they follow the colliders and mass.</summary>
    public Vector3 Inertia
    {
        get
        {
            var tensor = Weigh().Inertia;
            return ChosenWeight.Inertia ?? new Vector3(tensor.M11, tensor.M22, tensor.M33);
        }
        set
        {
            if (Finite.Accepts(value, "inertia", this))
                Motion.Parts.Chosen = ChosenWeight with { Inertia = value };
            Motion.NoteSettings();
        }
    }

    public Quaternion InertiaRotation
    {
        get => ChosenWeight.InertiaRotation;
        set
        {
            if (Finite.Accepts(value.LengthSquared(), "inertia rotation", this))
                Motion.Parts.Chosen = ChosenWeight with { InertiaRotation = value.Normalized };
            Motion.NoteSettings();
        }
    }

    /// <summary>For giving a body back, later on, the weight that it has now.</summary>
    public ChosenWeight ChosenWeight
    {
        get => Motion.Parts.Chosen;
        set
        {
            if (value == Motion.Parts.Chosen)
                return;
            Motion.Parts.Chosen = value;
            Motion.NoteSettings();
        }
    }

    public bool IsAsleep => !Motion.IsSimulated || !Motion.Rigid!.IsActive;

    internal BodyMotion Motion { get; }

    /// <summary>The live joints with this body at either end.</summary>
    internal List<Joint> Joints { get; } = [];

    public void ResetCenterOfMass()
    {
        Motion.Parts.Chosen = ChosenWeight with { CenterOfMass = null };
        Motion.NoteSettings();
    }

    public void Wake()
    {
        if (Motion.Rigid is not null)
            Motion.Wake();
    }

    /// <summary>Like writing the pose, except that joints feel a kinematic body travel there during the next step.</summary>
    public void MoveTo(Pose pose)
    {
        Pose = pose;
        Motion.GlidesAtStep = PhysicsSystem.Current.Bodies.StepCount;
    }

    public Vector3 VelocityAt(Vector3 point) => Velocity + Vector3.Cross(AngularVelocity, point - WorldCenterOfMass);

    internal (Vector3 Center, JSymmetricMatrix Inertia) Weigh()
    {
        PhysicsSystem.Current.Colliders.Refresh();
        return Motion.Parts.Weigh();
    }

    /// <summary>Whether a joint between the two forbids them to collide.</summary>
    internal bool IsKeptFrom(Body other)
    {
        foreach (var joint in Joints)
        {
            if (!joint.BodiesCollide && (joint.Body == other || joint.ConnectedBody == other))
                return true;
        }

        return false;
    }

    protected override void OnEnable()
    {
        Restart();
        if (!IsKinematic)
            (Velocity, AngularVelocity) = (startVelocity, startAngularVelocity);
        startVelocity = startAngularVelocity = Vector3.Zero;
    }

    protected override void OnDisable() => Restart();

    private static void RegroupBelow(SceneObject owner)
    {
        if (!owner.IsActiveInHierarchy)
            return;

        foreach (var component in owner.Components)
            (component as Collider)?.Entry.Reconsider();
        foreach (var child in owner.Children)
        {
            if (child.Get<Body>() is not { IsLive: true })
                RegroupBelow(child);
        }
    }

    private void Restart()
    {
        if (IsLive && !IsKinematic)
            Motion.StartSimulating();
        else
            Motion.Release();
        RegroupBelow(Object);
    }

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value) || (value is float number && !Finite.Accepts(number, "setting", this)))
            return;
        setting = value;
        Motion.NoteSettings();
    }
}
