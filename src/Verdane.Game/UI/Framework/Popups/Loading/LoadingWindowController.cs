/*
 * Reports set a target, and a routine moves the bar towards it at loadingBarSpeed per second,
 * never past it. A forced report also sets the bar at once. The routine ends when the bar reaches
 * 1, and then hides the window if the request says so.
 */
namespace Verdane.Game.UI;

/// <summary>A loading cover whose bar follows the reported progress at a steady pace.</summary>
public sealed class LoadingWindowController : PopupWindow<LoadingWindowData>
{
    internal float loadingBarSpeed = 0.5f;
    internal string defaultDescriptionKey = "";
    [Wired] internal Label messageText;
    [Wired] internal Gauge loadingBar;

    private float progressValue;

    public override PopupType PopupType => PopupType.Loading;

    public void UpdateProgress(float value, bool forceProgress)
    {
        progressValue = value;
        if (forceProgress)
            loadingBar.Value = value;
    }

    protected override void Show(LoadingWindowData data)
    {
        // Ends a fill still running from an earlier showing, so two never drive the bar together.
        StopRoutines();
        messageText.ShowKey(string.IsNullOrEmpty(data.messageKey) ? defaultDescriptionKey : data.messageKey);
        loadingBar.Object.SetActive(data.haveProgress);
        if (!data.haveProgress)
            return;

        // Removing first keeps a single subscription when the same request is shown again.
        data.onProgressChange -= UpdateProgress;
        data.onProgressChange += UpdateProgress;
        StartRoutine(FillBar(data.disableAfterFinishLoad));
    }

    private IEnumerator<Wait> FillBar(bool hidesWhenFull)
    {
        UpdateProgress(0, forceProgress: true);
        do
        {
            yield return Wait.Frame;
            // At speed 0.5 a frame of 0.02 s adds 0.01, so 0.4 becomes 0.41, or 0.405 if that is
            // all that was reported.
            loadingBar.Value = Scalar.Clamp(loadingBar.Value + loadingBarSpeed * Time.Delta, 0, progressValue);
        }
        while (loadingBar.Value < 1);

        if (hidesWhenFull)
            HidePopupWindow();
    }
}
