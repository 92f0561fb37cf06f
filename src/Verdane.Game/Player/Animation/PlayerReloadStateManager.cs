namespace Verdane.Game.Player;

/// <summary>Sits on the animator's reload state and reports how far the reload has got.</summary>
public sealed class PlayerReloadStateManager : StateWatcher
{
    public event Action? OnAnimationStart;

    public event Action<float>? OnAnimationPercentChanged;

    public event Action? OnAnimationEnd;

    public override void OnEnter(MotionPlayer player, in StateStatus status) => OnAnimationStart?.Invoke();

    public override void OnUpdate(MotionPlayer player, in StateStatus status) => OnAnimationPercentChanged?.Invoke(status.Progress);

    public override void OnExit(MotionPlayer player, in StateStatus status) => OnAnimationEnd?.Invoke();
}
