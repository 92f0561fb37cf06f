namespace Verdane.Engine.Audio;

/// <summary>One sound on its way to the speakers. Only touched under the lock of its <see cref="VoiceMix"/>.</summary>
internal sealed class Voice
{
    private const float SpeedOfSound = 343;
    private const int LongestWaitFrames = Speakers.SampleRate / 4;

    private SoundStream? stream;
    private short[]? samples;
    private double cursor;
    private float scale;
    private float pitch;
    private float doppler;
    private int waitedFrames;
    private bool loops;
    private bool startsAtFullGain;
    private Vector2 gains;
    private Vector2 targetGains;

    /// <summary>The source that it follows; null once released.</summary>
    public SoundSource? Source { get; private set; }

    /// <summary>Whether this is its source's own clip or stream, and not a one-shot.</summary>
    public bool IsMain { get; private set; }

    /// <summary>Null for a stream.</summary>
    public SoundClip? Clip { get; private set; }

    public MixerBus? Bus { get; private set; }

    public int Priority { get; private set; }

    public bool IsFinished { get; private set; }

    /// <summary>How loud it is meant to be in the left and the right ear.</summary>
    public Vector2 Gains => targetGains;

    /// <summary>In metres; not a number until it has been placed.</summary>
    public float Distance { get; private set; }

    public float Loudness => MathF.Max(targetGains.X, targetGains.Y);

    /// <summary>Whether it still has to fade out before it may be skipped.</summary>
    public bool IsSounding => gains != Vector2.Zero;

    public void Start(SoundSource source, SoundClip? newClip, double seconds, float volume, bool isMain)
    {
        Source = source;
        IsMain = isMain;
        IsFinished = false;
        stream = isMain ? source.Stream : null;
        Clip = stream is null ? newClip : null;
        Clip?.Prepare();
        samples = null;
        cursor = seconds * Speakers.SampleRate;
        scale = volume;
        doppler = 1;
        waitedFrames = 0;

        // It stays silent until the end of the frame: callers often set volume and position after playing.
        pitch = 0;
        gains = targetGains = Vector2.Zero;
        Distance = float.NaN;

        // From the start of a clip the attack must stay sharp; from the middle it fades in, or it would click.
        startsAtFullGain = seconds == 0 && !(isMain && source.Loop);
    }

    public void Release()
    {
        Source = null;
        targetGains = Vector2.Zero;
    }

    /// <summary>Stops following the source, and plays to the end as it is.</summary>
    public void Detach()
    {
        // A sound that is shorter than the frame it began in has not been placed yet.
        if (float.IsNaN(Distance) && Source is { } source)
            Refresh(source, seconds: 0);

        Source = null;
        loops = false;
    }

    public void Forget() => (Source, Bus, Clip, stream, samples) = (null, null, null, null, null);

    public void Refresh(SoundSource source, float seconds)
    {
        var placement = SoundPlacement.Of(source, SoundListener.Current);
        var recedingSpeed = (placement.Distance - Distance) / seconds;

        // Anything faster is a teleport or a camera cut.
        if (MathF.Abs(recedingSpeed) < SpeedOfSound / 4)
        {
            var shift = Scalar.Clamp(1 - recedingSpeed * source.Doppler * source.Positional / SpeedOfSound, 0.5f, 2f);
            doppler += (shift - doppler) * MathF.Min(1, seconds * 8);
        }

        Distance = placement.Distance;
        targetGains = placement.Gains * scale;
        pitch = source.Pitch * doppler;
        loops = IsMain && source.Loop;
        Bus = source.Bus ?? SoundSource.DefaultBus;
        Priority = source.Priority;
    }

    /// <summary>Adds the next block to a buffer, fading out instead if it has lost its place to louder voices.</summary>
    public void Mix(Span<Vector2> block, bool isHeard)
    {
        if (float.IsNaN(Distance) || !IsReady())
        {
            Wait(block.Length);
            return;
        }

        var target = isHeard ? targetGains : Vector2.Zero;
        var from = startsAtFullGain ? target : gains;
        var step = (target - from) / block.Length;
        if (stream is not null)
            stream.MixInto(block, from, step);
        else
            MixClip(block, from, step);

        startsAtFullGain = false;
        gains = target;
        IsFinished |= Source is null && target == Vector2.Zero;
    }

    /// <summary>Lets a block pass unheard.</summary>
    public void Skip(int frames)
    {
        IsFinished |= Source is null;
        if (float.IsNaN(Distance))
            return;

        startsAtFullGain = false;
        stream?.Discard();
        cursor += frames * (double)pitch;
        if (Clip is not null && cursor >= Clip.Frames)
        {
            cursor %= Clip.Frames;
            IsFinished |= !loops;
        }
    }

    private bool IsReady() => stream is not null || (samples ??= Clip?.ReadySamples) is not null;

    /// <summary>A short sound is better a little late than without its start; a long one must keep time with its source.</summary>
    private void Wait(int frames)
    {
        waitedFrames += frames;
        if (waitedFrames > LongestWaitFrames || (Source is null && Loudness == 0))
            Skip(frames);
    }

    private void MixClip(Span<Vector2> block, Vector2 gain, Vector2 step)
    {
        var data = samples!;
        var channels = Clip!.Channels;
        var frames = Clip.Frames;
        var position = cursor;
        gain /= short.MaxValue;
        step /= short.MaxValue;
        foreach (ref var output in block)
        {
            if (position >= frames)
            {
                if (!loops)
                {
                    IsFinished = true;
                    break;
                }

                position %= frames;
            }

            var index = (int)position;
            var here = index * channels;
            var next = index + 1 < frames ? here + channels : loops ? 0 : here;
            var before = new Vector2(data[here], data[here + channels - 1]);
            var after = new Vector2(data[next], data[next + channels - 1]);
            output += Vector2.Lerp(before, after, (float)(position - index)) * gain;
            gain += step;
            position += pitch;
        }

        cursor = position;
    }
}
