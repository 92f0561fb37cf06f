namespace Verdane.Game.Pellam;

public enum TeleportState
{
    None = 0,
    Teleporting = 1,
    Dashing = 2,

    /// <summary>The player is there, and physics has yet to see it.</summary>
    AwaitingNextFrame = 3,
}
