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
    /// <summary>The relay speaks more often, even where nothing happens.</summary>
    internal static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(1.5);

    /// <summary>A relay that starts anew meanwhile does not know the first again.</summary>
    private const int MostCountersigns = 3;

    /// <summary>Many times what the messages of a frame take in play.</summary>
    private static readonly TimeSpan MostAtOnce = TimeSpan.FromMilliseconds(50);

    /// <summary>What both ends may take to acknowledge something, besides its way there and back.</summary>
    private static readonly TimeSpan LongestDelay = TimeSpan.FromMilliseconds(100);

    private readonly LiteNetManager manager;
    private readonly MessageHandler handler;
    private readonly Outbox outbox;
    private readonly Stopwatch clock = Stopwatch.StartNew();

    /// <summary>What has arrived and is still to be handed over.</summary>
    private readonly List<byte[]> late = [];
    private Task<IPEndPoint?>? lookup;
    private LiteNetPeer? relay;
    private CloseReason? ending;

    /// <summary>Whether the relay has said that it no longer hears this game. Then it has nothing that it has not acknowledged.</summary>
    private bool isUnheard;
    private TimeSpan heardAt;
    private long receivingSince;
    private int countersigns;
    private bool isDisposed;

    public RelayLink(RelayAddress address, MessageHandler handler, TimeSpan timeout)
    {
        this.handler = handler;
        outbox = new Outbox(Send);
        var countersign = new Countersign();
        var listener = new EventBasedLiteNetListener();
        listener.PeerConnectedEvent += peer => relay = peer;
        listener.PeerDisconnectedEvent += (peer, info) =>
        {
            if (++countersigns > MostCountersigns || !countersign.TryReturn(peer, info))
                ending ??= ReasonFor(info);
            isUnheard = ending == CloseReason.TimedOut && info.Reason == DisconnectReason.RemoteConnectionClose;
        };
        listener.NetworkReceiveEvent += (_, packet, _) => Deliver(packet.GetRemainingBytesSpan());
        listener.DeliveryEvent += (_, parcel) => outbox.Acknowledge((Parcel)parcel);
        listener.ConnectionRequestEvent += request => request.RejectForce();
        manager = new LiteNetManager(listener, countersign)
        {
            AutoRecycle = true,
            EnableStatistics = true,
            DisconnectTimeout = (int)timeout.TotalMilliseconds,
            ReconnectDelay = 250,
            MaxConnectAttempts = 20,
        };
        lookup = RelayPing.ResolveAsync(address);
    }

    /// <summary>
    /// Why the connection ended, or null while it is open or opening. <see cref="CloseReason.Left"/> means that all that was written still gets
    /// there.
    /// </summary>
    public CloseReason? Closed { get; private set; }

    public TimeSpan RoundTrip => TimeSpan.FromMilliseconds(relay?.RoundTripTime ?? 0);

    /// <summary>Whether the line says nothing, as it does before it is lost, or for a moment.</summary>
    public bool IsSilent => Silence > LongestPause;

    public long BytesReceived => manager.Statistics.BytesReceived;

    public long BytesSent => manager.Statistics.BytesSent;

    /// <summary>How many more bytes may be written that the relay takes at once. What goes beyond that waits, in order.</summary>
    public long Credit => outbox.Left;

    /// <summary>What the latest message goes with.</summary>
    public Parcel LatestParcel => outbox.Latest;

    /// <summary>How long nothing at all has come from the relay.</summary>
    private TimeSpan Silence => TimeSpan.FromMilliseconds(relay?.TimeSinceLastPacket ?? 0);

    private bool IsStillDelivering =>
        Closed == CloseReason.Left && relay is not null && ending is null && outbox is not { IsEmpty: true, OldestUnderWay: null };

    /// <summary>Starts a reliable, ordered message. It leaves with the next <see cref="Flush"/>, or goes nowhere after the end.</summary>
    public WireWriter Begin(ToRelay message) => isDisposed ? new WireWriter() : outbox.Begin(message);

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

        // When the line is lost, it would no longer be known to the millisecond.
        heardAt = IsSilent ? heardAt : clock.Elapsed - Silence;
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

    /// <summary>
    /// Tells, once the connection has ended, whether the relay has got something or gets it still. Where the line was lost, that may have just
    /// got there without any word of it coming back. What should have been acknowledged before the line fell silent was lost on its way, and with
    /// it all that came after.
    /// </summary>
    public bool Delivers(Parcel parcel)
    {
        if (Closed == CloseReason.Left || parcel.HasArrived)
            return true;

        return !isUnheard
            && outbox.OldestUnderWay is { } oldest
            && heardAt - parcel.SentAt >= parcel.RoundTrip / 2
            && heardAt - oldest.SentAt < oldest.RoundTrip + LongestDelay;
    }

    /// <summary>
    /// Leaves. What was written before still gets there, unless the line is silent. Then nothing more is sent, so that what has not arrived by
    /// now never does.
    /// </summary>
    public void Dispose()
    {
        if (isDisposed)
            return;

        Closed ??= ending ?? (IsSilent ? CloseReason.TimedOut : CloseReason.Left);
        if (Closed == CloseReason.Left)
            Flush();
        else if (relay is not null)
            manager.DisconnectPeerForce(relay);

        isDisposed = true;

        // Stopping joins the socket's threads, which would stall a frame. A foreground thread still says goodbye when the game quits.
        new Thread(Hangup) { Name = "Relay hang-up", IsBackground = false }.Start();
    }

    private void Hangup()
    {
        const int MillisecondsBetweenLooks = 20;
        const int MostLooks = 500;
        for (var look = 0; look < MostLooks && IsStillDelivering; look++)
        {
            Thread.Sleep(MillisecondsBetweenLooks);
            manager.PollEvents();
            outbox.Flush();
        }

        manager.Stop();
    }

    private void Send(ReadOnlySpan<byte> bytes, Parcel parcel)
    {
        (parcel.SentAt, parcel.RoundTrip) = (clock.Elapsed, RoundTrip);
        parcel.Unacknowledged = relay!.SendInPieces(bytes, parcel);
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
