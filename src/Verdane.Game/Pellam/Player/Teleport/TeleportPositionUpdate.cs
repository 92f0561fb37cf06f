namespace Verdane.Game.Pellam;

/// <summary>The player's feet on their way through a teleport.</summary>
public sealed class TeleportPositionUpdate : WiredEvent<Vector3>;
