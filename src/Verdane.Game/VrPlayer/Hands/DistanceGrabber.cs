using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Brings what a <see cref="DistanceGrabRegion"/> has found into the hand.</summary>
public sealed class DistanceGrabber : PLMForceGrabber
{
    /// <summary>How far away a thing can be, in metres.</summary>
    public const float Reach = 6;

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
