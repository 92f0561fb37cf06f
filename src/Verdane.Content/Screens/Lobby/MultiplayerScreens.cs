/*
 * Builds the room list, the room creation page and the password keypad, which refer to one
 * another. Build first makes three empty hidden pages so that each has an object to refer to, then
 * fills them one at a time. The keypad comes first because the other two need its view, and the
 * room list comes last and is given out to the caller. CreateRoom and Keypad each add a view
 * component to their page and send the button clicks to it.
 */
namespace Verdane.Content.Screens;

/// <summary>The room list, and the pages for creating a room and for its password.</summary>
internal static class MultiplayerScreens
{
    /// <summary>All three start hidden. Leaving the room list shows <paramref name="mainView"/>.</summary>
    public static LayerLayout Build(SceneObject mainView, out LobbyRoomListView roomList)
    {
        // The references run in a circle: the list leads to the create page, and the create page
        // leads back to the list. Empty pages made up front break the circle, since each already
        // has its object before any content is added.
        var listPage = Ui.Layers().Named("RoomList").Hidden();
        var createPage = Ui.Layers().Named("CreateRoom").Hidden();
        var passwordPage = Ui.Layers().Named("RoomPassword").Hidden();

        // Both calls below take this view, so the keypad has to be filled first. It needs no more
        // than the objects of the other two pages, which exist already.
        var password = Keypad(passwordPage, createPage.Object, listPage.Object);
        CreateRoom(createPage, listPage.Object, password);
        roomList = RoomListScreen.Build(listPage, mainView, createPage.Object, password);
        return Ui.Layers(listPage, createPage, passwordPage);
    }

    private static void CreateRoom(LayerLayout page, SceneObject roomList, LobbyRoomPasswordView password)
    {
        // The PvP tab gives out its underline and the story tab does not, because only the PvP tab
        // is passed to LockWithoutPvp.
        page.Holding(
            Ui.Modal(Ui.Dialog(
                "Lobby_CreateRoom",
                Ui.Strong().As(out var roomName),
                Ui.Tabs(
                    Ui.Tab(new SelectableButton(), "Lobby_ModeStory", Icons.Campfire).As(out var story),
                    Ui.Tab(new SelectableButton(), "Lobby_ModePvp", Icons.Sword, out var underline).As(out var pvp)),
                Ui.Card(
                    Ui.Row(Ui.Icon(null, 32).Colored(Theme.Accent).As(out var modeIcon), Ui.Heading().Grow().As(out var modeTitle)),
                    Ui.Text().Muted().MinHeight(60).TopAligned().As(out var modeDescription)),
                Ui.Setting("Lobby_PrivateRoom", Ui.Switch().As(out var isPrivate)),
                Ui.Actions(
                    Ui.Button("Lobby_Back").As(out var back),
                    Ui.Primary("Lobby_Create").With(new WayIntoPlay()).As(out var create))).Width(540)),
            LobbyScreens.BusyOverlay().As(out var busy));

        // Added after the content because it is given the widgets captured there. The busy overlay
        // belongs to this page alone; the keypad and the room list each make their own.
        var view = page.Object.Add(new LobbyCreateRoomView
        {
            roomListView = roomList,
            roomPasswordView = password,
            loadingOverlay = busy.Object,
            gameModeTitle = modeTitle,
            gameModeDescription = modeDescription,
            gameModeIcon = modeIcon,
            roomNameText = roomName,
            isPrivateToggle = isPrivate,
            roomNameColor = Theme.Accent,
        });
        page.Object.Add(new GoBackInMenu { prevPanel = roomList });
        // Each tab is paired with the mode it stands for. The default is Story, the tab that never
        // gets a lock, so the page does not open on a mode that may be barred.
        view.Object.Add(new GameModeSelectableHandler
        {
            createRoomView = view,
            navigationButtons = [new(GameModeType.Story, story), new(GameModeType.PVP, pvp)],
            defaultValue = GameModeType.Story,
        });
        LockWithoutPvp(pvp, underline);
        back.OnClick(view.OnBackButtonClick);
        create.OnClick(view.OnCreateButtonClicked);

        // The focus would begin on the switch, which is where the button was that led here.
        page.Object.Add(new ActivationEvents()).onEnable += () => Focus.Set(create);
    }

    private static void LockWithoutPvp(Button tab, Image underline)
    {
        // The icon and the caption are parts the tab already has and are merely looked up, while
        // the padlock is a new child. It starts hidden, and the locker gets the reference to it.
        tab.IconAs(out var icon).Part(out Label caption).Holding(Ui.Icon(Icons.Lock, 14).Hidden().As(out var padlock));
        caption.WithFont(out var font);
        tab.With(new PvPButtonLocker
        {
            button = tab,
            buttonTextFontController = font,
            gameModeIcon = icon,
            checkMark = underline,
            lockIcon = padlock,
            lockedMaterial = GameFonts.Muted,
            lockedColor = Theme.Muted,
        });
    }

    private static LobbyRoomPasswordView Keypad(LayerLayout page, SceneObject createRoom, SceneObject roomList)
    {
        // The view is made before its widgets, the reverse of CreateRoom. The buttons below bind
        // to its methods as they are created, and As(out view.passwordText) and its like write
        // straight into its fields.
        var view = page.Object.Add(new LobbyRoomPasswordView { createRoomView = createRoom, roomListView = roomList });
        // Erasing goes through the same OnKeyClick as the digits, told apart by the BackKey value.
        // A change to how keys are handled therefore affects this button too.
        var erase = Ui.IconButton(Icons.ArrowLeft).Named("Erase").OnClick(() => view.OnKeyClick(LobbyRoomPasswordView.BackKey));
        page.Holding(
            Ui.Modal(Ui.Dialog(
                "Lobby_RoomPassword",
                Ui.Row(
                    Ui.Well(Ui.Layers(
                        Ui.Banner().Centered().As(out view.passwordText),
                        Ui.Text().Muted().Centered().As(out view.promptText)).Height(56)).Grow(),
                    erase),
                Ui.Small().Centered().Colored(Theme.Danger).MinHeight(20).As(out view.passwordIssueText),
                Ui.Grid(5, [.. "1234567890".Select(Digit)]),
                Ui.Actions(
                    Ui.Button("Lobby_Back").OnEscape().OnClick(view.OnBackButtonClick),
                    Ui.Primary("Lobby_Confirm").With(new WayIntoPlay()).OnClick(view.OnConfirmButtonClick))).Width(420)),
            LobbyScreens.BusyOverlay().As(out var busy));
        // The overlay is first captured by the Holding call above, so this field cannot be set
        // where the view is created.
        view.loadingOverlay = busy.Object;
        return view;

        // Called once for each character of the string, so every key's handler keeps its own
        // digit: the key for 7 is named Key7 and sends "7" as text. Ten keys in five columns make
        // two rows, 1 to 5 and 6 to 0.
        Button Digit(char digit) =>
            Ui.Button(Ui.Literal($"{digit}")).Named($"Key{digit}").Height(52).OnClick(() => view.OnKeyClick($"{digit}"));
    }
}
