namespace Verdane.Scenarios;

/// <summary>
/// Friends behind one address fight a horde, each with a bow and a shotgun. Then their line goes dead: once for a moment, in which what each
/// has to say piles up, and once for so long that all have to find back into the room.
/// </summary>
public static class FullHome
{
    public const int Friends = 8;

    private const int Zombies = 50;
    private const int Ammunition = 60;
    private const float ShortSilence = 7;
    private const float SecondsAfter = 10;
    private const float ReturnTimeout = 240;

    public static string ResultTopic(int peer) => $"home-{peer}";

    public static async Task Play(PlayedGame game)
    {
        game.Line!.Source = GameProcess.AddressOf(0);
        await TownHorde.AwaitWithFriends(game, distance: 4);
        var runner = game.Player.Runner;
        if (game.Peer == 0)
            _ = game.Player.StartRoutine(TownHorde.KeepUp(runner, Zombies));
        _ = game.Player.StartRoutine(TownFight.KeepFighting(game.Player.Health));

        var gauge = new GameGauge(game);
        gauge.Begin();
        await Fight(game, game.Setup.PlaySeconds);
        await Part(game, "short", ShortSilence);
        await Fight(game, SecondsAfter);
        gauge.End();
        var report = gauge.Report(runner);
        if (report.ThrownOut is null && !await ComeBack(game))
            report.Losses.Add("the way back into the room");
        game.Tell(ResultTopic(game.Peer), report.ToString());

        // The others still count who is there.
        for (var peer = 0; peer < game.PlayerCount; peer++)
            await game.Hear(ResultTopic(peer));
    }

    /// <summary>Goes back from the menu into a room where the others still are.</summary>
    internal static async Task Rejoin(PlayedGame game, string room)
    {
        await game.Until(() => Stage.Find<LobbyMenuController>() is not null, ReturnTimeout);
        await game.Until(() => LobbyManager.Instance.IsConnectedToLobby, ReturnTimeout);
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, isPvp: false, isSinglePlayer: false);
        LobbyManager.Instance.JoinSession(room);
        await game.UntilOnIsland();
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == game.PlayerCount, ReturnTimeout);
    }

    internal static async Task Fight(PlayedGame game, float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end && game.Player.Runner.IsRunning;)
        {
            foreach (var (weapon, ammunition) in new[] { (GameItems.HuntingBow, GameItems.Arrow), (GameItems.PumpShotgun, GameItems.ShotgunAmmo) })
            {
                if (game.Owned(ammunition) < Ammunition / 2)
                    BackpackController.Instance.AddItem(ammunition, Ammunition, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
                if (game.Owned(weapon) == 0)
                    BackpackController.Instance.AddItem(weapon, 1, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
                game.SwitchTo(weapon);
                await game.Seconds(3);
            }
        }
    }

    /// <summary>Has all lines go dead in the same moment.</summary>
    private static async Task Part(PlayedGame game, string when, float seconds)
    {
        game.Tell($"{when}-{game.Peer}");
        for (var peer = 0; peer < game.PlayerCount; peer++)
            await game.Hear($"{when}-{peer}");
        game.Line!.Loss = 1;
        await Wait.RealSeconds(seconds);
        game.Line.Loss = 0;
    }

    private static async Task<bool> ComeBack(PlayedGame game)
    {
        var room = game.Player.Runner.RoomInfo!.Name;
        await Part(game, "long", (float)NetSettings.Timeout.TotalSeconds * 1.5f);
        await Rejoin(game, room);
        return RelayNetworkConnection.Runner!.RoomInfo!.Name == room;
    }
}
