/*
 * Holds a practice enemy's health and carries each hit through to its death. GiveDamage is the one
 * place here that lowers health; it informs listeners, then on the fatal hit raises the death
 * events and calls Die on the TutorialEnemy beside it, which must be present.
 */
namespace Verdane.Game.Enemies;

/// <summary>The health and strength of a practice enemy. Nothing of it is sent.</summary>
public sealed class TutorialEnemyStats : Component, IDamageable, IHealthStats, IEnemyStats
{
    public readonly WiredEvent OnDeathEvent = new();

    internal int attackDamage;
    internal float maxAttackTime = 1;
    internal int health;
    internal int maxHealth;
    internal float attackRange;
    [Wired] internal EnemySoundPlayer soundPlayer;

    private bool isDead;

    public event Action? OnDeath;

    public event Action<DamageInfo>? OnReceiveDamage;

    public event Action<int>? OnHealthChange;

    public int AttackDamage => attackDamage;

    public float MaxAttackTime => maxAttackTime;

    public float AttackRange => attackRange;

    public int Hp => health;

    public int MaxHp => maxHealth;

    public bool IsAlive => health > 0;

    public void GiveDamage(DamageInfo damageInfo)
    {
        if (isDead)
            return;

        health -= damageInfo.damage;
        // Must come before OnDeath: TutorialEnemyRewards stores the hit here and reads it when the
        // death is raised.
        OnReceiveDamage?.Invoke(damageInfo);
        // Health is not held at zero, so a hit of 20 on 5 health reports -15.
        OnHealthChange?.Invoke(health);
        soundPlayer.PlayEnemyImpactSound(damageInfo.damageType, HitSurfaceType.Default);
        if (IsAlive)
            return;

        // Set before the events, so that damage dealt by a death listener is ignored and the death
        // is not raised twice.
        isDead = true;
        OnDeath?.Invoke();
        OnDeathEvent.Raise();
        Require<TutorialEnemy>().Die();
        soundPlayer.PlayDeathClip();
    }
}
