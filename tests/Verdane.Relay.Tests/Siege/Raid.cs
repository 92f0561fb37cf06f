using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>What a hostile home does for a while.</summary>
/// <param name="Room">The room they come to. Those without one stay outside.</param>
/// <param name="First">What each does once when it has come.</param>
/// <param name="Then">What each does over and over. If there is nothing, it leaves, and another comes.</param>
internal sealed record Raid(int Home, double Seconds, int Lines, string Room, Pace Pace, Deed[] First, Deed[] Then)
{
    /// <summary>Has each connection open a room of its own.</summary>
    public const string Apart = "Apart";

    /// <summary>Has those of one home meet in a room of their own.</summary>
    public const string Own = "Own";

    private static readonly int[] Sizes = [1, 5, 20, HostileHome.MostLines];
    private static readonly Pace[] Paces = Enum.GetValues<Pace>();

    /// <summary>What each connection sends over and over instead of ordinary messages.</summary>
    public Junk? Instead { get; init; }

    /// <summary>Whether each connection comes from another home of the <see cref="Neighbourhood"/>.</summary>
    public bool HasNeighbourhood { get; init; }

    /// <summary>Every kind of message, small and large, from the friends' room, from rooms of one's own, and from outside.</summary>
    public static Raid[] OfEachKind(int lines, double seconds, Pace pace) =>
    [
        .. from kind in Enum.GetValues<ToRelay>()
           from isLarge in new[] { false, true }
           from room in new[] { Siege.Room, Apart, "" }
           let spawn = new Deed(ToRelay.Spawn, IsLarge: true, IsOwn: true)
           select new Raid(1, seconds, lines, room, pace, room.Length > 0 ? [spawn] : [], [new Deed(kind, isLarge, IsOwn: !isLarge)]),
    ];

    /// <summary>What the transport lets a modified game do.</summary>
    public static IEnumerable<Raid> OfJunk(double seconds)
    {
        // More of the pieces would be lost on their way.
        const int LinesForPieces = 20;
        return
            from junk in Enum.GetValues<Junk>()
            let lines = junk switch { Junk.Pieces => LinesForPieces, Junk.Crumbs => HostileHome.MostLines, _ => 1 }
            select new Raid(1, seconds, lines, Apart, Pace.Greedy, [], []) { Instead = junk };
    }

    /// <summary>
    /// What nobody reads fills a room, which takes time, and what nobody acknowledges goes out again and again. And a whole neighbourhood comes, if
    /// there is one.
    /// </summary>
    public static IEnumerable<Raid> OfCrowds(double seconds)
    {
        const double SecondsToFill = 70;
        var spawn = new Deed(ToRelay.Spawn, IsLarge: true, IsOwn: true);
        var full = new Raid(1, SecondsToFill, HostileHome.MostLines, Own, Pace.Slow, [spawn], [spawn with { Kind = ToRelay.State }]);
        yield return full;
        yield return full with { Seconds = 2 * seconds, Pace = Pace.Deaf };
        if (Neighbourhood.Homes.Length == 0)
            yield break;

        foreach (var room in new[] { Siege.Room, Apart })
        {
            yield return new Raid(1, seconds, HostileHome.MostLines, room, Pace.Greedy, [spawn], [spawn with { Kind = ToRelay.Call }])
                { HasNeighbourhood = true };
        }
    }

    public static Raid Any(Random random, int home)
    {
        // Most of what a game can say is about something that it has made.
        string[] rooms = [Siege.Room, Siege.Room, Siege.Room, Siege.GuardedRoom, Own, Apart, ""];
        var spawn = new Deed(ToRelay.Spawn, random.Next(2) == 0, IsOwn: true);
        return new Raid(
            home,
            random.Next(1, 9) / 2.0,
            Sizes[random.Next(Sizes.Length)],
            rooms[random.Next(rooms.Length)],
            Paces[random.Next(Paces.Length)],
            random.Next(2) == 0 ? [spawn] : Deeds(random.Next(3)),
            Deeds(random.Next(4)));

        Deed[] Deeds(int count) => [.. Enumerable.Range(0, count).Select(_ => Deed.Any(random))];
    }

    public override string ToString()
    {
        var then = Instead is not null ? $"{Instead}" : Then.Length == 0 ? "leaves" : $"{Pace}: {string.Join(", ", Then.AsEnumerable())}";
        var lines = $"{Lines}{(HasNeighbourhood ? " of a neighbourhood" : "")}";
        return $"home {Home} for {Seconds} s, {lines} in '{Room}': {string.Concat(First.Select(static deed => $"{deed}, then "))}{then}";
    }
}
