/*
 * Tracks what a hand could take by trigger alone and keeps a mark on it: Update swaps the mark
 * when the target changes, then moves it along.
 */
namespace Verdane.Game.Pellam;

/// <summary>What a hand could take with the trigger alone.</summary>
internal sealed class TriggerReach(PLMHandGrabber hand)
{
    private readonly HoverMark mark = new(hand);
    private PLMGrabbable? target;

    public PLMGrabbable? Target => target.OrNull();

    public void Update()
    {
        var closest = hand.ClosestValidHover(triggerOnly: true);
        if (closest != target)
        {
            mark.Hide();
            target = closest;
            if (closest is { ShowTriggerGrabIndicator: true })
                mark.Show(closest.GrabIndicator.OrNull() ?? hand.TriggerGrabIndicator);
        }

        // While the thing is also the hand's HoverTarget, this mark is not moved.
        if (Target is { } shown && shown != hand.HoverTarget)
            mark.Follow(shown);
    }
}
