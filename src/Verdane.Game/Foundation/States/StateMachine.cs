namespace Verdane.Game.Foundation;

/// <summary>The authority moves to the first state whose condition holds; every peer follows it and runs the current state.</summary>
public sealed partial class StateMachine : NetComponent
{
    private const int CheckTransitionFrequency = 6;
    private const sbyte NoState = -1;

    [Wired] internal IState initialState;

    /// <summary>At most 128, by falling priority.</summary>
    internal List<IState> anyTransitions = [];

    private FrequencyChecker checkTransitionFrequency = null!;
    private bool wasStarted;

    public IState? CurrentState { get; private set; }

    [Synced(OnChange = nameof(OnPositionChanged), ProxiesOnly = true)]
    public partial sbyte CurrentStateIndex { get; set; } = NoState;

    public int GetNextTransitionIndex() => anyTransitions.FindIndex(static state => state.IsTransitionConditionMeet);

    public void SetState(int stateIndex)
    {
        if (stateIndex < 0 || stateIndex >= anyTransitions.Count || anyTransitions[stateIndex] == CurrentState)
            return;
        CurrentState?.OnExit();
        CurrentStateIndex = (sbyte)stateIndex;
        CurrentState = anyTransitions[stateIndex];
        CurrentState.OnEnter();
    }

    protected override void OnCreate() => checkTransitionFrequency = new FrequencyChecker(CheckTransitionFrequency);

    protected override void OnSpawned()
    {
        // A spawn can come before the first frame, and no state may be entered before it has been started.
        if (!wasStarted)
            anyTransitions.ForEach(static state => state.OnStartStateMachine());
        wasStarted = true;

        // A late joiner takes up the state that the object is in by now.
        SetState(HasAuthority || CurrentStateIndex == NoState ? anyTransitions.IndexOf(initialState) : CurrentStateIndex);
    }

    protected override void OnFrame()
    {
        if (!IsSpawned)
            return;
        if (HasAuthority && checkTransitionFrequency.CanProcess)
            SetState(GetNextTransitionIndex());
        CurrentState?.Tick();
    }

    /// <summary>A pooled object's next life starts from no state.</summary>
    protected override void OnDespawned()
    {
        CurrentState?.OnExit();
        CurrentState = null;
    }

    protected override void OnDestroy()
    {
        if (wasStarted)
            anyTransitions.ForEach(static state => state.OnDestroyStateMachine());
    }

    /// <summary>The position is that of the state in the list.</summary>
    private void OnPositionChanged() => SetState(CurrentStateIndex);
}
