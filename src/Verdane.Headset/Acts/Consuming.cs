using System.Collections;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Eats, drinks or applies what a hand holds; or fills it, if the player looks at water.</summary>
internal static class Consuming
{
    private const float NearWater = 0.35f;
    private const float FurthestWater = 3;

    /// <summary>From the middle of a barrel.</summary>
    private const float ToTap = 0.65f;
    private const float UnderWater = 0.13f;
    private const float OffCenter = 0.16f;
    private const float LongestFill = 10;
    private const float Patience = 0.3f;

    private static readonly Vector3 Mouth = new(0, -0.12f, 0.07f);
    private static readonly Vector3 BeforeMouth = new(0.04f, -0.16f, 0.26f);
    private static readonly Quaternion Dipped = Quaternion.FromEuler(60, 0, 0);
    private static readonly Quaternion TippedBack = Quaternion.FromEuler(-75, 0, 0);

    /// <summary>Whether a hand holds a bottle that takes more, and the player looks at water for it.</summary>
    public static bool IsAtWater(SimulatedHand hand) => FindWaterFor(hand) is not null;

    /// <summary>Whether a hand holds a bottle with nothing left to drink.</summary>
    public static bool IsEmpty(SimulatedHand hand) => hand.Held?.Object.Get<EdibleItem>() is { IsEmpty: true };

    public static IEnumerator Consume(SimulatedHand hand, Func<bool> goesOn)
    {
        if (hand.Held?.Object.Get<EdibleItem>() is not { } food)
            yield break;
        if (IsEmpty(hand) && !IsAtWater(hand))
        {
            hand.Refuse(Refusal.Empty);
            yield break;
        }

        if (!food.ItemBehavior.IsReadyToUse)
            yield return Preparing.Prepare(hand);
        if (!food.ItemBehavior.IsReadyToUse)
            yield break;
        if (FindWaterFor(hand) is { } water)
        {
            yield return Fill(hand, food, water);
            yield break;
        }

        if (!food.IsNeeded)
        {
            hand.Refuse(Refusal.NotNeeded);
            yield break;
        }

        yield return food.EatingTrigger is { } taste ? BringToMouth(hand, food, taste, goesOn) : Apply(hand, food);
    }

    private static IEnumerator Apply(SimulatedHand hand, EdibleItem kit)
    {
        hand.Fingers.Trigger = 1;
        yield return Waiting.Pause(Patience);
        hand.Fingers.Trigger = 0;
        yield return Waiting.Pause(kit.UseTime);
    }

    private static IEnumerator BringToMouth(SimulatedHand hand, EdibleItem food, Collider taste, Func<bool> goesOn)
    {
        // The other hand has it by now if the better one has just been changed in the settings.
        if (hand.Held is not { } held || held.Object != food.Object)
            yield break;

        // Only a bottle is tipped: its top is what goes to the mouth.
        var isDrink = taste.Transform.Position.Y > held.ModelBounds.Center.Y + 0.02f;
        do
        {
            yield return Bring(hand, taste, Mouth, isDrink);
            yield return Waiting.Pause(food.IsConsuming ? food.UseTime : Patience);
            if (goesOn())
                yield return Bring(hand, taste, BeforeMouth, isDrink);
        }
        while (goesOn() && hand.Held is not null && food.RemainingUses > 0 && food.IsTakenInARow);
    }

    private static IEnumerator Bring(SimulatedHand hand, Collider taste, Vector3 place, bool isTipped)
    {
        var grip = hand.Grabber!.Transform.Pose.Inverted * taste.Transform.Position;
        return hand.Move(() =>
        {
            var turn = hand.Carry.Turn;
            if (isTipped)
                turn = hand.Head.Trunk.Rotation * TippedBack * (hand.Head.Trunk.Rotation.Inverted * turn);
            return new Pose(hand.Head.Eyes * place - turn * grip, turn);
        });
    }

    private static IEnumerator Fill(SimulatedHand hand, EdibleItem canteen, WaterBarrelController water)
    {
        var near = (hand.Head.LineOfSight.Origin - water.Surface).Flat.Normalized * OffCenter;
        var under = water.Surface + near + Vector3.Down * UnderWater;
        yield return Approaching.Approach(hand, under);
        if (!hand.Reaches(under))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        // Dipped in from above, with the spout ahead.
        var grip = hand.Grabber!.Transform.Pose.Inverted * hand.Held!.ModelBounds.Center;
        Pose Above(float height)
        {
            var trunk = hand.Head.Trunk.Rotation;
            var turn = PlaySpace.ToWorld(new Pose(default, trunk * Dipped * (trunk.Inverted * hand.Carry.Turn))).Rotation;
            return new Pose(under + Vector3.Up * height - turn * grip, turn);
        }

        yield return hand.Reach(() => Above(0.35f));
        yield return hand.Reach(() => Above(0));
        yield return Waiting.While(() => !canteen.IsFull, atMost: LongestFill);
        yield return hand.Reach(() => Above(0.35f));
    }

    /// <summary>Whoever looks at the side of a barrel, or at its tap, means the water too.</summary>
    private static WaterBarrelController? FindWaterFor(SimulatedHand hand)
    {
        if (hand.Held?.Object.Get<EdibleItem>() is not { CanBeFilled: true, IsFull: false })
            return null;

        var (eyes, seen) = (hand.Head.LineOfSight.Origin, hand.Sight.Point);
        if (Nearby.Find(eyes, FurthestWater, static found => found.Get<WaterBarrelController>()) is not { } water)
            return null;
        return (seen - water.Surface).Flat.Length() < ToTap
            || Vector3.Distance(PLMUtilities.FindNearestPointOnLine(eyes, seen, water.Surface), water.Surface) < NearWater ? water : null;
    }
}
