namespace Verdane.Relay;

/// <summary>
/// What a game has sent and the relay has yet to deal with. It is one piece of memory, so that a thousand tiny messages take no more than they say.
/// </summary>
internal sealed class Inbox
{
    /// <summary>What it holds on to while it is empty. Entering a room takes far more, but only once.</summary>
    private const int MostKept = 4 * 1024;

    private byte[] bytes = [];
    private int begin;

    /// <summary>Where the last whole message ends. Behind it comes what has arrived of the next.</summary>
    private int endOfMessages;
    private int end;

    public bool HasMessages => endOfMessages > begin;

    public int Length => end - begin;

    public ReadOnlySpan<byte> Messages => bytes.AsSpan(begin..endOfMessages);

    /// <param name="part">Whole messages, the last of which may go on in what comes next.</param>
    /// <param name="goesOn">Whether it does.</param>
    public void Add(ReadOnlySpan<byte> part, bool goesOn)
    {
        if (end + part.Length > bytes.Length)
            MakeRoom(part.Length);

        part.CopyTo(bytes.AsSpan(end));
        end += part.Length;
        endOfMessages = goesOn ? endOfMessages : end;
    }

    public void Remove(int length)
    {
        begin += length;
        if (Length == 0 && bytes.Length > MostKept)
            (bytes, begin, endOfMessages, end) = ([], 0, 0, 0);
    }

    private void MakeRoom(int length)
    {
        // As long as half of it is free, moving what is left costs no more than what has come since.
        var target = 2 * (Length + length) > bytes.Length ? new byte[2 * (Length + length)] : bytes;
        bytes.AsSpan(begin..end).CopyTo(target);
        (bytes, begin, endOfMessages, end) = (target, 0, endOfMessages - begin, Length);
    }
}
