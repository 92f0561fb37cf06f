namespace Verdane.Game.Items;

/// <summary>What it takes for a hand to let go of an item.</summary>
public enum HandHoldType
{
    HoldGrip = 0,
    StickUntilRegrab = 1,
    StayInHand = 2,
}
