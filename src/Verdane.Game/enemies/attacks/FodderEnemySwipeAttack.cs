/*
 * Checks reach, height and walls before a blow, plays a random one and lands it in OnHitEvent,
 * which ignores a hit that comes when no attack is under way. From then on, entering movement
 * calls StopAttack, and a timer clears IsAttacking after MaxAttackTime.
 */
namespace Verdane.Game.Enemies;

/// <summary>A plain blow at arm's length.</summary>
public sealed class FodderEnemySwipeAttack : ZombieAttack
{
    /// <summary>How far beyond its range a blow that has begun still lands.</summary>
    internal float effectiveAttackRangeTreshold = 1;

    public override bool CanAttack(Vector3 point) =>
        !IsAttacking
        && HorizontalDistance(point) <= AttackRange
        && VerticalDistance(point) <= VerticalDistanceToAllowAttack
        && !IsBehindWall(point);

    public override void StopAttack()
    {
        animator.EnemyMovementManager?.OnMovementEnter -= StopAttack;
        AnnounceAttackEnd();
    }

    public void OnHitEvent()
    {
        if (!IsAttacking)
            return;

        LandBlow(effectiveAttackRangeTreshold);
        // Removing before adding leaves a single subscription, even if one attack raises several
        // hits.
        animator.EnemyMovementManager?.OnMovementEnter -= StopAttack;
        animator.EnemyMovementManager?.OnMovementEnter += StopAttack;
        CallAfter(Stats.MaxAttackTime, () => IsAttacking = false);
        OnAttackEffect.Raise();
    }

    protected override void Attack(AggroTarget target) => PlayRandomBlow();
}
