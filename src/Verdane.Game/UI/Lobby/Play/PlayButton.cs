/*
 * Decides by the scene its object is in whether a click resumes or joins, and picks the caption by
 * the same test. Joining copies the map and mode from the selection window into the room settings
 * and then starts matchmaking.
 */
namespace Verdane.Game.UI;

/// <summary>Joins a room from the main menu; inside a room it only closes the menu.</summary>
public sealed class PlayButton : Component
{
    [Wired] internal Label text;
    /// <summary>
    /// Both captions are localization keys for ShowKey, not finished text.
    /// </summary>
    internal string resumeText = "";
    internal string joinGameText = "";

    /// <summary>Needed in the main menu only.</summary>
    internal MapSelectionWindowController? mapSelectionWindowController;

    private bool IsInPlayScene => SceneNamesConverter.IsPlayScene(Object.Scene!.Name);

    public void OnClick()
    {
        if (IsInPlayScene)
            MainMenuManager.Instance.ShowMenu(false);
        else
            JoinGame();
    }

    public void JoinGame()
    {
        var choice = mapSelectionWindowController ?? throw new InvalidOperationException("The play button has no map selection.");
        // Set before JoinSession, which is given no map or mode itself.
        RoomSettingsController.Instance.SetRoomProperties(
            choice.SelectedScene,
            isPvp: choice.PlayMode.HasFlag(PlayMode.Pvp),
            isSinglePlayer: choice.PlayMode.HasFlag(PlayMode.Single),
            monstersLevelToAdd: choice.SelectedMapData.MonstersLevelToAdd);
        LobbyManager.Instance.JoinSession(joinByMatchmaking: true);
    }

    protected override void OnEnable()
    {
        LocalizationController.Instance.onLanguageChange += ShowCaption;
        // The language may have changed while the button was disabled and not listening, so the
        // caption is refreshed at once.
        ShowCaption();
    }

    protected override void OnDisable() => LocalizationController.Instance.onLanguageChange -= ShowCaption;

    private void ShowCaption() => text.ShowKey(IsInPlayScene ? resumeText : joinGameText);
}
