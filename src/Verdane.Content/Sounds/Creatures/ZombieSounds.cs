/*
 * Defines the infected, and the rats, as CreatureVoice objects that differ in throat, pace, beats,
 * loudness and wetness, and adds a few sounds that are not cries: spitting, acid, a slam and a
 * nest. The voices each make a bank of their own, while the other clips share the one here. What
 * is left out of a voice keeps the constructor's default, so a change of those defaults is heard
 * in several creatures at once.
 */
namespace Verdane.Content.Sounds;

/// <summary>The voices of the infected, and the noises of their bodies and nests.</summary>
public static class ZombieSounds
{
    /// <summary>
    /// Serves the clips from Spit onwards, and has to be initialised before them.
    /// </summary>
    private static readonly SoundBank Bank = new("Zombie");

    /// <summary>
    /// With no pace, beats or loudness given, this voice is the measure for the others: pace 1, one
    /// beat, -20 decibels.
    /// </summary>
    public static CreatureVoice Basic { get; } = new("BasicZombie", new Throat(98, 1.08f, 0.55f, 0.3f)) { Wetness = 0.25f };

    public static CreatureVoice Sprinter { get; } = new("Sprinter", new Throat(215, 0.84f, 0.6f, 0.45f), pace: 0.7f, beats: 2);

    public static CreatureVoice Colossus { get; } = new("Colossus", new Throat(58, 1.6f, 0.7f, 0.25f), pace: 1.35f, decibels: -18);

    public static CreatureVoice Crawler { get; } = new("Crawler", new Throat(130, 0.95f, 0.8f, 0.7f), pace: 0.9f) { Wetness = 0.4f };

    public static CreatureVoice Armored { get; } = new("Armored", new Throat(84, 1.35f, 0.4f, 0.2f), pace: 0.95f, beats: 2);

    public static CreatureVoice Spitter { get; } = new("Spitter", new Throat(150, 1, 0.65f, 0.35f)) { Wetness = 0.9f };

    public static CreatureVoice Boss { get; } = new("Boss", new Throat(50, 1.8f, 0.8f, 0.35f), pace: 1.6f, decibels: -17);

    public static CreatureVoice Prisoner { get; } = new("Prisoner", new Throat(128, 1, 0.35f, 0.25f), pace: 0.85f);

    /// <summary>
    /// The short pace and four beats make squeaks: an Idle has 1.7 * 0.35 = 0.595 s of voice, or
    /// about 0.15 s for each beat and its gap.
    /// </summary>
    public static CreatureVoice Rat { get; } = new("Rat", new Throat(1500, 0.27f, 0.15f, 0.15f), pace: 0.35f, beats: 4, decibels: -26);

    public static SoundClip[] Spit { get; } = Bank.Takes(2, 0.7f, -19, s =>
    {
        // The retch lasts 0.25 s, and the squelch and whoosh start at 0.2 and 0.22 s, so the spit
        // leaves while the throat still sounds.
        s.Add(new Throat(120, 1, 0.9f, 0.6f).Utter(s, 0.25f, "uoa", 0.8f, 1.4f), 0.7f);
        s.Squelch(0.3f, 1, 0.2f);
        s.Whoosh(1900, 0.35f, 0.6f, 0.22f);
    });

    public static SoundClip AcidSizzle { get; } = Bank.Once(1.6f, -24, s =>
    {
        s.Squelch(0.25f);
        s.Add(s.Crackle(1.5f, 4000, 500).HighPass(3500).Swell(0.3f, 1, 0.5f, 0), 0.6f);
        s.Bubbles(18, 800, 1.2f, 0.25f);
    });

    public static SoundClip[] GroundSlam { get; } = Bank.Takes(2, 1.3f, -12, s =>
    {
        s.Thud(52, 0.8f);
        s.Crunch(900, 0.9f, 0.55f);
        s.Reverberate(0.25f, 1.1f);
    });

    /// <summary>
    /// The length is four beats of 1.2 s. The last thud comes at 3.7 s and the first of the next
    /// round at 4.9 s, so the pulse runs evenly over the seam; change the length, count and spacing
    /// together.
    /// </summary>
    public static SoundClip Nest { get; } = Bank.Loop(4.8f, -22, s =>
    {
        s.AddBed(0.25f, seconds => s.Crackle(seconds, 120).Band(4, s.Wander(40, 350, 1400)));
        s.Bubbles(22, 300, s.Seconds, 0.25f);
        for (var beat = 0; beat < 4; beat++)
        {
            s.Thud(58, 0.4f, 1, beat * 1.2f + 0.1f);
            s.Squelch(0.5f, 0.25f, beat * 1.2f + 0.3f);
        }
    });
}
