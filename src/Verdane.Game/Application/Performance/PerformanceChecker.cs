/*
 * Counts frames and sums their unscaled lengths, and once a window exceeds the interval it raises
 * the rounded average and starts afresh. The window runs on Time.Now while the average uses
 * unscaled time, so a changed game speed alters the window's real length but not how the rate is
 * measured.
 */
namespace Verdane.Game.Application;

/// <summary>Reports the average frame rate of each window of game time.</summary>
public sealed class PerformanceChecker : Component
{
    internal float timeIntervalToCalculateFps = 15;

    private double deltaTimesSum;
    private int updateCalledCounter;
    private float startCountTime;

    public event Action<float>? OnAverageFpsCalculated;

    public float TimeIntervalToCalculateFps => timeIntervalToCalculateFps;

    public void ResetCounter() => (deltaTimesSum, updateCalledCounter, startCountTime) = (0, 0, Time.Now);

    protected override void OnEnable() => ResetCounter();

    protected override void OnFrame()
    {
        if (Time.Now - startCountTime > timeIntervalToCalculateFps)
        {
            // For example, 450 frames over 15.1 s give 29.8, reported as 30.
            OnAverageFpsCalculated?.Invoke(MathF.Round(updateCalledCounter / (float)deltaTimesSum));
            ResetCounter();
        }

        deltaTimesSum += Time.UnscaledDelta;
        updateCalledCounter++;
    }
}
