using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A button to which it matters which hand presses it.</summary>
public sealed class DetectWhichHandButton : Button
{
    private PLMHandSide? pressingHand;

    /// <summary>Raised before the ordinary click.</summary>
    public WiredEvent<PLMHandSide> OnClickWithHand { get; } = new();

    public override void OnTap(UiPointer pointer)
    {
        pressingHand = (pointer as DetectWhichHandPointerEventData)?.HandSide;
        base.OnTap(pointer);
        pressingHand = null;
    }

    protected override void Click()
    {
        if (pressingHand is { } hand)
            OnClickWithHand.Raise(hand);
        base.Click();
    }
}
