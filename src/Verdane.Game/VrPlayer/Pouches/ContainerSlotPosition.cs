namespace Verdane.Game.VrPlayer;

/// <summary>The side of the hand that holds the weapon.</summary>
public enum ContainerSlotPosition
{
    RightHand = 0,
    LeftHand = 1,
}
