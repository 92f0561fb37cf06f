/*
 * Shows the session list through a fixed set of row views, filtered and split into pages.
 * RebuildList takes a filtered snapshot and returns to the first page, while RefreshRows only
 * redraws the current page with live data. Enabling the page restores the saved choices, builds
 * the list, subscribes to the lobby and then applies its present state. Changes of connection
 * state decide whether the network controls can be used and whether the loading overlay is up.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>The rooms of the chosen region, a page at a time.</summary>
public sealed class LobbyRoomListView : Component
{
    [Wired] internal RegionsList networkRegions;
    internal List<RoomListElementView> roomListElementViews = [];
    [Wired] internal SceneObject lobbyMainView;
    [Wired] internal SceneObject createRoomView;
    [Wired] internal SceneObject loadingOverlay;
    [Wired] internal SceneObject noRoomsNotice;
    [Wired] internal Label pagesText;
    [Wired] internal Button previousPageButton;
    [Wired] internal Button nextPageButton;
    [Wired] internal UiGroup networkInteractionsGroup;
    [Wired] internal DropDown regionsDropdown;
    [Wired] internal Toggle hideFullServersToggle;
    [Wired] internal Toggle hidePrivateServersToggle;

    private readonly SessionFilterManager sessionFilter = new();
    private readonly PlayerCountFilter playerCountFilter = new();
    private readonly PrivateServersFilter privateServersFilter = new();

    /// <summary>
    /// The snapshot that fixes the order of the rows. Only RebuildList replaces it; player counts
    /// are looked up afresh when rows are drawn.
    /// </summary>
    private IReadOnlyList<RoomListing> currentAllSessions = [];
    private int currentPageIndex;

    private static LobbyManager Lobby => LobbyManager.Instance;

    /// <summary>
    /// One page holds as many rooms as there are row views. There must be at least one, since
    /// ShowRoomsPage divides by this.
    /// </summary>
    private int PageSize => roomListElementViews.Count;

    /// <summary>Whoever can't have a room yet is told why before they choose what kind it is to be.</summary>
    public void OnCreateButtonClick()
    {
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, isPvp: false, isSinglePlayer: false);
        if (Lobby.IsAdmitted(""))
            Object.SwitchTo(createRoomView);
    }

    public void OnBackButtonClick() => Object.SwitchTo(lobbyMainView);

    public void OnQuickJoinClick() => loadingOverlay.SetActive(LobbyActions.QuickJoin());

    public void OnNextButtonClick() => ShowRoomsPage(currentPageIndex + 1);

    public void OnPreviousButtonClick() => ShowRoomsPage(currentPageIndex - 1);

    public void OnRefreshButtonClick()
    {
        Lobby.TryJoinLobby();
        // Rebuilds from the sessions known at this moment. If that leaves the list empty, the next
        // session update rebuilds it again.
        RebuildList();
    }

    public void OnInternetUnreachable()
    {
        LobbyActions.ShowNoInternetMessage();
        OnBackButtonClick();
    }

    public void ShowRoomsPage(int pageIndex)
    {
        // Rounds up: 21 rooms on 10 rows give (21 + 9) / 10 = 3 pages. No rooms give 0, which is
        // raised to 1 so that the text reads 1/1.
        var pageCount = Math.Max(1, (currentAllSessions.Count + PageSize - 1) / PageSize);
        currentPageIndex = pageIndex;
        pagesText.Text = $"{pageIndex + 1}/{pageCount}";
        // These two switches are what keeps the index in range, as the value passed in is not
        // clamped.
        previousPageButton.Interactable = pageIndex > 0;
        nextPageButton.Interactable = pageIndex + 1 < pageCount;
        noRoomsNotice.SetActive(currentAllSessions.Count == 0);
        RefreshRows();
    }

    protected override void OnCreate()
    {
        // The index fits the regions list because OnEnable fills the dropdown from that list in
        // the same order.
        regionsDropdown.Changed.Wire(index => Lobby.ChangeRegion(networkRegions.regions[index].Region));
        hideFullServersToggle.Changed.Wire(_ => OnFiltersChanged());
        hidePrivateServersToggle.Changed.Wire(_ => OnFiltersChanged());
    }

    protected override void OnEnable()
    {
        regionsDropdown.SetOptions(networkRegions.regions.Select(region => LocalizationController.Text(region.Name)));
        // FindIndex gives -1 for a region that is not listed, and the first entry is then
        // selected.
        regionsDropdown.SetQuietly(Math.Max(0, networkRegions.regions.FindIndex(region => region.Region == NetSettings.Region)));
        // Both toggles must be restored before OnFiltersChanged runs, because it writes their
        // state back to the preferences.
        hideFullServersToggle.SetQuietly(GamePrefs.HideFullServers);
        hidePrivateServersToggle.SetQuietly(GamePrefs.HidePrivateServers);
        OnFiltersChanged();

        Lobby.SessionStateChanged += ApplyNetworkState;
        Lobby.SessionsList.SessionListUpdated += OnSessionListUpdated;
        // Called once by hand, since the event reports only changes that come after subscribing.
        ApplyNetworkState();
    }

    protected override void OnDisable()
    {
        LobbyManager.Current?.SessionStateChanged -= ApplyNetworkState;
        LobbyManager.Current?.SessionsList.SessionListUpdated -= OnSessionListUpdated;
    }

    private void ApplyNetworkState()
    {
        // Outside a game, each state change tries the lobby again and rebuilds the list, which
        // also returns to the first page.
        if (!Lobby.IsConnectedToGame)
            OnRefreshButtonClick();
        networkInteractionsGroup.Interactable = Lobby.IsConnectedToLobby;
        loadingOverlay.SetActive(!Lobby.IsConnectedToLobby);
    }

    private void OnFiltersChanged()
    {
        GamePrefs.HideFullServers = hideFullServersToggle.IsOn;
        GamePrefs.HidePrivateServers = hidePrivateServersToggle.IsOn;
        SetFilter(playerCountFilter, hideFullServersToggle.IsOn);
        SetFilter(privateServersFilter, hidePrivateServersToggle.IsOn);
        RebuildList();
    }

    private void SetFilter(ISessionFilter filter, bool isOn)
    {
        if (isOn)
            sessionFilter.AddFilter(filter);
        else
            sessionFilter.RemoveFilter(filter.GetType());
    }

    private void RebuildList()
    {
        currentAllSessions = sessionFilter.GetFilteredSessionList(Lobby.SessionsList.AvailableSessions);
        ShowRoomsPage(0);
    }

    /// <summary>Rows keep their places, so that none moves from under the pointer.</summary>
    private void OnSessionListUpdated()
    {
        // An empty list has no rows to hold in place, so it can be rebuilt. Otherwise new rooms
        // stay out until a refresh or a change of filter.
        if (currentAllSessions.Count == 0)
            RebuildList();
        else
            RefreshRows();
    }

    private void RefreshRows()
    {
        foreach (var (index, row) in roomListElementViews.Index())
        {
            // On the page with index 2 and 10 rows, row 3 shows entry 23. Past the end the result
            // is null and the row is hidden.
            var session = currentAllSessions.ElementAtOrDefault(currentPageIndex * PageSize + index);
            row.Object.SetActive(session is not null);
            // A room that has since vanished keeps its row, drawn from a copy of the snapshot
            // entry with no players in it.
            if (session is not null)
                row.Setup(Lobby.SessionsList.Find(session.Name) ?? session with { PlayerCount = 0 });
        }
    }
}
