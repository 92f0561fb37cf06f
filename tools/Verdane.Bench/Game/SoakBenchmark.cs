using System.Globalization;
using Verdane.Scenarios;
using Verdane.Scenarios.Stress;

namespace Verdane.Bench;

/// <summary>Two hours of random play alone, then half an hour as four players on bad lines.</summary>
internal sealed class SoakBenchmark : IBenchmark
{
    private const int Peers = 4;

    public string Name => "soak";

    public void Run()
    {
        var setup = new GameSetup { Seed = (int)Measure.Option("seed", 1), Patience = 4 * 3600 };
        var alone = Play(setup with { PlaySeconds = Measure.Option("solo", 2 * 3600), HasRelay = false }, Soak.Alone);
        var together = Play(
            setup with { PlaySeconds = Measure.Option("room", 1800), HasBadLine = true },
            [.. Enumerable.Repeat<Script>(Soak.InRoom, Peers)]);
        Measure.Report("exceptions", alone.Exceptions + together.Exceptions);
        Measure.Report("memory_growth", Math.Max(alone.Growth, together.Growth));
    }

    private static (int Exceptions, double Growth) Play(GameSetup setup, params Script[] players)
    {
        if (setup.PlaySeconds == 0)
            return default;

        using var scenario = new Scenario(setup);
        var peers = Enumerable.Range(0, players.Length).ToList();
        var played = scenario.Play(players);
        Task.WaitAny(played);
        var faults = peers.SelectMany(peer => scenario.Note(Soak.FaultsTopic(peer))?.Split("\n\n") ?? []).Distinct().ToList();
        if (played.Exception is { } failure)
            faults.Add(failure.GetBaseException().Message);
        faults.ForEach(Console.Error.WriteLine);
        return (faults.Count, peers.Max(peer => double.Parse(scenario.Note(Soak.GrowthTopic(peer)) ?? "0", CultureInfo.InvariantCulture)));
    }
}
