namespace Verdane.Game.Foundation;

/// <summary>Lets code follow another object's being switched on and off.</summary>
public sealed class ActivationEvents : Component
{
    public event Action? onEnable;

    public event Action? onDisable;

    protected override void OnEnable() => onEnable?.Invoke();

    protected override void OnDisable() => onDisable?.Invoke();
}
