namespace Verdane.Game.Pellam;

/// <summary>Whether a finger follows the controller's curls.</summary>
public enum PLMFingerType
{
    Static = 0,
    Close = 1,
}
