namespace Verdane.Game.Application;

/// <summary>Runs the one-time device test behind a loading screen.</summary>
public sealed class AdaptivePerformanceHandler : Component
{
    private const string DeviceBenchmarkLocKey = "DeviceBenchmark";
    private const string ChangingQualityLocKey = "DevicePerformanceTest";

    /// <summary>Disabled until the test starts, since starting it lifts the frame-rate limit.</summary>
    [Wired] internal AdaptivePerformanceService adaptivePerformanceService;

    [Wired] internal LoadingScreenController loadingScreen;
    internal float testDuration = 2;

    public static bool IsTestDue => !GamePrefs.DevicePerformanceTested && !GlobalSettings.applicationSettings.SkipPerformanceTest;

    public void StartQualityTest()
    {
        if (IsTestDue)
            StartRoutine(TestQuality());
    }

    protected override void OnStart()
    {
        if (!IsTestDue)
            return;
        loadingScreen.ShowLoadingScreen(2 * testDuration, LocalizationController.Text(DeviceBenchmarkLocKey));
        adaptivePerformanceService.OnQualityChange += isChanging =>
            loadingScreen.SetDescription(LocalizationController.Text(isChanging ? DeviceBenchmarkLocKey : ChangingQualityLocKey));
    }

    private IEnumerator<Wait> TestQuality()
    {
        var service = adaptivePerformanceService;
        service.Enabled = true;
        service.RunAdaptiveQuality();
        yield return Wait.Seconds(testDuration);
        if (service.AdaptQuality())
        {
            service.PauseAdaptiveQuality();
            yield return Wait.Frame;
            service.RunAdaptiveQuality();
            yield return Wait.Seconds(testDuration);
            service.AdaptQuality();
        }

        // A change comes a frame after it was decided, and the end of the test would cut it off.
        yield return Wait.Frame;
        yield return Wait.Frame;
        service.FinishAdaptiveQuality();
        loadingScreen.FillBarThenDisableLoading();
    }
}
