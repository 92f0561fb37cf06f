/*
 * Runs three games in one room through a fixed series of messages. Eve changes her level, then
 * hands the map about, then floods the chat and at last spoils the state of seven parts before she
 * crashes. Ann and Ben count what reaches them in the first stages. After the crash Ann waits for
 * the spoilt parts to mend, and finally she and Ben test that a silent map owner is replaced. The
 * properties below look their objects up anew on each use, so a change to a level, radius or
 * enabled state can alter what they find.
 */
using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Scenarios;

/// <summary>
/// Eve's modified game has her friends' games answer it again and again, and spoils what the island remembers. Ann and Ben, who is on a phone,
/// have their evening all the same, also once she has left.
/// </summary>
public class RestlessMemberScenarios
{
    /// <summary>
    /// Eve sets a new level for this long, and Ben's upper limit on the changes he sees is derived
    /// from it: 4 + 2 = 6.
    /// </summary>
    private const float LevelSeconds = 4;
    /// <summary>
    /// How long Eve hands the map about. CountTakeovers divides it by the respond time to get its
    /// upper limit.
    /// </summary>
    private const float MapSeconds = 11;
    private const float Distance = 26;
    private const int Messages = 150;

    /// <summary>Tells one of the enemies from all others.</summary>
    private const int Level = 77;

    private static MasterClientTimeoutController Map => GameManager.Instance.MasterTimeoutController;

    /// <summary>The widest first, in which enemies have room to come at some distance.</summary>
    private static List<RandomEnemySpawner> Areas =>
        [.. Stage.FindAll<RandomEnemySpawner>().Where(area => area.Enabled && area is not IBossRandomSpawner).OrderByDescending(area => area.radius)];

    private static RandomEnemySpawner FullArea => Areas[0];

    private static RandomEnemySpawner AbandonedArea => Areas[1];

    /// <summary>
    /// The place farthest from the camp, well away from where the others are looked for.
    /// </summary>
    private static NetworkObjectsSpawner Chests =>
        Stage.FindAll<NetworkObjectsSpawner>().MaxBy(place => Vector3.Distance(place.Transform.Position, Places.Camp.Center))!;

    private static TopDownInteriorSynchronizer Door => Nearby.Nearest<TopDownInteriorSynchronizer>(Places.Camp.Center);

    private static RandomEventsManager Events => Stage.Find<RandomEventsManager>()!;

    /// <summary>
    /// Found by its level alone, so exactly one enemy may have level 77. None or two would make
    /// Single throw.
    /// </summary>
    private static EnemyStats Bear => ZombieManager.Instance.Enemies.Single(static enemy => enemy.DifficultyLevel == Level);

    private static ExplodableObject Barrel => Nearby.Nearest<ExplodableObject>(Places.Camp.Center);

    private static EnemyInstantationData Origin => Bear.Require<EnemyInstantationData>();

    [Fact]
    public Task WhatAModifiedGameStirsUpSettles() => Scenario.Run(
        new GameSetup { Guests = new() { Build = BuildKind.Phone, Width = 1600 } }, HostTheEvening, SpendTheEvening, StirUp);

    private static async Task StirUp(PlayedGame eve)
    {
        await eve.MeetInRoom(players: 3);
        eve.CannotBeHurt();
        await eve.Hear("counting levels");
        // Gives a different level from one frame to the next, between 1 and 88: frame 30 gives 1,
        // frame 31 gives 4, frame 59 gives 88.
        await Persist(eve, LevelSeconds, () => PlayerCustomPropertiesController.GetLocalProperties().Level = 1 + Time.Frame % 30 * 3);
        eve.Tell("levels changed");

        await eve.Hear("counting takeovers");
        // Three players less Eve leaves two, which is what the index Time.Frame % 2 below counts
        // on.
        var friends = eve.Player.Runner.Players.Where(player => player != eve.Player.Authority).ToList();
        await Persist(eve, MapSeconds, () =>
        {
            // Asked for again at each turn, because handing the map to a friend takes it from Eve.
            // Nothing is sent until she has it back.
            Map.NetObject.RequestAuthority();
            if (!Map.HasAuthority)
                return;

            Map.NextOwner = friends[Time.Frame % 2];
            Map.RPC_SendResponseToPotentialOwnerOnApplicationPause();
        });
        eve.Tell("map handed about");

        var chat = Stage.Find<PredefinedChatController>()!;
        // There is no await in the loop, so all 150 messages go out without a frame in between.
        for (var count = 0; count < Messages; count++)
        {
            chat.SendPredefinedMessage("Chat_Hello_Message");
            chat.Enabled = false;
            chat.Enabled = true;
        }

        await eve.Hear("read");
        await Spoil(eve);
        eve.Tell("spoilt");
        await eve.Seconds(1);
        eve.Crash();
    }

