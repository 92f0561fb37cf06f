/*
 * Covers rooms from the list to the island: private rooms, chat, a master that freezes, a relay
 * that stops, lost parts of a scene, paging and wrong codes. The first scenario plays a host and a
 * guest who keep in step through Tell and Hear. The others play one game, and where they need more
 * rooms, OpenRoom has strangers open them with runners of their own. The remaining helpers walk
 * through the menu or spawn a chest, and they return only when the next step can be taken.
 */
namespace Verdane.Scenarios;

public class RoomScenarios
{
    private const string Code = "2468";

    /// <summary>
    /// Where the host opens a chest before the guest joins. The guest looks for this spot again
    /// once the looted spots are his to run.
    /// </summary>
    private static Vector3 LootedEarly => Places.Camp.Anchor(AnchorKind.Spare).Position;

    [Fact]
    public Task APrivateRoomTakesItsCodeChatsAndOutlivesAFrozenMaster() => Scenario.Run(
        async host =>
        {
            await CreatePrivateRoom(host);
            // A value that the guest can only know from the room's state, since he joins after the
            // change.
            Stage.Find<ExplodableObject>()!.ChangeHealth(37);
            await OpenChest(host, LootedEarly);
            await host.Press(Key.Escape);
            await host.Until(() => RelayChatClient.CanChat);
            host.Tell("open");

            // The tags must show as they were typed and not make the text bold. The long timeout
            // leaves room for the guest's wrong codes on the way in.
            await host.UntilShown("<b>north</b> gate", timeout: 240);
            await host.Click("QuickChat");
            await host.Click("SayThanks");
            await host.Hear("thanked");

            await host.TeleportToOpenGround();
            // A second chest, which stays open while the host is frozen. After the thaw it must
            // still be his to edit and to empty.
            var chest = await OpenChest(host, host.Position + Vector3.Right * 2);
            host.Tell("busy");

            // No fixed time will do, since the guest does not count its own long frames as silence.
            while (!host.HasHeard("taken over"))
                Thread.Sleep(100);
            await host.Frames();
            // The host wakes up believing that he runs the map, and has to learn that the guest
            // took it over.
            await host.Until(() => !GameManager.Instance.MasterTimeoutController.HasAuthority);
            host.Tell("thawed");
            await host.Hear("seen");
            await host.Until(() => chest.IsEditable);
            await host.Click("Storage_TakeAll");
            Assert.True(chest.GetIsEmpty());
        },
        async guest =>
        {
            await FindPrivateRoom(guest);
            Assert.Equal(37, Stage.Find<ExplodableObject>()!.Hp);

            await guest.Press(Key.Escape);
            // Five stars for a code of four digits, so the mask does not give away the length.
            await guest.UntilShown("Code: *****");
            await guest.UntilShown("Europe");
            await guest.Click("ShowPassword");
            await guest.UntilShown($"Code: {Code}");
            await guest.Press(Key.Escape);

            await guest.Until(() => RelayChatClient.CanChat);
            await guest.Press(Key.Enter);
            Inputs.Keyboard.Type("Meet at the <b>north</b> gate");
            await guest.Frames(3);
            await guest.Press(Key.Enter);
            await guest.UntilShown("Thank you!", timeout: 30);
            guest.Screenshot("room-chat");
            guest.Tell("thanked");
            await guest.Hear("busy");

            // This comes about while the host is frozen. Only the message after it ends his loop,
            // so the order cannot be turned round.
            await guest.Until(() => GameManager.Instance.MasterTimeoutController.HasAuthority, timeout: 120);
            guest.Tell("taken over");
            await guest.Hear("thawed");
            // The timeout controller alone is not enough: the world cycle, the events, all barrels
            // and the looted spots must follow to the new master, the last with what they
            // remembered from before he came.
            await guest.Until(() => GameManager.Instance.WorldCycle.HasAuthority);
            await guest.Until(() => Stage.Find<RandomEventsManager>()!.HasAuthority);
            await guest.Until(() => Stage.FindAll<ExplodableObject>().TrueForAll(barrel => barrel.HasAuthority));
            await guest.Until(() => Stage.Find<LootedSpots>() is { HasAuthority: true } looted && looted.Contains(LootedEarly));
            guest.Tell("seen");
        });

