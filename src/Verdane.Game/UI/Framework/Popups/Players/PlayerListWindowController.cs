/*
 * Connects the room's player list to a container of panels: change events from
 * playerListController add, refresh or remove rows, and the room's settings decide between the
 * story and the PvP look. OnStart subscribes before it asks for the events of the players already
 * present, so their rows come about the same way as later ones. Showing and hiding act on the
 * container and not on this object, so the subscriptions go on working while the list is closed.
 */
namespace Verdane.Game.UI;

/// <summary>The list of who is in the room. It keeps its rows up to date while it is closed.</summary>
public sealed class PlayerListWindowController : PopupWindowBase
{
    [Wired] internal PlayerListController playerListController;
    [Wired] internal PlayerPanelContainerController panelsContainer;
    [Wired] internal Template storyPanelTemplate;
    [Wired] internal Template pvpPanelTemplate;
    [Wired] internal SceneObject storyTopBar;
    [Wired] internal SceneObject pvpTopBar;

    public override PopupType PopupType => PopupType.PlayerList;

    public override void ShowPopupWindow(PopupWindowData popupData, Action<PopupResult>? callback)
    {
        playerListController.InvokeAllChangeEventsForExistingPlayers();
        panelsContainer.ShowWindow(true);
    }

    public override void HidePopupWindow() => panelsContainer.ShowWindow(false);

    protected override void OnStart()
    {
        base.OnStart();
        // Comes before the replayed events below, so that the first rows are built from the right
        // template.
        ApplyRoomMode();
        playerListController.OnPlayerDataChanged += ShowPlayer;
        playerListController.OnPlayerLeft += row => panelsContainer.RemovePanel(row.Player);
        playerListController.OnPlayerFriendshipChanged += RefreshFriendship;
        playerListController.InvokeAllChangeEventsForExistingPlayers();
        RoomSettingsController.RoomSettingsChange += ApplyRoomMode;
    }

    /// <summary>
    /// The event is static and would otherwise keep calling a destroyed window.
    /// </summary>
    protected override void OnDestroy() => RoomSettingsController.RoomSettingsChange -= ApplyRoomMode;

    private void ShowPlayer(PlayerPanelData row)
    {
        // A player without a name gets no row until a change event brings one.
        if (row.NickName.Length > 0)
            panelsContainer.DisplayPanel(row);
    }

    private void RefreshFriendship(string nickname)
    {
        foreach (var panel in panelsContainer.Panels.Where(panel => panel.NickName == nickname))
            panel.UpdateFriendshipUI();
    }

    private void ApplyRoomMode()
    {
        var isPvp = RoomSettingsController.Instance.IsRoomPVP;
        panelsContainer.ChangePanelPrefab(isPvp ? pvpPanelTemplate : storyPanelTemplate);
        pvpTopBar.SetActive(isPvp);
        storyTopBar.SetActive(!isPvp);
    }
}
