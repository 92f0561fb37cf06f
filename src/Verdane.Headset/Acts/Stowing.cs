using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Brings what a hand holds to a place on the body and leaves it there, or takes what hangs there.</summary>
internal static class Stowing
{
    private const float Patience = 0.6f;

    public static IEnumerator Use(SimulatedHand hand, PlayerItemHolder? place)
    {
        var isPutting = hand.Held is not null;
        if (place is null || place.IsHolderEmpty != isPutting)
        {
            hand.Refusal = Refusal.Blocked;
            yield break;
        }

        // Fingers point down along the body, as the thing hangs.
        var turn = Quaternion.FromEuler(80, 0, 0);
        yield return hand.Reach(() => new Pose(place.Transform.Position, place.Transform.Rotation * turn));
        hand.GripWish = 1;
        yield return Taking.Pause(0.15f);
        if (isPutting)
            hand.GripWish = 0;
        for (var end = Time.UnscaledNow + Patience; place.IsHolderEmpty == isPutting && Time.UnscaledNow < end;)
            yield return null;
        if (place.IsHolderEmpty == isPutting)
            hand.Refusal = Refusal.Blocked;
    }
}
