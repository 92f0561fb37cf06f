using System.Collections;

namespace Verdane.Headset;

/// <summary>Holds a can over what the player looks at, and tips it for as long as it is told to.</summary>
internal static class Pouring
{
    private const float Height = 0.1f;
    private const float RunUp = 0.45f;
    private const float LeastRunUp = 0.2f;

    /// <summary>How far from the eyes a tank may be that the player has looked away from.</summary>
    private const float ArmsLength = 1.8f;

    /// <summary>How far away one may be that the player looks towards, and walks up to.</summary>
    private const float AFewStepsAway = 3;

    /// <summary>How far beside its mouth they may look, in degrees.</summary>
    private const float Leeway = 30;
    private const float Tilt = 110;

    public static FluidContainer? CanIn(SimulatedHand hand) => hand.Held?.Object.Get<FluidContainer>();

    /// <summary>Whether a hand holds a can beside a tank, or within sight of one, so that it could pour while the other one fights.</summary>
    public static bool IsBesideTank(SimulatedHand hand) => CanIn(hand) is not null && FindMouth(hand) is not null;

    public static IEnumerator Pour(SimulatedHand hand, FluidContainer can, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var grip = can.Transform.Pose.Inverted * grabber.Transform.Pose;
        var hole = can.Transform.ToLocalPoint(can.Hole.Position);
        var over = FindMouth(hand) ?? hand.Sight.Point;

        // Seen from its side, with the spout towards the hand that holds it, the can hides nothing of where it pours.
        var (facing, side) = hand.IsLeft ? (Quaternion.FromYaw(180), 1) : (Quaternion.Identity, -1);
        Pose Tipped(float angle, float height)
        {
            var turn = PlaySpace.ToWorld(hand.Head.Trunk).Rotation * Quaternion.AroundAxis(Vector3.Forward, side * angle) * facing;
            return new Pose(over + Vector3.Up * height - turn * hole, turn) * grip;
        }

        yield return Approaching.Approach(hand, () => Tipped(0, LeastRunUp).Position);
        var runUp = hand.Reaches(Tipped(0, RunUp).Position) ? RunUp : LeastRunUp;
        if (!hand.Reaches(Tipped(0, runUp).Position))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        yield return hand.Reach(() => Tipped(0, runUp));
        yield return hand.Reach(() => Tipped(Tilt, Height), within: 0.6f);
        while (goesOn())
        {
            // Whoever turns to look out for the dead would take the can along.
            yield return Approaching.Approach(hand, () => Tipped(Tilt, Height).Position);
            yield return null;
        }

        yield return hand.Reach(() => Tipped(0, runUp), within: 0.4f);
    }

    /// <summary>The middle of what can be filled here, unless a wall is in between.</summary>
    private static Vector3? FindMouth(SimulatedHand hand)
    {
        var sight = hand.Head.LineOfSight;
        if (Nearby.Find(sight.Origin, AFewStepsAway, static found => found.Get<IFillable>() is { IsFull: false } ? found : null) is not { } tank)
            return null;

        var mouth = tank.Bounds.Center;
        var isMeant = Vector3.Distance(sight.Origin, mouth) < ArmsLength || Vector3.Angle(sight.Direction, mouth - sight.Origin) < Leeway;
        var isHidden = Probe.CastLine(sight.Origin, mouth, out var hit, LayersConverter.GetLayerMask(LayerType.WorldCollision), triggers: false)
            && !hit.Collider.Object.IsInside(tank.Object);
        return isMeant && !isHidden ? mouth : null;
    }
}
