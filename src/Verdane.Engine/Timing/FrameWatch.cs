namespace Verdane.Engine.Timing;

/// <summary>Tells whoever looks into long frames what the main thread has just done, piece by piece. Nobody listens in ordinary play.</summary>
internal static class FrameWatch
{
    /// <summary>Gets who did it, and what.</summary>
    public static event Action<object, string>? Done;

    public static bool IsOn => Done is not null;

    public static void Tell(object worker, string work) => Done?.Invoke(worker, work);
}
