using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has every click on a panel tell which hand it came from.</summary>
public sealed class DetectWhichHandPLMInputModule : PLMInputModule
{
    public override void AddPointer(PLMUIPointer pointer)
    {
        if (pointer.Pointer is not DetectWhichHandPointerEventData)
            pointer.Pointer = new DetectWhichHandPointerEventData(pointer.HandSide);
        base.AddPointer(pointer);
    }
}
