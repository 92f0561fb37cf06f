using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Strikes a lighter, and holds its flame to a torch in the other hand, or to what the player looks at if that is within reach.</summary>
internal static class Lighting
{
    private const float SecondsToStrike = 0.2f;

    public static Lighter? LighterIn(SimulatedHand hand) => hand.Held?.Object.Get<Lighter>();

    public static IEnumerator Light(SimulatedHand hand, Lighter lighter, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var turn = grabber.Transform.Rotation;
        var grip = grabber.Transform.Position - lighter.Flame.Position;
        var place = hand.Sight.Point;
        var torch = hand.Other.Held?.Object.Get<LightableObject>();
        if (torch is { LightingUpProgress: < 1 })
            (hand.Wanted, hand.Other.IsOffering) = (hand.Other.Held, true);
        try
        {
            if (hand.Other.IsOffering)
                yield return hand.Reach(() => new Pose(torch!.Wick.Position + grip, turn));
            else if (hand.Reaches(place + grip))
                yield return hand.Reach(() => new Pose(place + grip, turn));
            while (goesOn())
            {
                // Not every strike takes.
                hand.TriggerWish = 1;
                yield return Taking.Pause(SecondsToStrike);
                while (lighter.IsLighted && goesOn())
                    yield return null;
                hand.TriggerWish = 0;
                yield return Taking.Pause(SecondsToStrike);
            }
        }
        finally
        {
            (hand.TriggerWish, hand.Other.IsOffering) = (0, false);
        }
    }
}
