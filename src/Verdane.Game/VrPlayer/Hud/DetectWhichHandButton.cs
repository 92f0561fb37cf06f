using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A button to which it matters which hand presses it.</summary>
public sealed class DetectWhichHandButton : Button
{
    /// <summary>Raised before the ordinary click.</summary>
    public WiredEvent<PLMHandSide> OnClickWithHand { get; } = new();

    public override void OnTap(UiPointer pointer)
    {
        if (IsUsable && pointer is DetectWhichHandPointerEventData hand)
            OnClickWithHand.Raise(hand.HandSide);
        base.OnTap(pointer);
    }
}
