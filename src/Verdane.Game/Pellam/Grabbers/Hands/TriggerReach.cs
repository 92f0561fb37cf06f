/*
 * Update compares the nearest thing that the trigger alone could take with the one remembered,
 * raises the exit for the old before the enter for the new, and then keeps the mark on it.
 */
namespace Verdane.Game.Pellam;

/// <summary>What a hand could take with the trigger alone.</summary>
internal sealed class TriggerReach(PLMHandGrabber hand)
{
    private readonly HoverMark mark = new(hand);
    private PLMGrabbable? target;

    public PLMGrabbable? Target => target.OrNull();

    public void Show(PLMGrabbable grabbable)
    {
        if (grabbable.ShowTriggerGrabIndicator)
            mark.Show(grabbable.GrabIndicator.OrNull() ?? hand.TriggerGrabIndicator);
    }

    public void Hide() => mark.Hide();

    public void Update()
    {
        var closest = hand.ClosestValidHover(triggerOnly: true);
        if (closest != target)
        {
            if (target is not null)
                hand.OnTriggerHoverExit(target);
            target = closest;
            if (closest is not null)
                hand.OnTriggerHoverEnter(closest);
        }

        // The mark is not moved for a thing that is the hand's ordinary hover target as well.
        if (Target is { } shown && shown != hand.HoverTarget)
            mark.Follow(shown);
    }
}
