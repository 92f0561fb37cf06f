namespace Verdane.Scenarios;

/// <summary>
/// Random play in one room, in rounds. In the middle of each a player is killed, freezes or leaves; at its end all come back, stand
/// still and compare what they see. The last player, the witness, is never killed: they keep the time and show the memory's growth.
/// </summary>
public sealed class RoomSoak
{
    private const string RoomName = "Soak";

    /// <summary>A player may have changed it just before being killed, and then starts again in another one.</summary>
    private const string Region = "eu";

    private const float RoundSeconds = 100;
    private const float LongestAbsence = 10;
    private const float ReturnTimeout = 240;
    private const int Looks = 6;

    private static readonly TimeSpan Freeze = TimeSpan.FromSeconds(7.5);

    private readonly PlayedGame game;
    private readonly SoakWatch watch;
    private readonly RandomPlayer player;

    private RoomSoak(PlayedGame game)
    {
        this.game = game;
        watch = new SoakWatch(game);
        player = new RandomPlayer(game, Notes, new Random((game.Setup.Seed * 100 + Notes.Round) * 10 + game.Peer));
    }

    private static NetRunner? Runner => RelayNetworkConnection.Runner;

    private SoakNotes Notes => watch.Notes;

    private bool IsWitness => game.Peer == game.PlayerCount - 1;

    private bool IsInRoom =>
        Runner is { IsRunning: true, IsSolo: false, RoomInfo.Name: RoomName } && NetSettings.Region == Region
        && LobbyManager.Instance.IsConnectedToGame;

    public static async Task Play(PlayedGame game)
    {
        await game.ReachMenu();
        await new RoomSoak(game).PlayRounds();
    }

    private async Task PlayRounds()
    {
        // The witness comes last, so that the first master is one who can be killed.
        if (IsWitness)
            await game.Hear(Topic("begun", 0));

        var start = Time.UnscaledNow;
        for (var isOver = false; !isOver; Notes.Round++)
        {
            var wasKilled = game.HasHeard(Topic("begun", game.Peer));
            if (!wasKilled)
                await PlayRound();
            await ComeToRest();
            await Compare();
            watch.LookForHeldScenes();

            var played = Time.UnscaledNow - start;
            if (IsWitness && Notes.SettledBytes == 0 && played >= MathF.Min(SoloSoak.SettlingSeconds, game.Setup.PlaySeconds))
                watch.NoteSettled();
            isOver = bool.Parse((await MeetAt("ended", $"{played >= game.Setup.PlaySeconds}"))[^1]);
        }

        watch.NoteEnd();
    }

    private async Task PlayRound()
    {
        await ComeBack();
        await MeetAt("begun");
        var half = MathF.Min(RoundSeconds, game.Setup.PlaySeconds) / 2;
        var isVictim = IsVictim();
        await PlayFor(half);
        if (isVictim)
            await SufferMishap();
        await PlayFor(half);
    }

    private async Task PlayFor(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;)
        {
            await player.Play(MathF.Min(LongestAbsence, end - Time.UnscaledNow));
            await ComeBack();
        }
    }

    /// <summary>Three rounds in four it is whoever runs the map.</summary>
    private bool IsVictim() => Notes.Round % 4 == 3
        ? Notes.Round / 4 % game.PlayerCount == game.Peer
        : GameManager.Current?.MasterTimeoutController.HasAuthority == true;

    private async Task SufferMishap()
    {
        var whose = Runner?.IsMaster == true ? "master" : "guest";
        if (Notes.Round % 4 == 1)
        {
            Notes.Tally($"{whose}_freezes");
            Thread.Sleep(Freeze);
        }
        else if (Notes.Round % 4 == 2 || IsWitness)
        {
            Notes.Tally($"{whose}_leaves");
            await Leave();
        }
        else
        {
            Notes.Tally($"{whose}_kills");
            watch.Write();
            game.KillAndRelaunch();
        }
    }

    private async Task Leave()
    {
        if (LobbyManager.Instance.IsConnectedToGame)
            LobbyManager.Instance.LeaveSession();
        await game.Until(() => !LobbyManager.Instance.IsConnectedToGame && Stage.Find<LobbyMenuController>() is not null, ReturnTimeout);
    }

    /// <summary>The player may have wandered anywhere: into another room, another region or another survivor.</summary>
    private async Task ComeBack()
    {
        for (var deadline = Time.UnscaledNow + ReturnTimeout; !IsInRoom || !game.IsOnIsland; await game.Seconds(2))
        {
            Assert.True(Time.UnscaledNow < deadline, $"There is no way back to the room from: {ScreenSearch.AllWords()}");
            if (LoadingScreenController.IsLoadingScreenEnabled || IsInRoom)
                await game.Hold(Key.Space, seconds: 2);
            else if (LobbyManager.Instance.IsConnectedToGame)
                await Leave();
            else if (NetSettings.Region != Region)
                LobbyManager.Instance.ChangeRegion(Region);
            else if (LobbyManager.Instance.IsConnectedToLobby)
                await Join();
        }
    }

    private async Task Join()
    {
        if (!UserSaveManager.CurrentPlayerSaveSlot.HasExistingCharacter)
            await game.ReachMenu();
        UserSaveManager.ChangeSaveSlot(UserSaveManager.CurrentSaveSlotIndex);
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        game.Character.Level = Math.Max(game.Character.Level, game.Setup.IsPvp ? GameMaps.All.MinLvlForPVP : 1);
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, game.Setup.IsPvp, isSinglePlayer: false);
        LobbyManager.Instance.JoinSession(RoomName);
        await game.Seconds(LobbyManager.ScreenFadeDelay);
    }

    private async Task ComeToRest()
    {
        do
        {
            await ComeBack();
            await player.RegainControl();
            await game.Seconds(2 * LobbyManager.ScreenFadeDelay);
        }
        while (!IsInRoom);
        await MeetAt("resting");
    }

    private async Task Compare()
    {
        List<RoomPicture[]> looks = [];
        for (var look = 0; look < Looks; look++)
        {
            // An enemy strikes again every second and a half. At even intervals, all looks could fall on the moment when its new state is
            // still on its way to the others.
            await game.Seconds(1 + 0.3f * look);
            await MeetAt($"ready-{look}");
            looks.Add(Array.ConvertAll(await MeetAt($"look-{look}", RoomPicture.Take().ToString()), RoomPicture.Parse));
        }

        if (!IsWitness)
            return;

        Notes.Tally("comparisons");
        foreach (var difference in RoomPicture.LastingDifferences(looks))
            Notes.Add(Finding.Disagreement, $"{difference} (round {Notes.Round})");
    }

    /// <summary>Waits for all the others to get as far, and returns what each had to say.</summary>
    private async Task<string[]> MeetAt(string point, string word = "")
    {
        game.Tell(Topic(point, game.Peer), word);
        return await Task.WhenAll(Enumerable.Range(0, game.PlayerCount).Select(peer => game.Hear(Topic(point, peer))));
    }

    private string Topic(string point, int peer) => $"round-{Notes.Round}-{point}-{peer}";
}
