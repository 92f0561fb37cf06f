using System.Collections;

namespace Verdane.Headset;

/// <summary>Aims the teleport arc at what the player looks at for as long as it is wanted, and then goes there.</summary>
internal static class Teleporting
{
    public static IEnumerator Aim(SimulatedHand hand, Func<bool> goesOn)
    {
        if (PlaySpace.Player?.Teleporter is not { Enabled: true })
        {
            hand.Refusal = Refusal.TeleportingIsOff;
            yield break;
        }

        hand.Go(() => Pointing.Find(hand), within: 0.2f);
        try
        {
            hand.StickWish = -Vector2.UnitY;
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.StickWish = Vector2.Zero;
        }
    }
}
