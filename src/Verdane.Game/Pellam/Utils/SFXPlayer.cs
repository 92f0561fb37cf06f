/*
 * Plays short sounds from a fixed ring of reusable sources, so that a new one is made only when an
 * old one was lost. OnCreate fills the ring, each way to play ends in the PlaySFX that takes a
 * position, and OnFrame switches off sources that have finished and takes them back under this
 * object. The caller gets the source, or null if nothing plays, and must not count on keeping it,
 * as a later sound reuses it.
 */
namespace Verdane.Game.Pellam;

/// <summary>Plays the framework's one-off sounds, each on the next of its sources in turn.</summary>
public sealed class SFXPlayer : SceneSingleton<SFXPlayer>
{
    [Wired] public Template SFXReferenceSource;
    public int SFXSourceCount = 10;

    /// <summary>
    /// For each key, the time from which it may sound again.
    /// </summary>
    private readonly Dictionary<int, float> readyAt = [];
    private readonly List<SoundSource> playing = [];
    private SoundSource?[] sources = [];
    private int next;

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    public SoundSource? PlaySFX(SoundClip? clip, Vector3 position, float pitch = 1, float volume = 1)
    {
        // The ring is empty before OnCreate and on a duplicate.
        if (clip is null || sources.Length == 0)
            return null;

        // A source that rode on something else may have been destroyed with it.
        var source = sources[next].OrNull() ?? MakeSource();
        sources[next] = source;
        // With 10 sources, 9 is followed by 0. An eleventh sound takes over the first source even
        // if that still plays.
        next = (next + 1) % sources.Length;

        // A source that is taken over is listed already, and must stand in the list only once.
        playing.Remove(source);
        playing.Add(source);
        // It may still hang on the parent of its last sound.
        source.Object.SetParent(Object);
        source.Transform.Position = position;
        source.Object.SetActive(true);
        source.Clip = clip;
        source.Volume = volume;
        source.Pitch = pitch;
        source.Play();
        return source;
    }

    /// <summary>The sound moves along with its new parent.</summary>
    public SoundSource? PlaySFX(SoundClip? clip, SceneObject parent, float pitch = 1, float volume = 1)
    {
        var source = PlaySFX(clip, parent.Transform.Position, pitch, volume);
        source?.Object.SetParent(parent);
        return source;
    }

    public SoundSource? PlaySFXRandomPitch(SoundClip? clip, Vector3 position, float minPitch, float maxPitch) =>
        PlaySFX(clip, position, Rng.Range(minPitch, maxPitch));

    /// <summary>Stays silent while the cooldown of an earlier sound with the same key runs.</summary>
    public SoundSource? PlaySFXCooldown(SoundClip? clip, Vector3 position, int key, float pitch, float volume, float cooldown)
    {
        // An unknown key reads as 0 and so may play. A cooldown of 0.5 begun at 10 blocks the key
        // until 10.5.
        if (readyAt.GetValueOrDefault(key) > Time.Now)
            return null;

        readyAt[key] = Time.Now + cooldown;
        return PlaySFX(clip, position, pitch, volume);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (IsDuplicate)
            return;

        sources = new SoundSource?[SFXSourceCount];
        for (var index = 0; index < sources.Length; index++)
            sources[index] = MakeSource();
    }

    protected override void OnFrame()
    {
        // Backwards, so that RemoveAt does not shift entries still to be visited.
        for (var index = playing.Count - 1; index >= 0; index--)
        {
            var source = playing[index];
            if (source.Exists() && source.IsPlaying)
                continue;

            playing.RemoveAt(index);
            if (!source.Exists())
                continue;
            source.Object.SetActive(false);
            // Otherwise it would be destroyed along with the thing it rode on.
            source.Object.SetParent(Object);
        }
    }

    private SoundSource MakeSource()
    {
        var source = Object.Child(SFXReferenceSource);
        source.SetActive(false);
        return source.Require<SoundSource>();
    }
}
