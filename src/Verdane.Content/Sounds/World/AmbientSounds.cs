/*
 * Builds background loops from scattered single calls, reverberation and unbroken beds of filtered
 * noise. A recipe gets a fresh Synth and lays sounds into it in order; Reverberate alters only
 * what is already there, so beds laid after it stay dry. The private helpers at the end hold the
 * patterns that several recipes share. Random draws made through the Synth come from one stream
 * seeded with the clip's name, so renaming a property changes its sound, and adding or moving a
 * draw changes what follows it in that recipe.
 */
namespace Verdane.Content.Sounds;

/// <summary>The air of each place and weather, as seamless stereo loops.</summary>
public static class AmbientSounds
{
    /// <summary>
    /// Must stay above the clips: static initializers run from top to bottom, and a clip declared
    /// before it would find null here. Being stereo makes AddBed call its maker twice, so whatever
    /// is drawn inside a maker differs between the ears.
    /// </summary>
    private static readonly SoundBank Bank = new("Ambient") { IsStereo = true };

    /// <summary>A breeze in the leaves: the background of the open island.</summary>
    public static SoundClip Breeze { get; } = Bank.Loop(20, -30, s =>
    {
        Wind(s, 1, 250, 600);
        s.AddBed(0.3f, seconds => s.Crackle(seconds, 5000).Band(0.7f, 3600).Drift(s, 0.35f, 0.9f));
    });

    /// <summary>Birds alone, to lay over a background by day.</summary>
    public static SoundClip Birds { get; } = Bank.Loop(28, -28, s =>
    {
        Calls(s, 17, 1, s.Birdsong);
        // Because this is a loop, the reverb first hears the last 1.4 seconds, which carries the
        // tails of late calls over the seam.
        s.Reverberate(0.45f, 1.4f);
    });

    public static SoundClip Dawn { get; } = Bank.Loop(18, -26, s =>
    {
        // 34 calls in 18 seconds is about 1.9 a second, three times as dense as the 17 in 28
        // seconds by day.
        Calls(s, 34, 1, s.Birdsong);
        Calls(s, 2, 0.25f, s.GullCries);
        s.Reverberate(0.6f, 1.8f);
    });

    /// <summary>Rooks going home, and the first cricket.</summary>
    public static SoundClip Dusk { get; } = Bank.Loop(20, -30, s =>
    {
        Calls(s, 4, 0.6f, s.Caws);
        s.Cricket(0.12f, 0.5f);
        s.Reverberate(0.7f, 2.2f);
    });

    public static SoundClip Night { get; } = Bank.Loop(24, -30, s =>
    {
        s.Cricket(0.22f, -0.7f);
        s.Cricket(0.14f, 0.6f);
        s.Cricket(0.08f, 0.1f);
        // With a count of 1 the single share is the whole loop, so the call starts between 0 and
        // 0.85 * 24 = 20.4 seconds, at the same moment on each pass.
        Calls(s, 1, 0.4f, s.Hoots);
        s.Reverberate(0.5f, 1.6f);
        // Comes after the reverb on purpose of order: moved above it, the wind would be smeared
        // along with the crickets and hoots.
        Wind(s, 0.5f, 140, 320);
    });

    public static SoundClip Camp { get; } = Bank.Loop(20, -30, s =>
    {
        Calls(s, 4, 0.5f, (level, at, _) => s.Strike(Timbre.Wood, s.Between(280, 420), 0.12f, level, at));
        Calls(s, 3, 0.5f, (level, at, _) => s.Rustle(700, 0.9f, level, at));
        Calls(s, 2, 0.3f, (level, at, _) => s.Scatter(Timbre.Steel, 3, 1300, 0.3f, level, at));
        s.Reverberate(0.4f, 1);
        Wind(s, 0.6f, 200, 420);
        s.AddBed(0.5f, seconds => s.Crackle(seconds, 12).Band(0.7f, 2500));
    });

    public static SoundClip Beach { get; } = Bank.Loop(24, -29, s =>
    {
        Calls(s, 2, 0.16f, s.GullCries);
        s.Reverberate(0.4f, 1.2f);
        Surf(s, 1);
    });

