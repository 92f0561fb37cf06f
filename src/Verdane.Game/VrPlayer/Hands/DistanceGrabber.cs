using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Brings what a <see cref="DistanceGrabRegion"/> has found into the hand.</summary>
public sealed class DistanceGrabber : PLMForceGrabber
{
    public override PLMGrabbable? ClosestValidHover()
    {
        // The hand may have been lent another way to do so.
        if (HandGrabber.ForceGrabber is { } other && other != this)
            return null;

        foreach (var bag in GrabBags)
        {
            if (bag is DistanceGrabRegion && bag.ClosestGrabbable.OrNull() is { } closest && CanHover(closest))
                return closest;
        }

        return null;
    }
}
