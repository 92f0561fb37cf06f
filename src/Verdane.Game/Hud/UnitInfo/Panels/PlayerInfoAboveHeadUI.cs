/*
 * Fills a name plate from a player's custom properties and keeps it current while enabled.
 * SetToPlayer picks the player and reads the properties once; afterwards the two property events
 * call UpdateInfo. Saving the user settings rechecks whether the canvas is shown at all.
 */
namespace Verdane.Game.Hud;

/// <summary>Another player's name plate: nickname, level and whether they are speaking.</summary>
public sealed class PlayerInfoAboveHeadUI : Component
{
    [Wired] internal Label nicknameText;
    [Wired] internal Label levelText;
    [Wired] internal SceneObject infoCanvas;
    [Wired] internal UiGroup voiceChatIndicator;

    private PlayerId currentPlayer;

    public void SetToPlayer(PlayerId player)
    {
        currentPlayer = player;
        CheckSettingsAndSetVisibility();
        if (PlayerCustomPropertiesController.GetProperties(player) is { } properties)
            UpdateInfo(properties);
    }

    public void UpdateInfo(IPlayerCustomProperties properties)
    {
        // Nicknames are chosen by players, so the label is told to take the text literally.
        nicknameText.IsLiteral = true;
        nicknameText.Text = properties.Nickname;
        levelText.Text = properties.Level.ToString();
        voiceChatIndicator.Alpha = properties.IsSpeaking ? 1 : 0;
    }

    public void CheckSettingsAndSetVisibility() =>
        infoCanvas.SetActive(UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.PlayerUI));

    protected override void OnEnable()
    {
        // Bound to enabling and not to creation, so a disabled plate does not react to events.
        UserGameSettings.OnUserSettingsSave += CheckSettingsAndSetVisibility;
        PlayerCustomPropertiesController.OnPlayerCustomPropertiesChange += OnPropertiesChange;
        PlayerCustomPropertiesController.OnPlayerIsSpeakingChange += OnPropertiesChange;
    }

    protected override void OnDisable()
    {
        UserGameSettings.OnUserSettingsSave -= CheckSettingsAndSetVisibility;
        PlayerCustomPropertiesController.OnPlayerCustomPropertiesChange -= OnPropertiesChange;
        PlayerCustomPropertiesController.OnPlayerIsSpeakingChange -= OnPropertiesChange;
    }

    private void OnPropertiesChange(PlayerId player, IPlayerCustomProperties properties)
    {
        // The events are raised for any player and every enabled plate hears them, so each must
        // pick out its own.
        if (player == currentPlayer)
            UpdateInfo(properties);
    }
}
