using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Gives a gun the range that suits the kind of room.</summary>
public sealed class GunRangeBalancer : Component
{
    [Wired] internal GameModeDependant<float> gunRange;
    [Wired] internal PLMGunBase gun;

    /// <summary>The pools of guns outlive a room.</summary>
    protected override void OnEnable() => gun.BarrelRange += gunRange.Value - gun.BulletRange;
}