    private static Task Persist(PlayedGame eve, float seconds, Action act)
    {
        var end = Time.UnscaledNow + seconds;
        // The act comes before the look at the clock, so it runs at least once, and once more on
        // the turn that ends the wait.
        return eve.Until(() =>
        {
            act();
            return Time.UnscaledNow > end;
        });
    }

    private static async Task Spoil(PlayedGame eve)
    {
        NetComponent[] spoilt = [FullArea, AbandonedArea, Chests, Events, Door, Bear, Barrel];
        // Authority over all seven comes first, since the writes below are meant to count for the
        // whole room and not just for Eve's own copy.
        foreach (var part in spoilt)
        {
            part.NetObject.RequestAuthority();
            await eve.Until(() => part.HasAuthority);
        }

        // Fills the list of enemies with the map's own object, which is no enemy, and sets the
        // count to full. An area that trusted this would have no room left to spawn.
        for (var slot = 0; slot < EnemyRoster.Slots; slot++)
            FullArea.SpawnedZombies[slot] = Map.NetObject;
        FullArea.SpawnedZombieCount = EnemyRoster.Slots;
        // Lists the players' own figures as things that the chest place has spawned. Clearing that
        // list blindly would take the players with it, which Ann checks for later.
        for (var index = 0; index < NetworkPool.Instance.PlayerControllers.Count; index++)
            Chests.SpawnedObjects[index] = NetworkPool.Instance.PlayerControllers[index].NetObject;
        Events.Timer = new NetTimer(int.MaxValue);
        Bear.MaxHp = Bear.Hp = int.MaxValue;
        Barrel.MaxHp = Barrel.Hp = 0;
        (Origin.Level, Origin.SpawnPoint) = (int.MaxValue, Vector3.Zero);
        Door.Enabled = false;
        Door.IsHeld = true;
        // Leaves time for the changes to go out while Eve still has authority. After that the
        // second area and the door are given up and have no owner, while the other five stay hers
        // until she crashes, so both ways of losing an owner are covered.
        await eve.Seconds(0.5f);
        AbandonedArea.NetObject.ReleaseAuthority();
        Door.NetObject.ReleaseAuthority();
    }

    private static async Task HostTheEvening(PlayedGame ann)
    {
        await ann.MeetInRoom(players: 3);
        ann.CannotBeHurt();
        await ann.TeleportToOpenGround();
        EnemySteps.Summon(EnemyTemplates.Bear, ann.Position + Vector3.Right * 8, isAlert: false, Level);
        // Noted before Eve spoils anything, as the measure for what the bear must return to.
        var (strength, home) = (Bear.MaxHp, Origin.SpawnPoint);
        await CountTakeovers(ann);
        await ann.Hear("spoilt");
        await ann.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 60);

        // From here on Eve is gone, and the waits follow the parts she spoilt. The bear must have
        // its full old strength, level and home again, all at the same moment.
        await ann.Until(() => (Bear.MaxHp, Bear.Hp, Origin.Level, Origin.SpawnPoint) == (strength, strength, Level, home));
        await ann.Until(() => Barrel.IsAlive);
        // Rules out the int.MaxValue that Eve set, as well as a timer that has run out.
        await ann.Until(() => Events.Timer.SecondsLeft(Events.Runner) is > 0 and < 1000);
        await ann.Until(() => !AbandonedArea.Authority.IsNone);
        await ann.Until(() => Door.doorController.IsInteractable);
        foreach (var area in new[] { FullArea, AbandonedArea })
        {
            // Stands 26 behind the centre of the area and waits for an enemy that belongs to it.
            // The first area had a list full of false entries, the second had lost its owner.
            await ann.TeleportTo(area.Transform.Position + Vector3.Back * Distance);
            await ann.Until(() => EnemySteps.EnemiesOf(area).Count > 0, timeout: 60);
        }

