using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Has friends see and hear the shots of a gun that is nobody's own, and their copies of the targets take them. Whoever takes it up next
/// finds it as loaded as it was.
/// </summary>
public sealed partial class SharedShots : NetComponent
{
    [Wired] internal PLMRayCastGun gun;

    [Synced(OnChange = nameof(Load), ProxiesOnly = true)]
    private partial bool IsLoaded { get; set; }

    protected override void OnCreate()
    {
        gun.Fired.Add(Tell);
        Require<PLMGrabbable>().HandGrabbed.Add(TakeMagazineToo);
    }

    protected override void OnTick()
    {
        if (HasAuthority)
            IsLoaded = gun.IsBulletChambered;
    }

    private void Load() => gun.IsBulletChambered = IsLoaded;

    /// <summary>Who fires the gun says what is left in it.</summary>
    private void TakeMagazineToo(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (IsSpawned && hand.IsMine)
            gun.AmmoGrabbable.OrNull()?.Get<NetObject>()?.RequestAuthority();
    }

    private void Tell()
    {
        if (IsSpawned && gun.Grabbable.HandGrabbers is [{ IsMine: true }, ..])
            RPC_Shoot(gun.BulletOrigin.Position, [.. gun.LastShot]);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    private void RPC_Shoot(Vector3 muzzle, Vector3[] ways) => gun.FireCopy(muzzle, ways);
}
