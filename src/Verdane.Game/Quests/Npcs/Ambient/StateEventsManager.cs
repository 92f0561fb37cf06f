namespace Verdane.Game.Quests;

/// <summary>Reports the comings and goings of the animation states that it watches, by their name's hash.</summary>
public sealed class StateEventsManager : StateWatcher
{
    public event Action<int>? OnEnterState;

    public event Action<int>? OnExitState;

    public override void OnEnter(MotionPlayer player, in StateStatus status) => OnEnterState?.Invoke(status.State.NameHash);

    public override void OnExit(MotionPlayer player, in StateStatus status) => OnExitState?.Invoke(status.State.NameHash);
}
