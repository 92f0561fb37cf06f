using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Verdane.Scenarios;

/// <summary>Tells the games of a scenario when a busy machine holds one of them up: what the others wait for may be its to do.</summary>
internal sealed class Pulses(string folder, int peer, int playerCount) : IDisposable
{
    private const double LongestBeat = 0.1;

    /// <summary>Seconds after which a game has gone, or hangs.</summary>
    private const double LongestHold = 30;

    private readonly SafeFileHandle file =
        File.OpenHandle(Path.Combine(folder, "pulses"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite);

    private readonly long[] beats = new long[playerCount];

    /// <summary>Called once a frame. False while another game is held up, or has yet to begin.</summary>
    public bool Beat()
    {
        Write(Stopwatch.GetTimestamp());
        RandomAccess.Read(file, MemoryMarshal.AsBytes(beats.AsSpan()), 0);
        return !Array.Exists(beats, static beat => beat == 0 || Stopwatch.GetElapsedTime(beat).TotalSeconds is > LongestBeat and < LongestHold);
    }

    public void Dispose()
    {
        Write(long.MaxValue);
        file.Dispose();
    }

    private void Write(long beat) => RandomAccess.Write(file, MemoryMarshal.AsBytes(new ReadOnlySpan<long>(ref beat)), peer * sizeof(long));
}
