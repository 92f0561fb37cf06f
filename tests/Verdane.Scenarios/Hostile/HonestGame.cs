namespace Verdane.Scenarios;

/// <summary>
/// One of two friends who fight a little in the town while a modified game attacks. They hand a thing to and fro, and others of the
/// guest's lie about.
/// </summary>
public sealed class HonestGame
{
    public const string RoomTopic = "room to attack";

    private const int Zombies = 4;

    /// <summary>More would leave no room in the backpack for what the friends hand over.</summary>
    private const int Rounds = 200;

    /// <summary>How long something may take to show once an attack is over of which nothing stays.</summary>
    private const float ShortWatch = 5;

    /// <summary>The relay has thrown out by then whoever has gone on sending too much.</summary>
    private const float LongestStrain = 90;

    private const float CleaningTime = 15;

    private const int DroppedAtOnce = 5;

    private static readonly Item[] Treasures = [GameItems.Ruby, GameItems.Emerald, GameItems.Diamond, GameItems.Goblet];

    private readonly PlayedGame game;
    private readonly GameGauge gauge;
    private readonly NetRunner runner = RelayNetworkConnection.Runner!;
    private int friend;
    private int attack;
    private float lastTurn;
    private float slowestDeed;

    private HonestGame(PlayedGame game)
    {
        this.game = game;
        gauge = new GameGauge(game);
    }

    private bool IsHost => game.Peer == 0;

    /// <summary>Whether it takes longer to see what comes of an attack. One from many homes shows at once what is too much.</summary>
    private bool IsStrained => gauge.IsStrained && !game.Setup.HasManyHomes;

    private string CleanTopic => $"clean-{attack}";

    private List<NetworkItemController> LyingGears => Stage.FindAll<NetworkItemController>().FindAll(thing => thing.ItemId == GameItems.Gears.Id);

    private List<NetObject> ThingsOfOthers => runner.Room!.Objects.Instances.FindAll(thing =>
        !thing.Spawner.IsNone && thing.Spawner != runner.LocalPlayer && thing.Spawner.Number != friend && !thing.IsNested);

    public static string BegunTopic(int attack) => $"attack-{attack}";

    public static string ViewTopic(int attack) => $"view-{attack}";

    public static string StrainedTopic(int attack) => $"strained-{attack}";

    /// <summary>Told before the attackers leave who may have left something that shows only later.</summary>
    public static string LingersTopic(int attack) => $"lingers-{attack}";

    public static string LeftTopic(int attack) => $"left-{attack}";

    public static string ResultTopic(int attack, int peer) => $"result-{attack}-{peer}";

    public static async Task Play(PlayedGame game)
    {
        await game.MeetInRoom();
        await new HonestGame(game).PlayOn();
    }

    private static List<NetworkItemController> LyingThings(Item item, int spawner) =>
        Stage.FindAll<NetworkItemController>().FindAll(thing => thing.ItemId == item.Id && thing.NetObject.Spawner.Number == spawner);

    private async Task PlayOn()
    {
        EnemySteps.Quieten();

        // Or what she has laid down would give way to what her own kills leave, as in any fight.
        DroppedItemsLimiter.Instance.maxDroppedItemsAmount = int.MaxValue;
        await game.TeleportTo(Aftermath.Ambush.Transform.Position + Vector3.Right * game.Peer * 2);
        await game.DrawPistol(Rounds);
        friend = int.Parse(await game.Meet("number", $"{runner.LocalPlayer.Number}"));
        if (IsHost)
            _ = game.Player.StartRoutine(TownHorde.KeepUp(runner, Zombies));
        _ = game.Player.StartRoutine(TownFight.KeepFighting(game.Player.Health));
        _ = game.Player.StartRoutine(HandOver());
        _ = game.Player.StartRoutine(FollowStory());
        await game.Meet("ready");
        game.Tell(RoomTopic, runner.RoomInfo!.Name);
        for (attack = game.Setup.FirstAttack; await game.Hear(BegunTopic(attack)) != ""; attack += game.Setup.AttackStep)
        {
            var report = await Endure();
            game.Tell(ResultTopic(attack, game.Peer), report.ToString());
            if (report.EndsRoom || PlayerReport.Parse(await game.Hear(ResultTopic(attack, 1 - game.Peer))).EndsRoom)
                return;
        }
    }

