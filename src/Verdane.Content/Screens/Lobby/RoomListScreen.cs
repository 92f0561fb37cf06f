/*
 * Builds the room browser inside an empty page supplied by MultiplayerScreens. A fixed set of rows
 * is made once and handed to LobbyRoomListView, together with the page stepper, the filters and
 * the region list. Each row is a component that holds its own widgets and takes its own join
 * click. The titles and the rows are separate layouts that line up only because they share the
 * width constants.
 */
namespace Verdane.Content.Screens;

/// <summary>The table of open rooms, with the region and the filters beside it.</summary>
internal static class RoomListScreen
{
    /// <summary>
    /// ColumnTitles and Row both use these widths. A column resized in just one of the two would no
    /// longer stand under its title; the room name has no width here because it grows into what is
    /// left.
    /// </summary>
    private const float ModeWidth = 150;
    private const float NumberWidth = 90;
    private const float JoinWidth = 120;
    private const float IconSize = 20;

    /// <summary>
    /// Build reads this once, so the number of rows stays as it was when the page was made, even if
    /// the theme changes later.
    /// </summary>
    private static int RowsPerPage => Theme.IsTall ? 5 : 3;

    public static LobbyRoomListView Build(LayerLayout page, SceneObject mainView, SceneObject createRoom, LobbyRoomPasswordView password)
    {
        // ToList matters: a lazy query would run again for each reader, and the rows placed in the
        // column would not be the ones the view holds.
        var rows = Enumerable.Range(0, RowsPerPage).Select(_ => Row(page.Object, password)).ToList();
        page.Holding(
            Ui.Page(
                Ui.PageHeader("Lobby_Multiplayer", Ui.CloseButton().As(out var back)),
                Ui.Row(
                    Ui.Panel(
                        ColumnTitles(),
                        Ui.Layers(Ui.Column([.. rows]), Ui.EmptyNote(Icons.Campfire, "Lobby_NoRooms").As(out var noRooms)).Grow(),
                        Ui.Stepper().As(out var pages).Centered()).Grow(),
                    Ui.Panel(
                        Ui.Section("Lobby_Region"),
                        Ui.Row(
                            Ui.DropDown([]).Named("Region").Grow().As(out var regions),
                            Ui.IconButton(Icons.Refresh).Named("Lobby_Refresh").Tooltip("Lobby_Refresh").As(out var refresh)),
                        Ui.Checkbox("Lobby_HideFull").As(out var hideFull),
                        Ui.Checkbox("Lobby_HidePrivate").As(out var hidePrivate),
                        Ui.Spacer(),
                        Ui.Button("Lobby_CreateRoom", Icons.Plus).As(out var create),
                        Ui.Primary("Lobby_QuickJoin", Icons.Play).With(new WayIntoPlay()).As(out var quickJoin)).Width(300))
                    .Grow().Group(out var online)),
            LobbyScreens.BusyOverlay().As(out var busy));

        // The networkInteractionsGroup spans both panels, the table and the side panel, but not
        // the page header. The close button is thus outside whatever the view does to that group.
        var view = page.Object.Add(new LobbyRoomListView
        {
            networkRegions = NetworkRegions.All,
            roomListElementViews = rows,
            lobbyMainView = mainView,
            createRoomView = createRoom,
            loadingOverlay = busy.Object,
            noRoomsNotice = noRooms.Object,
            pagesText = pages.Value,
            previousPageButton = pages.Previous,
            nextPageButton = pages.Next,
            networkInteractionsGroup = online,
            regionsDropdown = regions,
            hideFullServersToggle = hideFull,
            hidePrivateServersToggle = hidePrivate,
        });
        page.Object.Add(new GoBackInMenu { prevPanel = mainView });
        // The callbacks component is on the room list's page, and a lost connection goes straight
        // to the view, with no button involved.
        page.Object.Add(new InternetReachableCallbacks()).Disconnected.Wire(view.OnInternetUnreachable);
        back.OnClick(view.OnBackButtonClick);
        refresh.OnClick(view.OnRefreshButtonClick);
        create.OnClick(view.OnCreateButtonClick);
        quickJoin.OnClick(view.OnQuickJoinClick);
        pages.Previous.OnClick(view.OnPreviousButtonClick);
        pages.Next.OnClick(view.OnNextButtonClick);
        return view;
    }

    /// <summary>
    /// The two blank spaces stand over the lock icon and the join button, which have no title. The
    /// padding uses the same Theme.Gap as the cards, so that both begin at the same edge.
    /// </summary>
    private static StackLayout ColumnTitles() => Ui.Row(
        Ui.Space(IconSize),
        Ui.Section("Lobby_ColumnRoom").Grow(),
        Ui.Section("Lobby_ColumnMode").Width(ModeWidth),
        Ui.Section("Lobby_ColumnPlayers").Width(NumberWidth),
        Ui.Section("Lobby_ColumnLevel").Width(NumberWidth),
        Ui.Space(JoinWidth)).Pad(Theme.Gap, 0).Height(28);

    private static RoomListElementView Row(SceneObject roomList, LobbyRoomPasswordView password)
    {
        // Created ahead of the widgets, which are written into its fields as they are made, and
        // before the join button, which binds to its method.
        var row = new RoomListElementView { roomPasswordView = password, roomListViewObject = roomList };
        Ui.Card(Ui.Row(
            Ui.Icon(Icons.Lock, IconSize).Colored(Theme.Accent).As(out row.lockImage),
            Ui.Strong().Grow().As(out row.nameText),
            Ui.Row(Ui.Icon(null, IconSize).As(out row.gameModeIcon), Ui.Text().OneLine().As(out row.gameModeText)).Width(ModeWidth),
            Ui.Text().Width(NumberWidth).As(out row.playersCountText),
            Ui.Text().Width(NumberWidth).As(out row.averagePlayersLevelText),
            Ui.Button("Lobby_Join").Width(JoinWidth).With(new WayIntoPlay()).OnClick(row.OnJoinButtonClick).As(out row.joinButton)))
            .Pad(Theme.Gap).With(row);
        // The card is not returned, but With(row) has attached this component to it. Build can
        // therefore put the component in the column and also give it to the view, and both mean
        // the same row.
        return row;
    }
}
