namespace Verdane.Game.Pellam;

/// <summary>Has a hand's body follow its controller on a joint, and fetches it back when it is held up.</summary>
public class PLMJointHand : Component
{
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

    /// <summary>What the hand is tied to: a kinematic body that moves with the controller.</summary>
    [Wired] public Body ParentRigidBody { get; set; }

    public PLMHandStrengthHandler? StrengthHandler { get; set; }

    public PLMTeleporter? Teleporter { get; set; }

    public Body RigidBody { get; private set; } = null!;

    public SixAxisJoint? Joint { get; private set; }

    public PLMHandGrabber? Grabber { get; private set; }

    /// <summary>The hand is on its way back, through whatever lies between.</summary>
    public bool IsReturningToController { get; private set; }

    /// <summary>Puts the hand on its controller and keeps it there while the rig settles.</summary>
    public void InitializeHandsPosition()
    {
    }

    public void Enable()
    {
    }

    public void Disable()
    {
    }

    protected virtual void SetupJoint()
    {
    }

    protected virtual void UpdateDistanceCheck()
    {
    }

    protected virtual void UpdateTargetVelocity()
    {
    }
}
