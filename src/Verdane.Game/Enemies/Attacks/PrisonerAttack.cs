namespace Verdane.Game.Enemies;

/// <summary>A brute's swings, which cannot be dodged once begun and slow their victim, and the charge that brings it close.</summary>
public sealed partial class PrisonerAttack : ZombieAttack
{
    [Wired] internal AgentController agentController;
    [Wired] internal Collider leftHand;
    [Wired] internal Collider rightHand;
    [Wired] internal Collider giantLog;
    [Wired] internal BuffData slowDebuff;
    internal AttackType specialAttack = AttackType.Headbutt;
    internal float runningAttackCooldown = 15;
    internal float specialAttackRange = 2;
    internal float specialAttackSpeed = 6;
    internal float normalAttackRange = 1;

    /// <summary>A charge that has not arrived by then is given up, so it can be outrun.</summary>
    internal float longestCharge = 3;

    private AttackType nextAttack;
    private float nextChargeTime;
    private bool isCharging;

    /// <summary>Each value is the attack type of its clip.</summary>
    public enum AttackType
    {
        LargeSwing = 0,
        DoubleSwipe = 1,
        ForwardCombo = 2,
        Headbutt = 3,
    }

    public override bool IsClosingIn => isCharging;

    /// <summary>Always true, so that a prisoner never strikes on the move: only once it has come to a stop beside its target.</summary>
    public override bool IsOnAttackCooldown() => true;

    /// <summary>Also begins the charge, as it is asked whenever the enemy looks for a chance.</summary>
    public override bool CanAttack(Vector3 point)
    {
        if (IsAttacking)
            return false;

        var distance = HorizontalDistance(point);
        ChargeIfNear(distance);
        return distance < normalAttackRange;
    }

    public override void StopAttack()
    {
        AnnounceAttackEnd();
        IsAttacking = false;
    }

    public void StopSpecialAttack() => StopAttack();

    public void ActivateHitbox(bool active) => leftHand.Enabled = rightHand.Enabled = giantLog.Enabled = active;

    public void OnHitEvent()
    {
        if (!IsAttacking)
            return;

        if (VictimWithin(float.PositiveInfinity) is { } victim)
        {
            Hurt(victim, Stats.AttackDamage);
            victim.GetInChildren<IBuffsReceiver>()?.ApplyBuff(slowDebuff);
        }

        CallAfter(Stats.MaxAttackTime, StopAttack);
        OnAttackEffect.Raise();
    }

    protected override void Attack(AggroTarget target)
    {
        isCharging = false;
        animator.Attack((int)nextAttack);
        nextAttack = Rng.Chance(0.5f) ? AttackType.LargeSwing : AttackType.DoubleSwipe;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        ActivateHitbox(false);
        isCharging = false;
        nextChargeTime = 0;
    }

    private void ChargeIfNear(float distance)
    {
        if (HasAuthority && agentController.IsMoving() && Time.Now >= nextChargeTime && distance < specialAttackRange)
            RPC_Charge();
    }

    [RemoteCall(CallFrom.Authority, CallTo.All)]
    private void RPC_Charge() => StartRoutine(Charge());

    private IEnumerator<Wait> Charge()
    {
        var (speed, wasRunning) = (agentController.agent.Speed, animator.IsRunning);
        var giveUpTime = Time.Now + longestCharge;
        IsAttacking = isCharging = animator.IsRunning = true;
        nextAttack = specialAttack;
        agentController.SetAgentSpeed(specialAttackSpeed);
        soundPlayer.PlayChargeAttackClip();
        while (isCharging && Time.Now < giveUpTime && IsTargetOutOfReach())
            yield return Wait.Frame;

        animator.IsRunning = wasRunning;
        agentController.SetAgentSpeed(speed);
        nextChargeTime = Time.Now + runningAttackCooldown;
        if (isCharging)
            IsAttacking = isCharging = false;
    }

    private bool IsTargetOutOfReach() =>
        agentController.TargetPlayer.OrNull() is { } target && HorizontalDistance(target.TargetTransform.Position) > normalAttackRange;
}
