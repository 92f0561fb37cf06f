/*
 * Stores values in a fixed array that is overwritten from the oldest once full. Write advances
 * writeIndex and raises Count up to the capacity; the indexer turns an age into an array position,
 * and enumeration goes through it from oldest to newest.
 */
using System.Collections;

namespace Verdane.Game.Foundation;

/// <summary>Keeps the newest values up to a capacity. Index 0 is the oldest.</summary>
public sealed class CircularArray<T> : IReadOnlyList<T>
{
    private readonly T[] data;
    private int writeIndex;

    public CircularArray(int capacity, params T[] items)
    {
        if (capacity < 1)
            throw new ArgumentException("Circular buffer cannot have negative or zero capacity.", nameof(capacity));
        ArgumentNullException.ThrowIfNull(items);
        if (items.Length > capacity)
            throw new ArgumentException("Too many items to fit circular buffer", nameof(items));

        data = new T[capacity];
        foreach (var item in items)
            Write(item);
    }

    public int Count { get; private set; }

    /// <summary>
    /// Until the array is full writeIndex equals Count, so the remainder is index itself. Once
    /// full, writeIndex marks the oldest: capacity 3 after writing 1, 2, 3, 4 holds 4, 2, 3 with
    /// writeIndex 1, so index 0 gives 2.
    /// </summary>
    public T this[int index] => data[(writeIndex + index) % Count];

    public void Write(T value)
    {
        data[writeIndex] = value;
        writeIndex = (writeIndex + 1) % data.Length;
        Count = Math.Min(Count + 1, data.Length);
    }

    public void Clear() => writeIndex = Count = 0;

    public IEnumerator<T> GetEnumerator()
    {
        for (var index = 0; index < Count; index++)
            yield return this[index];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
