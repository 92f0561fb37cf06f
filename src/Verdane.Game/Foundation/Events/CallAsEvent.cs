namespace Verdane.Game.Foundation;

/// <summary>Lets content act when an object is switched off or destroyed.</summary>
public sealed class CallAsEvent : Component
{
    public readonly WiredEvent OnDisableEvent = new();
    public readonly WiredEvent OnDestroyEvent = new();

    protected override void OnDisable() => OnDisableEvent.Raise();

    protected override void OnDestroy() => OnDestroyEvent.Raise();
}
