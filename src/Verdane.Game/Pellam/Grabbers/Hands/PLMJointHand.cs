/*
 * Ties the hand's body by a driven joint to a body on the controller, so that the hand follows but
 * can be held up by what it meets. OnEnable builds the joint, which each physics step needs: the
 * step feeds it the controller's speed, checks the distance and, given an Anchor, limits the
 * target to the arm's length. A hand that is too far away goes through ReturnToController, which
 * turns off collisions for it and its load; later steps then move it until it arrives and
 * collisions come back.
 */
namespace Verdane.Game.Pellam;

/// <summary>Has a hand's body follow its controller on a joint, and fetches it back when it is held up.</summary>
public class PLMJointHand : Component
{
    private const int SettlingSteps = 100;
    private const float FastestTurn = 150;
    private const float SlowestReturn = 0.1f;
    private const float ArrivalDistance = 0.05f;
    private const float PauseAfterTeleport = 0.5f;

    private Vector3 previousPosition;
    private Quaternion previousRotation = Quaternion.Identity;
    private float sinceTeleport;
    /// <summary>
    /// The body whose collisions are off during a return. StopCarrying turns them on again and must
    /// run before this is forgotten.
    /// </summary>
    private Body? carried;

    public WiredEvent MaxDistanceReached { get; } = new();

    public WiredEvent ReturnedToController { get; } = new();

    [Wired] public PLMJointSettings JointSettings { get; set; }

    public int SolverIterations { get; set; } = 10;

    /// <summary>Metres a second, on the way back to the controller.</summary>
    public float ReturnSpeed { get; set; } = 5;

    public float MaxTargetDistance { get; set; } = 0.8f;

    public MaxDistanceBehaviour MaxDistanceBehaviour { get; set; } = MaxDistanceBehaviour.HandSweep;

    /// <summary>The shoulder, beyond whose <see cref="ArmLength"/> the hand does not reach.</summary>
    public Transform? Anchor { get; set; }

    public float ArmLength { get; set; } = 0.75f;

    /// <summary>The tracked controller.</summary>
    [Wired] public Transform Target { get; set; }

    /// <summary>What the hand is tied to: a kinematic body on the controller, which is made if there is none.</summary>
    public Body ParentRigidBody { get; private set; } = null!;

    public PLMHandStrengthHandler StrengthHandler { get; private set; } = null!;

    public PLMTeleporter? Teleporter { get; set; }

    public Body RigidBody { get; private set; } = null!;

    public SixAxisJoint? Joint { get; private set; }

    public PLMHandGrabber? Grabber { get; private set; }

    /// <summary>The hand is on its way back, through whatever lies between.</summary>
    public bool IsReturningToController { get; private set; }

    /// <summary>Puts the hand on its controller and keeps it there while the rig settles.</summary>
    public void InitializeHandsPosition()
    {
        (previousPosition, previousRotation) = (Target.Position, Target.Rotation);
        StartRoutine(StopHandsRoutine());
    }

    /// <summary>Fetches the hand and what it holds back to the controller, through whatever lies between.</summary>
    public void ReturnToController()
    {
        // Remembered here because the hand may let go on the way, after which GrabbedTarget no
        // longer leads to this body.
        carried = Grabber?.GrabbedTarget.OrNull()?.Rigidbody;
        IsReturningToController = true;
        RigidBody.DetectsCollisions = false;
        carried?.DetectsCollisions = false;
        MaxDistanceReached.Raise();
    }

    public void Enable()
    {
        RigidBody.IsKinematic = false;
        RigidBody.IsContinuous = true;
    }

    public void Disable() => RigidBody.IsKinematic = true;

    protected override void OnCreate()
    {
        RigidBody = Require<Body>();
        Grabber = Get<PLMHandGrabber>();
        Teleporter ??= Object.Root.GetInChildren<PLMTeleporter>();
        StrengthHandler = Object.GetOrAdd<PLMHandStrengthHandler>();
        ParentRigidBody = Target.Object.Get<Body>() ?? Target.Object.Add(new Body { IsKinematic = true });
        // Too slow a hand would hardly arrive, so anything below 0.1 becomes 5 rather than being
        // raised to 0.1.
        if (ReturnSpeed < SlowestReturn)
            ReturnSpeed = 5;
    }

    protected override void OnEnable() => SetupJoint();

    protected override void OnStart() => InitializeHandsPosition();

    protected override void OnDisable()
    {
        // Otherwise a thing on its way back with the hand would be left without collisions.
        StopCarrying();
        Joint.OrNull()?.DestroyComponent();
    }

