using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>For a slide or a bolt that runs home by itself.</summary>
public sealed class SimpleReloader : Component, IReloader
{
    [Wired] internal PLMGunBase plmGun;

    public void Reload() => plmGun.CockingHandle?.Close();
}
