namespace Verdane.Scenarios;

/// <summary>
/// Friends who each run a part of a horde take things from a chest, and are gone a moment later: most lose their line, some leave. Whatever
/// moment that is, each thing has to be either with them or in the chest that the host has inherited.
/// </summary>
public static class CutExchanges
{
    public const int Friends = 8;

    private const int Zombies = 96;
    private const int Emeralds = 32;
    private const int DelayMs = 75;
    private const double Loss = 0.03;
    private const float GatheringTimeout = 120;
    private const float LosingTimeout = 60;

    /// <summary>
    /// The milliseconds between the message and the death of each friend's line, or 0 if that comes first. Those who have none here leave at once,
    /// on a line that loses packets.
    /// </summary>
    private static readonly int[] Deaths = [0, 40, 75, 110, 200];

    public static string ResultTopic(int peer) => $"exchange-{peer}";

    public static async Task Play(PlayedGame game)
    {
        game.Line!.DelayMs = DelayMs;
        await TownHorde.AwaitWithFriends(game, distance: 6);
        game.CannotBeHurt();
        _ = game.Player.StartRoutine(TownHorde.KeepUp(game.Player.Runner, Zombies));
        await game.Until(() => TownHorde.Fighting >= Zombies, GatheringTimeout);
        if (game.Peer == 0)
            await Count(game);
        else
            await TakeSome(game);
    }

    private static async Task TakeSome(PlayedGame game)
    {
        // It takes what a lost line has the game log.
        _ = new GameGauge(game);
        var chest = game.SpawnChest(game.Position + Vector3.Up * 0.1f, [new(GameItems.Emerald.Id, Emeralds, RarityType.Rare)]);
        await game.Seconds(1);
        game.Tell($"chest-{game.Peer}", $"{chest.NetObject.Id.Value}");
        await game.Hear("all chests");
        chest.Require<PointerTarget>().OnInteract(true);

        if (game.Peer > Deaths.Length)
            game.Line!.Loss = Loss;
        else
            BackpackController.Instance.OnItemAdd += (_, _, _, _) => Die(game, Deaths[game.Peer - 1]);
        await game.Click("Storage_TakeSome");
        if (game.Peer > Deaths.Length)
            LobbyManager.Instance.LeaveSession();
        await game.Until(() => Stage.Find<LobbyMenuController>() is not null, LosingTimeout);
        game.Tell($"taken-{game.Peer}", $"{game.Owned(GameItems.Emerald)}");
        await game.Hear(ResultTopic(0));
    }

    private static void Die(PlayedGame game, int milliseconds)
    {
        if (milliseconds == 0)
            game.Line!.Loss = 1;
        else
            game.FrameEnded += DieLater;

        // Each frame ends with what it has to say.
        void DieLater(FrameCost frame)
        {
            game.FrameEnded -= DieLater;
            Task.Delay(milliseconds).ContinueWith(_ => game.Line!.Loss = 1, TaskScheduler.Default);
        }
    }

    private static async Task Count(PlayedGame game)
    {
        var gauge = new GameGauge(game);
        gauge.Begin();
        var chests = new List<uint>();
        for (var peer = 1; peer < Friends; peer++)
            chests.Add(uint.Parse(await game.Hear($"chest-{peer}")));
        game.Tell("all chests");

        var losses = new List<string>();
        for (var peer = 1; peer < Friends; peer++)
        {
            var taken = int.Parse(await game.Hear($"taken-{peer}"));
            var chest = game.Player.Runner.Find(new NetId(chests[peer - 1]))!;
            await game.Until(() => chest.HasAuthority, LosingTimeout);
            var left = chest.Require<NetworkedStorageItemsController>().GetItems().Sum(static item => item.Amount);
            if (taken + left != Emeralds)
                losses.Add($"friend {peer} has taken {taken} of {Emeralds}, and {left} are left");
        }

        gauge.End();
        game.Tell(ResultTopic(0), gauge.Report(game.Player.Runner, losses: losses).ToString());
    }
}
