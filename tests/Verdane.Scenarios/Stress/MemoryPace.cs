namespace Verdane.Scenarios;

/// <summary>
/// How long a frame waits whenever it needs something from memory. That differs from machine to machine and from day to day, as others use
/// up the cache that all cores share.
/// </summary>
internal static class MemoryPace
{
    private const int Bytes = 8 << 20;
    private const int IntsPerCacheLine = 16;
    private const int Rounds = 100;
    private const int StepsPerRound = 1000;

    /// <summary>About what a frame leaves of a sixtieth of a second. By then others have emptied even the core's own cache.</summary>
    private const int PauseMilliseconds = 14;

    /// <summary>The nanoseconds from one place to another in random order, in the middle one of many rounds.</summary>
    public static double MedianStep()
    {
        var memory = new int[Bytes / sizeof(int)];
        var places = Enumerable.Range(0, memory.Length / IntsPerCacheLine).Select(static line => line * IntsPerCacheLine).ToArray();
        new Random(1).Shuffle(places);
        foreach (var (index, place) in places.Index())
            memory[place] = places[(index + 1) % places.Length];

        var steps = new List<double>();
        var at = 0;
        for (var round = 0; round < Rounds; round++)
        {
            Thread.Sleep(PauseMilliseconds);
            var started = ThreadClock.Milliseconds;
            at = Walk(memory, at);
            steps.Add((ThreadClock.Milliseconds - started) * 1e6 / StepsPerRound);
        }

        return FrameRecord.Percentile(steps, 50, static step => step);
    }

    /// <summary>Each place says which is next, so that no step can begin before the one before it has ended.</summary>
    private static int Walk(int[] memory, int place)
    {
        for (var step = 0; step < StepsPerRound; step++)
            place = memory[place];
        return place;
    }
}
