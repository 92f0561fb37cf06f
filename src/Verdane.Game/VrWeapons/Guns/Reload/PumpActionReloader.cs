/*
 * Completes a reload by having the gun try to chamber a round.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

public sealed class PumpActionReloader : Component, IReloader
{
    [Wired] internal PLMGunBase plmGun;

    public void Reload() => plmGun.TryChamberRound();
}
