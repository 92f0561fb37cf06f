using System.Collections;

namespace Verdane.Headset;

/// <summary>Gets hands past what is in their way.</summary>
internal static class Freeing
{
    /// <summary>Further than this from its controller, the game's hand is caught on something.</summary>
    public const float Caught = 0.1f;

    private static readonly Vector3 BesideRibs = new(0.2f, -0.26f, -0.12f);

    /// <summary>Follows a hand that is caught to where it is, and takes another way from there.</summary>
    public static IEnumerator Free(SimulatedHand hand)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        yield return hand.Reach(() => grabber.Transform.Pose, within: 0.15f);
        var (where, turn) = (grabber.Transform.Position, grabber.Transform.Rotation);

        // Off whatever it is above or below, before it comes up or down.
        var ribs = hand.Mirrored(BesideRibs);
        yield return hand.Reach(() => new Pose(PlaySpace.ToWorld(hand.Head.Trunk * ribs) with { Y = where.Y }, turn), within: 0.2f);
        yield return hand.Reach(() => new Pose(PlaySpace.ToWorld(hand.Head.Trunk * ribs), turn), within: 0.15f);
    }

    /// <summary>Lifts an open hand off a thing and clears it on the hand's own side, or it would press the thing down on its way home.</summary>
    public static IEnumerator Withdraw(SimulatedHand hand)
    {
        yield return hand.Move(hand.Keep(() => Vector3.Up * 0.06f), within: 0.08f);
        yield return hand.Move(hand.Keep(() => hand.Head.Trunk.Rotation * hand.Mirrored(Vector3.Right * 0.22f)), within: 0.2f);
    }
}
