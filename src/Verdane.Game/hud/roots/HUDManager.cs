namespace Verdane.Game.Hud;

/// <summary>The root of the HUD in every front-end: its main parts, and whether anything is covering the game.</summary>
public class HUDManager : SceneSingleton<HUDManager>, IAutoFindSingleton
{
    [Wired] internal DialogueDisplayer dialogueDisplayer;
    [Wired] internal ProgressIndicatorController progressIndicatorController;
    [Wired] internal NpcBadgeController npcBadgeController;
    internal RelayChatUI? relayChatUI;
    internal IHudControls? controls;

    private bool isWheelOpened;

    public event Action? OnWheelOpened;
    public event Action? OnWheelClosed;
    public event Action? OnWheelEmptyHandsSelected;

    /// <summary>What the HUD shows only for a while has to wait meanwhile. Only the campfire's window leaves it in view.</summary>
    public static bool IsCovered =>
        LoadingScreenController.IsLoadingScreenEnabled
        || (!UiWindow.IsUIClosed() && UIWindowsController.Current?.IsWindowActive(InteractableWindowType.Campfire) != true);

    /// <summary>The controls on the screen, if the running front-end has any.</summary>
    public static IHudControls? Controls => Current?.controls;

    public DialogueDisplayer DialogueDisplayer => dialogueDisplayer;
    public ProgressIndicatorController ProgressIndicatorController => progressIndicatorController;
    public NpcBadgeController NpcBadgeController => npcBadgeController;
    public RelayChatUI? RelayChatUI => relayChatUI;
    public bool IsAnyWindowOpened => isWheelOpened || !UiWindow.IsUIClosed();
    public bool IsChatOpened => relayChatUI is { IsOpened: true };
    public bool IsChatFocused => relayChatUI is { IsFocused: true };

    public bool IsWheelOpened
    {
        get => isWheelOpened;
        set
        {
            if (isWheelOpened == value)
                return;
            isWheelOpened = value;
            (value ? OnWheelOpened : OnWheelClosed)?.Invoke();
        }
    }

    /// <summary>Tells what the local player could interact with; each front-end hints at it in its own way.</summary>
    public virtual void SetInteractionType(bool enable, InteractionType interactionType) { }

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);

    /// <summary>Shows a film in place of the game and all that lies over it.</summary>
    public void ShowFilm(Film film, Action? ended = null)
    {
        SetVisible(false);
        PopupWindowsManager.Instance.ShowPopup(new CutsceneWindowData(film), _ =>
        {
            SetVisible(true);
            ended?.Invoke();
        });
    }

    internal void RaiseWheelEmptyHandsSelected() => OnWheelEmptyHandsSelected?.Invoke();
}
