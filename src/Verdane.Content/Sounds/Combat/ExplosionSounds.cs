/*
 * Synthesises explosions and the bursting of slimy things. Grenade, landmine and barrel share
 * Blast and differ in pitch, length and what they add before it, while the molotov and the burst
 * have recipes of their own.
 */
namespace Verdane.Content.Sounds;

/// <summary>Whatever blows up, and what leads to it.</summary>
public static class ExplosionSounds
{
    /// <summary>
    /// Has to stand above the clips, whose initialisers run after it and call it.
    /// </summary>
    private static readonly SoundBank Bank = new("Explosion") { PreparesEarly = true };

    public static SoundClip[] Grenade { get; } = Bank.Takes(2, 2.6f, -9, s => Blast(s, 62, 0.9f));

    public static SoundClip Landmine { get; } = Bank.Once(2.8f, -9, s =>
    {
        s.Crunch(1100, 1.8f, 0.35f, 0.25f);
        Blast(s, 50, 0.8f);
    });

    public static SoundClip Barrel { get; } = Bank.Once(3.4f, -9, s =>
    {
        s.Strike(Timbre.Steel, 170, 1.2f, 0.5f);
        s.Scatter(Timbre.Steel, 9, 750, 1.4f, 0.13f, 0.5f);
        Blast(s, 46, 1.5f);
    });

    public static SoundClip Molotov { get; } = Bank.Once(2.2f, -14, s =>
    {
        s.Crunch(5000, 0.25f, 0.7f);
        s.Scatter(Timbre.Glass, 18, 3600, 0.45f, 0.4f);
        s.Add(s.Hiss(2).LowPass(250, 1500, 700, 400, 300).Drift(s, 20, 0.4f).Decay(0.22f), 1, 0.06f);
        s.Add(s.Crackle(1.8f, 90, 25).HighPass(1400).Fade(0.1f, 1), 0.3f, 0.25f);
    });

    /// <summary>A nest, a spitter or anything else full of slime.</summary>
    public static SoundClip[] Burst { get; } = Bank.Takes(2, 1.3f, -13, s =>
    {
        s.Thud(65, 0.5f);
        s.Squelch(0.9f, 0.9f);
        s.Splash(0.8f, 0.4f, 0.12f);
        s.Reverberate(0.2f, 1);
    });

    /// <summary>
    /// The tone falls from twice the given pitch to 0.6 of it: 62 gives 124, 62, 43.4 and 37.2. The
    /// main noise and the tone last as long as asked, while the rumble and the echo are scaled to
    /// the whole clip.
    /// </summary>
    private static void Blast(Synth s, float hertz, float seconds)
    {
        s.Add(s.Hiss(0.08f).LowPass(9000, 3000).Decay(0.0002f).Drive(3), 0.6f);
        s.Add(s.Hiss(seconds).LowPass(5000, 900, 350, 160).Decay().Drive(4));
        s.Add(s.Tone(seconds, hertz * 2, hertz, hertz * 0.7f, hertz * 0.6f).Decay(0.003f).Drive(2.5f), 0.8f);
        s.Add(s.Hiss(s.Seconds * 0.95f).LowPass(420, 110).Drift(s, 12, 0.6f).Decay(0.1f), 0.6f);
        s.Add(s.Crackle(1.6f, 260, 40, 8).Band(0.7f, 2200).Decay(0.15f), 0.2f, 0.15f);
        // Ends the recipe, so Landmine and Barrel lay down their own sounds before they call
        // Blast.
        s.Reverberate(0.3f, s.Seconds * 0.8f);
    }
}
