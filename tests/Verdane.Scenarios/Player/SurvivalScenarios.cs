/*
 * Plays the rules of survival in a running game: needs, death, damage over time, levels, stamina,
 * improvements and bonuses. Each scenario enters the world with PlaySolo, forces a state through
 * the live controllers, and then waits for the game to bring about the outcome. What must hold at
 * once is asserted straight after the write; what takes time goes through Until, whose limit fails
 * the scenario. Numbers read beforehand are kept for comparison, so the order of reading, changing
 * and asserting matters. The hunger scenario plays twice within one Scenario, because it also
 * checks what a save brings back.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class SurvivalScenarios
{
    [Fact]
    public async Task HungerWarnsStopsHealingAndHurtsUntilThePlayerEats()
    {
        using var scenario = new Scenario();
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            var health = game.Player.Health;
            var hunger = Need(game, PlayerStatType.Hunger);
            var warnings = 0;
            hunger.OnSatiationWarning += _ => warnings++;

            // Change adds to the value, so taking off the present one lands on 0.215 from any
            // start: from 0.9 it adds -0.685.
            hunger.Change(0.215f - hunger.Value);
            // Hunger sinks on its own from here. Both warnings must have come and regeneration
            // must have stopped before it is emptied by force.
            await game.Until(() => warnings == 2 && !health.IsRegeneratingHp, timeout: 120);
            hunger.DesatiateFully();
            await game.Until(() => health.Hp < health.MaxHp - 5, timeout: 120);
            game.Screenshot("starving");
            // Starving costs health without a blow from any side, so no indicator may point to
            // one.
            Assert.Null(Stage.Find<HitDirectionIndicator>());

            hunger.Change(0.5f);
            await game.Until(() => health.Hp == health.MaxHp);
            // Noted before training raises the maximum, to tell the two maxima apart below.
            var untrained = health.MaxHp;
            game.Character.TrainingLevels[(int)TrainingCategory.endurance] = Trainings.Endurance.Length - 1;
            health.UpdateFromSaveMaxHp();
            // Health was full before the maximum rose, so it has to be full after it too.
            Assert.Equal(health.MaxHp, health.Hp);
            // One point above the old maximum is health that only the trained one has room for.
            // The next play expects it below nine tenths, so a load that simply filled it up would
            // fail.
            health.Hp = untrained + 1;
            UserSaveManager.Save();
        });
        await scenario.Play(async game =>
        {
            await game.PlaySolo();
            // The margin of 0.03 is there because hunger goes on sinking between eating, saving
            // and this check.
            Assert.Equal(0.5f, Need(game, PlayerStatType.Hunger).Value, 0.03f);
            Assert.True(game.Player.Health.HpRatio < 0.9f);
        });
    }

    [Fact]
    public Task TheDeadComeBackAtTheNearestKnownPlaceAndAreSafeForAWhile() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var health = game.Player.Health;
        // Both lists are filled by events, so they have to be hooked up before the player dies.
        var (ticks, warnings) = (new List<int>(), new List<float>());
        PlayerDeathController.OnRespawnTimerChange += ticks.Add;
        Need(game, PlayerStatType.Hunger).OnSatiationWarning += warnings.Add;
        var farm = Stage.FindAll<PlayerLocationSpawn>().Single(spawn => spawn.Location.locationNameKey == "Place_Farm");
        game.Character.TryUnlockLocation(farm.Location.Id, true);
        // Twelve units from the unlocked farm makes it the nearest known place when death comes.
        await game.TeleportTo(Places.Farm.Arrival.Position + Vector3.Right * 12);
        // Kept to check later that this very weapon is back in hand, and not just one like it.
        var pistol = Assert.IsAssignableFrom<FirearmBehavior>(game.Player.Inventory.DominantHandItem);

        health.IsImmortal = false;
        // Takes all but 20 points, for instance 80 of 100, which is low enough for the heartbeat
        // to sound while the player still lives.
        health.GiveDamage(new DamageInfo { damage = health.Hp - 20 });
        await game.Until(() => game.Player.GetInChildren<PlayerHeartBeatingController>()!.playerLowHPSound.IsPlaying);
        health.GiveDamage(new DamageInfo { damage = 1000 });
        Assert.True(game.Player.GetInChildren<AudioSoundGenderSwitcher>()!.source.IsPlaying);
        // Three ticks put the screenshot in the middle of the countdown, with 5, 4 and 3 gone by.
        await game.Until(() => ticks.Count == 3);
        game.Screenshot("dead");
        // The camera hangs closer over the dead than over the living, for whom more than 12 is
        // expected below.
        Assert.InRange(game.DistanceTo(Camera.Main!), 9, 10);
        await game.Until(() => health.IsAlive);

        Assert.Equal([5, 4, 3, 2, 1, 0], ticks.Take(6));
        Assert.Empty(warnings);
        // A maximum of 100 would give 75 here. Health and immortality are compared as one pair,
        // right after waking.
        Assert.Equal((Scalar.Round(health.MaxHp * 0.75f), true), (health.Hp, health.IsImmortal));
        await game.Until(() => game.DistanceTo(farm) < 3);
        await game.Until(() => game.DistanceTo(Camera.Main!) is > 12 and < 22);
        // Waking leaves some poisoning behind, which colours the health bar until it wears off.
        Assert.True(Need(game, PlayerStatType.Poisoning).Value > 0);
        var healthBar = Stage.Find<PlayerStatusUI>()!.hpSlider.Filling!;
        Assert.Equal(Stage.Find<PlayerStatusUI>()!.hpDebuffColor, healthBar.Color);
        await game.Until(() => healthBar.Color == GamePalette.Colors.Red, timeout: 15);
        await game.Until(() => !health.IsImmortal && game.Player.Inventory.DominantHandItem == pistol);

        // Who is killed again at once wakes elsewhere.
        Assert.True(Vector3.Distance(GameManager.Instance.GetClosestLocationSpawner(), farm.Transform.Position) > 40);
        await game.Seconds(60);
        // After a minute the farm counts again, so the nearest place moves from over 40 units away
        // to under 5.
        Assert.True(Vector3.Distance(GameManager.Instance.GetClosestLocationSpawner(), farm.Transform.Position) < 5);

        // Nobody wakes among their killers: the next place has to do.
        var killer = EnemySteps.Summon(EnemyTemplates.Basic, farm.Transform.Position + Vector3.Forward * 8);
        Assert.True(Vector3.Distance(GameManager.Instance.GetClosestLocationSpawner(), farm.Transform.Position) > 40);
        // Removed before the poison is timed, so that it takes no part in what follows.
        killer.DestroyYourself();

        var ticksOfPoison = new List<float>();
        health.OnReceiveDamage += hit => ticksOfPoison.AddRange(hit.damageType == DamageType.Poisoning ? [Time.Now] : []);
        game.Player.buffsEffectCollector.ApplyBuff(PlayerBuffs.Poison);
        await game.Until(() => ticksOfPoison.Count == 5);
        // Five ticks have four gaps between them, so 2 seconds in all means one tick every half
        // second.
        Assert.Equal(2, ticksOfPoison[4] - ticksOfPoison[0], 0.1f);
    });

    [Fact]
    public Task AcidAndFlamesBurnAndARestAtTheFireCures() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        // No new enemies may come to add wounds or disturb the rest at the fire.
        EnemySpawnersController.Instance.DisableAllSpawners();
        var health = game.Player.Health;
        var buffs = game.Player.buffsEffectCollector;
        foreach (var harm in new[] { DamageType.AcidBurn, DamageType.Ignite })
        {
            var burns = 0;
            // Each pass has its own counter and its own kind of harm, so the handler left over
            // from the first pass does not add to the second count.
            health.OnReceiveDamage += hit => burns += hit.damageType == harm && hit.damage > 0 ? 1 : 0;
            await game.TeleportBeside(Stage.FindAll<AOEDamage>().First(zone => zone.type == harm).Transform.Position);
            await game.Until(() => burns >= 4);
            game.Screenshot($"{harm}");
            await game.Frames();
        }

        await game.TeleportBeside(Places.Camp.Anchor(AnchorKind.Campfire).Position, 2);
        // Ten minutes of bleeding cannot run out within the 12 seconds allowed below, so if it
        // ends, the rest has ended it.
        buffs.ApplyBuff(new BuffData { type = BuffType.Bleed, affectTime = 600 });
        await game.Interact(Nearby.Nearest<TopDownOpenUIWindowInteractable>(game.Position));
        await game.Until(() => buffs.IsCampfireResting);
        await game.Until(() => !buffs.HasActiveBuffs && health.Hp == health.MaxHp, timeout: 12);

        // A rest that is cut short by the player going away must not leave healing switched off.
        health.Change(-0.5f);
        buffs.ClearBuffs();
        // Switching the collector off takes the place of the player's leaving: resting has to end
        // with it, and health has to rise again.
        buffs.Enabled = false;
        var hurt = health.Hp;
        await game.Until(() => !buffs.IsCampfireResting && health.Hp > hurt);
    });

    [Fact]
    public Task LevelsAndSkillsMakeThePlayerStronger() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var (save, health, skills) = (game.Character, game.Player.Health, PlayerSkillsManager.Instance);
        // Health is halved first, so that the refill which comes with a new level can be seen.
        health.Change(-0.5f);
        var (level, maxHp) = (save.Level, health.MaxHp);
        // Seven points more than the level costs: at a price of 100 this is 107, which buys one
        // level and must leave 7.
        save.Experience = LevelFunction.GetExpForLevel(level) + 7;
        await game.Seconds(1.1f);
        game.Screenshot("level-up");
        Assert.Equal((level + 1, 7), (save.Level, save.Experience));
        Assert.True(health.MaxHp > maxHp && health.Hp == health.MaxHp, $"{health.Hp} of {health.MaxHp}");

        // The state before any learning, compared as a whole at the end. The second element comes
        // from a method call and so gets no name, hence Item2 below.
        var before = (BackpackController.Instance.BackpackCapacity, PlayerSaveController.EquipmentSlotCount(), Bonuses());
        save.Skills.ResetSkillPoints();
        // One point for each tier still missing: a skill at tier 1 of 3 adds 2. The points then
        // just pay for everything.
        var price = skills.CurrentPlayerSkills.Sum(skill => skill.MaxTier - skill.Tier);
        save.Skills.IncreaseAvailablePoints(price);
        foreach (var skill in skills.CurrentPlayerSkills)
        {
            while (skill.Tier < skill.MaxTier)
                skills.LearnSkill(skill);
        }

        Assert.Equal(before.BackpackCapacity + 250, BackpackController.Instance.BackpackCapacity);
        Assert.Equal(before.Item2 + 1, PlayerSaveController.EquipmentSlotCount());
        Assert.Contains(GameRecipes.GrenadeRecipe, PlayerCraftingRecipesManager.Instance.unlockedRecipes);

        // The second reset finds nothing learned and must not hand the points out again.
        skills.ResetSkills(shouldReturnPoints: true);
        skills.ResetSkills(shouldReturnPoints: true);
        Assert.Equal(price, save.Skills.AvailablePoints);
        Assert.Equal(before, (BackpackController.Instance.BackpackCapacity, PlayerSaveController.EquipmentSlotCount(), Bonuses()));

        // Joined into one text, so that comparing the tuples compares the value of every bonus.
        static string Bonuses() => string.Join(' ', Enum.GetValues<BonusType>().Select(SkillsBonusesController.Instance.GetBonus));
    });

    [Fact]
    public Task ASprintEndsInFatigueAndAnImprovementOutlastsANewLevel() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        var stamina = game.Player.PlayerStaminaController;
        await game.TeleportToOpenGround();
        // Starts close to exhaustion, to keep the sprint short.
        stamina.Change(0.15f - stamina.Value);
        await game.Hold([Key.W, Key.LeftShift], until: () => stamina.IsFatigued);
        // Both spans below count from this moment: fatigue lasts about 4 seconds, and stamina is
        // full after about 24.
        var exhaustedAt = Time.Now;
        await game.Until(() => !stamina.IsFatigued);
        Assert.InRange(Time.Now - exhaustedAt, 3.9f, 4.5f);
        await game.Until(() => stamina.Value == 1);
        Assert.InRange(Time.Now - exhaustedAt, 23.9f, 24.8f);

        var health = game.Player.Health;
        BackpackController.Instance.AddItem(GameItems.HealthImprovement, out var points);
        BackpackController.Instance.AddItem(GameItems.FireImprovement, out var share);
        game.Character.ChangeImprovement(points!.Pointer, equip: true);
        // Enough for a new level, at which the maximum is worked out afresh. The 20 points of the
        // worn improvement must still be on top.
        game.Character.Experience += LevelFunction.GetExpForLevel(game.Character.Level);
        Assert.Equal(health.GetStatValue(SkillPointType.MaxHp) + 20, health.MaxHp);
        // The second goes on before the first comes off, so they overlap, and neither may leave a
        // remainder in the maximum.
        game.Character.ChangeImprovement(share!.Pointer, equip: true);
        game.Character.ChangeImprovement(points.Pointer, equip: false);
        game.Character.ChangeImprovement(share.Pointer, equip: false);
        Assert.Equal(health.GetStatValue(SkillPointType.MaxHp), health.MaxHp);
    });

    [Fact]
    public Task ABonusIsOfferedBoughtAndRunsOut() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        game.Character.Level = 10;
        // From 20 the purchase must leave 14 to 17, which is a price of 3 to 6.
        game.Character.CurrencyPremium = 20;
        var window = Stage.Find<BonusWindowController>(includeInactive: true)!;
        var offers = 0;
        window.OnSetupBonusWindow += () => offers++;

        // The offer gives way to the window at a fire, and has to come back however that is closed.
        await game.Interact(Nearby.Nearest<TopDownCampfireBakingTargetSetter>(Places.Camp.Center).Require<PointerTarget>());
        await game.Click("CloseCampfire");

        await game.Until(() => offers == 1, timeout: 100);
        await game.Click(window.openBonusWindowIcon.GetInChildren<Button>()!);
        await game.CheckScreen("bonus-offer");
        Assert.False(window.watchAdButtonObject.IsActive);
        await game.Click(window.buyForGemsObject.GetInChildren<Button>()!);
        // Any bonus will do, as the scenario does not fix which one is offered.
        await game.Until(() => Enum.GetValues<BonusType>().Any(PlayerBonusesController.Instance.HasActiveBonus));
        Assert.InRange(game.Character.CurrencyPremium, 14, 17);

        // Measured in real time: the next offer is due once the bonus has run its 300 seconds,
        // give or take one.
        var boughtAt = Time.RealNow;
        await game.Until(() => offers == 2, timeout: 310);
        Assert.InRange(Time.RealNow - boughtAt, 299, 301);
        Assert.DoesNotContain(Enum.GetValues<BonusType>(), PlayerBonusesController.Instance.HasActiveBonus);
    });

    /// <summary>
    /// A type without a controller would give null here and fail at its first use.
    /// </summary>
    private static PlayerNeedController Need(PlayedGame game, PlayerStatType type) =>
        game.Player.PlayerNeedsController.GetController(type)!;
}
