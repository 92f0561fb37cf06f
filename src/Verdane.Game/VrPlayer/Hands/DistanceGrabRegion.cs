using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Finds what a hand points at from afar. It looks at a few things at a time, so it costs the same among many.</summary>
public sealed class DistanceGrabRegion : PLMForceGrabberBag, IHandType
{
    private const float HeldPenalty = 1000;

    internal int grabbableToProcessInOneUpdate = 4;
    internal PLMHandSide handSide;

    private readonly List<PLMGrabbable> objectsInRange = [];
    private HandType handType;
    private int grabbableIterator = -1;

    public void SetHandType(bool isRightHandDominant) =>
        handType = handSide == PLMHandSide.Right == isRightHandDominant ? HandType.DominantHand : HandType.OffHand;

    public override void AddGrabbable(PLMGrabbable grabbable)
    {
        if ((handType & ~grabbable.AllowedGrabberHandType) != 0)
            return;

        base.AddGrabbable(grabbable);
        if (!objectsInRange.Contains(grabbable))
            objectsInRange.Add(grabbable);
    }

    public override void RemoveGrabbable(PLMGrabbable grabbable)
    {
        base.RemoveGrabbable(grabbable);
        objectsInRange.Remove(grabbable);
        if (ClosestGrabbable == grabbable)
            ClosestGrabbable = null;
    }

    public void FindClosestGrabbable(Vector3 origin, Vector3 forward)
    {
        var visits = Math.Min(objectsInRange.Count, grabbableToProcessInOneUpdate);
        var end = origin + forward * MaxDistanceAllowed;
        var (best, least, hasSeenClosest) = (default(PLMGrabbable), float.MaxValue, false);
        for (var visit = 1; visit <= visits; visit++)
        {
            if (NextInRange() is not { } candidate)
            {
                if (objectsInRange.Count == 0)
                    return;
                continue;
            }

            // The best so far has to hold its own in every update. Whatever makes room for it comes first in the next one.
            hasSeenClosest |= candidate == ClosestGrabbable;
            if (visit == visits && !hasSeenClosest && ClosestGrabbable is { } closest)
            {
                candidate = closest;
                grabbableIterator--;
            }

            if (!IsValid(candidate))
                continue;

            var score = VectorFunctions.DistanceFromPointToLine(candidate.Transform.Position, origin, end)
                + (PenalizeGrabbed && candidate.IsBeingHeld ? HeldPenalty : 0);
            if (score < least)
                (best, least) = (candidate, score);
        }

        ClosestGrabbable = best;
    }

    protected override void Calculate()
    {
        if (IsGrabbableDestroyedOrDisabled(ClosestGrabbable))
            ClosestGrabbable = null;
        FindClosestGrabbable(RayCastOrigin.Position, Transform.Forward);
    }

    /// <summary>What stays where it is would only hide what would come.</summary>
    protected override bool IsValid(PLMGrabbable grabbable) => grabbable.ForceGrabbable && base.IsValid(grabbable);

    private static bool IsGrabbableDestroyedOrDisabled(PLMGrabbable? grabbable) => !grabbable.Exists() || !grabbable.IsLive;

    /// <summary>Nothing if the next one is gone, which nobody told the region.</summary>
    private PLMGrabbable? NextInRange()
    {
        grabbableIterator = (grabbableIterator + 1) % objectsInRange.Count;
        var next = objectsInRange[grabbableIterator];
        if (!IsGrabbableDestroyedOrDisabled(next))
            return next;

        objectsInRange.RemoveAt(grabbableIterator--);
        Forget(next);
        return null;
    }
}
