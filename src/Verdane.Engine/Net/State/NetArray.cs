namespace Verdane.Engine.Net;

/// <summary>A synced array of a fixed length.</summary>
public sealed class NetArray<T> : NetCollection<T>
{
    internal NetArray(NetComponent component, string name, Range words, NetCodec<T> codec, int length)
        : base(component, name, words, codec) =>
        Count = length;

    public override int Count { get; }
}
