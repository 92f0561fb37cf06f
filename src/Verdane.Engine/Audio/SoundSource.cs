namespace Verdane.Engine.Audio;

/// <summary>Plays sound from its object. It keeps its own time, so it behaves the same whether or not anything can be heard.</summary>
public sealed class SoundSource : Component
{
    private readonly List<SoundClip> latestOneShots = [];
    private bool isRunning;
    private double time;
    private float oneShotSecondsLeft;
    private int latestOneShotFrame;

    /// <summary>Changing it stops the clip that was playing.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field != value)
            {
                StopClip();
                field = value;
                value?.Prepare();
            }
        }
    }

    /// <summary>Live samples to play in place of the clip, until stopped.</summary>
    public SoundStream? Stream { get; set; }

    /// <summary>Where the sound goes; straight to the speakers when null.</summary>
    public MixerBus? Bus { get; set; }

    /// <summary>The bus of every source that names none.</summary>
    public static MixerBus? DefaultBus { get; set; }

    public bool PlaysOnEnable { get; set; }

    public bool Loop { get; set; }

    public bool IsMuted { get; set; }

    public float Volume
    {
        get;
        set => field = Scalar.Clamp(value, 0f, 1f);
    } = 1;

    /// <summary>The playing speed: 2 is an octave up and takes half as long.</summary>
    public float Pitch
    {
        get;
        set => field = Scalar.Clamp(value, 0f, 4f);
    } = 1;

    /// <summary>0 is heard the same everywhere; 1 fades with distance and comes from its side.</summary>
    public float Positional { get; set; }

    /// <summary>Degrees of the circle that the sound fills: at 180 it has no direction left.</summary>
    public float Spread { get; set; }

    /// <summary>How much approaching and receding bend the pitch; 1 is as in nature.</summary>
    public float Doppler { get; set; }

    public SoundFalloff Falloff { get; set; }

    public Curve? FalloffCurve { get; set; }

    public float NearDistance { get; set; } = 1;

    public float FarDistance { get; set; } = 500;

    /// <summary>When too much plays at once, the lower numbers are the ones heard.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>True from the moment of playing, also of a one-shot; false when paused or ended.</summary>
    public bool IsPlaying => isRunning || oneShotSecondsLeft > 0;

    /// <summary>Seconds into the clip. Set while stopped, it is where the next play begins.</summary>
    public float Playhead
    {
        get => (float)time;
        set
        {
            time = Scalar.Clamp(value, 0f, Clip?.Length ?? 0);
            if (isRunning)
                Sound();
        }
    }

    /// <summary>Plays the clip: on from a pause, or from the start if it was playing already.</summary>
    public void Play()
    {
        if (!IsLive || (Clip is null && Stream is null))
            return;

        if (isRunning)
            time = 0;

        isRunning = true;
        Sound();
    }

    /// <summary>
    /// Plays a clip over whatever else this source is playing. Asked for it again in the same frame, it does no more: five at once would
    /// be no different, but five times as loud.
    /// </summary>
    public void PlayOnce(SoundClip? clip, float volume = 1)
    {
        if (clip is null || !IsLive)
            return;
        if (latestOneShotFrame != Time.Frame)
            latestOneShots.Clear();
        latestOneShotFrame = Time.Frame;
        if (latestOneShots.Contains(clip))
            return;

        latestOneShots.Add(clip);
        oneShotSecondsLeft = MathF.Max(oneShotSecondsLeft, clip.Length);
        SoundSystem.Current.Follow(this);
        SoundSystem.Current.Voices?.Start(this, clip, volume);
    }

    /// <summary>Holds the clip where it is until the next <see cref="Play"/>. One-shots end.</summary>
    public void Pause() => Silence();

    public void Stop()
    {
        StopClip();
        Silence();
    }

    /// <summary>Moves on by a frame; false once there is nothing left to play.</summary>
    internal bool Advance(float seconds)
    {
        oneShotSecondsLeft -= seconds * Pitch;
        if (isRunning && Stream is null)
            AdvanceClip(seconds * Pitch);

        if (!IsPlaying)
            SoundSystem.Current.Voices?.Detach(this, withOneShots: true);

        return IsPlaying;
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisable() => Stop();

    private void AdvanceClip(float seconds)
    {
        time += seconds;
        var length = Clip?.Length ?? 0;
        if (time < length)
            return;

        if (Loop && length > 0)
        {
            time %= length;
            return;
        }

        // The speakers run a little behind, so the voice is left to finish by itself.
        SoundSystem.Current.Voices?.Detach(this, withOneShots: false);
        StopClip();
    }

    private void Sound()
    {
        var system = SoundSystem.Current;
        system.Follow(this);
        system.Voices?.Release(this, withOneShots: false);
        system.Voices?.StartMain(this, time);
    }

    private void StopClip()
    {
        if (isRunning)
            SoundSystem.Current.Voices?.Release(this, withOneShots: false);

        isRunning = false;
        time = 0;
    }

    private void Silence()
    {
        if (IsPlaying)
            SoundSystem.Current.Voices?.Release(this, withOneShots: true);

        isRunning = false;
        oneShotSecondsLeft = 0;
        latestOneShots.Clear();
    }
}
