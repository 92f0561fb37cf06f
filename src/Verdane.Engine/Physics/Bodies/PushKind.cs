namespace Verdane.Engine.Physics;

/// <summary>What the vector of a push or a twist measures.</summary>
public enum PushKind
{
    /// <summary>Acts throughout the next physics step.</summary>
    Force,

    /// <summary>Like a force, whatever the mass.</summary>
    Acceleration,

    /// <summary>Acts at once.</summary>
    Impulse,

    /// <summary>Like an impulse, whatever the mass.</summary>
    VelocityChange,
}
