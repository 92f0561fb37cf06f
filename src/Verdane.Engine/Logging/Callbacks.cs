namespace Verdane.Engine.Logging;

/// <summary>Calls into the game so that a fault there is logged, and leaves nothing of the caller's half done.</summary>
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
