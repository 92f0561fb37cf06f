/*
 * Assembles the lobby: the menu manager, the lobby controller, the menu frame with its views,
 * character creation, the main pages and the column of shortcuts. Add works in order of
 * dependence, handing what each step makes to the later ones, with the manager, the lobby
 * controller and the frame shared by several. AddFrame registers the views, and FillRail the first
 * panels and shortcuts. LobbyPanels looks up the manager, frame and rail made here, so it can run
 * only afterwards. From then on events take over, above all OnMenuShow, which trades the lobby's
 * canvas for the menu.
 */
namespace Verdane.Content.Screens;

/// <summary>Puts the main menu together.</summary>
internal static class MainMenuScreen
{
    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Lobby");
        // The account manager is set in the initializer because the creation screen below needs
        // its chooseNameWindow.
        var manager = root.Add(new MainMenuManagerBase { accountManager = ProfileScreens.Add(scene) });
        var notes = NewsScreens.PatchNotes(scene.Child("PatchNotes"), out var closeNotes);
        var lobby = root.Add(new LobbyMenuController { patchNotesView = notes });
        var frame = AddFrame(scene, manager, lobby);

        // These three build on one another: the campfire needs the creation window, and the save
        // slots need both.
        var creation = CreationScreen.Build(scene.Child("Creation"), manager.accountManager.chooseNameWindow);
        var editor = CampfireSet.Build(scene.Child("Campfire"), creation, lobby);
        var slots = SaveSlotsScreen.Build(scene.Child("SlotStages"), creation, editor);
        lobby.characterSelectionWindow = creation;
        frame.AddScreen(creation.Object.Add(new CharacterSelectionView { shouldDisableMenuAfterSelection = true }));
        root.Add(new OpenCharacterSelectionOnNewAccount());

        // The settings are a view of the menu. This stands in for them while the menu is open.
        var settings = Ui.Area().Named("OpenSettings").Hidden().Object.Add(new CustomView { viewType = MenuViewType.Settings });
        settings.OnShow.Wire(manager.GoToSettings);

        // The map button is used twice: the pages place it, and StatusPanels later receives its
        // object as startPanel.
        var maps = Ui.Button("Lobby_ChooseMap", Icons.Map).OnClick(manager.GoToMapSelection);
        var pages = LobbyScreens.Build(settings, slots, out var mainView, maps, QuitButton());
        // The profile bar and the shortcuts form one column, so the manager can handle both
        // through the single topBar object.
        mainView.Holding(
            Ui.Column(
                ProfileScreens.Bar(manager),
                Ui.Grid(LobbyScreens.Columns).Gap(6).Width(Theme.IsTall ? 190 : 340).Aligned(Align.End).As(out var shortcuts))
                .Gap(14).Docked(Dock.TopRight, 24).As(out var topBar),
            Version().Docked(Dock.BottomLeft, 14));
        lobby.lobbyMainView = mainView.Require<ComponentLifecycleEvents>();

        // The content starts hidden and is given to the manager as lobbyPanel. The empty Panels
        // layer is where the LobbyRail puts its pages, beside the main panel and not inside it.
        var canvas = root.Screen(ScreenOrders.Lobby, Ui.Layers(
            Ui.Layers(pages, slots, settings).Named("MainPanel").With(new MainPanelController()).As(out var mainPanel),
            Ui.Layers().Named("Panels").As(out var panels),
            manager.lobbyPanelsController = StatusPanels(maps.Object)).Hidden().As(out var lobbyPanel));
        (manager.lobbyPanel, manager.mainPanel, manager.topBar) = (lobbyPanel.Object, mainPanel.Object, topBar.Object);

