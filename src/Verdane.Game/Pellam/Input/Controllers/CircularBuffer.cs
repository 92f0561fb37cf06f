/*
 * Keeps a fixed number of items in one array and overwrites the oldest once it is full. The start
 * moves backwards with each Enqueue, so the newest item is found at index 0 without shifting the
 * others. Reads go through the indexer, which wraps round the end.
 */
using System.Collections;

namespace Verdane.Game.Pellam;

/// <summary>A ring of the newest items. Index 0 is the newest.</summary>
public sealed class CircularBuffer<T> : IEnumerable<T>
{
    private readonly T[] buffer;
    /// <summary>
    /// Where the newest item lies in the array.
    /// </summary>
    private int start;

    public CircularBuffer(int capacity)
        : this(capacity, [])
    {
    }

    public CircularBuffer(int capacity, T[] items)
    {
        if (capacity < 1)
            throw new ArgumentException("Circular buffer cannot have negative or zero capacity.", nameof(capacity));
        ArgumentNullException.ThrowIfNull(items);
        if (items.Length > capacity)
            throw new ArgumentException("Too many items to fit circular buffer", nameof(items));

        buffer = new T[capacity];
        // The first of the given items counts as the newest.
        items.CopyTo(buffer, 0);
        Size = items.Length;
    }

    public int Capacity => buffer.Length;

    public int Size { get; private set; }

    public bool IsFull => Size == Capacity;

    public bool IsEmpty => Size == 0;

    public T this[int index]
    {
        get
        {
            if (IsEmpty)
                throw new IndexOutOfRangeException($"Cannot access index {index}. Buffer is empty");
            if (index < 0 || index >= Size)
                throw new IndexOutOfRangeException($"Cannot access index {index}. Buffer size is {Size}");
            return buffer[(start + index) % Capacity];
        }
    }

    /// <summary>Adds the newest item, in place of the oldest when full.</summary>
    public void Enqueue(T item)
    {
        // Adding Capacity first keeps the result from going negative: with a capacity of 4, a
        // start of 0 becomes 3, then 2.
        start = (start + Capacity - 1) % Capacity;
        buffer[start] = item;
        Size = Math.Min(Size + 1, Capacity);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var index = 0; index < Size; index++)
            yield return this[index];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
