using System.Text;

namespace Verdane.Engine.Net;

/// <summary>
/// A text as one code point a word, cut to a capacity. Each property has its own, which remembers the last text it decoded.
/// </summary>
public sealed class TextCodec(int capacity) : NetCodec<string?>
{
    private readonly int[] decodedWords = new int[capacity];
    private string decoded = "";

    public override int Size => capacity;

    public override void Write(Span<int> words, string? value)
    {
        words.Clear();
        var runes = (value ?? "").EnumerateRunes();
        for (var index = 0; index < capacity && runes.MoveNext(); index++)
            words[index] = runes.Current.Value;
    }

    public override string Read(ReadOnlySpan<int> words, NetRunner runner)
    {
        if (words.SequenceEqual(decodedWords))
            return decoded;

        var text = new StringBuilder();
        for (var index = 0; index < capacity && words[index] != 0; index++)
            text.Append((Rune.TryCreate(words[index], out var rune) ? rune : Rune.ReplacementChar).ToString());

        words.CopyTo(decodedWords);
        return decoded = text.ToString();
    }
}
