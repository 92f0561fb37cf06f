using System.Net;
using System.Net.Sockets;
using Verdane.Protocol;

namespace Verdane.Engine.Tests.Net;

/// <summary>Stands between one game and the relay, and loses, delays and reorders packets in both directions.</summary>
internal sealed class BadLine : IDisposable
{
    private readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    private readonly CancellationTokenSource closing = new();
    private readonly IPEndPoint relay;

    public BadLine(RelayAddress relay)
    {
        this.relay = new IPEndPoint(IPAddress.Loopback, relay.Port);
        Task.Run(Carry);
    }

    public RelayAddress Address => RelayAddress.Loopback(((IPEndPoint)socket.Client.LocalEndPoint!).Port);

    public double Loss { get; set; }

    public int DelayMs { get; set; }

    /// <summary>Each packet is held up to this much longer, which reorders them.</summary>
    public int JitterMs { get; set; }

    public void Dispose() => closing.Cancel();

    /// <summary>A game has several connections, and the relay tells them apart by their ports, so each gets a socket of its own.</summary>
    private async Task Carry()
    {
        using var owned = socket;
        var outlets = new Dictionary<IPEndPoint, UdpClient>();
        while (true)
        {
            var packet = await socket.ReceiveAsync(closing.Token);
            if (!outlets.TryGetValue(packet.RemoteEndPoint, out var outlet))
            {
                _ = CarryBack(
                    outlet = outlets[packet.RemoteEndPoint] = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0)),
                    packet.RemoteEndPoint);
            }

            _ = Deliver(packet.Buffer, outlet, relay);
        }
    }

    private async Task CarryBack(UdpClient outlet, IPEndPoint game)
    {
        using var owned = outlet;
        while (true)
            _ = Deliver((await outlet.ReceiveAsync(closing.Token)).Buffer, socket, game);
    }

    private async Task Deliver(byte[] packet, UdpClient from, IPEndPoint target)
    {
        if (Random.Shared.NextDouble() < Loss)
            return;
        await Task.Delay(DelayMs + Random.Shared.Next(JitterMs), closing.Token);
        await from.SendAsync(packet, target, closing.Token);
    }
}
