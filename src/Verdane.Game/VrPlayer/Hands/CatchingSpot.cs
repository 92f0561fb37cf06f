/*
 * Swaps the player's two force grabbers for its own while the player is within the radius. OnFrame
 * lends them on arrival and keeps the usual ones, which TakeBack restores on leaving. The visitor
 * field marks the loan, so each visit lends just once.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lends both hands of whoever stands here another way to have things come from afar.</summary>
public sealed class CatchingSpot : Component
{
    [Wired] internal PLMForceGrabber left;
    [Wired] internal PLMForceGrabber right;
    internal float radius = 1;

    private PLMPlayerController? visitor;
    private PLMForceGrabber? usualLeft;
    private PLMForceGrabber? usualRight;

    protected override void OnFrame()
    {
        var player = PLMManager.Current?.PlayerController.OrNull();
        var isHere = player is not null && Vector3.Distance(player.Transform.Position, Transform.Position) < radius;
        // A player who walks off in the middle of a force grab keeps the loan until neither
        // grabber is busy.
        if (visitor is null && isHere)
        {
            (visitor, usualLeft, usualRight) = (player, Lend(left, player!.LeftHand!), Lend(right, player.RightHand!));
        }
        else if (visitor is not null && !isHere && left is not { IsForceGrabbing: true } && right is not { IsForceGrabbing: true })
        {
            TakeBack(left, usualLeft);
            TakeBack(right, usualRight);
            visitor = null;
        }
    }

    private static PLMForceGrabber? Lend(PLMForceGrabber grabber, PLMHandGrabber hand)
    {
        grabber.HandGrabber = hand;
        grabber.Object.SetParent(hand.TrackedController.Object);
        grabber.Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        grabber.Object.SetActive(true);
        // Has to be read before the next line overwrites it, or there would be nothing to give
        // back.
        var usual = hand.ForceGrabber;
        hand.ForceGrabber = grabber;
        return usual;
    }

    private void TakeBack(PLMForceGrabber grabber, PLMForceGrabber? usual)
    {
        // It is gone together with a player who left from here.
        if (!grabber.Exists())
            return;
        // The hover ends while the grabber is still active and tied to its hand.
        if (grabber.HoverTarget.OrNull() is { } thing)
            grabber.UnhoverGrabbable(grabber, thing);
        grabber.HandGrabber.ForceGrabber = usual;
        grabber.Object.SetActive(false);
        // Back under this spot, the grabber no longer hangs on the visitor's controller.
        grabber.Object.SetParent(Object);
    }
}
