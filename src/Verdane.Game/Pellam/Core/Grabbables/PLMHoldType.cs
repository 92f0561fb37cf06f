namespace Verdane.Game.Pellam;

/// <summary>How many hands may hold a thing, and whether a second one takes it from the first.</summary>
public enum PLMHoldType
{
    OneHand,
    AllowSwap,
    TwoHanded,
    ManyHands,
}
