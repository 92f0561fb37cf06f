using System.Diagnostics;
using System.Net;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Bench;

/// <summary>
/// The yardstick for the relay: it copies each packet to the sender's room and nothing more, in rounds of the same length.
/// </summary>
internal static class BareForwarder
{
    private const int RoundMilliseconds = 8;

    /// <summary>Runs until the process is ended.</summary>
    public static void Run(int port)
    {
        var rooms = new Dictionary<string, List<LiteNetPeer>>();
        var listener = new EventBasedLiteNetListener();
        listener.ConnectionRequestEvent += request => request.Accept();
        listener.NetworkReceiveEvent += (sender, packet, _) =>
        {
            // The first byte says whether the message goes on in the next packet, and here none does.
            var messages = packet.GetRemainingBytesSpan()[1..];
            if (sender.Tag is List<LiteNetPeer> room)
                Forward(sender, messages, room);
            else
                Seat(sender, messages, rooms);
        };

        var manager = new LiteNetManager(listener) { AutoRecycle = true, UseNativeSockets = true, MaxPacketPerManualReceive = 4096 };
        manager.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, port);
        Console.WriteLine("Listening");
        for (var round = Stopwatch.StartNew(); ; Thread.Sleep(Math.Max(0, RoundMilliseconds - (int)round.ElapsedMilliseconds)))
        {
            var elapsed = (float)round.Elapsed.TotalMilliseconds;
            round.Restart();
            manager.PollEvents();
            manager.ManualUpdate(elapsed);
        }
    }

    private static void Forward(LiteNetPeer sender, ReadOnlySpan<byte> packet, List<LiteNetPeer> room)
    {
        foreach (var peer in room)
        {
            if (peer != sender)
                peer.Send(packet, DeliveryMethod.ReliableOrdered);
        }
    }

    private static void Seat(LiteNetPeer peer, ReadOnlySpan<byte> packet, Dictionary<string, List<LiteNetPeer>> rooms)
    {
        var reader = new WireReader(packet[1..]);
        var name = JoinRequest.Read(ref reader).Name;
        rooms.TryAdd(name, []);
        rooms[name].Add(peer);
        peer.Tag = rooms[name];

        var message = new WireWriter().Begin(FromRelay.Welcome);
        new Welcome(new RoomListing(name, "", 0, 0, []), 0, 0, rooms[name].Count, [], default).Write(message);
        peer.Send(message.Written, DeliveryMethod.ReliableOrdered);
    }
}
