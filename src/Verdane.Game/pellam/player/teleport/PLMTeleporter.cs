namespace Verdane.Game.Pellam;

/// <summary>Aims a curve from a hand at a place to stand, and moves the player there.</summary>
[RunOrder(RunOrderAttribute.Early + 50)]
public class PLMTeleporter : Component
{
    /// <summary>Raised with the position of the feet.</summary>
    public WiredEvent<Vector3> BeforeTeleport { get; } = new();

    /// <inheritdoc cref="BeforeTeleport"/>
    public WiredEvent<Vector3> PositionUpdate { get; } = new();

    public WiredEvent AfterTeleport { get; } = new();

    public bool IsAiming { get; protected set; }

    public bool IsTeleporting { get; protected set; }
}
