using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>Keeps a body's transform and its counterpart in the solver in step, whichever of the two has moved.</summary>
internal sealed class BodyMotion(Body body) : ITransformWatcher
{
    // How far around its path a body looks for things to touch, to allow for turning and for what the solver adds to its speed.
    private const float LookAround = 0.1f;

    private static readonly TimeSpan TimeToSleep = TimeSpan.FromSeconds(0.5);

    private Pose previous;
    private Pose written;
    private Pose toWrite;
    private bool wasMoved;
    private bool settingsChanged;
    private bool awaitsWrite;
    private bool wasAwake;
    private bool isWoken;
    private float dampedStep;
    private Ride? ride;

    public Body Body => body;

    public BodyParts Parts { get; } = new(body);

    /// <summary>Exists while the body is simulated, and for a kinematic one once a joint needs it.</summary>
    public RigidBody? Rigid { get; private set; }

    public bool IsSimulated { get; private set; }

    /// <summary>Where the solver's body sits in the object's space: the centre of mass.</summary>
    public Vector3 Center { get; private set; }

    /// <summary>The velocity at the start of the step. Continuous detection may have slowed the body before a contact is known.</summary>
    public Vector3 ApproachVelocity { get; private set; }

    public Vector3 Force { get; set; }

    public Vector3 Torque { get; set; }

    /// <summary>The object's pose according to the solver.</summary>
    public Pose Pose
    {
        get
        {
            ref var data = ref Rigid!.Data;
            return new Pose((Vector3)data.Position - (Quaternion)data.Orientation * Center, data.Orientation);
        }
    }

    /// <summary>The physics step for which a kinematic body was last asked to glide rather than jump.</summary>
    public int GlidesAtStep { get; set; } = -1;

    /// <summary>
    /// Whether this kinematic body was written rather than sent. It glides all the same, so that a spring finds it where it should at
    /// every moment of the step, but to a damper it stands still.
    /// </summary>
    public bool WasWritten { get; private set; }

    private static PhysicsSystem Physics => PhysicsSystem.Current;

    public void StartSimulating()
    {
        Release();
        IsSimulated = settingsChanged = Parts.AreStale = wasAwake = true;
        body.Transform.IsDetached = !body.FollowsParent;
        previous = written = toWrite = body.Transform.Pose;
        Rigid = Physics.Solver.RentBody(MotionType.Dynamic, written with { Rotation = written.Rotation.Normalized });
        Wake();
        Rigid.DeactivationTime = TimeToSleep;
        body.Transform.Watch(this);
        Physics.Bodies.Add(this);
    }

    public void Release()
    {
        if (Rigid is null)
            return;

        foreach (var joint in body.Joints)
            joint.Unlink();
        if (Parts.AreSurplus)
            Parts.MakeSurplus(false);
        Physics.Solver.Return(Rigid);
        Physics.Bodies.Remove(this);
        body.Transform.Unwatch(this);
        body.Transform.IsDetached = false;
        (Rigid, ride, IsSimulated, wasMoved, WasWritten) = (null, null, false, false, false);
        Center = Force = Torque = Vector3.Zero;
    }

    public void Wake()
    {
        isWoken = true;
        Rigid!.SetActivationState(true);
    }

    public void NoteSettings() => settingsChanged = true;

    /// <summary>Has the shapes made anew, which also drops contacts that are no longer allowed.</summary>
    public void Rebuild() => Parts.AreStale = true;

    public void TransformMoved()
    {
        // When a body above is written, this one must be put back where it was.
        if (!Physics.Bodies.IsWritingPoses)
            wasMoved = true;
        else if (!awaitsWrite)
            QueueWrite(written);
    }

    /// <summary>Brings the solver's body up to date with everything the game has changed.</summary>
    public RigidBody TakeEdits()
    {
        var rigid = Rigid!;
        TakeMove();
        if (!Parts.AreStale && !settingsChanged)
            return rigid;

        Physics.Colliders.Refresh();
        var (center, inertia) = Parts.Weigh();
        if (Parts.AreStale || Vector3.DistanceSquared(center, Center) > 1e-6f)
        {
            rigid.Position = Pose * center;
            Center = center;
            Parts.BuildShapes(Physics.Solver, rigid, center);
        }

        // Inverting at unit size keeps a small body's determinant clear of underflow.
        var scale = 1 / inertia.Trace();
        JSymmetricMatrix.Inverse(inertia * scale, out var inverse);
        rigid.SetMassInertia(inverse * scale, 1 / body.Mass, setAsInverse: true);
        rigid.AffectedByGravity = body.HasGravity && !Parts.AreSurplus;
        rigid.AllowedMotion = MotionAxes.All & ~(MotionAxes)body.Frozen;
        rigid.DeactivationThreshold = (body.SleepSpeed * 3, body.SleepSpeed);
        Wake();
        (settingsChanged, dampedStep) = (false, 0);
        return rigid;
    }

