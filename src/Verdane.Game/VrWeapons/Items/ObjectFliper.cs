using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Mirrors parts of a thing that were made for one hand when the other one takes it.</summary>
public sealed class ObjectFliper : Component
{
    [Wired] internal PLMGrabbable grabbable;
    internal PLMHandSide defaultHandSide = PLMHandSide.Right;
    internal List<ObjectScale> objectsToFlip = [];

    protected override void OnCreate() => grabbable.HandGrabbed.Add((hand, _) =>
    {
        // The hand that helps takes it as it is.
        if (grabbable.HandGrabbers.Count <= 1)
            objectsToFlip.ForEach(part => part.Flip(hand.HandSide != defaultHandSide));
    });
}
