/*
 * Gives wired events of zero to three arguments their Raise methods, while WiredEventBase stores
 * the listeners. Raise walks the array it finds at the start, so a listener added or removed
 * meanwhile counts from the next raise. An exception from a listener ends the raise.
 */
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
public class WiredEvent<T> : WiredEventBase<Action<T>>
{
    /// <summary>Wires a listener that does not need the argument.</summary>
    public void Wire(Action listener) => Wire(_ => listener());

    public void Raise(T argument)
    {
        foreach (var listener in Listeners)
            listener.Call(argument);
    }
}

/// <inheritdoc/>
public class WiredEvent<T1, T2> : WiredEventBase<Action<T1, T2>>
{
    /// <summary>
    /// The lambda's two parameters make this call bind to the inherited Wire, not to itself.
    /// </summary>
    public void Wire(Action listener) => Wire((_, _) => listener());

    public void Raise(T1 first, T2 second)
    {
        foreach (var listener in Listeners)
            listener.Call(first, second);
    }
}

/// <inheritdoc/>
public class WiredEvent<T1, T2, T3> : WiredEventBase<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third)
    {
        foreach (var listener in Listeners)
            listener.Call(first, second, third);
    }
}
