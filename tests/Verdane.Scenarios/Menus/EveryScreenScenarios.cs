/*
 * Walks through the game from first start to popups in one run, and has each screen photographed
 * and audited for layout faults. ScreenTour does the looking and collects the faults, while the
 * methods around it bring up the screens. They must run in the order given in EveryScreenFits,
 * because each starts from the screen on which the one before it ended. Faults are reported
 * together at the very end, but a screen that cannot be reached stops the run at once.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

/// <summary>Opens every screen and popup under the layout audit.</summary>
public class EveryScreenScenarios
{
    /// <summary>
    /// Each pair of build and language occurs once, which keeps the screenshot names of the four
    /// runs apart, as the size is not part of them.
    /// </summary>
    [Theory]
    [InlineData(BuildKind.Pc, "en-GB", 1920, 1200)]
    [InlineData(BuildKind.Pc, "es-ES", 960, 540)]
    [InlineData(BuildKind.Phone, "en-GB", 2400, 1080)]
    [InlineData(BuildKind.Phone, "es-ES", 1920, 1080)]
    public Task EveryScreenFits(BuildKind build, string language, int width, int height) =>
        Scenario.Run(new GameSetup { Build = build, LanguageTag = language, Width = width, Height = height }, async game =>
        {
            var tour = new ScreenTour(game);
            await FirstStart(game, tour);
            await Lobby(game, tour);
            await game.Click("Lobby_PlaySolo");
            await game.UntilOnIsland();
            // The loading screen would cover the HUD, so the first look on the island waits for it
            // to go.
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            await tour.Look("hud");
            await InGameMenu(game, tour);
            await WorldWindows(game, tour);
            await Popups(game, tour);
            tour.AssertNoFaults();
        });

    private static async Task FirstStart(PlayedGame game, ScreenTour tour)
    {
        // Set before the terms are reached, so that the start counts the device as already tested.
        GamePrefs.DevicePerformanceTested = true;
        await game.Reach("Terms_Accept", timeout: 60);
        await tour.Look("terms");
        await game.Click("Terms_Accept");
        await game.Reach("Creation_Confirm", timeout: 120);
        await game.Seconds(1.5f);
        await tour.Look("creation");
        await tour.Visit("creation-look", "Creation_Customize");
        await tour.Visit("keyboard", "Keyboard");
        await game.Click("Creation_Confirm");
        await game.Seconds(1.5f);
        await tour.Look("patch-notes");
        await game.ReadTheNews();
    }

    private static async Task Lobby(PlayedGame game, ScreenTour tour)
    {
        await tour.Look("lobby");
        var shortcuts = Stage.Find<LobbyRail>()!.Buttons.Where(button => button.Interactable).Select(button => button.Object.Name);
        // The spread copies the names into the array before the first visit, so the list stays the
        // same while screens open and close.
        foreach (var button in (string[])["Lobby_Survivors", "Lobby_ChooseMap", "Profile", "Coin", "Trophy", "Chart", "Quit", .. shortcuts])
            await tour.Visit($"lobby-{button}", button);

        await game.OpenRoomList();
        await tour.Look("lobby-rooms");
        await tour.Visit("lobby-create-room", "Lobby_CreateRoom");
        await game.Press(Key.Escape);

        await game.Click("Profile");
        await tour.Visit("lobby-name", "Profile_ChangeName");
        await LookAtCloudScreens(game, tour);

        // Asks for the rating window before the star is clicked, as the setting has to be in place
        // by then.
        ApplicationRatingWindow.ShowWindowWhenMenuIsOpened = true;
        await game.Click("Star4");
        await tour.Look("lobby-rating");
        await game.Click("Rating_Submit");

        await game.Click("Lobby_Settings");
        foreach (var category in Enum.GetValues<SettingsView.SettingsType>())
        {
            await game.OpenSettings(category);
            await tour.Look($"settings-{category}");
        }

        await game.Press(Key.Escape);
    }

    /// <summary>Only an outside service would fill these.</summary>
    private static async Task LookAtCloudScreens(PlayedGame game, ScreenTour tour)
    {
        await game.Click("Trophy");
        var ranking = Stage.Find<RankingManager>()!.rankingControllerTopOnly;
        // The rows are filled by hand, so the note for an empty list has to be hidden as it would
        // overlap them.
        ranking.emptyNote!.SetActive(false);
        foreach (var (index, row) in ranking.Object.GetAllInChildren<RankingEntry>(includeInactive: true).Index())
            row.DisplayRank(index + 1, index == 3 ? PlayerSaveController.Nickname : $"Castaway{index}", 40 - index * 3.35f);
        await tour.Look("lobby-ranking-rows");
        await game.Press(Key.Escape);

        var gifts = Stage.Find<GiftsFromCloudWindow>()!;
        gifts.giftsGivers.ForEach(giver => gifts.AddGift(new GiftFromCloud(giver.GiftType, 250)));
        await tour.Look("lobby-gifts");
        await game.Press(Key.Escape);
    }

    private static async Task InGameMenu(PlayedGame game, ScreenTour tour)
    {
        var frame = Stage.Find<MenuFrame>(includeInactive: true)!;
        // Views without a tab cannot be opened from the menu's tabs and are passed over.
        foreach (var view in frame.Manager.views.Select(view => view.Type).Where(type => frame.TabOf(type) is not null))
        {
            await game.OpenTab(view);
            await tour.Look($"menu-{view}");
        }

        await tour.Visit("menu-leave", "Menu_Leave");
        await game.Click("Resume");
    }

    /// <summary>
    /// Goes by the windows that are registered, so a new type is visited without a change here,
    /// unless it needs something in the world to open it.
    /// </summary>
    private static async Task WorldWindows(PlayedGame game, ScreenTour tour)
    {
        foreach (var type in UIWindowsController.Instance.uiPanelDatas.Select(window => window.WindowType))
        {
            await Open(type);
            await tour.Look($"window-{type}");
            await game.Press(Key.Escape);
            await game.Until(() => !UIWindowsController.Instance.IsWindowActive(type));
            // One Escape may only close the window. If it also reached the game behind, the menu
            // would open.
            Assert.False(game.IsMenuOpen);
        }

        // Chest, stash and campfire are opened by using an object in the world, and the chest is
        // made for the purpose. Other types are shown directly with default arguments.
        async Task Open(InteractableWindowType type)
        {
            if (type == InteractableWindowType.Chest)
            {
                var chest = game.SpawnChest(Places.Camp.Anchor(AnchorKind.Spare).Position, [new(GameItems.Gears.Id, 3, RarityType.Rare)]);
                await game.Interact(chest.Require<PointerTarget>());
            }
            else if (type == InteractableWindowType.Stash)
            {
                await game.Interact(Stage.Find<StashStorageItemsController>()!.Require<PointerTarget>());
            }
            else if (type == InteractableWindowType.Campfire)
            {
                // There may be several seats with this window, so the one nearest to the middle of
                // the camp is used.
                await game.Interact(Stage.FindAll<TopDownOpenUIWindowInteractable>()
                    .Where(seat => seat.uiWindowDisplayer.windowType == type)
                    .MinBy(seat => Vector3.Distance(seat.Transform.Position, Places.Camp.Center))!);
            }
            else
            {
                UIWindowsController.Instance.ShowWindow(type, default, default);
            }
        }
    }

    private static async Task Popups(PlayedGame game, ScreenTour tour)
    {
        var pistol = GameItems.Pistol;
        // One request for each kind of popup content, with made-up values. The two drop chances,
        // 0.125 and 0.875, add up to 1.
        PopupWindowData[] requests =
        [
            new MessageWindowData("Permission_denied", "Permission_denied_message", PopupResult.Accept, PopupResult.Cancel),
            new InfoLabelData("Settings_RestartHint"),
            new NotificationInfoData("Settings_RestartHint", NotificationPopupType.Infinit, 0),
            new TutorialMobileNotificationData("Guide_Needs_Text"),
            new SellWindowData(pistol.GetName(), 120, pistol.GetName()),
            new SellWeaponDuplicateData(pistol.GetIcon(), 15),
            new LootboxDropChanceInfoData([new(pistol.GetIcon(), 0.125f), new(Icons.Coin, 0.875f, (20, 80))], RarityType.Rare),
            new BonusWindowData(PopupType.Bonus, AdPlacement.FreeBonus, pistol, 10, 5),
            new DailyQuestsExtraRewardsWindowData([RewardGivers.Gold, RewardGivers.Gems, RewardGivers.Experience]),
            new PopupWindowData(PopupType.PlayerList),
            new CutsceneWindowData(GameFilms.Intro),
            new LoadingWindowData(clearCameraTarget: false),
        ];
        foreach (var request in requests)
        {
            PopupWindowsManager.Instance.ShowPopup(request);
            // The cutscene gets two seconds, so that there is a picture to look at.
            await game.Seconds(request is CutsceneWindowData ? 2 : 0);
            await tour.Look($"popup-{request.Type}");
            // Hidden by type rather than with Escape, which not every popup here need obey, so
            // that the next one is seen alone.
            PopupWindowsManager.Instance.HidePopup(request.Type);
        }
    }

    /// <summary>Gathers the faults of many screens, so that one run names them all.</summary>
    private sealed class ScreenTour(PlayedGame game)
    {
        /// <summary>
        /// Belongs to one run, since each case of EveryScreenFits makes its own tour.
        /// </summary>
        private readonly List<string> faults = [];

        /// <summary>
        /// Audits the screen that is up and leaves it open. A few frames pass first, so that the
        /// layout can settle. The lobby on a Pc in en-GB is saved as "pc-en-lobby", and a fault
        /// found there is listed as "lobby: " and its text. Nothing is thrown here, so the tour
        /// goes on after a fault.
        /// </summary>
        public async Task Look(string name)
        {
            await game.Frames(6);
            game.Screenshot($"{game.Setup.Build}-{game.Setup.LanguageTag[..2]}-{name}".ToLowerInvariant());
            faults.AddRange(LayoutAudit.Faults().Select(fault => $"{name}: {fault}"));
            await game.Frames();
        }

        /// <summary>Escape must lead back from every screen.</summary>
        public async Task Visit(string name, string button)
        {
            await game.Click(button);
            await Look(name);
            await game.Press(Key.Escape);
            await game.Frames(2);
        }

        /// <summary>
        /// Must come last, since it sees only the faults gathered so far. The list itself is the
        /// failure message, one fault to a line.
        /// </summary>
        public void AssertNoFaults() => Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
