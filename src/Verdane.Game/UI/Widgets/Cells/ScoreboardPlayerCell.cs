/*
 * Shows one player's figures and may offer a friend request. SetData stores the player and name,
 * fills the labels and calls ChangeVisualForLocalPlayer, which picks the font and decides whether
 * to ask the database about the button. That answer comes later, when the row may already show
 * someone else. The place and the columns for the mode are set separately, through UpdateOrder and
 * ShowStatsForGivenMode.
 */
namespace Verdane.Game.UI;

/// <summary>A row of the scoreboard.</summary>
public sealed class ScoreboardPlayerCell : Component, IListCell
{
    [Wired] internal Label orderText;
    [Wired] internal Label nicknameText;
    [Wired] internal Label levelText;
    [Wired] internal Label deathsText;
    [Wired] internal Label killCountEnemiesText;
    [Wired] internal Label killCountPlayersText;
    [Wired] internal Button addFriendButton;
    [Wired] internal TextLook nicknameFontMaterial;
    [Wired] internal TextLook nicknameFontMaterialLocal;

    private PlayerId player;

    public string NickName { get; private set; } = "";

    public int Index { get; set; }

    public void SetData(PlayerPanelData playerPropertiesData)
    {
        player = playerPropertiesData.Player;
        nicknameText.Text = NickName = playerPropertiesData.NickName;
        levelText.ShowNumber(playerPropertiesData.Level);
        killCountEnemiesText.ShowNumber(playerPropertiesData.KilledEnemies);
        killCountPlayersText.ShowNumber(playerPropertiesData.KilledPlayers);
        deathsText.ShowNumber(playerPropertiesData.Deaths);
        ChangeVisualForLocalPlayer();
    }

    public void ChangeVisualForLocalPlayer()
    {
        // Without a runner there is no local player to match, so the row counts as someone else's.
        var isLocal = player == LobbyManager.Instance.Runner?.LocalPlayer;
        ChangeFont(isLocal);
        // Hidden first, so that a reused row does not show the last player's button while the
        // answer is pending.
        addFriendButton.Object.SetActive(false);
        // Without a FriendsController the result is null, which counts as not being a friend.
        if (!isLocal && FriendsController.Current?.IsFriend(NickName) != true)
            OfferFriendship(NickName);
    }

    public void ChangeFont(bool isLocalPlayer)
    {
        ReadOnlySpan<Label> labels = [orderText, nicknameText, levelText, deathsText, killCountEnemiesText, killCountPlayersText];
        foreach (var label in labels)
            label.Look = isLocalPlayer ? nicknameFontMaterialLocal : nicknameFontMaterial;
    }

    public void UpdateOrder(int place) => orderText.ShowNumber(place);

    public void ShowStatsForGivenMode(bool isPvp)
    {
        killCountPlayersText.Object.SetActive(isPvp);
        killCountEnemiesText.Object.SetActive(!isPvp);
        levelText.Object.SetActive(!isPvp);
    }

    public void AddFriendButton()
    {
        // Hidden before the request goes out, so one offer is not tapped twice.
        addFriendButton.Object.SetActive(false);
        CloudDatabase.Instance.AddFriendRequest(NickName);
    }

    /// <summary>Shows the button that asks for friendship, unless the player has been asked already or cannot be.</summary>
    private async void OfferFriendship(string nickname)
    {
        var isRequested = await CloudDatabase.Instance.FriendRequestExists(nickname);
        // During the wait the row may have been destroyed or given another player; the answer is
        // then dropped.
        if (this.Exists() && NickName == nickname)
            addFriendButton.Object.SetActive(!isRequested);
    }
}
