/*
 * Maps item indexes to words of an object's state, item after item from the start of the
 * property's range. The indexer goes through WordsOf, and search and enumeration go through the
 * indexer, so they reach only items below Count. Reading or writing an item throws while the
 * object is not spawned.
 */
using System.Collections;

namespace Verdane.Engine.Net;

/// <summary>What synced arrays and lists have in common.</summary>
public abstract class NetCollection<T> : NetProperty, IReadOnlyList<T>
{
    private protected NetCollection(NetComponent component, string name, Range words, NetCodec<T> codec) : base(component, name, words) =>
        Codec = codec;

    public abstract int Count { get; }

    private protected NetCodec<T> Codec { get; }

    public T this[int index]
    {
        get => Codec.Read(Readable[WordsOf(index)], Owner.Runner);
        set => Codec.Write(Writable[WordsOf(index)], value);
    }

    public int IndexOf(T item)
    {
        for (var index = 0; index < Count; index++)
        {
            if (EqualityComparer<T>.Default.Equals(this[index], item))
                return index;
        }

        return -1;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;

    /// <summary>Empties a list; sets every item of an array to zero or none.</summary>
    public void Clear() => Writable.Clear();

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private protected Range WordsOf(int index)
    {
        // As an unsigned number -1 becomes 4294967295, so one comparison rejects both ends.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
        // With a codec of 3 words, index 2 gives 6..9.
        return (index * Codec.Size)..((index + 1) * Codec.Size);
    }

    /// <summary>Walks the live collection by index, without allocating.</summary>
    public struct Enumerator(NetCollection<T> items) : IEnumerator<T>
    {
        private int index = -1;

        public readonly T Current => items[index];

        readonly object? IEnumerator.Current => Current;

        /// <summary>
        /// Count is read again at each step, so removing the current item of a list inside a loop
        /// skips the one after it.
        /// </summary>
        public bool MoveNext() => ++index < items.Count;

        public void Reset() => index = -1;

        public readonly void Dispose() { }
    }
}
