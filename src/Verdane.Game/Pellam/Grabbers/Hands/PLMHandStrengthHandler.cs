namespace Verdane.Game.Pellam;

/// <summary>Chooses how firmly a hand follows its controller.</summary>
public class PLMHandStrengthHandler : Component
{
    private PLMJointSettings? handGrabberOverride;

    /// <summary>What was applied last.</summary>
    public PLMJointSettings? CurrentSettings { get; private set; }

    public bool LogStrengthChanges { get; set; }

    /// <summary>Whether to apply the settings anew at every physics step, so that edits to them show.</summary>
    public bool AlwaysUpdateJoint { get; set; }

    public PLMJointSettings? JointSettings { get; set; }

    public PLMJointSettings? JointOverride { get; private set; }

    /// <summary>For what the hand holds. It goes before the other two.</summary>
    public PLMJointSettings? HandGrabberOverride => handGrabberOverride;

    public SixAxisJoint? Joint { get; set; }

    public bool Stopped { get; private set; }

    public void Initialize(PLMJointSettings? defaultSettings)
    {
        JointSettings = defaultSettings;
        UpdateJoint();
    }

    public virtual void UpdateJoint()
    {
        if (!Stopped)
            UpdateStrength(HandGrabberOverride ?? JointOverride ?? JointSettings);
    }

    public virtual void OverrideSettings(PLMJointSettings? settings)
    {
        JointOverride = settings;
        UpdateJoint();
    }

    public virtual void OverrideHandSettings(PLMJointSettings? settings)
    {
        handGrabberOverride = settings;
        UpdateJoint();
    }

    public virtual void StopOverride() => OverrideSettings(null);

    /// <summary>Lets the hand go limp.</summary>
    public virtual void Stop()
    {
        Stopped = true;
        if (Joint is not { } joint)
            return;

        joint.ArcDrive = joint.SwingDrive = joint.TwistDrive = default;
        joint.SlideDrives = default;
    }

    public virtual void Restart()
    {
        Stopped = false;
        UpdateJoint();
    }

    protected override void OnPhysicsStep()
    {
        if (AlwaysUpdateJoint)
            UpdateJoint();
    }

    protected virtual void UpdateStrength(PLMJointSettings? settings)
    {
        CurrentSettings = settings;
        if (settings is null || Joint is not { } joint)
            return;

        settings.ApplySettings(joint);
        if (LogStrengthChanges)
            Log.Info($"{settings} applied.");
    }
}
