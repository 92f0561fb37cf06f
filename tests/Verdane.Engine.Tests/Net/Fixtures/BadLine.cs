using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

/// <summary>Stands between one game and the relay, and loses, delays and reorders packets in both directions.</summary>
internal sealed class BadLine : IDisposable
{
    private const int LargestPacket = 2048;

    private readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    private readonly CancellationTokenSource closing = new();
    private readonly IPEndPoint relay;
    private readonly ConcurrentDictionary<IPEndPoint, Socket> outlets = new();

    public BadLine(RelayAddress relay)
    {
        this.relay = new IPEndPoint(IPAddress.Loopback, relay.Port);
        Task.Run(Carry);
    }

    public RelayAddress Address => RelayAddress.Loopback(((IPEndPoint)socket.Client.LocalEndPoint!).Port);

    /// <summary>The address that the relay sees. New connections take it, and there are many that lead to this machine.</summary>
    public IPAddress Source { get; set; } = IPAddress.Loopback;

    public double Loss { get; set; }

    /// <summary>No packet that holds these bytes ever arrives, however often it is sent.</summary>
    public byte[]? Swallowed { get; set; }

    public int DelayMs { get; set; }

    /// <summary>Each packet is held up to this much longer, which reorders them.</summary>
    public int JitterMs { get; set; }

    public void Dispose() => closing.Cancel();

    /// <summary>The relay hears the games from elsewhere from now on, though what it says to where they were still gets to them.</summary>
    public void ChangeWay() => outlets.Clear();

    /// <summary>Sends something to the relay in the games' name, and to the games in the relay's.</summary>
    public void Forge(byte[] datagram)
    {
        foreach (var (game, outlet) in outlets)
        {
            outlet.SendTo(datagram, relay);
            socket.Client.SendTo(datagram, game);
        }
    }

    /// <summary>A game has several connections, and the relay tells them apart by their ports, so each gets a socket of its own.</summary>
    private async Task Carry()
    {
        using var owned = socket;
        while (true)
        {
            var packet = await socket.ReceiveAsync(closing.Token);
            if (!outlets.TryGetValue(packet.RemoteEndPoint, out var outlet))
            {
                outlet = outlets[packet.RemoteEndPoint] = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
                outlet.Bind(new IPEndPoint(Source, 0));
                _ = CarryBack(outlet, packet.RemoteEndPoint);
            }

            _ = Deliver(packet.Buffer, outlet, relay);
        }
    }

    /// <summary>A long run opens hundreds of connections, so each gets a buffer for one packet only.</summary>
    private async Task CarryBack(Socket outlet, IPEndPoint game)
    {
        using var owned = outlet;
        var buffer = new byte[LargestPacket];
        while (true)
        {
            var length = await outlet.ReceiveAsync(buffer, closing.Token);
            _ = Deliver(buffer[..length], socket.Client, game);
        }
    }

    private async Task Deliver(byte[] packet, Socket from, IPEndPoint target)
    {
        if (Random.Shared.NextDouble() < Loss || (Swallowed is { } text && packet.AsSpan().IndexOf(text) >= 0))
            return;

        await Task.Delay(DelayMs + Random.Shared.Next(JitterMs), closing.Token);
        await from.SendToAsync(packet, target, closing.Token);
    }
}
