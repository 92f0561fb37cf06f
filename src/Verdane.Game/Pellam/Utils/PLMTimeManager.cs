/*
 * Keeps the physics step in line with the frame rate and blends the time scale into and out of
 * slow motion. OnStart picks a refresh rate and fills the sample buffer; OnFrame then adds the
 * newest frame time and derives the step from the average, or from the refresh rate when smoothing
 * is off. SlowMo and ResetTimeScale flip IsTimeSlowed, raise their event and go through BlendTo to
 * SetScale, which changes scale and step together.
 */
namespace Verdane.Game.Pellam;

/// <summary>Steps physics at the pace of the headset, and runs slow motion.</summary>
public sealed class PLMTimeManager : SceneSingleton<PLMTimeManager>
{
    private const float LowestHeadsetRate = 60;
    private const float UsualHeadsetRate = 90;
    private const float ShortestBlend = 0.001f;

    public readonly PLMTimeEvent TimedSlowed = new();
    public readonly PLMTimeEvent TimeResumed = new();
    public bool SmoothFixedTimeStep = true;
    public int FrameSamples = 30;
    public int MinTimeStep = 72;
    public int MaxTimeStep = 144;
    public float TimeScale = 0.5f;
    public bool SlowImmediately;
    public bool ResumeImmediately;
    public float TimeToSlow = 0.25f;
    public float TimeToResume = 0.25f;

    /// <summary>Set it to enter or leave slow motion in the next frame.</summary>
    public bool SlowDown;

    private CircularArray<float> frameTimes = null!;
    private Routine? blend;

    public bool IsTimeSlowed { get; private set; }

    public float RefreshRate { get; private set; }

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    private static float HeadsetRate => XrSession.Runtime?.RefreshRate ?? 0;

    public void ToggleTime()
    {
        if (IsTimeSlowed)
            ResetTimeScale();
        else
            SlowMo();
    }

    public void SlowMo() => SlowMo(TimeScale);

    public void SlowMo(float scale)
    {
        // The flag turns true as the blend begins, so a second call changes nothing, not even the
        // target scale.
        if (IsTimeSlowed)
            return;

        IsTimeSlowed = true;
        TimedSlowed.Raise(TimeToSlow);
        BlendTo(scale, SlowImmediately ? 0 : TimeToSlow);
    }

    public void ResetTimeScale()
    {
        if (!IsTimeSlowed)
            return;

        IsTimeSlowed = false;
        TimeResumed.Raise(TimeToResume);
        BlendTo(1, ResumeImmediately ? 0 : TimeToResume);
    }

    public void SetTimeStep()
    {
        // Without a headset the rate reads 0, which like anything below 60 counts as 90 and gives
        // a step of 1/90 s.
        RefreshRate = HeadsetRate < LowestHeadsetRate ? UsualHeadsetRate : HeadsetRate;
        Time.PhysicsStep = 1 / RefreshRate;
    }

    public void OverrideRefreshRate(float rate)
    {
        RefreshRate = rate;
        if (!SmoothFixedTimeStep)
            Time.PhysicsStep = 1 / rate;
    }

    public void ResetRefreshRate() => OverrideRefreshRate(HeadsetRate > 0 ? HeadsetRate : UsualHeadsetRate);

    protected override void OnStart()
    {
        // The step must be set first, because FillFrameTimes copies it into the buffer.
        SetTimeStep();
        frameTimes = new CircularArray<float>(FrameSamples);
        FillFrameTimes();
    }

    protected override void OnFrame()
    {
        frameTimes.Write(Time.Delta);
        var sum = 0f;
        for (var index = 0; index < frameTimes.Count; index++)
            sum += frameTimes[index];
        // While time stands still the step keeps its value and a SlowDown request waits.
        if (Scalar.NearlyEqual(sum, 0))
            return;

        // The bounds shrink with the time scale: from 1/144 to 1/72 s at scale 1, from 1/288 to
        // 1/144 s at 0.5.
        if (SmoothFixedTimeStep)
            Time.PhysicsStep = Scalar.Clamp(sum / FrameSamples, Time.Scale / MaxTimeStep, Time.Scale / MinTimeStep);
        else
            SetTimeStep();

        if (!SlowDown)
            return;
        ToggleTime();
        SlowDown = false;
    }

    private void BlendTo(float scale, float seconds)
    {
        // Two blends at once would both write the scale. The new one sets out from the current
        // scale, so turning back halfway makes no jump.
        blend?.Stop();
        if (seconds < ShortestBlend)
            SetScale(scale);
        else
            blend = StartRoutine(Blend(Time.Scale, scale, seconds));
    }

    private IEnumerator<Wait> Blend(float from, float to, float seconds)
    {
        for (var elapsed = 0f; elapsed < seconds;)
        {
            // Unscaled, or the blend would stretch as time slows.
            elapsed += Time.UnscaledDelta;
            SetScale(Scalar.Mix(from, to, elapsed / seconds));
            yield return Wait.Frame;
        }
    }

    private void SetScale(float scale)
    {
        Time.Scale = scale;
        // The number of steps in a real second stays the same: scale 0.5 at a rate of 90 gives
        // 1/180 s.
        Time.PhysicsStep = scale / RefreshRate;
        // Samples from the former scale would make the average lag behind.
        if (SmoothFixedTimeStep)
            FillFrameTimes();
    }

    private void FillFrameTimes()
    {
        for (var index = 0; index < FrameSamples; index++)
            frameTimes.Write(Time.PhysicsStep);
    }
}
