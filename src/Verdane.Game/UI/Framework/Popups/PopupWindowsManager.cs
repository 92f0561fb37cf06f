namespace Verdane.Game.UI;

/// <summary>Hands popup requests to the scene's windows.</summary>
public class PopupWindowsManager : SceneSingleton<PopupWindowsManager>
{
    internal List<PopupWindowBase> popupWindows = [];

    private readonly List<(PopupWindowData Data, Action<PopupResult>? Callback)> asyncToMainOps = [];

    public virtual void ShowPopup(PopupWindowData popupWindow, Action<PopupResult>? callback = null)
    {
        if (Find(popupWindow.Type) is not { } window)
        {
            Log.Error($"PopupWindowsManager has no reference to {popupWindow.Type} popup");
            return;
        }

        try
        {
            window.ShowPopupWindow(popupWindow, callback);
        }
        catch (Exception failure)
        {
            // A broken window must not break off whatever its caller was doing.
            Log.Exception(failure);
        }
    }

    /// <summary>Safe on any thread. The popup is shown in the next frame.</summary>
    public void ShowPopupAsync(PopupWindowData popupWindow, Action<PopupResult>? callback = null)
    {
        lock (asyncToMainOps)
            asyncToMainOps.Add((popupWindow, callback));
    }

    /// <summary>Shows the popup in the next frame and gives the player's answer. Safe on any thread.</summary>
    public Task<PopupResult> Ask(PopupWindowData popupWindow)
    {
        var answer = new TaskCompletionSource<PopupResult>(TaskCreationOptions.RunContinuationsAsynchronously);
        ShowPopupAsync(popupWindow, result => answer.TrySetResult(result));
        return answer.Task;
    }

    public void HidePopup(PopupType popupWindow) => Find(popupWindow)?.HidePopupWindow();

    public void AddPopupWindow(PopupWindowBase popupWindow)
    {
        if (Find(popupWindow.PopupType) is null)
            popupWindows.Add(popupWindow);
        else
            Log.Error($"PopupWindowsManager already has reference to {popupWindow.PopupType} popup");
    }

    protected override void OnFrame()
    {
        if (asyncToMainOps.Count == 0)
            return;

        lock (asyncToMainOps)
        {
            for (var index = 0; index < asyncToMainOps.Count; index++)
                ShowPopup(asyncToMainOps[index].Data, asyncToMainOps[index].Callback);
            asyncToMainOps.Clear();
        }
    }

    private PopupWindowBase? Find(PopupType type) => popupWindows.Find(window => window.PopupType == type && window.Exists());
}
