namespace Verdane.Game.Pellam;

/// <summary>What becomes of a held thing that a teleport has put into something solid.</summary>
public enum AfterTeleportOptions
{
    TeleporterDefault = 0,

    /// <summary>What a hand holds is pushed out of what it ended up in.</summary>
    BoundingBoxSweep = 1,

    /// <summary>What a hand holds collides with nothing until it is clear.</summary>
    DisableCollision = 2,
}
