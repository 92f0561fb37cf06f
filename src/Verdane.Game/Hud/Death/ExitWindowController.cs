/*
 * Toggles a confirmation window and acts on its answer: yes starts the closing fade and leaves the
 * lobby session, no just hides the window.
 */
namespace Verdane.Game.Hud;

/// <summary>Asks before the player leaves the room.</summary>
public sealed class ExitWindowController : Component
{
    [Wired] internal UiRect exitWindow;

    public void ShowExitWindow() => exitWindow.Object.SetActive(true);

    public void OnExitButtonClick(bool answer)
    {
        if (answer)
            ExitGame();
        else
            ResumeGame();
    }

    public void ExitGame()
    {
        // Zero doesn't mean instant: Fade then uses its own effectTime.
        ScreenEffectsController.Current?.FadeEffect.FadeOut(0);
        LobbyManager.Instance.LeaveSession();
    }

    public void ResumeGame() => exitWindow.Object.SetActive(false);
}
