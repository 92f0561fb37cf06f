/*
 * Adds animal calls to whatever clip a Synth is making, as extension methods that return nothing.
 * The caller chooses the level and pan and, for all but Cricket, the moment a call starts, so the
 * same call can fill a clip of its own or sit in a wider scene. Pitches and most counts and gaps
 * are drawn anew in each call, while Hoots is fixed. The clip has to be long enough for the
 * longest draw.
 */
namespace Verdane.Content.Sounds;

/// <summary>Calls of birds and insects, shared by their own clips and the ambiences.</summary>
internal static class WildCalls
{
    /// <summary>A few whistled slurs, then a trill.</summary>
    public static void Birdsong(this Synth s, float level, float at, float pan)
    {
        // Drawn once, so that the slurs and the trill belong to one bird.
        var pitch = s.Between(2400, 3900);
        for (var slur = s.OneOf(2, 3, 4); slur > 0; slur--)
        {
            var seconds = s.Between(0.07f, 0.16f);
            s.Add(s.Tone(seconds, s.Wander(3, pitch * 0.75f, pitch * 1.3f)).Swell(0, 1, 0.8f, 0), level, at, pan);
            // The parameter doubles as a cursor: it moves past each slur and its gap, and the
            // trill starts where it ends up.
            at += seconds + s.Between(0.03f, 0.07f);
        }

        var gap = s.Between(0.05f, 0.08f);
        // A draw of 0 leaves the trill out. Counting down makes it fade: eight chips go from 0.88
        // of the level to 0.46.
        for (var chip = s.OneOf(0, 5, 8); chip > 0; chip--, at += gap)
            s.Add(s.Tone(gap * 0.7f, pitch * 1.5f, pitch).Swell(0, 1, 0), level * (0.4f + chip * 0.06f), at, pan);
    }

    public static void Caws(this Synth s, float level, float at, float pan)
    {
        var crow = new Throat(s.Between(380, 460), 0.68f, 0.65f, 0.25f);
        // Caws start at least 0.38 s apart and last 0.27 s, so they never overlap.
        for (var caw = s.OneOf(2, 3); caw > 0; caw--, at += s.Between(0.38f, 0.46f))
            s.Add(crow.Utter(s, 0.27f, "aao", 0.9f, 1.08f, 1, 0.8f).Drive(3).LowPass(4000), level, at, pan);
    }

    public static void GullCries(this Synth s, float level, float at, float pan)
    {
        var gull = new Throat(s.Between(850, 1050), 0.55f, 0.15f, 0.08f);
        s.Add(gull.Utter(s, 0.5f, "iea", 0.9f, 1.4f, 1.25f, 0.95f), level, at, pan);
        // The short cries wait until the long one has ended at 0.5 s, and fade from 0.8 to 0.38 of
        // the level. The whole call takes 1.47 s.
        for (var cry = 0; cry < 4; cry++)
            s.Add(gull.Utter(s, 0.16f, "ea", 1, 1.25f, 0.9f), level * (0.8f - cry * 0.14f), at + 0.62f + cry * 0.23f, pan);
    }

    public static void Hoots(this Synth s, float level, float at, float pan)
    {
        s.Add(s.Tone(0.4f, 360, 410, 385).Swell(0, 1, 0.8f, 0), level, at, pan);
        s.Add(s.Tone(0.12f, 370, 395).Swell(0, 1, 0), level * 0.6f, at + 0.75f, pan);
        s.Add(s.Tone(0.7f, 380, 405, 385, 345).Throb(0.5f, 14).Swell(0, 1, 0.7f, 0), level, at + 0.95f, pan);
    }

    /// <summary>One cricket, chirping through the whole clip.</summary>
    public static void Cricket(this Synth s, float level, float pan)
    {
        var pitch = s.Between(3900, 4900);
        var chirps = (int)(s.Seconds * s.Between(1.5f, 2.6f));
        for (var chirp = 0; chirp < chirps; chirp++)
        {
            var wave = s.Tone(0.13f, pitch, pitch * 0.98f).Throb(1, 31).Fade(0.01f, 0.03f);
            // Each chirp is shifted by up to 0.12 of its slot, which breaks the rhythm but keeps
            // the order. A very short clip can get no chirps, and then this division is never
            // reached.
            s.Add(wave, level * s.Between(0.5f, 1), (chirp + s.Between(0, 0.12f)) * s.Seconds / chirps, pan);
        }
    }
}
