namespace Verdane.Engine.Net;

/// <summary>A synced list of a bounded size. Its last word is its count.</summary>
public sealed class NetList<T> : NetCollection<T>
{
    internal NetList(NetComponent component, string name, Range words, NetCodec<T> codec, int capacity)
        : base(component, name, words, codec) =>
        Capacity = capacity;

    public int Capacity { get; }

    /// <summary>Clamped, because another peer wrote it.</summary>
    public override int Count => Math.Clamp(Readable[^1], 0, Capacity);

    /// <summary>Appends the item; false if the list is full.</summary>
    public bool Add(T item)
    {
        var index = Count;
        if (index == Capacity)
            return false;

        Writable[^1] = index + 1;
        this[index] = item;
        return true;
    }

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);

        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        var (removed, last) = (WordsOf(index), WordsOf(Count - 1));
        var words = Writable;
        words[removed.End..last.End].CopyTo(words[removed.Start..]);
        words[last].Clear();
        words[^1] = Count - 1;
    }
}
