namespace Verdane.Content.Sounds;

/// <summary>A piece in four-four: a chord for each bar, and a tune written in degrees of its scale.</summary>
/// <param name="Tonic">In semitones from middle C.</param>
/// <param name="Chords">The degree that each bar's chord stands on, with 1 for the tonic.</param>
/// <param name="Tune">Eight characters a bar, with spaces between bars: a degree from 1 to 9, or a dot to let the last one ring.</param>
internal sealed record Score(int Tonic, int[] Scale, float BeatsPerMinute, string Chords, string Tune)
{
    public static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11];
    public static readonly int[] Minor = [0, 2, 3, 5, 7, 8, 10];
    public static readonly int[] Dorian = [0, 2, 3, 5, 7, 9, 10];
    public static readonly int[] Phrygian = [0, 1, 3, 5, 7, 8, 10];

    public float Eighth => 30 / BeatsPerMinute;

    public float Bar => Eighth * 8;

    /// <summary>The length of one pass through the chords.</summary>
    public float Verse => Bar * Chords.Length;

    /// <summary>The note so many steps of the scale above the root of a bar's chord, kept near the tonic.</summary>
    public int ChordNote(int bar, int steps)
    {
        var root = Chords[bar % Chords.Length] - '1';
        return Note(root + steps) - (root > 3 ? 12 : 0);
    }

    /// <summary>The tune's notes, with their times from the start of a verse.</summary>
    public IEnumerable<(float At, int Note)> Melody() =>
        Tune.Replace(" ", "").Index().Where(slot => slot.Item != '.').Select(slot => (slot.Index * Eighth, Note(slot.Item - '1')));

    private int Note(int steps) => Tonic + Scale[steps % Scale.Length] + 12 * (steps / Scale.Length);
}
