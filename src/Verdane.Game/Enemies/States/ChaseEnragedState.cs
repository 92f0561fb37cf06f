namespace Verdane.Game.Enemies;

/// <summary>The chase at a run, for an enemy that is badly hurt or was set upon its target.</summary>
public sealed class ChaseEnragedState : ChaseState
{
    internal bool shouldEnrageOnEncounter;
    internal bool shouldEnrageOnLowHealth = true;
    internal float healthAmountToEnrage = 0.4f;

    public override bool IsTransitionConditionMeet => (shouldEnrageOnEncounter || IsBadlyHurt) && base.IsTransitionConditionMeet;

    protected override EnemySoundType ChaseSound => EnemySoundType.chaseRun;

    private bool IsBadlyHurt => shouldEnrageOnLowHealth && (float)Enemy.EnemyStats.Hp / Enemy.EnemyStats.MaxHp <= healthAmountToEnrage;

    /// <summary>The plain chase already cries out at the first encounter.</summary>
    public override void OnStartStateMachine() { }

    public override void OnEnter()
    {
        Target?.SetBattleActivity(true);
        base.OnEnter();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (Target is { AggroedEnemyCount: 0 } target)
            target.SetBattleActivity(false);
    }

    protected override void SetAnimatorMovement(bool isMoving)
    {
        base.SetAnimatorMovement(isMoving);
        Animator.IsRunning = isMoving;
    }
}
