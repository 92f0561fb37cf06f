using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A pump that stays shut on a loaded chamber, however the hand on it moves.</summary>
public sealed class LoadedPump : PLMPump
{
    [Wired] internal PLMGunBase gun;

    protected override void OnCreate()
    {
        base.OnCreate();
        ChamberRound.Add(Lock);
    }

    protected override bool CheckUnlock() => !gun.IsBulletChambered && base.CheckUnlock();
}
