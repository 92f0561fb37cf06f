namespace Verdane.Game.Pellam;

/// <summary>What a grab point is wanted for.</summary>
public enum GrabpointFilter
{
    Normal,

    /// <summary>For a thing that flies into the hand.</summary>
    ForceGrab,

    /// <summary>For taking a thing out of a socket.</summary>
    Socket,
}
