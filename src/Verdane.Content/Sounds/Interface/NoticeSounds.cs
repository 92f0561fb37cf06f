/*
 * Turns short rows of note numbers into the notices a player hears. Jingle plays a few notes on
 * one timbre for small events, Fanfare adds a drum and a held chord for large ones, and Sting is
 * the quick phrase for kills. The first two return finished clips and work out their length from
 * the number of notes, while Sting only adds to a Synth, so its callers set the length themselves.
 * Sounds of the body, such as hunger, mix a noise with a short phrase.
 */
using System.Runtime.CompilerServices;

namespace Verdane.Content.Sounds;

/// <summary>Short phrases that tell the player something happened: rising for good news, falling for bad.</summary>
public static class NoticeSounds
{
    /// <summary>
    /// Jingle and Fanfare use this while the properties are initialised, so it has to come before
    /// them.
    /// </summary>
    private static readonly SoundBank Bank = new("Notice");

    public static SoundClip ItemCollected { get; } = Jingle(Timbre.Mallet, 0.055f, -25, [14, 21]);

    public static SoundClip Message { get; } = Jingle(Timbre.Mallet, 0.09f, -26, [21, 18]);

    public static SoundClip QuestAvailable { get; } = Jingle(Timbre.Chime, 0.14f, -22, [9, 16]);

    public static SoundClip QuestStep { get; } = Jingle(Timbre.Chime, 0.1f, -22, [14, 18, 21]);

    /// <summary>
    /// PlayerLeft plays the same two notes in reverse, so that the pair is heard as coming and
    /// going; change both together.
    /// </summary>
    public static SoundClip PlayerJoined { get; } = Jingle(Timbre.Piano, 0.11f, -25, [2, 9]);

    public static SoundClip PlayerLeft { get; } = Jingle(Timbre.Piano, 0.11f, -25, [9, 2]);

    /// <summary>A full backpack, a storage in use, a lost connection.</summary>
    public static SoundClip Warning { get; } = Jingle(Timbre.Mallet, 0.15f, -21, [5, 1]);

    /// <summary>The two beeps of a digital watch.</summary>
    public static SoundClip Watch { get; } = Bank.Once(0.5f, -26, s =>
    {
        s.Add(s.Buzz(0.07f, 2050, 4100).Fade(0.005f, 0.02f), 0.6f);
        // The first beep ends at 0.07 s and this one starts at 0.14 s, which leaves a gap as long
        // as a beep.
        s.Add(s.Buzz(0.07f, 2050, 4100).Fade(0.005f, 0.02f), 0.6f, 0.14f);
    });

    public static SoundClip Heal { get; } = Jingle(Timbre.Chime, 0.05f, -25, [14, 21, 26, 30]);

    public static SoundClip QuestStarted { get; } = Fanfare(0.16f, -20, [2, 9, 14], [-10, -3, 4]);

    public static SoundClip QuestComplete { get; } = Fanfare(0.13f, -18, [9, 14, 18, 16, 21, 26], [-10, -3, 6]);

    public static SoundClip LevelUp { get; } = Fanfare(0.075f, -17, [2, 6, 9, 14, 18, 21, 26, 30, 33], [-10, 2, 6, 9]);

    public static SoundClip LocationDiscovered { get; } = Fanfare(0.28f, -20, [14, 21, 20, 16], [-10, -3, 4, 8]);

    public static SoundClip Reward { get; } = Bank.Once(1.6f, -20, s =>
    {
        s.Scatter(Timbre.Steel, 14, 3300, 0.6f, 0.4f);
        s.Phrase(Timbre.Chime, 0.08f, 1, 0, 18, 21, 26, 30);
        s.Reverberate(0.3f, 1.1f);
    });

    /// <summary>A stomach that rumbles.</summary>
    public static SoundClip Hungry { get; } = Bank.Once(1.3f, -21, s =>
    {
        // The rumble swells twice, and the falling phrase enters at 0.1 s while it is still going
        // on. Thirsty uses the same timing and the same drop of seven, but from a higher note.
        s.Add(s.Ticks(0.9f, s.Wander(6, 30, 75)).Band(4, s.Wander(5, 260, 520)).Swell(0, 1, 0.6f, 0.9f, 0));
        s.Phrase(Timbre.Mallet, 0.16f, 0.8f, 0.1f, 9, 2);
        s.Reverberate(0.2f, 0.8f);
    });

    /// <summary>A dry throat that swallows.</summary>
    public static SoundClip Thirsty { get; } = Bank.Once(1.3f, -21, s =>
    {
        s.Scrape(900, 1600, 0.35f, 0.5f);
        s.Bubbles(4, 420, 0.2f, 0.6f, 0.4f);
        s.Phrase(Timbre.Mallet, 0.16f, 0.8f, 0.1f, 14, 7);
        s.Reverberate(0.2f, 0.8f);
    });

    public static SoundClip Poisoned { get; } = Bank.Once(1.4f, -22, s =>
    {
        s.Bubbles(14, 320, 0.9f, 0.5f);
        s.Phrase(Timbre.Piano, 0.2f, 0.9f, 0, 2, -4);
        s.Reverberate(0.3f, 1);
    });

    public static SoundClip Kill { get; } = Bank.Once(1, -19, s => Sting(s, 2, 9));

    public static SoundClip HeadshotKill { get; } = Bank.Once(1.1f, -18, s => Sting(s, 14, 21, 26));

    /// <summary>
    /// The last 0.9 s are for ringing and reverberation after the notes: two notes at 0.055 s make
    /// a clip of 1.01 s. The name is that of the property being initialised, and is passed on so
    /// that the clip does not take the name of this helper.
    /// </summary>
    private static SoundClip Jingle(Timbre timbre, float gap, float decibels, int[] notes, [CallerMemberName] string name = "") =>
        Bank.Once(gap * notes.Length + 0.9f, decibels, s =>
        {
            s.Phrase(timbre, gap, 0.7f, 0, notes);
            s.Reverberate(0.25f, 0.9f);
        }, name);

    /// <summary>
    /// Nine notes at 0.075 s make LevelUp 2.875 s long. Notes are played one after another, whereas
    /// the chord is held under them.
    /// </summary>
    private static SoundClip Fanfare(float gap, float decibels, int[] notes, int[] chord, [CallerMemberName] string name = "") =>
        Bank.Once(gap * notes.Length + 2.2f, decibels, s =>
        {
            s.Strike(Timbre.Drum, 73, 0.7f, 0.5f);
            s.Phrase(Timbre.Chime, gap, 1.4f, 0, notes);
            // The pad stops 0.6 s before the end, at 2.275 s for LevelUp, so that the clip closes
            // on the reverberation.
            s.Pad(s.Seconds - 0.6f, 1700, 0.35f, 0, chord);
            s.Reverberate(0.35f, 1.6f);
        }, name);

    /// <summary>
    /// The notes come as a span, which a lambda cannot capture. That is why this is called from
    /// inside a recipe, while Jingle and Fanfare take arrays and build the recipe themselves.
    /// </summary>
    private static void Sting(Synth s, params ReadOnlySpan<int> notes)
    {
        s.Strike(Timbre.Drum, 85, 0.4f);
        s.Phrase(Timbre.Chime, 0.06f, 0.7f, 0.02f, notes);
        s.Reverberate(0.25f, 0.9f);
    }
}
