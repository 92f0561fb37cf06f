using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Puts food on a skewer: what the other hand holds, or else what lies there to be run through.</summary>
internal static class Skewering
{
    private const float Patience = 0.6f;

    public static Skewer? SkewerIn(SimulatedHand hand) => hand.Held?.Object.Get<Skewer>();

    public static IEnumerator Take(SimulatedHand hand, Skewer skewer)
    {
        if (skewer.AttachedItem is not null)
            yield break;

        if (hand.Other is { Held: { } food, IsBusy: false, Grabber: { } grabber } other && IsFood(food))
        {
            // One hand acts for both, and the other comes home by itself.
            var grip = grabber.Transform.Position - food.ModelBounds.Center;
            other.Go(() => PlaySpace.FromWorld(new Pose(skewer.AttachPoint.Position + grip, grabber.Transform.Rotation)), within: 0.6f);
            while (!other.HasArrived)
                yield return null;
            yield return WaitFor(skewer);
            other.GripWish = 0;
            other.Stop();
        }
        else if (hand.Sight.Thing is { } thing && IsFood(thing) && hand.Grabber is { } own)
        {
            var reach = skewer.AttachPoint.Position - own.Transform.Position;
            var turn = own.Transform.Rotation;
            yield return hand.Reach(() => new Pose(thing.ModelBounds.Center - reach, turn), within: 0.5f);
            yield return WaitFor(skewer);
        }

        hand.Refusal = skewer.AttachedItem is null ? Refusal.OutOfReach : null;
    }

    private static bool IsFood(PLMGrabbable thing) => thing.Object.Get<AttachableItem>() is not null;

    private static IEnumerator WaitFor(Skewer skewer)
    {
        for (var end = Time.UnscaledNow + Patience; skewer.AttachedItem is null && Time.UnscaledNow < end;)
            yield return null;
    }
}
