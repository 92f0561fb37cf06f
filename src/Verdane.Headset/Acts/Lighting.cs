using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Strikes a lighter, and holds its flame to what the player looks at if that is within reach.</summary>
internal static class Lighting
{
    public static Lighter? LighterIn(SimulatedHand hand) => hand.Held?.Object.Get<Lighter>();

    public static IEnumerator Light(SimulatedHand hand, Lighter lighter, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var turn = grabber.Transform.Rotation;
        var grip = grabber.Transform.Position - lighter.Flame.Position;
        var place = hand.Sight.Point + grip;
        try
        {
            if (hand.Reaches(place))
                yield return hand.Reach(() => new Pose(place, turn));
            hand.TriggerWish = 1;
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.TriggerWish = 0;
        }
    }
}
