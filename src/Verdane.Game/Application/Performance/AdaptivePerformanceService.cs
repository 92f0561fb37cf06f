namespace Verdane.Game.Application;

/// <summary>Measures the frame rate and moves the quality level a step at a time. Once lowered, it is not raised again.</summary>
public sealed class AdaptivePerformanceService : Component
{
    internal int lowFpsThreshold = 25;
    internal int highFpsThreshold = 45;
    internal int amountFramesToAverage = 60;
    internal float delayAfterQualityChange = 1;

    private CircularArray<float> frameTimes = null!;
    private bool countFps;
    private bool checkedQuality;
    private int lastChange;

    /// <summary>True when a change begins, false when it has settled.</summary>
    public event Action<bool>? OnQualityChange;

    public void RunAdaptiveQuality() => countFps = true;

    public void PauseAdaptiveQuality() => countFps = false;

    public void ClearData() => frameTimes.Clear();

    /// <summary>Not a number without samples, which fails every comparison.</summary>
    public float AverageFps() => frameTimes.Count / frameTimes.Sum();

    /// <summary>True when it decided on a change.</summary>
    public bool AdaptQuality()
    {
        if (!Enabled)
            return false;
        var fps = AverageFps();
        var isChanging = fps < lowFpsThreshold ? ChangeQuality(-1) : fps > highFpsThreshold && ChangeQuality(1);
        ClearData();
        checkedQuality = true;
        return isChanging;
    }

    public bool ChangeQuality(int change)
    {
        if (change > 0 && lastChange == -change)
            return false;
        lastChange = change;
        StartRoutine(ChangeQualityDelayed(change));
        return true;
    }

    public void FinishAdaptiveQuality()
    {
        StopRoutines();
        checkedQuality = countFps = false;
        FrameRateLimiter.SetFrameRateFromSettings();
        GamePrefs.DevicePerformanceTested = true;

        // The test never runs again, so its verdict must outlive a crash.
        UserGameSettings.Save();
        AnalyticsController.PerformanceBenchmark();
    }

    protected override void OnCreate() => frameTimes = new CircularArray<float>(Math.Max(1, amountFramesToAverage));

    protected override void OnStart()
    {
        FrameRateLimiter.SetPresetFrameRate(FrameRateLimitValues.Unlimited);
        AnalyticsController.PerformanceTestStarted();
    }

    protected override void OnFrame()
    {
        if (countFps)
            frameTimes.Write(Time.UnscaledDelta);
    }

    protected override void OnDisable()
    {
        if (checkedQuality)
            FinishAdaptiveQuality();
    }

    private IEnumerator<Wait> ChangeQualityDelayed(int change)
    {
        countFps = false;
        var level = Scalar.Clamp((int)Display.Quality + change, 0, GamePrefs.MaxQuality);
        OnQualityChange?.Invoke(true);
        yield return Wait.Frame;

        GameManager.Current?.SendQualityChanged(level);
        ApplicationsSetup.SetQuality(level);
        UserGameSettings.Settings.qualityLevel = level;
        yield return Wait.Seconds(delayAfterQualityChange);

        OnQualityChange?.Invoke(false);
        countFps = true;
    }
}
