/*
 * Turns grabber events into vibration of the hand that grabberBase belongs to. While enabled, it
 * listens for hover, grab and release, and each handler sends its own amplitude and duration
 * through Send to HandsHapticController, which scales the strength by the player's setting.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Lets a hand feel what it reaches, takes and lets go of.</summary>
public sealed class VRHapticController : Component
{
    [Wired] internal PLMHandGrabber grabberBase;
    /// <summary>
    /// Optional. Set it before enabling and keep it until disabled, as the handler is removed from
    /// whichever grabber is here at that time.
    /// </summary>
    internal PLMForceGrabber? forceGrabber;

    public float HoverAmplitude { get; set; } = 1;

    public float HoverDuration { get; set; } = 0.2f;

    public float GrabAmplitude { get; set; } = 1;

    public float GrabDuration { get; set; } = 0.2f;

    public float ReleaseAmplitude { get; set; } = 1;

    public float ReleaseDuration { get; set; } = 0.2f;

    protected override void OnEnable()
    {
        forceGrabber?.HoverEnter.Add(HandleHoverHaptics);
        grabberBase.HoverEnter.Add(HandleHoverHaptics);
        grabberBase.Grabbed.Add(HandleGrabHaptics);
        grabberBase.Released.Add(HandleReleaseHaptics);
    }

    protected override void OnDisable()
    {
        forceGrabber?.HoverEnter.Remove(HandleHoverHaptics);
        grabberBase.HoverEnter.Remove(HandleHoverHaptics);
        grabberBase.Grabbed.Remove(HandleGrabHaptics);
        grabberBase.Released.Remove(HandleReleaseHaptics);
    }

    private void HandleHoverHaptics(PLMGrabberBase grabber, PLMGrabbable grabbable) => Send(HoverAmplitude, HoverDuration);

    private void HandleGrabHaptics(PLMGrabberBase grabber, PLMGrabbable grabbable) => Send(GrabAmplitude, GrabDuration);

    private void HandleReleaseHaptics(PLMGrabberBase grabber, PLMGrabbable grabbable) => Send(ReleaseAmplitude, ReleaseDuration);

    /// <summary>
    /// The side comes from grabberBase even when forceGrabber raised the hover.
    /// </summary>
    private void Send(float amplitude, float duration) =>
        HandsHapticController.SendHapticImpulse(grabberBase.HandSide, amplitude, duration);
}
