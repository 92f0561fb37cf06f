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
        var isLocal = player == LobbyManager.Instance.Runner?.LocalPlayer;
        ChangeFont(isLocal);
        addFriendButton.Object.SetActive(!isLocal && FriendsController.Current?.IsFriend(NickName) != true);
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

    public void AddFriendButton() => CloudDatabase.Instance.AddFriendRequest(NickName);
}
