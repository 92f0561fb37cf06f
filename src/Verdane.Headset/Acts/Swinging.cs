using System.Collections;

namespace Verdane.Headset;

/// <summary>Swings a blade or a club through what the player looks at, from one side and then from the other.</summary>
internal static class Swinging
{
    private const float WindUpSeconds = 0.14f;
    private const float LongestStep = 0.4f;

    /// <summary>The share of its way back that a hand goes while the player steps in. So far one still sees it.</summary>
    private const float HalfWindUp = 0.45f;

    private const float LongestApproach = 1.15f;

    /// <summary>One blow may take this much longer to arrive than the next.</summary>
    private const float Leeway = 0.05f;
    private const float NearlyDown = 0.1f;
    private const float BladeLength = 0.3f;
    private const float LongBladeLength = 0.55f;

    /// <summary>How much nearer than it has to the player comes.</summary>
    private const float Overlap = 0.05f;

    /// <param name="hand">The hand that holds it.</param>
    /// <param name="bladeTurn">How far back the blade goes, in degrees.</param>
    /// <param name="pace">How fast it all is.</param>
    public static IEnumerator Swing(SimulatedHand hand, float bladeTurn, float pace)
    {
        var arc = new SwingArc(hand, bladeTurn);
        yield return WindUp(hand, arc);

        var interval = hand.Held?.Get<ItemBehavior>()?.UseTime ?? 0;
        hand.NextBlow = Time.SteadyNow + interval + Leeway - WindUpSeconds;
        while (arc.Phase < MathF.PI)
        {
            hand.Head.Bend(Vector3.Down * arc.Drop);
            yield return null;
            var step = pace * Time.SteadyDelta;

            // In a slow frame it may not cut the corner, or it would pass short of what it is swung at.
            var limit = arc.Phase < SwingArc.Middle && step > LongestStep ? SwingArc.Middle : MathF.PI;
            arc.Phase = MathF.Min(limit, arc.Phase + step);
        }
    }

    /// <summary>From the fist to where the blade or club does its work.</summary>
    public static float LengthOf(SimulatedHand hand) => hand.Held is { } held && Gear.IsLong(held) ? LongBladeLength : BladeLength;

    /// <summary>Whether the player walks anywhere but towards it, which no blow may hold up.</summary>
    public static bool IsLeaving(SimulatedHand hand, Vector3 target)
    {
        var steering = hand.Head.Steering;
        var way = (target - hand.Head.LineOfSight.Origin).Flat;
        return steering != Vector2.Zero
            && Vector3.Dot(PlaySpace.ToWorld(hand.Head.Trunk).Rotation * new Vector3(steering.X, 0, steering.Y), way) <= 0.1f;
    }

    /// <summary>Draws the hand back, while the player goes down to what lies low and steps up to what the blade would fall short of.</summary>
    private static IEnumerator WindUp(SimulatedHand hand, SwingArc arc)
    {
        if (arc.Target is { } far && HasToStepIn(hand, far))
            arc.WindUp = HalfWindUp;
        hand.Go(arc.Now, within: WindUpSeconds);
        var end = Time.SteadyNow + LongestApproach;
        do
        {
            arc.FollowTarget();
            hand.StepsTo = arc.Target is { } mark && HasToStepIn(hand, mark) && Time.SteadyNow < end ? PlaceBefore(hand, mark) : null;
            if (arc.WindUp < 1 && hand.StepsTo is null)
            {
                arc.WindUp = 1;
                hand.Go(arc.Now, within: WindUpSeconds);
            }

            hand.Head.Bend(Vector3.Down * arc.Drop);
            yield return null;
        }
        while (!hand.HasArrived || hand.StepsTo is not null || (-hand.Head.Bent.Y < arc.Drop - NearlyDown && Time.SteadyNow < end));
    }

    private static bool HasToStepIn(SimulatedHand hand, Vector3 target) => FallsShort(hand, target) && !IsLeaving(hand, target);

    /// <summary>Whether the blade would pass in front of the point that it is meant for.</summary>
    private static bool FallsShort(SimulatedHand hand, Vector3 target) => WayTo(hand, target).Length() > ReachOf(hand);

    /// <summary>Where the player stands for the blade just to meet a point.</summary>
    private static Vector3 PlaceBefore(SimulatedHand hand, Vector3 target)
    {
        var (way, reach) = (WayTo(hand, target), ReachOf(hand) - Overlap);
        return target - way.Flat.Normalized * MathF.Sqrt(MathF.Max(0, reach * reach - way.Y * way.Y));
    }

    private static Vector3 WayTo(SimulatedHand hand, Vector3 target)
    {
        var way = target - hand.Head.LineOfSight.Origin;
        return way with { Y = MathF.Max(way.Y, -SwingArc.DownwardReach) };
    }

    private static float ReachOf(SimulatedHand hand) => SwingArc.ArmLength + LengthOf(hand);
}
