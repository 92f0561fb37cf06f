namespace Verdane.Game.Pellam;

/// <summary>What it is like to stab a material.</summary>
public sealed class PLMStabbableSettings : DataAsset
{
    /// <summary>Whether a blade can come out at the other side.</summary>
    public bool CanBeImpaled { get; set; }

    public float RequiredVelocity { get; set; } = 1;

    /// <summary>The friction of its skin.</summary>
    public float OuterShellDamper { get; set; } = 5000;

    public float OuterShellThickness { get; set; } = 0.025f;

    public float Damper { get; set; } = 1000;

    public bool UseDamperCurve { get; set; } = true;

    /// <summary>The share of <see cref="Damper"/> by how much of the blade is in.</summary>
    public Curve InnerDamperCurve { get; set; } = Curve.Constant(1);

    /// <summary>Whether this material says how a blade that was torn out of its line is put back, and not the blade.</summary>
    public bool OverrideStabberProjection { get; set; }

    public JointProjectionMode ProjectionMode { get; set; } = JointProjectionMode.PositionAndRotation;

    public float ProjectionDistance { get; set; } = 0.01f;

    public float ProjectionAngle { get; set; } = 20;

    public bool LimitStabDepth { get; set; }

    public float StabDepthLimit { get; set; }

    /// <summary>Whether a blade that comes to rest is stuck.</summary>
    public bool CanLock { get; set; } = true;

    public float LockVelocity { get; set; } = 0.1f;

    public float LockVelocitySquared => LockVelocity * LockVelocity;

    /// <summary>How long a hand must pull with <see cref="UnlockForce"/> to free it.</summary>
    public float LockTime { get; set; } = 0.25f;

    public float UnlockForce { get; set; } = 300;

    /// <summary>Whether one stab can count as a full one again and again.</summary>
    public bool ManyFullStabs { get; set; } = true;

    public float FullStabDepth { get; set; } = 0.15f;

    /// <summary>How far it must be drawn out before it can.</summary>
    public float FullStabResetDepth { get; set; } = 0.05f;
}