    protected override void OnPhysicsStep()
    {
        UpdateTargetVelocity();
        UpdateDistanceCheck();
        if (Anchor.OrNull() is { } shoulder)
        {
            // The controller's offset from the shoulder, cut to ArmLength: a controller 1 m away
            // with a length of 0.75 gives a point 0.75 m out in the same direction.
            var reach = shoulder.Position + (Target.Position - shoulder.Position).LimitedTo(ArmLength);
            Joint!.TargetPosition = ParentRigidBody.Transform.ToLocalPoint(reach) - Joint.Anchor;
        }
    }

    protected virtual IEnumerator<Wait> StopHandsRoutine()
    {
        for (var step = 0; step < SettlingSteps; step++)
        {
            // Repeated at each step, so speed picked up in between cannot pull the hand away while
            // the rig settles.
            RigidBody.Velocity = RigidBody.AngularVelocity = Vector3.Zero;
            Transform.Position = Target.Position;
            yield return Wait.PhysicsStep;
        }
    }

    protected virtual void SetupJoint()
    {
        RigidBody.FollowsParent = false;
        RigidBody.MaxAngularSpeed = FastestTurn;
        RigidBody.SolverIterations = SolverIterations;

        // The joint keeps the two turned to each other as it finds them.
        Transform.Pose = Target.Pose;
        Joint = ParentRigidBody.Object.Add(new SixAxisJoint
        {
            ConnectedBody = RigidBody,
            Anchor = ParentRigidBody.Transform.ToLocalPoint(Target.Position),
            ConnectedAnchor = Vector3.Zero,
            TurnDriveMode = TurnDriveMode.ShortestArc,
        });
        StrengthHandler.Joint = Joint;
        StrengthHandler.Initialize(JointSettings);
    }

    protected virtual void UpdateTargetVelocity()
    {
        // The joint takes its targets in the space of the controller's body, so world movement is
        // turned into that first. Moving 0.01 m in a step of 0.02 s gives 0.5 m a second.
        var toLocal = ParentRigidBody.Transform.Rotation.Inverted;
        var turning = toLocal * PLMUtilities.AngularVelocity(Target.Rotation, previousRotation);
        Joint!.TargetVelocity = toLocal * (Target.Position - previousPosition) / Time.PhysicsStep;
        Joint.TargetAngularVelocity = Joint.TurnDriveMode == TurnDriveMode.ShortestArc ? turning : -turning;
        (previousPosition, previousRotation) = (Target.Position, Target.Rotation);
    }

    protected virtual void UpdateDistanceCheck()
    {
        var isTeleporting = Teleporter.OrNull() is { TeleportState: not TeleportState.None };
        // Starts over while teleporting. The distance counts only after more than half a second,
        // so that the jump itself is not taken for a hand held up.
        sinceTeleport = isTeleporting ? 0 : sinceTeleport + Time.PhysicsStep;
        if (IsReturningToController)
        {
            Return();
            return;
        }

        // With a shoulder, the hand is measured from there against ArmLength; without one, from
        // the controller against MaxTargetDistance.
        var (from, reach) = Anchor.OrNull() is { } shoulder ? (shoulder, ArmLength) : (Target, MaxTargetDistance);
        if (sinceTeleport > PauseAfterTeleport && Vector3.Distance(from.Position, Transform.Position) > reach)
            OnMaxDistanceReached();
    }

    private void OnMaxDistanceReached()
    {
        var held = Grabber?.GrabbedTarget.OrNull();
        // An empty hand goes on to return even under this setting.
        if (held is not null && MaxDistanceBehaviour == MaxDistanceBehaviour.GrabbablePrevents)
            return;
        // Dropping comes first, or ReturnToController would take the thing along.
        if (MaxDistanceBehaviour == MaxDistanceBehaviour.GrabbableDrops)
            Grabber?.ForceRelease();
        ReturnToController();
    }

    private void Return()
    {
        // Something let go on the way gets its collisions back now, not when the hand arrives.
        if (Grabber is not { IsGrabbing: true })
            StopCarrying();

        // At 5 m a second and a step of 0.02 s, the hand covers at most 0.1 m each time.
        Transform.Position = Vector3.Approach(Transform.Position, Target.Position, ReturnSpeed * Time.PhysicsStep);
        if (Vector3.Distance(Transform.Position, Target.Position) >= ArrivalDistance)
            return;

        IsReturningToController = false;
        RigidBody.DetectsCollisions = true;
        StopCarrying();
        // Comes after collisions are restored, so listeners find the hand solid again.
        ReturnedToController.Raise();
    }

    private void StopCarrying()
    {
        carried.OrNull()?.DetectsCollisions = true;
        carried = null;
    }
}