    public static SoundClip Lake { get; } = Bank.Loop(16, -30, s =>
    {
        // 50 points over 16.4 seconds (the loop plus the seam) move the band about three times a
        // second, which makes the noise lap instead of blow.
        s.AddBed(0.7f, seconds => s.Hiss(seconds).Band(1.5f, s.Wander(50, 350, 1100)).Drift(s, 1.3f, 0.9f));
        s.Bubbles(60, 520, s.Seconds, 0.25f);
        Wind(s, 0.4f, 200, 400);
    });

    public static SoundClip Graveyard { get; } = Bank.Loop(24, -27, s =>
    {
        Calls(s, 2, 0.3f, s.Caws);
        Calls(s, 2, 0.3f, (level, at, _) => s.Creak(30, 70, 1.5f, level, at));
        // Placed by hand and not through Calls, so it tolls once a loop, 9 seconds in and left of
        // centre.
        s.Add(s.Ring(Timbre.Bell, 196, 6), 0.16f, 9, -0.4f);
        s.Reverberate(0.8f, 2.8f);
        Wind(s, 0.6f, 120, 300);
        Howl(s, 0.45f, 280, 460);
    });

    public static SoundClip Ship { get; } = Bank.Loop(24, -29, s =>
    {
        Calls(s, 4, 0.5f, (level, at, pan) =>
            s.Add(s.Ticks(2.6f, s.Wander(4, 35, 95)).Band(16, s.Between(170, 340)).Swell(0, 1, 0.7f, 0), level, at, pan));
        Calls(s, 4, 0.25f, (level, at, pan) => s.Add(s.Ring(Timbre.Steel, s.Between(110, 260), 1.6f), level, at, pan));
        s.Bubbles(12, 1200, s.Seconds, 0.1f);
        s.Reverberate(0.7f, 2.4f);
        Surf(s, 0.5f);
    });

    public static SoundClip Lighthouse { get; } = Bank.Loop(24, -29, s =>
    {
        Calls(s, 4, 0.25f, s.GullCries);
        Calls(s, 3, 0.12f, (level, at, pan) => s.Add(s.Ring(Timbre.Bell, 620, 2.5f), level, at, pan));
        s.Reverberate(0.5f, 1.8f);
        Surf(s, 0.7f);
        Howl(s, 0.3f, 500, 800);
    });

    /// <summary>
    /// The three winds grow together in loudness, in range and in the cutoff of three times the
    /// highest pitch: 1560, 2550 and 4500 Hz. The howl joins from the second one on.
    /// </summary>
    public static SoundClip LowWind { get; } = Bank.Loop(14, -31, s => Wind(s, 1, 220, 520));

    public static SoundClip MediumWind { get; } = Bank.Loop(14, -29, s =>
    {
        Wind(s, 1, 300, 850);
        Howl(s, 0.3f, 420, 700);
    });

    public static SoundClip HighWind { get; } = Bank.Loop(14, -27, s =>
    {
        Wind(s, 1, 400, 1500);
        Howl(s, 0.6f, 600, 1150);
    });

    public static SoundClip Fog { get; } = Bank.Loop(20, -30, s =>
    {
        s.Bubbles(9, 1400, s.Seconds, 0.2f);
        s.Reverberate(0.9f, 2.5f);
        Wind(s, 1, 90, 200);
        Howl(s, 0.4f, 170, 250);
    });

    /// <summary>Under the ground: drops that fall far apart, and now and then a stone.</summary>
    public static SoundClip Cave { get; } = Bank.Loop(22, -28, s =>
    {
        Calls(s, 15, 0.5f, (level, at, pan) => s.Add(s.Ring(Timbre.Wood, s.Between(900, 1900), 0.12f), level, at, pan));
        Calls(s, 3, 0.35f, (level, at, _) => s.Scatter(Timbre.Wood, 4, 420, 0.5f, level, at));
        s.Reverberate(0.85f, 3.2f);
        Wind(s, 0.5f, 70, 160);
    });

    /// <summary>
    /// At exactly 12 seconds it still gets a cache key, since the bank tests for at least that
    /// length; a shorter rain would not.
    /// </summary>
    public static SoundClip Rain { get; } = Bank.Loop(12, -30, s =>
    {
        s.AddBed(0.55f, seconds => s.Hiss(seconds).Band(0.5f, 2600).LowPass(7000).Drift(s, 0.5f, 0.25f));
        s.AddBed(0.9f, seconds => s.Crackle(seconds, 350).Band(0.7f, 3600));
        s.AddBed(0.3f, seconds => s.Hiss(seconds).LowPass(380));
        s.Bubbles(110, 1900, s.Seconds, 0.1f);
    });

