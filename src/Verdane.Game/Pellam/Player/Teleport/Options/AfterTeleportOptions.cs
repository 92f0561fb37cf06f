namespace Verdane.Game.Pellam;

/// <summary>What becomes of a held thing that a teleport has put into something solid.</summary>
public enum AfterTeleportOptions
{
    TeleporterDefault = 0,

    /// <summary>It is pushed out.</summary>
    BoundingBoxSweep = 1,

    /// <summary>It collides with nothing until it is clear.</summary>
    DisableCollision = 2,
}