    [Fact]
    public Task WhenTheRelayStopsThePlayerIsToldInTheMenuAndKeepsEverything() =>
        Scenario.Run(new GameSetup { RealTime = true }, async game =>
        {
            await game.MeetInRoom(players: 1);
            game.Character.CurrencyBasic = 4321;
            game.ExpectError("Disconnected from server");
            game.ExpectError("The runner shut down");
            game.ExpectError("Connect failed");
            game.StopRelay();
            await game.Until(() => Stage.Find<LobbyMenuController>() is not null, timeout: 60);
            // Either message will do, since it depends on the moment at which the connection
            // breaks.
            await game.Until(() => game.Shows("Connection lost") || game.Shows("Network error"));
            await game.CheckScreen("connection-lost");

            // Read back through the save provider, because the character in memory would show the
            // amount even if nothing had been written.
            var (saved, _) = await GlobalSettings.applicationSettings.SaveProviders[0].Load();
            Assert.Equal(4321, saved!.SaveSlots[0]!.GetCharacterSave(CharacterSaveType.Story)!.CurrencyBasic);
        });

    [Fact]
    public Task APlayerWhoHasLostHisBodyGetsANewOne() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // Takes the body away behind the game's back. The menu must open afterwards, which shows
        // that the new one is under control and not just present.
        game.Player.NetObject.Despawn();
        await game.Until(() => PlayerIdentity.LocalPlayerInstance is { IsSpawned: true });
        await game.Seconds(1);
        await game.Press(Key.Escape);
        await game.UntilSaid("Menu_Leave");
        await game.Press(Key.Escape);
        game.Screenshot("new-body");
    });

    [Fact]
    public Task NobodyIsLockedIntoARoomThatHasLostItsParts() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        game.ExpectError("A routine cannot start on an inactive object");
        // Switches the spawn controller off as soon as a scene is built, so no player can appear.
        // The loading screen must then own up to being stuck and lead back to the menu.
        Stage.Built += RemoveSpawns;
        await game.Click("Lobby_PlaySolo");
        await game.UntilSaid("Loading_Stuck", timeout: 120);
        await game.Click("OK");
        await game.ReachMenu();

        // The first fault is taken out before the second goes in, or the next attempt would get
        // stuck as well. This time the game manager is switched off, and the player must still
        // arrive and be able to open the menu to leave.
        Stage.Built -= RemoveSpawns;
        Stage.Loaded += (_, _) => GameManager.Current?.Object.SetActive(false);
        await game.Click("Lobby_PlaySolo");
        await game.Until(() => PlayerIdentity.LocalPlayerInstance.Exists() && !LoadingScreenController.IsLoadingScreenEnabled);
        await game.Press(Key.Escape);
        await game.UntilSaid("Menu_Leave");

        // Does nothing in a scene without a spawn controller.
        static void RemoveSpawns(Scene built) =>
            built.Roots.ToArray().Select(root => root.GetInChildren<PlayerSpawnController>()).OfType<PlayerSpawnController>()
                .FirstOrDefault()?.Object.SetActive(false);
    });

    [Fact]
    public Task ALongRoomListIsPagedAndFiltered() => Scenario.Run(new GameSetup { RealTime = true }, async game =>
    {
        await game.OpenRoomList();
        // Numbers 0, 3, 6, 9 and 12 are PVP rooms, and 0 to 3 have a code.
        for (var number = 0; number < 13; number++)
            await OpenRoom($"Camp {number}", isPvp: number % 3 == 0, number < 4 ? Code : "", level: number + 1);

        await game.Until(() => LobbyManager.Instance.SessionsList.AvailableSessions.Count == 13, 30);
        await game.Click("Lobby_Refresh");
        var list = Stage.Find<LobbyRoomListView>()!;
        // Copied into a list at once, because Rows reads the view anew whenever it is gone through
        // and would follow the page.
        List<string> names = [.. Rows()];
        Assert.False(list.previousPageButton.Interactable);
        foreach (var page in (string[])["2/3", "3/3"])
        {
            await game.Click(list.nextPageButton);
            await game.UntilShown(page);
            names.AddRange(Rows());
        }

        Assert.Equal(13, names.Count);
        Assert.Distinct(names);
        Assert.False(list.nextPageButton.Interactable);
        await game.Click(list.previousPageButton);
        // Thirteen rooms make pages of 5, 5 and 3, so entries 5 to 9 are those of the second page.
        Assert.Equal(names[5..10], Rows());
        await game.CheckScreen("room-list-paged");

        await game.Click(list.hidePrivateServersToggle);
        // Without the four rooms that have a code nine are left, which fill two pages.
        await game.UntilShown("1/2");

        game.ExpectError("RoomFull");
        await OpenRoom("Tent", isPvp: false, "", level: 1, maxPlayers: 2);
        await game.Until(() => LobbyManager.Instance.SessionsList.Find("Tent") is not null);
        // The attempt begins while one of the two places is free. The second stranger then takes
        // it, so the room turns out to be full on the way in and not already in the list.
        Assert.True(LobbyManager.Instance.JoinSession("Tent"));
        await OpenRoom("Tent", isPvp: false, "", level: 1, maxPlayers: 2);
        await game.UntilShown("This room is full");
        await game.Click("OK");
        await game.Click("Lobby_Refresh");

        // Takes only the rows in use, since the last page fills fewer of them.
        IEnumerable<string> Rows() => list.roomListElementViews.Where(row => row.IsLive).Select(row => row.nameText.Text);
    });

    /// <summary>PVP has a character of its own, which must not stay behind in the menu.</summary>
    [Fact]
    public Task AWrongCodeForAPvpRoomCanBeCorrected() => Scenario.Run(
        new GameSetup { Build = BuildKind.Phone, Width = 1600, RealTime = true },
        async game =>
        {
            game.ExpectError("WrongPassword");
            await game.OpenRoomList();
            // Just high enough for PVP, so that the code is the only thing that can keep the
            // player out.
            game.Character.Level = GameMaps.All.MinLvlForPVP;
            await OpenRoom("Arena", isPvp: true, Code, level: 1);
            await game.Click("Lobby_Join", timeout: 30);
            await game.CheckScreen("phone-room-code");
            await EnterCode(game, "1357");
            await game.UntilShown("Wrong code", timeout: 30);
            // Entering a PVP room changes the character, and a failed attempt has to change it
            // back to that of the story.
            Assert.Equal(CharacterSaveType.Story, game.Character.SaveType);

            // The song, which gives way on the way into a room, comes back too.
            await game.Until(() => Stage.Find<MenuMusic>()!.song.MusicToFade is { IsPlaying: true, Volume: > 0.6f }, timeout: 5);
        });

    /// <summary>Has a stranger open it, who then stands idle in it.</summary>
    internal static async Task OpenRoom(string name, bool isPvp, string code, int level, int maxPlayers = 32)
    {
        var room = new RoomSettings(SceneName.Verdane, isPvp, false, code, level, 0);
        var request = new RoomRequest { Name = name, Password = room.Password, MaxPlayers = maxPlayers, Properties = room.GetPropertise() };
        Assert.True(await new SceneObject("Host").Add(new NetRunner()).JoinRoom(request));
    }

    private static async Task CreatePrivateRoom(PlayedGame host)
    {
        await host.OpenRoomList();
        await host.Click("Lobby_CreateRoom");
        await host.Click(Stage.Find<LobbyCreateRoomView>()!.isPrivateToggle);
        await host.CheckScreen("create-room");

        // A beginner need not think up a code for a room that they may not open.
        await host.Click("Lobby_ModePvp");
        await host.Click("Lobby_Create");
        await host.UntilShown($"unlocks at level {GameMaps.All.MinLvlForPVP}");
        await host.Click("OK");
        await host.Click("Lobby_ModeStory");
        await host.Click("Lobby_Create");
        await EnterCode(host, Code);
        await host.UntilOnIsland();
    }

    /// <summary>After two codes that won't do.</summary>
    private static async Task FindPrivateRoom(PlayedGame guest)
    {
        guest.ExpectError("WrongPassword");
        await guest.OpenRoomList();
        await guest.Hear("open");
        await guest.Click("Lobby_Refresh");
        // One player out of 32 places: the host is in the room and the list knows it.
        await guest.UntilShown("1/32", timeout: 30);
        await guest.CheckScreen("room-list");
        await guest.Click("Lobby_Join");
        // Two digits are refused for their number. They stay in the field, so 5 and 7 from the
        // keyboard make it 1357, which is long enough but wrong. After that the field starts empty
        // for the right code.
        await EnterCode(guest, "13");
        await guest.UntilShown("at least four digits");
        foreach (var key in new[] { Key.Digit5, Key.Digit7, Key.Enter })
            await guest.Press(key);
        await guest.UntilShown("Wrong code", timeout: 30);
        await guest.CheckScreen("room-code");
        await EnterCode(guest, Code);
        await guest.UntilOnIsland();
    }

    private static async Task<NetworkedStorageItemsController> OpenChest(PlayedGame game, Vector3 spot)
    {
        // The position is set before the spawn, so that the chest does not first turn up somewhere
        // else. It can be used only once it is editable, which is what the caller gets.
        var chest = game.Player.Runner.Spawn(
            LootChests.Plain.Get<NetworkedStorageItemsController>(),
            beforeSpawn: chest => chest.Require<SpawnTransformSync>().InitNetworkState(spot, Quaternion.Identity));
        await game.Interact(chest.Require<PointerTarget>());
        await game.Until(() => chest.IsEditable);
        return chest;
    }

    private static async Task EnterCode(PlayedGame game, string digits)
    {
        // Clicks the keys on the screen, one for each digit: 2468 becomes Key2, Key4, Key6 and
        // Key8.
        foreach (var digit in digits)
            await game.Click($"Key{digit}");
        await game.Click("Lobby_Confirm");
    }
}
