namespace Verdane.Game.Player;

/// <summary>The ways in which the camera can be driven.</summary>
public enum CamType
{
    PlayerControll = 1,
    Follow = 2,
    XR = 3,
    dev = 4,
    TopDown = 5,
}
