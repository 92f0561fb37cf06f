using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Has a creature feel weapons that are nobody's own, such as those of the practice yard. Whatever a player owns counts its hits itself.
/// </summary>
public sealed class FirearmDamageHandler : PLMDamageHandlerBase
{
    private const int NoItem = -1;

    /// <summary>Only its provider says whose hit it is.</summary>
    public override void TakeDamage(float damage)
    {
    }

    public override void HandleDamageProvider(PLMDamageProvider provider, Vector3 hitPoint, Vector3 direction)
    {
        if (provider.GetInParents<ItemBehavior>() is not null || provider.Get<PLMGrabbable>() is not { HandGrabbers: [{ IsMine: true }, ..] })
            return;

        Get<IDamageable>()?.GiveDamage(new DamageInfo
        {
            damage = Scalar.Round(provider.Damage),
            weakSpotMultiplier = 1,
            from = PlayerIdentity.LocalPlayerInstance?.Transform,
            byItemId = NoItem,
            damageType = provider is PLMFirearm ? DamageType.Bullet : DamageType.Slashing,
            hitPosition = hitPoint,
            direction = direction,
            forceValue = provider.Force,
        });
    }
}
