namespace Verdane.Game.UI;

/// <summary>
/// Opens the windows of shops, chests and other things in the world, by kind, and closes them on the close input and when the player dies.
/// </summary>
public abstract class UIWindowsController : SceneSingleton<UIWindowsController>, IAutoFindSingleton
{
    internal List<UiPanelData> uiPanelDatas = [];

    public event Action<InteractableWindowType>? OnInteractionWindowShow;
    public event Action<InteractableWindowType>? OnInteractionWindowHide;

    public abstract ComponentLifecycleEvents? ShowWindow(InteractableWindowType windowType, Vector3 position, Quaternion rotation);

    public abstract void HideWindow(InteractableWindowType windowType);

    public UiPanelData? GetWindow(InteractableWindowType windowType)
    {
        foreach (var entry in uiPanelDatas)
        {
            if (entry.WindowType == windowType && windowType != InteractableWindowType.Unknown)
                return entry;
        }

        return null;
    }

    public bool IsWindowActive(InteractableWindowType windowType) => GetWindow(windowType)?.WindowComponentLifecycleEvents.IsLive == true;

    public void HideAllOpenWindows()
    {
        foreach (var entry in uiPanelDatas)
        {
            if (entry.WindowComponentLifecycleEvents.IsLive)
                HideWindow(entry.WindowType);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PlayerDeathController.OnPlayerDeath += OnPlayerDeath;
    }

    protected override void OnDestroy()
    {
        PlayerDeathController.OnPlayerDeath -= OnPlayerDeath;
        base.OnDestroy();
    }

    protected void OnCloseInput()
    {
        if (!BackStack.TakesEscape)
            StartRoutine(HideNextFrame());
    }

    protected void RaiseShown(InteractableWindowType windowType) => OnInteractionWindowShow?.Invoke(windowType);

    protected void RaiseHidden(InteractableWindowType windowType) => OnInteractionWindowHide?.Invoke(windowType);

    private void OnPlayerDeath(DamageInfo cause) => HideAllOpenWindows();

    /// <summary>The same input opens the menu, which must still find the window open and stay shut.</summary>
    private IEnumerator<Wait> HideNextFrame()
    {
        yield return Wait.Frame;
        HideAllOpenWindows();
    }

    public sealed record UiPanelData(InteractableWindowType WindowType, ComponentLifecycleEvents WindowComponentLifecycleEvents)
    {
        public void SetShown(bool isShown)
        {
            WindowComponentLifecycleEvents.Object.SetActive(isShown);
            WindowComponentLifecycleEvents.Enabled = isShown;
        }
    }
}
