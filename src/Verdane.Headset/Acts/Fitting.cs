/*
 * Walks the player within reach of a socket, holds the item a little way off it, slides it in and
 * opens the hand, after which the socket has to take it. Both waits run out by themselves, so what
 * the socket holds at the end decides whether the hand refuses. An empty hand ends it without a
 * refusal.
 */
using System.Collections;

namespace Verdane.Headset;

/// <summary>Puts what a hand holds into a socket, such as a magazine into its well.</summary>
internal static class Fitting
{
    private const float RunUp = 0.09f;
    private const float Closeness = 0.02f;

    public static IEnumerator PutInto(SimulatedHand hand, PLMSocket socket)
    {
        if (hand.Held is not { } held || hand.Grabber is not { } grabber)
            yield break;
        yield return Approaching.Approach(hand, socket.Transform.Position);
        if (!hand.Reaches(socket.Transform.Position))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        var grip = held.Transform.Pose.Inverted * grabber.Transform.Pose;
        var mark = held.Socketable?.SocketOrientation?.LocalPose ?? Pose.Identity;
        // Where the hand must be for the item's mark to lie on the socket; worked out afresh on
        // each call, so it follows a gun that moves.
        Pose Seated() => socket.Transform.Pose * mark.Inverted * grip;
        Vector3 Outwards() => socket switch
        {
            PLMMagazineSocket { MagazineAxis: { } axis } => axis.Forward,
            { ParentGrabbable: null } => (hand.Head.LineOfSight.Origin - socket.Transform.Position).Normalized,
            _ => -socket.Transform.Up,
        };

        yield return hand.Reach(() => Seated() is var pose ? pose with { Position = pose.Position + Outwards() * RunUp } : default);
        hand.Go(() => PlaySpace.FromWorld(Seated()), within: 0.2f);
        // Let go before the socket notices the item, and it could drop; after half a second the
        // hand opens regardless.
        yield return Waiting.While(() => !(socket.HoverTarget == held && hand.IsWithin(Closeness)), atMost: 0.5f);

        yield return Taking.LetGo(hand);
        yield return Waiting.While(() => socket.GrabbedTarget != held, atMost: 0.3f);
        if (socket.GrabbedTarget.OrNull() != held)
            hand.Refuse(Refusal.Blocked);
    }
}
