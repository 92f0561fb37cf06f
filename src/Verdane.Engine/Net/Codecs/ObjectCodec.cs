namespace Verdane.Engine.Net;

/// <summary>A reference to a networked object. It reads as null once that has despawned.</summary>
public sealed class ObjectCodec : NetCodec<NetObject?>
{
    public static ObjectCodec Instance { get; } = new();

    public override int Size => 1;

    public override void Write(Span<int> words, NetObject? value) => words[0] = (int)(value?.Id.Value ?? 0);

    public override NetObject? Read(ReadOnlySpan<int> words, NetRunner runner) => runner.Find(new NetId((uint)words[0]));
}
