namespace Verdane.Scenarios;

/// <summary>
/// Random play on the way: the two survivors of one save go from the menu to an island of their own, into PVP rooms and to friends, and home
/// again, through deaths, refusals and lost lines, while a <see cref="Ledger"/> is kept of what they own.
/// </summary>
public sealed class PassageSoak
{
    private const float LongestAct = 15;
    private const float PassageTimeout = 240;
    private const string WrongCode = "1357";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private static readonly Road[] Roads =
    [
        new("to an island of their own") { IsAlone = true },
        new("to play alone, with PVP on") { IsAlone = true, IsPvp = true },
        new("to play alone, while a friend's PVP room is open") { IsAlone = true, IsPvp = true, HasFriend = true },
        new("into a PVP room") { IsPvp = true },
        new("to a friend's island") { HasFriend = true },
        new("into a friend's PVP room") { HasFriend = true, IsPvp = true },
        new("to a PVP room with the wrong code") { HasFriend = true, IsPvp = true, Code = "2468" },
        new("to a friend who makes it a PVP room") { HasFriend = true, TurnsPvp = true },
    ];

    private readonly PlayedGame game;
    private readonly SoakWatch watch;
    private readonly Ledger ledger;
    private readonly Random random;
    private readonly RandomPlayer player;

    private PassageSoak(PlayedGame game)
    {
        this.game = game;
        watch = new SoakWatch(game);
        ledger = new Ledger(game, watch.Notes);
        random = new Random(game.Setup.Seed);
        player = new RandomPlayer(game, watch.Notes, random);
        Luck.Meddling += ledger.Look;
    }

    private static LobbyManager Lobby => LobbyManager.Instance;

    private static UserSave Save => UserSaveManager.CurrentUserSave;

    private Luck Luck => player.Luck;

    public static async Task Play(PlayedGame game)
    {
        await game.ReachMenu();
        await new PassageSoak(game).Travel();
    }

    private async Task Travel()
    {
        // The clock runs ahead of the line, which is to be quick, and quickly given up.
        (game.Line!.Loss, game.Line.DelayMs) = (0, 0);
        NetSettings.Timeout = Patience;
        for (var (start, length) = (Time.UnscaledNow, game.Setup.PlaySeconds); Time.UnscaledNow - start < length;)
        {
            await SpendTimeInMenu();
            if (ledger.IsInMenu)
                await SetOut(random.Pick(Roads));
            while (game.IsOnIsland && random.Next(5) > 0)
                await ActOnIsland();
            await GoHome();
            watch.LookForHeldScenes();
            if (watch.Notes.SettledBytes == 0 && Time.UnscaledNow - start >= MathF.Min(SoloSoak.SettlingSeconds, length))
                watch.NoteSettled();
        }

        watch.NoteEnd();
    }

    private async Task SpendTimeInMenu()
    {
        while (Save.SlotsInUse.Count() < 2)
        {
            UserSaveManager.InitSaveSlot(-1, shouldInitCharacter: true);
            Save.SlotsInUse.Last().ModelType = PlayerModelType.Female;
        }

        for (var visit = 0; visit < 2 && ledger.IsInMenu; visit++)
        {
            UserSaveManager.ChangeSaveSlot(random.Pick([.. Enumerable.Range(0, Save.SaveSlots.Length).Where(Save.IsSlotInUse)]));
            ledger.Follow("in the menu");
            await game.Frames(2);
            GrowUp();
            await Luck.Enrich();
            Luck.Trade();
            await player.Play(random.NextSingle() * LongestAct);
        }
    }

    /// <summary>Only those who have finished the first chapter may go everywhere, and are sent on errands.</summary>
    private void GrowUp()
    {
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        game.Character.CompletedQuests.AddRange(Enumerable.Range(1, HavenChapter.FirstPistol.Quest.Id).Except(game.Character.CompletedQuests));
        game.Character.Skills[PlayerSkillType.HeavierBackpack] = 1;
        while (game.Character.Level < GameMaps.All.MinLvlForPVP)
            PlayerSaveController.AddFlatExperience(100);
    }

