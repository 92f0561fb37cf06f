namespace Verdane.Engine.Physics;

/// <summary>What the <see cref="TriggerTracker"/> keeps for one collider.</summary>
internal sealed class TriggerState
{
    public List<TriggerPair> Pairs { get; } = [];

    public bool IsStirred { get; set; }

    public bool NeedsNeighbours { get; set; }
}
