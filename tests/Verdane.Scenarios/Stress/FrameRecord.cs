using System.Diagnostics;

namespace Verdane.Scenarios;

/// <summary>What the frames of a stretch of play took.</summary>
internal static class FrameRecord
{
    private static readonly nint LastCore = (nint)1 << (Environment.ProcessorCount - 1);

    /// <summary>Has every frame drawn as far as the graphics card.</summary>
    public static void DrawDry(this PlayedGame game)
    {
        Display.Quality = QualityLevel.High;
        game.Host.Drawing += new DryDrawing(game.Window!.Renderer).Draw;
    }

    /// <summary>
    /// Keeps this thread, and those it starts from now on, off the core of the one that is measured. Friends have machines of their own, while
    /// here a scheduler may put several games onto one core as others idle.
    /// </summary>
    public static void LeaveLastCore() => RunOn(LastCore - 1);

    public static async Task<List<FrameCost>> RecordFrames(this PlayedGame game, float seconds)
    {
        var costs = new List<FrameCost>((int)(seconds * 120));
        RunOn(LastCore);

        // What the recording itself allocates belongs to no frame of the game: not its list, and no wait for each frame.
        await Wait.Frame;
        using var diary = game.Setup.ExplainsFrames ? new FrameDiary(game) : null;
        game.FrameEnded += costs.Add;
        await Wait.RealSeconds(seconds);
        game.FrameEnded -= costs.Add;
        return costs;
    }

    public static IEnumerable<(string Name, double Value)> FiguresOf(List<FrameCost> costs, float seconds) =>
    [
        ("frames_per_second", costs.Count / seconds),
        ("frame_ms", Percentile(costs, 50, static cost => cost.Milliseconds)),
        ("frame_p99_ms", Percentile(costs, 99, static cost => cost.Milliseconds)),
        ("core_ms", Percentile(costs, 50, static cost => cost.CoreMilliseconds)),
        ("core_p99_ms", Percentile(costs, 99, static cost => cost.CoreMilliseconds)),
        ("alloc_bytes_per_frame", costs.Average(static cost => cost.AllocatedBytes)),
        ("draw_calls", costs.Max(static cost => cost.DrawCalls)),
    ];

    public static double Percentile<T>(List<T> frames, int percent, Func<T, double> figure) =>
        frames.Select(figure).Order().ElementAt(frames.Count * percent / 100);

    private static void RunOn(nint cores)
    {
        // Elsewhere this would move all of the game's threads.
        if (OperatingSystem.IsLinux() && cores != 0)
            Process.GetCurrentProcess().ProcessorAffinity = cores;
    }
}
