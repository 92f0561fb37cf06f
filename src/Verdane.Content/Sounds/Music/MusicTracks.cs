/*
 * Arranges Scores into full pieces of three verses. Song and Fight work out the length from the
 * Score and hand the bank a recipe, in which Fireside, Wilderness or Onslaught lays down the
 * accompaniment bar by bar and then the tune verse by verse through PlayTune. The bar counter runs
 * on through the verses, and ChordNote wraps it round to the chords. Verses are counted from 0,
 * and each one adds or changes an instrument, so that the repeats grow. Reverberation comes last
 * in each arrangement.
 */
namespace Verdane.Content.Sounds;

/// <summary>The three moods of music, and the story's last. Songs come to an end; battle music loops.</summary>
public static class MusicTracks
{
    private const int Verses = 3;
    /// <summary>
    /// Seconds left for the closing chord: its last note starts 0.36 s in and rings for 4.5 s,
    /// which leaves about a second for the reverberation.
    /// </summary>
    private const float Ending = 6;

    /// <summary>
    /// Must stay above the tracks, whose initializers use it through Song and Fight.
    /// </summary>
    private static readonly SoundBank Bank = new("Music") { IsStereo = true };

    /// <summary>A guitar by the fire.</summary>
    public static SoundClip[] Camp { get; } =
    [
        Song("Embers", Fireside, new Score(2, Score.Major, 78, "15641545",
            "3...5.3. 2.....12 3...1.3. 4..3..1. 3...5.8. 7...5... 6.5.4.3. 2.......")),
        Song("Homeward", Fireside, new Score(0, Score.Major, 70, "14156425",
            "5..58... 6...4.6. 5..3..1. 2....... 3..36... 8...6.4. 4..32.4. 5...2...")),
    ];

    /// <summary>A lone piano over slow strings.</summary>
    public static SoundClip[] Outside { get; } =
    [
        Song("EmptyRoads", Wilderness, new Score(-1, Score.Minor, 66, "16371645",
            "5.....3. 8....... 7...5... 4.....2. 3...5... 8...6... 6..54... 5.......")),
        Song("Overgrown", Wilderness, new Score(2, Score.Dorian, 62, "14173475",
            "1...5... 6.....4. 5....... ....2.4. 5...7... 8...6... 4...2... 5.......")),
    ];

    /// <summary>Drums over a driving bass.</summary>
    public static SoundClip[] Battle { get; } =
    [
        Fight("Surrounded", new Score(2, Score.Phrygian, 126, "11211762",
            "1.....5. ........ 6...4.2. 1....... 8.....5. 7...4... 6...3... 2...4.2.")),
        Fight("NoWayBack", new Score(4, Score.Minor, 134, "11661145",
            "5..5..3. ....1... 6..6..8. ........ 5..5..8. ....9.8. 6...4... 5...7...")),
    ];

    /// <summary>For the night on which the ships answer.</summary>
    public static SoundClip Landfall { get; } = Song("Landfall", Wilderness, new Score(0, Score.Major, 110, "15641545",
        "5...3... 2.....5. 6...5... 4...3... 5...8... 7...5... 6..5.4.3 2......."));

    /// <summary>
    /// At 78 beats a minute an eighth lasts 0.385 s and a verse of eight bars 24.6 s, so the song
    /// takes about 79.8 s.
    /// </summary>
    private static SoundClip Song(string name, Action<Synth, Score> arrange, Score score) =>
        Bank.Once(score.Verse * Verses + Ending, -19, s => arrange(s, score), name);

    /// <summary>
    /// Has no Ending, since Onslaught plays no closing chord and the loop has to be a whole number
    /// of bars.
    /// </summary>
    private static SoundClip Fight(string name, Score score) => Bank.Loop(score.Verse * Verses, -18, s => Onslaught(s, score), name);

    private static void Fireside(Synth s, Score score)
    {
        // Scale steps above the chord's root, one for each eighth of the bar: root, fifth, octave,
        // tenth, and the twelfth as the peak.
        ReadOnlySpan<int> picking = [0, 4, 7, 9, 4, 7, 11, 9];
        for (var bar = 0; bar < score.Chords.Length * Verses; bar++)
        {
            var at = bar * score.Bar;
            for (var eighth = 0; eighth < picking.Length; eighth++)
            {
                // An octave below the chord. In the first bar of Embers, step 9 is note 18 and is
                // plucked as 6.
                var pluck = s.Pluck(Notes.Hertz(score.ChordNote(bar, picking[eighth]) - 12), 2.4f, s.Between(1200, 2000)).LowPass(3200);
                var level = eighth == 0 ? 0.5f : s.Between(0.24f, 0.36f);
                // Each pluck comes up to 18 ms late, so that the picking does not sound
                // mechanical.
                s.Add(pluck, level, at + eighth * score.Eighth + s.Between(0, 0.018f), picking[eighth] * 0.06f - 0.5f);
            }

            // Strings join only in the third verse, from bar 16 when there are eight chords.
            if (bar >= score.Chords.Length * 2)
                Strings(s, score, bar, 900, 0.12f);
        }

        // The first verse has no tune; the guitar brings it in the second, and a piano doubles it
        // an octave higher in the third.
        PlayTune(s, score, 1, 0.5f, note => s.Pluck(Notes.Hertz(note), 2.6f, 2600).LowPass(4000));
        PlayTune(s, score, 2, 0.3f, note => s.Ring(Timbre.Piano, Notes.Hertz(note + 12), 2.6f));
        Close(s, score, note => s.Pluck(Notes.Hertz(note), 4.5f, 1600));
        s.Reverberate(0.3f, 1.9f);
    }

