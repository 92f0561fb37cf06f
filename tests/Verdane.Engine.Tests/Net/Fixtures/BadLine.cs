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

    private async Task Carry()
    {
        using var owned = socket;
        var random = new Random(1);
        IPEndPoint? game = null;
        while (true)
        {
            var packet = await socket.ReceiveAsync(closing.Token);
            var isFromRelay = packet.RemoteEndPoint.Equals(relay);
            game = isFromRelay ? game : packet.RemoteEndPoint;
            if (random.NextDouble() >= Loss)
                _ = Deliver(packet.Buffer, isFromRelay ? game! : relay, DelayMs + random.Next(JitterMs));
        }
    }

    private async Task Deliver(byte[] packet, IPEndPoint target, int delay)
    {
        await Task.Delay(delay, closing.Token);
        await socket.SendAsync(packet, target, closing.Token);
    }
}
