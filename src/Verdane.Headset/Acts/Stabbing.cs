using System.Collections;

namespace Verdane.Headset;

/// <summary>
/// Thrusts a blade straight into what the player looks at, leaves it there for as long as it is told to, and pulls it out again.
/// </summary>
internal static class Stabbing
{
    private const float Depth = 0.14f;
    private const float RunUp = 0.3f;
    private const float WindUpSeconds = 0.25f;
    private const float ThrustSeconds = 0.14f;
    private const float PullSeconds = 0.25f;
    private const float LongestPull = 1.5f;

    private static readonly Vector3 Shoulder = new(0.14f, -0.22f, 0);

    public static bool Suits(SimulatedHand hand) => !hand.IsBusy && hand.Held is { Stabbers.Count: > 0 } && hand.Reaches(Find(hand, Depth).Position);

    public static IEnumerator Stab(SimulatedHand hand, Func<bool> goesOn)
    {
        // The blade can be lost on the way, as with the player's life.
        yield return hand.Move(() => hand.Held is null ? hand.Pose : PlaySpace.FromWorld(Find(hand, -RunUp)), within: WindUpSeconds);
        if (hand.Held is null)
            yield break;

        // What it was aimed at is not followed any more once the blade is on its way.
        var (start, end) = (Find(hand, -RunUp), Find(hand, Depth));
        hand.Go(() => PlaySpace.FromWorld(end), within: ThrustSeconds);
        while (!hand.HasArrived || goesOn())
            yield return null;

        // At rest the hand might not be far enough away to pull at it.
        hand.Go(() => PlaySpace.FromWorld(start), within: PullSeconds);
        yield return Waiting.While(() => IsStuck(hand), atMost: LongestPull);
    }

    /// <summary>How the hand is turned, in the world, when the blade in it points this way.</summary>
    public static Quaternion PointAlong(SimulatedHand hand, Vector3 way) =>
        Quaternion.Look(Vector3.Down, IsBelowFist(hand.Held!, hand) ? -way : way);

    /// <summary>Whether a blade was turned round in the hand.</summary>
    public static bool IsBelowFist(PLMGrabbable held, SimulatedHand hand) =>
        held.Stabbers is [{ Tip: { } tip }, ..] && hand.Grabber!.Transform.ToLocalPoint(tip.Position).Y < 0;

    /// <summary>From the fist to the tip.</summary>
    public static float LengthOf(SimulatedHand hand) =>
        Vector3.Distance(hand.Held!.Stabbers[0].Tip.Position, hand.Grabber!.Transform.Position);

    private static bool IsStuck(SimulatedHand hand) => hand.Held is { Stabbers: [{ IsStabbing: true }, ..] };

    /// <summary>Where the hand is, in the world, when the tip is this deep in.</summary>
    private static Pose Find(SimulatedHand hand, float depth)
    {
        var shoulder = PlaySpace.ToWorld(hand.Head.Trunk * hand.Mirrored(Shoulder));
        var way = (hand.Sight.Point - shoulder).Normalized;
        return new Pose(hand.Sight.Point + way * (depth - LengthOf(hand)), PointAlong(hand, way));
    }
}
