namespace Verdane.Engine.Net;

/// <summary>Turns a value into a fixed number of words and back. The words may come from another peer, so any pattern must read.</summary>
public abstract class NetCodec<T>
{
    public abstract int Size { get; }

    public abstract void Write(Span<int> words, T value);

    public abstract T Read(ReadOnlySpan<int> words, NetRunner runner);

    public virtual T Blend(T from, T to, float progress) => to;
}
