using System.Collections.Concurrent;
using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>
/// Hostile homes do what they can to a relay on which two friends play, and another two in a guarded room. Somebody who comes afterwards has to
/// get in and see everything.
/// </summary>
internal sealed class Siege : IDisposable
{
    public const string Room = "Friends";
    public const string GuardedRoom = "Guarded";
    public static readonly LobbyId Lobby = new("eu", "");

    private readonly ConcurrentQueue<string> log = new();
    private readonly ServerProcess relay;
    private readonly List<HonestPlayer> friends;
    private readonly List<HonestPlayer> neighbours;

    /// <summary>Two on a relay that nobody attacks. They show how late the machine itself makes everybody.</summary>
    private readonly ServerProcess quietRelay;
    private readonly List<HonestPlayer> witnesses;
    private double latenessOfMachine;
    private double lateness;

    private Siege()
    {
        var options = Neighbourhood.Homes.Length > 0 ? Array.Empty<string>() : ["--loopback"];
        (relay, quietRelay) = (ServerProcess.StartRelay(log.Enqueue, options), ServerProcess.StartRelay(options: options));
        var key = Guid.NewGuid();
        friends = [new(relay.Address, "Ann", Room, default), new(relay.Address, "Ben", Room, default)];
        neighbours = [new(relay.Address, "Cat", GuardedRoom, key), new(relay.Address, "Dan", GuardedRoom, key)];
        witnesses = [new(quietRelay.Address, "Eve", Room, default), new(quietRelay.Address, "Fay", Room, default)];
    }

    public static SiegeReport Play(IEnumerable<Raid> raids, int seed, double secondsAfterwards)
    {
        using var siege = new Siege();
        siege.Watch(seconds: 1.5);
        siege.lateness = 0;
        var megabytes = siege.relay.Megabytes;
        var homes = raids.GroupBy(static raid => raid.Home).Select(home => Task.Factory.StartNew(() =>
        {
            var raiders = new HostileHome(siege.relay.Address, seed);
            var watch = Stopwatch.StartNew();
            foreach (var raid in home)
                raiders.Play(raid);
            return raiders.BytesReceived / (1024 * 1024 * watch.Elapsed.TotalSeconds);
        }, TaskCreationOptions.LongRunning)).ToArray();
        siege.Watch(double.MaxValue, () => Array.TrueForAll(homes, static home => home.IsCompleted));
        Task.WaitAll(homes);
        siege.AddNewcomer();
        siege.Watch(secondsAfterwards);
        return new SiegeReport(siege.lateness, siege.relay.MostMegabytes - megabytes, homes.Max(static home => home.Result), siege.FindFaults());
    }

    public void Dispose()
    {
        foreach (var player in friends.Concat(neighbours).Concat(witnesses))
            player.Dispose();

        relay.Dispose();
        quietRelay.Dispose();
    }

    private static double Silence(List<HonestPlayer> room) =>
        room.Max(player => room.Where(other => other != player).Max(player.SilenceOf));

    private void Watch(double seconds, Func<bool>? isOver = null)
    {
        var last = TimeSpan.Zero;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds && isOver?.Invoke() != true; Thread.Sleep(1))
        {
            foreach (var player in friends.Concat(neighbours).Concat(witnesses))
                player.Play();

            // What the machine was late with is forgiven for as long as it was late.
            latenessOfMachine = Math.Max(Silence(witnesses), latenessOfMachine - (watch.Elapsed - last).TotalSeconds);
            last = watch.Elapsed;
            lateness = Math.Max(lateness, Math.Max(Silence(friends), Silence(neighbours)) - latenessOfMachine);
        }
    }

    private void AddNewcomer()
    {
        friends.Add(new HonestPlayer(relay.Address, "Carl", Room, default));
        Watch(seconds: 0.5);

        // Whoever has left keeps their seat until all that they have said is dealt with, for ten seconds at most.
        for (var attempts = 0; friends[^1].Closed == CloseReason.RoomFull && attempts < 20; attempts++)
        {
            friends[^1].Dispose();
            friends[^1] = new HonestPlayer(relay.Address, "Carl", Room, default);
            Watch(seconds: 0.5);
        }
    }

    private string[] FindFaults()
    {
        const double Patience = 30;
        const double Recent = 1;
        List<HonestPlayer>[] rooms = [friends, neighbours];
        Watch(Patience, () => Array.TrueForAll(rooms, static room => Silence(room) < Recent));
        var thrownOut =
            from player in rooms.SelectMany(static room => room)
            where player.Closed is not null
            select $"{player.Name} was thrown out: {player.Closed}";
        var lost =
            from room in rooms
            from player in room
            from other in room
            where other != player && player.SilenceOf(other) > Recent
            select $"{player.Name} lacks something of {other.Name}'s";

        // A stack trace in the log is a fault of the relay's own that it merely survived. What is cut short, the raiders have written wrongly.
        return [.. thrownOut, .. lost, .. log.Where(static line => line.Contains("Exception") || line.Contains("cut short"))];
    }
}
