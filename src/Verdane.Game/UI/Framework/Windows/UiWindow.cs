namespace Verdane.Game.UI;

/// <summary>Counts a window as open while its object is active. Opening one closes the others and puts the weapons away.</summary>
public class UiWindow : Component, IUiWindow
{
    private static readonly List<IUiWindow> CurrentWindows = [];

    /// <summary>The window to register, if it is not this component.</summary>
    internal IUiWindow? window;

    private bool wasSetup;

    public static event Action<UiWindow, bool>? OnWindowActivityChange;

    public virtual bool IsIndependent => false;

    protected virtual bool ClosesOthers => true;

    private IUiWindow Window => window ?? this;

    public static bool IsUIClosed() => CurrentWindows.Count == 0;

    /// <summary>Closes whatever is open, except for what must be answered.</summary>
    public static void CloseAll()
    {
        // Each window leaves the list as it closes.
        foreach (var open in CurrentWindows.FindAll(static open => !open.IsIndependent))
            open.CloseWindow();
    }

    public virtual void CloseWindow() => Object.SetActive(false);

    protected override void OnStart()
    {
        wasSetup = true;
        Open();
    }

    protected override void OnEnable()
    {
        if (wasSetup)
            Open();
    }

    protected override void OnDisable()
    {
        if (!CurrentWindows.Remove(Window))
            return;

        if (IsUIClosed() && PlayerIdentity.LocalPlayerInstance is { IsSpawned: true, IsAlive: true } player)
            player.Inventory.HideWeapons(false);
        Window.CloseWindow();
        OnWindowActivityChange?.Invoke(this, false);
    }

    private void Open()
    {
        if (ClosesOthers)
            CloseAll();

        CurrentWindows.Add(Window);
        OnWindowActivityChange?.Invoke(this, true);
        PlayerIdentity.LocalPlayerInstance?.Inventory.HideWeapons(true);
    }
}
