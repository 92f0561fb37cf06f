/*
 * Switches the listed components off on a grab, and on again secondsNotHeldToEnable after the last
 * hand lets go. Each grab or release first cancels the wait kept in awakening, so no more than one
 * is pending.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has parts of a thing rest for as long as it is held, and for a moment after.</summary>
public sealed class GrabbableHeldDisabler : Component
{
    [Wired] internal PLMGrabbable grabbable;
    internal float secondsNotHeldToEnable;
    internal List<Component> objectsToDisable = [];

    private DelayedCall? awakening;

    protected override void OnEnable()
    {
        grabbable.Grabbed.Add(OnGrabbed);
        grabbable.Released.Add(OnReleased);
    }

    protected override void OnDisable()
    {
        grabbable.Grabbed.Remove(OnGrabbed);
        grabbable.Released.Remove(OnReleased);
        // With the handlers gone no release would be heard, so the parts are woken at once rather
        // than left off.
        Wake();
    }

    private void OnGrabbed(PLMGrabberBase grabber, PLMGrabbable thing)
    {
        awakening?.Cancel();
        SetAwake(false);
    }

    private void OnReleased(PLMGrabberBase grabber, PLMGrabbable thing)
    {
        awakening?.Cancel();
        // Letting go with one hand of two starts no wait.
        if (!thing.IsBeingHeld)
            awakening = CallAfter(secondsNotHeldToEnable, Wake);
    }

    private void Wake()
    {
        awakening?.Cancel();
        SetAwake(true);
    }

    private void SetAwake(bool areAwake)
    {
        foreach (var part in objectsToDisable)
            part.Enabled = areAwake;
    }
}
