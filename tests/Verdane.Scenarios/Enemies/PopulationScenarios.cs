/*
 * Plays through what the island spawns: enemies in areas, camps, lairs and nests, quest waves and
 * hordes, as well as things to gather, chests and air drops. Each scenario goes through
 * Scenario.Run, moves the player to a spot and then polls the live objects with game.Until for the
 * state it expects. Fixed waits with game.Seconds often stand where something must not happen, as
 * there is then no state to wait for. Limits and flags on shared controllers steer the spawners,
 * so the order in which they are set and the player is moved matters. The pvp scenario runs
 * CollectChests for two peers, who keep in step through named meetings and messages.
 */
using Verdane.Game.TopDown;
using static Verdane.Scenarios.EnemySteps;

namespace Verdane.Scenarios;

/// <summary>What the island's spawners do as a player comes and goes.</summary>
public class PopulationScenarios
{
    [Fact]
    public Task EveryAreaFillsAndEmpties() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        // The index decides which area gets the limit of 0 (the first) and which ones get a
        // picture (0, 6, 12 and so on).
        foreach (var (index, area) in EnemySpawnersController.Instance.randomEnemySpawners.ToList().Index())
        {
            KeepOnly(area);

            // The first is entered as if with a crowd in tow, which then falls away.
            var allowed = ZombieManager.Instance.maxZombiePerPlayer;
            // This has to be set before the player arrives, because the area works out its
            // MaxZombieCount from it on entry. It is put back while the player is still inside, so
            // the first area has to notice the new limit without being entered again.
            ZombieManager.Instance.maxZombiePerPlayer = index == 0 ? 0 : allowed;
            await game.TeleportTo(Approach(area));
            await game.Until(() => area.PlayersInside.Count > 0);
            // An implication: for index 0 the count has to be 0, while for later areas the left
            // side already settles it.
            Assert.True(index > 0 || area.MaxZombieCount == 0);
            ZombieManager.Instance.maxZombiePerPlayer = allowed;
            await game.Until(() => area.SpawnedZombieCount >= 2, 20, $"{area.Object.Name} at {area.centerSpawnPoint} fills");
            Assert.All(EnemiesOf(area), enemy => Assert.InRange(enemy.EnemyStats.DifficultyLevel, area.MinLevel, area.MaxLevel));
            // Counts over all enemies of the manager and not just those of this area, so
            // stragglers with a player near them would also push it over 12.
            Assert.InRange(ZombieManager.Instance.Enemies.Count(enemy => enemy.Require<Enemy>().NearPlayers.Count > 0), 2, 12);
            if (index % 6 == 0)
            {
                await game.TeleportTo(area.centerSpawnPoint);
                await game.Seconds(4);
                game.Screenshot($"area-{index}");
                await game.Frames();
            }

            // The way out depends on the half of the island: a centre at Z -50 leads to the
            // prison, one at 0 or above to the camp. The area can only empty once the player is
            // out of it.
            await game.TeleportTo((area.centerSpawnPoint.Z < 0 ? Places.Prison : Places.Camp).Arrival.Position);
            await game.Until(() => EnemiesOf(area).Count == 0, 60, $"{area.Object.Name} empties");
        }
    });

    [Fact]
    public Task TheFallenAreReplacedInTimeAndByFiercerOnesAtNight() => Scenario.Run(async game =>
    {
        const int Cap = 4;
        await game.PlaySolo();
        var (area, clock) = (EnemySpawnersController.Instance.GetOptimalSpawner(UnitType.BasicEnemy, 4)!, GameManager.Instance.WorldCycle);
        var basic = EnemyTemplates.Basic.Get<Enemy>();
        // With one kind of enemy left, any of them can be compared with any other by graph and
        // rage. First throws if the area has no entry for the basic one.
        area.zombiesAndTheirLevels = [area.zombiesAndTheirLevels.First(entry => entry.zombieToSpawn == basic)];
        // Switched off before the cap is set, so that the 4 is not worked out anew from the number
        // of players.
        area.enemyCountSpawnConfiguration.automaticMaxZombieCount = false;
        area.MaxZombieCount = Cap;

        // One that strayed into a fire or under a car would count as a kill, and none passes the time while it has someone to chase.
        Stage.FindAll<AOEDamage>(includeInactive: true).ForEach(hazard => hazard.Object.SetActive(false));
        Stage.FindAll<CarBumper>(includeInactive: true).ForEach(car => car.Enabled = false);
        // With this flag set the enemies leave the player alone, though he stands close by. The
        // raider scenario clears it when it wants one roused.
        PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = true;
        // Noon comes before the area fills, so that the temper kept in byDay belongs to an enemy
        // that spawned by day.
        clock.CurrentTime = WorldCycle.Noon;
        KeepOnly(area);
        await game.TeleportTo(Approach(area));
        await game.Until(() => EnemiesOf(area).Count == Cap, 60);
        var byDay = Temper(EnemiesOf(area)[0]);
        await game.Until(() => EnemiesOf(area).Exists(enemy => enemy.animator.Animator.Status().State.Name == "IdleAction"), 120);

        // The first kill starts the wait, and each one after it keeps a place empty until the wait is over.
        clock.CurrentTime = 1;
        // The kills have to wait for nightfall, or the replacements could still spawn with the
        // temper of the day.
        await game.Until(() => clock.IsNight);
        EnemiesOf(area).ForEach(enemy => game.Strike(enemy.EnemyStats, 10));
        await game.Seconds(area.spawnIntervals[0].spawnInterval - 1);
        // One second before the interval is over, one of the four places is taken and three are
        // still empty. After that all four have to be filled within 30 seconds.
        Assert.Single(EnemiesOf(area));
        await game.Until(() => EnemiesOf(area).Count == Cap, 30);
        Assert.All(EnemiesOf(area).Select(Temper), atNight => Assert.True(atNight.Clips != byDay.Clips && atNight.Rage > byDay.Rage));

        // The reference is kept beyond the enemy's end, to see that graph and rage both go back to
        // the values of the day although it is still night. Otherwise a reused enemy would carry
        // the night over into its next life.
        var pooled = EnemiesOf(area)[0];
        pooled.DestroyYourself();
        await game.Until(() => Temper(pooled) == byDay);

        // Whoever has cleared it for a quest is left in peace there.
        var hunt = Stage.Find<GenericKillQuestController>()!;
        hunt.ActivateQuestStep(NorthChapter.Northlight.Quest.QuestSteps[0].Step, [area]);
        // The enemy destroyed above has left a gap, so this waits for a full area before all are
        // struck down for the hunt.
        await game.Until(() => EnemiesOf(area).Count == Cap, 60);
        EnemiesOf(area).ForEach(enemy => game.Strike(enemy.EnemyStats, 10));
        hunt.Deactivate();
        // Waits 4 seconds longer than the quest's own interval, so that an empty area cannot just
        // mean that the next enemy was not due yet.
        await game.Seconds(area.spawnIntervalOnQuest + 4);
        Assert.Empty(EnemiesOf(area));

        // A tuple, so that two readings can be compared as a whole, as for the pooled enemy, or
        // part by part, as for those of the night.
        static (MotionGraph? Clips, float Rage) Temper(Enemy enemy) =>
            (enemy.animator.Animator.Graph, enemy.Require<EnemyRuntimeValuesSetter>().chaseEnragedState.healthAmountToEnrage);
    });

    [Fact]
    public Task ThePeaceAfterAHuntGoesWithTheHunterAndThatOfAStandWaitsForThemToComeBack() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        var area = Stage.FindAll<StandGround>()[0].areas[0];
        var wishes = area.wishes;
        await Hunt();
        Assert.True(wishes.IsLeftInPeace);
        // Five seconds away are enough to end the peace that a hunt has left behind.
        await Leave(seconds: 5);
        Assert.False(wishes.IsLeftInPeace);

        // A hunt that interrupts the stand leaves it as it was.
        wishes.LeaveToStand(20);
        await Hunt();
        // Only 20 seconds were asked for, yet the peace still holds after 160 away. The player is
        // not moved again, and 25 seconds more, about 185 in all, see it end.
        await Leave(seconds: 160);
        Assert.True(wishes.IsLeftInPeace);
        await game.Seconds(25);
        Assert.False(wishes.IsLeftInPeace);

        // Starts a hunt and breaks it off without a kill. The player goes in first and has two
        // seconds to be noticed there, and is still inside when this returns, so that only Leave
        // takes him out.
        async Task Hunt()
        {
            var hunt = Stage.Find<GenericKillQuestController>()!;
            await game.TeleportTo(area.centerSpawnPoint);
            await game.Seconds(2);
            hunt.ActivateQuestStep(NorthChapter.Northlight["Yard"], [area]);
            await game.Seconds(2);
            Assert.True(wishes.IsHunted);
            hunt.Deactivate();
            await game.Seconds(2);
        }

        async Task Leave(float seconds)
        {
            await game.TeleportTo(Places.Camp.Center);
            await game.Seconds(seconds);
        }
    });

    [Fact]
    public Task RaidersSettleAndBossesAreCrowned() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        var camp = Stage.FindAll<RandomEnemySpawnerWithPOI>().First(area => area.MaxZombieCount > 1);
        var lair = Stage.FindAll<BossRandomSpawnerBasedOnPoints>()[0];
        KeepOnly(camp);
        await game.TeleportTo(Approach(camp));
        // The pattern names the list it has just counted, so both conditions look at the same four
        // raiders. The cast throws if one of them is no HumanoidEnemy.
        await game.Until(() => EnemiesOf(camp) is { Count: 4 } all && all.TrueForAll(raider => ((HumanoidEnemy)raider).isBusy));
        // Set before the player steps to within four units of the centre, as the check below fails
        // if a single raider takes notice.
        PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = true;
        await game.TeleportTo(camp.centerSpawnPoint + Vector3.Back * 4);
        await game.Seconds(2);
        game.Screenshot("raider-camp");
        Assert.DoesNotContain(EnemiesOf(camp), raider => raider.IsAggroed);

        // Whether it has come to blows or only got up.
        var sitter = EnemiesOf(camp).OfType<HumanoidEnemy>().First(raider => raider.poiAction == POIActions.Sitting);
        // Two rounds with the same sitter: the first interrupts it as soon as it is alarmed, the
        // second only once it attacks. Both have to end with it busy and seated again.
        foreach (var isRoused in new Func<bool>[] { sitter.IsIn<AlarmedState>, sitter.IsIn<AttackState> })
        {
            PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = false;
            await game.Until(isRoused);
            // The flag comes back before the aggro is dropped, or the raider could pick the player
            // up again at once.
            PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = true;
            sitter.aggroController.LoseAggro();
            await game.Until(() => sitter.isBusy && sitter.animator.Animator.Status().State.Name == nameof(POIActions.Sitting));
        }

        KeepOnly(lair);
        // Set before the player comes near, so that the boss does not depend on chance. It also
        // gives weight to the last check: even at 100 the lair stays empty after his death.
        lair.Boss.bossSpawnProbability = 100;
        await game.TeleportTo(Approach(lair));
        await game.Until(() => EnemiesOf(lair).Count == 1);
        var boss = EnemiesOf(lair)[0];
        // The scale is compared exactly, which holds only as long as it is set to 1.3 outright and
        // not reached through a calculation.
        Assert.True(boss.EnemyStats.IsBoss && boss.Transform.LocalScale.Y == 1.3f);
        await game.TeleportBeside(boss.Transform.Position, 4);
        await game.UntilShown(LocalizationController.Text(boss.EnemyInfoStats!.TitleKey));
        await game.Seconds(3);
        game.Screenshot("boss");
        await game.Frames();

        game.Strike(boss.EnemyStats, share: 1);
        await game.TeleportTo(Places.Camp.Center);
        await game.Until(() => !boss.IsSpawned);
        // The object is looked at after it has despawned: the mark of a boss and his stats must be
        // gone, or the next ordinary enemy made from it would inherit them.
        Assert.True(!boss.EnemyStats.IsBoss && boss.EnemyStats.scalableEnemyStats == EnemyBalance.Basic);
        await game.TeleportTo(Approach(lair));
        await game.Seconds(5);
        Assert.Empty(EnemiesOf(lair));
    });

    [Fact]
    public Task ANestBurnsOnlyWhileSomeoneStays() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        var nest = Stage.FindAll<EnemyNestController>().First(nest => !nest.IsQuestNest);
        Assert.False(nest.burningNestParticle.IsPlaying);
        await Light(game, nest);
        // The nest has to have lost some health before the player leaves, or being back at full
        // health would prove nothing.
        await game.Until(() => nest.Hp < 80);
        await game.TeleportTo(Places.Camp.Center);
        await game.Until(() => nest.Hp == nest.MaxHp);

        // However many others are about already.
        ZombieManager.Instance.maxZombiePerPlayer = 0;
        await Light(game, nest);
        // Taken right after lighting, so the wait for the first enemy, the three seconds and the
        // picture all count towards the 17 to 19. The nest has healed fully before, so this is the
        // time of a whole burning.
        var lit = Time.Now;
        await game.Until(() => nest.enemySpawner.SpawnedZombieCount > 0);
        await game.Seconds(3);
        game.Screenshot("nest");
        await game.Until(() => !nest.visualObject.IsActive);
        Assert.InRange(Time.Now - lit, 17, 19);
        Assert.True(nest.sideActivityController!.IsSpotCompleted);
    });

    [Fact]
    public Task ThereAreThingsToFind() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.EnterArena();
        // Spawners for interiors are found under this type too, and are left out here because they
        // get a check of their own below.
        var patch = Stage.FindAll<GatherableItemsSpawner>().First(spawner => spawner is not InteriorsItemsSpawner);
        await game.TeleportTo(patch.Transform.Position);
        await game.Seconds(2);
        game.Screenshot("gathering");
        var taken = patch.Items.First();
        // ToList fixes the ids now. A lazy query would read patch.Items only at the comparison,
        // after the patch has been emptied and filled again.
        var others = patch.Items.Skip(1).Select(item => item.ItemId).ToList();
        await game.Interact(taken.Require<PointerTarget>(), 0.8f);
        await game.Until(() => !patch.Items.Contains(taken));
        await game.TeleportTo(Places.Prison.Arrival.Position);
        Assert.Empty(patch.Items);
        await game.TeleportTo(patch.Transform.Position);
        // Coming back has to bring the same things in the same order, without the one that was
        // taken.
        Assert.Equal(others, patch.Items.Select(item => item.ItemId));

        await game.TeleportTo(Places.Town.Center);
        await game.Until(() => Stage.FindAll<SelfStockingStorage>()
            .Exists(chest => game.DistanceTo(chest) < 60 && !chest.storage.GetIsEmpty()));
        await game.Until(() => Stage.FindAll<InteriorsItemsSpawner>().Exists(spawner => spawner.Items.Any()));

        // Looks among inactive objects too, since this spawner is switched off while nobody is
        // near, as the last wait checks.
        var herbs = Stage.FindAll<RandomCollectibleSpawner>(includeInactive: true)[0];
        await game.TeleportTo(herbs.Transform.Position + Vector3.Back * 25);
        await game.Until(() => herbs.Items.Any());
        await game.TeleportTo(Places.Prison.Arrival.Position);
        await game.Until(() => !herbs.Object.IsActive);
    });

    [Fact]
    public Task DailyTargetsCallHordes() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        await game.Toughen();
        var area = EnemySpawnersController.Instance.GetOptimalSpawner(UnitType.BasicEnemy, 4)!;
        await game.TeleportTo(area.centerSpawnPoint + Vector3.Back * 3);
        var drum = Place(HordeEvents.Destroy, area);
        await TurnAwayFrom(drum);
        // Both blows fall before the horde is counted, so together they must call three enemies,
        // not three each.
        game.Strike(drum.health, 0.01f);
        game.Strike(drum.health, 0.3f);
        await game.Until(() => Horde().Count == 3);
        game.Screenshot("destroy-target");
        game.Strike(drum.health, 1);
        await game.Until(() => !drum.IsSpawned);
        // Clears the first horde away, or its three would be counted among the seven of the next
        // event.
        Horde().ForEach(enemy => enemy.DestroyYourself());

        var generator = Place(HordeEvents.Protect, area);
        await game.Interact(generator.GetInChildren<PointerTarget>()!);
        await game.Until(() => Horde().Count == 7, 6);
        // Waits until the horde has really hurt the generator before it is struck down, which then
        // ends the event.
        await game.Until(() => generator.health.Hp < generator.health.MaxHp);
        game.Screenshot("protect-target");
        Horde().ForEach(enemy => game.Strike(enemy.EnemyStats, 1));
        await game.Until(() => !generator.IsSpawned);

        // These enemies are looked up under no spawner, which keeps them apart from those of the
        // area around.
        static List<Enemy> Horde() => EnemiesOf(null!);

        // Or it would draw every throw that is meant for something else.
        async Task TurnAwayFrom(Component target)
        {
            // The others are struck first, so that the target can become the closest. The copy
            // keeps the loop going if a death changes the list.
            ZombieManager.Instance.Enemies.ToList().ForEach(enemy => game.Strike(enemy, 1));
            await game.TeleportBeside(target.Transform.Position, 5);
            var aim = game.Player.GetInChildren<PlayerAutoTargettingController>()!;
            // Waiting until the target has been picked once shows that it is the turn that loses
            // it, and not the distance.
            await game.Until(() => aim.GetClosestEnemy(isRange: true) == target.Transform);
            // The difference points from the target to the player, so its yaw faces away: with the
            // target at Z 0 and the player at Z 5, he looks towards greater Z.
            game.Player.RotateTo(Quaternion.FromYaw((game.Position - target.Transform.Position).Yaw));
            Assert.NotEqual(target.Transform, aim.GetClosestEnemy(isRange: true));
        }
    });

    [Fact]
    public Task AQuestSendsTheNextWaveWhenFewAreLeft() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        KeepOnly(null);
        game.CannotBeHurt();
        // The quest with the most enemies is taken, so that a quarter of its wave is a useful
        // number.
        var quest = Stage.FindAll<KillQuestSpawner>(includeInactive: true).MaxBy(quest => quest.zombieSpawns.Sum(part => part.SpawnCount))!;
        var wave = quest.zombieSpawns.Sum(part => part.SpawnCount);
        quest.Object.SetActive(true);
        await game.TeleportTo(quest.Transform.Position);
        quest.OnStepActivationChanged(true);
        await game.Until(() => EnemiesOf(quest.spawner).Count == wave);

        // Leaves one more than a quarter, in whole numbers. Of a wave of 10, 10 / 4 + 1 = 3 stay
        // and nothing may follow. One more death leaves 2, the next wave comes, and 2 + 10 = 12
        // are there.
        EnemiesOf(quest.spawner).Skip(wave / 4 + 1).ToList().ForEach(enemy => game.Strike(enemy.EnemyStats, 10));
        await game.Seconds(quest.spawnInterval + 1);
        Assert.Equal(wave / 4 + 1, EnemiesOf(quest.spawner).Count);
        game.Strike(EnemiesOf(quest.spawner)[0].EnemyStats, 10);
        await game.Until(() => EnemiesOf(quest.spawner).Count == wave / 4 + wave);

        // Whoever flees meets one wave again, and not that one beside the last.
        await game.TeleportTo(Places.Camp.Arrival.Position);
        await game.Until(() => EnemiesOf(quest.spawner).Count == 0, timeout: 60);
        await game.TeleportTo(quest.Transform.Position);
        await game.Until(() => EnemiesOf(quest.spawner).Count > 0);
        // Outlasts another interval, so that a second wave would have come by now and the count
        // would be above one wave.
        await game.Seconds(quest.spawnInterval + 1);
        Assert.Equal(wave, EnemiesOf(quest.spawner).Count);
    });

    [Fact]
    public Task AFightEndsWithTheLastWhoWasAskedFor() => Scenario.Run(async game =>
    {
        var gate = HavenChapter.FieldMedicine["Gate"];
        await game.SkipTo(first: 4);
        await game.Address(Islanders.Camila);
        await game.HearOut();
        game.CannotBeHurt();
        await game.TeleportTo(Places.Camp.Anchor(AnchorKind.Gathering).Position);
        var waves = Stage.FindAll<KillQuestSpawner>().Single(waves => waves.questStep == gate).spawner;
        await game.Until(() => EnemiesOf(waves).Count == gate.ProgressToComplete);
        // Takes the first of a fresh list each time until none is left. The two seconds leave room
        // for a replacement to show up, and a spawner that kept sending them would keep this loop
        // from ending.
        while (EnemiesOf(waves) is [var next, ..])
        {
            game.Strike(next.EnemyStats, 10);
            await game.Seconds(2);
        }

        await game.HearOut();
        Assert.False(StorySteps.Story.IsQuestStepInProgress(gate));
        Assert.Empty(EnemiesOf(waves));
    });

    [Fact]
    public Task ABossStaysDeadWhileHisEndIsSpokenOf() => Scenario.Run(async game =>
    {
        await game.SkipTo(first: 19);
        await game.Address(Islanders.Madison);
        await game.HearOut();
        game.CannotBeHurt();
        await game.TeleportTo(Places.Quarry.Anchor(AnchorKind.BossArena).Position);
        await game.Until(() => Foreman() is not null);
        game.Strike(Foreman()!, 2);
        // The talk has to be seen to start first, as the wait for its end would otherwise be over
        // before a word is said.
        await game.Until(() => NPCTalkController.IsAnyNPCTalking);
        await game.Until(() => !NPCTalkController.IsAnyNPCTalking);
        Assert.Null(Foreman());

        // Null once he is dead or gone, since only the living are looked at. The name is matched
        // by its beginning, so anything may follow it.
        static EnemyStats? Foreman() => ZombieManager.Instance.Enemies.Find(enemy => enemy.IsAlive && enemy.Object.Name.StartsWith("Foreman"));
    });

    [Fact]
    public Task PvpRoomsGetChestsFromSpawnersPlanesAndNestsThatGrowBack() => Scenario.Run(CollectChests, CollectChests);

    private static async Task CollectChests(PlayedGame game)
    {
        await game.MeetInRoom(pvp: true);
        await game.Toughen();
        await game.Until(() => Stage.Find<RandomStoragesSpawner>()!.CurrentSpawnedStoragesCount == 5);
        await WatchAnAirDrop(game);
        // Both peers work out the same nest from its place on the island, so neither has to tell
        // the other which one it is.
        var nest = Stage.FindAll<EnemyNestPvpController>().MinBy(nest => Island.DangerAt(nest.Transform.Position))!;
        await BurnForAChest(game, nest);
        await SeeRegrown(game, nest);
    }

    private static async Task WatchAnAirDrop(PlayedGame game)
    {
        var (events, drop) = (Stage.Find<RandomEventsManager>()!, Stage.Find<AirDropRandomEventController>()!);
        await game.Until(() => events.CurrentRandomEventController == drop);
        Assert.InRange(events.Timer.SecondsLeft(events.Runner), 400, 900);
        // Both have to have read the timer before the event starts, and only peer 0 starts it, so
        // that it happens once.
        await game.Meet("ready");
        if (game.Peer == 0)
            events.ActivateCurrentEvent();

        // While there is no chest yet the comparison with null is false, so this also waits for it
        // to appear.
        await game.Until(() => drop.NetworkedStorageItemsController?.Transform.Position.Y > 150);
        var plane = Stage.Find<PlaneFlyRandomEventStage>()!.planeObject.Transform;
        await game.Until(() => plane.Position != Vector3.Zero);
        // Peer 0 names the course in whole degrees and both compare their own plane with it.
        // Rounding shifts it by half a degree at most, well within the 3 allowed.
        if (game.Peer == 0)
            game.Tell("course", $"{Scalar.Round(plane.Euler.Y)}");
        var course = int.Parse(await game.Hear("course"), System.Globalization.CultureInfo.InvariantCulture);
        await game.Until(() => Vector3.Angle(plane.Forward, Quaternion.FromYaw(course) * Vector3.Forward) < 3);
        await game.Meet("seen");
        // Removing the chest in the air ends the event without waiting for it to land. The timer
        // must then have been set anew.
        if (game.Peer == 0)
            drop.NetworkedStorageItemsController!.NetObject.Despawn();

        await game.Until(() => !drop.IsActive && events.Timer.SecondsLeft(events.Runner) > 500);
    }

    private static async Task BurnForAChest(PlayedGame game, EnemyNestPvpController nest)
    {
        await game.TeleportBeside(nest.Transform.Position, 5 + game.Peer);
        await game.Until(() => nest.spawner.PlayersInside.Count == 2);
        // Only peer 0 has a dozer, and peer 1 lights the nest, so the enemy has to be enraged by
        // what another player does. For peer 1 the wait below is over at once.
        var dozer = game.Peer == 0 ? Summon(EnemyTemplates.Basic, nest.Transform.Position + Vector3.Forward * 8, isAlert: false) : null;
        await game.Meet("by-the-nest");
        await game.Seconds(1);
        if (game.Peer == 1)
            await Light(game, nest.nestController);

        await game.Until(() => dozer is null || dozer.IsIn<ChaseEnragedState>(), timeout: 15);
        await game.Until(() => nest.IsNestBurned, 60);
        // Asks a nest that has already burned once more. Exactly one chest may lie there all the
        // same.
        nest.RPC_ActivateNest();
        await game.Seconds(2);
        var chests = Stage.FindAll<NetworkedStorageItemsController>();
        Assert.Single(chests, chest => Vector3.Distance(chest.Transform.Position, nest.Transform.Position) < 1);
        await game.Until(() => !nest.nestController.visualObject.IsActive);
        Assert.True(nest.NestRespawnTimer.SecondsLeft(nest.Runner) > nest.nestRespawnTime / 2);
        await game.Meet("burned");
    }

    private static async Task SeeRegrown(PlayedGame game, EnemyNestPvpController nest)
    {
        // Only the peer with authority shortens the wait to a second. Both then watch the nest
        // come back.
        if (nest.HasAuthority)
            nest.NestRespawnTimer = NetTimer.After(nest.Runner, 1);
        await game.Until(() => nest.nestController is { visualObject.IsActive: true, Hp: 100 });
        Assert.NotEqual(nest.nestController.burnedNestMaterial, nest.nestController.meshRenderer.Material);
        game.Screenshot("nest-regrown");
        await game.Meet("regrown");
        if (game.Peer == 0)
            await Light(game, nest.nestController);
        await game.Until(() => nest.nestController.Hp < 100);
        await game.Meet("alight again");
        // The one who lit the nest drops out while it burns, after both have seen its health fall.
        if (game.Peer == 0)
            game.Crash();

        // It burns down before anybody is in charge again.
        nest.nestController.Hp = 1;
        await game.Until(() => nest.IsNestBurned, 60);
    }

    /// <summary>
    /// Hands the nest's collider straight to the activator, so no throw has to hit. The player is
    /// moved next to it first, because a nest goes on burning only while someone stays.
    /// </summary>
    private static async Task Light(PlayedGame game, EnemyNestController nest)
    {
        await game.TeleportBeside(nest.Transform.Position, 5);
        new EnemyNestActivator().ActivateNest([nest.visualObject.Require<Collider>()], 1);
    }

    /// <summary>
    /// The area is assigned in the callback of the spawn and not after it returns, so the event
    /// knows its spawner from the start.
    /// </summary>
    private static MapEventWithEnemySpawner Place(Template target, RandomEnemySpawner area) =>
        area.Runner.Spawn(target.Get<MapEventWithEnemySpawner>(), area.centerSpawnPoint, null, copy => copy.AssignEnemySpawner(area));
}
