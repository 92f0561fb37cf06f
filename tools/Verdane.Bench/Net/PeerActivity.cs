namespace Verdane.Bench;

/// <summary>What the simulated peers do on each tick.</summary>
internal enum PeerActivity
{
    Resting,
    Moving,

    /// <summary>Moving, and timing the remote calls.</summary>
    Measured,
}
