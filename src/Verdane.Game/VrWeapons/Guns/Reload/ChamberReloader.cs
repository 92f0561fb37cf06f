/*
 * Completes a reload through the revolver's own chamber controller.
 */
namespace Verdane.Game.VrWeapons;

public sealed class ChamberReloader : Component, IReloader
{
    [Wired] internal PLMRevolverChamberController chamberController;

    public void Reload() => chamberController.FinishReload();
}
