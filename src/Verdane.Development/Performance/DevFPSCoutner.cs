/*
 * Gathers smoothed frame rates for timeToReset seconds, then shows their mean and starts over, as
 * long as SwitchState has it on. The frame that writes the figure adds nothing to the sums.
 */
namespace Verdane.Development;

/// <summary>Shows the frame rate, averaged over a moment.</summary>
public sealed class DevFPSCoutner : Component
{
    /// <summary>How much of a new frame's length counts at once.</summary>
    private const float Smoothing = 0.1f;

    [Wired] internal SceneObject canvasGO;
    [Wired] internal Label fpsCoutner;
    [Wired] internal Label buttonText;
    internal float timeToReset = 0.5f;

    private bool isActive;
    private float smoothedDelta;
    private float summaryFPS;
    private int counter;
    private float accumulativeTime;

    public void SwitchState()
    {
        isActive = !isActive;
        Show();
        if (!isActive)
            ResetSums();
    }

    protected override void OnCreate() => Show();

    protected override void OnFrame()
    {
        // A frame without length would make the rate below a division by zero.
        if (!isActive || Time.UnscaledDelta <= 0)
            return;

        // The first frame has nothing to blend with and counts whole. Later, 0.020 smoothed and
        // 0.030 new give 0.021, which is noted as 48.
        smoothedDelta = smoothedDelta > 0 ? Scalar.Mix(smoothedDelta, Time.UnscaledDelta, Smoothing) : Time.UnscaledDelta;
        if (accumulativeTime < timeToReset)
        {
            summaryFPS += MathF.Round(1 / smoothedDelta);
            counter++;
            accumulativeTime += smoothedDelta;
            return;
        }

        // Nothing has been gathered if timeToReset is zero or less.
        if (counter > 0)
            fpsCoutner.Text = $"{(int)MathF.Round(summaryFPS / counter)}";
        ResetSums();
    }

    private void Show()
    {
        canvasGO.SetActive(isActive);
        buttonText.Text = isActive ? "HIDE FPS" : "SHOW FPS";
    }

    private void ResetSums() => (summaryFPS, counter, accumulativeTime) = (0, 0, 0);
}
