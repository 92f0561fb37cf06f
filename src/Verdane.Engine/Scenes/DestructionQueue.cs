namespace Verdane.Engine.Scenes;

/// <summary>Objects and components waiting for the end of the frame in which their delay runs out.</summary>
internal sealed class DestructionQueue
{
    private readonly PriorityQueue<IDestructible, (double Due, long Serial)> waiting = new();
    private long serial;

    public void Add(IDestructible thing, float delay) => waiting.Enqueue(thing, (Time.PreciseNow + delay, serial++));

    public void DestroyDue()
    {
        while (waiting.TryPeek(out var thing, out var when) && when.Due <= Time.PreciseNow)
        {
            waiting.Dequeue();
            (thing as SceneObject)?.DestroyNow();
            (thing as Component)?.DestroyComponentNow();
        }
    }
}
