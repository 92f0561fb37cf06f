/*
 * Holds weak references in a locked list; ToList returns the targets still alive in a new list,
 * which does keep them alive.
 */
namespace Verdane.Engine.Scenes;

/// <summary>Remembers things in the order they were made without keeping them alive.</summary>
internal sealed class WeakRegistry<T> where T : class
{
    private readonly List<WeakReference<T>> entries = [];

    public void Add(T thing)
    {
        lock (entries)
        {
            // Dead entries are swept out only when the list is full, which may free room before it
            // has to grow.
            if (entries.Count == entries.Capacity)
                entries.RemoveAll(static entry => !entry.TryGetTarget(out _));
            entries.Add(new WeakReference<T>(thing));
        }
    }

    public List<T> ToList()
    {
        lock (entries)
            return [.. entries.Select(static entry => entry.TryGetTarget(out var thing) ? thing : null).OfType<T>()];
    }
}
