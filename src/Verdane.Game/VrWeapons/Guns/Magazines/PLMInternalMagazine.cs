using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A magazine that never leaves its gun.</summary>
public sealed class PLMInternalMagazine : PLMAmmo
{
    [Wired] internal PLMGunBase gunBase;

    protected override void OnCreate()
    {
        base.OnCreate();
        gunBase.Ammo = this;
    }
}
