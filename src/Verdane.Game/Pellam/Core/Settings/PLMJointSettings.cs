namespace Verdane.Game.Pellam;

/// <summary>How a joint between a hand and what it holds, or between a hand and its controller, is driven and limited.</summary>
public sealed class PLMJointSettings : DataAsset
{
    /// <summary>Whether the Y and Z drives are those of X.</summary>
    public bool XMaster { get; init; } = true;

    public PLMJointDrive XDrive { get; init; } = new();

    public PLMJointDrive YDrive { get; init; } = new();

    public PLMJointDrive ZDrive { get; init; } = new();

    public PLMAngularJointDrive SlerpDrive { get; init; } = new();

    public PLMAngularJointDrive AngularXDrive { get; init; } = new();

    public PLMAngularJointDrive AngularYZDrive { get; init; } = new();

    public JointApply ApplyMode { get; init; }

    public bool EnableCollision { get; init; }

    public float BreakForce { get; init; } = float.PositiveInfinity;

    public float BreakTorque { get; init; } = float.PositiveInfinity;

    /// <summary>How many times lighter than it is the joint takes its own body to be.</summary>
    public float MassScale { get; init; } = 1;

    public float ConnectedMassScale { get; init; } = 1;

    /// <summary>What is put back at once where axes are locked, if it is more than this distance or angle out of place.</summary>
    public JointProjectionMode ProjectionMode { get; init; }

    public float ProjectionDistance { get; init; } = 0.1f;

    public float ProjectionAngle { get; init; } = 180;

    public bool CriticalDampPosition { get; init; }

    /// <summary>Whether critical damping goes by the mass of the connected body rather than the own one.</summary>
    public bool DampConnectedBody { get; init; }

    public TurnDriveMode RotationDriveMode { get; init; } = TurnDriveMode.ShortestArc;

    public JointFreedom XMotion { get; init; } = JointFreedom.Free;

    public JointFreedom YMotion { get; init; } = JointFreedom.Free;

    public JointFreedom ZMotion { get; init; } = JointFreedom.Free;

    public JointFreedom AngularXMotion { get; init; } = JointFreedom.Free;

    public JointFreedom AngularYMotion { get; init; } = JointFreedom.Free;

    public JointFreedom AngularZMotion { get; init; } = JointFreedom.Free;

    public JointLimit LinearLimit { get; init; }

    /// <summary>Makes the limit soft, like the other two springs.</summary>
    public SpringDrive LinearLimitSpring { get; init; }

    public JointLimit LowAngularXLimit { get; init; }

    public JointLimit HighAngularXLimit { get; init; }

    public SpringDrive AngularXLimitSpring { get; init; }

    public JointLimit AngularYLimit { get; init; }

    public JointLimit AngularZLimit { get; init; }

    public SpringDrive AngularYZLimitSpring { get; init; }

    public void ApplySettings(SixAxisJoint joint)
    {
        ApplyLimits(joint);
        if (ApplyMode != JointApply.Rotation)
            ApplyPositionDrives(joint);
        if (ApplyMode != JointApply.Position)
            ApplyRotationDrives(joint);

        joint.BodiesCollide = EnableCollision;
        joint.BreakForce = BreakForce;
        joint.BreakTorque = BreakTorque;
        joint.OwnLightness = MassScale;
        joint.ConnectedLightness = ConnectedMassScale;
        joint.ProjectionMode = ProjectionMode;
        joint.ProjectionDistance = ProjectionDistance;
        joint.ProjectionAngle = ProjectionAngle;
    }

    private void ApplyLimits(SixAxisJoint joint)
    {
        (joint.SlideX, joint.SlideY, joint.SlideZ) = (XMotion, YMotion, ZMotion);
        (joint.TurnX, joint.TurnY, joint.TurnZ) = (AngularXMotion, AngularYMotion, AngularZMotion);
        joint.SlideLimit = LinearLimit;
        joint.SlideLimitSpring = LinearLimitSpring;
        joint.LowTwistLimit = LowAngularXLimit;
        joint.HighTwistLimit = HighAngularXLimit;
        joint.TwistLimitSpring = AngularXLimitSpring;
        joint.SwingYLimit = AngularYLimit;
        joint.SwingZLimit = AngularZLimit;
        joint.SwingLimitSpring = AngularYZLimitSpring;
    }

    private void ApplyPositionDrives(SixAxisJoint joint)
    {
        var damped = DampConnectedBody ? joint.ConnectedBody : joint.Body;
        var mass = CriticalDampPosition ? damped?.Mass ?? 0 : 0;
        joint.SlideDrives = XDrive.CreateJointDrive(CriticalDampPosition, mass);
        if (XMaster)
            return;

        joint.YDrive = YDrive.CreateJointDrive(CriticalDampPosition, mass);
        joint.ZDrive = ZDrive.CreateJointDrive(CriticalDampPosition, mass);
    }

    private void ApplyRotationDrives(SixAxisJoint joint)
    {
        joint.TurnDriveMode = RotationDriveMode;
        joint.ArcDrive = SlerpDrive.CreateJointDrive();
        joint.TwistDrive = AngularXDrive.CreateJointDrive();
        joint.SwingDrive = AngularYZDrive.CreateJointDrive();
    }
}
