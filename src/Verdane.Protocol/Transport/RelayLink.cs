using System.Net;
using LiteNetLib;

namespace Verdane.Protocol;

/// <summary>
/// A game's connection to the relay. Its own threads keep it alive through a long frame, but messages are only handed over inside
/// <see cref="Receive"/>. What is written before the connection stands is sent once it does.
/// </summary>
public sealed class RelayLink : IDisposable
{
    private const int LargestBatch = 8 * 1024;

    private readonly LiteNetManager manager;
    private readonly MessageHandler handler;
    private readonly WireWriter outgoing = new();
    private Task<IPEndPoint?>? lookup;
    private LiteNetPeer? relay;
    private bool isDisposed;

    public RelayLink(RelayAddress address, MessageHandler handler, TimeSpan timeout)
    {
        this.handler = handler;
        var listener = new EventBasedLiteNetListener();
        listener.PeerConnectedEvent += peer => relay = peer;
        listener.PeerDisconnectedEvent += (_, info) => Closed ??= ReasonFor(info);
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

    /// <summary>Starts a reliable, ordered message. It leaves with the next <see cref="Flush"/>.</summary>
    public WireWriter Begin(ToRelay message)
    {
        if (outgoing.Length > LargestBatch)
            Flush();

        return outgoing.Begin(message);
    }

    public void SendUnreliably(ReadOnlySpan<byte> message)
    {
        relay?.Send(message, DeliveryMethod.Unreliable);
        manager.TriggerUpdate();
    }

    public void Flush()
    {
        if (relay is null || outgoing.Length == 0 || isDisposed)
            return;

        relay.Send(outgoing.Written, DeliveryMethod.ReliableOrdered);
        outgoing.Clear();
        manager.TriggerUpdate();
    }

    /// <summary>Hands every message that has arrived to the handler.</summary>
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

        manager.PollEvents();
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
        Thread.Sleep(MillisecondsForLastMessages);
        manager.Stop();
    }

    private void Deliver(ReadOnlySpan<byte> packet)
    {
        var reader = new WireReader(packet);
        try
        {
            while (!reader.IsAtEnd && Closed is null)
                handler((FromRelay)reader.Byte(), ref reader);
        }
        catch (WireException)
        {
            Closed = CloseReason.BadMessage;
        }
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
