/*
 * Runs several kinds of random play at the same time and merges what they found into one set of
 * figures. Play takes one scenario to its end and returns a SoakNotes for each player, while
 * PlayNewcomers strings several such runs together. Run waits for all of them before it counts
 * anything. A run of zero seconds is left out, so an option such as "room=0" switches its part
 * off.
 */
using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>
/// Two hours of random play alone, on a PC, on a phone and in a headset, as long from place to place, half an hour as four players on bad
/// lines, and some first starts one after another, all side by side. What they find goes to the error stream.
/// </summary>
internal sealed class SoakBenchmark : IBenchmark
{
    private const int Peers = 4;
    private const float NewcomerStretch = 40;

    public string Name => "soak";

    public void Run()
    {
        var setup = new GameSetup { Seed = (int)Measure.Option("seed", 1), Patience = 4 * 3600 };
        var alone = setup with { PlaySeconds = Measure.Option("solo", 2 * 3600), HasRelay = false };
        var together = setup with { PlaySeconds = Measure.Option("room", 1800), HasBadLine = true, IsPvp = Measure.Option("pvp", 0) != 0 };
        var onTheWay = setup with { PlaySeconds = Measure.Option("passages", 2 * 3600), HasBadLine = true };
        // The phone and the headset add 1 and 2 to the seed, so that they don't repeat the PC's.
        // The "vr" option falls back to the length of the other solo runs.
        var players = Task.WhenAll(
            Play("passages_pc", onTheWay, PassageSoak.Play),
            Play("passages_phone", onTheWay with { Build = BuildKind.Phone, Seed = setup.Seed + 1 }, PassageSoak.Play),
            Play("passages_vr", onTheWay with { Build = BuildKind.Vr, Seed = setup.Seed + 2 }, PassageSoak.Play),
            Play("pc", alone, SoloSoak.Play),
            Play("phone", alone with { Build = BuildKind.Phone, Seed = setup.Seed + 1 }, SoloSoak.Play),
            Play(
                "vr",
                alone with { Build = BuildKind.Vr, Seed = setup.Seed + 2, PlaySeconds = Measure.Option("vr", alone.PlaySeconds) },
                SoloSoak.Play),
            PlayNewcomers(alone with { HasTutorial = true, PlaySeconds = NewcomerStretch }, (int)Measure.Option("newcomers", 6)),
            Play("room", together, [.. Enumerable.Repeat<Script>(RoomSoak.Play, Peers)])).Result.SelectMany(run => run).ToList();

        // The same key can turn up in several runs. Grouping prints it once with its counts added,
        // so 3 in one run and 2 in another give "5 x".
        var findings = players.SelectMany(notes => notes.Findings).ToLookup(found => found.Key, found => found.Value);
        foreach (var sort in findings.OrderBy(sort => sort.First().Kind))
            Console.Error.WriteLine($"{sort.Sum(entry => entry.Count)} x {sort.First().Text}");

        Measure.Report("exceptions", Count(Finding.Exception));
        Measure.Report("stuck_screens", Count(Finding.StuckScreen));
        Measure.Report("disagreements", Count(Finding.Disagreement));
        Measure.Report("bad_saves", Count(Finding.BadSave));
        Measure.Report("held_scenes", Count(Finding.HeldScene));
        Measure.Report("vanished", Count(Finding.Vanished));
        Measure.Report("doubled", Count(Finding.Doubled));
        Measure.Report("misplaced", Count(Finding.Misplaced));
        Measure.Report("memory_growth", players.Max(Growth));
        Measure.Report("controls_used", players.SelectMany(notes => notes.Presses.Keys).Distinct().Count());
        foreach (var tally in players.SelectMany(notes => notes.Tallies).GroupBy(tally => tally.Key).OrderBy(tally => tally.Key))
            Measure.Report(tally.Key, tally.Sum(count => count.Value));

        // Adds up how often findings of the kind occurred, not how many different ones there are.
        int Count(Finding kind) => findings.SelectMany(sort => sort).Where(entry => entry.Kind == kind).Sum(entry => entry.Count);
    }

    /// <summary>
    /// Without settled bytes there is nothing to compare with, and 0 keeps a division by zero out
    /// of the maximum. Growing from 300 MB to 360 MB gives 1.2.
    /// </summary>
    private static double Growth(SoakNotes notes) => notes.SettledBytes == 0 ? 0 : (double)notes.FinalBytes / notes.SettledBytes;

    private static async Task<List<SoakNotes>> PlayNewcomers(GameSetup setup, int count)
    {
        List<SoakNotes> notes = [];
        // Each run is awaited before the next starts. With seed 1 and a count of 6, seeds 1, 3 and
        // 5 play on a PC and 2, 4 and 6 on a phone.
        for (var seed = setup.Seed; seed < setup.Seed + count; seed++)
        {
            var build = seed % 2 == 0 ? BuildKind.Phone : BuildKind.Pc;
            notes.AddRange(await Play($"newcomer_{seed}", setup with { Build = build, Seed = seed }, NewcomerSoak.Play));
        }

        return notes;
    }

    private static async Task<List<SoakNotes>> Play(string name, GameSetup setup, params Script[] players)
    {
        if (setup.PlaySeconds == 0)
            return [];

        using var scenario = new Scenario(setup);
        var played = scenario.Play(players);
        // Waits for the end without throwing, so that a failed run still yields its notes and
        // can't bring down the runs beside it.
        await Task.WhenAny(played);
        var notes = players.Select((_, peer) => SoakNotes.Parse(scenario.Note(SoakNotes.Topic(peer)))).ToList();
        // A player without final bytes counts as an early end too, even when no script failed.
        if (played.IsFaulted || notes.Exists(player => player.FinalBytes == 0))
        {
            var reason = played.Exception?.GetBaseException().Message ?? "A game quit.";
            // The run's name is the key, so early ends of different runs stay apart in the lookup.
            // It counts as one exception.
            notes[0].Findings[name] = new(Finding.Exception, $"The {name} run ended early. {reason}", 0) { Count = 1 };
        }

        // The memory figures come from the last player alone, which in a solo run is the only one.
        if (notes[^1].SettledBytes > 0)
        {
            Measure.Report($"{name}_settled_mb", notes[^1].SettledBytes / 1e6);
            Console.Error.WriteLine($"{name} ended with more of these: {notes[^1].Growth}");
        }

        Measure.Report($"{name}_final_mb", notes[^1].FinalBytes / 1e6);
        return notes;
    }
}
