using System.Collections;

namespace Verdane.Headset;

/// <summary>Aims the teleport arc at what the player looks at for as long as it is wanted, and then goes there.</summary>
internal static class Teleporting
{
    public static IEnumerator Aim(SimulatedHand hand, Func<bool> goesOn)
    {
        if (PlaySpace.Player?.Teleporter is not { Enabled: true })
        {
            hand.Refuse(Refusal.TeleportingIsOff);
            yield break;
        }

        hand.Go(() => Pointing.Find(hand), within: 0.2f);
        try
        {
            hand.Fingers.Stick = -Vector2.UnitY;
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.Fingers.Stick = Vector2.Zero;
        }
    }

    /// <summary>
    /// Teleports before the player is in the world: a beam goes to what is under the cursor, and the stick says which way to look.
    /// </summary>
    public static IEnumerator AimBeam(SimulatedHand hand, Func<bool> goesOn, Func<Vector2> facing)
    {
        hand.Go(() => Pointing.Find(hand, Panel.Behind()), within: 0.2f);
        try
        {
            while (goesOn())
            {
                hand.Fingers.Stick = facing() is var way && way != Vector2.Zero ? way.Normalized : Vector2.UnitY;
                yield return null;
            }
        }
        finally
        {
            hand.Fingers.Stick = Vector2.Zero;
        }
    }
}