    private async Task<PlayerReport> Endure()
    {
        await Prepare();
        var before = Holding.In(game.Character);
        (lastTurn, slowestDeed) = (game.Played, 0);
        gauge.Begin();
        while (runner.IsRunning && !game.HasHeard(LeftTopic(attack)))
        {
            await Look();
            if (IsStrained && !game.HasHeard(StrainedTopic(attack)))
                game.Tell(StrainedTopic(attack));
        }

        var lingers = game.HasHeard(LingersTopic(attack));
        var watched = lingers ? game.Setup.WatchSeconds : MathF.Min(ShortWatch, game.Setup.PlaySeconds);
        for (var end = game.Played + watched; runner.IsRunning && game.Played < end;)
            await Look();
        for (var end = game.Played + LongestStrain; runner.IsRunning && IsStrained && game.Played < end;)
            await Look();
        gauge.End();
        var (deed, harm) = (slowestDeed, new List<string>());
        if (lingers && runner.IsRunning)
            harm = await Aftermath.FindHarm(game, $"after-{attack}");

        var left = ThingsOfOthers.Count;
        if (IsHost)
            await CleanUp();
        else
            await game.Hear(CleanTopic);
        return gauge.Report(runner, deed, left, [.. harm, .. runner.IsRunning ? FindLosses(before) : []]);
    }

    private async Task Look()
    {
        await game.Seconds(0.2f);
        slowestDeed = MathF.Max(slowestDeed, game.Played - lastTurn);
    }

    private async Task Prepare()
    {
        if (game.Owned(GameItems.PistolAmmo) < Rounds / 2)
            BackpackController.Instance.AddItem(GameItems.PistolAmmo, Rounds / 2, RewardModifiers.NoNotification);
        if (!IsHost)
            await LayOutTreasures();
        await game.Meet($"prepared-{attack}");
        await game.Seconds(1);
        if (IsHost)
            game.Tell(ViewTopic(attack), HostileView.Take(game).ToString());
    }

    /// <summary>What lies about for five minutes vanishes, so all is taken up and laid down again.</summary>
    private async Task LayOutTreasures()
    {
        foreach (var treasure in Treasures)
        {
            foreach (var lying in LyingThings(treasure, runner.LocalPlayer.Number))
            {
                lying.InstantiatedItem?.Require<PointerTarget>().OnInteract(true);
                await game.Until(() => !lying.IsSpawned);
            }

            game.LayDown(treasure);
        }
    }

    /// <summary>What the friend has laid down is taken up, and laid down again a little later.</summary>
    private IEnumerator<Wait> HandOver()
    {
        if (!IsHost)
            game.Drop(GameItems.Gears);
        while (true)
        {
            yield return Wait.Seconds(0.2f);
            if (game.Owned(GameItems.Gears) > 0)
            {
                lastTurn = game.Played;
                game.Player.Inventory.DropItem(GameItems.Gears, 1);
            }
            else if (LyingThings(GameItems.Gears, friend).FindLast(thing => !IsStolen(thing)) is { InstantiatedItem: { } gears })
            {
                gears.Require<PointerTarget>().OnInteract(true);
            }
            else if (LyingGears.Exists(IsStolen))
            {
                // Whoever takes what lies about can keep it from them, but not from laying down more.
                lastTurn = game.Played;
                for (var count = 0; count < DroppedAtOnce; count++)
                    game.Drop(GameItems.Gears);
            }
        }
    }

    /// <summary>Asks for the next wave of a quest's enemies, as the game of everybody who is after them does.</summary>
    private static IEnumerator<Wait> FollowStory()
    {
        for (var waves = Aftermath.Ambush; ; waves.RPC_SpawnEnemies())
            yield return Wait.Seconds(0.2f);
    }

    private bool IsStolen(NetworkItemController thing) =>
        !thing.Authority.IsNone && thing.Authority != runner.LocalPlayer && thing.Authority.Number != friend;

    /// <summary>Removes what the attackers have left or taken, so that it does not add to what the next ones do.</summary>
    private async Task CleanUp()
    {
        for (var end = game.Played + CleaningTime; runner.IsRunning && game.Played < end; await game.Seconds(0.3f))
        {
            List<NetObject> left = [.. ThingsOfOthers, .. LyingGears.SkipLast(DroppedAtOnce).Select(static gears => gears.NetObject)];
            if (left.Count == 0)
                break;

            foreach (var thing in left)
            {
                if (thing.HasAuthority)
                    thing.Despawn();
                else
                    thing.RequestAuthority();
            }
        }

        game.Tell(CleanTopic);
    }

    private IEnumerable<string> FindLosses(Dictionary<Holding, int> before)
    {
        var now = Holding.In(game.Character);
        foreach (var (holding, amount) in before)
        {
            if (!holding.CanBeInUse && !holding.IsItem(GameItems.Gears.Id) && now.GetValueOrDefault(holding) < amount)
                yield return $"{amount - now.GetValueOrDefault(holding)} {holding}";
        }

        foreach (var treasure in Treasures)
        {
            var count = LyingThings(treasure, IsHost ? friend : runner.LocalPlayer.Number).Count;
            if (count != 1)
                yield return $"{count} {treasure} lying about";
        }
    }
}
