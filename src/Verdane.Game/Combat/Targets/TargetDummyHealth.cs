using System.Globalization;

namespace Verdane.Game.Combat;

/// <summary>A training dummy: it shows the damage it takes, and is a target only for a player who holds a melee weapon.</summary>
public sealed class TargetDummyHealth : Health
{
    [Wired] internal Transform headTransform;

    public override bool IsAlive => PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem?.AdditionalType == WeaponTypes.Melee;

    public override void GiveDamage(DamageInfo damageInfo)
    {
        if (damageInfo.damageType == DamageType.Unknown)
            return;

        SendRpcGetHit(damageInfo);
        var struck = damageInfo.hit?.Collider.Transform ?? headTransform;
        var text = damageInfo.damage.ToString(CultureInfo.InvariantCulture);
        UnitInfoViewManager.Current?.ShowInfo(UnitInfoType.Damage, struck, damageInfo.from, text, true);
    }
}
