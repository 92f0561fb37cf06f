/*
 * Serves as a leave button or a quit button depending on the scene, which OnEnable checks each
 * time. A click closes the menu and asks for confirmation, and ExitOnPlayerResult then acts on the
 * answer. The caption follows the language between OnEnable and OnDisable.
 */
namespace Verdane.Game.UI;

/// <summary>Leaves the room, or quits the game from the main menu, after asking.</summary>
public sealed class ExitButton : Component
{
    [Wired] internal Label text;
    internal string leaveRoomText = "";
    internal string quitGameText = "";
    internal string messageTitle = "";
    internal string messageLeaveRoom = "";
    internal string messageQuitGame = "";
    internal string messageQuitHost = "";

    private bool isInPlayScene;

    public void OnClick()
    {
        MainMenuManager.Current?.ShowMenu(false);
        // Hosting matters only outside a play scene; inside one, a host gets the same question as
        // anyone else.
        var question = isInPlayScene ? messageLeaveRoom : NetSettings.IsHosting() ? messageQuitHost : messageQuitGame;
        PopupWindowsManager.Instance.ShowPopup(
            new MessageWindowData(messageTitle, question, PopupResult.Accept, PopupResult.Cancel), ExitOnPlayerResult);
    }

    protected override void OnEnable()
    {
        isInPlayScene = SceneNamesConverter.IsPlayScene(Object.Scene!.Name);
        LocalizationController.Instance.onLanguageChange += ShowCaption;
        // Sets the first caption, since the event covers only later changes of language.
        ShowCaption();
    }

    protected override void OnDisable() => LocalizationController.Instance.onLanguageChange -= ShowCaption;

    private void ShowCaption() => text.ShowKey(isInPlayScene ? leaveRoomText : quitGameText);

    private void ExitOnPlayerResult(PopupResult result)
    {
        // Any result but Cancel goes ahead; the question offers just Accept and Cancel.
        if (result == PopupResult.Cancel)
            return;

        if (isInPlayScene)
            LobbyManager.Instance.LeaveSession();
        else
            App.RequestQuit();
    }
}
