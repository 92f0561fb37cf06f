namespace Verdane.Protocol;

/// <summary>
/// What a game has written and the relay has yet to get, in order. In a room it leaves only as the relay allows it, so that nobody is taken for
/// a flooder whom others make say much.
/// </summary>
/// <param name="send">Sends a parcel, which is to be acknowledged later.</param>
internal sealed class Outbox(Outbox.Sending send)
{
    private const int LargestBatch = 8 * 1024;

    private readonly Queue<(byte[] Bytes, Parcel Parcel)> full = new();
    private readonly WireWriter last = new();
    private readonly Queue<Parcel> underWay = new();
    private int bytesInFull;
    private bool isEnteringRoom;

    /// <summary>The bytes that may still leave. Outside rooms the relay counts otherwise.</summary>
    private long credit = long.MaxValue;

    public delegate void Sending(ReadOnlySpan<byte> bytes, Parcel parcel);

    /// <summary>What will be left of the credit once all that waits is sent. Less than nothing if that has to wait.</summary>
    public long Left => credit - bytesInFull - last.Length;

    public bool IsEmpty => bytesInFull + last.Length == 0;

    /// <summary>What the latest message goes with.</summary>
    public Parcel Latest { get; private set; } = new();

    /// <summary>What was sent first of all that the relay has yet to acknowledge.</summary>
    public Parcel? OldestUnderWay => underWay.TryPeek(out var oldest) ? oldest : null;

    public WireWriter Begin(ToRelay message)
    {
        if (last.Length > LargestBatch)
        {
            full.Enqueue((last.Written.ToArray(), Latest));
            bytesInFull += last.Length;
            ClearLast();
        }

        isEnteringRoom |= message == ToRelay.JoinRoom;
        return last.Begin(message);
    }

    public void Allow(int bytes) => credit += bytes;

    /// <summary>Sends what may leave. Whole messages do, so the last of them can take more than is left.</summary>
    public void Flush()
    {
        while (credit > 0 && full.TryDequeue(out var batch))
        {
            bytesInFull -= batch.Bytes.Length;
            Send(batch.Bytes, batch.Parcel);
        }

        if (credit > 0 && last.Length > 0)
        {
            Send(last.Written, Latest);
            ClearLast();
        }

        if (IsEmpty && isEnteringRoom)
            (isEnteringRoom, credit) = (false, 0);
    }

    /// <summary>Parcels overtake each other, but the relay opens them in order.</summary>
    public void Acknowledge(Parcel parcel)
    {
        parcel.Unacknowledged--;
        while (OldestUnderWay is { Unacknowledged: 0 })
            underWay.Dequeue().HasArrived = true;
    }

    private void Send(ReadOnlySpan<byte> bytes, Parcel parcel)
    {
        credit -= bytes.Length;
        underWay.Enqueue(parcel);
        send(bytes, parcel);
    }

    private void ClearLast()
    {
        last.Clear();
        Latest = new Parcel();
    }
}
