using System.Diagnostics;

namespace Verdane.Protocol;

/// <summary>
/// What a game has written and not sent yet, in order. In a room it leaves only as the relay allows it, so that nobody is taken for a flooder
/// whom others make say much.
/// </summary>
internal sealed class Outbox(Action<ReadOnlySpan<byte>> send)
{
    private const int LargestBatch = 8 * 1024;

    private readonly Queue<(byte[] Bytes, int Cost)> full = new();
    private readonly WireWriter last = new();
    private int costOfFull;
    private int surcharges;
    private bool isEnteringRoom;

    /// <summary>The bytes that may still leave. Outside rooms the relay counts otherwise.</summary>
    private long credit = long.MaxValue;

    /// <summary>What will be left of the credit once all that waits is sent. Less than nothing if that has to wait.</summary>
    public long Left => credit - costOfFull - CostOfLast;

    public bool IsEmpty => costOfFull + CostOfLast == 0;

    /// <summary>When something last had to wait for the relay to allow it.</summary>
    public long HeldUntil { get; private set; }

    private int CostOfLast => last.Length + surcharges;

    public WireWriter Begin(ToRelay message)
    {
        if (CostOfLast > LargestBatch)
        {
            full.Enqueue((last.Written.ToArray(), CostOfLast));
            costOfFull += CostOfLast;
            surcharges = 0;
            last.Clear();
        }

        isEnteringRoom |= message == ToRelay.JoinRoom;
        surcharges += Limits.SurchargeFor(message);
        return last.Begin(message);
    }

    public void Allow(int bytes) => credit += bytes;

    /// <summary>Sends what may leave. Whole messages do, so the last of them can take more than is left.</summary>
    public void Flush()
    {
        while (credit > 0 && full.TryDequeue(out var batch))
        {
            costOfFull -= batch.Cost;
            credit -= batch.Cost;
            send(batch.Bytes);
        }

        if (credit > 0 && last.Length > 0)
        {
            credit -= CostOfLast;
            surcharges = 0;
            send(last.Written);
            last.Clear();
        }

        if (!IsEmpty)
            HeldUntil = Stopwatch.GetTimestamp();
        else if (isEnteringRoom)
            (isEnteringRoom, credit) = (false, 0);
    }
}
