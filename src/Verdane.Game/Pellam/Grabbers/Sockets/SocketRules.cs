namespace Verdane.Game.Pellam;

/// <summary>What sockets of every kind ask of a thing.</summary>
internal static class SocketRules
{
    private const float SlowestThrow = 0.5f;

    /// <summary>Whether a thing can go into sockets at all now.</summary>
    public static bool IsFree(PLMGrabbable grabbable) => grabbable.Socketable is { } socketable && !socketable.AnyLinkedGrabbablesHeld;

    /// <summary>What a friend holds goes where their own game puts it, and nowhere by itself.</summary>
    public static bool IsHeldByOneHand(PLMGrabbable grabbable) =>
        grabbable.GrabberCount == 1 && grabbable.PrimaryGrabber is PLMHandGrabber { IsMine: true };

    /// <summary>
    /// Over the shoulder, a hand that throws forwards does not mean the socket there. The way that the player walks does not count.
    /// </summary>
    public static bool IsThrownBack(Transform socket, PLMGrabbable grabbable)
    {
        if (grabbable.PrimaryGrabber is not PLMHandGrabber hand)
            return false;
        var walk = socket.Object.GetInParents<CharacterCapsule>()?.Velocity ?? Vector3.Zero;
        return Vector3.Dot((hand.ComputeThrowVelocity(grabbable, out _) - walk).Flat, socket.Forward) < SlowestThrow;
    }

    /// <summary>Sees whatever touches the object of a grabber that was given no bag.</summary>
    public static void AddMissingBag(PLMGrabberBase grabber)
    {
        if (grabber.GrabBags.Count > 0)
            return;
        var bag = grabber.Object.Add<PLMTriggerGrabbableBag>();
        bag.Grabber = grabber;
        grabber.GrabBags.Add(bag);
    }
}
