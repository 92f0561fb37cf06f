namespace Verdane.Game.Pellam;

/// <summary>How the player starts to grab something from afar.</summary>
public enum PLMForceGrabActivation
{
    Grip = 0,

    /// <summary>The trigger goes down while the grip is held.</summary>
    GripHoldTriggerPress = 1,
}
