using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>One connection from a game: what it may still send, and what is waiting to be sent to it.</summary>
internal sealed class Client(LiteNetPeer peer, byte[] countersign, Home home, Meter sent, TimeSpan patience)
{
    private const int Kilobyte = 1024;
    private const int LargestBatch = 32 * Kilobyte;
    private const int LargestBacklog = 8 * Kilobyte * Kilobyte;

    /// <summary>
    /// What all the connections of a home may have still to read: more than sixteen friends have who enter the fullest room together. Beyond that,
    /// each that is behind has to go.
    /// </summary>
    private const int LargestBacklogOfHome = 24 * Kilobyte * Kilobyte;

    /// <summary>Three times as many as the window is worth, and only a modified game says more without having read them.</summary>
    private const int MostUnreadCredits = 64;

    /// <summary>What a game in a room may send before the relay has dealt with it.</summary>
    private const int Window = 64 * Kilobyte;

    /// <summary>What that comes down to while its home asks for too much, or all it says would be old by the time that it is passed on.</summary>
    private const int SmallWindow = 12 * Kilobyte;

    /// <summary>Only a modified game has more than that waiting.</summary>
    private const int LargestInbox = 128 * Kilobyte;

    /// <summary>After how many milliseconds the transport repeats something, besides its way there and back.</summary>
    private const float RepeatDelay = 25;

    /// <summary>What that comes to while neither the connection nor its home can pay for much more. Otherwise the gate would have to drop most.</summary>
    private const float LongRepeatDelay = 500;

    /// <summary>For how many milliseconds a game's way to the relay may change before it is given up. It may soon change back.</summary>
    private const float LongestDetour = 3000;

    private readonly Inbox inbox = new();
    private readonly WireWriter batch = new();
    private readonly Queue<byte[]> backlog = new();
    private readonly Account repeats = new(perSecond: LargestBatch, burst: 2 * LargestBatch);
    private CloseReason? parting;
    private int creditOwed;
    private int backlogBytes;
    private int unreadPackets;
    private TimeSpan unreadFor;
    private TimeSpan partingFor;

    public IPAddress Address { get; } = NetworkOf(peer.Address);

    /// <summary>What all that it says ends with, and all that it is told.</summary>
    public byte[] Countersign { get; } = countersign;

    public Member? Member { get; set; }

    public Home Home { get; } = home;

    /// <summary>Pays for the next message.</summary>
    public Account Account => Member?.Account ?? Home.Account;

    /// <summary>
    /// Pays for what the relay repeats to it. That is its home's matter only once it has used up its own part, or neighbours who acknowledge nothing
    /// would leave nothing for it.
    /// </summary>
    public Account Repeats => repeats.CanPay ? repeats : Home.Repeats;

    /// <summary>How much the relay has done for this connection.</summary>
    public double Progress { get; set; }

    public bool HasMessages => inbox.HasMessages && Closed is null;

    /// <summary>The messages that are still to be dealt with.</summary>
    public ReadOnlySpan<byte> Messages => inbox.Messages;

    public CloseReason? Closed { get; private set; }

    /// <summary>Whether it has far more still to read than play produces.</summary>
    public bool IsBehind => backlogBytes > LargestBacklog / 8;

    /// <summary>What counts as one address. Whoever has one of IPv6 mostly has all the others of the line, which begin like it.</summary>
    public static IPAddress NetworkOf(IPAddress address) => BeginningOf(address, bytesOfV4: 4, bytesOfV6: 7);

    /// <summary>What one line, or one provider's customer, may have many addresses of.</summary>
    public static IPAddress NeighbourhoodOf(IPAddress address) => BeginningOf(address, bytesOfV4: 3, bytesOfV6: 6);

    /// <summary>Keeps what has arrived until it is paid for.</summary>
    public void Receive(ReadOnlySpan<byte> packet)
    {
        if (packet.IsEmpty || Closed is not null)
            return;

        var hadMessages = inbox.HasMessages;
        inbox.Add(packet[1..], goesOn: packet[0] == Pieces.GoesOn);
        if (inbox.Length > LargestInbox)
            Close(CloseReason.Flooding);
        else if (inbox.HasMessages && !hadMessages)
            Home.Queue(this);
    }

