namespace Verdane.Engine.Scenes;

/// <summary>An event that keeps content's listeners apart from those added at run time. They run in the order added.</summary>
public abstract class WiredEventBase<TListener> : IWiredEvent where TListener : Delegate
{
    /// <summary>Replaced and never changed, so that listeners may come and go while the event is raised.</summary>
    private protected (TListener Call, bool IsWired)[] Listeners { get; private set; } = [];

    public int WiredCount => Listeners.Count(static listener => listener.IsWired);

    public int ListenerCount => Listeners.Length;

    /// <summary>For content: a listener that stays.</summary>
    public void Wire(TListener listener) => Listeners = [.. Listeners, (listener, true)];

    public void Add(TListener listener) => Listeners = [.. Listeners, (listener, false)];

    /// <summary>Removes a run-time listener, however often it was added.</summary>
    public void Remove(TListener listener) => Listeners = Array.FindAll(Listeners, entry => entry.IsWired || !entry.Call.Equals(listener));

    /// <summary>Removes the run-time listeners; the wired ones stay.</summary>
    public void Clear() => Listeners = Array.FindAll(Listeners, static entry => entry.IsWired);
}
