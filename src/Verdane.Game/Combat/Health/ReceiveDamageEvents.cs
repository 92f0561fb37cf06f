/*
 * Replaces taking damage with two events: a hit by the local player raises onDamagedByLocal and
 * then onDamaged, another hit only onDamaged.
 */
namespace Verdane.Game.Combat;

/// <summary>Reports hits and takes no damage.</summary>
public sealed class ReceiveDamageEvents : Health
{
    public readonly WiredEvent onDamaged = new();
    public readonly WiredEvent onDamagedByLocal = new();

    public override void GiveDamage(DamageInfo damageInfo)
    {
        if (damageInfo.IsFromLocalPlayer)
            onDamagedByLocal.Raise();
        onDamaged.Raise();
    }
}
