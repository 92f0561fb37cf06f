using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>One connection from a game: what it may still send, and what is waiting to be sent to it.</summary>
internal sealed class Client(LiteNetPeer peer, TimeSpan patience)
{
    private const int Kilobyte = 1024;
    private const int LargestBatch = 32 * Kilobyte;
    private const int LargestBacklog = 8 * Kilobyte * Kilobyte;

    private readonly Allowance traffic = new(perSecond: 512 * Kilobyte, burst: 4 * Kilobyte * Kilobyte);
    private readonly WireWriter batch = new();
    private readonly Queue<byte[]> backlog = new();
    private int backlogBytes;
    private int unreadPackets;
    private TimeSpan unreadFor;
    private TimeSpan silentFor;
    private bool hasSpoken;

    public IPAddress Address { get; } = NetworkOf(peer.Address);

    public Member? Member { get; set; }

    public CloseReason? Closed { get; private set; }

    /// <summary>Whether it has far more still to read than play produces.</summary>
    public bool IsBehind => backlogBytes > LargestBacklog / 8;

    /// <summary>What counts as one address. Whoever has one of IPv6 mostly has all the others of the line, which begin like it.</summary>
    public static IPAddress NetworkOf(IPAddress address) => BeginningOf(address, bytesOfV4: 4, bytesOfV6: 7);

    /// <summary>What one line, or one provider's customer, may have many addresses of.</summary>
    public static IPAddress NeighbourhoodOf(IPAddress address) => BeginningOf(address, bytesOfV4: 3, bytesOfV6: 6);

    /// <summary>Counts bytes that this client sent, or made the relay send. False when they amount to a flood, and it is dropped.</summary>
    public bool TryCharge(int bytes)
    {
        hasSpoken = true;
        if (traffic.TrySpend(bytes))
            return true;

        Close(CloseReason.Flooding);
        return false;
    }

    /// <summary>Queues one whole message, reliable and in order.</summary>
    public void Send(WireWriter message)
    {
        if (Closed is not null)
            return;

        if (batch.Length + message.Length > LargestBatch && batch.Length > 0)
        {
            backlog.Enqueue(batch.Written.ToArray());
            backlogBytes += batch.Length;
            batch.Clear();
        }

        batch.Raw(message.Written);
    }

    public void SendUnreliably(WireWriter message) => peer.Send(message.Written, DeliveryMethod.Unreliable);

    /// <summary>Tells the game at once how much more it may send, however much it has still to read.</summary>
    public void Allow(int bytes)
    {
        Span<byte> packet = stackalloc byte[1 + sizeof(int)];
        packet[0] = (byte)FromRelay.Credit;
        BinaryPrimitives.WriteInt32LittleEndian(packet[1..], bytes);
        peer.Send(packet, DeliveryMethod.ReliableUnordered);
    }

    /// <summary>Marks the connection to be ended after the current round's messages.</summary>
    public void Close(CloseReason reason) => Closed ??= reason;

    public void Hangup()
    {
        backlog.Clear();
        peer.NetManager.DisconnectPeer(peer, [(byte)Closed.GetValueOrDefault()]);
    }

    public void EndRound(TimeSpan elapsed)
    {
        traffic.Refill(elapsed);
        CheckProgress(elapsed);

        // While the transport's window is full, messages wait here, where they merge into fewer packets and can be counted.
        if (batch.Length == 0 || unreadPackets > 0)
            return;

        if (backlog.TryDequeue(out byte[]? oldest))
        {
            backlogBytes -= oldest.Length;
            peer.Send(oldest, DeliveryMethod.ReliableOrdered);
        }
        else
        {
            peer.Send(batch.Written, DeliveryMethod.ReliableOrdered);
            batch.Clear();
        }
    }

    public override string ToString() => $"{peer.Address}:{peer.Port}";

    private static IPAddress BeginningOf(IPAddress address, int bytesOfV4, int bytesOfV6)
    {
        var bytes = address.GetAddressBytes();
        bytes.AsSpan(address.AddressFamily == AddressFamily.InterNetwork ? bytesOfV4 : bytesOfV6).Clear();
        return new IPAddress(bytes);
    }

    private void CheckProgress(TimeSpan elapsed)
    {
        // A game that has connected says at once what it wants.
        silentFor = hasSpoken ? TimeSpan.Zero : silentFor + elapsed;
        if (silentFor > patience)
            Close(CloseReason.TimedOut);

        var unread = peer.GetPacketsCountInReliableQueue(ordered: true);
        unreadFor = unread > 0 && unread == unreadPackets ? unreadFor + elapsed : TimeSpan.Zero;
        unreadPackets = unread;
        if (unreadFor > patience)
            Close(CloseReason.TooSlow);

        if (backlogBytes > LargestBacklog)
            Close(CloseReason.TooSlow);
    }
}
