/*
 * Takes a source from a pool for each sound, sets it up, plays it and lists it in
 * currentlyPlayingSounds. OnFrame walks that list a few entries at a time, moving sounds that
 * follow a target and returning finished ones to the pool. The pool is made in OnCreate, which
 * must have run before anything is played. A TargetedSound should not be used after its release,
 * as its source may by then serve another sound.
 */
namespace Verdane.Game.Foundation;

/// <summary>Plays a scene's short sounds on pooled sources. A looped one plays until the scene ends.</summary>
public sealed class SoundManager : SceneSingleton<SoundManager>
{
    private const int MaxIterationCount = 5;

    [Wired] internal Template soundTemplate;
    internal int soundsInPoolCount = 5;

    private readonly List<TargetedSound> currentlyPlayingSounds = [];
    private Pooler soundsPool = null!;
    private int iterator;

    public TargetedSound PlaySound(in AudioData audioSettings, Vector3 newPosition)
    {
        var sound = new TargetedSound(GetAudioSource(audioSettings));
        sound.SoundSource.Transform.Position = newPosition;
        sound.SoundSource.Play();
        currentlyPlayingSounds.Add(sound);
        return sound;
    }

    public TargetedSound PlaySound(in AudioData audioSettings, Transform target)
    {
        var sound = PlaySound(audioSettings, target.Position);
        // Following starts with the next visit in OnFrame; until then the sound stays where the
        // target was at the call.
        sound.Target = target;
        return sound;
    }

    public SoundSource GetAudioSource(in AudioData audioSettings)
    {
        // A pooled source still carries the settings of its last sound, so a property added to
        // AudioData must be written here as well. A source fetched directly is not listed, so
        // OnFrame neither moves nor returns it.
        var source = soundsPool.GetFromPool().Require<SoundSource>();
        source.Bus = audioSettings.MixerGroup;
        source.Clip = audioSettings.AudioClip;
        source.Loop = audioSettings.Loop;
        source.Priority = audioSettings.Priority;
        source.Volume = audioSettings.Volume;
        source.Pitch = audioSettings.Pitch;
        source.Positional = audioSettings.SpatialBlend;
        source.Doppler = audioSettings.DopplerLevel;
        source.Spread = audioSettings.Spread;
        source.Falloff = audioSettings.VolumeRolloff;
        source.NearDistance = audioSettings.MinDistance;
        source.FarDistance = audioSettings.MaxDistance;
        source.FalloffCurve = audioSettings.CustomVolumeCurve;
        return source;
    }

    public void ReleaseAudioSource(TargetedSound targetSound)
    {
        // Remove fails for a sound already released, which keeps one source from entering the pool
        // twice.
        if (currentlyPlayingSounds.Remove(targetSound))
            soundsPool.ReturnToPool(targetSound.SoundSource.Object);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soundsPool = new Pooler(soundTemplate, soundsInPoolCount, Object, true, soundsInPoolCount);
    }

    protected override void OnFrame()
    {
        // With 12 sounds playing, 5 are visited in a frame, so each gets its turn about every
        // second or third frame. A visit removes at most one sound, so the list cannot run empty
        // before the visits do.
        for (var visits = Math.Min(currentlyPlayingSounds.Count, MaxIterationCount); visits > 0; visits--)
        {
            if (iterator >= currentlyPlayingSounds.Count)
                iterator = 0;
            var sound = currentlyPlayingSounds[iterator];
            if (!sound.SoundSource.IsPlaying)
            {
                ReleaseAudioSource(sound);
                // The iterator stays put, because the removal has moved the next sound into this
                // index.
                continue;
            }

            // When the target is gone, the sound plays on at its last position.
            if (sound.Target.Exists())
                sound.SoundSource.Transform.Position = sound.Target.Position;
            iterator++;
        }
    }

    /// <summary>A playing sound and what it follows.</summary>
    public sealed class TargetedSound(SoundSource soundSource)
    {
        public SoundSource SoundSource { get; } = soundSource;

        public Transform? Target { get; set; }
    }
}
