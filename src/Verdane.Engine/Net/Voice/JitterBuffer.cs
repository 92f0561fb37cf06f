/*
 * Keeps each frame in the slot of its sequence number modulo 16 until TryTake hands it out in
 * order. Advance must be called with the passing time, or a missing frame would hold up the later
 * ones.
 */
namespace Verdane.Engine.Net;

/// <summary>Puts frames of voice back in order, and decides when a missing one is lost.</summary>
internal sealed class JitterBuffer
{
    private const int Slots = 16;
    private const float PatienceSeconds = 0.04f;

    private readonly List<byte>[] slots = [.. Enumerable.Range(0, Slots).Select(static _ => new List<byte>())];
    private uint? next;
    private int waiting;
    private float secondsStalled;

    public void Add(uint sequence, ReadOnlySpan<byte> frame)
    {
        // The signed difference survives wrapping: 1 is 2 ahead of 4294967295. A jump of 16 or
        // more either way starts afresh.
        if (next is not { } expected || Math.Abs((long)(int)(sequence - expected)) >= Slots)
            RestartAt(expected = sequence);

        var slot = slots[sequence % Slots];
        if ((int)(sequence - expected) < 0 || slot.Count > 0 || frame.IsEmpty)
            return;

        slot.AddRange(frame);
        waiting++;
    }

    public void Advance(float seconds) => secondsStalled = waiting > 0 ? secondsStalled + seconds : 0;

    /// <summary>Copies out the next frame if it is due. A lost frame has no length.</summary>
    public bool TryTake(Span<byte> frame, out int length)
    {
        var slot = slots[next.GetValueOrDefault() % Slots];
        length = slot.Count;
        // A gap is given up once later frames have waited 0.04 s. Skipping it keeps the stall
        // time, so further gaps directly behind it go at once.
        if (waiting == 0 || (length == 0 && secondsStalled < PatienceSeconds))
            return false;

        if (length > 0)
        {
            slot.CopyTo(frame);
            slot.Clear();
            waiting--;
            secondsStalled = 0;
        }

        next++;
        return true;
    }

    private void RestartAt(uint sequence)
    {
        foreach (var slot in slots)
            slot.Clear();

        waiting = 0;
        next = sequence;
    }
}