    /// <summary>Position and rotation are taken apart, so that turning an interpolated body does not set it back along its path.</summary>
    public void TakeMove()
    {
        if (!wasMoved)
            return;

        wasMoved = false;
        var (now, pose) = (body.Transform.Pose, Pose);
        if (now.Position != written.Position)
        {
            // Whatever it was stuck in is not there any more.
            ride = null;
            (pose, previous) = (pose with { Position = now.Position }, previous with { Position = now.Position });
        }

        if (now.Rotation != written.Rotation)
            (pose, previous) = (pose with { Rotation = now.Rotation.Normalized }, previous with { Rotation = now.Rotation });
        if (now != written)
            (Rigid!.Position, Rigid.Orientation) = (pose * Center, pose.Rotation);
        written = now;
    }

    /// <summary>The solver's counterpart of a kinematic body, brought to where the transform is for the coming step.</summary>
    public RigidBody Anchor(float step)
    {
        var pose = new Pose(body.Transform.Position, body.Transform.Rotation.Normalized);
        WasWritten = false;
        if (Rigid is null)
            Rigid = Physics.Solver.RentBody(MotionType.Kinematic, pose);
        else if (GlidesAtStep == Physics.Bodies.StepCount)
            Rigid.Steer(pose, step);
        else if (!IsNear(pose, Pose))
            WasWritten = Rigid.Carry(pose, step);
        else if (pose != Pose || Rigid.Velocity != JVector.Zero || Rigid.AngularVelocity != JVector.Zero)
            Rigid.Put(pose);
        return Rigid;
    }

    /// <param name="step">Its length.</param>
    /// <param name="sweepsSlow">Whether a slow body that is continuous looks ahead, too, for what may come to meet it.</param>
    public void PrepareStep(float step, bool sweepsSlow)
    {
        var rigid = Rigid!;
        ref var data = ref rigid.Data;
        data.AngularVelocity = ((Vector3)data.AngularVelocity).LimitedTo(body.MaxAngularSpeed);
        if (body.IsInterpolated)
            previous = Pose;

        var motion = ((Vector3)data.Velocity + Force * (step / body.Mass)) * step;

        // Terrain and meshes have no thickness, so even a dropped coin is fast enough to miss them.
        rigid.EnableCcd = (body.IsContinuous && (sweepsSlow || body.Joints.Count > 0))
            || motion.LengthSquared() > Parts.LeastHalfSize * Parts.LeastHalfSize;
        foreach (var entry in Parts.Entries)
        {
            var needed = entry.Shape!.Bounds.Swept(motion).Grown(LookAround);
            if (!entry.LooseBounds.Encloses(needed))
                entry.Loosen(needed, lead: motion * 8);
        }
    }

    public void ApplyForces(float step)
    {
        var rigid = Rigid!;
        ApproachVelocity = rigid.Data.Velocity;
        if (Force != Vector3.Zero || Torque != Vector3.Zero)
            (rigid.Force, rigid.Torque) = (Force, Torque);
        if (step == dampedStep)
            return;

        // The solver's damping is a share lost each step; ours is a rate.
        rigid.Damping = (1 - 1 / (1 + body.Drag * step), 1 - 1 / (1 + body.AngularDrag * step));
        dampedStep = step;
    }

    public void FinishStep()
    {
        Force = Torque = Vector3.Zero;
        if (Parts.AreSurplus && (ride ??= new Ride(this)).Advance())
        {
            (ride, wasAwake) = (null, true);
            Parts.MakeSurplus(false);
        }

        if (Rigid is { IsActive: true } && (Rigid.EnableCcd || body.IsContinuous) && body.Joints.Count == 0)
            PassGuard.Check(this);

        // The solver does not hear of it in the very step in which it puts a body to sleep.
        if (isWoken && !Rigid!.IsActive)
            Rigid.SetActivationState(true);
        isWoken = false;

        var isAwake = Rigid!.IsActive;
        if (isAwake || wasAwake)
            QueueWrite(Pose);
        if (!body.IsInterpolated || (wasAwake && !isAwake))
            previous = toWrite;
        wasAwake = isAwake;
    }

    public void ShowInterpolated(float blend)
    {
        TakeMove();
        if (body.IsInterpolated && wasAwake)
            QueueWrite(Pose.Mix(previous, Pose, blend));
    }

    public void Write()
    {
        if (body.Object.Parent is null)
            body.Transform.LocalPose = toWrite;
        else
            body.Transform.Pose = toWrite;

        // Reading it back also makes the transform report its next move.
        written = body.Transform.Pose;
        awaitsWrite = false;
    }

    /// <summary>True for what differs only by rounding, which would keep a body at rest awake.</summary>
    private static bool IsNear(Pose a, Pose b) =>
        Vector3.DistanceSquared(a.Position, b.Position) < 1e-10f && MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation)) > 1 - 1e-7f;

    private void QueueWrite(Pose pose)
    {
        (toWrite, awaitsWrite) = (pose, true);
        Physics.Bodies.QueueWrite(this);
    }
}
