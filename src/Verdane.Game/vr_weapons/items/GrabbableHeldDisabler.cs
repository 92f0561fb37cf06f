/*
 * While the thing is held, the listed parts are disabled; after the release a timer runs until
 * they return, and a new grab sets it back to zero.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has parts of a thing rest for as long as it is held, and for a moment after.</summary>
public sealed class GrabbableHeldDisabler : Component
{
    [Wired] internal PLMGrabbable grabbable;
    internal float secondsNotHeldToEnable;
    internal List<Component> objectsToDisable = [];

    private float secondsNotInHand;
    private bool areObjectsDisabled;

    protected override void OnFrame()
    {
        if (grabbable.IsBeingHeld)
        {
            secondsNotInHand = 0;
            SetResting(true);
        }
        else if (areObjectsDisabled)
        {
            secondsNotInHand += Time.Delta;
            // With a delay of 0, the parts return in the first frame in which the thing is not
            // held.
            if (secondsNotInHand >= secondsNotHeldToEnable)
                SetResting(false);
        }
    }

    /// <summary>
    /// The timer advances only in OnFrame, so without this the parts would stay off once this
    /// component is disabled.
    /// </summary>
    protected override void OnDisable() => SetResting(false);

    private void SetResting(bool areResting)
    {
        if (areObjectsDisabled == areResting)
            return;
        areObjectsDisabled = areResting;
        foreach (var part in objectsToDisable)
            part.Enabled = !areResting;
    }
}
