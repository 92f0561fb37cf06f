namespace Verdane.Engine.Net;

/// <summary>Calls into the game so that a fault there is logged, and cannot leave a message half read or an object half spawned.</summary>
public static class Callbacks
{
    public static void Run<T>(Action<T>? callback, T argument, object context)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(callback))
        {
            try
            {
                listener(argument);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, context);
            }
        }
    }

    public static void Run(Action? callback, object context)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(callback))
            Run(static action => action(), listener, context);
    }
}
