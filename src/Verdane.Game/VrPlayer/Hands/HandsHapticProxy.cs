/*
 * Passes haptic requests on to HandsHapticController, choosing the hand by role, by side or by the
 * pointer in use, and fills in an amplitude or duration that the caller left out.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets the interface be felt by the hand that works it.</summary>
public sealed class HandsHapticProxy : Component, IHapticSender
{
    /// <summary>
    /// Stands in only for null; an explicit 0 is passed on as 0.
    /// </summary>
    internal float defaultHapticAmplitude = 0.1f;
    internal float defaultHapticDuration = 0.05f;

    public void SendHapticByHandType(bool isDominantHand, float? amplitude = null, float? duration = null) =>
        HandsHapticController.SendHapticByHandType(isDominantHand, amplitude ?? defaultHapticAmplitude, duration ?? defaultHapticDuration);

    public void SendHapticByHandSide(bool toRightHand, float? amplitude = null, float? duration = null) =>
        HandsHapticController.SendHapticImpulse(
            toRightHand ? PLMHandSide.Right : PLMHandSide.Left, amplitude ?? defaultHapticAmplitude, duration ?? defaultHapticDuration);

    /// <summary>
    /// A pointer with no PLMUIPointer fails the pattern and so buzzes the left hand.
    /// </summary>
    public void SendHapticByPointer(Transform pointer, float? amplitude = null, float? duration = null) =>
        SendHapticByHandSide(pointer.Object.Get<PLMUIPointer>() is { HandSide: PLMHandSide.Right }, amplitude, duration);
}
