/*
 * Turns the menu key, the shortcuts and the requests of uiPosition into calls on MainMenuManager,
 * and has uiPosition place the menu when it opens. OnCreate binds the input, OnEnable follows
 * OnMenuShow so that a menu opened by other code is placed too, and OnStart begins a routine that
 * settles the first state. Opening through this class needs a living local player, and the keys
 * also depend on TakesInput.
 */
namespace Verdane.Game.UI;

/// <summary>Opens and closes the in-game menu from the player's input.</summary>
public sealed class MainMenuController : Component
{
    [Wired] internal ActionReference openMenu;
    internal List<MenuViewShortcut> shortcuts = [];
    [Wired] internal IGUIPositionController uiPosition;
    internal bool disableOnStart = true;

    private static MainMenuManager Menu => MainMenuManager.Instance;

    private static bool IsPlayerAlive => PlayerIdentity.LocalPlayerInstance is { IsAlive: true };

    /// <summary>During a film the HUD is gone, and a key that skips it must not open the menu behind it.</summary>
    private static bool TakesInput =>
        !GameManager.IsGettingReady && HUDManager.Current is not ({ IsChatOpened: true } or { IsLive: false });

    public void ToggleMenu()
    {
        var isShown = Menu.Object.IsActive;
        // Closing needs only TakesInput, while opening also needs UiWindow to report that the UI
        // is closed.
        if (TakesInput && (isShown || UiWindow.IsUIClosed()))
            ShowMenu(!isShown);
    }

    public void ShowMenu(bool enable)
    {
        // For a player who is dead or absent, a request to open becomes a request to close.
        var shows = enable && IsPlayerAlive;
        Menu.ShowMenu(shows);
        PlaceMenu(shows);
    }

    public void PlaceMenu(bool enable)
    {
        if (enable)
            uiPosition.Place(Transform);
    }

    /// <summary>Asking for the view that is already up closes the menu.</summary>
    public void OpenView(MenuViewType viewType)
    {
        if (!IsPlayerAlive || !TakesInput)
            return;

        // The view alone does not tell whether the menu is up. In an open menu, the current view's
        // key closes it and another view's key only switches.
        var closes = Menu.Object.IsActive && Menu.CurrentView == viewType;
        Menu.ShowMenu(!closes);
        if (!closes)
            Menu.ShowView(viewType);
    }

    protected override void OnCreate()
    {
        openMenu.Action?.Performed += OnMenuInput;
        foreach (var shortcut in shortcuts)
        {
            shortcut.SubscribeEvents();
            shortcut.OnShortcutPerformd += view => WithClick(() => OpenView(view));
        }
    }

    protected override void OnEnable() => Menu.OnMenuShow += PlaceMenu;

    protected override void OnStart() => StartRoutine(TakeFirstState());

    /// <summary>
    /// Uses Current and not Instance, because the manager may already be gone when this is
    /// disabled.
    /// </summary>
    protected override void OnDisable() => MainMenuManager.Current?.OnMenuShow -= PlaceMenu;

    protected override void OnDestroy()
    {
        openMenu.Action?.Performed -= OnMenuInput;
        foreach (var shortcut in shortcuts)
            shortcut.UnsubscribeEvents();
    }

    private void OnMenuInput(BoundAction action)
    {
        // A press that BackStack takes is left to it, so that one key does not both go back and
        // toggle the menu.
        if (!BackStack.TakesPress)
            WithClick(ToggleMenu);
    }

    /// <summary>Whatever a key opens or closes is heard, as if a button had done it.</summary>
    private static void WithClick(Action change)
    {
        // The state is compared because the change may do nothing, as when the player is dead, and
        // then no sound plays. A switch of views in an open menu counts as a change and gets the
        // normal sound.
        var before = (Menu.IsMenuShown, Menu.CurrentView);
        change();
        if (before == (Menu.IsMenuShown, Menu.CurrentView))
            return;

        var sound = Menu.IsMenuShown ? ButtonSoundController.ButtonType.Normal : ButtonSoundController.ButtonType.Close;
        ButtonSoundController.Current?.PlayClickSound(sound);
    }

    private IEnumerator<Wait> TakeFirstState()
    {
        yield return Wait.Frame;
        uiPosition.OnStateChangeRequest += ShowMenu;
        // A menu that is already open after the first frame stays open and is only placed.
        // Otherwise disableOnStart decides, and ShowMenu still keeps it closed without a living
        // player.
        if (Menu.IsMenuShown)
            PlaceMenu(true);
        else
            ShowMenu(!disableOnStart);

        // The views are set up only when the game is ready, which can be after the menu was first
        // shown.
        yield return Wait.Until(static () => !GameManager.IsGettingReady);
        Menu.SetUpViews();
    }
}
