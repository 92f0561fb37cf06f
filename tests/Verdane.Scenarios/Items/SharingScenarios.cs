/*
 * Runs two games against each other on a bad line and checks that loot, kills, chests, doors and
 * nests end with one result that both sides share. One scenario gives both games the same script,
 * Compete, whose steps branch on game.Peer, either 0 or 1. The other gives each game its own
 * script and crashes one of them. Tell, Hear and Meet keep the scripts in step, so a topic that
 * one side skips leaves the other waiting. InTheSameFrame makes both act before either has news of
 * the other, and AssertOwnedByOne and AssertAgreed compare the outcomes.
 */
namespace Verdane.Scenarios;

/// <summary>Two players on a slow line, after the same things.</summary>
public class SharingScenarios
{
    /// <summary>
    /// What one click on Storage_TakeSome is expected to move. Gears lies two above it, so that a
    /// chest of 32 still holds 2 afterwards and both players have a share to check.
    /// </summary>
    private const int Armful = 30;
    private const int Gears = Armful + 2;

    private static readonly GameSetup SlowLine = new() { HasBadLine = true };

    [Fact]
    public Task WhatTwoPlayersReachForAtOnceGoesToOne() => Scenario.Run(SlowLine, Compete, Compete);

    /// <summary>
    /// The two scripts meet at "taken" and "hanging". By then the second player has 30 of the 32
    /// gears and owns a living zombie, and has just asked for the diamond. After the crash the
    /// first player must be able to finish all three: the kill counts once, the diamond can be
    /// picked up and the chest yields the other 2 gears. The second Play then starts the crashed
    /// player again, to see what was kept.
    /// </summary>
    [Fact]
    public async Task APlayerWhoCrashesInMidTransferNeitherDoublesNorLosesAnything()
    {
        using var scenario = new Scenario(SlowLine);
        await scenario.Play(
            async game =>
            {
                await game.MeetInRoom();
                var diamond = game.Drop(GameItems.Diamond);
                var chest = SpawnGears(game);
                await game.UntilChestHolds(GameItems.Gears, Gears - Armful);
                await game.Meet("taken");
                // The second player raised this zombie, so its authority is not this player's.
                // Single also fails if a stray enemy is about.
                var zombie = Assert.Single(ZombieManager.Instance.Enemies, enemy => enemy.Authority != game.Player.Authority);
                await game.Hear("hanging");
                // Struck while the owner's thread is asleep, so the blow is dealt to a zombie
                // whose owner cannot answer and soon drops out.
                game.Strike(zombie, 1);

                // The chest was left open by the crashed player. It can be opened again only once
                // that player is gone from the room, which takes far longer than the other waits.
                await game.Until(() => game.Player.Runner.Players.Count == 1 && chest.CanBeOpened, timeout: 90);
                await game.Until(() => !zombie.IsSpawned);
                Assert.Equal(1, game.Character.Stats.ZombieKilled);
                await game.Interact(diamond.Require<PointerTarget>());
                await game.Until(() => game.Owned(GameItems.Diamond) == 1);
                await game.Interact(chest.Require<PointerTarget>());
                await game.Click("Storage_TakeAll");
                Assert.Equal(Gears - Armful, game.Owned(GameItems.Gears));
            },
            async game =>
            {
                await game.MeetInRoom();
                var diamond = await game.UntilDropped(GameItems.Diamond);
                var chest = await game.UntilChestHolds(GameItems.Gears, Gears);
                await game.Interact(chest.Require<PointerTarget>());
                // Taking has to wait until the chest can be edited, which on a slow line comes
                // some time after the interaction.
                await game.Until(() => chest.IsEditable);
                await game.Click("Storage_TakeSome");
                await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 15);
                await game.Seconds(1);
                await game.Meet("taken");
                await game.Seconds(2);

                // The request for the diamond gets out, but the game hangs before the answer is read.
                diamond.Require<CollectableBehavior>().Collect();
                await game.Frames();
                game.Tell("hanging");
                // Blocks the whole game thread, unlike game.Seconds, so no frame runs in which an
                // answer about the diamond could be handled before the crash.
                Thread.Sleep(TimeSpan.FromSeconds(2));
                game.Crash();
            });
        await scenario.Play(
            _ => Task.CompletedTask,
            async game =>
            {
                await game.ReachMenu();
                // The 30 gears taken before the crash are still there, and the diamond is not.
                // With the 2 gears and one diamond of the first player that makes 32 and 1, so
                // nothing was doubled or lost.
                Assert.Equal((Armful, 0), (game.Owned(GameItems.Gears), game.Owned(GameItems.Diamond)));
            });
    }

    /// <summary>
    /// Both games run these steps in the same order, and each step ends with both in the same
    /// state. A new step has to be run by both peers too, since the topics inside it are met in
    /// pairs.
    /// </summary>
    private static async Task Compete(PlayedGame game)
    {
        await game.MeetInRoom();
        await game.TeleportToOpenGround();
        await game.Meet("arrived");
        await GrabTogether(game, GameItems.Diamond, dropper: 0);
        await GrabTogether(game, GameItems.Ruby, dropper: 1);
        await LeaveWhatDoesNotFit(game);
        await SwingAtAFriend(game);
        await KillTogether(game);
        await KillAtOnce(game, share: 1);
        await KillAtOnce(game, share: 0.6f);
        await KillAtOnce(game, share: 0.6f, changesHands: true);
        await OpenTogether(game);
        await SwingADoorTogether(game);
        await BurnANestBesideAFriend(game);
        await BurnANestTogether(game);
    }

    private static NetworkedStorageItemsController SpawnGears(PlayedGame game) =>
        game.SpawnChest(Places.Camp.Anchor(AnchorKind.Spare).Position, [new(GameItems.Gears.Id, Gears, RarityType.Rare)]);

    /// <summary>Holds this game's frame until the other is as far, so that neither has heard of what the other does next.</summary>
    private static void InTheSameFrame(PlayedGame game, string topic, Action act)
    {
        game.Tell($"{topic}-frame-{game.Peer}");
        Assert.True(SpinWait.SpinUntil(() => game.HasHeard($"{topic}-frame-{1 - game.Peer}"), TimeSpan.FromMinutes(1)));
        act();
    }

    /// <summary>
    /// Swaps the counts through Meet and checks that they add up to amount. With 3 rubies, a player
    /// who owns 3 expects to read "0" and one who owns none expects "3"; a doubled pile would read
    /// "3" on both sides and fail.
    /// </summary>
    private static async Task AssertOwnedByOne(PlayedGame game, Item item, int amount)
    {
        var others = await game.Meet($"{item}-counted", $"{game.Owned(item)}");
        Assert.Equal($"{amount - game.Owned(item)}", others);
    }

    /// <summary>
    /// Compete calls this once with each peer as dropper, so the pile is claimed both by the game
    /// that made it and by the one that only has a copy.
    /// </summary>
    private static async Task GrabTogether(PlayedGame game, Item item, int dropper)
    {
        if (game.Peer == dropper)
            game.Drop(item, 3);
        var lying = await game.UntilDropped(item);
        await game.Meet($"{item}-seen");
        InTheSameFrame(game, $"{item}", () => lying.Require<PointerTarget>().OnInteract(true));
        // The pile goes on both sides, for the loser too, and only then are the counts final
        // enough to compare.
        await game.Until(() => !lying.IsLive);
        await AssertOwnedByOne(game, item, 3);
    }

    /// <summary>
    /// A player without room asks for the emerald first and must not keep it claimed. Peer 1 fills
    /// its backpack to the last place, is refused and says so; peer 0 then waits until the claim is
    /// no longer another's and picks the emerald up. The stones are removed only after the refusal
    /// has been shown, or there would be room again.
    /// </summary>
    private static async Task LeaveWhatDoesNotFit(PlayedGame game)
    {
        if (game.Peer == 0)
        {
            var emerald = game.Drop(GameItems.Emerald);
            await game.Hear("refused");
            await game.Until(() => !emerald.GetInParents<NetworkClaim>()!.IsAnothers);
            await game.Interact(emerald.Require<PointerTarget>());
            await game.Until(() => game.Owned(GameItems.Emerald) == 1);
        }
        else
        {
            var room = game.Backpack.FreeSpace;
            game.Give((GameItems.Stone, room));
            var emerald = await game.UntilDropped(GameItems.Emerald);
            await game.Seconds(1.5f);
            await game.Interact(emerald.Require<PointerTarget>());
            await game.UntilShown("Backpack full", timeout: 30);
            game.Backpack.RemoveItem(GameItems.Stone, room);
            game.Tell("refused");
        }

        await AssertOwnedByOne(game, GameItems.Emerald, 1);
    }

    private static async Task SwingAtAFriend(PlayedGame game)
    {
        var wasHit = false;
        game.Player.Health.OnReceiveDamage += hit => wasHit |= hit.byItemId == GameItems.FireAxe.Id;
        // While a player is immortal a missing hit would prove nothing, so both wait for that to
        // end before the axe is swung.
        await game.Until(() => !game.Player.Health.IsImmortal);
        await game.Meet("mortal");
        if (game.Peer == 0)
        {
            await game.TakeInHand(GameItems.FireAxe);
            await game.TeleportBeside(NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine).Transform.Position);
            await game.Hold(Key.K, seconds: 2.5f);
        }

        // Both check wasHit only after the swing is over. The handler looks for the axe alone, so
        // damage from other sources does not fail the step.
        await game.Meet("swung");
        Assert.False(wasHit);
    }

    /// <summary>Each game is given a drop of its own, to tell whose loot is whose.</summary>
    private static async Task KillTogether(PlayedGame game)
    {
        var mine = game.Peer == 0 ? GameItems.Goblet : GameItems.Necklace;
        (LootDrops.Zombie.dropChance, LootDrops.Zombie.drops) = (10000, [new(mine.Prefab, Curve.Constant(1))]);
        var spot = game.Position;
        if (game.Peer == 0)
            await game.Raise(EnemyTemplates.Basic, spot + Vector3.Right * 10);
        EnemyStats? Find() => ZombieManager.Instance.Enemies.Find(enemy => Vector3.Distance(enemy.Transform.Position, spot) < 14);
        await game.Until(() => Find() is not null);
        var zombie = Find()!;
        // Peer 0 raised the zombie and holds back until it sees damage, which makes peer 1 the
        // first to strike. Two blows of 0.6 come to 1.2, so the second kills and neither would do
        // so alone.
        if (game.Peer == 0)
            await game.Until(() => zombie.Hp < zombie.MaxHp);
        var isCounted = false;
        // Hooked up before the blow, since the death may follow at once and would otherwise be
        // missed.
        zombie.OnEnemyDeath += _ => isCounted = true;
        game.Strike(zombie, 0.6f);

        await game.Until(() => isCounted);
        await game.Meet("killed");
        var marked = Stage.FindAll<DropIndicator>().FindAll(marker => marker.ui.IsActive);
        // Each game must show one marked drop, and it must be its own item, although both took
        // part in the same kill.
        Assert.Equal(mine, Assert.Single(marked).Require<ItemBehavior>().ItemData);
    }

    /// <summary>Of two mortal blows each game sees its own kill, of two lighter ones the other's. One of the players must get it.</summary>
    private static async Task KillAtOnce(PlayedGame game, float share, bool changesHands = false)
    {
        var kills = game.Character.Stats.ZombieKilled;
        var spot = game.Position;
        List<EnemyStats> Find() =>
            ZombieManager.Instance.Enemies.FindAll(enemy => enemy.IsAlive && Vector3.Distance(enemy.Transform.Position, spot) < 14);
        await game.Raise(EnemyTemplates.Basic, spot + Vector3.Right * 10);
        await game.Until(() => Find().Count == 2);

        // A copy has its health from the next frame on.
        await game.Frames();
        var kind = $"{share}-{changesHands}";
        await game.Meet($"standing-{kind}");
        var zombies = Find();
        InTheSameFrame(game, $"struck-{kind}", () => zombies.ForEach(zombie => game.Strike(zombie, share)));
        // Both ask for both zombies right after striking, so that authority may move while the
        // blows are still on their way.
        if (changesHands)
            zombies.ForEach(zombie => zombie.NetObject.RequestAuthority());
        await game.Until(() => zombies.TrueForAll(zombie => !zombie.IsAlive));

        await AssertAgreed(game, $"paid-{kind}", () =>
        {
            var own = game.Character.Stats.ZombieKilled - kills;
            return ($"{own}", $"{2 - own}");
        });
    }

    /// <summary>On a bad line it may take a while until both have heard the same.</summary>
    /// <param name="look">Gives what this player sees, and what the friend then has to see.</param>
    private static async Task AssertAgreed(PlayedGame game, string topic, Func<(string Own, string Friends)> look)
    {
        // The two start out different, so that the loop runs at least once.
        var (expected, others) = ("", "unknown");
        for (var time = 0; time < 6 && expected != others; time++)
        {
            await game.Seconds(1);
            (var own, expected) = look();
            others = await game.Meet($"{topic}-{time}", own);
        }

        Assert.Equal(expected, others);
    }

    private static async Task OpenTogether(PlayedGame game)
    {
        if (game.Peer == 0)
            SpawnGears(game);
        var chest = await game.UntilChestHolds(GameItems.Gears, Gears);
        await game.TeleportBeside(chest.Transform.Position);
        await game.Meet("at-the-chest");
        InTheSameFrame(game, "chest", () => chest.Require<PointerTarget>().OnInteract(true));

        // Both click as fast as they can, for as long as their window is open.
        var window = Stage.Find<StorageItemViewManager>()!;
        // The condition itself does the clicking, each time it is checked. It ends with gears in
        // the backpack for the one who got the chest, or with a closed window for the one who was
        // turned away.
        await game.Until(() =>
        {
            if (window.IsLive)
                window.storageItemsView.itemDescription.moveAllButton.Clicked.Raise();
            return game.Owned(GameItems.Gears) > 0 || !window.IsLive;
        });
        if (!window.IsLive)
            await game.UntilShown("Another player has this chest open");
        await AssertOwnedByOne(game, GameItems.Gears, Gears);
    }

    /// <summary>Whoever does not have the door from the last time is a little later each time, but has not heard yet that it is in use.</summary>
    private static async Task SwingADoorTogether(PlayedGame game)
    {
        var door = Nearby.Nearest<TopDownDoorController>(Places.Camp.Center);
        for (var use = 0; use < 5; use++)
        {
            await game.Meet($"before door {use}");
            InTheSameFrame(game, $"door {use}", static () => { });
            // The side without authority waits 0, 2, 4, 6 and 8 frames over the five rounds. That
            // covers a range of delays within which the first use may still be unknown to it.
            if (!door.Require<TopDownInteriorSynchronizer>().HasAuthority)
                await game.Frames(2 * use);
            door.OnInteract(true);
            await game.Seconds(1.5f);
            await AssertAgreed(game, $"after door {use}", () => ($"{door.IsClosed}", $"{door.IsClosed}"));
            // The next round may begin only when the door has stopped moving, or its interaction
            // would meet one still under way.
            await game.Until(() => !door.IsDuringInteraction);
        }

        // A friend who has only brushed against it a moment before does not keep it from opening.
        var shared = door.Require<TopDownInteriorSynchronizer>();
        // Authority left from the rounds above would spoil the case, in which peer 0 takes it
        // without using the door and peer 1 opens the door two frames later.
        await game.Until(() => shared.Authority.IsNone);
        var wasClosed = door.IsClosed;
        await game.Meet("door left");
        InTheSameFrame(game, "door touched", static () => { });
        if (game.Peer == 0)
        {
            shared.NetObject.RequestAuthority();
        }
        else
        {
            await game.Frames(2);
            door.OnInteract(true);
        }

        await game.Until(() => door.IsClosed != wasClosed);
    }

    private static async Task BurnANestBesideAFriend(PlayedGame game)
    {
        // Both stand among the brood later on, and BurnANestTogether, which runs next, does not
        // ask for this again.
        game.CannotBeHurt();
        var nest = Nearby.Nearest<EnemyNestController>(Places.Camp.Center);
        if (game.Peer == 0)
        {
            await game.TeleportBeside(nest.Transform.Position, 5);
            nest.ActivateEnemyNest();
            await game.Hear("fire seen");
            await game.TeleportTo(Places.Camp.Center);
            await game.Hear("end of fire seen");
        }
        else
        {
            await game.Until(() => nest.burningNestParticle.IsPlaying);
            // The watcher's copy must know that the fire is a friend's and must still have full
            // health when the fire is first seen.
            Assert.Equal((true, nest.MaxHp), (nest.IsFriendsFire, nest.Hp));
            game.Tell("fire seen");
            await game.Until(() => !nest.burningNestParticle.IsPlaying);
            game.Tell("end of fire seen");
        }
    }

    /// <summary>The second to light it takes over the brood that the first has called up.</summary>
    private static async Task BurnANestTogether(PlayedGame game)
    {
        var nest = Nearby.Nearest<EnemyNestController>(Places.Camp.Center);
        // Peer 0 stands 5 away and peer 1 stands 6 away, so that they do not share one spot.
        await game.TeleportBeside(nest.Transform.Position, 5 + game.Peer);
        await game.Meet("at the nest");
        for (var peer = 0; peer < 2; peer++)
        {
            if (game.Peer == peer)
                nest.ActivateEnemyNest();
            // Both wait for living enemies after each lighting, so the second lighting finds a
            // brood already called up.
            await game.Until(() => EnemySteps.EnemiesOf(nest.enemySpawner).Count > 0);
            await game.Meet($"lit by {peer}");
        }

        await game.TeleportTo(Places.Camp.Center);
        await game.Until(() => EnemySteps.EnemiesOf(nest.enemySpawner).Count == 0, timeout: 60);
        await game.Meet("brood gone");
    }
}