    /// <summary>Around rubbish and carrion.</summary>
    public static SoundClip Flies { get; } = Bank.Loop(7, -28, s => Swarm(s, 2, 165, 235, restlessness: 5));

    public static SoundClip Bees { get; } = Bank.Loop(7, -26, s => Swarm(s, 6, 215, 265, restlessness: 2));

    /// <summary>
    /// Takes one sweep point for each two seconds, so a 14-second loop, made 14.4 long, gets 7. The
    /// loop must last at least 1.6 seconds, or there would be no point at all and the filter, which
    /// reads the first, would throw.
    /// </summary>
    private static void Wind(Synth s, float level, float lowest, float highest) =>
        s.AddBed(level, seconds =>
            s.Hiss(seconds).Band(0.7f, s.Wander((int)(seconds / 2), lowest, highest)).LowPass(highest * 3).Drift(s, 0.45f, 0.6f));

    /// <summary>
    /// The resonance of 22, against 0.7 in Wind, narrows the noise until it is heard as a wavering
    /// pitch.
    /// </summary>
    private static void Howl(Synth s, float level, float lowest, float highest) =>
        s.AddBed(level, seconds => s.Hiss(seconds).Band(22, s.Wander((int)(seconds / 1.5f), lowest, highest)).Drift(s, 0.4f, 0.9f));

    /// <summary>Waves that gather, break, and draw back over the sand.</summary>
    private static void Surf(Synth s, float level)
    {
        s.AddBed(level * 0.25f, seconds => s.Hiss(seconds).LowPass(420).Drift(s, 0.4f, 0.4f));
        // One wave for each six seconds, so 24 seconds give four. A breaker lasts 8 seconds and so
        // runs into the next wave, and the last one wraps round to the start of the loop.
        foreach (var at in s.Moments((int)(s.Seconds / 6)))
        {
            // Each side gets its own noise and its own delay of up to half a second, so the wave
            // rolls across instead of breaking in both ears at once.
            foreach (var side in (ReadOnlySpan<float>)[-0.8f, 0.8f])
            {
                // The six cutoffs pair with the six levels, so the wave is brightest, at 2400 Hz,
                // where it is loudest.
                var breaker = s.Hiss(8).LowPass(250, 600, 2400, 1700, 1100, 700).Swell(0, 0.35f, 1, 0.5f, 0.2f, 0);
                s.Add(breaker, level, at + s.Between(0, 0.5f), side);
                // The foam enters 3 seconds in and lasts 5, so it ends with the 8-second breaker,
                // give or take that breaker's delay.
                s.Add(s.Crackle(5, 4000).Band(0.7f, 4500).Swell(0, 1, 0.4f, 0), level * 0.2f, at + 3, side);
            }
        }
    }

    private static void Swarm(Synth s, int insects, float lowest, float highest, float restlessness)
    {
        // Each insect is a bed of its own with its own wandering pitch, drawn again for each ear.
        // Restlessness is points per second: over 7.4 seconds, 5 gives 37 and 2 gives 14.
        for (var insect = 0; insect < insects; insect++)
        {
            s.AddBed(1, seconds =>
                s.Buzz(seconds, s.Wander((int)(seconds * restlessness), lowest, highest)).Band(0.8f, 1100).Drift(s, 1.5f, 0.95f));
        }
    }

    /// <summary>Spreads calls over the loop, some near and some far, on both sides.</summary>
    private static void Calls(Synth s, int count, float level, Action<float, float, float> call)
    {
        // Moments is lazy, so time, loudness and pan are drawn in turn for each call, followed by
        // whatever the call itself draws. Four calls in 20 seconds have shares of 5 seconds and
        // start within the first 4.25 of theirs; a level of 0.5 comes out between 0.175 and 0.5.
        foreach (var at in s.Moments(count))
            call(level * s.Between(0.35f, 1), at, s.Between(-0.85f, 0.85f));
    }
}
