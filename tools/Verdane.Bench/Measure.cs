using System.Diagnostics;
using System.Globalization;
using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>What every benchmark needs.</summary>
internal static class Measure
{
    public const float Frame = 1 / 60f;

    public static string DataFolder { get; } = Path.Combine(Path.GetTempPath(), $"verdane-bench-{Environment.ProcessId}");

    public static EngineHost NewHost() => new(new HostOptions(DataFolder) { VirtualClock = true, Seed = 1 });

    /// <summary>A number given on the command line as <c>name=value</c>.</summary>
    public static float Option(string name, float usual) =>
        Word(name) is { Length: > 0 } given ? float.Parse(given, CultureInfo.InvariantCulture) : usual;

    /// <summary>The same for a text, which is empty if none was given.</summary>
    public static string Word(string name) =>
        Environment.GetCommandLineArgs().FirstOrDefault(argument => argument.StartsWith($"{name}=", StringComparison.Ordinal)) is { } given
            ? given[(name.Length + 1)..]
            : "";

    /// <summary>With <c>explain=1</c> on the command line, the longest frames are explained.</summary>
    public static bool Explains => Option("explain", 0) != 0;

    /// <summary>A lone player's clock is virtual while frames are explained, so that a busy machine adds no work to them.</summary>
    public static GameSetup Explained(GameSetup setup) => Explains ? setup with { ExplainsFrames = true, RealTime = false } : setup;

    public static void Report(string figure, double value) => Console.WriteLine(FormattableString.Invariant($"{figure} {value:0.###}"));

    /// <summary>Repeats the work until the JIT has had time to optimise it.</summary>
    public static void WarmUp(Action work, double seconds = 1)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds;)
            work();
    }

    /// <summary>The milliseconds of a core that each run took, in rising order.</summary>
    public static double[] Times(Action work, int runs)
    {
        var times = new double[runs];
        for (var run = 0; run < runs; run++)
        {
            var started = ThreadClock.Milliseconds;
            work();
            times[run] = ThreadClock.Milliseconds - started;
        }

        Array.Sort(times);
        return times;
    }

    public static double MedianMs(Action work, int runs = 500) => Times(work, runs)[runs / 2];

    public static double BytesPerRun(Action work, int runs = 200)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var run = 0; run < runs; run++)
            work();
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / runs;
    }
}
