using System.Collections.Concurrent;

namespace Verdane.Engine.Timing;

/// <summary>Brings work from other threads, and the rest of every awaiting method, to the start of the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private static MainThread? running;

    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> queue = new();

    internal MainThread() => running = this;

    public static void Post(Action action) => running?.Post(static state => ((Action)state!)(), action);

    public override void Post(SendOrPostCallback callback, object? state) => queue.Enqueue((callback, state));

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Makes this the context of the calling thread and returns the context to put back afterwards.</summary>
    internal SynchronizationContext? Enter()
    {
        var outer = Current;
        SetSynchronizationContext(this);
        return outer;
    }

    internal void RunPosted()
    {
        // What is posted meanwhile waits for the next frame, so that a loop of yields cannot hold this one.
        for (var count = queue.Count; count > 0 && queue.TryDequeue(out var work); count--)
        {
            try
            {
                work.Callback(work.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }

            FrameWatch.Tell(work.State ?? work.Callback, "posted work");
        }
    }
}
