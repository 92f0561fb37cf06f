/*
 * Shows one player's name, level, kills and badge, and styles the name by relation: the local
 * player first, then a friend, then anyone else. SetPanelInfo refreshes the figures on each call,
 * but checks friendship only when the name differs, because that check sends a request to
 * CloudDatabase. UpdateFriendshipUI can also be called alone when a friendship changes.
 */
namespace Verdane.Game.UI;

/// <summary>A row of the player list.</summary>
public sealed class PlayerPanel : Component
{
    [Wired] internal Label nicknameText;
    [Wired] internal Label levelText;
    [Wired] internal Label killCountEnemiesText;
    [Wired] internal Label killCountPlayersText;
    [Wired] internal SceneObject addFriendButton;
    [Wired] internal TextLook nickNameFont;
    [Wired] internal TextLook nickNameFontLocalPlayer;
    [Wired] internal TextLook nickNameFontFriend;
    [Wired] internal BadgeSelector badgeSelector;

    public PlayerId Player { get; private set; }

    public string NickName { get; private set; } = "";

    public void SetPanelInfo(PlayerPanelData playerPropertiesData)
    {
        // Compared before NickName is overwritten below. A new row starts with an empty name, so
        // its first real name counts as a change.
        var isRenamed = NickName != playerPropertiesData.NickName;
        Player = playerPropertiesData.Player;
        nicknameText.Text = NickName = playerPropertiesData.NickName;
        levelText.ShowNumber(playerPropertiesData.Level);
        killCountEnemiesText.ShowNumber(playerPropertiesData.KilledEnemies);
        killCountPlayersText.ShowNumber(playerPropertiesData.KilledPlayers);
        badgeSelector.SetRank(playerPropertiesData.BadgeLevel);
        if (!isRenamed)
            return;

        // Keeps the previous name's button from showing while the request for the new name runs.
        addFriendButton.SetActive(false);
        UpdateFriendshipUI();
    }

    public async void UpdateFriendshipUI()
    {
        var isFriend = FriendsController.Current?.IsFriend(NickName) == true;
        var isLocal = Player == LobbyManager.Instance.Runner?.LocalPlayer;
        nicknameText.Look = isLocal ? nickNameFontLocalPlayer : isFriend ? nickNameFontFriend : nickNameFont;

        var nickname = NickName;
        var isRequested = await CloudDatabase.Instance.FriendRequestExists(nickname);
        // During the wait the row may have been destroyed or given another name; the late answer
        // is then dropped.
        if (this.Exists() && NickName == nickname)
            addFriendButton.SetActive(!isFriend && !isRequested && !isLocal);
    }

    public void OnAddFriendButton()
    {
        // Hidden before sending, so that a second press cannot repeat the request.
        addFriendButton.SetActive(false);
        CloudDatabase.Instance.AddFriendRequest(NickName);
    }
}
