/*
 * Hovering records a pointer, and each stick movement then goes to the wheel target found through
 * the parents of whatever that pointer is hitting at that moment.
 */
namespace Verdane.Game.UI;

/// <summary>Scrolls whatever the pointer is over with a stick.</summary>
public sealed class UIScrollController : Component, IHoverTarget
{
    [Wired] internal ActionReference scrollAction;

    private UiPointer? lastPointer;

    public void OnHoverStart(UiPointer pointer) => lastPointer = pointer;

    public void OnHoverEnd(UiPointer pointer) => lastPointer = pointer;

    protected override void OnCreate() => scrollAction.Action?.Performed += Scroll;

    protected override void OnDestroy() => scrollAction.Action?.Performed -= Scroll;

    private void Scroll(BoundAction action)
    {
        // A centred stick is ignored. Any missing link, such as no hover so far or nothing hit,
        // ends the call silently.
        if (action.Value.Vector2 != Vector2.Zero)
            lastPointer?.Hit.Object?.GetInParents<IWheelTarget>()?.OnWheel(lastPointer, action.Value.Vector2);
    }
}
