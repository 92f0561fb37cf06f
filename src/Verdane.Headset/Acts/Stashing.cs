/*
 * Carries the hand to the player's backpack and opens it there through Taking.LetGo; Stash itself
 * checks only for a backpack, CanStash also for something collectable in the hand.
 */
using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Drops what a hand holds into the backpack, over the shoulder.</summary>
internal static class Stashing
{
    public static bool CanStash(SimulatedHand hand) => hand.Held?.Object.Get<ICollectable>() is not null && Backpack is not null;

    public static IEnumerator Stash(SimulatedHand hand)
    {
        if (Backpack is not { } backpack)
            yield break;
        // The hand keeps its own turn, as only the place matters here.
        yield return hand.Reach(() => new Pose(backpack.Position, hand.Grabber?.Transform.Rotation ?? Quaternion.Identity));
        yield return Taking.Pause(0.1f);
        yield return Taking.LetGo(hand);
    }

    /// <summary>
    /// Searched for anew at each access, so Stash holds on to one result.
    /// </summary>
    private static Transform? Backpack => PlaySpace.Player?.GetInChildren<BackpackStash>()?.Transform;
}
