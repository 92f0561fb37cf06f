/*
 * Builds the sounds of guns as recipes, each a lambda that layers noises onto a Synth and is
 * handed to one shared bank with its length and loudness. Loud shots go through Shot, where three
 * numbers (weight, blast and crack) tell one weapon from another; Silenced has its own quieter
 * recipe. Moving parts rest mostly on Stroke, a slide that ends in a clack, and spent cases on
 * Bounce. Some actions exist both whole and in parts, so a change of pitch in one has to be
 * repeated in the other.
 */
namespace Verdane.Content.Sounds;

/// <summary>Shots, and the moving parts of guns.</summary>
public static class FirearmSounds
{
    /// <summary>
    /// Static initialisers run from top to bottom, so this stays above the properties; further down
    /// it would still be null when they call it.
    /// </summary>
    private static readonly SoundBank Bank = new("Gun") { PreparesEarly = true };

    public static SoundClip[] Pistol { get; } = Bank.Takes(3, 0.8f, -16, s => Shot(s, weight: 150, blast: 0.16f, crack: 3200));

    public static SoundClip[] Revolver { get; } = Bank.Takes(3, 1.2f, -13, s => Shot(s, weight: 105, blast: 0.3f, crack: 2400));

    public static SoundClip[] MachinePistol { get; } = Bank.Takes(4, 0.5f, -18, s => Shot(s, weight: 180, blast: 0.1f, crack: 3800));

    public static SoundClip[] Rifle { get; } = Bank.Takes(4, 0.8f, -16, s => Shot(s, weight: 115, blast: 0.17f, crack: 4600));

    public static SoundClip[] Shotgun { get; } = Bank.Takes(3, 1.4f, -12, s => Shot(s, weight: 72, blast: 0.45f, crack: 1700));

    public static SoundClip[] SniperRifle { get; } = Bank.Takes(2, 2.4f, -12, s => Shot(s, weight: 80, blast: 0.42f, crack: 5200));

    public static SoundClip[] Silenced { get; } = Bank.Takes(3, 0.3f, -20, s =>
    {
        s.Add(s.Hiss(0.14f).Band(1.2f, 2600, 600).Decay(0.002f));
        s.Thud(170, 0.08f, 0.7f);
        s.Clack(2100, 0.4f, 0.03f);
    });

    public static SoundClip DryFire { get; } = Bank.Once(0.12f, -25, s => s.Clack(2700));

    /// <summary>
    /// The strokes of PumpBack and PumpForward in one clip, the second starting at 0.2 s. Keep the
    /// pitches and lengths equal, or a pump played whole will differ from one played in parts.
    /// </summary>
    public static SoundClip Pump { get; } = Bank.Once(0.45f, -19, s =>
    {
        Stroke(s, 900, 0.1f, 0);
        Stroke(s, 1150, 0.08f, 0.2f);
    });

    public static SoundClip Bolt { get; } = Bank.Once(0.75f, -21, s =>
    {
        s.Clack(2200, 0.5f);
        Stroke(s, 1500, 0.14f, 0.08f);
        Stroke(s, 1200, 0.12f, 0.35f);
        s.Clack(1800, 0.7f, 0.6f);
    });

    public static SoundClip PumpBack { get; } = Bank.Once(0.16f, -19, s => Stroke(s, 900, 0.1f, 0));

    public static SoundClip PumpForward { get; } = Bank.Once(0.15f, -19, s => Stroke(s, 1150, 0.08f, 0));

    public static SoundClip SlideBack { get; } = Bank.Once(0.12f, -21, s => Stroke(s, 1400, 0.06f, 0));

    public static SoundClip SlideForward { get; } = Bank.Once(0.12f, -19, s => Stroke(s, 1900, 0.04f, 0));

    public static SoundClip MagazineOut { get; } = Bank.Once(0.24f, -23, s =>
    {
        s.Clack(2300, 0.7f);
        s.Scrape(2400, 1200, 0.16f, 0.4f, 0.04f);
    });

    public static SoundClip MagazineIn { get; } = Bank.Once(0.2f, -20, s => Stroke(s, 1300, 0.1f, 0));

    /// <summary>A whole change of magazine, for a reload that is not played part by part.</summary>
    public static SoundClip Reload { get; } = Bank.Once(1.4f, -21, s =>
    {
        s.Clack(2300, 0.7f);
        s.Scrape(2400, 1200, 0.18f, 0.4f, 0.04f);
        s.Rustle(1200, 0.35f, 0.25f, 0.22f);
        Stroke(s, 1400, 0.1f, 0.58f);
        Stroke(s, 1900, 0.09f, 0.98f);
        Stroke(s, 1350, 0.04f, 1.17f);
    });

    public static SoundClip[] Casing { get; } = Bank.Takes(4, 0.55f, -32, s => Bounce(s, Timbre.Glass, 3900, 0.16f));

    public static SoundClip[] ShellCasing { get; } = Bank.Takes(3, 0.45f, -31, s => Bounce(s, Timbre.Wood, 850, 0.06f));

    /// <summary>The crack of the bullet, the blast and its push, the action cycling, and the land throwing it all back.</summary>
    private static void Shot(Synth s, float weight, float blast, float crack)
    {
        // Half the crack is the floor of the snap and the middle of the blast's falling filter: a
        // pistol's 3200 keeps the snap above 1600 Hz, while the blast closes from 5760 through
        // 1600 to 600 Hz, the last being four times the weight.
        s.Add(s.Hiss(0.035f).HighPass(crack * 0.5f).Decay(0.0001f).Drive(3), 0.6f);
        s.Add(s.Hiss(blast).LowPass(crack * 1.8f, crack * 0.5f, weight * 4).Decay(0.0003f).Drive(4));
        // The push slides from twice the weight to under half of it, 300 down to 67.5 Hz for a
        // pistol, and outlasts the blast by a tenth.
        s.Add(s.Tone(blast * 1.1f, weight * 2, weight, weight * 0.6f, weight * 0.45f).Decay().Drive(2.5f), 0.75f);
        s.Clack(crack * 0.5f, 0.15f, 0.05f);
        // The echo starts at 0.04 s and fills nine tenths of the clip, so it ends inside any clip
        // longer than 0.4 s; the shortest user, MachinePistol, has 0.5 s.
        s.Add(s.Hiss(s.Seconds * 0.9f).LowPass(1800, 500, 250).Drift(s, 14, 0.6f).Decay(0.04f), 0.2f, 0.04f);
        s.Reverberate(0.2f, s.Seconds);
    }

    private static void Stroke(Synth s, float hertz, float seconds, float at)
    {
        s.Scrape(hertz, hertz * 1.9f, seconds, 0.45f, at);
        // The clack lands just before the slide ends, at 0.09 s for a stroke of 0.1 s, so that the
        // part seems to hit its stop.
        s.Clack(hertz, 1, at + seconds * 0.9f);
    }

    private static void Bounce(Synth s, Timbre timbre, float hertz, float ringing)
    {
        var (at, gap) = (0f, s.Between(0.09f, 0.13f));
        // Levels run 1, 0.6, 0.36, 0.22 and 0.13, which makes five strikes. With the widest first
        // gap of 0.13 s the last falls near 0.32 s, which leaves time for its ringing in both
        // casing clips.
        for (var level = 1f; level > 0.1f; level *= 0.6f)
        {
            s.Strike(timbre, hertz, ringing, level, at);
            at += gap;
            gap *= 0.68f;
        }
    }
}