    private async Task SetOut(Road road)
    {
        ledger.Follow(road.Name);
        var friend = road.HasFriend ? await OpenFriendsRoom(road) : null;
        if (road is { IsAlone: true, IsPvp: false })
        {
            Lobby.JoinSinglePlayer();
        }
        else
        {
            RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, road.IsPvp, road.IsAlone, road.Code == "" ? "" : WrongCode);
            Lobby.JoinSession(road.IsAlone ? null : friend?.RoomInfo!.Name, joinByMatchmaking: road.IsAlone);
        }

        if (road.TurnsPvp)
            friend!.SetRoomProperties(new() { ["PVP"] = 1 });
        await game.Seconds(2 * LobbyManager.ScreenFadeDelay);
        await game.Until(() => game.IsOnIsland || !Lobby.IsConnectedToGame, PassageTimeout);
        if (road.IsAlone && RelayNetworkConnection.Runner is { IsRunning: true, IsSolo: false })
            watch.Notes.Add(Finding.Misplaced, $"Who went {road.Name}, is among strangers.");
    }

    /// <summary>The friend leaves with the menu's scene, so the player is in the room before they go, and then runs it.</summary>
    private async Task<NetRunner> OpenFriendsRoom(Road road)
    {
        var room = new RoomSettings(SceneName.Verdane, road.IsPvp, isSinglePlayer: false, road.Code, game.Character.Level, 0);
        while (true)
        {
            await game.Until(() => Lobby.IsConnectedToLobby, PassageTimeout);
            var friend = new SceneObject("Friend").Add(new NetRunner());
            var name = Lobby.SessionsList.GetUniqueRoomName();
            await friend.JoinRoom(new RoomRequest
            {
                Name = name,
                Password = room.Password,
                Scene = (int)room.SceneName,
                Properties = room.GetPropertise(),
            });

            // On a busy machine the friend may be given up as well.
            await game.Until(() => friend.ShutdownReason is not null || Lobby.SessionsList.Find(name) is not null, PassageTimeout);
            if (friend.ShutdownReason is null)
                return friend;
        }
    }

    private async Task ActOnIsland()
    {
        await player.Play(random.NextSingle() * LongestAct);
        if (!Luck.CanAct)
            return;

        if (random.Next(3) == 0)
        {
            ledger.Follow("through a death");
            game.Player.Health.GiveDamage(new DamageInfo { damage = 9999 });
            return;
        }

        var place = random.Pick(Places.All);
        ledger.Follow($"to {place.Name}");
        await Luck.CarryTo(place.Center);
    }

    /// <summary>Whoever has just come home may have set out again by themselves.</summary>
    private async Task GoHome()
    {
        for (var deadline = Time.UnscaledNow + PassageTimeout; !ledger.IsInMenu; await game.Seconds(1))
        {
            Assert.True(Time.UnscaledNow < deadline, $"There is no way home from: {ScreenSearch.AllWords()}");
            if (game.IsOnIsland && Lobby.IsConnectedToGame)
                await LeaveInMidAct();
        }

        await game.Seconds(1);
    }

    private async Task LeaveInMidAct()
    {
        var isCutOff = RelayNetworkConnection.Runner is { IsSolo: false } && random.Next(2) == 0;
        ledger.Follow(isCutOff ? "home by a lost line" : "home");
        if (isCutOff)
        {
            ledger.ExpectUndoing();
            await HearFromRoom();
            game.Line!.Loss = 1;
        }
        else
        {
            Lobby.LeaveSession();
        }

        for (var deadline = Time.UnscaledNow + PassageTimeout; Lobby.IsConnectedToGame && Time.UnscaledNow < deadline;)
            await player.Play(0.5f);
        game.Line!.Loss = 0;
    }

    /// <summary>The room knows all that the player had done until now, and the player knows that.</summary>
    private async Task HearFromRoom()
    {
        var hasAnswered = false;
        RelayNetworkConnection.Runner!.Confirm(NetId.None, _ => hasAnswered = true);
        await game.Until(() => hasAnswered);
    }

    private sealed record Road(string Name)
    {
        public bool IsAlone { get; init; }

        public bool IsPvp { get; init; }

        /// <summary>A friend has a room open, and is visited unless the player wants to be alone.</summary>
        public bool HasFriend { get; init; }

        /// <summary>The friend's, which the player gets wrong.</summary>
        public string Code { get; init; } = "";

        public bool TurnsPvp { get; init; }
    }
}
