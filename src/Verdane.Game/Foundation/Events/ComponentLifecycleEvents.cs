/*
 * Passes a component's lifecycle callbacks on as events, so that other code can react without
 * deriving from it. Nothing is replayed: a handler added after a callback has run misses that
 * call.
 */
namespace Verdane.Game.Foundation;

/// <summary>Lets code follow the whole life of another object.</summary>
public sealed class ComponentLifecycleEvents : Component
{
    public event Action? OnAwakeEvent;

    public event Action? OnEnableEvent;

    public event Action? OnStartEvent;

    public event Action<ComponentLifecycleEvents>? OnDisableEvent;

    public event Action? OnDestroyEvent;

    /// <summary>
    /// Switches the object and this component's own flag together, so that neither is left out of
    /// step with the other.
    /// </summary>
    public void SetActive(bool isActive)
    {
        Object.SetActive(isActive);
        Enabled = isActive;
    }

    protected override void OnCreate() => OnAwakeEvent?.Invoke();

    protected override void OnEnable() => OnEnableEvent?.Invoke();

    protected override void OnStart() => OnStartEvent?.Invoke();

    protected override void OnDisable() => OnDisableEvent?.Invoke(this);

    protected override void OnDestroy() => OnDestroyEvent?.Invoke();
}
