namespace Verdane.Engine.Physics;

/// <summary>What <see cref="StandIns"/> keeps for one collider.</summary>
internal sealed class StandInState
{
    /// <summary>For a simulated collider, the stand-ins it has claimed. For any other, those of its own pieces.</summary>
    public List<StandIn> Held { get; } = [];

    public bool NeedsNeighbours { get; set; }
}
