/*
 * Swaps two menu pages by remembering the shown one in currentWindow and hiding it before the next
 * is activated. ShowSettings and ShowMainWindow also set the avatar, then pass their page to
 * SwitchWindow.
 */
namespace Verdane.Game.UI;

/// <summary>Switches between a main page, which shows the avatar, and a settings page.</summary>
public sealed class MenuViewController : Component
{
    [Wired] internal SceneObject mainWindow;
    [Wired] internal SceneObject settingWindow;
    [Wired] internal SceneObject playerAvatar;

    private SceneObject? currentWindow;

    public void ShowInitialWindow()
    {
        currentWindow = mainWindow;
        mainWindow.SetActive(true);
        playerAvatar.SetActive(true);
    }

    public void SwitchWindow(SceneObject shownWindow)
    {
        // Without this return, the page already open would be switched off and on again.
        if (shownWindow == currentWindow)
            return;

        currentWindow?.SetActive(false);
        currentWindow = shownWindow;
        shownWindow.SetActive(true);
    }

    public void ShowSettings()
    {
        playerAvatar.SetActive(false);
        SwitchWindow(settingWindow);
    }

    public void ShowMainWindow()
    {
        playerAvatar.SetActive(true);
        SwitchWindow(mainWindow);
    }
}
