using System.Collections;

namespace Verdane.Headset;

/// <summary>Climbs hand over hand from the hold that one hand has, and over the edge at the top.</summary>
internal static class Climbing
{
    private const float Pace = 1.1f;
    private const float NextHold = 0.15f;
    private const float FurthestHold = 0.8f;

    /// <summary>How far below the eyes a hand goes before the other reaches on.</summary>
    private const float AtChest = 0.45f;

    /// <summary>How far from the eyes a hold may then still be, for the next to be within reach.</summary>
    private const float ArmsBent = 0.45f;

    /// <summary>How far the player crouches at the edge, and how high the hand then is above the feet.</summary>
    private const float Crouch = 0.6f;
    private const float AtFeet = 0.08f;

    public static IEnumerator Climb(SimulatedHand free, Func<bool> goesOn)
    {
        if (PlaySpace.Player is not { CanClimb: true })
        {
            free.Refuse(Refusal.CannotClimb);
            yield break;
        }

        // One hand acts for both.
        var isClimbing = true;
        var (first, other) = (free, free.Other);
        other.Do(Waiting.While(() => isClimbing));
        try
        {
            while (goesOn() && free.Other.Held is { IsClimbable: true })
            {
                DrawBack(free);
                yield return Pull(free.Other, free.Head.Eyes.Position.Y - AtChest);
                if (FindHold(free) is not { } next)
                {
                    yield return ClimbOver(free.Other);
                    yield break;
                }

                yield return Taking.Take(free, next);
                if (free.Held != next)
                    yield break;
                yield return Taking.LetGo(free.Other);
                free = free.Other;
            }
        }
        finally
        {
            isClimbing = false;
            first.Head.Duck = 0;
        }
    }

    /// <summary>Draws a hand down along the body and close to it, which lifts the body to the wall if the hand holds on to something.</summary>
    private static IEnumerator Pull(SimulatedHand hand, float height)
    {
        var (start, eyes) = (hand.Pose, hand.Head.Eyes.Position);
        var place = eyes + (start.Position - eyes).Flat.LimitedTo(ArmsBent);
        var goal = start with { Position = place with { Y = MathF.Min(start.Position.Y, height) } };
        return hand.Move(() => goal, within: 0.1f + Vector3.Distance(start.Position, goal.Position) / Pace);
    }

    /// <summary>Off the wall, or the next hold would stop the hand from below as the body rises.</summary>
    private static void DrawBack(SimulatedHand hand)
    {
        var clear = hand.Pose;
        clear = clear with { Position = clear.Position - hand.Head.Trunk.Forward * 0.2f };
        hand.Go(() => clear, within: 0.12f);
    }

    /// <summary>Draws the legs up, pushes the edge down to the feet, and goes forward over it.</summary>
    private static IEnumerator ClimbOver(SimulatedHand hand)
    {
        hand.Head.Duck = Crouch;
        yield return Waiting.Pause(0.35f);
        yield return Pull(hand, AtFeet);
        var back = hand.Pose;
        back = back with { Position = back.Position - hand.Head.Trunk.Forward * 0.55f };
        yield return hand.Move(() => back, within: 0.6f);
        yield return Taking.LetGo(hand);
    }

    /// <summary>The next hold above the one that the other hand has, or null at the top.</summary>
    private static PLMGrabbable? FindHold(SimulatedHand free)
    {
        var from = free.Other.Grabber!.Transform.Position;
        var (best, most) = (default(PLMGrabbable), 0f);
        foreach (var climbable in Stage.FindAll<PLMClimbable>())
        {
            if (climbable.Get<PLMGrabbable>() is not { CanBeGrabbed: true } hold || hold == free.Other.Held)
                continue;

            var way = hold.ModelBounds.Center - from;
            var worth = way.Y - way.Flat.Length() / 2;
            if (way.Y > NextHold && way.Length() < FurthestHold && worth > most)
                (best, most) = (hold, worth);
        }

        return best;
    }
}
