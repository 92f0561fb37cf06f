namespace Verdane.Game.Pellam;

/// <summary>How a player's own height becomes the rig's.</summary>
public enum PLMSitStand
{
    /// <summary>The floor is raised until the eyes are as high as when standing.</summary>
    Sitting = 0,

    /// <summary>The tracked space is scaled until the eyes are as high as everybody's.</summary>
    Standing = 1,

    /// <summary>The player keeps their own height.</summary>
    PlayerHeight = 2,
}
