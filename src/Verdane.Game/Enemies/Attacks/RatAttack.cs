/*
 * Bites when the clip's events arrive, but ends the attack by timers. Attack schedules StopAttack,
 * which in turn schedules Finish, so with both delays at 1 second IsAttacking lasts about 2,
 * unless something stops the attack sooner.
 */
namespace Verdane.Game.Enemies;

/// <summary>A small animal's bite, or two weaker ones.</summary>
public sealed class RatAttack : ZombieAttack
{
    internal float strengthOfDoubleAttack = 0.5f;

    private float attackDelay;

    public override bool CanAttack(Vector3 point) => !IsAttacking && HorizontalDistance(point) <= AttackRange && !IsBehindWall(point);

    public override void StopAttack() => CallAfter(Stats.MaxAttackTime, Finish);

    public void OnBiteEvent() => Bite(1);

    public void OnDoubleBiteEvent() => Bite(strengthOfDoubleAttack);

    protected override void Attack(AggroTarget target)
    {
        PlayRandomBlow();
        CallAfter(attackDelay, StopAttack);
    }

    protected override void OnCreate()
    {
        // Fills Stats, which the next line reads.
        base.OnCreate();
        attackDelay = Stats.MaxAttackTime;
    }

    private void Bite(float share)
    {
        if (!IsAttacking)
            return;

        if (VictimWithin(AttackRange) is { } victim)
        {
            soundPlayer.PlayAttackSound();
            // The cast drops the fraction: 15 at a share of 0.5 passes on 7.
            Hurt(victim, (int)(Stats.AttackDamage * share));
        }

        OnAttackEffect.Raise();
    }

    private void Finish()
    {
        IsAttacking = false;
        AnnounceAttackEnd();
    }
}
