namespace Verdane.Game.Pellam;

/// <summary>A knob on a hinge: stiff in the hand, and sprung or still when it is let go.</summary>
public class PLMPhysicsDial : Component
{
    public PLMAxis Axis { get; set; }

    /// <summary>What the knob is on; nothing for the world.</summary>
    public Body? ConnectedBody { get; set; }

    public bool StopOnRelease { get; set; } = true;

    public bool DisableGravity { get; set; } = true;

    public bool LimitRotation { get; set; }

    public float MinAngle { get; set; }

    public float MaxAngle { get; set; }

    public float GrabbedDamper { get; set; } = 3;

    public float Damper { get; set; } = 3;

    /// <summary>Pulls back to <see cref="JointStartRotation"/> while no hand is on it.</summary>
    public float Spring { get; set; }

    /// <summary>The local rotation that counts as 0 degrees.</summary>
    public Quaternion JointStartRotation { get; set; } = Quaternion.Identity;

    /// <summary>Turns by itself, in radians a second.</summary>
    public float TargetAngularVelocity { get; set; }

    public Body Rigidbody { get; private set; } = null!;

    public PLMGrabbable Grabbable { get; private set; } = null!;

    public SixAxisJoint Joint { get; private set; } = null!;

    public void SetLimits(float high, float low) => Joint.LimitTurn(-high, -low);

    public void ResetLimits() => Joint.LimitTurn(MinAngle, MaxAngle);

    protected override void OnCreate()
    {
        Rigidbody = Require<Body>();
        if (DisableGravity)
            Rigidbody.HasGravity = false;
        Grabbable = Require<PLMGrabbable>();
        Grabbable.HandGrabbed.Add((_, _) => Joint.DriveTurn(0, GrabbedDamper));
        Grabbable.HandReleased.Add((_, _) => OnReleased());
        (MinAngle, MaxAngle) = (-MathF.Abs(MinAngle), MathF.Abs(MaxAngle));

        var rotation = Transform.LocalRotation;
        Transform.LocalRotation = JointStartRotation;
        Joint = Object.Add(HingedJoint.Make(Axis.GetVector(), ConnectedBody));
        if (LimitRotation)
            ResetLimits();
        Joint.DriveTurn(Spring, Damper);
        Joint.ProjectionMode = JointProjectionMode.PositionAndRotation;
        (Joint.ProjectionDistance, Joint.ProjectionAngle) = (0.01f, 1);
        Transform.LocalRotation = rotation;
    }

    protected override void OnFrame() => Joint.TargetAngularVelocity = Vector3.UnitX * TargetAngularVelocity;

    private void OnReleased()
    {
        Joint.DriveTurn(Spring, Damper);
        if (StopOnRelease)
            Rigidbody.AngularVelocity = Vector3.Zero;
    }
}
