/*
 * Chooses a quality level only while DevicePerformanceTested is false, stores it in both the
 * user's settings and GamePrefs, and applies it through ApplicationsSetup. The step succeeds
 * whether or not a choice was needed.
 */
namespace Verdane.Game.Application;

/// <summary>Picks a first quality level for a device that has not been tested.</summary>
public sealed class PerformanceTestSetup : InitSequenceStep
{
    public override ErrorType ErrorType => ErrorType.InitQuality;

    public override bool CanRetryStep => true;

    protected override void Run()
    {
        if (!GamePrefs.DevicePerformanceTested)
            ChooseQuality();
        base.Run();
    }

    private static void ChooseQuality()
    {
        // Remote configuration can force level 0, which takes precedence over the classifier's
        // preference.
        var level = RemoteConfigController.Instance.GetForcedLowQuality() ? 0 : DevicePerformanceClassifier.GetPreferedQuality();
        UserGameSettings.Settings.qualityLevel = GamePrefs.PreferredQuality = level;
        GamePrefs.MaxQuality = DevicePerformanceClassifier.GetQualityLimit();
        ApplicationsSetup.SetQuality(level);
        ApplicationsSetup.SetResolution();
        // When the build skips the test, the device counts as tested from here on, so a later Run
        // keeps this choice.
        if (GlobalSettings.applicationSettings.SkipPerformanceTest)
            GamePrefs.DevicePerformanceTested = true;
    }
}
