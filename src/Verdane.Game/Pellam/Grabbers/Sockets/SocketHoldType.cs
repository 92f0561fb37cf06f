namespace Verdane.Game.Pellam;

/// <summary>What becomes of the body of a thing in a socket.</summary>
public enum SocketHoldType
{
    Kinematic = 0,
    RemoveRigidbody = 1,
}
