/*
 * Composes the lobby's pages from widgets and connects their buttons to the view components that
 * act on them. SaveSlots has to run before Build, because Build takes the view it returns and
 * wires that page's back event to the new main view. Build then has MultiplayerScreens make the
 * room pages around the main page's object, and LeadToRoomList joins the two. Widgets are captured
 * with As(out ...) while a tree is composed, and handed to components once the tree exists.
 */
namespace Verdane.Content.Screens;

/// <summary>The lobby's pages, for the main menu to place.</summary>
internal static class LobbyScreens
{
    /// <summary>How many of the lobby's buttons are side by side.</summary>
    public static int Columns => Theme.IsTall ? 1 : 2;

    /// <summary>The first page, with the multiplayer pages hidden behind it. Extra widgets go below its buttons.</summary>
    public static LayerLayout Build(
        MenuViewBase settings, LobbySaveSlotSelectionView saveSlots, out LobbyMainView view, params Component?[] extras)
    {
        // The spread extras follow the four fixed buttons in the grid. With two columns the four
        // fill two rows, so a first extra begins a third row; with one column it is simply the
        // fifth row.
        var page = Ui.Layers(
            Ui.Glow(Artwork.Night.WithAlpha(0.6f), 1300).Docked(Dock.Left, -480),
            Ui.Column(
            [
                Ui.Banner(Ui.Literal("VERDANE")).TextSize(56).Do(title => title.LetterSpacing = 0.14f),
                Ui.Space(Theme.Gap),
                Ui.Primary("Lobby_PlaySolo", Icons.Play).Height(56).With(new WayIntoPlay()).As(out var solo),
                Ui.Grid(
                    Columns,
                [
                    QuickJoin().As(out var quickJoin),
                    Ui.Button("Lobby_Multiplayer", Icons.People).As(out var multiplayer),
                    Ui.Button("Lobby_Survivors", Icons.Person).As(out var survivors),
                    Ui.Button("Lobby_Settings", Icons.Settings).As(out var openSettings),
                    .. extras,
                ]),
            ]).Width(Theme.IsTall ? 330 : 400).Docked(Dock.Left, 72),
            OfflineNotice().Docked(Dock.TopLeft, 24).Hidden().As(out var offlineNotice),
            BusyOverlay().As(out var locked)).Named("MainView");

        // The view has to exist before the wiring below, which binds clicks to its methods. It is
        // given the overlay's object rather than the layout, and it also goes out to the caller.
        view = page.Object.Add(
            new LobbyMainView { settingsView = settings, saveSlotsView = saveSlots, lockButtonsOverlay = locked.Object });
        page.Object.Add(new ComponentLifecycleEvents());
        page.Object.Add(new InternetAvailabilityChecker { noInternetWindow = offlineNotice.Object });
        // OnClick hands the button back, so StartsFocus is set on the solo button itself.
        solo.OnClick(view.OnSoloClick).StartsFocus = true;
        survivors.OnClick(view.OnSaveSlotsClick);
        openSettings.OnClick(view.OnSettingsClick);
        // SaveSlots attaches this event component to its page, and its close button raises it. The
        // main view did not exist when that page was built, so the way back can only be connected
        // here.
        saveSlots.Require<ExposeEventClickEvent>().OnButtonClickEvent.Wire(view.OnSaveSlotsClose);

        // The room pages need the main page's object to return to, so they are built after it. The
        // room list they give out is in turn what the multiplayer button opens.
        var multiplayerPages = MultiplayerScreens.Build(page.Object, out var roomList);
        LeadToRoomList(page.Object, multiplayer, roomList.Object);
        // The two buttons that lead to other players are listed, each paired with false. Solo
        // play, the survivors and the settings are left out of the list.
        page.Object.Add(new OnPublisherDemoEnabler { objectsToEnable = [new(quickJoin.Object, false), new(multiplayer.Object, false)] });
        // The multiplayer pages lie beside the main page and not inside it, so hiding the main
        // page does not hide the room list that takes its place.
        return Ui.Layers(page, multiplayerPages);
    }

    /// <summary>The hidden page of save slots. Its back button is wired by <see cref="Build"/>.</summary>
    public static LobbySaveSlotSelectionView SaveSlots(
        List<CharacterSaveSlotDisplay> displays,
        CharacterSelectionWindow creation,
        CharacterEditController editor,
        MultipleMenuModelsController models)
    {
        // Created ahead of the page because the close button's handler refers to it; With(back)
        // then puts it on the page, where Build looks it up.
        var back = new ExposeEventClickEvent();
        // The group covers the whole page, header included, and reaches the view below as
        // backgroundCanvasGroup. The displays placed in the row are the same objects the view
        // receives, so the view works on what is shown.
        var page = Ui.Page(
            Ui.PageHeader("Lobby_Survivors", Ui.CloseButton().Named("Back").OnEscape().OnClick(back.OnButtonClick)),
            Ui.Row([.. displays.Select(display => display.Width(340))]).Gap(Theme.Wide)
                .Along(Align.Center).Across(Align.Fill).Pad(0, 24).Grow()).Group(out var background).Named("SaveSlots").Hidden().With(back);

        return page.Object.Add(new LobbySaveSlotSelectionView
        {
            characterSaveDisplays = displays,
            characterCustomization = creation,
            characterEditor = editor,
            menuModels = models,
            backgroundCanvasGroup = background,
        });
    }

    /// <summary>Makes the button open the room list in place of the page, or say that the game is offline.</summary>
    public static void LeadToRoomList(SceneObject page, Button button, SceneObject roomList)
    {
        button.Holding(Ui.Icon(Icons.Signal, 16).Docked(Dock.Right, Theme.Gap).As(out var signal));
        // Add returns the component, which lets the offline message be subscribed in the same
        // statement. The reachability callbacks sit on the page's object, not on the button's.
        page.Add(new EnterMultiplayerButton
        {
            roomListView = roomList,
            multiplayerButton = button,
            tintedVisual = signal,
            internetCallbacks = page.Add(new InternetReachableCallbacks()),
            connectedButtonColor = Theme.Good,
            disconnectedButtonColor = Theme.Danger,
        }).NoInternetResponse += LobbyActions.ShowNoInternetMessage;
    }

    public static Button QuickJoin()
    {
        var button = Ui.Button("Lobby_QuickJoin", Icons.Globe).With(new WayIntoPlay())
            .Holding(Ui.Layers(Ui.Spinner(18)).Docked(Dock.Right, Theme.Gap).As(out var spinner));
        // The controller lives on the button's own object and supplies the click handler. Its
        // loadingOverlay is the layer around the spinner, so the spinner is shown or hidden
        // together with that layer.
        return button.OnClick(button.Object.Add(new QuickJoinController
        {
            playButton = button,
            loadingOverlay = spinner.Object,
            internetCallbacks = button.Object.Add(new InternetReachableCallbacks()),
        }).OnQuickJoinClick);
    }

    /// <summary>Blocks a page while the relay is being waited for.</summary>
    public static Component BusyOverlay() =>
        Ui.Modal(Ui.Plate(Ui.Spinner().Centered(), Ui.Strong("Lobby_Connecting").Centered()).Pad(Theme.Wide)).Hidden();

    /// <summary>A click dismisses it.</summary>
    private static Button OfflineNotice()
    {
        // The component that answers the click is on the notice's own object. Build hides the
        // notice at first and gives that same object to the InternetAvailabilityChecker.
        var notice = Ui.Button("Lobby_Offline", Icons.Signal, ButtonStyle.Danger).Height(32);
        return notice.OnClick(notice.Object.Add(new ToDisableOnClick()).OnDisableOnClick);
    }
}
