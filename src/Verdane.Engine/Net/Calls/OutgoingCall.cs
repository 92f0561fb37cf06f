/*
 * Builds one remote call in a shared buffer and passes it to the relay link. The constructor
 * empties the buffer and writes the header, the write methods append arguments, and Send checks
 * the whole, picks a route and returns whether the body should run here, under the scope from
 * RunHere. Arguments carry no type marks, so they must be written in the order in which
 * IncomingCall reads them.
 */
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>A remote call being put together. Only generated code uses it.</summary>
public readonly ref struct OutgoingCall
{
    /// <summary>One buffer is enough: a call is sent before its local body can make another.</summary>
    private static readonly WireWriter Payload = new();

    private readonly NetComponent component;
    private readonly string name;

    internal OutgoingCall(NetComponent component, uint id, string name)
    {
        this.component = component;
        this.name = name;
        // The part index goes first because IncomingCall.Run needs it to find the component before
        // the id is read.
        Payload.Clear().Count(component.PartIndex).Unsigned(id);
    }

    public void Write<T>(NetCodec<T> codec, T value)
    {
        Span<int> words = stackalloc int[codec.Size];
        codec.Write(words, value);
        foreach (var word in words)
            Payload.Signed(word);
    }

    public void WriteArray<T>(NetCodec<T> codec, T[] values)
    {
        // The length leads, so that ReadArray can size its array before reading elements.
        Payload.Count(values.Length);
        foreach (var value in values)
            Write(codec, value);
    }

    public void WriteText(string? text) => Payload.Text(text ?? "");

    /// <summary>Sends the call to its targets on other peers, and says whether it is to run on this one.</summary>
    public bool Send(CallFrom from, CallTo to, PlayerId target = default, bool isEffect = false)
    {
        if (!CanSend(from))
            return false;

        var room = component.NetObject.Room!;
        // All shares the route of Others, as the sender runs its own copy at once. AllInOrder
        // returns false while there is a link, since the body then runs when the relay sends the
        // call back.
        var (route, runsHere) = to switch
        {
            CallTo.Authority => (CallRoute.Authority, component.HasAuthority),
            CallTo.Proxies => (CallRoute.Proxies, component.IsProxy),
            CallTo.OnePlayer => (CallRoute.OnePlayer, target == room.LocalPlayer),
            CallTo.AllInOrder => (CallRoute.Everyone, room.Link is null),
            _ => (CallRoute.Others, to == CallTo.All),
        };

        var hasOneTarget = to is CallTo.Authority or CallTo.OnePlayer;
        // Nothing is sent if this peer is the only target. An effect dropped under MustSave still
        // runs here if runsHere is true.
        if (room.Link is { } link && !(hasOneTarget && runsHere) && !(isEffect && room.MustSave))
        {
            room.Objects.SendChangesBefore(component.NetObject, link);
            link.Begin(ToRelay.Call).Unsigned(component.NetObject.Id.Value).Byte((byte)route).Count(target.Number).Block(Payload.Written);
            room.CountCall();
        }

        return runsHere;
    }

    public CallScope RunHere() => new(component, component.Runner.LocalPlayer);

    private bool CanSend(CallFrom from)
    {
        // The size is known only once the arguments are written. A refused call is neither sent
        // nor run here.
        if (!component.IsSpawned)
            Log.Warning($"{name} was not made: {component} is not spawned.", component);
        else if (from == CallFrom.Authority && !component.HasAuthority)
            Log.Error($"{name} was not made: only the authority over {component} may.", component);
        else if (Payload.Length > Limits.CallBytes)
            Log.Error($"{name} was not made: it takes {Payload.Length} bytes, and {Limits.CallBytes} is the most.", component);
        else
            return true;

        return false;
    }
}
