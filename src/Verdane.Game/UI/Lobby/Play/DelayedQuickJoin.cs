/*
 * Shows the loading window, waits, lets the caller choose a room and then joins, closing the
 * window again if the join is refused.
 */
namespace Verdane.Game.UI;

/// <summary>A quick join that waits behind the loading screen first.</summary>
internal static class DelayedQuickJoin
{
    private const float ProgressPerFrame = 0.1f;

    public static IEnumerator<Wait> Run(float delay, Action? chooseRoom = null)
    {
        var loadingWindow = new LoadingWindowData("", haveProgress: true, disableAfterFinishLoad: false, clearCameraTarget: false);
        PopupWindowsManager.Instance.ShowPopup(loadingWindow);
        yield return Wait.Seconds(delay);

        // Runs before the join so that the caller's choice is in place for it.
        chooseRoom?.Invoke();
        if (!LobbyManager.Instance.JoinSession(joinByMatchmaking: true))
        {
            PopupWindowsManager.Instance.HidePopup(PopupType.Loading);
            yield break;
        }

        // Counts frames, not the real state of the join: the bar fills in about ten frames.
        for (float progress = 0; progress < 1;)
        {
            progress = Scalar.Clamp01(progress + ProgressPerFrame);
            loadingWindow.UpdateProgress(progress);
            yield return Wait.Frame;
        }
    }
}
