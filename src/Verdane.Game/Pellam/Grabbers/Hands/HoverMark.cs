/*
 * Enables, places and later puts away one hover indicator for a hand: Show stores it, Follow moves
 * it while it is shown, and Hide undoes Show and forgets it.
 */
namespace Verdane.Game.Pellam;

/// <summary>Shows what a hand could take.</summary>
internal sealed class HoverMark(PLMHandGrabber hand)
{
    private PLMGrabbableHoverBase? shown;

    public void Show(PLMGrabbableHoverBase? indicator)
    {
        shown = indicator.OrNull();
        shown?.Enable();
        shown?.Hover();
    }

    public void Hide()
    {
        shown.OrNull()?.Unhover();
        shown.OrNull()?.Disable();
        shown = null;
    }

    public void Follow(PLMGrabbable target)
    {
        if (shown.OrNull() is not { } indicator)
            return;

        if (indicator.LookAtCamera && PLMManager.Current?.Camera.OrNull() is { } camera)
            indicator.Transform.LookAt(camera.Position);
        if (indicator.HoverPosition == PLMHoverPosition.Self)
            return;

        // Just the GrabPoint setting looks for a grab point; with another setting, or when none is
        // found, the indicator goes to the target's own position.
        var point = indicator.HoverPosition == PLMHoverPosition.GrabPoint ? target.GetGrabPoint(hand, GrabpointFilter.Normal) : null;
        indicator.Transform.Position = point is null ? target.Transform.Position : hand.GetGrabIndicatorPosition(target, point);
    }
}
