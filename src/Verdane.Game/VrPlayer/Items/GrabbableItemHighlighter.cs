using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Outlines and names an item for the hands that reach for it, and leaves it alone while one holds it.</summary>
public sealed class GrabbableItemHighlighter : Component
{
    [Wired] internal PLMGrabbable plmGrabbable;
    [Wired] internal IHighlightableObject highlight;

    private int hoverTargets;

    protected override void OnEnable()
    {
        plmGrabbable.HandGrabbed.Add(OnHandGrabbed);
        plmGrabbable.HandFullReleased.Add(OnHandReleased);
        plmGrabbable.HoverEnter.Add(OnHoverEnter);
        plmGrabbable.HoverExit.Add(OnHoverExit);
    }

    protected override void OnDisable()
    {
        plmGrabbable.HandGrabbed.Remove(OnHandGrabbed);
        plmGrabbable.HandFullReleased.Remove(OnHandReleased);
        plmGrabbable.HoverEnter.Remove(OnHoverEnter);
        plmGrabbable.HoverExit.Remove(OnHoverExit);
        hoverTargets = 0;
        highlight.SetHighlightBlocked(false);
    }

    private void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable item) => highlight.SetHighlightBlocked(true);

    private void OnHandReleased(PLMHandGrabber hand, PLMGrabbable item) => highlight.SetHighlightBlocked(false);

    private void OnHoverEnter(PLMGrabberBase grabber, PLMGrabbable item)
    {
        hoverTargets++;

        // Names of what lies about would cover whoever is after the player.
        if (!CloseQuarters.IsThreatened || grabber is PLMHandGrabber)
            highlight.OnHoverEnter(true);
    }

    private void OnHoverExit(PLMGrabberBase grabber, PLMGrabbable item)
    {
        if (--hoverTargets == 0)
            highlight.OnHoverExit();
    }
}