    private static void Wilderness(Synth s, Score score)
    {
        for (var bar = 0; bar < score.Chords.Length * Verses; bar++)
        {
            var at = bar * score.Bar;
            Strings(s, score, bar, 650, 0.14f);
            s.Add(Piano(score.ChordNote(bar, 0) - 12), 0.3f, at, -0.2f);
            if (bar >= score.Chords.Length)
            {
                // From the second verse the fifth and the tenth answer the bass note, the tenth on
                // an eighth picked at random.
                s.Add(Piano(score.ChordNote(bar, 4) - 12), 0.16f, at + score.Eighth * 2, -0.3f);
                s.Add(Piano(score.ChordNote(bar, 9) - 12), 0.14f, at + score.Eighth * s.OneOf(3, 5), 0.1f);
            }
        }

        PlayTune(s, score, 0, 0.3f, Piano);
        PlayTune(s, score, 1, 0.14f, note => s.Ring(Timbre.Chime, Notes.Hertz(note + 12), 3.5f).Fade(0.02f, 0));
        PlayTune(s, score, 2, 0.32f, note => Piano(note + 12));
        Close(s, score, Piano);
        s.Reverberate(0.55f, 3.6f);

        Wave Piano(int note) => s.Ring(Timbre.Piano, Notes.Hertz(note), 4.5f).Fade(0.004f, 0);
    }

    private static void Onslaught(Synth s, Score score)
    {
        for (var bar = 0; bar < score.Chords.Length * Verses; bar++)
        {
            Strings(s, score, bar, 1100, 0.16f);
            for (var eighth = 0; eighth < 8; eighth++)
            {
                var at = bar * score.Bar + eighth * score.Eighth;
                // Accents fall on eighths 0, 3 and 6, which splits the bar into 3 + 3 + 2; Drums
                // puts its thuds on the same ones.
                var isAccent = eighth % 3 == 0;
                // The last eighth jumps up an octave to lead into the next bar.
                var note = score.ChordNote(bar, eighth == 7 ? 7 : 0) - 24;
                // Lasts longer than its eighth, so the notes run into each other without gaps.
                var bass = s.Buzz(score.Eighth * 1.6f, Notes.Hertz(note)).LowPass(isAccent ? 1600 : 800, 220).Drive(2).Decay(0.004f);
                s.Add(bass, isAccent ? 0.5f : 0.33f, at);
                // Fills take the second half of every fourth bar.
                Drums(s, score, at, eighth, isFill: bar % 4 == 3 && eighth >= 4);
            }
        }

        PlayTune(s, score, 1, 0.22f, note => s.Buzz(0.9f, Notes.Hertz(note)).LowPass(900, 1900, 700).Swell(0, 1, 0.7f, 0.5f, 0.3f, 0));
        PlayTune(s, score, 2, 0.25f, note => s.Ring(Timbre.Piano, Notes.Hertz(note + 12), 1.6f));
        s.Reverberate(0.22f, 1.5f);
    }

    private static void Drums(Synth s, Score score, float at, int eighth, bool isFill)
    {
        if (eighth % 3 == 0)
            s.Thud(58, 0.4f, eighth == 0 ? 0.8f : 0.55f, at);

        if (eighth == 4)
        {
            s.Snap(1800, 0.2f, 0.4f, at);
            s.Strike(Timbre.Drum, 185, 0.16f, 0.3f, at);
        }

        // The first value is at itself, so the exact comparison below is reliable and makes the
        // off-beat hiss half as loud.
        foreach (var sixteenth in (ReadOnlySpan<float>)[at, at + score.Eighth / 2])
        {
            s.Add(s.Hiss(0.05f).Band(1, 7000).Decay(0.003f), sixteenth == at ? 0.12f : 0.06f, sixteenth, 0.4f);
            // Fills only come with eighths 4 to 7, for which the drum falls from 152 to 101 Hz and
            // moves across from 0.4 to -0.5.
            if (isFill)
                s.Add(s.Ring(Timbre.Drum, 220 - eighth * 17, 0.3f), 0.35f, sixteenth, 1.6f - eighth * 0.3f);
        }
    }

    /// <summary>
    /// Each chord lasts 1.3 bars, so it fades out under the start of the next. The third stays an
    /// octave above the close position, which keeps the chord open: -10, -3 and 6 for the first bar
    /// of Embers.
    /// </summary>
    private static void Strings(Synth s, Score score, int bar, float brightness, float level) =>
        s.Pad(score.Bar * 1.3f, brightness, level, bar * score.Bar,
            score.ChordNote(bar, 0) - 12, score.ChordNote(bar, 4) - 12, score.ChordNote(bar, 2));

    /// <summary>
    /// The instrument is called anew for each note and gets semitones from middle C, so callers
    /// transpose inside it. How long a note rings is up to the instrument, not to the gap before
    /// the next.
    /// </summary>
    private static void PlayTune(Synth s, Score score, int verse, float level, Func<int, Wave> instrument)
    {
        foreach (var (at, note) in score.Melody())
            s.Add(instrument(note), level * s.Between(0.8f, 1), verse * score.Verse + at, 0.25f);
    }

    /// <summary>Ends a song on its first chord, slowly spread.</summary>
    private static void Close(Synth s, Score score, Func<int, Wave> instrument)
    {
        // Five notes from the root to two octaves above it, 0.09 s apart, starting exactly where
        // the last verse ends.
        foreach (var (index, steps) in new[] { 0, 4, 7, 9, 14 }.Index())
            s.Add(instrument(score.ChordNote(0, steps) - 12), 0.25f, score.Verse * Verses + index * 0.09f, index * 0.15f - 0.3f);
    }
}
