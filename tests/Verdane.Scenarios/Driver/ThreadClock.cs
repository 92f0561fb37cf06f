using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Verdane.Scenarios;

/// <summary>Counts only the time for which the calling thread had a core, so that a busy machine hardly changes what is measured.</summary>
public static unsafe partial class ThreadClock
{
    private const int CallingThread = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return Stopwatch.GetElapsedTime(0).TotalMilliseconds;

            var time = stackalloc long[2];
            _ = ReadClock(CallingThread, time);
            return time[0] * 1e3 + time[1] / 1e6;
        }
    }

    /// <param name="clock">Which clock.</param>
    /// <param name="time">Receives the seconds, and the nanoseconds beyond them.</param>
    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, long* time);
}