        // The shortcuts grid is hidden on the next line, and this handler reveals it once a player
        // save has been created.
        root.Add(new PlayerSaveCheck()).OnPlayerSaveCreated.Wire(() => shortcuts.Object.SetActive(true));
        FillRail(root.Add(new LobbyRail(shortcuts.Hidden(), panels)), manager);
        frame.Manager.OnMenuShow += isShown =>
        {
            // Turning off the canvas, and not its objects, leaves the panels' active states alone,
            // and the next test reads one of them.
            canvas.Enabled = !isShown;
            if (!isShown && settings.Object.IsActive)
                mainView.OnSettingsClose();

            // The survivor at the fire puts on what was bought in the shop.
            if (!isShown && CharacterSelectionView.HasModel)
                editor.SelectedCharacter?.OutfitEquipper.EquipAllOutfitsFromSave();
        };
        ShowNewsOnArrival(root, lobby, closeNotes);
        scene.Add(new RecyclingScrollListInitializer());
        scene.Add(new RoomChangerAfterTutorial { menuManager = manager });
    }

    private static MenuFrame AddFrame(SceneDraft scene, MainMenuManagerBase manager, LobbyMenuController lobby)
    {
        // The frame needs the button to be built, and the button's handler needs the frame's
        // manager, so the handler is attached after Build.
        var back = Ui.Button("Menu_Back", Icons.Left);
        var frame = MenuFrame.Build(scene.Child("Menu"), back, Ui.Spacer(), ProfileScreens.Wallet(manager));
        back.OnClick(frame.Manager.CloseWindow);
        frame.Add(SettingsScreen.Build(scene.FrontEnd));
        frame.Add(RankingScreen.Build());
        frame.Add(WeaponOverviewScreen.Build());
        // The store has its own back button, which is handed to the frame together with the view.
        frame.AddAside(NewsScreens.Store(scene.FrontEnd.Settings, out var leaveStore), leaveStore);
        // The lobby's canvas is off while the menu is shown, so the menu closes first, then the
        // main panel returns, and only then does customizing start.
        frame.Add(SurvivorPage.Build(edit: () =>
        {
            frame.Manager.CloseWindow();
            manager.GoToMainPanel();
            lobby.CustomizeCharacter();
        }));
        return frame;
    }

    private static void FillRail(LobbyRail rail, MainMenuManagerBase manager)
    {
        // The manager keeps the map window as a controller but the stats page as a scene object.
        // AddPanel hides both, so neither shows until the manager changes to it.
        manager.mapSelectionWindowController = MapSelectionScreen.Build();
        rail.AddPanel(manager.mapSelectionWindowController);
        manager.statsPanel = rail.AddPanel(StatsScreen.Build(manager.GoToMainPanel));
        rail.Add("Menu_Survivor", Icons.Person, () => MainMenuManagerBase.OpenView(MenuViewType.PlayerOverview));
        rail.Add("Menu_Weapons", Icons.Pistol, () => MainMenuManagerBase.OpenView(MenuViewType.WeaponOverview));
    }

    private static void ShowNewsOnArrival(SceneObject root, LobbyMenuController lobby, Button closeNotes)
    {
        // Finishing the customization counts at once as finishing the voice settings, so a new
        // player takes the same step as one whose setup was already done at the start.
        lobby.OnCustomizationFinished += lobby.OnVoiceSettingsFinish;
        closeNotes.OnClick(() => lobby.patchNotesView.Object.SwitchTo(lobby.lobbyMainView.Object));
        // The setup flag is read when the object starts, not while the scene is being built. If it
        // is false then, the call comes from OnCustomizationFinished instead.
        root.Add(new ComponentLifecycleEvents()).OnStartEvent += () =>
        {
            if (lobby.IsOneTimeSetupFinished)
                lobby.OnVoiceSettingsFinish();
        };
    }

    private static Button QuitButton()
    {
        // The button has no caption of its own. Its label is passed to ExitButton, which holds the
        // texts for both quitting the game and leaving a room.
        var button = Ui.Button(default, Icons.Power, ButtonStyle.Quiet).Named("Quit").Part(out Label caption);
        return button.OnClick(button.Object.Add(new ExitButton
        {
            text = caption,
            quitGameText = "Menu_Quit",
            leaveRoomText = "Menu_Leave",
            messageTitle = "Menu_LeaveTitle",
            messageQuitGame = "Menu_QuitQuestion",
            messageQuitHost = "Menu_QuitHostQuestion",
            messageLeaveRoom = "Menu_LeaveRoomQuestion",
        }).OnClick);
    }

    private static Label Version() => Ui.Small().Muted().OneLine().Do(label => label.With(new VersionInfoText { versionText = label }));

    private static LobbyPanelsController StatusPanels(SceneObject startPanel) => Ui.Layers(Ui.Column(
        Status("Status_Connecting").As(out var connecting),
        Status("Status_Joining").As(out var joining),
        Status("Status_Starting").As(out var creating)).Docked(Dock.Top)).Named("Status").Object.Add(new LobbyPanelsController
        {
            startPanel = startPanel,
            connectingPanel = connecting.Object,
            quickJoinPanel = joining.Object,
            creatingRoomProcessingPanel = creating.Object,
        });

    /// <summary>The plate fits the words alone, so that it keeps still while the dots come and go.</summary>
    private static Image Status(string key)
    {
        // The offset of -18 matches the dots' width of 18, so they begin where the words end. As a
        // child of the floating words, they add nothing to the width that is measured.
        var dots = Ui.Strong().Sized(18, 24).Docked(Dock.Right, -18).With(new LoadingDotsInText());
        var words = Ui.Strong().Height(24).Floating().Holding(dots);
        var plate = Ui.Box(Theme.Plate).Rounded(8).Bordered(Theme.Line).Height(40).Centered().Hidden().Holding(words);
        var fit = plate.Object.Add(new BackgroundToTextSizeAdjuster
        {
            backgroundRect = plate.Rect,
            text = words,
            minBackgroundWidth = 64,
            maxBackgroundWidth = 420,
            textWidthAfterMax = -64,
        });
        // The text is set each time the plate is enabled, and before the width is adjusted. In the
        // other order the plate would be fitted to the previous words.
        plate.Object.Add(new ActivationEvents()).onEnable += () =>
        {
            words.ShowKey(key);
            fit.AdjustBackgroundWidthToText();
        };
        return plate;
    }
}
