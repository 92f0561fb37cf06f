namespace Verdane.Content.Sounds;

/// <summary>The small gestures that most sounds are put together from. Each takes its level and its starting time last.</summary>
internal static class Foley
{
    /// <summary>The weight of a blow: a falling low tone under a puff of dull noise.</summary>
    public static void Thud(this Synth synth, float hertz, float seconds, float level = 1, float at = 0)
    {
        synth.Add(synth.Tone(seconds, hertz * 1.7f, hertz, hertz * 0.75f, hertz * 0.6f).Decay(0.002f).Drive(1.6f), level * 0.8f, at);
        synth.Add(synth.Hiss(seconds * 0.7f).LowPass(hertz * 10, hertz * 3).Decay(), level * 0.6f, at);
    }

    /// <summary>A sharp, toneless tick.</summary>
    public static void Snap(this Synth synth, float hertz, float seconds, float level = 1, float at = 0) =>
        synth.Add(synth.Hiss(seconds).Band(0.9f, hertz * synth.Tuning).Decay(0.0003f), level, at);

    /// <summary>Something hard being hit: the contact, then the ring of its body.</summary>
    public static void Strike(this Synth synth, Timbre timbre, float hertz, float seconds, float level = 1, float at = 0)
    {
        synth.Snap(MathF.Min(hertz * 3, 7000), 0.015f, level * 0.7f, at);
        synth.Add(synth.Ring(timbre, hertz, seconds), level * 0.8f, at);
    }

    /// <summary>Two metal parts meeting and seating, as in a lock or a gun.</summary>
    public static void Clack(this Synth synth, float hertz, float level = 1, float at = 0)
    {
        synth.Strike(Timbre.Steel, hertz * 1.35f, 0.035f, level * 0.5f, at);
        synth.Strike(Timbre.Steel, hertz, 0.08f, level, at + 0.012f);
        synth.Snap(hertz * 0.4f, 0.05f, level * 0.7f, at + 0.012f);
    }

    /// <summary>One surface sliding over another.</summary>
    public static void Scrape(this Synth synth, float from, float to, float seconds, float level = 1, float at = 0) =>
        synth.Add(synth.Hiss(seconds).Band(3, from, to).Drift(synth, 90, 0.7f).Fade(seconds * 0.3f, seconds * 0.3f), level, at);

    public static void Whoosh(this Synth synth, float hertz, float seconds, float level = 1, float at = 0)
    {
        var centre = hertz * synth.Tuning;
        var air = synth.Hiss(seconds).Band(2.2f, centre * 0.35f, centre, centre * 0.6f, centre * 0.3f).LowPass(centre * 4);
        synth.Add(air.Swell(0, 0.3f, 1, 0.45f, 0.12f, 0), level, at);
    }

    /// <summary>Cloth, paper or leaves, by rising pitch.</summary>
    public static void Rustle(this Synth synth, float hertz, float seconds, float level = 1, float at = 0) =>
        synth.Add(synth.Crackle(seconds, 2500).Band(0.8f, hertz).Drift(synth, 28, 0.85f).Swell(0, 1, 0.6f, 0), level, at);

    /// <summary>Something brittle giving way.</summary>
    public static void Crunch(this Synth synth, float hertz, float seconds, float level = 1, float at = 0) =>
        synth.Add(synth.Crackle(seconds, 1400, 400, 120).Band(0.8f, hertz * synth.Tuning).Drive(2).Decay(0.003f), level, at);

    /// <summary>Flesh, mud or slime.</summary>
    public static void Squelch(this Synth synth, float seconds, float level = 1, float at = 0)
    {
        synth.Add(synth.Crackle(seconds, 1800, 300).Band(2.5f, synth.Wander(7, 500, 2400)).Drive(2).Decay(0.004f), level, at);
        synth.Bubbles(4, 450, seconds * 0.6f, level * 0.3f, at);
    }

    /// <summary>Each bubble is a short tone that rises as it nears the surface.</summary>
    public static void Bubbles(this Synth synth, int count, float hertz, float seconds, float level = 1, float at = 0)
    {
        foreach (var moment in synth.Moments(count, at, at + seconds))
        {
            var pitch = hertz * synth.Between(0.6f, 1.7f);
            var bubble = synth.Tone(0.025f + 25 / pitch, pitch, pitch * 1.8f).Decay(0.003f);
            synth.Add(bubble, level * synth.Between(0.35f, 1), moment, synth.Between(-0.7f, 0.7f));
        }
    }

    public static void Splash(this Synth synth, float seconds, float level = 1, float at = 0)
    {
        synth.Add(synth.Hiss(seconds).Band(0.7f, 900, 3200, 2200).Drift(synth, 45, 0.7f).Decay(0.02f), level, at);
        synth.Bubbles(2, 260, 0.06f, level * 0.5f, at);
        synth.Bubbles((int)(seconds * 30), 1100, seconds * 0.75f, level * 0.16f, at + 0.03f);
    }

    /// <summary>Wood or rope under strain; the two numbers are how fast it catches and slips at the start and the end.</summary>
    public static void Creak(this Synth synth, float from, float to, float seconds, float level = 1, float at = 0)
    {
        var rates = synth.Wander(7, 0.82f, 1.2f).Select((stray, point) => stray * (from + (to - from) * point / 6)).ToArray();
        var slips = synth.Ticks(seconds, rates).Swell(0, 1, 0.6f, 1, 0);
        foreach (var resonance in (ReadOnlySpan<float>)[430, 890, 1650])
        {
            var body = new Wave(seconds);
            slips.Samples.CopyTo(body.Samples, 0);
            synth.Add(body.Band(14, resonance * synth.Tuning), level * 0.5f, at);
        }
    }

    /// <summary>Pieces coming down one after another, ever fainter: coins, shards, splinters.</summary>
    public static void Scatter(this Synth synth, Timbre timbre, int count, float hertz, float seconds, float level = 1, float at = 0)
    {
        var ringing = timbre == Timbre.Wood ? 0.07f : 0.22f;
        foreach (var moment in synth.Moments(count, 0, 1))
        {
            var piece = synth.Ring(timbre, hertz * synth.Between(0.7f, 1.4f), ringing);
            synth.Add(piece, level * (1 - 0.85f * moment) * synth.Between(0.5f, 1), at + moment * moment * seconds);
        }
    }

    /// <summary>Notes one after another, as semitones from middle C.</summary>
    public static void Phrase(this Synth synth, Timbre timbre, float gap, float ringing, float at, params ReadOnlySpan<int> notes)
    {
        for (var index = 0; index < notes.Length; index++)
            synth.Add(synth.Ring(timbre, Notes.Hertz(notes[index]), ringing).Fade(0.002f, 0), 0.5f, at + gap * index);
    }

    /// <summary>A soft chord of detuned strings that swells and fades, as semitones from middle C.</summary>
    public static void Pad(this Synth synth, float seconds, float brightness, float level, float at, params ReadOnlySpan<int> notes)
    {
        foreach (var note in notes)
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var strings = synth.Buzz(seconds, Notes.Hertz(note) * (1 + side * synth.Between(0.001f, 0.004f))).LowPass(brightness);
                synth.Add(strings.Fade(seconds * 0.3f, seconds * 0.45f), level / notes.Length, at, side * 0.7f);
            }
        }
    }
}
