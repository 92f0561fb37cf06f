namespace Verdane.Engine.Physics;

/// <summary>How a collider takes part in the world. Each role has a tree of its own in the index.</summary>
internal enum ColliderRole
{
    /// <summary>Scenery: no body, and not moved since it was switched on.</summary>
    Fixed,

    /// <summary>Moved by its transform, a bone or a kinematic body.</summary>
    Carried,

    /// <summary>Part of a body that the solver moves.</summary>
    Simulated,

    /// <summary>
    /// One of more than fit into one place. Overlaps, casts for all hits and triggers notice it, but it stops nothing, not even a cast.
    /// </summary>
    Surplus,

    Trigger,
}
