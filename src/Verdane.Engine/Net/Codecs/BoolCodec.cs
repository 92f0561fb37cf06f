/*
 * Writes a flag as 1 or 0 and reads every word but 0 as true, so any pattern is readable.
 */
namespace Verdane.Engine.Net;

/// <summary>A flag in one word.</summary>
public sealed class BoolCodec : NetCodec<bool>
{
    public static BoolCodec Instance { get; } = new();

    public override int Size => 1;

    public override void Write(Span<int> words, bool value) => words[0] = value ? 1 : 0;

    public override bool Read(ReadOnlySpan<int> words, NetRunner runner) => words[0] != 0;
}
