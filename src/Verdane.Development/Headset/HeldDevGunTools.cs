using Verdane.Game.Pellam;

namespace Verdane.Development;

/// <summary>The same for a gun that is worked by hand, which has a magazine and a trigger of its own.</summary>
public sealed class HeldDevGunTools : DevGunTools
{
    protected override void ApplyFireType(FirearmBehavior gun, bool isAutomatic) =>
        gun.Get<PLMPistol>()?.FireType = isAutomatic ? FireType.Automatic : FireType.Single;

    private protected override void AddBullet(bool isEmpty)
    {
        base.AddBullet(isEmpty);
        Gun?.Get<PLMPistol>()?.Ammo?.AddBullet();
    }
}
