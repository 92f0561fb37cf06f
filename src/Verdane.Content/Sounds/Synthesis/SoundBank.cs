using System.Runtime.CompilerServices;

namespace Verdane.Content.Sounds;

/// <summary>Declares the clips of one theme, each named after the property it is stored in. Loudness is in decibels.</summary>
internal sealed class SoundBank(string theme)
{
    private const float SlowSeconds = 12;

    private static readonly string Build = DiskCache.CodeVersion(typeof(SoundBank));

    public bool IsStereo { get; init; }

    public bool CachesLongClips { get; init; } = true;

    /// <summary>Starts making the clips as soon as they are declared: a shot or a click must not be late even the first time.</summary>
    public bool PreparesEarly { get; init; }

    public SoundClip Once(float seconds, float decibels, Action<Synth> recipe, [CallerMemberName] string name = "") =>
        Clip(name, seconds, decibels, loops: false, recipe);

    public SoundClip Loop(float seconds, float decibels, Action<Synth> recipe, [CallerMemberName] string name = "") =>
        Clip(name, seconds, decibels, loops: true, recipe);

    /// <summary>Several takes of one recipe, each with its own pitch and chance, for sounds that are heard often.</summary>
    public SoundClip[] Takes(int count, float seconds, float decibels, Action<Synth> recipe, [CallerMemberName] string name = "") =>
    [
        .. Enumerable.Range(1, count).Select(take => Clip($"{name}{take}", seconds, decibels, loops: false, synth =>
        {
            synth.Tuning = 0.9f + 0.2f * take / (count + 1);
            recipe(synth);
        })),
    ];

    private SoundClip Clip(string name, float seconds, float decibels, bool loops, Action<Synth> recipe)
    {
        var cacheKey = CachesLongClips && seconds >= SlowSeconds ? Build : null;
        var declared = new SoundClip($"{theme}.{name}", seconds, Make) { IsStereo = IsStereo, CacheKey = cacheKey };
        if (PreparesEarly)
            declared.Prepare();

        return declared;

        float[] Make(SoundClip clip)
        {
            var synth = new Synth(clip, loops);
            recipe(synth);
            return synth.Finish(decibels);
        }
    }
}
