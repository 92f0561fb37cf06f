using System.Text;
using System.Text.RegularExpressions;

namespace Verdane.Content.Sounds;

/// <summary>People's talk: a murmur that follows the syllables, pauses and questions of a text, at a pace fit for reading it.</summary>
public static partial class Speech
{
    private const float SyllableSeconds = 0.17f;
    private const float ShortestLine = 1.3f;
    private const float BetweenLines = 0.3f;

    // There are hundreds of speeches, each quick to make and heard once.
    private static readonly SoundBank Bank = new("Speech") { CachesLongClips = false };

    /// <summary>A syllable (consonants, then vowels), a lone digit or letter of another script, a gap, or punctuation.</summary>
    [GeneratedRegex(@"(?<lead>[a-z-[aeiouy]]*)(?<vowels>[aeiouy]+)|(?<vowels>[\p{L}\d-[a-z]])|(?<pause>[.!?,;:…—]+|\s+)")]
    private static partial Regex Piece { get; }

    /// <summary>Tags, placeholders and the accents that normalising splits off.</summary>
    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}|\p{Mn}")]
    private static partial Regex Unspoken { get; }

    /// <param name="hertz">The speaker's pitch: about 85 to 140 for a man, and 170 to 260 for a woman.</param>
    /// <param name="lines">One text for each subtitle.</param>
    public static SpokenLines Say(float hertz, params IReadOnlyList<string> lines)
    {
        var syllables = new List<Syllable>();
        var timings = new List<(float Start, float End)>();
        var clock = 0.1f;
        foreach (var line in lines)
        {
            var end = MathF.Max(clock + ShortestLine, Plan(line, clock, syllables));
            timings.Add((clock, end));
            clock = end + BetweenLines;
        }

        var throat = new Throat(hertz, Scalar.Mix(1.08f, 0.82f, Scalar.Share(85, 260, hertz)), hertz < 100 ? 0.2f : 0.06f, 0.12f);
        var name = $"{(int)hertz}-{Synth.SeedOf(string.Join('\n', lines)):x8}";
        return new SpokenLines(Bank.Once(clock, -18, s => Speak(s, throat, syllables), name), timings);
    }

    /// <summary>Lays out a line's syllables from a moment on, and returns when it ends.</summary>
    private static float Plan(string line, float clock, List<Syllable> syllables)
    {
        var inSentence = 0;
        var startsWord = true;
        foreach (Match piece in Piece.Matches(Unspoken.Replace(line.Normalize(NormalizationForm.FormD).ToLowerInvariant(), "")))
        {
            if (piece.Groups["pause"].Success)
            {
                if (EndsSentence(piece.Value) && inSentence > 0)
                {
                    syllables[^1] = syllables[^1] with { Glide = GlideBefore(piece.Value), Seconds = syllables[^1].Seconds * 1.5f };
                    inSentence = 0;
                }

                clock += LengthOfPause(piece.Value);
                startsWord = true;
                continue;
            }

            // The voice sinks through a sentence, and lifts at the start of each word.
            var pitch = MathF.Max(0.92f, 1.1f - inSentence++ * 0.012f) * (startsWord ? 1.04f : 0.97f);
            var vowels = string.Concat(piece.Groups["vowels"].Value.Select(VowelFor));
            var seconds = SyllableSeconds * (startsWord ? 1.1f : 0.85f) + 0.02f * Math.Min(2, vowels.Length - 1);
            syllables.Add(new Syllable(clock, seconds, piece.Groups["lead"].Value.LastOrDefault('m'), vowels, pitch));
            clock += seconds;
            startsWord = false;
        }

        return clock;
    }

    private static bool EndsSentence(string mark) => mark.AsSpan().ContainsAny(".!?…");

    /// <summary>The voice rises towards a question mark, and falls towards a full stop.</summary>
    private static float GlideBefore(string mark) => mark.Contains('?') ? 1.35f : mark.Contains('!') ? 1.1f : 0.8f;

    private static float LengthOfPause(string mark) => EndsSentence(mark) ? 0.42f : char.IsWhiteSpace(mark[0]) ? 0.035f : 0.22f;

    private static char VowelFor(char letter) => "aeiou".Contains(letter) ? letter : "aieou"[letter % 5];

    private static void Speak(Synth s, Throat throat, List<Syllable> syllables)
    {
        foreach (var (at, seconds, consonant, vowels, pitch, glide) in syllables)
        {
            var isHissed = "scfzxjh".Contains(consonant);
            var isStopped = "ptkbdgq".Contains(consonant);
            if (isHissed)
                s.Add(s.Hiss(0.06f).Band(2, consonant is 's' or 'z' ? 5000 : 2600).Swell(0, 1, 0), 0.07f, at);
            else if (isStopped)
                s.Snap(consonant is 'p' or 'b' ? 700 : 2400, 0.02f, 0.1f, at + 0.015f);

            // Voiced consonants run on from the syllable before; the others break the voice for a moment.
            var gap = isHissed || isStopped ? 0.03f : 0;
            var note = pitch * s.Between(0.95f, 1.06f);
            var voice = throat.Utter(s, seconds - gap + 0.04f, $"m{vowels}{vowels}m", note * 0.98f, note * 1.02f, note * glide);
            s.Add(voice.LowPass(2200), pitch * s.Between(0.65f, 0.95f), at + gap);
        }
    }

    private sealed record Syllable(float At, float Seconds, char Consonant, string Vowels, float Pitch, float Glide = 0.96f);
}
