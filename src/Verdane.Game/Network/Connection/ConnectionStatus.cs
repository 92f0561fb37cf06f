namespace Verdane.Game.Network;

/// <summary>How far the game is connected.</summary>
public enum ConnectionStatus
{
    Starting = 0,

    /// <summary>A runner is there and idle.</summary>
    Started = 1,
    ConnectingToLobby = 2,
    InLobby = 3,
    Connecting = 4,
    Connected = 5,
    Disconnecting = 6,
    Disconnected = 7,
}
