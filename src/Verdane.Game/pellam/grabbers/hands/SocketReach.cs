/*
 * Tracks the socket a hand could empty, and tells sockets when that changes. Update takes the
 * first socket in the bag's order that passes CanGrabFrom, so the choice relies on how the bag
 * sorts.
 */
namespace Verdane.Game.Pellam;

/// <summary>The socket that a hand could empty.</summary>
internal sealed class SocketReach(PLMHandGrabber hand)
{
    private PLMSocket? hovered;

    public PLMSocket? Hovered => hovered.OrNull();

    public void Update()
    {
        var closest = ClosestValid();
        if (closest == hovered)
            return;

        Hovered?.OnHandGrabberExited();
        hovered = closest;
        Hovered?.OnHandGrabberEntered();
    }

    public bool CanGrabFrom(PLMSocket socket) =>
        socket.GrabDetectionType == PLMGrabDetection.Socket && socket.IsGrabbing && socket.CanGrabbableBeRemoved(hand);

    private PLMSocket? ClosestValid()
    {
        // A hand that already holds something gets null here, which makes Update send the exit to
        // the socket it hovered over.
        if (hand.SocketBag is null || hand.IsGrabbing || hand.IsForceGrabbing)
            return null;

        foreach (var socket in hand.SocketBag.ValidSockets)
        {
            if (socket.Exists() && CanGrabFrom(socket))
                return socket;
        }

        return null;
    }
}
