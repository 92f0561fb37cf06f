using System.Diagnostics;
using System.Net;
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
    private readonly List<Smuggler> layers = [];

    /// <summary>All that the relay has sent here.</summary>
    public long BytesReceived => layers.Sum(static layer => layer.BytesReceived);

    public void Play(Raid raid)
    {
        var raiders = new List<Raider>();
        var (isTried, comers) = (false, 0);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < raid.Seconds + (isTried ? 0 : Patience); Thread.Sleep(1))
        {
            if (raiders.Count < raid.Lines)
            {
                // Somebody has to say what the others hardly read.
                var pace = raid.Pace is Pace.Slow or Pace.Deaf && comers == 0 ? Pace.Greedy : raid.Pace;
                layers.Add(new Smuggler());
                raiders.Add(new Raider(relay, raid with { Pace = pace }, random, AddressOf(raid, comers++), layers[^1]));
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
}
