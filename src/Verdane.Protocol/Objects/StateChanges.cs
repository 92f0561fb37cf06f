namespace Verdane.Protocol;

/// <summary>
/// Packs the changed words of several objects. Each object is its id (less the one before), then groups: how many words to skip, a
/// byte that marks which of the next seven changed and whether another group follows, and a number for each mark.
/// </summary>
/// <remarks>
/// A game sends the new words, because the relay drops what arrives after a loss of authority. The relay's stream has no such gaps, so
/// it sends differences, which are far shorter.
/// </remarks>
public sealed class StateChanges
{
    private const int GroupSize = 7;
    private const int MoreGroups = 1 << GroupSize;

    private readonly WireWriter writer = new();
    private uint lastId;

    public ReadOnlySpan<byte> Written => writer.Written;

    public void Clear()
    {
        writer.Clear();
        lastId = 0;
    }

    /// <summary>Adds the new words where the two states differ, and brings <paramref name="known"/> up to date.</summary>
    public void Add(uint id, ReadOnlySpan<int> current, Span<int> known)
    {
        var skip = current.CommonPrefixLength(known);
        if (skip == current.Length)
            return;

        writer.Signed((int)(id - lastId));
        lastId = id;
        for (var start = skip; start < current.Length;)
        {
            var end = Math.Min(start + GroupSize, current.Length);
            var nextSkip = current[end..].CommonPrefixLength(known[end..]);
            writer.Count(skip);
            AddGroup(current[start..end], known[start..end], hasMore: end + nextSkip < current.Length);
            skip = nextSkip;
            start = end + nextSkip;
        }
    }

    /// <summary>Reads the id that opens an object's changes. <paramref name="lastId"/> is 0 for the first.</summary>
    public static uint ReadId(ref WireReader reader, uint lastId) => lastId + (uint)reader.Signed();

    /// <summary>
    /// Adds another's changes as differences to the known state, and brings that up to date. It takes as long as there are changes, however
    /// large the object is.
    /// </summary>
    public void Forward(uint id, ref WireReader changes, Span<int> known)
    {
        // Whatever is malformed throws here, before any of it counts.
        var ahead = changes;
        Apply(ref ahead, []);

        writer.Signed((int)(id - lastId));
        lastId = id;
        Read(ref changes, known, writer);
    }

    /// <summary>Adds an object's differences to its words. Changes beyond their end are skipped, so no words skips them all.</summary>
    public static void Apply(ref WireReader reader, Span<int> words) => Read(ref reader, words, differences: null);

    /// <param name="differences">Given when the changes hold new words, for what these come to.</param>
    private static void Read(ref WireReader reader, Span<int> words, WireWriter? differences)
    {
        var start = 0;
        int marks;
        do
        {
            var skip = reader.Count(Limits.WordsInObject);
            start += skip;
            if (start >= Limits.WordsInObject)
                throw new WireException("a state is too long");

            marks = reader.Byte();
            differences?.Count(skip).Byte((byte)marks);
            for (var i = 0; i < GroupSize; i++, start++)
            {
                if ((marks & (1 << i)) == 0)
                    continue;

                var number = reader.Signed();
                if (start < words.Length)
                {
                    number -= differences is null ? 0 : words[start];
                    words[start] += number;
                }

                differences?.Signed(number);
            }
        }
        while ((marks & MoreGroups) != 0);
    }

    private void AddGroup(ReadOnlySpan<int> current, Span<int> known, bool hasMore)
    {
        var marks = hasMore ? MoreGroups : 0;
        for (var i = 0; i < current.Length; i++)
            marks |= current[i] == known[i] ? 0 : 1 << i;

        writer.Byte((byte)marks);
        for (var i = 0; i < current.Length; i++)
        {
            if (current[i] != known[i])
                writer.Signed(current[i]);
        }

        current.CopyTo(known);
    }
}
