using System.Diagnostics;

namespace Verdane.Protocol;

/// <summary>
/// What a game has written and not sent yet, in order. In a room it leaves only as the relay allows it, so that nobody is taken for a flooder
/// whom others make say much.
/// </summary>
internal sealed class Outbox(Action<ReadOnlySpan<byte>> send)
{
    private const int LargestBatch = 8 * 1024;

    private readonly Queue<byte[]> full = new();
    private readonly WireWriter last = new();

    /// <summary>What is to be told when all that was written before it has left, and how many bytes that were.</summary>
    private readonly Queue<(long Place, Departure Departure)> awaited = new();
    private long bytesSent;
    private int bytesInFull;
    private bool isEnteringRoom;

    /// <summary>The bytes that may still leave. Outside rooms the relay counts otherwise.</summary>
    private long credit = long.MaxValue;

    /// <summary>What will be left of the credit once all that waits is sent. Less than nothing if that has to wait.</summary>
    public long Left => credit - bytesInFull - last.Length;

    public bool IsEmpty => bytesInFull + last.Length == 0;

    public WireWriter Begin(ToRelay message)
    {
        if (last.Length > LargestBatch)
        {
            full.Enqueue(last.Written.ToArray());
            bytesInFull += last.Length;
            last.Clear();
        }

        isEnteringRoom |= message == ToRelay.JoinRoom;
        return last.Begin(message);
    }

    /// <summary>Tells when all that has been written so far leaves.</summary>
    public Departure Await()
    {
        var departure = new Departure();
        awaited.Enqueue((bytesSent + bytesInFull + last.Length, departure));
        return departure;
    }

    public void Allow(int bytes) => credit += bytes;

    /// <summary>Sends what may leave. Whole messages do, so the last of them can take more than is left.</summary>
    public void Flush()
    {
        while (credit > 0 && full.TryDequeue(out var batch))
        {
            bytesInFull -= batch.Length;
            credit -= batch.Length;
            bytesSent += batch.Length;
            send(batch);
        }

        if (credit > 0 && last.Length > 0)
        {
            credit -= last.Length;
            bytesSent += last.Length;
            send(last.Written);
            last.Clear();
        }

        while (awaited.TryPeek(out var next) && next.Place <= bytesSent)
            awaited.Dequeue().Departure.At = Stopwatch.GetTimestamp();

        if (IsEmpty && isEnteringRoom)
            (isEnteringRoom, credit) = (false, 0);
    }
}
