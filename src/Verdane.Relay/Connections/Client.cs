using LiteNetLib;
using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>One connection from a game: what it may still send, and what is waiting to be sent to it.</summary>
internal sealed class Client(LiteNetPeer peer)
{
    private const int Kilobyte = 1024;
    private const int LargestBatch = 32 * Kilobyte;
    private const int LargestBacklog = 8 * Kilobyte * Kilobyte;

    private readonly Allowance traffic = new(perSecond: 512 * Kilobyte, burst: 4 * Kilobyte * Kilobyte);
    private readonly WireWriter batch = new();
    private readonly Queue<byte[]> backlog = new();
    private int backlogBytes;

    public IPAddress Address => peer.Address;

    public Member? Member { get; set; }

    public CloseReason? Closed { get; private set; }

    /// <summary>Counts bytes that this client sent, or made the relay send, and drops it when they amount to a flood.</summary>
    public void Charge(int bytes)
    {
        if (!traffic.TrySpend(bytes))
            Close(CloseReason.Flooding);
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
        if (backlogBytes > LargestBacklog)
            Close(CloseReason.TooSlow);
    }

    public void SendUnreliably(WireWriter message) => peer.Send(message.Written, DeliveryMethod.Unreliable);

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

        // While the transport's window is full, messages wait here, where they merge into fewer packets and can be counted.
        if (batch.Length == 0 || peer.GetPacketsCountInReliableQueue(ordered: true) > 0)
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
}
