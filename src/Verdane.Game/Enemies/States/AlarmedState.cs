/*
 * Makes an enemy stop, turn to its new target and cry out once before other states take over.
 * Aggro events registered in OnStartStateMachine raise or clear isAlarmed, the transition
 * condition reads it, and Tick clears it when the surprise is over. OnEnter restarts the timer and
 * the cry for each alarm.
 */
namespace Verdane.Game.Enemies;

/// <summary>The start of surprise with which an enemy notices someone. One that is shot first skips it.</summary>
public sealed class AlarmedState : EnemyState
{
    public readonly WiredEvent OnAlarm = new();

    internal float maxAnimationWait = 1.25f;
    internal float maxTimeInState = 3;
    internal AudioEffectReciever? audioReciever;
    internal float minTimeToAlertAfterLoseAggro = 10;

    private bool isAlarmed;
    private bool hasCriedOut;
    private float alarmDelay;
    private float timeInStateCounter;
    private float nextPossibleAlertTime;

    public override bool IsTransitionConditionMeet => isAlarmed && Aggro.HasTarget;

    public override void OnStartStateMachine()
    {
        // An alarm already raised stays raised. With the default 10 seconds, an enemy that lost
        // its target at 50 ignores an encounter at 55 but starts at one from 60 on.
        Aggro.OnFirstEnemyEncounter += () => isAlarmed |= !Aggro.IsEnemyHit && Time.Now >= nextPossibleAlertTime;
        Aggro.OnLoseAggro += CalmDown;
    }

    public override void OnEnter()
    {
        timeInStateCounter = 0;
        hasCriedOut = false;
        Agent.EnableObstacle(false);
        Agent.ResetPath();
        Agent.SetAgentSpeed(0);
    }

    public override void Tick()
    {
        var watcher = Animator.EnemyAlertedStateManager;
        if (Target is { } target)
        {
            if (watcher is { IsInAlertedAnimation: true })
                Enemy.RotateToTarget(target.TargetTransform.Position);

            Agent.UpdatePlayerTargetTransform(target);
            Agent.ChangePathToTarget();
            Agent.UpdateDestination();
        }

        timeInStateCounter += Time.Delta;
        // The delay was drawn once in OnCreate, so one enemy always hesitates equally long, while
        // several that notice together need not cry in unison.
        if (!hasCriedOut && timeInStateCounter >= alarmDelay)
        {
            hasCriedOut = true;
            Animator.Alarm();
            OnAlarm.Raise();
        }

        // Without a watcher the first test is false, so the time limit or a hit has to end the
        // state.
        if (watcher is { IsAnimationEnding: true } || timeInStateCounter >= maxTimeInState || Aggro.IsEnemyHit)
            isAlarmed = false;
    }

    public override void OnExit() => audioReciever?.ResetReciever();

    protected override void OnCreate()
    {
        base.OnCreate();
        alarmDelay = Rng.Range(0, maxAnimationWait);
    }

    protected override void OnEnable()
    {
        isAlarmed = false;
        nextPossibleAlertTime = 0;
    }

    private void CalmDown()
    {
        isAlarmed = false;
        nextPossibleAlertTime = Time.Now + minTimeToAlertAfterLoseAggro;
    }
}
