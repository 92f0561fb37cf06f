/*
 * Switches whether the listed grips can be grabbed when a reload starts and when it finishes. It
 * listens to the controller's current handler, and hooks up again each time that handler changes.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Keeps the other hand off a weapon's further grips while it is being loaded, where that hand is needed for it.</summary>
public sealed class WeaponGrabbablesController : Component
{
    [Wired] internal WeaponReloadController reloadController;
    internal List<PLMGrabbable> stabilizers = [];

    protected override void OnEnable()
    {
        reloadController.OnReloadHandlerChanged += Subscribe;
        Subscribe();
    }

    protected override void OnDisable() => reloadController.OnReloadHandlerChanged -= Subscribe;

    private void Subscribe()
    {
        if (reloadController.CurrentReloadHandler is not { } handler)
            return;
        // Removing before adding keeps one subscription per handler: when the mode goes from A to
        // B and back to A, Block still runs once per start.
        handler.OnReloadSequenceStarted -= Block;
        handler.OnReloadSequenceStarted += Block;
        handler.OnReloadSequenceFinished -= Free;
        handler.OnReloadSequenceFinished += Free;
    }

    private void Block() => SetGrabbable(!reloadController.CurrentReloadHandler!.BlockStabilizersDuringReload);

    private void Free() => SetGrabbable(true);

    private void SetGrabbable(bool canBeGrabbed) => stabilizers.ForEach(grip => grip.CanBeGrabbed = canBeGrabbed);
}
