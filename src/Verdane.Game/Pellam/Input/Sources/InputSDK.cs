namespace Verdane.Game.Pellam;

/// <summary>Through what the controllers are read.</summary>
public enum InputSDK
{
    XRInput = 0,
    Oculus = 1,
    SteamVR = 2,
    InputSystem = 3,
    None = 4,
}
