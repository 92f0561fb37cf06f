namespace Verdane.Game.Enemies;

/// <summary>A plain blow at arm's length.</summary>
public sealed class FodderEnemySwipeAttack : ZombieAttack
{
    /// <summary>How far beyond its range a blow that has begun still lands.</summary>
    internal float effectiveAttackRangeTreshold = 1;

    // Made once: a horde strikes dozens of blows a second.
    private Action Stop => field ??= StopAttack;

    private Action Recover => field ??= () => IsAttacking = false;

    public override bool CanAttack(Vector3 point) =>
        !IsAttacking
        && HorizontalDistance(point) <= AttackRange
        && VerticalDistance(point) <= VerticalDistanceToAllowAttack
        && !IsBehindWall(point);

    public override void StopAttack()
    {
        animator.EnemyMovementManager?.OnMovementEnter -= Stop;
        AnnounceAttackEnd();
    }

    public void OnHitEvent()
    {
        if (!IsAttacking)
            return;

        LandBlow(effectiveAttackRangeTreshold);
        animator.EnemyMovementManager?.OnMovementEnter -= Stop;
        animator.EnemyMovementManager?.OnMovementEnter += Stop;
        CallAfter(Stats.MaxAttackTime, Recover);
        OnAttackEffect.Raise();
    }

    protected override void Attack(AggroTarget target) => PlayRandomBlow();
}