    /// <summary>Lets the game send as much more to its room as was dealt with of what it has sent there.</summary>
    public void FinishMessage(int bytes, bool wasInRoom)
    {
        inbox.Remove(bytes);
        if (!inbox.HasMessages && parting is { } reason)
            Close(reason);

        creditOwed += wasInRoom ? bytes : 0;
        PayCredit();
    }

    public void EnterRoom(Member member)
    {
        (Member, creditOwed) = (member, Window);
        PayCredit();
    }

    /// <summary>Queues one whole message, reliable and in order.</summary>
    public void Send(WireWriter message)
    {
        if (Closed is not null)
            return;

        sent.Count(message);
        if (batch.Length + message.Length > LargestBatch && batch.Length > 0)
        {
            backlog.Enqueue(batch.Written.ToArray());
            CountUnread(batch.Length);
            batch.Clear();
        }

        batch.Raw(message.Written);
    }

    public void SendUnreliably(WireWriter message) => Transmit(message.Written, DeliveryMethod.Unreliable);

    /// <summary>Ends a connection that the game has ended, once its last messages are dealt with.</summary>
    public void Part(CloseReason reason)
    {
        parting = reason;
        if (!inbox.HasMessages)
            Close(reason);
    }

    /// <summary>Gives up a game that by now only speaks from elsewhere. It would go on hearing its room, and not be heard.</summary>
    public void NoteDetour()
    {
        if (peer.TimeSinceLastPacket > LongestDetour)
            Part(CloseReason.TimedOut);
    }

    /// <summary>Marks the connection to be ended after the current round's messages.</summary>
    public void Close(CloseReason reason) => Closed ??= reason;

    public void Hangup()
    {
        Home.Forget(this);
        backlog.Clear();
        CountUnread(-backlogBytes);
        peer.NetManager.DisconnectPeer(peer, [(byte)Closed.GetValueOrDefault()]);
    }

    public void EndRound(TimeSpan elapsed)
    {
        CheckProgress(elapsed);

        // While the transport's window is full, messages wait here, where they merge into fewer packets and can be counted.
        if (batch.Length == 0 || unreadPackets > 0)
            return;

        if (backlog.TryDequeue(out byte[]? oldest))
        {
            CountUnread(-oldest.Length);
            Transmit(oldest, DeliveryMethod.ReliableOrdered);
        }
        else
        {
            Transmit(batch.Written, DeliveryMethod.ReliableOrdered);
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

    /// <summary>Tells the game at once how much more it may send, however much it has still to read.</summary>
    private void PayCredit()
    {
        // What is hardly worth a packet waits until it is more.
        var due = creditOwed - (Account.IsStrained ? Window - SmallWindow : 0);
        if (due <= SmallWindow / 4)
            return;

        Span<byte> packet = stackalloc byte[1 + sizeof(int)];
        packet[0] = (byte)FromRelay.Credit;
        BinaryPrimitives.WriteInt32LittleEndian(packet[1..], due);
        Transmit(packet, DeliveryMethod.ReliableUnordered);
        creditOwed -= due;
    }

    private void Transmit(ReadOnlySpan<byte> bytes, DeliveryMethod method)
    {
        // The gate charges for each datagram, so that only what the transport repeats is left to pay.
        repeats.Charge(-bytes.Length);
        peer.Send(bytes, method);
    }

    private void CountUnread(int bytes)
    {
        backlogBytes += bytes;
        Home.Unread += bytes;
    }

    private void CheckProgress(TimeSpan elapsed)
    {
        // Whoever leaves keeps their seat until all that they have said is passed on, but not for long.
        partingFor += parting is null ? TimeSpan.Zero : elapsed;
        if (partingFor > patience)
            Close(parting.GetValueOrDefault());

        peer.ResendFixedDelay = repeats.IsStrained && Home.Repeats.IsStrained ? LongRepeatDelay : RepeatDelay;
        var unread = peer.GetPacketsCountInReliableQueue(ordered: true);
        unreadFor = unread > 0 && unread == unreadPackets ? unreadFor + elapsed : TimeSpan.Zero;
        unreadPackets = unread;
        if (unreadFor > patience)
            Close(CloseReason.TooSlow);

        if (backlogBytes > LargestBacklog || (IsBehind && Home.Unread > LargestBacklogOfHome)
            || peer.GetPacketsCountInReliableQueue(ordered: false) > MostUnreadCredits)
            Close(CloseReason.TooSlow);
    }
}
