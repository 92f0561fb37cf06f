using System.Collections;

namespace Verdane.Headset;

/// <summary>Swings a blade or a club through what the player looks at, from one side and then from the other.</summary>
internal static class Swinging
{
    private const float ArmLength = 0.58f;
    private const float BentArm = 0.4f;

    /// <summary>How far a hand reaches if the player strikes while they back away, and leans towards the target.</summary>
    private const float StretchedArm = 0.9f;
    private const float WindUpSeconds = 0.14f;
    private const float Middle = MathF.PI / 2;
    private const float LongestStep = 0.4f;

    /// <summary>The share of its way back that a hand goes while the player steps in. So far one still sees it.</summary>
    private const float HalfWindUp = 0.45f;

    /// <summary>The share of its way that a blow goes on behind the target, where one still sees the hand.</summary>
    private const float FollowThrough = 0.45f;

    /// <summary>
    /// The share of its way that a blow goes on behind the target if it ends on the hand's own side, where the view ends sooner.
    /// </summary>
    private const float FollowThroughOutwards = 0.25f;

    /// <summary>How far the fist stays off what is struck, since only the blade does any harm.</summary>
    private const float Clearance = 0.18f;

    /// <summary>Nearer than this a blade touches early on its way. To be fast enough by then, it comes from further back.</summary>
    private const float CloseQuarters = 0.8f;

    private const float CloseWindUp = 1.5f;

    /// <summary>How near somebody has to be for the player to step into the blow.</summary>
    private const float FurthestTarget = 2.8f;

    /// <summary>How far below the eyes a blow still reaches. What is lower is struck with bent knees.</summary>
    private const float Overhead = 0.65f;

    private const float LongestApproach = 1.15f;

    /// <summary>One blow may take this much longer to arrive than the next.</summary>
    private const float Leeway = 0.05f;
    private const float NearlyDown = 0.1f;
    private const float BladeLength = 0.3f;
    private const float LongBladeLength = 0.55f;

    /// <summary>How much nearer than it has to the player comes.</summary>
    private const float Overlap = 0.05f;

    private static readonly Vector3 Shoulder = new(0.1f, -0.2f, 0);

    /// <param name="hand">The hand that holds it.</param>
    /// <param name="arms">How far back the arm goes, in degrees.</param>
    /// <param name="blade">How far back the blade goes.</param>
    /// <param name="pace">How fast it all is.</param>
    public static IEnumerator Swing(SimulatedHand hand, float arms, float blade, float pace)
    {
        // It comes from where the hand is already, or the blade would touch on its way to the other side.
        var side = (hand.Head.Trunk.Inverted * hand.Pose.Position).X < 0 ? -1 : 1;

        var target = hand.Sight.FindStruck(FurthestTarget);
        var isBeside = !hand.Sight.IsOnTarget && target is not null;
        var drop = target is { } low ? MathF.Max(0, EyeLevelAtEase(hand) - low.Y - Overhead) : 0;

        var followThrough = side < 0 == hand.IsLeft ? FollowThrough : FollowThroughOutwards;
        var isBelowFist = hand.Held is { } held && Stabbing.IsBelowFist(held, hand);
        if (target is { } near)
            arms *= 1 + CloseWindUp * MathF.Max(0, CloseQuarters - Vector3.Distance(near, hand.Head.LineOfSight.Origin));

        var phase = 0f;
        var windUp = target is { } far && HasToStepIn(hand, far) ? HalfWindUp : 1;
        Pose Now()
        {
            var way = windUp * MathF.Cos(phase);
            var share = side * (way > 0 ? way : followThrough * MathF.Tanh(way / followThrough));
            var eyes = hand.Head.Eyes;
            var shoulder = eyes * hand.Mirrored(Shoulder);

            // Whoever goes down to a target looks past it.
            var aim = drop > 0 || isBeside ? target!.Value : hand.Sight.AimPoint;
            var distance = Vector3.Distance(target ?? hand.Sight.Point, hand.Head.LineOfSight.Origin);
            var reach = Scalar.Clamp(distance - Clearance, BentArm, IsLeaving(hand, aim) ? StretchedArm : ArmLength);
            var towards = (PlaySpace.FromWorld(aim) - shoulder).Normalized;
            var up = eyes.Rotation * Vector3.UnitY;
            var edge = Quaternion.AroundAxis(up, blade * share) * towards;
            var forearm = Vector3.Cross(up, edge);
            var turn = isBelowFist
                ? Quaternion.Look(hand.IsLeft ? forearm : -forearm, -edge)
                : Quaternion.Look(forearm * -side, edge);
            return new Pose(shoulder + Quaternion.AroundAxis(up, arms * share) * towards * reach, turn);
        }

        hand.Go(Now, within: WindUpSeconds);
        var end = Time.SteadyNow + LongestApproach;
        do
        {
            if (isBeside)
                target = hand.Sight.FindStruck(FurthestTarget) ?? target;
            hand.StepsTo = target is { } mark && HasToStepIn(hand, mark) && Time.SteadyNow < end ? PlaceBefore(hand, mark) : null;
            if (windUp < 1 && hand.StepsTo is null)
            {
                windUp = 1;
                hand.Go(Now, within: WindUpSeconds);
            }

            hand.Head.Bend(Vector3.Down * drop);
            yield return null;
        }
        while (!hand.HasArrived || hand.StepsTo is not null || (-hand.Head.Bent.Y < drop - NearlyDown && Time.SteadyNow < end));

        var interval = hand.Held?.Get<ItemBehavior>()?.UseTime ?? 0;
        hand.NextBlow = Time.SteadyNow + interval + Leeway - WindUpSeconds;
        while (phase < MathF.PI)
        {
            hand.Head.Bend(Vector3.Down * drop);
            yield return null;
            var step = pace * Time.SteadyDelta;

            // In a slow frame it may not cut the corner, or it would pass short of what it is swung at.
            var limit = phase < Middle && step > LongestStep ? Middle : MathF.PI;
            phase = MathF.Min(limit, phase + step);
        }
    }

    private static float EyeLevelAtEase(SimulatedHand hand) => hand.Head.LineOfSight.Origin.Y - hand.Head.Bent.Y;

    private static bool HasToStepIn(SimulatedHand hand, Vector3 target) => FallsShort(hand, target) && !IsLeaving(hand, target);

    /// <summary>Whether the player walks anywhere but towards it, which no blow may hold up.</summary>
    private static bool IsLeaving(SimulatedHand hand, Vector3 target)
    {
        var steering = hand.Head.Steering;
        var way = (target - hand.Head.LineOfSight.Origin).Flat;
        return steering != Vector2.Zero
            && Vector3.Dot(PlaySpace.ToWorld(hand.Head.Trunk).Rotation * new Vector3(steering.X, 0, steering.Y), way) <= 0.1f;
    }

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
        return way with { Y = MathF.Max(way.Y, -Overhead) };
    }

    private static float ReachOf(SimulatedHand hand) =>
        ArmLength + (hand.Held is { } held && Gear.IsLong(held) ? LongBladeLength : BladeLength);
}
