using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Pokes a button with the index finger.</summary>
internal static class Pressing
{
    private const float RunUp = 0.04f;
    private const float Depth = 0.02f;
    private const float Lean = 0.35f;

    /// <summary>How long a finger stays on a button that does not give.</summary>
    private const float Patience = 0.3f;

    public static IEnumerator Press(SimulatedHand hand, PLMPhysicsButton button)
    {
        if (hand.Grabber is not { } grabber || grabber.GetInChildren<PointingFinger>() is not { } finger)
            yield break;

        // Where the tip is while the hand's origin is at rest.
        var tip = grabber.Transform.ToLocalPoint(finger.Tip.Position);
        var socket = button.Transform.Parent!;
        var outwards = (socket.ToWorldPoint(button.StartPosition) - socket.ToWorldPoint(button.EndPosition)).Normalized;

        // Leaning a little to the player's side. Any further, and the ball of the thumb would touch down first.
        var ahead = (button.Transform.Position - hand.Head.LineOfSight.Origin).Flat.Normalized;
        var turn = Quaternion.Look((ahead * Lean - outwards).Normalized);
        var top = button.GetInChildren<Collider>()?.ClosestPoint(button.Transform.Position + outwards) ?? button.Transform.Position;
        var face = Vector3.Dot(top - button.Transform.Position, outwards);
        Pose Before(float distance) => new(button.Transform.Position + outwards * (face + distance) - turn * tip, turn);

        // A fist still closes on what it falls a little short of, but a finger has to get all the way there. Whoever ducks stays down, so to
        // them the button is as much higher.
        var place = Before(0).Position + Vector3.Up * hand.Head.Duck;
        yield return Approaching.Approach(hand, place);
        if (!hand.Reaches(place))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        var start = Before(RunUp);
        var end = Before(-Depth);
        try
        {
            hand.Fingers.IsOut = true;
            yield return hand.Reach(() => start);

            // A fist with one finger out, unless it would close on something.
            hand.Fingers.Grip = grabber.IsHovering ? 0 : 1;
            hand.Go(() => PlaySpace.FromWorld(end), within: 0.12f);
            for (var waited = 0f; !button.IsPressed && waited < Patience;)
            {
                yield return null;

                // In slow frames the hand takes longer.
                waited += hand.HasArrived ? Time.SteadyDelta : 0;
            }

            hand.Refuse(button.IsPressed ? null : Refusal.Blocked);
            yield return hand.Reach(() => start, within: 0.1f);
        }
        finally
        {
            hand.Fingers.IsOut = false;
            hand.Fingers.Grip = 0;
        }
    }
}
