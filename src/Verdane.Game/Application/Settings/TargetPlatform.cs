namespace Verdane.Game.Application;

/// <summary>The stores that a build can be made for.</summary>
public enum TargetPlatform
{
    None = 0,
    OculusQuest = 1,
    Pico = 2,
    SteamVR = 3,
    Steam = 4,
    GooglePlay = 5,
    Apple = 6,
}
