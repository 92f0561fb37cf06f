using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>The connections of one hostile address.</summary>
internal sealed class HostileHome(RelayAddress relay, int seed)
{
    /// <summary>The relay lets an address have a few more, which may still be leaving.</summary>
    public const int MostLines = 60;

    /// <summary>How much longer a raid lasts if nobody has got in and said all they had to say.</summary>
    private const double Patience = 1;

    private readonly Random random = new(seed);

    public void Play(Raid raid)
    {
        if (raid.Instead == Junk.Requests)
        {
            RequestInVain(raid.Seconds);
            return;
        }

        var raiders = new List<Raider>();
        var (isTried, comers) = (false, 0);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < raid.Seconds + (isTried ? 0 : Patience); Thread.Sleep(1))
        {
            if (raiders.Count < raid.Lines)
            {
                // Somebody has to say what the others hardly read.
                var pace = raid.Pace == Pace.Slow && comers == 0 ? Pace.Greedy : raid.Pace;
                raiders.Add(new Raider(relay, raid with { Pace = pace }, random, AddressOf(raid, comers++)));
            }

            raiders.ForEach(static raider => raider.Play());
            isTried |= raiders.Exists(static raider => raider.HasSaidAll);
            raiders.RemoveAll(static raider =>
            {
                if (raider.IsDone)
                    raider.Dispose();
                return raider.IsDone;
            });
        }

        raiders.ForEach(static raider => raider.Dispose());
    }

    private static IPAddress AddressOf(Raid raid, int comer) =>
        raid.HasNeighbourhood ? Neighbourhood.Homes[comer % Neighbourhood.Homes.Length] : new IPAddress([127, 0, 1, (byte)raid.Home]);

    /// <summary>A thousand times a second, each time from another address.</summary>
    private void RequestInVain(double seconds)
    {
        var request = CopyOfRequest();
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; Thread.Sleep(1))
        {
            using var socket = new UdpClient(new IPEndPoint(new IPAddress([127, (byte)random.Next(1, 255), (byte)random.Next(255), 1]), 0));
            socket.Send(request, new IPEndPoint(IPAddress.Loopback, relay.Port));
        }
    }

    /// <summary>What a game says first. Whoever reads no answer can say it too.</summary>
    public static byte[] CopyOfRequest()
    {
        using var relay = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var game = new LiteNetManager(new EventBasedLiteNetListener()) { IPv6Enabled = false };
        game.Start();
        game.Connect((IPEndPoint)relay.Client.LocalEndPoint!, Greeting.Bytes);
        var sender = new IPEndPoint(IPAddress.Any, 0);
        var request = relay.Receive(ref sender);
        game.Stop();
        return request;
    }
}
