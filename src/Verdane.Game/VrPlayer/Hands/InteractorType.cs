namespace Verdane.Game.VrPlayer;

/// <summary>What hands do at a distance.</summary>
public enum InteractorType
{
    Default = 0,
    UIPointer = 1,
    Grabber = 2,
    Teleporter = 3,
}
