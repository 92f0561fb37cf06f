/*
 * Passes a reload request on to the wired controller's FinishReload.
 */
namespace Verdane.Game.VrWeapons;

public sealed class SnapActionReloader : Component, IReloader
{
    [Wired] internal SnapActionReloadController snapActionReloadController;

    public void Reload() => snapActionReloadController.FinishReload();
}
