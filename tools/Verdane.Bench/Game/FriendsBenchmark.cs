/*
 * Plays stories of friends in a room, one after another, and sums up the worst frame, the players
 * thrown out and the losses over all that ran. Play runs one story in a scenario of its own and
 * turns the players' notes into a RoomReport, which also goes to the error stream.
 */
using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>Honest games that ask as much of a room as play can. They have to feel nothing of what keeps attackers in check.</summary>
internal sealed class FriendsBenchmark : IBenchmark
{
    private static readonly GameSetup Setup = new() { HasOwnAddress = true, HasSmallStack = true, Patience = 1800 };

    public string Name => "friends";

    public void Run()
    {
        var reports = new List<RoomReport>();
        var only = Measure.Word("only");
        // Word gives an empty text when the option is missing, and that passes each test below, so
        // all five stories run.
        if (only is "" or "island")
            reports.Add(Play("Full island", FullIsland.ResultTopic, reporters: 2, FullIsland.Host, FullIsland.Heir, FullIsland.Drop));
        if (only is "" or "home")
            reports.Add(Play("Full home", FullHome.ResultTopic, FullHome.Friends, Together(FullHome.Play, FullHome.Friends)));
        if (only is "" or "silence")
            reports.Add(Play("Silent lines", SilentLines.ResultTopic, SilentLines.Friends, Together(SilentLines.Play, SilentLines.Friends)));
        if (only is "" or "exchange")
            reports.Add(Play("Cut exchanges", CutExchanges.ResultTopic, reporters: 1, Together(CutExchanges.Play, CutExchanges.Friends)));
        if (only is "" or "fight")
            reports.Add(Play("Long fight", LongFight.ResultTopic, LongFight.Friends, Together(LongFight.Play, LongFight.Friends)));

        Measure.Report("longest_frame_ms", reports.Max(static report => report.WorstFrame));
        Measure.Report("thrown_out", reports.Sum(static report => report.ThrownOut));
        Measure.Report("lost", reports.Sum(static report => report.Losses.Count()));
    }

    private static Script[] Together(Script play, int friends) => [.. Enumerable.Repeat(play, friends)];

    private static RoomReport Play(string story, Func<int, string> topic, int reporters, params Script[] players)
    {
        using var scenario = new Scenario(Setup with
        {
            PlaySeconds = Measure.Option("seconds", 60), HasManyHomes = Measure.Option("homes", 1) > 1,
        });
        var playing = scenario.Play(players);
        // WhenAny ends when the play does but doesn't throw if it failed, so the notes are still
        // read and the failure's message goes into the report.
        Task.WhenAny(playing).Wait();
        // Peers from 0 up to reporters are asked, which can be fewer than play: the island has
        // three scripts and two reporters. OfType drops the notes that are null.
        var reports = Enumerable.Range(0, reporters).Select(peer => scenario.Note(topic(peer))).OfType<string>().Select(PlayerReport.Parse).ToList();
        var report = new RoomReport(story, reports, playing.Exception?.GetBaseException().Message);
        Console.Error.WriteLine(report);
        return report;
    }
}
