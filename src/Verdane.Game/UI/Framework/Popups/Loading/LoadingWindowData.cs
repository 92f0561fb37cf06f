namespace Verdane.Game.UI;

/// <summary>A request to cover the screen while something loads. Its maker reports the progress through it.</summary>
public sealed class LoadingWindowData(string messageKey, bool haveProgress, bool disableAfterFinishLoad, bool clearCameraTarget)
    : PopupWindowData(PopupType.Loading)
{
    public readonly string messageKey = messageKey;
    public readonly bool haveProgress = haveProgress;
    public readonly bool disableAfterFinishLoad = disableAfterFinishLoad;
    public readonly bool clearCameraTarget = clearCameraTarget;

    public LoadingWindowData(bool clearCameraTarget) : this("", false, false, clearCameraTarget)
    {
    }

    /// <summary>With the progress, and whether the bar is to jump to it.</summary>
    public event Action<float, bool>? onProgressChange;

    public void UpdateProgress(float value, bool forceProgress = false) => onProgressChange?.Invoke(value, forceProgress);
}
