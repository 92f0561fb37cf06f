using System.Collections;

namespace Verdane.Headset;

/// <summary>Puts what a hand holds where the player looks, turned upright as it was taken, or drops it where no hand reaches.</summary>
internal static class PuttingDown
{
    private const float Gap = 0.015f;
    private const float LookingDown = -0.6f;

    /// <summary>From the middle of a fire to its ring of stones.</summary>
    private const float FireRadius = 0.7f;

    public static IEnumerator PutDown(SimulatedHand hand)
    {
        if (hand.Held is not { } held || hand.Grabber is not { } grabber)
            yield break;

        // A string or a slide goes back by itself. On ground that is too far down, anything drops.
        var (point, normal) = (hand.Sight.Point, hand.Sight.Normal);
        var isGround = normal.Y > 0.7f && hand.Head.LineOfSight.Direction.Y < LookingDown;
        var isPart = hand.Other.Held is { } whole && held.Object.IsInside(whole.Object);
        if (isPart || held.IsFixture || (isGround && !hand.Reaches(point)))
        {
            yield return Taking.LetGo(hand);
            yield break;
        }

        if (Nearby.Find(point, FireRadius, static found => found.Get<Campfire>()) is { } fire
            && Vector3.Distance(fire.Transform.Position.Flat, point.Flat) < FireRadius)
        {
            hand.Refuse(Refusal.IntoFire);
            yield break;
        }

        yield return Approaching.Approach(hand, point);
        if (!hand.Reaches(point))
        {
            yield return Taking.LetGo(hand);
            yield break;
        }

        // The lowest point of the thing comes down on the spot, for as long as the hand keeps the turn that it carries it with.
        var bounds = held.ModelBounds;
        var foot = grabber.Transform.Position - (bounds.Center with { Y = bounds.Min.Y });
        var turn = PlaySpace.ToWorld(new Pose(default, hand.Carry.Turn)).Rotation;
        var halfWidth = (bounds.Size.Flat / 2).Length();
        var place = point + normal.Flat * halfWidth + foot + Vector3.Up * Gap;
        yield return hand.Reach(() => new Pose(place, turn), inSight: true);
        yield return Taking.LetGo(hand);
    }
}
