/*
 * Switches collisions between a hand and a thing off for a grab and on again after it. Setup
 * gathers the solid colliders of the invisible hand once, and Ignore then treats them like the
 * hand's own. Disable begins the ignoring, and EnableWhenClear starts a routine for each thing
 * that ends it when they no longer overlap.
 */
namespace Verdane.Game.Pellam;

/// <summary>Has a hand pass through what it holds, and touch it again only once the two are clear of each other.</summary>
internal sealed class HandCollisions(PLMHandGrabber hand)
{
    private readonly Dictionary<PLMGrabbable, Routine> waiting = [];
    private Collider[] invisibleHand = [];

    public void Setup()
    {
        if (hand.InvisibleHand is not { } standIn)
            return;

        invisibleHand = [.. standIn.Object.GetAllInChildren<Collider>(includeInactive: true).Where(static collider => !collider.IsTrigger)];
        hand.HandPhysics.IgnoreCollision(invisibleHand, ignore: true);
    }

    public void Disable(PLMGrabbable grabbable)
    {
        // If the thing is taken again while the hand still waits to be clear of it, the old
        // routine must stop, or it would turn collisions on during the new grab.
        if (waiting.Remove(grabbable, out var routine))
            routine.Stop();
        if (grabbable.EnableInvisibleHand)
            hand.InvisibleHand?.Object.SetActive(true);
        Ignore(grabbable, ignore: true);
    }

    public void Enable(PLMGrabbable grabbable) => Ignore(grabbable, ignore: false);

    public void EnableWhenClear(PLMGrabbable grabbable)
    {
        hand.InvisibleHand?.Object.SetActive(false);
        // An inactive hand does not wait, and collisions return at once.
        if (hand is not { IsLive: true, Object.IsActiveInHierarchy: true })
            Enable(grabbable);
        else
            waiting[grabbable] = hand.StartRoutine(WaitUntilClear(grabbable));
    }

    /// <summary>
    /// At least one physics step passes before the first test. With an OverlapTimeout of 0 the wait
    /// ends after that step, unless RequireOverlapClearance sets the timeout aside.
    /// </summary>
    private IEnumerator<Wait> WaitUntilClear(PLMGrabbable grabbable)
    {
        var elapsed = 0f;
        do
        {
            yield return Wait.PhysicsStep;
            elapsed += Time.PhysicsStep;
        }
        while (grabbable.Exists() && (grabbable.RequireOverlapClearance || elapsed <= grabbable.OverlapTimeout) && Overlaps(grabbable));

        waiting.Remove(grabbable);
        if (grabbable.Exists())
            Enable(grabbable);
    }

    private bool Overlaps(PLMGrabbable grabbable)
    {
        foreach (var own in hand.HandPhysics.HandColliders)
        {
            foreach (var collider in grabbable.Colliders)
            {
                if (collider is { IsLive: true } && own is { IsLive: true } && own.Penetrates(collider, out _, out _))
                    return true;
            }
        }

        return false;
    }

    private void Ignore(PLMGrabbable grabbable, bool ignore)
    {
        foreach (var colliders in (ReadOnlySpan<Collider[]>)[grabbable.Colliders, grabbable.AdditionalIgnoreColliders])
        {
            hand.HandPhysics.IgnoreCollision(colliders, ignore);
            invisibleHand.IgnoreCollision(colliders, ignore);
        }
    }
}
