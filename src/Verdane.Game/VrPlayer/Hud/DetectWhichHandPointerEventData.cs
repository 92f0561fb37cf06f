using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>The pointer of a hand's beam, which tells a click's target whose it was.</summary>
public sealed class DetectWhichHandPointerEventData(PLMHandSide side) : UiPointer(PLMUIPointer.IdOf(side))
{
    public PLMHandSide HandSide => side;
}
