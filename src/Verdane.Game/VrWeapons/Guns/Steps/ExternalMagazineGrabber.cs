/*
 * Takes the loader's current magazine out of the hand and puts it into the ammo socket, all at the
 * start of the step.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A magazine that was brought to the gun goes in.</summary>
public sealed class ExternalMagazineGrabber : ReloadSequenceStep
{
    [Wired] internal ProximityAmmoLoader ammoLoader;
    [Wired] internal PLMSocket ammoSocket;
    [Wired] internal PLMMagazineSlotController slotController;
    internal bool updateAmmoOnSocket = true;

    public override void OnStepStarted()
    {
        // Polling does not repeat this attempt: without a magazine here, the step stays
        // uncompleted until the loader has one that is socketed.
        if (ammoLoader.CurrentMag is not { } magazine)
            return;
        magazine.Grabbable.ForceRelease();
        ammoSocket.TryGrab(magazine.Grabbable, force: true);
        slotController.SetMagazine(magazine, updateAmmoOnSocket);
    }

    public override bool IsStepCompleted() => ammoLoader.CurrentMag is { Grabbable.IsSocketed: true };
}
