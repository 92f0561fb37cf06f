using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A remote call being taken apart. Only generated code uses it.</summary>
public ref struct IncomingCall
{
    private readonly NetObject target;
    private WireReader payload;

    private IncomingCall(NetObject target, PlayerId sender, WireReader payload)
    {
        this.target = target;
        this.payload = payload;
        Sender = sender;
        Id = this.payload.Unsigned();
    }

    public uint Id { get; }

    public PlayerId Sender { get; }

    /// <summary>The sender has checked this too, but its word does not count.</summary>
    public readonly bool IsAllowed(CallFrom from, bool isEffect = false) =>
        (from == CallFrom.Anyone || Sender == target.Authority) && (!isEffect || target.Room!.Shares.Of(Sender).TryShow());

    public T Read<T>(NetCodec<T> codec)
    {
        Span<int> words = stackalloc int[codec.Size];
        for (var index = 0; index < words.Length; index++)
            words[index] = payload.Signed();

        return codec.Read(words, target.Runner);
    }

    public T[] ReadArray<T>(NetCodec<T> codec)
    {
        var values = new T[payload.Count(Limits.CallBytes)];
        for (var index = 0; index < values.Length; index++)
            values[index] = Read(codec);

        return values;
    }

    public string ReadText() => payload.Text(Limits.CallBytes);

    internal static void Run(NetObject target, PlayerId sender, ReadOnlySpan<byte> bytes)
    {
        target.Begin();
        target.HearNews();
        try
        {
            var reader = new WireReader(bytes);
            if (target.PartAt(reader.Count(int.MaxValue)) is not { IsSpawned: true, IsDestroyed: false } component)
                return;

            var call = new IncomingCall(target, sender, reader);
            using var scope = new CallScope(component, sender);
            component.RunCall(ref call);
        }
        catch (WireException fault)
        {
            // The relay cannot look inside a call, so this is the sender's fault and no reason to end the connection.
            Log.Warning($"{sender} made a call on {target.Object} in which {fault.Message}.", target);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, target);
        }
    }
}
