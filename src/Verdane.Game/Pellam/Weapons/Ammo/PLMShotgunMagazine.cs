namespace Verdane.Game.Pellam;

/// <summary>The tube of a shotgun, which never leaves it.</summary>
public class PLMShotgunMagazine : PLMAmmo
{
    [Wired] public PLMGunBase gunBase { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        gunBase.Ammo = this;
    }
}
