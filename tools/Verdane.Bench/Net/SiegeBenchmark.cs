using System.Diagnostics;
using Verdane.Relay.Tests;

namespace Verdane.Bench;

/// <summary>
/// Three hostile homes play random sequences against a relay. In each, all of them begin with the same, and the seeds go through all ways to begin.
/// A sequence that does harm goes to the error stream, without what it does not need.
/// </summary>
internal sealed class SiegeBenchmark : IBenchmark
{
    private const int Homes = 3;
    private const int MostRandomRaids = 3;

    /// <summary>With what it takes in peace, that makes a quarter of a second.</summary>
    private const double MostSecondsLate = 0.2;

    /// <summary>What a home may have the relay keep, with the garbage that is still to be collected.</summary>
    private const double MostMegabytes = 120;

    /// <summary>What the relay may send a home in a second: half of it voice, and some that it repeats.</summary>
    private const double MostMegabytesSent = 12;

    public string Name => "siege";

    public void Run()
    {
        var (played, harmful, latest, largest, most) = (0, 0, 0.0, 0.0, 0.0);
        var seed = (int)Measure.Option("seed", 0);
        List<Raid> openings =
            [.. Raid.OfEachKind(HostileHome.MostLines, seconds: 3, Pace.Greedy), .. Raid.OfJunk(seconds: 5), .. Raid.OfCrowds(seconds: 5)];
        for (var watch = Stopwatch.StartNew(); played == 0 || watch.Elapsed.TotalMinutes < Measure.Option("minutes", 10); seed++, played++)
        {
            var random = new Random(seed);
            List<Raid> raids = [.. Enumerable.Range(1, Homes).SelectMany(home => Enumerable.Range(0, random.Next(MostRandomRaids + 1))
                .Select(_ => Raid.Any(random, home))
                .Prepend(openings[seed % openings.Count] with { Home = home }))];
            var report = Play(raids, seed);
            Console.Error.WriteLine($"{(IsHarmful(report) ? "!" : " ")} seed {seed}: {Figures(report)}");
            latest = Math.Max(latest, report.Lateness);
            largest = Math.Max(largest, report.Megabytes / Homes);
            most = Math.Max(most, report.MegabytesSent);
            if (!IsHarmful(report))
                continue;

            harmful++;
            Shorten(raids, seed);
        }

        Measure.Report("sequences", played);
        Measure.Report("harmful", harmful);
        Measure.Report("late_ms", latest * 1000);
        Measure.Report("home_mb", largest);
        Measure.Report("sent_mb", most);
    }

    private static bool IsHarmful(SiegeReport report) =>
        report.Faults.Count > 0 || report.Lateness > MostSecondsLate
        || report.Megabytes > Homes * MostMegabytes || report.MegabytesSent > MostMegabytesSent;

    private static string Figures(SiegeReport report) =>
        $"{report.Lateness * 1000:0} ms late, {report.Megabytes:0} MB more, {report.MegabytesSent:0.0} MB a second sent to one home";

    private static SiegeReport Play(List<Raid> raids, int seed) => Siege.Play(raids, seed, Measure.Option("rest", 3));

    private static void Shorten(List<Raid> raids, int seed)
    {
        for (var index = raids.Count - 1; index >= 0; index--)
        {
            List<Raid> fewer = [.. raids.Where((_, other) => other != index)];
            if (IsHarmful(Play(fewer, seed)))
                raids = fewer;
        }

        var report = Play(raids, seed);
        foreach (var line in raids.Select(static raid => $"{raid}").Concat(report.Faults).Append(Figures(report)))
            Console.Error.WriteLine($"    {line}");
    }
}
