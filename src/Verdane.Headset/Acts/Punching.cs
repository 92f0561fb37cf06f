/*
 * Draws a fist back from the pad for as long as goesOn holds, then thrusts it through the face and
 * returns. The time spent drawing back builds up strength, which sets both the run-up and the
 * speed of the thrust.
 */
using System.Collections;

namespace Verdane.Headset;

/// <summary>Punches a pad. The longer the player holds back, the harder.</summary>
internal static class Punching
{
    private const float ShortRunUp = 0.12f;
    private const float LongRunUp = 0.3f;
    private const float Depth = 0.3f;
    private const float Patience = 0.3f;
    private const float SecondsToDrawBack = 0.7f;
    private const float SlowThrust = 0.28f;
    private const float FastThrust = 0.11f;
    private const float Knuckles = 0.09f;

    public static IEnumerator Punch(SimulatedHand hand, PLMButton pad, Func<bool> goesOn)
    {
        var inwards = -pad.Transform.Parent!.ToWorldDirection(pad.Axis).Normalized;
        var face = pad.GetInChildren<Collider>()!.ClosestPoint(pad.Transform.Position - inwards);
        // Positive distances lie in front of the face, negative ones behind it. At -Depth the
        // hand's origin ends 0.21 past the face, as the knuckles are 0.09 ahead of it.
        Pose Before(float distance) => new(face - inwards * (Knuckles + distance), Quaternion.Look(inwards));

        // A stretched arm has no strength left.
        yield return Approaching.Approach(hand, Before(-Depth).Position);
        if (!hand.Reaches(face))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        try
        {
            hand.Fingers.Grip = 1;
            var strength = 0f;
            hand.Go(() => PlaySpace.FromWorld(Before(Scalar.Mix(ShortRunUp, LongRunUp, strength))), within: 0.2f);
            // Even a short tap finishes drawing back first. After 0.35 s strength is 0.5, for a
            // run-up of 0.21 and a thrust of 0.195 s.
            while (!hand.HasArrived || goesOn())
            {
                strength = MathF.Min(1, strength + Time.SteadyDelta / SecondsToDrawBack);
                yield return null;
            }

            var end = Before(-Depth);
            hand.Go(() => PlaySpace.FromWorld(end), within: Scalar.Mix(SlowThrust, FastThrust, strength));
            yield return Waiting.While(() => !pad.IsPressed, atMost: Patience);
            yield return hand.Reach(() => Before(ShortRunUp), within: 0.2f);
        }
        finally
        {
            hand.Fingers.Grip = 0;
        }
    }
}