        // Walking up to the chests and away again has the place deal with its list, in which Eve
        // put the players. The same id afterwards shows that Ann's figure was not removed and
        // replaced.
        var figure = ann.Player.NetObject.Id;
        await ann.TeleportBeside(Chests.Transform.Position, 4);
        await ann.Until(() => Chests.playersDetector.PlayersInside.Count > 0);
        await ann.TeleportToOpenGround();
        await ann.Until(() => Chests.playersDetector.PlayersInside.Count == 0);
        Assert.Equal(figure, ann.Player.NetObject.Id);
        await FallSilentOrTakeOver(ann);
    }

    private static async Task SpendTheEvening(PlayedGame ben)
    {
        await ben.MeetInRoom(players: 3);
        ben.CannotBeHurt();
        var runner = ben.Player.Runner;
        // The first reading differs from 0 and counts as a change, which the start at -1 makes up
        // for. Readings of 1, 1 and 4 thus give one change.
        var (level, changes) = (0, -1);
        ben.Tell("counting levels");
        await ben.Until(() =>
        {
            var current = runner.RoomInfo!.Properties[RoomProperties.Level].Number;
            changes += current == level ? 0 : 1;
            level = current;
            return ben.HasHeard("levels changed");
        });
        // Eve sets a level at each turn for four seconds, yet at most six changes may reach the
        // room. At least one must, or nothing was tested.
        Assert.InRange(changes, 1, LevelSeconds + 2);
        await CountTakeovers(ben);

        var output = Stage.Find<ChatInGameOutput>()!.textField;
        var hello = LocalizationController.Text("Chat_Hello_Message");
        await ben.Until(() => output.Text.Contains(hello));
        await ben.Seconds(3);
        ben.Screenshot("ready-made");
        await ben.Frames(2);
        // Of the 150 messages only six lines may be left in the field.
        Assert.Equal(6, output.Text.Split('\n').Length);

        // Far longer than the field takes.
        var story = string.Join(' ', Enumerable.Repeat("word", 90));
        Stage.Find<ChatInGameInput>(includeInactive: true)!.SendInGameMessage(story);
        await ben.Until(() => output.Text.Contains(story));
        await ben.Frames(2);
        ben.Screenshot("long-story");
        await ben.Frames(2);
        // The story has 449 characters, 90 words of four letters and 89 spaces. The field must
        // have grown to the height that its text asks for, so that none of it is cut off.
        Assert.Equal(output.PreferredHeight, output.Rect.Height);
        ben.Tell("read");
        await FallSilentOrTakeOver(ben);
    }

    private static async Task CountTakeovers(PlayedGame game)
    {
        var takeovers = 0;
        // Listens before the game says that it is ready, since Eve starts only on hearing that,
        // and an early takeover would be missed.
        MasterClientTimeoutController.OnOwnerChange += (_, _) => takeovers++;
        await game.Meet("ready");
        game.Tell("counting takeovers");
        await game.Hear("map handed about");
        // The map may change hands about once in a respond time, however often Eve passes it on.
        // With a respond time of 5, for example, 11 / 5 + 1 = 3.2 allows three.
        Assert.InRange(takeovers, 1, MapSeconds / Map.maxMasterRespondTime + 1);
    }

    /// <summary>Whoever runs the map hangs, and is replaced as soon as ever.</summary>
    private static async Task FallSilentOrTakeOver(PlayedGame game)
    {
        await game.Meet("settled");
        // Lets a takeover that is still under way come to its end, because the two games take
        // opposite branches by who has the map now.
        await game.Seconds(Map.maxMasterRespondTime);
        if (Map.HasAuthority)
        {
            game.Tell("silent");
            // A frame must pass for the message to get out before the thread stops.
            await game.Frames();
            // Blocks the whole game loop, as a real hang does; an await would let the game go on
            // answering. Eight seconds outlast the seven that the other game has for taking over.
            Thread.Sleep(8000);
            await game.Hear("taken over");
            return;
        }

        await game.Hear("silent");
        var begun = Stopwatch.GetTimestamp();
        await game.Until(() => Map.HasAuthority);
        game.Tell("taken over");
        Assert.InRange(Stopwatch.GetElapsedTime(begun).TotalSeconds, 3, 7);
    }
}
