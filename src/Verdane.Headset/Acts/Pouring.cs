using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a can over what the player looks at, and tips it for as long as it is told to.</summary>
internal static class Pouring
{
    private const float Height = 0.1f;
    private const float RunUp = 0.45f;
    private const float LeastRunUp = 0.2f;

    /// <summary>How far beside the mouth of a tank the player may look.</summary>
    private const float Leeway = 0.9f;

    /// <summary>How far from the eyes a tank may be that the player has looked away from.</summary>
    private const float ArmsLength = 1.6f;

    /// <summary>How far away one may be that the player looks at, and walks up to.</summary>
    private const float AFewStepsAway = 2.6f;
    private const float Tilt = 110;

    public static FluidContainer? CanIn(SimulatedHand hand) => hand.Held?.Object.Get<FluidContainer>();

    /// <summary>Whether a hand holds a can beside a tank, or within sight of one, so that it could pour while the other one fights.</summary>
    public static bool IsBesideTank(SimulatedHand hand)
    {
        if (CanIn(hand) is null)
            return false;
        var eyes = hand.Head.LineOfSight.Origin;
        return FindMouth(eyes, ArmsLength) is not null
            || (Vector3.Distance(eyes, hand.Sight.Point) < AFewStepsAway && FindMouth(hand.Sight.Point, Leeway) is not null);
    }

    public static IEnumerator Pour(SimulatedHand hand, FluidContainer can, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var grip = can.Transform.Pose.Inverted * grabber.Transform.Pose;
        var hole = can.Transform.ToLocalPoint(can.Hole.Position);
        var place = hand.Sight.Point;
        var over = FindMouth(place, Leeway) ?? FindMouth(hand.Head.LineOfSight.Origin, ArmsLength) ?? place;

        // Seen from its side, with the spout towards the hand that holds it, the can hides nothing of where it pours.
        var (facing, side) = hand.IsLeft ? (Quaternion.FromYaw(180), 1) : (Quaternion.Identity, -1);
        Pose Tipped(float angle, float height)
        {
            var turn = PlaySpace.ToWorld(hand.Head.Trunk).Rotation * Quaternion.AroundAxis(Vector3.Forward, side * angle) * facing;
            return new Pose(over + Vector3.Up * height - turn * hole, turn) * grip;
        }

        yield return Approaching.Approach(hand, Tipped(0, LeastRunUp).Position);
        var runUp = hand.Reaches(Tipped(0, RunUp).Position) ? RunUp : LeastRunUp;
        if (!hand.Reaches(Tipped(0, runUp).Position))
        {
            hand.Refusal = Refusal.OutOfReach;
            yield break;
        }

        yield return hand.Reach(() => Tipped(0, runUp));
        yield return hand.Reach(() => Tipped(Tilt, Height), within: 0.6f);
        while (goesOn())
            yield return null;
        yield return hand.Reach(() => Tipped(0, runUp), within: 0.4f);
    }

    /// <summary>The middle of what can be filled around a point.</summary>
    private static Vector3? FindMouth(Vector3 point, float radius) =>
        Nearby.Find(point, radius, static found => found.Get<IFillable>() is { IsFull: false } ? found : null)?.Bounds.Center;
}
