using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Has friends see and hear the shots of a gun that is nobody's own, and their copies of the targets take them.</summary>
public sealed partial class SharedShots : NetComponent
{
    [Wired] internal PLMRayCastGun gun;

    protected override void OnCreate() => gun.Fired.Add(Tell);

    private void Tell()
    {
        if (IsSpawned && gun.Grabbable.HandGrabbers is [{ IsMine: true }, ..])
            RPC_Shoot(gun.BulletOrigin.Position, [.. gun.LastShot]);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Others)]
    private void RPC_Shoot(Vector3 muzzle, Vector3[] ways) => gun.FireCopy(muzzle, ways);
}
