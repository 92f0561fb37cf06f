namespace Verdane.Scenarios;

/// <summary>The road from a fresh start onto the island, for scenarios that are about something else.</summary>
public static class Launch
{
    /// <summary>Told by a friend who has been on the island long enough for <see cref="LoadMapAfterFriend"/>.</summary>
    public const string WaitedTopic = "waited-on-island";

    private const float MenuTimeout = 120;
    private const float MapTimeout = 240;
    private const int HighQuality = 2;
    private const string RoomTopic = "room-open";

    public static string RemoteConfigPath => Path.Combine(App.DataFolder, ServiceRemoteConfigController.FileName);

    extension(PlayedGame game)
    {
        public PlayerController Player =>
            PlayerIdentity.LocalPlayerInstance ?? throw new InvalidOperationException("No player is on the map.");

        public PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

        public bool IsOnIsland => GameManager.Current is { IsGameReady: true };

        /// <summary>Ends on the menu's first page, with the terms accepted and a survivor made.</summary>
        public async Task ReachMenu()
        {
            await game.Until(PassStartUp, MenuTimeout, "the main menu loads");
            await game.Frames(2);
            if (Stage.Find<CharacterSelectionWindow>() is { } creation)
                creation.OnCustomizationFinishedButton();
            await game.Until(() => Stage.Find<LobbyMainView>() is not null, MenuTimeout, "the menu's first page shows");

            // The daily gift would cover the menu on every later visit.
            Stage.Find<DailyRewardUIController>()?.Object.SetActive(false);
            if (!game.Setup.HasTutorial)
                game.Character.LastSupplyClaimTime = await CloudDatabase.Instance.GetTimestamp();
        }

        public async Task PlaySolo()
        {
            await game.ReachMenu();
            await game.Click("Lobby_PlaySolo");
            await game.UntilOnIsland();
        }

        /// <summary>Plays alone on open ground, with no enemies about.</summary>
        public async Task PlayInPeace()
        {
            await game.PlaySolo();
            await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
            EnemySpawnersController.Instance.DisableAllSpawners();
            await game.TeleportToOpenGround();
        }

        /// <summary>The first player opens a room and the others join it. Ends when this one sees <paramref name="players"/>.</summary>
        public async Task MeetInRoom(bool pvp = false, int players = 2)
        {
            await game.ReachMenu();
            if (pvp)
                game.Character.Level = Math.Max(game.Character.Level, GameMaps.All.MinLvlForPVP);
            await game.OpenRoomList();
            if (game.Peer == 0)
            {
                await game.Click("Lobby_CreateRoom");
                await game.Click(pvp ? "Lobby_ModePvp" : "Lobby_ModeStory");
                await game.Click("Lobby_Create");
                await game.UntilOnIsland();
                game.Tell(RoomTopic);
            }
            else
            {
                await game.Hear(RoomTopic);
                await game.Click("Lobby_Refresh");
                await game.Click("Lobby_Join", MenuTimeout);
                await game.UntilOnIsland();
            }

            await game.Until(() => NetworkPool.Instance.PlayerControllers.Count >= players, MapTimeout);
        }

        /// <summary>Has the host's game stop while it loads the map, as on a slow machine, until a friend has waited there.</summary>
        public void LoadMapAfterFriend()
        {
            Stage.Built += Stop;

            void Stop(Scene built)
            {
                if (built.Name != SceneNamesConverter.GetSceneName(SceneName.Verdane))
                    return;

                Stage.Built -= Stop;
                game.Tell(RoomTopic);
                while (!game.HasHeard(WaitedTopic))
                    Thread.Sleep(50);
            }
        }

        /// <summary>Rooms are for those who have had the first lesson, so it is marked as done.</summary>
        public async Task OpenRoomList()
        {
            await game.ReachMenu();
            TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
            UserSaveManager.Save();
            await game.Until(() => Stage.Find<EnterMultiplayerButton>()!.internetCallbacks.WasReachable);
            await game.Click("Lobby_Multiplayer");
            await game.Until(() => LobbyManager.Instance.IsConnectedToLobby);
        }

        /// <summary>Waits for the map, skipping any film, until the player has control.</summary>
        public async Task UntilOnIsland()
        {
            await game.Until(() => !SkipFilm() && game.IsOnIsland, MapTimeout, "the game is ready");
            await game.Seconds(1);
            await game.Until(() => !SkipFilm());
        }
    }

    /// <summary>Answers what a first start asks. True once the menu has loaded.</summary>
    public static bool PassStartUp()
    {
        if (Stage.Find<TermsOfUsePanelController>() is { StepState: InitSequenceStepState.Running } terms)
        {
            // The device test would only measure how busy the machine is.
            GamePrefs.DevicePerformanceTested = true;
            UserGameSettings.Settings.qualityLevel = HighQuality;
            Preferences.SetString(PatchNotesView.PatchNotesLastVersionKey, App.Version);
            terms.AcceptPolicy();
        }

        return Stage.Find<LobbyMenuController>() is not null;
    }

    /// <summary>False if none was playing.</summary>
    public static bool SkipFilm()
    {
        if (Stage.Find<CutsceneWindowController>() is not { videoPlayer: { IsPlaying: true, Film: { } film } player })
            return false;
        player.Position = film.Seconds;
        return true;
    }
}
