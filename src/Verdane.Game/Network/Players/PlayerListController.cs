/*
 * Publishes a row whenever a player joins or a record changes, and remembers it, so that OnLeft
 * can hand the last one to whoever has to drop it. OnStart hooks up the sources and OnDestroy
 * releases them. A listener that subscribes late can call InvokeAllChangeEventsForExistingPlayers
 * to have the present players' rows raised again. Friendship changes arrive as user ids and go out
 * as nicknames after a lookup.
 */
namespace Verdane.Game.Network;

/// <summary>Turns the players' records, arrivals and departures into rows for the scoreboard and the player list.</summary>
public sealed class PlayerListController : RunnerListener
{
    // A player's record is gone by the time they have left, and the lists need the name to drop the row.
    private readonly Dictionary<PlayerId, PlayerPanelData> lastRows = [];

    public event Action<PlayerPanelData>? OnPlayerDataChanged;
    public event Action<PlayerPanelData>? OnPlayerLeft;

    /// <summary>With the player's nickname.</summary>
    public event Action<string>? OnPlayerFriendshipChanged;

    public void InvokeAllChangeEventsForExistingPlayers()
    {
        if (!LobbyManager.Instance.IsConnectedToGame || PlayerIdentity.LocalPlayerInstance is not { } localPlayer)
            return;

        foreach (var player in localPlayer.Runner.Players)
            OnJoined(player);
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayerCustomPropertiesController.OnPlayerCustomPropertiesChange += PublishRow;
        // Without a friends monitor the rows still work and only friendship events are missing.
        // Anything added after this return would be skipped in that case.
        if (FriendsController.Current?.friendsDatabaseMonitor is not { } friends)
            return;

        friends.friendAdded += OnFriendshipChanged;
        friends.friendRemoved += OnFriendshipChanged;
        friends.friendRequestAdded += OnFriendshipChanged;
        friends.friendRequestRemoved += OnFriendshipChanged;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The event is static: a handler left on it would keep this object reachable and
        // publishing after its destruction.
        PlayerCustomPropertiesController.OnPlayerCustomPropertiesChange -= PublishRow;
        if (FriendsController.Current?.friendsDatabaseMonitor is not { } friends)
            return;

        friends.friendAdded -= OnFriendshipChanged;
        friends.friendRemoved -= OnFriendshipChanged;
        friends.friendRequestAdded -= OnFriendshipChanged;
        friends.friendRequestRemoved -= OnFriendshipChanged;
    }

    /// <summary>
    /// The record may not be registered yet, and the row is then built from null; a later change of
    /// the record publishes it again.
    /// </summary>
    protected override void OnJoined(PlayerId player) => PublishRow(player, PlayerCustomPropertiesController.GetProperties(player));

    protected override void OnLeft(PlayerId player)
    {
        lastRows.Remove(player, out var row);
        // A player for whom no row was published still raises the event, with a newly made
        // PlayerPanelData instead of null.
        OnPlayerLeft?.Invoke(row ?? new PlayerPanelData());
    }

    private void PublishRow(PlayerId player, IPlayerCustomProperties? record)
    {
        lastRows[player] = PlayerPanelData.Of(player, record);
        OnPlayerDataChanged?.Invoke(lastRows[player]);
    }

    private async void OnFriendshipChanged(string userId)
    {
        // The event waits for the lookup, so two changes close together are announced in the order
        // in which their lookups end.
        var nickname = await FriendsController.Instance.friendsDatabaseMonitor.GetUsename(userId);
        OnPlayerFriendshipChanged?.Invoke(nickname);
    }
}
