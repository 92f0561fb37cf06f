namespace Verdane.Game.VrPlayer;

/// <summary>How an item is taken out of its holster.</summary>
public enum HolderGrabType
{
    /// <summary>By its own grab points, as anywhere else.</summary>
    GrabPoint = 0,

    /// <summary>By closing the hand anywhere in the holster.</summary>
    Trigger = 1,
}
