/*
 * Sends vibration to one controller. Calls that name a dominant or off hand are first turned into
 * a left or right side, and all end in SendHapticImpulse, which scales the amplitude by the
 * player's setting.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has the controllers buzz, as strongly as the player likes it.</summary>
public static class HandsHapticController
{
    public static void SendHapticImpulse(PLMHandSide side, float amplitude, float duration) =>
        (side == PLMHandSide.Left ? XrSession.LeftHand : XrSession.RightHand)
            .Vibrate(UserGameSettings.Settings.hapticFeedbackForce * amplitude, duration);

    public static void SendHapticImpulseDominantHand(float amplitude, float duration) => SendHapticByHandType(true, amplitude, duration);

    public static void SendHapticImpulseOffHand(float amplitude, float duration) => SendHapticByHandType(false, amplitude, duration);

    /// <summary>
    /// Equal flags give the right: for a left-hander's off hand it is false == false, so Right.
    /// </summary>
    public static void SendHapticByHandType(bool toDominantHand, float amplitude, float duration) => SendHapticImpulse(
        toDominantHand == UserGameSettings.Settings.isRightHandDominant ? PLMHandSide.Right : PLMHandSide.Left, amplitude, duration);
}
