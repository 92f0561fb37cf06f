/*
 * Update compares the hand's nearest valid socket with the one remembered, and on a change tells
 * the old socket that the hand has left before it tells the new one that the hand has come.
 */
namespace Verdane.Game.Pellam;

/// <summary>The socket that a hand could empty.</summary>
internal sealed class SocketReach(PLMHandGrabber hand)
{
    private PLMSocket? hovered;

    public PLMSocket? Hovered => hovered.OrNull();

    public void Update()
    {
        var closest = hand.ClosestValidSocket();
        if (closest == hovered)
            return;

        if (Hovered is { } left)
        {
            if (PLMSettings.Instance.VerboseHandGrabberEvents)
                Log.Info("socket exited", hand);
            left.OnHandGrabberExited();
        }

        hovered = closest;
        Hovered?.OnHandGrabberEntered();
    }

    public PLMSocket? ClosestValid()
    {
        if (hand.SocketBag is null || hand.IsGrabbing || hand.IsForceGrabbing)
            return null;

        // The first that passes wins and no distance is compared here, so the answer is only as
        // near as the order of ValidSockets makes it.
        foreach (var socket in hand.SocketBag.ValidSockets)
        {
            if (socket.Exists() && hand.CanGrabFromSocket(socket))
                return socket;
        }

        return null;
    }
}
