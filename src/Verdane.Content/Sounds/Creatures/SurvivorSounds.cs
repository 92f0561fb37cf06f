/*
 * Holds the sounds of living people: their cries, a heartbeat, and eating, drinking and bandaging.
 * Pain and Death are recipes that take a throat, so the male and female clips differ only in the
 * throat passed to them. Chew and Gulp are the building blocks of meals and drinks, placed at
 * chosen moments by the clips that use them. Raider alone is a CreatureVoice, with its own bank
 * and full set of cries.
 */
namespace Verdane.Content.Sounds;

/// <summary>The voices and bodies of the living.</summary>
public static class SurvivorSounds
{
    private static readonly SoundBank Bank = new("Survivor");
    /// <summary>
    /// Shared by the pain and death clips, so a change here alters both.
    /// </summary>
    private static readonly Throat Man = new(125, 1, 0.25f, 0.25f);
    private static readonly Throat Woman = new(240, 0.85f, 0.15f, 0.3f);

    /// <summary>Living enemies: short shouts from a clear throat, with none of the rasp of the dead.</summary>
    public static CreatureVoice Raider { get; } = new("Raider", new Throat(118, 1, 0.04f, 0.15f), pace: 0.55f, beats: 3, decibels: -21);

    public static SoundClip[] MalePain { get; } = Bank.Takes(4, 0.36f, -18, s => Pain(s, Man));

    public static SoundClip[] FemalePain { get; } = Bank.Takes(4, 0.36f, -18, s => Pain(s, Woman));

    public static SoundClip MaleDeath { get; } = Bank.Once(1.5f, -16, s => Death(s, Man));

    public static SoundClip FemaleDeath { get; } = Bank.Once(1.5f, -16, s => Death(s, Woman));

    public static SoundClip[] GetHit { get; } = Bank.Takes(3, 0.4f, -15, s =>
    {
        s.Thud(72, 0.35f);
        s.Snap(1100, 0.07f, 0.7f);
        s.Rustle(1800, 0.2f, 0.4f);
    });

    /// <summary>
    /// The loop's length sets the pulse: 0.8 s makes 75 beats a minute. The second thump comes at
    /// 0.29 s, and the rest is the pause.
    /// </summary>
    public static SoundClip Heartbeat { get; } = Bank.Loop(0.8f, -16, s =>
    {
        s.Add(s.Tone(0.22f, 95, 58, 45).Decay(0.012f).Drive(2.5f).LowPass(300), 1, 0.02f);
        s.Add(s.Tone(0.18f, 110, 70, 55).Decay(0.01f).Drive(2.5f).LowPass(300), 0.7f, 0.29f);

        // A phone's speaker plays nothing of the beat itself.
        s.Add(s.Tone(0.12f, 680, 540, 430).Decay(0.004f), 0.6f, 0.02f);
        // These higher tones start with the thumps above, at 0.02 and 0.29 s; move them together,
        // or small speakers will keep a different beat.
        s.Add(s.Tone(0.1f, 760, 620, 480).Decay(0.004f), 0.45f, 0.29f);
    });

    public static SoundClip Eat { get; } = Bank.Once(1.6f, -22, s =>
    {
        // Four chews, at 0, 0.3, 0.6 and 0.9 s, fade from level 1 to 0.34. The last ends at 1.1 s,
        // before the gulp at 1.25 s.
        for (var chew = 0; chew < 4; chew++)
            Chew(s, 1 - chew * 0.22f, chew * 0.3f);

        Gulp(s, 1.25f);
    });

    public static SoundClip Drink { get; } = Bank.Once(1.4f, -22, s =>
    {
        s.Bubbles(16, 800, 1, 0.15f);
        for (var gulp = 0; gulp < 3; gulp++)
            Gulp(s, 0.08f + gulp * 0.42f);
    });

    /// <summary>
    /// The rustles run from 0.42 to 0.82 s and from 0.85 to 1.25 s, so they follow the tearing in
    /// turn and end just inside the clip.
    /// </summary>
    public static SoundClip Bandage { get; } = Bank.Once(1.3f, -24, s =>
    {
        s.Add(s.Crackle(0.35f, 400, 1600).Band(1, 1800, 3600).Fade(0.03f, 0.04f));
        s.Rustle(1500, 0.4f, 0.6f, 0.42f);
        s.Rustle(1300, 0.4f, 0.5f, 0.85f);
    });

    private static void Pain(Synth s, Throat throat) =>
        s.Add(throat.Utter(s, 0.33f, s.OneOf("aam", "oum", "eau", "uam"), 1.3f, 1.55f, 1.2f, 0.85f).Drive(2).Swell(0.7f, 1, 0.5f, 0));

    private static void Death(Synth s, Throat throat)
    {
        // The copy made by "with" leaves the shared throat as it was. This cry lasts 1 s, and the
        // last breath comes in under it at 0.7 s and ends at 1.4 s.
        s.Add((throat with { Rasp = 0.4f }).Utter(s, 1, "aaaou", 1.6f, 2, 1.7f, 1.2f, 0.7f).Drive(2).Swell(0.8f, 1, 0.7f, 0.3f, 0));
        s.Add((throat with { Breath = 1 }).Utter(s, 0.7f, "aou", 1).Swell(0, 1, 0.4f, 0), 0.25f, 0.7f);
        s.Reverberate(0.15f, 0.7f);
    }

    private static void Chew(Synth s, float level, float at)
    {
        // A quieter chew is also duller, as if the food were softening: 2700 Hz at level 1, and
        // about 1580 Hz at 0.34.
        s.Crunch(1000 + 1700 * level, 0.2f, level, at);
        s.Thud(170, 0.07f, 0.3f * level, at);
    }

    private static void Gulp(Synth s, float at)
    {
        s.Snap(1400, 0.02f, 0.15f, at);
        s.Add(s.Tone(0.13f, 260, 150, 380).Swell(0, 1, 0.6f, 0).Drive(1.5f), 0.35f, at + 0.02f);
        s.Bubbles(3, 420, 0.12f, 0.25f, at + 0.08f);
    }
}
