using Jitter2.Dynamics;

namespace Verdane.Engine.Physics;

/// <summary>One piece of an unsimulated collider, lent to the solver for as long as some simulated collider is near it.</summary>
internal sealed class StandIn
{
    public ColliderEntry Entry { get; set; } = null!;

    public int Piece { get; set; }

    /// <summary>Null once the collider has left, while the last claims are still to be given up.</summary>
    public RigidBody? Rigid { get; set; }

    public int Claims { get; set; }

    public bool HasMoved { get; set; }

    /// <summary>How far it has been carried since the last step.</summary>
    public Vector3 Shift { get; set; }
}
