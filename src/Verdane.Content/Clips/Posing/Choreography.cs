namespace Verdane.Content.Clips;

/// <summary>Bakes postures into clips.</summary>
/// <param name="Prefix">Starts the name of each clip.</param>
internal sealed record Choreography(string Prefix)
{
    private const float FramesPerCycle = 36;
    private const float BlinkSeconds = 0.26f;
    private const float BlinkEvery = 2.6f;

    /// <summary>Stretches keyed clips: above 1 for a heavy body, below for a quick one.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Has the last word on every frame, for instance to keep a shield raised.</summary>
    public Func<Posture, Posture> Finish { get; init; } = posture => posture;

    public bool IsAlive { get; init; } = true;

    /// <summary>Whether the jaw works as in speech throughout.</summary>
    public bool Chatters { get; init; }

    /// <summary>The forward root motion of clips that play once, in metres a second.</summary>
    public float Speed { get; init; }

    /// <summary>For the dead, whose claws and faces are rigid: leaving them out halves the work of baking and playing.</summary>
    public static Choreography Undead(string prefix, float weight = 1) => new(prefix) { Weight = weight, IsAlive = false };

    /// <summary>A clip through postures at times in seconds, which plays once.</summary>
    public MotionClip Once(string name, params (float Time, Posture Posture)[] keys) =>
        MotionClip.Once(Prefix + name, keys[^1].Time * Weight, frame =>
        {
            Write(Sample(keys, frame.Progress), frame);
            frame.Travel = Vector3.UnitZ * Speed * frame.Seconds;
        });

    /// <summary>A clip through postures that is back at the first after <paramref name="seconds"/>.</summary>
    public MotionClip Loop(string name, float seconds, params (float Time, Posture Posture)[] keys)
    {
        (float, Posture)[] closed = [.. keys, (seconds, keys[0].Posture)];
        return Cycle(name, seconds * Weight, phase => Sample(closed, phase));
    }

    /// <summary>A loop given by a posture for each phase from 0 to 1, during which the figure may travel or turn evenly.</summary>
    public MotionClip Cycle(string name, float seconds, Func<float, Posture> at, Vector3 travel = default, float yaw = 0) =>
        MotionClip.Loop(Prefix + name, seconds, frame =>
        {
            Write(seconds < BlinkEvery ? at(frame.Progress) : Blinking(at(frame.Progress), frame.Progress * seconds), frame);
            frame.Travel = travel * frame.Progress;
            frame.Yaw = yaw * frame.Progress;
        }, framesPerSecond: Scalar.Clamp(FramesPerCycle / seconds, 15, 70));

    /// <summary>One posture, kept alive by breathing.</summary>
    public MotionClip Hold(string name, Posture posture, float depth = 1, float seconds = 3.2f) => Cycle(name, seconds, phase => posture
        .Nudge(PostureChannel.HipsOffset, 0, Spline.Wave(phase) * 0.004f * depth)
        .Nudge(PostureChannel.TorsoAngles, Spline.Wave(phase) * -1.3f * depth)
        .Nudge(PostureChannel.HeadAngles, Spline.Wave(phase - 0.12f) * 1.5f * depth));

    private static Posture Blinking(Posture posture, float time)
    {
        var shut = 1.6f - MathF.Abs(time % BlinkEvery - BlinkEvery / 2) / (BlinkSeconds / 2) * 1.6f;
        return shut > posture[PostureChannel.Features].Y ? posture.Eyes(MathF.Min(shut, 1)) : posture;
    }

    private static Posture Sample((float Time, Posture Posture)[] keys, float progress) => Posture.From(channel =>
    {
        Span<(float, float)> track = stackalloc (float, float)[keys.Length];
        var value = Vector3.Zero;
        for (var axis = 0; axis < 3; axis++)
        {
            for (var i = 0; i < keys.Length; i++)
                track[i] = (keys[i].Time, keys[i].Posture[channel][axis]);
            value[axis] = Spline.Through(progress * keys[^1].Time, track);
        }

        return value;
    });

    /// <summary>How far the jaw is open in the course of a few words.</summary>
    public static float Speech(float phase) => MathF.Abs(Spline.Wave(phase * 7) * Spline.Wave(phase * 2.5f)) * 0.7f;

    private void Write(Posture posture, ClipFrame frame)
    {
        if (Chatters)
            posture = posture.Jaw(Speech(frame.Progress));
        PostureSolver.Write(Finish(posture), frame, IsAlive);
    }
}
