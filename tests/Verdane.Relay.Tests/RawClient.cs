using System.Buffers.Binary;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using LiteNetLib;
using LiteNetLib.Layers;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>A client that sends whatever it is told to, and keeps the bytes it gets.</summary>
internal class RawClient : IDisposable
{
    private readonly LiteNetManager manager;
    private LiteNetPeer relay;
    private readonly IPEndPoint target;
    private readonly List<byte> received = [];

    public RawClient(
        RelayAddress server, byte[]? greeting = null, PacketLayerBase? layer = null, IPAddress? address = null, bool waits = true)
    {
        var countersign = new CountersignUnder(layer);
        var listener = new EventBasedLiteNetListener();
        listener.NetworkReceiveEvent += (_, packet, _) => Receive(packet.GetRemainingBytesSpan());
        listener.PeerConnectedEvent += peer => relay = peer;
        listener.PeerDisconnectedEvent += (peer, info) =>
            Closed = countersign.TryReturn(peer, info) ? null : info.AdditionalData is { IsNull: false, AvailableBytes: 1 }
                ? (CloseReason)info.AdditionalData.GetByte()
                : CloseReason.TimedOut;
        var hasIPv6 = address is { AddressFamily: AddressFamily.InterNetworkV6 };
        manager = new LiteNetManager(listener, countersign) { AutoRecycle = true, IPv6Enabled = hasIPv6 };
        manager.StartInManualMode(hasIPv6 ? IPAddress.Loopback : address ?? IPAddress.Loopback, hasIPv6 ? address : IPAddress.IPv6Any, 0);

        // What comes from one of this machine's addresses of IPv6 is answered from the same.
        target = new IPEndPoint(hasIPv6 ? address! : IPAddress.Loopback, server.Port);
        relay = manager.Connect(target, greeting ?? Greeting.Bytes);
        if (waits)
            Until(() => IsConnected);
    }

    public bool IsConnected => relay.ConnectionState == ConnectionState.Connected;

    public CloseReason? Closed { get; private set; }

    public int BytesReceived => received.Count;

    /// <summary>How much more a game would send, if all that it has sent was sent with <see cref="SendWhenAllowed"/>.</summary>
    public int Credit { get; private set; }

    public bool HasReceived(ReadOnlySpan<byte> bytes) => CollectionsMarshal.AsSpan(received).IndexOf(bytes) >= 0;

    public void Send(ReadOnlySpan<byte> packet) => relay.SendInPieces(packet);

    public void Send(WireWriter message) => Send(message.Written);

    public void SendUnreliably(WireWriter message) => relay.Send(message.Written, DeliveryMethod.Unreliable);

    /// <summary>Waits as a game does until the relay takes more.</summary>
    public void SendWhenAllowed(WireWriter message)
    {
        Until(() => Credit > 0);
        Credit -= message.Length;
        Send(message);
    }

    public RawClient Join(string room, Guid key = default)
    {
        var message = new WireWriter().Begin(ToRelay.JoinRoom);
        new JoinRequest(new LobbyId("eu", ""), room, key, MaxPlayers: 32, Scene: 0, []).Write(message);
        Send(message);
        Until(() => received.Count > 0);
        return this;
    }

    /// <summary>Runs until the condition holds or the connection ends.</summary>
    public void Until(Func<bool> condition) => Until([this], _ => condition());

    /// <summary>Runs them side by side until the condition holds for each whose connection has not ended.</summary>
    public static void Until(IReadOnlyList<RawClient> clients, Predicate<RawClient> condition)
    {
        for (var watch = Stopwatch.StartNew(); clients.Any(client => client.Closed is null && !condition(client)); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 90, "The relay did not answer in time.");
            foreach (var client in clients)
                client.Step();
        }
    }

    public void Step(double milliseconds = 1)
    {
        manager.ManualUpdate((float)milliseconds);
        manager.PollEvents();
    }

    public CloseReason? AwaitClose()
    {
        Until(() => false);
        return Closed;
    }

    public void Dispose() => manager.Stop();

    protected void SendUnconnected(ReadOnlySpan<byte> datagram) => manager.SendUnconnectedMessage(datagram, target);

    protected virtual void Keep(ReadOnlySpan<byte> packet) => received.AddRange(packet);

    private void Receive(ReadOnlySpan<byte> packet)
    {
        if (packet is [(byte)FromRelay.Credit, .. var amount])
            Credit += BinaryPrimitives.ReadInt32LittleEndian(amount);
        else
            Keep(packet);
    }
}
