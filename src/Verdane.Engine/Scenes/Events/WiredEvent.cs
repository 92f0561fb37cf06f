namespace Verdane.Engine.Scenes;

/// <inheritdoc/>
public sealed class WiredEvent : WiredEventBase<Action>
{
    public void Raise()
    {
        foreach (var listener in Listeners)
            listener.Call();
    }
}

/// <inheritdoc/>
public sealed class WiredEvent<T> : WiredEventBase<Action<T>>
{
    /// <summary>Wires a listener that does not need the argument.</summary>
    public void Wire(Action listener) => Wire(_ => listener());

    public void Raise(T argument)
    {
        foreach (var listener in Listeners)
            listener.Call(argument);
    }
}
