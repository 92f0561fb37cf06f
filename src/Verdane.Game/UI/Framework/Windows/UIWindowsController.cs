namespace Verdane.Game.UI;

/// <summary>
/// Opens the windows of shops, chests and other things in the world, by kind, and closes them on the close input and when the player dies.
/// </summary>
public abstract class UIWindowsController : SceneSingleton<UIWindowsController>, IAutoFindSingleton
{
    internal List<UiPanelData> uiPanelDatas = [];

    private readonly HashSet<InteractableWindowType> announcedWindows = [];

    public event Action<InteractableWindowType>? OnInteractionWindowShow;
    public event Action<InteractableWindowType>? OnInteractionWindowHide;

    public virtual ComponentLifecycleEvents? ShowWindow(InteractableWindowType windowType, Vector3 position, Quaternion rotation)
    {
        if (GetWindow(windowType) is not { } window)
            return null;

        window.SetShown(true);
        announcedWindows.Add(windowType);
        OnInteractionWindowShow?.Invoke(windowType);
        return window.WindowComponentLifecycleEvents;
    }

    public virtual void HideWindow(InteractableWindowType windowType)
    {
        if (GetWindow(windowType) is not { } window)
            return;

        RaiseHidden(windowType);
        window.SetShown(false);
    }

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
        foreach (var (type, window) in uiPanelDatas)
            window.OnDisableEvent += _ => OnWindowClosed(type);
    }

    protected override void OnDestroy()
    {
        PlayerDeathController.OnPlayerDeath -= OnPlayerDeath;
        announcedWindows.Clear();
        base.OnDestroy();
    }

    protected void OnCloseInput()
    {
        if (!BackStack.TakesPress)
            StartRoutine(HideNextFrame());
    }

    private void RaiseHidden(InteractableWindowType windowType)
    {
        announcedWindows.Remove(windowType);
        OnInteractionWindowHide?.Invoke(windowType);
    }

    /// <summary>A button of its own may have closed it, or another window that opened.</summary>
    private void OnWindowClosed(InteractableWindowType windowType)
    {
        if (announcedWindows.Contains(windowType))
            RaiseHidden(windowType);
    }

    private void OnPlayerDeath(DamageInfo cause) => HideAllOpenWindows();

    /// <summary>
    /// Hides the windows a frame late. The input that closes them also opens the menu, which must still find them open and stay shut.
    /// </summary>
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
