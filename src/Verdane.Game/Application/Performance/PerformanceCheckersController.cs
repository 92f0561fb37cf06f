/*
 * Forwards one checker's averages straight to analytics and filters the other's through
 * CheckLowFps, which passes on low values with the local player's position.
 */
namespace Verdane.Game.Application;

/// <summary>Sends the average frame rate to analytics, and low ones with where they happened.</summary>
public sealed class PerformanceCheckersController : Component
{
    [Wired] internal PerformanceChecker performanceCheckerAverage;
    [Wired] internal PerformanceChecker performanceCheckerLowFps;
    internal float minFpsToSendLowFpsAnalytics = 15;
    internal float timeToSendLowFpsAnalyticsFull = 15;

    private float lowFpsSendTime = -1;

    protected override void OnCreate()
    {
        performanceCheckerAverage.OnAverageFpsCalculated += AnalyticsController.PerformanceAvarageFps;
        performanceCheckerLowFps.OnAverageFpsCalculated += CheckLowFps;
    }

    private void CheckLowFps(float fps)
    {
        // A value equal to the minimum still counts as low. After a report at 100 s, the next can
        // go out only past 115 s.
        if (fps > minFpsToSendLowFpsAnalytics || Time.Now - lowFpsSendTime <= timeToSendLowFpsAnalyticsFull)
            return;
        lowFpsSendTime = Time.Now;
        // Without a local player, the report goes out with a null position.
        AnalyticsController.PerformanceLowFps(fps, PlayerIdentity.LocalPlayerInstance.OrNull()?.movementTransformRoot.Position);
    }
}
