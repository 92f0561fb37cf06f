namespace Verdane.Game.Quests;

/// <summary>One of the two states of a wandering NPC. The action state must be listed before the walk.</summary>
public abstract class NPCState : Component, IState
{
    [Wired] internal NPCAnimatorController animatorController;
    [Wired] internal NPCAgent agent;
    [Wired] internal NPCActionController actionController;

    public abstract bool IsTransitionConditionMeet { get; }

    public abstract void OnEnter();

    public abstract void OnExit();

    public virtual void Tick()
    {
    }

    public virtual void OnStartStateMachine()
    {
    }

    public void OnDestroyStateMachine()
    {
    }
}
