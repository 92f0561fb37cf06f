using Verdane.Game.Pellam;

namespace Verdane.Development;

/// <summary>Equips a gun that does any damage and never runs dry, for hands: it has a magazine and a trigger of its own.</summary>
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
