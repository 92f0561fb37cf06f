namespace Verdane.Game.Enemies;

/// <summary>
/// One behaviour of an enemy. Its condition is asked only on the authority; entering, ticking and leaving happen on every peer.
/// </summary>
public abstract class EnemyState : NetComponent, IState
{
    public abstract bool IsTransitionConditionMeet { get; }

    protected Enemy Enemy { get; private set; } = null!;

    protected AgentController Agent => Enemy.agentController;

    protected NPCAnimator Animator => Enemy.animator;

    protected AggroController Aggro => Enemy.aggroController;

    protected AggroTarget? Target => Aggro.CurrentTarget;

    public virtual void OnStartStateMachine() { }

    public virtual void OnEnter() { }

    public virtual void Tick() { }

    public virtual void OnExit() { }

    /// <summary>States listen only to parts of their own object, which go when they do.</summary>
    public void OnDestroyStateMachine() { }

    protected override void OnCreate() => Enemy = Require<Enemy>();
}
