namespace Verdane.Engine.Net;

/// <summary>A reference to a networked component: its object and its place on it. It reads as null once that has despawned.</summary>
public sealed class ComponentCodec<T> : NetCodec<T?> where T : NetComponent
{
    public static ComponentCodec<T> Instance { get; } = new();

    public override int Size => 2;

    public override void Write(Span<int> words, T? value) =>
        (words[0], words[1]) = value is { IsSpawned: true } ? ((int)value.NetObject.Id.Value, value.PartIndex) : (0, 0);

    public override T? Read(ReadOnlySpan<int> words, NetRunner runner) => runner.Find(new NetId((uint)words[0]))?.PartAt(words[1]) as T;
}
