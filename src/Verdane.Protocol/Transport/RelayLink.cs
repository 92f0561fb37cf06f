using System.Buffers.Binary;
using System.Diagnostics;
using System.Net;
using LiteNetLib;

namespace Verdane.Protocol;

/// <summary>
/// A game's connection to the relay. Its own threads keep it alive through a long frame, but messages are only handed over inside
/// <see cref="Receive"/>. What is written before the connection stands is sent once it does.
/// </summary>
public sealed class RelayLink : IDisposable
{
    /// <summary>Many times what the messages of a frame take in play.</summary>
    private static readonly TimeSpan MostAtOnce = TimeSpan.FromMilliseconds(50);

    private readonly LiteNetManager manager;
    private readonly MessageHandler handler;
    private readonly Outbox outbox;

    /// <summary>What has arrived and is still to be handed over.</summary>
    private readonly List<byte[]> late = [];
    private Task<IPEndPoint?>? lookup;
    private LiteNetPeer? relay;
    private CloseReason? ending;
    private long receivingSince;
    private bool isDisposed;

    public RelayLink(RelayAddress address, MessageHandler handler, TimeSpan timeout)
    {
        this.handler = handler;
        outbox = new Outbox(batch => relay!.Send(batch, DeliveryMethod.ReliableOrdered));
        var listener = new EventBasedLiteNetListener();
        listener.PeerConnectedEvent += peer => relay = peer;
        listener.PeerDisconnectedEvent += (_, info) => ending ??= ReasonFor(info);
        listener.NetworkReceiveEvent += (_, packet, _) => Deliver(packet.GetRemainingBytesSpan());
        listener.ConnectionRequestEvent += request => request.RejectForce();
        manager = new LiteNetManager(listener)
        {
            AutoRecycle = true,
            EnableStatistics = true,
            DisconnectTimeout = (int)timeout.TotalMilliseconds,
            ReconnectDelay = 250,
            MaxConnectAttempts = 20,
        };
        lookup = RelayPing.ResolveAsync(address);
    }

    /// <summary>Why the connection ended, or null while it is open or opening.</summary>
    public CloseReason? Closed { get; private set; }

    public TimeSpan RoundTrip => TimeSpan.FromMilliseconds(relay?.RoundTripTime ?? 0);

    /// <summary>How long nothing at all has come from the relay. It stays as it was when the connection ended.</summary>
    public TimeSpan Silence => TimeSpan.FromMilliseconds(relay?.TimeSinceLastPacket ?? 0);

    public long BytesReceived => manager.Statistics.BytesReceived;

    public long BytesSent => manager.Statistics.BytesSent;

    /// <summary>How many more bytes may be written that the relay takes at once. What goes beyond that waits, in order.</summary>
    public long Credit => outbox.Left;

    /// <summary>Starts a reliable, ordered message. It leaves with the next <see cref="Flush"/>, or goes nowhere after the end.</summary>
    public WireWriter Begin(ToRelay message) => isDisposed ? new WireWriter() : outbox.Begin(message);

    /// <summary>Tells when all that has been begun so far leaves.</summary>
    public Departure AwaitDeparture() => outbox.Await();

    public void SendUnreliably(ReadOnlySpan<byte> message)
    {
        relay?.Send(message, DeliveryMethod.Unreliable);
        manager.TriggerUpdate();
    }

    public void Flush()
    {
        if (relay is null || outbox.IsEmpty || isDisposed)
            return;

        outbox.Flush();
        manager.TriggerUpdate();
    }

    /// <summary>Hands the messages that have arrived to the handler. After a flood or a stall, that takes several calls.</summary>
    public void Receive()
    {
        if (Closed is not null)
            return;

        if (lookup is { IsCompleted: true })
        {
            if (lookup.Result is not { } target || !manager.Start() || manager.Connect(target, Greeting.Bytes) is null)
                Closed = CloseReason.Unreachable;

            lookup = null;
        }

        receivingSince = Stopwatch.GetTimestamp();
        while (late.Count > 0)
        {
            var left = HandOver(late[0]);
            late[0] = late[0][^left..];
            if (left > 0)
                break;

            late.RemoveAt(0);
        }

        manager.PollEvents();
        if (late.Count == 0)
            Closed ??= ending;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;

        Flush();
        isDisposed = true;
        Closed ??= CloseReason.Left;

        // Stopping joins the socket's threads, which would stall a frame. A foreground thread still says goodbye when the game quits.
        new Thread(Hangup) { Name = "Relay hang-up", IsBackground = false }.Start();
    }

    private void Hangup()
    {
        const int MillisecondsForLastMessages = 40;
        const int MostWaits = 250;
        for (var waits = 0; waits < MostWaits && relay is not null && ending is null && !outbox.IsEmpty; waits++)
        {
            Thread.Sleep(MillisecondsForLastMessages);
            manager.PollEvents();
            outbox.Flush();
        }

        Thread.Sleep(MillisecondsForLastMessages);
        manager.Stop();
    }

    private void Deliver(ReadOnlySpan<byte> packet)
    {
        if (packet is [(byte)FromRelay.Credit, .. var amount])
        {
            // It overtakes what this game has yet to read, however much that is.
            outbox.Allow(BinaryPrimitives.TryReadInt32LittleEndian(amount, out var bytes) ? bytes : 0);
            return;
        }

        if (Closed is not null)
            return;

        var left = late.Count > 0 ? packet.Length : HandOver(packet);
        if (left > 0)
            late.Add(packet[^left..].ToArray());
    }

    /// <summary>Gives how many bytes there was no time for.</summary>
    private int HandOver(ReadOnlySpan<byte> packet)
    {
        var reader = new WireReader(packet);
        try
        {
            while (!reader.IsAtEnd && Closed is null && Stopwatch.GetElapsedTime(receivingSince) < MostAtOnce)
                handler((FromRelay)reader.Byte(), ref reader);
        }
        catch (WireException)
        {
            Closed = CloseReason.BadMessage;
        }

        return Closed is null ? reader.BytesLeft : 0;
    }

    private CloseReason ReasonFor(DisconnectInfo info)
    {
        if (info.AdditionalData is { IsNull: false, AvailableBytes: 1 } farewell && Enum.IsDefined((CloseReason)farewell.PeekByte()))
            return (CloseReason)farewell.PeekByte();

        return info.Reason switch
        {
            DisconnectReason.Timeout => CloseReason.TimedOut,
            DisconnectReason.RemoteConnectionClose => CloseReason.RelayStopped,

            // A relay that has given this game up no longer knows it when it is back from a long silence.
            _ => relay is null ? CloseReason.Unreachable : CloseReason.TimedOut,
        };
    }
}
