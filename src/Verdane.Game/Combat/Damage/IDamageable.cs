namespace Verdane.Game.Combat;

/// <summary>Anything that can be hit.</summary>
public interface IDamageable
{
    void GiveDamage(DamageInfo damageInfo);
}
