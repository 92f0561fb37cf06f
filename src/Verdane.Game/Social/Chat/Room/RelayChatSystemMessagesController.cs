/*
 * Turns events about player records into chat lines made on this machine. While enabled it listens
 * to PlayerCustomPropertiesController, and each handler chooses a localization key for ShowNotice,
 * which builds the text and raises it through the base class. Joins are announced only once the
 * game is ready; deaths and departures have no such condition.
 */
namespace Verdane.Game.Social;

/// <summary>Notices of who joined, died and left. Each peer makes its own; they are never sent.</summary>
public sealed class RelayChatSystemMessagesController : RelayChatMessagesSource
{
    internal const string PlayerJoinedKey = "Chat_playerJoined";
    internal const string PlayerLeftKey = "Chat_playerLeft";
    internal const string PlayerDiedKey = "Chat_playerDied";
    internal const string SenderNameLocalizationKey = "Chat_SystemName";

    protected override void OnEnable()
    {
        PlayerCustomPropertiesController.OnCustomPropertiesAdd += ShowPlayerJoinedMessage;
        PlayerCustomPropertiesController.OnFriendDied += ShowPlayerDiedMessage;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove += ShowPlayerLeftMessage;
    }

    /// <summary>
    /// The events are static and would hold on to this component, so each subscription made in
    /// OnEnable has to be undone here.
    /// </summary>
    protected override void OnDisable()
    {
        PlayerCustomPropertiesController.OnCustomPropertiesAdd -= ShowPlayerJoinedMessage;
        PlayerCustomPropertiesController.OnFriendDied -= ShowPlayerDiedMessage;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove -= ShowPlayerLeftMessage;
    }

    private void ShowPlayerJoinedMessage(IPlayerCustomProperties player)
    {
        // The records that come while the map loads are of those who were there before.
        if (GameManager.Current is { IsGameReady: true })
            ShowNotice(player, PlayerJoinedKey);
    }

    private void ShowPlayerDiedMessage(IPlayerCustomProperties player) => ShowNotice(player, PlayerDiedKey);

    private void ShowPlayerLeftMessage(IPlayerCustomProperties player) => ShowNotice(player, PlayerLeftKey);

    /// <summary>
    /// The text is the nickname, a space and the translated phrase, so every translation has to
    /// read correctly after a name.
    /// </summary>
    private void ShowNotice(IPlayerCustomProperties player, string key) =>
        ShowMessage(LocalizationController.Text(SenderNameLocalizationKey), $"{player.Nickname} {LocalizationController.Text(key)}");
}
