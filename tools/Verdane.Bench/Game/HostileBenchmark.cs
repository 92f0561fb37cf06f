using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>
/// A modified game tries all that it can spawn and call on two friends who fight in the town. Several pairs share the attacks. What any of
/// them felt goes to the error stream.
/// </summary>
internal sealed class HostileBenchmark : IBenchmark
{
    /// <summary>For the modified games and the relays. Each honest one has a core of its own.</summary>
    private const int OtherCores = 2;

    public string Name => "hostile";

    public void Run()
    {
        var rooms = (int)Measure.Option("rooms", Math.Max(1, (Environment.ProcessorCount - OtherCores) / 2));
        var setup = new GameSetup
        {
            PlaySeconds = Measure.Option("seconds", 10),
            WatchSeconds = Measure.Option("watch", 60),
            Attacks = Measure.Word("only"),
            SharesAddress = Measure.Option("home", 0) != 0,
            HasManyHomes = Measure.Option("homes", 1) > 1,
            AttackStep = rooms,
            Patience = 12 * 3600,
        };
        var reports = new List<RoomReport>();
        Task.WaitAll([.. Enumerable.Range(0, rooms).Select(room => HostileRun.Play(setup with { FirstAttack = room }, Add))]);

        Measure.Report("attacks", reports.Count);
        Measure.Report("longest_frame_ms", reports.Max(static report => report.WorstFrame));
        Measure.Report("thrown_out", reports.Sum(static report => report.ThrownOut));
        Measure.Report("lost", reports.Sum(static report => report.Losses.Count()));
        Measure.Report("late_deeds", reports.Count(static report => report.IsSlow));

        void Add(RoomReport report)
        {
            lock (reports)
                reports.Add(report);
            Console.Error.WriteLine($"{(report.IsHarmless ? "  " : "! ")}{report}");
        }
    }
}
