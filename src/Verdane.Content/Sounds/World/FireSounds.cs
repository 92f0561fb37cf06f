/*
 * Makes fire from filtered noise and crackle, with the steady fires sharing one recipe that
 * differs only in its roar and sparks. The bank is mono, so each bed is made once, and these loops
 * are too short to get a cache key.
 */
namespace Verdane.Content.Sounds;

/// <summary>Fire, from the first spark to the cooking on it.</summary>
public static class FireSounds
{
    private static readonly SoundBank Bank = new("Fire");

    public static SoundClip Campfire { get; } = Bank.Loop(8, -25, s => Flames(s, roar: 0.35f, sparks: 22));

    /// <summary>A burning body, wreck or pool of fuel.</summary>
    public static SoundClip Blaze { get; } = Bank.Loop(5, -20, s => Flames(s, roar: 1, sparks: 70));

    public static SoundClip Frying { get; } = Bank.Loop(4, -27, s =>
    {
        s.AddBed(0.6f, seconds => s.Crackle(seconds, 3000).Band(0.8f, 6000).Drift(s, 5, 0.4f));
        s.AddBed(1, seconds => s.Crackle(seconds, 35).Band(1, 3000));
    });

    public static SoundClip Ignite { get; } = Bank.Once(1.3f, -19, s =>
    {
        s.Add(s.Hiss(1.2f).LowPass(200, 1300, 500, 300).Decay(0.18f));
        // Starts 0.1 seconds in and lasts 1.1, so it ends inside the 1.3-second clip; a one-shot
        // drops whatever runs past its end.
        s.Add(s.Crackle(1.1f, 80, 20).HighPass(1500).Fade(0.1f, 0.5f), 0.4f, 0.1f);
    });

    private static void Flames(Synth s, float roar, float sparks)
    {
        s.AddBed(roar, seconds => s.Hiss(seconds).LowPass(s.Wander(30, 180, 520)).Drift(s, 9, 0.55f));
        s.AddBed(0.08f, seconds => s.Hiss(seconds).Band(0.6f, 3200).Drift(s, 6, 0.8f));
        s.AddBed(0.8f, seconds => s.Crackle(seconds, sparks).Band(0.6f, 2800));
        // One knock of wood for each whole second, so 8 in the campfire and 5 in the blaze.
        foreach (var at in s.Moments((int)s.Seconds))
            s.Strike(Timbre.Wood, s.Between(700, 1500), 0.025f, s.Between(0.2f, 0.5f), at);
    }
}
