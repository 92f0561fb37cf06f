using System.Collections;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Draws the string of the bow in the other hand, and looses it.</summary>
internal static class Drawing
{
    private const float Pace = 1.1f;
    public const float FullDraw = 0.42f;
    private const float Patience = 2;
    private const float SteadySeconds = 0.25f;

    /// <summary>The tension of a string that has come home.</summary>
    private const float Slack = 0.1f;

    /// <summary>For how long the bow stays up once the string is loose, so as not to spoil the shot.</summary>
    private const float FollowThrough = 0.2f;

    /// <param name="hand">The hand on the string.</param>
    /// <param name="goesOn">For how long to aim.</param>
    public static IEnumerator Draw(SimulatedHand hand, Func<bool> goesOn)
    {
        if (hand.Other.Held?.Object.Get<PLMPhysicsBow>() is not { } bow)
            yield break;
        if (bow is PLMTarsilPhysicsBow own && !own.HasAmmo())
        {
            hand.Refuse(Refusal.NoAmmunition);
            yield break;
        }

        hand.Other.RaisesBowUntil = float.PositiveInfinity;
        try
        {
            // As the bow belongs in its hand, which it trails behind while the player turns.
            var rest = hand.Other.PlaceOnHeld.Inverted
                * new Pose(bow.NockRestPosition, bow.Transform.Rotation.Inverted * bow.NockGrabbable.Transform.Rotation);
            var back = rest.Rotation * Vector3.Back;
            yield return hand.Held is null && bow.NockGrabbable.CanBeGrabbed ? Taking.Take(hand, bow.NockGrabbable) : BringArrow(hand, bow, rest);
            if (hand.Held != bow.NockGrabbable)
                yield break;

            // Not as it touched the string a moment ago, or its turn would twist the bow.
            var grip = hand.PlaceOnHeld;
            var drawn = 0f;
            hand.Go(() => hand.Other.Pose * (rest with { Position = rest.Position + back * drawn }) * grip, within: 0.1f);
            for (var steady = 0f; steady < SteadySeconds || goesOn();)
            {
                drawn = MathF.Min(FullDraw, drawn + Pace * Time.SteadyDelta);
                steady += drawn < FullDraw ? 0 : Time.SteadyDelta;
                yield return null;
            }

            yield return Taking.LetGo(hand);

            // The next arrow goes to where the string comes to rest.
            yield return Waiting.While(() => bow.Tension > Slack, atMost: FollowThrough);
        }
        finally
        {
            hand.Other.RaisesBowUntil = Time.SteadyNow + FollowThrough;
        }

        // Whoever has clicked again meanwhile wants the next arrow.
        if (goesOn())
            yield return Draw(hand, goesOn);
    }

    /// <summary>From the quiver to the string, which the hand then has, unless it holds an arrow already.</summary>
    private static IEnumerator BringArrow(SimulatedHand hand, PLMPhysicsBow bow, Pose rest)
    {
        if ((hand.Held ?? PlaySpace.Player?.Object.GetInChildren<ArrowsQuiver>()?.AmmoObject?.Get<QuiverArrow>()?.ArrowGrabbable) is not { } arrow)
            yield break;

        if (hand.Held is null)
            yield return Taking.Take(hand, arrow);
        if (hand.Held != arrow)
            yield break;

        var grip = hand.PlaceOnHeld;
        hand.Go(() => hand.Other.Pose * rest * grip);
        yield return Waiting.While(() => hand.Held != bow.NockGrabbable, atMost: Patience);
    }
}
