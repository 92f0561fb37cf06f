namespace Verdane.Scenarios;

/// <summary>
/// One of two friends who fight a little in the town while a modified game attacks. They hand a thing to and fro, and others of the
/// guest's lie about. Each game watches its own frames, its line and what its player has.
/// </summary>
public sealed class HonestGame
{
    public const string RoomTopic = "room to attack";

    private const int Zombies = 4;

    /// <summary>More would leave no room in the backpack for what the friends hand over.</summary>
    private const int Rounds = 200;

    /// <summary>The relay forgives each address 96 KB/s. Whoever sends more is thrown out in the end.</summary>
    private const double StrainedKilobytes = 80;

    /// <summary>How long something may take to show once an attack is over.</summary>
    private const float Aftermath = 5;
    private const float LongestStrain = 90;
    private const float CleaningTime = 15;

    private static readonly Item[] Treasures = [GameItems.Ruby, GameItems.Emerald, GameItems.Diamond, GameItems.Goblet];

    private readonly PlayedGame game;
    private readonly NetRunner runner = RelayNetworkConnection.Runner!;
    private readonly List<string> errors = [];
    private double longestFrame;
    private double sentLately;
    private double sentPerSecond;
    private long sentBefore;
    private float sentSince;
    private float lastTurn;
    private float slowestDeed;
    private int friend;
    private int attack;
    private bool isWatching;

    private HonestGame(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += Watch;
    }

    private bool IsHost => game.Peer == 0;

    private bool IsStrained => sentLately > StrainedKilobytes;

    private List<NetObject> ThingsOfOthers => runner.Room!.Objects.Instances.FindAll(thing =>
        !thing.Spawner.IsNone && thing.Spawner != runner.LocalPlayer && thing.Spawner.Number != friend && !thing.IsNested);

    public static string BegunTopic(int attack) => $"attack-{attack}";

    public static string ViewTopic(int attack) => $"view-{attack}";

    public static string StrainedTopic(int attack) => $"strained-{attack}";

    public static string LeftTopic(int attack) => $"left-{attack}";

    public static string ResultTopic(int attack, int peer) => $"result-{attack}-{peer}";

    public static async Task Play(PlayedGame game)
    {
        await game.MeetInRoom();
        await new HonestGame(game).PlayOn();
    }

    private async Task PlayOn()
    {
        EnemySteps.Quieten();
        await game.TeleportTo(TownHorde.Square + Vector3.Right * game.Peer * 2);
        await game.DrawPistol(Rounds);
        friend = int.Parse(await game.Meet("number", $"{runner.LocalPlayer.Number}"));
        if (IsHost)
            _ = game.Player.StartRoutine(TownHorde.KeepUp(runner, Zombies));
        _ = game.Player.StartRoutine(TownFight.KeepFighting(game.Player.Health));
        _ = game.Player.StartRoutine(HandOver());
        await game.Seconds(Aftermath);
        await game.Meet("ready");
        game.Tell(RoomTopic, runner.RoomInfo!.Name);
        for (attack = game.Setup.FirstAttack; await game.Hear(BegunTopic(attack)) != ""; attack += game.Setup.AttackStep)
        {
            if (!await Endure())
                return;
        }
    }

    /// <summary>False if that was the end of the room.</summary>
    private async Task<bool> Endure()
    {
        if (game.Owned(GameItems.PistolAmmo) < Rounds / 2)
            BackpackController.Instance.AddItem(GameItems.PistolAmmo, Rounds / 2, RewardModifiers.NoNotification);
        if (!IsHost)
            await LayOutTreasures();
        await game.Meet($"treasures-{attack}");
        await game.Seconds(1);
        if (IsHost)
            game.Tell(ViewTopic(attack), HostileView.Take(game).ToString());
        var before = Holding.In(game.Character);
        Reset();
        isWatching = true;
        while (runner.IsRunning && !game.HasHeard(LeftTopic(attack)))
        {
            await game.Seconds(0.2f);
            if (IsStrained && !game.HasHeard(StrainedTopic(attack)))
                game.Tell(StrainedTopic(attack));
        }

        for (var end = game.Played + Aftermath; runner.IsRunning && game.Played < end;)
            await game.Seconds(0.2f);
        for (var end = game.Played + LongestStrain; runner.IsRunning && IsStrained && game.Played < end;)
            await game.Seconds(0.2f);
        isWatching = false;
        var losses = new List<string>();
        var left = ThingsOfOthers.Count;
        if (runner.IsRunning)
        {
            await CleanUp();
            losses.AddRange(FindLosses(before));
        }

        var result = new AttackResult(longestFrame, slowestDeed, sentPerSecond, left, runner.ShutdownReason?.ToString(), losses, [.. errors]);
        game.Tell(ResultTopic(attack, game.Peer), result.ToString());
        var others = AttackResult.Parse(await game.Hear(ResultTopic(attack, 1 - game.Peer)));
        return (result.ThrownOut ?? others.ThrownOut) is null;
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

            if (game.Owned(treasure) == 0)
                game.Drop(treasure);
            else
                game.Player.Inventory.DropItem(treasure, 1);
        }
    }

    private void Reset()
    {
        errors.Clear();
        (longestFrame, slowestDeed, sentLately, sentPerSecond) = (0, 0, 0, 0);
        lastTurn = game.Played;
    }

    private void Watch(FrameCost frame)
    {
        foreach (var error in game.Logged.Take(LogLevel.Error))
            errors.Add($"{error}"[..Math.Min(300, $"{error}".Length)]);
        if (!isWatching)
            return;

        longestFrame = Math.Max(longestFrame, frame.CoreMilliseconds);
        slowestDeed = Math.Max(slowestDeed, game.Played - lastTurn);
        if (Time.UnscaledNow < sentSince + 1 || runner.Connection is not { } connection)
            return;

        // The first look has nothing to compare with.
        sentLately = sentSince == 0 ? 0 : (connection.Link.BytesSent - sentBefore) / 1024d / (Time.UnscaledNow - sentSince);
        sentPerSecond = Math.Max(sentPerSecond, sentLately);
        (sentBefore, sentSince) = (connection.Link.BytesSent, Time.UnscaledNow);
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
            else if (LyingThings(GameItems.Gears, friend).FirstOrDefault() is { InstantiatedItem: { } gears })
            {
                gears.Require<PointerTarget>().OnInteract(true);
            }
        }
    }

    private async Task CleanUp()
    {
        if (!IsHost)
        {
            await game.Hear($"clean-{attack}");
            return;
        }

        for (var end = game.Played + CleaningTime; game.Played < end; await game.Seconds(0.3f))
        {
            var left = ThingsOfOthers;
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

        game.Tell($"clean-{attack}");
    }

    private IEnumerable<string> FindLosses(Dictionary<Holding, int> before)
    {
        var now = Holding.In(game.Character);
        foreach (var (holding, amount) in before)
        {
            if (!holding.CanBeInUse && !holding.IsItem(GameItems.Gears.Id) && now.GetValueOrDefault(holding) < amount)
                yield return $"{amount - now.GetValueOrDefault(holding)} {holding}";
        }

        var owner = IsHost ? friend : runner.LocalPlayer.Number;
        foreach (var treasure in Treasures)
        {
            if (LyingThings(treasure, owner).Count is var count and not 1)
                yield return $"{count} {treasure} lying about";
        }
    }

    private static List<NetworkItemController> LyingThings(Item item, int spawner) =>
        Stage.FindAll<NetworkItemController>().FindAll(thing => thing.ItemId == item.Id && thing.NetObject.Spawner.Number == spawner);
}
