namespace Verdane.Engine.Scenes;

/// <summary>Objects and components waiting for the end of the frame in which their delay runs out.</summary>
internal sealed class DestructionQueue
{
    private readonly PriorityQueue<Action, (double Due, long Serial)> waiting = new();
    private long serial;

    public void Add(Action destroy, float delay) => waiting.Enqueue(destroy, (Time.PreciseNow + delay, serial++));

    public void DestroyDue()
    {
        while (waiting.TryPeek(out var destroy, out var when) && when.Due <= Time.PreciseNow)
        {
            waiting.Dequeue();
            destroy();
        }
    }
}
