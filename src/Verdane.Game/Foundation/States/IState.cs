namespace Verdane.Game.Foundation;

/// <summary>A state of a <see cref="StateMachine"/>. Only its condition is the authority's alone; the rest runs on every peer.</summary>
public interface IState
{
    /// <summary>True when this state wants to be the current one.</summary>
    bool IsTransitionConditionMeet { get; }

    void Tick();

    void OnEnter();

    void OnExit();

    void OnStartStateMachine();

    void OnDestroyStateMachine();
}
