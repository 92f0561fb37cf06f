namespace Verdane.Game.VrPlayer;

/// <summary>Where the player is to stand, and how the space that they are tracked in is to be turned.</summary>
public readonly record struct TeleportRequest(Vector3 Destination, Quaternion Rotation);
