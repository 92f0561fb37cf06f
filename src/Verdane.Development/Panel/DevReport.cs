namespace Verdane.Development;

/// <summary>Where every command says what it did. The panel shows it, and the log keeps it.</summary>
public static class DevReport
{
    public static event Action<string>? Said;

    public static void Say(string what)
    {
        Log.Info(what);
        Said?.Invoke(what);
    }
}
