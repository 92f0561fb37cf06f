namespace Verdane.Engine.Physics;

/// <summary>Which drives turn a <see cref="SixAxisJoint"/> towards its target.</summary>
public enum TurnDriveMode
{
    /// <summary>One drive about X and another about Y and Z. The target angular velocity is the joint's own body's.</summary>
    TwistAndSwing,

    /// <summary>One drive along the shortest arc. The target angular velocity is the connected body's.</summary>
    ShortestArc,
}
