namespace Verdane.Game.Social;

/// <summary>Announces in the mini chat the players who come, die and go after this one has arrived.</summary>
public sealed class ChatConnectionMessage : Component
{
    [Wired] internal ChatInGameInfoMessages chatInGameInfoMessages;

    private IPlayerCustomProperties? previousPlayer;

    protected override void OnEnable()
    {
        PlayerCustomPropertiesController.OnCustomPropertiesAdd += OnPlayerEntered;
        PlayerCustomPropertiesController.OnFriendDied += OnFriendDied;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove += OnPlayerLeft;
    }

    protected override void OnDisable()
    {
        PlayerCustomPropertiesController.OnCustomPropertiesAdd -= OnPlayerEntered;
        PlayerCustomPropertiesController.OnFriendDied -= OnFriendDied;
        PlayerCustomPropertiesController.OnCustomPropertiesRemove -= OnPlayerLeft;
    }

    private void OnPlayerEntered(IPlayerCustomProperties player)
    {
        // Records are pooled, so the one that last left may come back as somebody else.
        previousPlayer = null;
        if (GameManager.Current is { IsGameReady: true })
            chatInGameInfoMessages.SendJoinMessage(player.Nickname);
    }

    private void OnFriendDied(IPlayerCustomProperties player) => chatInGameInfoMessages.SendDeathMessage(player.Nickname);

    private void OnPlayerLeft(IPlayerCustomProperties player)
    {
        if (player == previousPlayer)
            return;
        previousPlayer = player;
        chatInGameInfoMessages.SendDisonnectMessage(player.Nickname);
    }
}
