/*
 * Keeps a sorted copy of the room's players and serves it to a recycling list as its source. Rows
 * arrive one at a time through OnPlayerDataChanged: ShowView empties the copy and asks the player
 * list controller to raise that event again for existing players, and AddPlayer puts each in its
 * place. The room's PVP setting decides the sort order, the stats in a row and whether the level
 * header shows.
 */
namespace Verdane.Game.UI;

/// <summary>The room's players, the best first.</summary>
public sealed class ScoreboardView : MenuViewBase, IListSource
{
    [Wired] internal PlayerListController playerListController;
    [Wired] internal RecyclingList playerList;
    [Wired] internal SceneObject levelHeader;

    private readonly List<PlayerPanelData> players = [];

    public override MenuViewType Type => MenuViewType.Scoreboard;

    private static bool IsPvp => RoomSettingsController.Instance.IsRoomPVP;

    public override void Setup() => ShowHeadersForCurrentMode();

    public override void ShowView(IMenuViewData? data)
    {
        players.Clear();
        playerListController.InvokeAllChangeEventsForExistingPlayers();
    }

    public int GetItemCount() => players.Count;

    /// <summary>
    /// Cells are reused for different rows, so everything that depends on the row or the mode is
    /// set each time. The order shown counts from 1.
    /// </summary>
    public void SetCell(IListCell cell, int index)
    {
        var row = (ScoreboardPlayerCell)cell;
        row.SetData(players[index]);
        row.UpdateOrder(index + 1);
        row.ShowStatsForGivenMode(IsPvp);
    }

    public void AddPlayer(PlayerPanelData playerData)
    {
        // Players whose name is still empty are left out until an event brings data with a name.
        if (playerData.NickName.Length == 0)
            return;

        // The event also reports changes to players already listed; dropping the old row first
        // keeps one row for each player.
        players.RemoveAll(row => row.Player == playerData.Player);
        players.Add(playerData);
        // The operands are swapped to sort in descending order, the best first.
        players.Sort(static (first, second) => IsPvp ? second.CompareByPVPStats(first) : second.CompareTo(first));
        playerList.Reload(this);
    }

    public void RefreshScoreboard(PlayerPanelData leaver)
    {
        ShowView(null);
        players.RemoveAll(row => row.Player == leaver.Player);
    }

    /// <summary>
    /// The name is not needed, since reloading the list fills its cells anew.
    /// </summary>
    public void UpdateFriendshipWithPlayer(string nickname) => playerList.Reload(this);

    public void ShowHeadersForCurrentMode() => levelHeader.SetActive(!IsPvp);

    protected override void OnEnable()
    {
        playerListController.OnPlayerDataChanged += AddPlayer;
        playerListController.OnPlayerLeft += RefreshScoreboard;
        playerListController.OnPlayerFriendshipChanged += UpdateFriendshipWithPlayer;
        RoomSettingsController.RoomSettingsChange += ShowHeadersForCurrentMode;
        // Comes after the subscriptions, because the replayed events reach the list only through
        // AddPlayer.
        ShowView(null);
    }

    protected override void OnDisable()
    {
        playerListController.OnPlayerDataChanged -= AddPlayer;
        playerListController.OnPlayerLeft -= RefreshScoreboard;
        playerListController.OnPlayerFriendshipChanged -= UpdateFriendshipWithPlayer;
        RoomSettingsController.RoomSettingsChange -= ShowHeadersForCurrentMode;
    }
}
