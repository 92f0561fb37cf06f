using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Brings what a <see cref="DistanceGrabRegion"/> has found into the hand.</summary>
public sealed class DistanceGrabber : PLMForceGrabber
{
    public override PLMGrabbable? ClosestValidHover()
    {
        foreach (var bag in GrabBags)
        {
            if (bag is DistanceGrabRegion && bag.ClosestGrabbable.OrNull() is { } closest && CanHover(closest))
                return closest;
        }

        return null;
    }
}
